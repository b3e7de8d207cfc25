namespace Halvex;

/// <summary>The window on the field. It glides after whoever acts or is hurt, goes where it is dragged, and can step back to the whole field.</summary>
public class FieldCamera : Component, IDragHandler
{
    const float GlideShare = 0.14f, RestSeconds = 1.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject Content;

    /// <summary>Who acts keeps this far from the window's edges, and what the player himself points at this far.</summary>
    public Vector2 air, rim;

    /// <summary>By this much the window may look past the field's top and bottom, so that the outer rows come out from under the badges.</summary>
    public float overhang;

    Vector2 extent, looksAt, aim;
    float near = 1;
    double draggedAt = double.MinValue;

    /// <summary>It shows the whole field, however small that makes it.</summary>
    public bool SeesAll { get; private set; }

    float Zoom => SeesAll ? Math.Min(near, Math.Min(sceneObject.size.X / extent.X, sceneObject.size.Y / extent.Y)) : near;

    /// <summary>From the middle of the window to its corner, in the field's units.</summary>
    Vector2 Sight => sceneObject.size / 2 / Zoom;

    /// <summary>How far its middle can get from that of the field.</summary>
    Vector2 Reach => SeesAll ? Vector2.Zero : Vector2.Max(Vector2.Zero, extent / 2 + new Vector2(0, overhang / Zoom) - Sight);

    /// <summary>Begins with the whole of a field of this size, whose middle is (0, 0).</summary>
    public void Open(Vector2 size, float scale)
    {
        extent = size;
        near = scale;
        SeesAll = true;
        draggedAt = double.MinValue;
        looksAt = aim = Vector2.Zero;
        Content.scale = new(Zoom);
        Place();
    }

    /// <summary>The whole field glides to this scale, and the skills that are shown on it with it.</summary>
    public void UpdateScale(float scale, Vector2 place) => (near, aim, SeesAll) = (scale, place, false);

    public void SeeAll(bool all, Vector2 place) => (SeesAll, aim) = (all, place);

    /// <summary>Moves no more than it must. Whoever drags it, or has just done so, is left to look.</summary>
    public void Follow(Vector2 place)
    {
        if (!World.Input.IsPressed && World.Clock.RealTime > draggedAt + RestSeconds)
            BringIn(place, air);
    }

    /// <summary>The player points there.</summary>
    public void Reveal(Vector2 place) => BringIn(place, rim);

    /// <summary>Where on the canvas a place will be once the view has come to rest.</summary>
    public Vector2 SeenAt(Vector2 place) => sceneObject.WorldRect.Centre + (place - Within(aim)) * Zoom;

    public void OnDrag(Vector2 by)
    {
        looksAt = aim = Within(looksAt - by / Zoom);
        draggedAt = World.Clock.RealTime;
        Place();
    }

    protected override void OnFrame()
    {
        var share = Math.Min(0.5f, GlideShare * World.Clock.Speed);
        looksAt = Vector2.Lerp(looksAt, Within(aim), share);
        Content.scale = new(float.Lerp(Content.scale.X, Zoom, share));
        Place();
    }

    void BringIn(Vector2 place, Vector2 margin)
    {
        var slack = Vector2.Max(Vector2.Zero, Sight - margin / Zoom);
        aim = Vector2.Clamp(Within(aim), place - slack, place + slack);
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
