namespace Halvex;

/// <summary>So much of a currency or of an item. It knows what the player holds of it, how to take it, and what to say when he is short.</summary>
public readonly record struct Price(int Item, int Amount)
{
    static HalvexManager Game => HalvexManager.instance;

    public int Balance => BalanceOf(Item);

    public bool IsAffordable => Balance >= Amount;

    public Sprite? Icon => Currency(Item) switch
    {
        ItemIds.Silver => SpriteBank.At("sign_silver"),
        ItemIds.Gold => SpriteBank.At("sign_gold"),
        ItemIds.Diamonds => SpriteBank.At("sign_diamond"),
        ItemIds.Stamina => SpriteBank.At("sign_power"),
        _ => Look.Of(Game.gamedata.getAItemInfo(Item)).Picture,
    };

    public RtAlertInfo Refusal => Currency(Item) switch
    {
        ItemIds.Silver => RtAlertInfo.NoSilver,
        ItemIds.Gold => RtAlertInfo.NoGold,
        ItemIds.Diamonds => RtAlertInfo.NoJewel,
        ItemIds.Stamina => RtAlertInfo.NoPower,
        _ => RtAlertInfo.NoItem,
    };

    public static Price Silver(int amount) => new(ItemIds.Silver, amount);
    public static Price Gold(int amount) => new(ItemIds.Gold, amount);
    public static Price Diamonds(int amount) => new(ItemIds.Diamonds, amount);
    public static Price Stamina(int amount) => new(ItemIds.Stamina, amount);

    public static int BalanceOf(int item) => Currency(item) switch
    {
        ItemIds.Silver => Game.Role.silver,
        ItemIds.Gold => Game.Role.gold,
        ItemIds.Diamonds => Game.Role.diamond,
        ItemIds.Stamina => Game.Role.power,
        _ => Game.Items.GetPlayerItemCount(item),
    };

    /// <summary>Takes all of it or nothing, without a word. A price of 0 or less takes nothing, and is paid.</summary>
    public bool Take() => Amount <= 0 || Currency(Item) switch
    {
        ItemIds.Silver => Game.Role.ConsumeSliver(Amount),
        ItemIds.Gold => Game.Role.ConsumeGold(Amount),
        ItemIds.Diamonds => Game.Role.ConsumeDiamond(Amount),
        ItemIds.Stamina => Game.Role.ConsumePower(Amount),
        _ => Game.Items.ConsumeItem(Item, Amount),
    };

    /// <summary>Takes it, or tells the player what he lacks.</summary>
    public bool Pay() => PayAll(this);

    /// <summary>Takes every one of them, or none: then the player is told of the first that he lacks.</summary>
    public static bool PayAll(params IEnumerable<Price> prices)
    {
        List<Price> sums =
        [
            .. prices.AggregateBy(price => Currency(price.Item), 0L, (sum, price) => sum + Math.Max(0, price.Amount))
                .Select(sum => new Price(sum.Key, int.CreateSaturating(sum.Value))),
        ];
        if (sums.FindIndex(price => !price.IsAffordable) is >= 0 and var lacking)
        {
            Game.alertManager.ShowAlertType(sums[lacking].Refusal);
            return false;
        }
        return sums.TrueForAll(price => price.Take());
    }

    // Gold and silver have two item ids each.
    static int Currency(int item) => item switch { ItemIds.OtherGold => ItemIds.Gold, ItemIds.OtherSilver => ItemIds.Silver, _ => item };
}
