namespace Halvex;

/// <summary>Draws a card from a lottery pool, none of the excluded ones; 0 when there is no other.</summary>
public delegate int CardDraw(int pool, ICollection<int> excluded);

/// <summary>Finds the cards that would strengthen a hand: for the choice at a new level, and for the wheel after a boss.</summary>
public sealed class CardDealer(HalvexData tables, CardHand hand, CardDraw draw)
{
    public const int Slots = 3;

    const int ActivePool = 5045, PassivePool = 5046;

    /// <summary>Up to three, one of them a composition whenever there is one. None when the hand can't grow any more.</summary>
    public List<int> Offer()
    {
        var (cards, compositions) = (Candidates(newCards: _ => Slots), hand.Compositions);
        if (cards.Count == 0)
            cards = compositions;
        else if (compositions.Count > 0 && cards.Count < Slots)
            cards.Add(compositions[0]);
        else if (compositions.Count > 0)
            cards = [.. RandomList(cards).Take(Slots - 1), compositions[Chance.Rules.Range(0, compositions.Count)]];
        return [.. RandomList(cards).Take(Slots)];
    }

    /// <summary>A held card once for each level that it lacks; new ones only for a hand that has few.</summary>
    public List<int> BossPrizes() =>
    [
        .. from card in Candidates(newCards: held => Slots - held)
           let level = hand.LevelOf(card)
           from prize in Enumerable.Repeat(card, level > 0 ? CardHand.TopLevel - level : 1)
           select prize,
    ];

    List<int> Candidates(Func<int, int> newCards)
    {
        List<int> cards = [];
        HashSet<int> excluded = [.. hand.skilllist.Keys, .. hand.passivelist.Keys, .. hand.Spent];
        foreach (var (held, pool) in new[] { (hand.skilllist, ActivePool), (hand.passivelist, PassivePool) })
        {
            cards.AddRange(held.Keys.Where(CanRise));
            for (var left = held.Count < CardHand.Places ? newCards(held.Count) : 0; left > 0; left--)
            {
                if (pool == PassivePool)
                    Log.Info("same");
                if (draw(pool, excluded) is not 0 and var card && excluded.Add(card))
                    cards.Add(card);
            }
        }
        return cards;
    }

    bool CanRise(int card) => tables.getArrowSkillCardInfo(card).IsOrdinary && hand.LevelOf(card) < CardHand.TopLevel;

    static List<int> RandomList(List<int> cards)
    {
        Chance.Rules.Shuffle(cards);
        return cards;
    }
}
