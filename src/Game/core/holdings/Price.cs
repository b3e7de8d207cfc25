namespace Halvex;

/// <summary>So much of a currency or of an item, and what to say to a player who is short of it. His <see cref="Holdings"/> pay it.</summary>
public readonly record struct Price(int Item, int Amount)
{
    public Sprite? Icon => Currency(Item) switch
    {
        ItemConfig.silverid => SpriteBank.At("sign_silver"),
        ItemConfig.goldid => SpriteBank.At("sign_gold"),
        ItemConfig.jwewlid => SpriteBank.At("sign_diamond"),
        ItemConfig.powerid => SpriteBank.At("sign_power"),
        _ => Look.Of(HalvexData.Current.getAItemInfo(Item)).Picture,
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

    /// <summary>Gold and silver have two item ids each.</summary>
    public static int Currency(int item) => item switch { ItemConfig.OtherGold => ItemConfig.goldid, ItemConfig.OtherSilver => ItemConfig.silverid, _ => item };

    /// <summary>One price for each thing that is asked for.</summary>
    public static List<Price> Sum(IEnumerable<Price> prices) =>
    [
        .. prices.AggregateBy(price => Currency(price.Item), 0L, (sum, price) => sum + Math.Max(0, price.Amount))
            .Select(sum => new Price(sum.Key, int.CreateSaturating(sum.Value))),
    ];
}
