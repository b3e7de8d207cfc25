namespace Halvex;

/// <summary>Darkens the world behind a window. Of several, only the last that came does, so that nothing is dimmed twice.</summary>
public class Shade : Component
{
    const float Seconds = 0.15f;

    static readonly List<Shade> shown = [];

    protected override void OnShown()
    {
        shown.Add(this);
        Refresh();
    }

    protected override void OnHidden() => Leave();

    protected override void OnDestroy() => Leave();

    void Leave()
    {
        if (shown.Remove(this))
            Refresh();
    }

    static void Refresh()
    {
        foreach (var shade in shown)
            shade.sceneObject.FadeTo(shade == shown[^1] ? 1 : 0, Seconds).InRealTime();
    }
}
