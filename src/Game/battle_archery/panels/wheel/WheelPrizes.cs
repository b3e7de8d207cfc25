namespace Halvex;

/// <summary>What lies on the ring of the boss wheel.</summary>
public static class WheelPrizes
{
    /// <summary>The lottery pool of goods that bosses leave.</summary>
    public const int Pool = 5047;

    const int SpareGoods = 5;

    /// <summary>The cards, shuffled. Where they are too few, goods are mixed in.</summary>
    public static List<PlayerItemInfo> Fill(int cells, int stage, List<PlayerItemInfo> cards, Func<PlayerItemInfo> drawGoods)
    {
        var goods = Enumerable.Range(0, cards.Count < cells ? Math.Min(cells - cards.Count + SpareGoods, cells) : 0).Select(_ => drawGoods());

        List<PlayerItemInfo> prizes = [.. cards, .. goods.Select(drawn => new PlayerItemInfo(drawn.itemid, drawn.itemcount * BossBet(stage)))];
        Chance.Rules.Shuffle(prizes);
        return prizes[..cells];
    }

    // Goods grow every fifty stages.
    static int BossBet(int stage) => (int)MathF.Ceiling(stage / 50f);
}
