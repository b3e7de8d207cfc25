namespace Halvex;

/// <summary>One of the forge's four tabs.</summary>
public abstract class ForgeTab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;

    protected ForgeManager forge;

    protected static Smith Smith => new(Game.Holdings);

    public void Init(ForgeManager owner) => forge = owner;

    /// <summary>Shows the forge's piece as it is now. A preview or a draw that was not kept is gone.</summary>
    public abstract void UpdateUI();

    /// <summary>The player wants to go on to something else.</summary>
    public virtual void Leave(Action go) => go();

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    /// <summary>The buttons are grey while the piece has no use for the smith.</summary>
    protected void AllowWork(bool useful)
    {
        foreach (var button in btns)
            button.Get<Button>().interactable = useful;
    }

    protected abstract void OnButtonClick(SceneObject widget);
}
