/*
 * Moves an object along a curve and draws the same curve as dots. Each frame advances the angle,
 * lets a held key choose the curve, and places the object where PointAt says. Draw asks PointAt
 * too, so path and dots agree. An unknown movetype moves and draws nothing.
 */
namespace Halvex.Workshop;

/// <summary>Runs something along an ellipse, a circle or a hyperbola.</summary>
public class ArrowMovePath : Component
{
    const int DegreesBetweenDots = 4;

    // By movetype. Of several that are held the last one wins.
    static readonly Key[] Keys = [Key.A, Key.S, Key.D];

    // Bound by name from the document in assets/scenes.
    public SceneObject go;
    public SceneObject[] btns;

    public float angle, Circular_R, Hyperbola_a, Hyperbola_b, speed;
    /// <summary>
    /// Half the width and height of the ellipse, but the centre of the circle. The hyperbola does
    /// not use it.
    /// </summary>
    public Vector2 vector2;
    public int movetype;
    public Color dots;

    /// <summary>Null when there is no such curve.</summary>
    public Vector2? PointAt(float degrees) => movetype switch
    {
        0 => new(Ellipse_X(vector2.X, degrees), Ellipse_Y(vector2.Y, degrees)),
        1 => vector2 + new Vector2(Circular_X(Circular_R, degrees), Circular_Y(Circular_R, degrees)),
        2 => new(Hyperbola_X(Hyperbola_a, degrees), Hyperbola_Y(Hyperbola_b, degrees)),
        _ => null,
    };

    /// <summary>
    /// The button's index becomes movetype, so the order of btns must match the cases of PointAt.
    /// </summary>
    protected override void OnCreate() => btns.OnClick(button => movetype = Array.IndexOf(btns, button));

    protected override void OnFrame()
    {
        // At speed 1 a full turn takes two seconds.
        angle = (angle + World.Clock.Delta * 180 * speed) % 360;
        // Without a held key the index is -1, and the last choice stays.
        if (Array.FindLastIndex(Keys, World.Input.IsHeld) is >= 0 and var held)
            movetype = held;
        if (PointAt(angle) is { } point)
            Move(point.X, point.Y);
    }

    protected override void Draw(in Pen pen)
    {
        for (var degrees = 0; degrees < 360; degrees += DegreesBetweenDots)
        {
            if (PointAt(degrees) is { } point && sceneObject.Rect.Contains(point))
                pen.Fill(Rect.Around(point, new(4)), dots);
        }
    }

    void Move(float x, float y) => go.position = new(x, y);

    static float Ellipse_X(float a, float degrees) => a * Cos(degrees);

    static float Ellipse_Y(float b, float degrees) => b * Sin(degrees);

    static float Circular_X(float radius, float degrees) => radius * Cos(degrees);

    static float Circular_Y(float radius, float degrees) => radius * Sin(degrees);

    /// <summary>
    /// Near 90 and 270 degrees the cosine nears zero and the point runs far out, so Draw skips what
    /// lies outside its rectangle.
    /// </summary>
    static float Hyperbola_X(float a, float degrees) => a / Cos(degrees);

    static float Hyperbola_Y(float b, float degrees) => b * Sin(degrees) / Cos(degrees);

    static float Cos(float degrees) => MathF.Cos(float.DegreesToRadians(degrees));

    static float Sin(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));
}
