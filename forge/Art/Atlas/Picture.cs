using System.Runtime.InteropServices;

namespace Halvex.Forge.Art.Atlas;

/// <summary>The painted part of a sprite and its box in the frame. Figures fill less than half of theirs; the rest is not stored.</summary>
sealed record Picture(uint[] Pixels, SKRectI Box)
{
    public static Picture Of(Sprite sprite)
    {
        using var frame = sprite.Render();
        var all = MemoryMarshal.Cast<byte, uint>(frame.GetPixelSpan());

        // Stretched and repeated pictures need their whole frame.
        var box = sprite.Border is null && !sprite.Tiles ? Filled(all, frame.Info.Rect) : frame.Info.Rect;
        var pixels = new uint[box.Width * box.Height];
        for (var y = 0; y < box.Height; y++)
            all.Slice((box.Top + y) * frame.Width + box.Left, box.Width).CopyTo(pixels.AsSpan(y * box.Width));
        return new(pixels, box);
    }

    /// <summary>The box round all paint, with one clear pixel on each side where the frame has one.</summary>
    static SKRectI Filled(ReadOnlySpan<uint> pixels, SKRectI frame)
    {
        var box = new SKRectI(frame.Width, frame.Height, 0, 0);
        for (var y = 0; y < frame.Height; y++)
        {
            var row = pixels.Slice(y * frame.Width, frame.Width);
            if (row.IndexOfAnyExcept(0u) is var first and >= 0)
                box = new(Math.Min(box.Left, first), Math.Min(box.Top, y), Math.Max(box.Right, row.LastIndexOfAnyExcept(0u) + 1), y + 1);
        }
        return box.Right == 0 ? new(0, 0, 1, 1) : SKRectI.Intersect(SKRectI.Inflate(box, 1, 1), frame);
    }
}
