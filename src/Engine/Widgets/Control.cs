namespace Halvex.Engine;

/// <summary>A widget that the player works, with the pointer or with keys.</summary>
public abstract class Control : Component, IPointerHandler
{
    /// <summary>While this is off, the control swallows the pointer and tells nobody.</summary>
    public virtual bool interactable
    {
        get;
        set => (field, Targets.Revision) = (value, Targets.Revision + 1);
    } = true;

    /// <summary>Keys that click it, unless something covers it.</summary>
    public Key[] keys
    {
        get;
        set => (field, Targets.Revision) = (value, Targets.Revision + 1);
    } = [];

    /// <summary>The arrow keys stop at it.</summary>
    public bool focusable = true;

    /// <summary>Escape is its key: no arrow leads to it, lest Enter close a window by surprise.</summary>
    public bool wayOut;

    /// <summary>It sorts, explains, raises or takes off what a window is about, so the ring doesn't begin at it.</summary>
    public bool aside;

    /// <summary>It takes no notice of the second half of a double click, or of a double Enter, wherever the first half went.</summary>
    public bool wary;

    public string sound = "button";

    public virtual void OnPointer(PointerEvent what)
    {
        if (what != PointerEvent.Click)
            return;
        if (sound != "")
            World.Audio.Play(sound);
        OnClick();
    }

    protected virtual void OnClick() { }

    /// <summary>A key while the control has the focus. True when it was used.</summary>
    protected internal virtual bool OnKey(Key key) => false;
}
