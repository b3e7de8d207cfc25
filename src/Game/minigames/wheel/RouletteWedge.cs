namespace Halvex;

/// <summary>One field of the wheel. Its pivot is the wheel's middle, and it opens upward.</summary>
public class RouletteWedge : Component, IHitShape
{
    // Bound by name from the document in assets/scenes.
    public SceneObject armed, key;
    public float hubRadius;

    public bool Contains(Vector2 point) =>
        point.Length() >= hubRadius && point.Length() <= sceneObject.size.Y && Math.Abs(MathF.Atan2(point.X, point.Y)) <= MathF.PI / RouletteRun.Fields;
}
