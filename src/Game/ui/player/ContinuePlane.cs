namespace Halvex;

/// <summary>Whether one stage follows another by itself, and buys the stamina for it.</summary>
public class ContinuePlane : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Toggle[] ContinueFight;  // to go on, to buy

    public void Init()
    {
        btns.OnClick(_ => Hide());
        ContinueFight[0].onValueChanged = on => OnToggleClick(out Game.Role.continuefight, on);
        ContinueFight[1].onValueChanged = on => OnToggleClick(out Game.Role.autobuypower, on);
    }

    public override void Show()
    {
        base.Show();
        UpdateToggleUI();
    }

    void UpdateToggleUI()
    {
        ContinueFight[0].SetWithoutNotify(Game.Role.continuefight == 1);
        ContinueFight[1].SetWithoutNotify(Game.Role.autobuypower == 1);
    }

    static void OnToggleClick(out int option, bool on)
    {
        option = on ? 1 : 0;
        Game.Role.Save();
    }
}
