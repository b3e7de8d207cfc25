namespace Halvex;

/// <summary>The measures of the archery battle's field.</summary>
public static class Field
{
    /// <summary>The length of one step, in which ranges and distances are told.</summary>
    public const float baseunit = 64;

    /// <summary>The corner farthest from the middle.</summary>
    public static readonly Vector2 Corner = new(2080, 1800);

    public static Vector2 Clamp(Vector2 place) => Vector2.Clamp(place, -Corner, Corner);

    public static bool IsInside(Vector2 place) => Math.Abs(place.X) < Corner.X && Math.Abs(place.Y) < Corner.Y;

    public static float Steps(Vector2 from, Vector2 to) => Vector2.Distance(from, to) / baseunit;

    /// <summary>One unit long, also between two things on the same spot.</summary>
    public static Vector2 Direction(Vector2 from, Vector2 to) => from == to ? Vector2.UnitX : Vector2.Normalize(to - from);

    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(cos, sin);
    }

    /// <summary>One of so many directions all round. They are whole degrees apart, so the last gap may be wider.</summary>
    public static Vector2 Spoke(int index, int count, float turned = 0) => Direction(index * (360 / count) + turned);

    public static Vector2 Direction(this Chance chance) => Direction(chance.Range(0f, 360f));

    public static float Degrees(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
}
