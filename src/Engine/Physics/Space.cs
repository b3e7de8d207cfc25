using System.Runtime.InteropServices;

namespace Halvex.Engine;

/// <summary>Bodies and sensors that can meet. Only those whose object is active take part.</summary>
public sealed class Space
{
    // The share of an overlap that one step undoes: a crowd gives a little, and does not tremble.
    const float Stiffness = 0.5f;

    readonly List<Body> all = [], present = [];
    readonly List<float> leftEdges = [];

    public void Add(Body body) => all.Add(body);

    /// <summary>Moves everything, parts the solid bodies, and reports new contacts.</summary>
    public void Step()
    {
        present.Clear();
        leftEdges.Clear();
        foreach (var body in all)
        {
            if (!body.sceneObject.active)
                continue;
            body.Move();
            if (body is not Sensor)
            {
                present.Add(body);
                leftEdges.Add(body.Place.X - body.radius);
            }
        }

        var bodies = CollectionsMarshal.AsSpan(present);
        Separate(bodies, CollectionsMarshal.AsSpan(leftEdges));
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i] is Sensor { sceneObject.active: true } sensor)
                sensor.Sweep(bodies);
        }
    }

    /// <summary>In place of a step: everything stays where it is, and keeps its velocity.</summary>
    public void Rest() => all.ForEach(static body => body.Before = body.Place);

    // From left to right, each body can only overlap the next few.
    static void Separate(Span<Body> bodies, Span<float> leftEdges)
    {
        leftEdges.Sort(bodies);
        for (var i = 0; i < bodies.Length; i++)
        {
            var body = bodies[i];
            for (var j = i + 1; body.solid && j < bodies.Length && leftEdges[j] < leftEdges[i] + 2 * body.radius; j++)
                PushApart(body, bodies[j]);
        }
    }

    static void PushApart(Body a, Body b)
    {
        var (between, room) = (b.Place - a.Place, a.radius + b.radius);
        if (between.LengthSquared() >= room * room || !b.solid)
            return;

        var distance = between.Length();
        var push = (distance > 0 ? between / distance : Vector2.UnitX) * (room - distance) * Stiffness;

        // Who walks gives way to who stands, so the rear of a crowd can't press its front any closer.
        var (aWalks, bWalks) = (a.velocity != Vector2.Zero, b.velocity != Vector2.Zero);
        var share = aWalks == bWalks ? 0.5f : aWalks ? 1 : 0;
        a.Place -= push * share;
        b.Place += push * (1 - share);
    }
}
