namespace Halvex;

/// <summary>How far his swords reach. The picture is large and empty but for its rim, so only that is drawn.</summary>
public class RangeRing : Component
{
    const int Parts = 36;
    const float Inner = 0.95f, Outer = 1.004f;

    public Sprite ring;
    public Color color, shade;

    protected override void Draw(in Pen pen)
    {
        DrawRim(pen.Moved(new(0, -2)), shade, Blend.Flat);
        DrawRim(pen, color, Blend.Normal);
    }

    void DrawRim(in Pen pen, Color colour, Blend blend)
    {
        for (var i = 0; i < Parts; i++)
        {
            var (a, b) = (Field.Spoke(i, Parts), Field.Spoke(i + 1, Parts));
            pen.Quad(ring.Page, [At(a * Outer), At(b * Outer), At(b * Inner), At(a * Inner)], colour, blend);
        }
    }

    Corner At(Vector2 share) => new(share * sceneObject.size / 2, ring.PixelAt(ring.size / 2 * (Vector2.One + share)));
}
