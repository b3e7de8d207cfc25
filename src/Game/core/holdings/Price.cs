namespace Halvex;

/// <summary>So much of a currency or of an item. It knows what the player holds of it, how to take it, and what to say when he is short.</summary>
public readonly record struct Price(int Item, int Amount)
{
    static Holdings Holdings => Holdings.Current;

    public int Balance => BalanceOf(Item);

    public bool IsAffordable => Balance >= Amount;

    public Sprite? Icon => Currency(Item) switch
    {
        ItemConfig.silverid => SpriteBank.At("sign_silver"),
        ItemConfig.goldid => SpriteBank.At("sign_gold"),
        ItemConfig.jwewlid => SpriteBank.At("sign_diamond"),
        ItemConfig.powerid => SpriteBank.At("sign_power"),
        _ => Look.Of(Holdings.gamedata.getAItemInfo(Item)).Picture,
    };

    public RtAlertInfo Refusal => Currency(Item) switch
    {
        ItemConfig.silverid => RtAlertInfo.NoSilver,
        ItemConfig.goldid => RtAlertInfo.NoGold,
        ItemConfig.jwewlid => RtAlertInfo.NoJewel,
        ItemConfig.powerid => RtAlertInfo.NoPower,
        _ => RtAlertInfo.NoItem,
    };

    public static Price Silver(int amount) => new(ItemConfig.silverid, amount);
    public static Price Gold(int amount) => new(ItemConfig.goldid, amount);
    public static Price Diamonds(int amount) => new(ItemConfig.jwewlid, amount);
    public static Price Stamina(int amount) => new(ItemConfig.powerid, amount);

    public static int BalanceOf(int item) => Currency(item) switch
    {
        ItemConfig.silverid => Holdings.Role.silver,
        ItemConfig.goldid => Holdings.Role.gold,
        ItemConfig.jwewlid => Holdings.Role.diamond,
        ItemConfig.powerid => Holdings.Role.power,
        _ => Holdings.Items.GetPlayerItemCount(item),
    };

    /// <summary>Takes all of it or nothing, without a word. A price of 0 or less takes nothing, and is paid.</summary>
    public bool Take() => Amount <= 0 || Currency(Item) switch
    {
        ItemConfig.silverid => Holdings.Role.ConsumeSliver(Amount),
        ItemConfig.goldid => Holdings.Role.ConsumeGold(Amount),
        ItemConfig.jwewlid => Holdings.Role.ConsumeDiamond(Amount),
        ItemConfig.powerid => Holdings.Role.ConsumePower(Amount),
        _ => Holdings.Items.ConsumeItem(Item, Amount),
    };

    /// <summary>Takes it, or answers what the player lacks.</summary>
    public RtAlertInfo? Pay() => PayAll(this);

    /// <summary>Takes every one of them, or none: then it answers the first that the player lacks.</summary>
    public static RtAlertInfo? PayAll(params IEnumerable<Price> prices)
    {
        List<Price> sums =
        [
            .. prices.AggregateBy(price => Currency(price.Item), 0L, (sum, price) => sum + Math.Max(0, price.Amount))
                .Select(sum => new Price(sum.Key, int.CreateSaturating(sum.Value))),
        ];
        if (sums.FindIndex(price => !price.IsAffordable) is >= 0 and var lacking)
            return sums[lacking].Refusal;
        sums.ForEach(price => price.Take());
        return null;
    }

    // Gold and silver have two item ids each.
    static int Currency(int item) => item switch { ItemConfig.OtherGold => ItemConfig.goldid, ItemConfig.OtherSilver => ItemConfig.silverid, _ => item };
}
