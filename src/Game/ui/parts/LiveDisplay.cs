namespace Halvex;

/// <summary>A small display that draws itself when it comes into view, and after each change of the saved game.</summary>
public abstract class LiveDisplay : Component
{
    SaveWatch save;

    /// <summary>It only reads: a change of the saved game would call it again in every frame.</summary>
    public abstract void Refresh();

    protected override void OnShown() => Refresh();

    protected override void OnFrame()
    {
        if (save.HasChanged())
            Refresh();
    }
}
