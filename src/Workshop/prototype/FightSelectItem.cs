namespace Halvex.Workshop;

/// <summary>The row of a fighter for hire. Its buttons have no effect.</summary>
public class FightSelectItem : Component
{
    // Bound by name from the document in assets/scenes.
    public Text FighterName, FighterATK, FighterHP, FighterPrice, FighterOpen;
    public Image FightIcon;

    /// <summary>Add, remove, unlock.</summary>
    public SceneObject[] buttons;

    public void Init() => buttons.OnClick(OnClick);

    public void UpdateUi()
    {
        FighterOpen.sceneObject.active = false;
        buttons.ShowOnly(0, 1);
        (FighterName.text, FighterATK.text, FighterHP.text) = ("", "0", "0");
    }

    // The log has named the button, and the prototype does no more.
    static void OnClick(SceneObject button) { }
}
