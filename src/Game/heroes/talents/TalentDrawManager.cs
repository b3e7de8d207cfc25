namespace Halvex;

/// <summary>The cards of a draw. They come face down and turn over one after another.</summary>
public class TalentDrawManager : ManagerBase
{
    const float DealGap = 0.05f, TurnGap = 0.14f, FirstTurn = 0.4f, CaptionAfter = 0.7f;

    // Bound by name from the document in assets/scenes. The single card comes first, then the ten.
    public SceneObject[] btns, Planes;
    public EquipEffectManager[] cards;
    public Text[] captions;

    readonly Sequence dealing = new();

    public void Init() => btns.OnClick(OnButtonClick);

    public void UpdateArrowUIPostion(List<DrawnTalent> drawn)
    {
        Show();
        var layout = drawn.Count == 1 ? 0 : 1;
        Planes.ShowOnly(layout);
        World.Audio.Play("reward");
        foreach (var (index, talent) in drawn.Index())
        {
            var (card, caption, turns) = (cards[layout + index], captions[layout + index], FirstTurn + index * TurnGap);
            card.UpdateArrowSKillUI(talent.Card, talent.Pieces?.itemcount ?? 1);
            card.RecruitResult();
            caption.text = talent.Pieces == null ? "<color=gold-light>新悟得</color>" : "化作残页";

            dealing.Pop(card.sceneObject, index * DealGap);
            dealing.At(sceneObject, turns, () => Turn(card));
            dealing.Pop(caption.sceneObject, turns + CaptionAfter);
        }
    }

    void OnButtonClick(SceneObject widget)
    {
        if (!dealing.Finish() || widget.name == "confirm_btn")
            Hide();
    }

    static void Turn(EquipEffectManager card)
    {
        World.Audio.Play("card-pick");
        card.OpenRecruit();
    }
}
