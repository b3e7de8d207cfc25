namespace Halvex.Engine;

/// <summary>Answers to the finger: it lights up under the pointer, sinks when pressed, and greys when it can't be used.</summary>
public sealed class Button : Control
{
    const float Depth = 4, RiseSeconds = 0.08f;

    /// <summary>What sinks when it is pressed. Without it, the whole button shrinks a little.</summary>
    public SceneObject? face;

    /// <summary>Shown in place of the image's own sprite.</summary>
    public Sprite? pressedSprite, disabledSprite;

    /// <summary>It shows no answer at all, like the shade behind a window.</summary>
    public bool still;

    public Action? onClick;

    Sprite? restingSprite;
    bool hovered, pressed;
    float sunk;

    /// <summary>The share of its size that it has under the finger. It answers in full size all the while.</summary>
    internal float Shrink => face == null && !still ? 1 - 0.05f * sunk : 1;

    public override bool interactable
    {
        get => base.interactable;
        set
        {
            base.interactable = value;
            if (IsCreated)
                ShowSprite();
        }
    }

    public override void OnPointer(PointerEvent what)
    {
        hovered = what == PointerEvent.Enter || hovered && what != PointerEvent.Exit;
        pressed = what == PointerEvent.Down || pressed && what != PointerEvent.Up;
        if (pressed)
            Sink(1);
        ShowSprite();
        base.OnPointer(what);
    }

    protected override void OnClick() => onClick?.Invoke();

    protected override void OnCreate() => ShowSprite();

    protected internal override void OnHidden()
    {
        hovered = pressed = false;
        Sink(0);
        ShowSprite();
    }

    protected internal override void OnFrame()
    {
        if (!pressed && sunk > 0)
            Sink(Math.Max(0, sunk - Clock.FrameLength / RiseSeconds));
    }

    protected internal override void Draw(in Pen pen)
    {
        if (hovered && interactable && !still)
            sceneObject.Find<Image>()?.Shine(pen, 0.16f);
    }

    // By the difference, so that whatever else moves or scales the button is left alone.
    void Sink(float share)
    {
        if (face != null)
            face.position.Y -= (share - sunk) * Depth;
        sceneObject.scale /= Shrink;
        sunk = share;
        sceneObject.scale *= Shrink;
    }

    void ShowSprite()
    {
        if (sceneObject.Find<Image>() is not { } image)
            return;
        if (image.sprite != pressedSprite && image.sprite != disabledSprite)
            restingSprite = image.sprite;
        image.sprite = (!interactable ? disabledSprite : pressed ? pressedSprite : null) ?? restingSprite;
    }
}
