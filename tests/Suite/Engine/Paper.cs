using System.Text;

namespace Halvex.Tests;

/// <summary>A canvas that notes the letters drawn on it.</summary>
sealed class Paper : ICanvas
{
    public List<(char Char, float Size, float Y, Color Color)> Letters { get; } = [];

    public void Letter(Typeface face, Rune letter, float size, float edge, in Matrix3x2 toWorld, Color color) =>
        Letters.Add(((char)letter.Value, size, toWorld.Translation.Y, color));

    public void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend) { }

    public void Clip(Rect area) { }
}
