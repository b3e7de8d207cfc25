using System.Collections.Concurrent;
using System.IO.Compression;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>An atlas page unpacked from its file, followed by its smaller copies. Any thread may read one.</summary>
sealed record PagePixels(int Width, int Height, uint[] Pixels)
{
    /// <summary>The forge leaves room between sprites for two halvings.</summary>
    public const int Levels = 3;

    public const int BufferCount = 3;

    const int LargestSide = 4096, BufferLength = 1024 * 1024 * 4 / 3;

    static readonly ConcurrentBag<uint[]> Buffers = [];

    /// <summary>The file holds width, height, and the premultiplied pixels as one zlib stream.</summary>
    public static PagePixels Read(string file)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        if (width is < 4 or > LargestSide || height is < 4 or > LargestSide)
            throw new InvalidDataException($"No page is {width} x {height}.");

        var length = Math.Max(BufferLength, width * height * 4 / 3);
        var page = new PagePixels(width, height, Buffers.TryTake(out var used) && used.Length >= length ? used : new uint[length]);
        using var packed = new ZLibStream(reader.BaseStream, CompressionMode.Decompress);
        packed.ReadExactly(MemoryMarshal.AsBytes(page.Level(0).AsSpan()));
        for (var level = 1; level < Levels; level++)
            Halve(page.Level(level - 1), width >> level - 1, page.Level(level));
        return page;
    }

    /// <summary>Gives the pixels to the graphics card, and their buffer to the next page.</summary>
    public Texture2D Upload(GraphicsDevice device)
    {
        var texture = new Texture2D(device, Width, Height, mipmap: true, SurfaceFormat.Color);
        for (var level = 0; level < Levels; level++)
            texture.SetData(level, null, Pixels, Level(level).Offset, Level(level).Count);
        Buffers.Add(Pixels);

        // Making a texture binds it behind the device's back: the quads that wait would be drawn with it.
        device.Textures[0] = null;
        return texture;
    }

    ArraySegment<uint> Level(int level) =>
        new(Pixels, level == 0 ? 0 : Level(level - 1).Offset + Level(level - 1).Count, (Width >> level) * (Height >> level));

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
