using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>What neighbouring quads must share to be drawn in one go. Without a texture they have only their colours.</summary>
readonly record struct QuadStyle(Texture2D? Texture, Color? Flat, Xna.Rectangle Clip, bool IsOnBlack);

/// <summary>All quads of a picture, in the order of drawing.</summary>
sealed class QuadList
{
    /// <summary>Quads that fit into one go.</summary>
    public const int LongestRun = 2048;

    // So many steps of a colour, of 255, are as easily seen as a way of one pixel.
    const float ShadesPerPixel = 16;

    readonly List<(QuadStyle Style, int Quads)> runs = [];
    int count;

    public IReadOnlyList<(QuadStyle Style, int Quads)> Runs => runs;

    /// <summary>Four for each quad.</summary>
    public VertexPositionColorTexture[] Corners { get; private set; } = new VertexPositionColorTexture[1024];

    /// <summary>Four corners follow.</summary>
    public void BeginQuad(QuadStyle style)
    {
        if (runs is [.., var (last, quads)] && last == style && quads < LongestRun)
            runs[^1] = (style, quads + 1);
        else
            runs.Add((style, 1));
    }

    public void Add(VertexPositionColorTexture corner)
    {
        if (count == Corners.Length)
            Corners = [.. Corners, .. new VertexPositionColorTexture[count]];
        Corners[count++] = corner;
    }

    public void Clear()
    {
        runs.Clear();
        count = 0;
    }

    /// <summary>How many pixels the quads have moved since that picture, or faded by as much; infinitely many if anything else is new.</summary>
    public float WayFrom(QuadList before)
    {
        if (count != before.count || !runs.SequenceEqual(before.runs))
            return float.PositiveInfinity;
        var longest = 0f;
        for (var i = 0; i < count; i++)
        {
            ref readonly var now = ref Corners[i];
            ref readonly var then = ref before.Corners[i];
            if (now.TextureCoordinate != then.TextureCoordinate)
                return float.PositiveInfinity;
            var (way, fade) = (now.Position - then.Position, now.Color.ToVector4() - then.Color.ToVector4());
            longest = Math.Max(longest, Math.Max(way.Length(), fade.Length() * 255 / ShadesPerPixel));
        }
        return longest;
    }
}
