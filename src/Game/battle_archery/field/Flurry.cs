namespace Halvex;

/// <summary>What drifts through the air for ever: petals, rain, fireflies. Where each piece is follows from the time alone.</summary>
public class Flurry : FieldPiece
{
    const int Most = 64;

    static readonly (Vector2 Home, float Size, float Phase)[] Whims = Scatter(new(seed: 3));

    /// <summary>All of one size.</summary>
    public Sprite[] pictures = [];

    public int amount;

    /// <summary>Units a second.</summary>
    public Vector2 way;

    /// <summary>So far it swings to both sides, and so often in a second.</summary>
    public float sway, beat;

    /// <summary>Degrees, and degrees a second.</summary>
    public float turned, spin;

    /// <summary>The smallest and the largest.</summary>
    public Vector2 sizes = Vector2.One;

    /// <summary>It goes out and lights up again with each beat.</summary>
    public bool blinks;

    public Color color = Color.White;
    public Blend blend;

    protected override void Draw(in Pen pen)
    {
        // What leaves the view on one side comes in again on the other.
        var room = World.Canvas.Size + new Vector2(Math.Max(pictures[0].size.X, pictures[0].size.Y) * sizes.Y);
        var time = (float)(World.Clock.Time % 3600);
        for (var i = 0; i < amount; i++)
        {
            var (home, size, phase) = Whims[i];
            var swing = MathF.Tau * (phase + beat * time);
            var strength = blinks ? Math.Max(0, MathF.Sin(swing)) : 1;
            var away = home * room + way * (0.75f + 0.5f * size) * time + sway * new Vector2(MathF.Sin(swing), MathF.Cos(0.6f * swing)) - Run.HeroPosition;
            var place = Run.HeroPosition + new Vector2(MathF.IEEERemainder(away.X, room.X), MathF.IEEERemainder(away.Y, room.Y));
            var pose = Matrix3x2.CreateScale(float.Lerp(sizes.X, sizes.Y, size))
                * Matrix3x2.CreateRotation(float.DegreesToRadians(turned + spin * (time + 60 * phase))) * Matrix3x2.CreateTranslation(place);
            var picture = pictures[i % pictures.Length];
            (pen with { ToWorld = pose * pen.ToWorld }).Sprite(picture, Rect.Around(default, picture.size), color.Faded(strength), blend);
        }
    }

    static (Vector2, float, float)[] Scatter(Chance chance) =>
        [.. Enumerable.Range(0, Most).Select(_ => (new Vector2(chance.Range(0f, 1f), chance.Range(0f, 1f)), chance.Range(0f, 1f), chance.Range(0f, 1f)))];
}
