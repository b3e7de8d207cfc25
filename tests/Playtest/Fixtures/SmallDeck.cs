namespace Halvex.Tests;

/// <summary>Cards 1 to 9 are active, 11 to 19 passive. 21 is composed of 1 and 11, 22 of 1 and 12, 23 of 2 and 11.</summary>
public static class SmallDeck
{
    public static readonly HalvexData Tables = SmallTables.Of(
        ("arrowcardinfo", [.. Enumerable.Range(1, 23).Where(id => id % 10 != 0).Select(Card)]),
        ("arrowcomposecardinfo", [Recipe(21, 1, 11), Recipe(22, 1, 12), Recipe(23, 2, 11)]),
        ("arrowcarditeminfo", [new ArrowSkillCardItemInfo { level = 1, next = 2 }, new ArrowSkillCardItemInfo { level = 2 }]));

    /// <summary>"1:5 11:2" is card 1 at level 5 and card 11 at level 2.</summary>
    public static List<PlayerArrowSkillCardInfo> Cards(string text) =>
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(card => card.Split(':'))
            .Select(card => new PlayerArrowSkillCardInfo(int.Parse(card[0]), int.Parse(card[1]))),
    ];

    public static CardHand Hand(string cards)
    {
        var hand = new CardHand(Tables);
        hand.Begin(Cards(cards));
        return hand;
    }

    static object Card(int id) => new ArrowSkillCardInfo
    {
        id = id,
        name = $"card{id}",
        skilltype = id / 10 == 1 ? 0 : 1,
        compsetype = id < 20 ? 1 : 0,
        showtype = id < 20 ? 0 : 1,
        brokenid = 500,
        brokennum = 10,
    };

    static object Recipe(int target, int active, int passive) =>
        new ArrowCardComposeInfo { id = target, targetid = target, composeid1 = active, composeid2 = passive };
}
