namespace Halvex;

/// <summary>A card of a draw, with what it has brought written under it.</summary>
public class DrawnCard : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject card, back, splendour;
    public PlayerCardManager front;
    public Text caption;

    /// <summary>Arrives face down, and turns over.</summary>
    public void Deal(Sequence dealing, DrawnTalent talent, float arrives, float turns)
    {
        front.UpdateArrowSkillCardInfoUI(talent.Card, Game.Collections.Talents.getPlayerArrowSkillCardInfo(talent.Card).level, newcard: 0);
        front.NewTips.active = splendour.active = talent.Pieces == null;
        caption.text = talent.Pieces is { } pieces ? $"残页 + {pieces.itemcount}" : "";

        dealing.Pop(sceneObject, arrives);
        dealing.TurnOver(card, turns, back, front.sceneObject).Then(() => World.Audio.Play("card-pick"));
        dealing.Pop(splendour, turns);
        dealing.Pop(caption.sceneObject, turns);
    }
}
