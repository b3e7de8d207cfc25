using System.Text;

namespace Halvex.Bench;

/// <summary>Takes the place of the window, and only counts.</summary>
sealed class CountingCanvas : ICanvas
{
    public long Shapes;

    public void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend) => Shapes++;

    public void Letter(Typeface face, Rune letter, float size, float edge, in Matrix3x2 toWorld, Color color) => Shapes++;

    public void Clip(Rect area) { }
}
