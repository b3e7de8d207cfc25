namespace Halvex;

/// <summary>A button of the main menu.</summary>
public class Door : Component
{
    public RedDot? dot;

    /// <summary>Opens what is behind a door, or tells the player that his level is too low.</summary>
    public static void Pass(int level, Action? open)
    {
        var game = HalvexManager.instance;
        if (game.Role.level < level)
            game.alertManager.ShowAlertType(RtAlertInfo.LevelTooLow, level);
        else
            open?.Invoke();
    }
}
