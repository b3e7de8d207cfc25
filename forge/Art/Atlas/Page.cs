using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Halvex.Forge.Art.Atlas;

/// <summary>One texture of a bank. Its file holds width, height and a zlib stream of premultiplied RGBA rows, top first.</summary>
sealed class Page(SKSizeI size)
{
    readonly uint[] pixels = new uint[size.Width * size.Height];

    /// <summary>The picture's edge is drawn out into the gutter, so that smooth scaling finds no seam.</summary>
    public void Put(Picture picture, Packer.Place place)
    {
        const int gutter = Packer.Gutter;
        int wide = picture.Box.Width, high = picture.Box.Height;
        for (var y = -gutter; y < high + gutter; y++)
        {
            var from = picture.Pixels.AsSpan(Math.Clamp(y, 0, high - 1) * wide, wide);
            var to = pixels.AsSpan((place.Y + y) * size.Width + place.X - gutter, wide + 2 * gutter);
            to[..gutter].Fill(from[0]);
            from.CopyTo(to[gutter..]);
            to[^gutter..].Fill(from[^1]);
        }
    }

    public void Save(string file)
    {
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write(size.Width);
        writer.Write(size.Height);
        using var rows = new ZLibStream(writer.BaseStream, new ZLibCompressionOptions { CompressionLevel = 2 }, leaveOpen: true);
        rows.Write(MemoryMarshal.AsBytes(pixels.AsSpan()));
    }
}
