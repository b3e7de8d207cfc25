using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art;

/// <summary>A flying sword before the red sun: as the bitmap with an alpha channel that windows take for their icon, or as the .ico of a program for Windows.</summary>
static class WindowIcon
{
    const int Size = 128;

    public static void Write(string file)
    {
        var isOfProgram = Path.GetExtension(file) == ".ico";
        using var pixels = new SKBitmap(Size, Size, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using (var canvas = new SKCanvas(pixels))
        {
            // Bitmaps are stored from the bottom up.
            if (!isOfProgram) canvas.Scale(1, -1, 0, Size / 2);
            canvas.Clear();
            Draw(new Brush(canvas));
        }

        using var writer = new BinaryWriter(File.Create(file));
        if (isOfProgram) WriteIcon(writer, pixels);
        else WriteBitmap(writer, pixels);
    }

    /// <summary>A list of one picture, and that as PNG.</summary>
    static void WriteIcon(BinaryWriter writer, SKBitmap pixels)
    {
        using var png = pixels.Encode(SKEncodedImageFormat.Png, 100);
        writer.Write([0, 0, 1, 0, 1, 0, Size, Size, 0, 0, 1, 0, 32, 0]);
        writer.Write((int)png.Size);
        writer.Write((int)writer.BaseStream.Position + sizeof(int));
        writer.Write(png.Span);
    }

    static void WriteBitmap(BinaryWriter writer, SKBitmap pixels)
    {
        const int fileHeader = 14, imageHeader = 108, start = fileHeader + imageHeader, length = Size * Size * 4, onePlaneOf32Bits = 32 << 16 | 1, withMasks = 3;
        writer.Write("BM"u8);
        foreach (var field in new[] { start + length, 0, start, imageHeader, Size, Size, onePlaneOf32Bits, withMasks, length, 0, 0, 0, 0 })
            writer.Write(field);
        foreach (var mask in new uint[] { 0xff0000, 0xff00, 0xff, 0xff000000 })
            writer.Write(mask);
        writer.Write("BGRs"u8);
        writer.Write(new byte[start - writer.BaseStream.Position]);
        writer.Write(pixels.GetPixelSpan());
    }

    static void Draw(Brush b)
    {
        using var tile = Paths.Rounded(new(5, 5, 123, 123), 26);
        b.Shape(tile, Paper, 6, 0);
        b.Dot(64, 64, 44, Flame.Mix(Cinnabar, .3f));
        b.At(64, 64, () => FlyingSwords.Draw(b, FlyingSwords.Plain), -135, .98f);
    }
}
