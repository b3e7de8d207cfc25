namespace Halvex;

/// <summary>A keg is lit: shows the player his water, or that somebody is looking for some.</summary>
public class BrokenPlaneMgr : CardRoomPanel
{
    // Bound by name from the document in assets/scenes.
    public CardPrefab OutCard;
    public SceneObject Btn, CloseBtn;
    public SceneObject[] Tips;

    /// <summary>The player pours his water. Closing the panel is the same: nothing else helps against a lit keg.</summary>
    public Action? pour;

    public void Init()
    {
        Btn.OnClick(Pour);
        CloseBtn.OnClick(Pour);
    }

    public void UpdateUI(int cardid, bool show)
    {
        (Btn.active, OutCard.sceneObject.active) = (show, true);
        OutCard.UpdateUI(cardid);
        Tips.ShowOnly(0);
        World.Input.Ring.Forget();
    }

    public void ShowSelfCard()
    {
        Btn.active = OutCard.sceneObject.active = false;
        Tips.ShowOnly(1);
    }

    public override void Close()
    {
        Btn.active = false;
        base.Close();
    }

    void Pour(SceneObject widget)
    {
        Log.Info(widget.name);
        Close();
        pour?.Invoke();
    }
}
