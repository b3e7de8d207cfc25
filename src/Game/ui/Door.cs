namespace Halvex;

/// <summary>A button of the main menu.</summary>
public class Door : Component
{
    public SceneObject? padlock;
    public RedDot? dot;

    /// <summary>A door with nothing behind it stands back, and wears a lock.</summary>
    public void Lock()
    {
        padlock?.active = true;
        foreach (var picture in sceneObject.Tree().Where(it => it != dot?.sceneObject).Select(it => it.Find<Image>()))
            picture?.color = Palette.Get("dusk");
    }
}
