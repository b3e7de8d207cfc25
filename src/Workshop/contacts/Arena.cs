namespace Halvex.Workshop;

/// <summary>A ground on which bodies slide along walls. The parents of all its bodies and colliders share one origin.</summary>
public class Arena : Component
{
    public Body[] bodies = [];

    readonly Space space = new();

    public List<Collider> Colliders { get; } = [];

    protected override void OnCreate()
    {
        foreach (var body in bodies)
        {
            body.PutAt(body.sceneObject.position);
            space.Add(body);
        }
    }

    protected override void OnStep()
    {
        foreach (var body in bodies)
            body.HeadFor(OutsideWalls(body.Place + body.velocity * Clock.StepLength, body.radius));
        space.Step();
    }

    Vector2 OutsideWalls(Vector2 place, float radius)
    {
        foreach (var collider in Colliders)
        {
            if (collider.IsWall && collider.Touches(place, radius) && collider.WayTo(place) is var way && way != Vector2.Zero)
                place += Vector2.Normalize(way) * radius - way;
        }
        return place;
    }
}
