namespace Halvex;

/// <summary>Somebody aims a card at the player, who may cover his ears to it.</summary>
public class EarsPlaneMgr : CardRoomPanel
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public CardPrefab OutCard;
    public Text Tip;

    Action<bool> answer;

    public void Ask(KegCard card, string threat, Action<bool> onAnswer)
    {
        Show();
        World.Input.Ring.Forget();
        OutCard.UpdateUI((int)card);
        Tip.text = threat;
        answer = onAnswer;
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget)
    {
        Close();
        answer(widget.name == "ears_btn");
    }
}
