namespace Halvex;

/// <summary>The window on the field. It glides after whoever acts, and goes where it is dragged.</summary>
public class FieldCamera : Component, IDragHandler
{
    const float GlideShare = 0.14f, RestSeconds = 1.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject Content;

    /// <summary>What is followed keeps this far from the window's edges.</summary>
    public Vector2 air;

    /// <summary>By this much the window may look past the field's top and bottom, so that the outer rows come out from under the badges.</summary>
    public float overhang;

    Vector2 extent, looksAt, aim;
    float zoom = 1;
    double draggedAt = double.MinValue;

    /// <summary>From the middle of the window to its corner, in the field's units.</summary>
    Vector2 Sight => sceneObject.size / 2 / zoom;

    /// <summary>How far its middle can get from that of the field.</summary>
    Vector2 Reach => Vector2.Max(Vector2.Zero, extent / 2 + new Vector2(0, overhang / zoom) - Sight);

    public bool CanDrag => Reach != Vector2.Zero;

    /// <summary>Begins on a field of this size, whose middle is (0, 0).</summary>
    public void Open(Vector2 size, float scale, Vector2 place)
    {
        (extent, draggedAt) = (size, double.MinValue);
        UpdateScale(scale, place);
        looksAt = aim = Within(place);
        Content.scale = new(zoom);
        Place();
    }

    /// <summary>The whole field glides to this scale, and the skills that are shown on it with it.</summary>
    public void UpdateScale(float scale, Vector2 place) => (zoom, aim) = (scale, place);

    /// <summary>Moves no more than it must. Whoever has just dragged it is left to look for a moment.</summary>
    public void Follow(Vector2 place)
    {
        if (World.Clock.RealTime > draggedAt + RestSeconds)
            Reveal(place);
    }

    public void Reveal(Vector2 place)
    {
        var slack = Sight - air / zoom;
        aim = Within(Vector2.Clamp(aim, place - slack, place + slack));
    }

    public void OnDrag(Vector2 by)
    {
        looksAt = aim = Within(looksAt - by / zoom);
        draggedAt = World.Clock.RealTime;
        Place();
    }

    protected override void OnFrame()
    {
        var share = Math.Min(0.5f, GlideShare * World.Clock.Speed);
        looksAt = Vector2.Lerp(looksAt, aim = Within(aim), share);
        Content.scale = new(float.Lerp(Content.scale.X, zoom, share));
        Place();
    }

    Vector2 Within(Vector2 place) => Vector2.Clamp(place, -Reach, Reach);

    // While the zoom changes, too, nothing is seen beside the field.
    void Place()
    {
        var sideways = Math.Max(0, extent.X * Content.scale.X - sceneObject.size.X) / 2;
        Content.position = -looksAt * Content.scale;
        Content.position.X = Math.Clamp(Content.position.X, -sideways, sideways);
    }
}
