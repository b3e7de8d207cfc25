namespace Halvex;

/// <summary>The cards of a draw. They come face down and turn over one after another.</summary>
public class TalentDrawManager : ManagerBase
{
    const float DealGap = 0.05f, TurnGap = 0.14f, FirstTurn = 0.6f;

    // Bound by name from the document in assets/scenes. The single card comes first, then the ten.
    public SceneObject[] btns, Planes;
    public DrawnCard[] cards;

    readonly Sequence dealing = new();

    public void Init() => btns.OnClick(_ => OnButtonClick());

    public void UpdateArrowUIPostion(List<DrawnTalent> drawn)
    {
        Show();
        var layout = drawn.Count == 1 ? 0 : 1;
        Planes.ShowOnly(layout);
        World.Audio.Play("reward");
        foreach (var (index, talent) in drawn.Index())
            cards[layout + index].Deal(dealing, talent, arrives: index * DealGap, turns: FirstTurn + index * TurnGap);
    }

    // No card leaves unseen: the first tap only turns them all over.
    void OnButtonClick()
    {
        if (!dealing.Finish())
            Hide();
    }
}
