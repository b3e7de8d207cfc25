namespace Halvex.Engine;

/// <summary>A body that passes through the others and tells when it begins to touch one, however fast it is.</summary>
public sealed class Sensor : Body
{
    readonly List<(float Way, Body Body)> met = [];
    List<Body> touching = [], touchedBefore = [];

    /// <summary>Called in the order in which the bodies lie on its way, until the sensor is hidden.</summary>
    public Action<Body>? onTouch;

    public override void PutAt(Vector2 place)
    {
        base.PutAt(place);
        touching.Clear();
    }

    internal void Sweep(ReadOnlySpan<Body> bodies)
    {
        (touching, touchedBefore) = (touchedBefore, touching);
        touching.Clear();
        met.Clear();

        var (start, way) = (Before, Place - Before);
        var perLength = way == Vector2.Zero ? Vector2.Zero : way / way.LengthSquared();
        foreach (var body in bodies)
        {
            var share = Vector2.Dot(body.Place - start, perLength);
            var reach = radius + body.radius;
            if (Vector2.DistanceSquared(body.Place, start + way * Math.Clamp(share, 0, 1)) > reach * reach)
                continue;
            touching.Add(body);
            if (!touchedBefore.Contains(body))
                met.Add((share, body));
        }

        met.Sort(static (a, b) => a.Way.CompareTo(b.Way));
        for (var i = 0; i < met.Count && sceneObject.active; i++)
            onTouch?.Invoke(met[i].Body);
    }
}
