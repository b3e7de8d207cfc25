namespace Halvex;

/// <summary>Tells the player to give a card away.</summary>
public class GivePlaneMgr : CardRoomPanel
{
    // Bound by name from the document in assets/scenes.
    public CardPrefab OutCard;
    public SceneObject CloseBtn;

    /// <summary>The player would rather keep his cards.</summary>
    public Action? back;

    public void Init() => CloseBtn.OnClick(_ =>
    {
        Close();
        back?.Invoke();
    });

    public override void Show()
    {
        base.Show();
        OutCard.UpdateUI((int)KegCard.Gift);
    }
}
