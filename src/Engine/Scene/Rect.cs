namespace Halvex.Engine;

/// <summary>An upright rectangle from its smallest corner to its largest.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    public static Rect From(Vector2 min, Vector2 size) => new(min, min + size);

    public Vector2 Size => Max - Min;
    public Vector2 Centre => (Min + Max) / 2;
    public float Area => Size.X * Size.Y;
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    /// <summary>The point at these shares of width and height.</summary>
    public Vector2 At(Vector2 shares) => Min + Size * shares;

    /// <summary>The shares of width and height at which a point lies.</summary>
    public Vector2 SharesOf(Vector2 point) => (point - Min) / Size;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public Rect Intersect(Rect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public Rect Inset(Edges by) => new(Min + new Vector2(by.Left, by.Bottom), Max - new Vector2(by.Right, by.Top));

    /// <summary>The upright rectangle around this one after it was moved, turned and scaled.</summary>
    public Rect Transform(in Matrix3x2 by)
    {
        var across = Vector2.Abs(new Vector2(by.M11, by.M12) * Size.X) + Vector2.Abs(new Vector2(by.M21, by.M22) * Size.Y);
        return Around(Vector2.Transform(Centre, by), across);
    }
}

/// <summary>A distance for each side of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Vector2 Size => new(Left + Right, Top + Bottom);
}
