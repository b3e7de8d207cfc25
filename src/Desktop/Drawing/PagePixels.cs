using System.IO.Compression;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>
/// An atlas page unpacked from its file, followed by its smaller copies. Any thread may read one.
/// Its megabytes lie outside the collector's heap, which would keep them long after the upload.
/// </summary>
sealed unsafe class PagePixels(int width, int height) : IDisposable
{
    /// <summary>The forge leaves room between sprites for two halvings.</summary>
    public const int Levels = 3;

    const int LargestSide = 4096;

    // The device takes only arrays.
    static readonly uint[] Strip = new uint[64 * 1024];

    readonly uint* pixels = (uint*)NativeMemory.Alloc((nuint)(width * height * 4 / 3), sizeof(uint));

    /// <summary>The file holds width, height, and the premultiplied pixels as one zlib stream.</summary>
    public static PagePixels Read(string file)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        if (width is < 4 or > LargestSide || height is < 4 or > LargestSide)
            throw new InvalidDataException($"No page is {width} x {height}.");

        var page = new PagePixels(width, height);
        try
        {
            using var packed = new ZLibStream(reader.BaseStream, CompressionMode.Decompress);
            packed.ReadExactly(MemoryMarshal.AsBytes(page.Level(0)));
        }
        catch
        {
            page.Dispose();
            throw;
        }
        for (var level = 1; level < Levels; level++)
            Halve(page.Level(level - 1), width >> level - 1, page.Level(level));
        return page;
    }

    /// <summary>Gives the pixels to the graphics card.</summary>
    public Texture2D Upload(GraphicsDevice device)
    {
        var texture = new Texture2D(device, width, height, mipmap: true, SurfaceFormat.Color);
        for (var level = 0; level < Levels; level++)
        {
            var (across, down) = (width >> level, height >> level);
            for (int top = 0, rows; top < down; top += rows)
            {
                rows = Math.Min(Strip.Length / across, down - top);
                Level(level).Slice(top * across, rows * across).CopyTo(Strip);
                texture.SetData(level, new(0, top, across, rows), Strip, 0, rows * across);
            }
        }

        // Making a texture binds it behind the device's back: the quads that wait would be drawn with it.
        device.Textures[0] = null;
        return texture;
    }

    public void Dispose() => NativeMemory.Free(pixels);

    Span<uint> Level(int level) => new(pixels + Enumerable.Range(0, level).Sum(Length), Length(level));

    int Length(int level) => (width >> level) * (height >> level);

    static void Halve(ReadOnlySpan<uint> from, int width, Span<uint> to)
    {
        for (int y = 0, half = width / 2; y < to.Length / half; y++)
        {
            for (int x = 0, i = 2 * y * width; x < half; x++, i += 2)
                to[y * half + x] = Mean(Mean(from[i], from[i + 1]), Mean(from[i + width], from[i + width + 1]));
        }
    }

    // Of all four channels at once.
    static uint Mean(uint a, uint b) => (a & b) + ((a ^ b) >> 1 & 0x7F7F7F7F);
}
