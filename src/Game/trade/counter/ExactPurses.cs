namespace Halvex;

/// <summary>A row of purses. While one is held down or chosen with the keys, its short figure is shown in full.</summary>
public class ExactPurses : Component
{
    // Bound by name from the document in assets/scenes.
    public Purse[] presss;
    public SceneObject ValuePlane;
    public Text ValueText;

    SceneObject? onpress;

    protected override void OnCreate()
    {
        foreach (var listener in presss.Select(purse => EventTriggerListener.Get(purse.sceneObject)))
            (listener.onDown, listener.onSelect, listener.onUp) = (OnPress, OnPress, _ => ValuePlane.active = false);
    }

    protected override void OnFrame() => ValuePlane.active &= World.Input.Focus == onpress;

    void OnPress(SceneObject widget)
    {
        onpress = widget;
        (ValuePlane.active, ValueText.text) = (true, $"{HalvexManager.instance.Holdings.BalanceOf(widget.Get<Purse>().item)}");
        ValuePlane.worldPosition = ValuePlane.worldPosition with { X = widget.WorldRect.Centre.X };
    }
}
