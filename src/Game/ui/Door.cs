namespace Halvex;

/// <summary>A button of the main menu. While nothing lies behind it, it stands back and wears a lock.</summary>
public class Door : Component
{
    public SceneObject padlock;

    /// <summary>What its pictures and its name are dyed with while it is closed.</summary>
    public Color shade;

    public void Show(bool open)
    {
        padlock.active = !open;
        if (open)
            return;
        foreach (var graphic in sceneObject.Tree().Except(padlock.Tree()).Select(it => it.Find<Graphic>()))
            graphic?.color = graphic is Text ? Palette.Get("paper-dark") : shade;
    }
}
