namespace Halvex.Engine;

/// <summary>A window on its first child, which hangs from its top left corner and is moved by dragging, the wheel or the focus.</summary>
public sealed class Scroll : Component, IDragHandler
{
    const float Glide = 0.92f, ThumbWidth = 8;

    public Sprite? thumbSprite;

    /// <summary>Told the <see cref="offset"/> after it has changed.</summary>
    public Action<Vector2>? onValueChanged;

    Vector2 velocity, told;
    bool dragged;

    public SceneObject Content => sceneObject.Children[0];

    /// <summary>How far the view has moved into the content, to the right and downward.</summary>
    public Vector2 offset
    {
        get => Content.position * new Vector2(-1, 1);
        set => Content.position = Vector2.Clamp(value, Vector2.Zero, Reach) * new Vector2(-1, 1);
    }

    Vector2 Reach => Vector2.Max(Vector2.Zero, Content.size - sceneObject.size);

    public bool CanDrag => Reach != Vector2.Zero;

    public void OnDrag(Vector2 by)
    {
        var step = by * new Vector2(-1, 1);
        (offset, velocity, dragged) = (offset + step, Vector2.Lerp(velocity, step, 0.5f), true);
    }

    public void OnDragEnd() => dragged = false;

    /// <summary>Glides so many units further.</summary>
    public void Roll(float units) => velocity += (Reach.Y > 0 ? Vector2.UnitY : Vector2.UnitX) * units * (1 - Glide);

    /// <summary>Goes so many views further at once, and returns how many units were left at the end.</summary>
    public float Leaf(float views)
    {
        var (before, units) = (offset.Y, sceneObject.size.Y * views);
        (offset, velocity) = (offset + new Vector2(0, units), Vector2.Zero);
        Tell();
        return units - (offset.Y - before);
    }

    /// <summary>Moves just enough to show something inside the content.</summary>
    public void Reveal(SceneObject inner)
    {
        var (view, wanted) = (sceneObject.WorldRect, inner.WorldRect);
        var outside = Vector2.Max(Vector2.Zero, wanted.Max - view.Max) + Vector2.Min(Vector2.Zero, wanted.Min - view.Min);
        (offset, velocity) = (offset + outside * new Vector2(1, -1), Vector2.Zero);
    }

    protected override void OnCreate() => sceneObject.clips = sceneObject.blocks = true;

    protected internal override void OnHidden() => (velocity, dragged) = (Vector2.Zero, false);

    protected internal override void OnFrame()
    {
        offset += dragged ? Vector2.Zero : velocity;
        velocity = velocity.Length() < 0.1f ? Vector2.Zero : velocity * (dragged ? 0.7f : Glide);
        Tell();
    }

    void Tell()
    {
        if (offset != told)
            onValueChanged?.Invoke(told = offset);
    }

    // The thumb stands just outside the right edge, so that it covers nothing.
    protected internal override void Draw(in Pen pen)
    {
        if (thumbSprite == null || Reach.Y < 1)
            return;
        var view = sceneObject.Rect;
        var height = Math.Max(40, view.Size.Y * view.Size.Y / Content.size.Y);
        var top = view.Max.Y - (view.Size.Y - height) * offset.Y / Reach.Y;
        pen.Sprite(thumbSprite, Rect.From(new(view.Max.X + 1, top - height), new(ThumbWidth, height)), Color.White);
    }
}
