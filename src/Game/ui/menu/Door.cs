namespace Halvex;

/// <summary>A button of the main menu.</summary>
public class Door : Component
{
    public SceneObject? padlock;
    public RedDot? dot;

    /// <summary>Opens what is behind a door, or tells the player that his level is too low or that it stays shut.</summary>
    public static void Pass(int level, Action? open)
    {
        var game = HalvexManager.instance;
        if (game.Role.level < level)
            game.alertManager.ShowContent($"需要等级达到{level}级");
        else if (open != null)
            open();
        else
            game.alertManager.ShowAlertType(RtAlertInfo.UnlockLimit);
    }

    /// <summary>A door with nothing behind it stands back, and wears a lock.</summary>
    public void Lock()
    {
        padlock?.active = true;
        foreach (var picture in sceneObject.Tree().Where(it => it != dot?.sceneObject).Select(it => it.Find<Image>()))
            picture?.color = Palette.Get("dusk");
    }
}
