namespace Halvex;

/// <summary>Lists the cards of the run, the active ones above the passive ones. A tap on one tells what it does at its level.</summary>
public class CardHandView : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo[] SkilllistCards, PassivelistCards;

    public void UpdateCardUI(CardHand hand)
    {
        Fill(SkilllistCards, hand.skilllist.Values);
        Fill(PassivelistCards, hand.passivelist.Values);
    }

    static void Fill(EnchantPrefabInfo[] cells, IList<PlayerArrowSkillCardInfo> cards)
    {
        foreach (var (index, cell) in cells.Index())
        {
            var card = cards.ElementAtOrDefault(index);
            cell.UpdateArrowSKillUI(card);
            cell.Select.Get<Button>().interactable = card.cardid != 0;
            cell.Select.OnClick(_ => Describe(card));
        }
    }

    public static void Describe(PlayerArrowSkillCardInfo held)
    {
        var card = Game.gamedata.getArrowSkillCardInfo(held.cardid);
        Game.alertManager.ShowContent($"{card.ColouredName} LV:{held.level}\n{card.EffectAt(held.level)}");
    }
}
