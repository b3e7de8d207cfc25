namespace Halvex;

/// <summary>The title holds the faction choice and the stage picker; the menu holds its features, the archery battle among them.</summary>
public enum Screen { Title, Menu, Battle }

// Which of the three screens the player sees.
public partial class HalvexManager
{
    public Screen CurrentScreen { get; private set; }

    /// <summary>Shows a screen with whatever was open in it, and hides the other two.</summary>
    public void ShowScreen(Screen screen)
    {
        CurrentScreen = screen;
        loadingManager.sceneObject.active = screen == Screen.Title;
        Menu.sceneObject.active = screen == Screen.Menu;
        gridView.sceneObject.active = screen == Screen.Battle;
        UpdateMusic();
    }
}
