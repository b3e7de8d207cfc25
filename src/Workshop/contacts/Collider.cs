namespace Halvex.Workshop;

/// <summary>Makes its object something to touch in an <see cref="Arena"/>: the disc of its body, or else its rectangle.</summary>
public class Collider : Component
{
    /// <summary>It is only noticed, and stops nobody.</summary>
    public bool isTrigger;

    Body? body;

    /// <summary>Bodies give way to each other by themselves.</summary>
    public bool IsWall => !isTrigger && body == null;

    /// <summary>The way from its nearest point to a place; zero inside.</summary>
    public Vector2 WayTo(Vector2 place)
    {
        if (body != null)
        {
            var (way, distance) = (place - body.Place, Vector2.Distance(place, body.Place));
            return distance > body.radius ? way * (1 - body.radius / distance) : Vector2.Zero;
        }
        var (inside, (min, max)) = (place - sceneObject.position, sceneObject.Rect);
        return inside - Vector2.Clamp(inside, min, max);
    }

    public bool Touches(Vector2 centre, float radius) => WayTo(centre).LengthSquared() < radius * radius;

    protected override void OnCreate()
    {
        body = sceneObject.Find<Body>();
        sceneObject.FindAbove<Arena>()!.Colliders.Add(this);
    }
}
