/*
 * Brings shop offers, exchanges, black market wares, lots and smelting into one shape, Barter, and
 * looks for loops that gain. For each trade, WorthIn values items in the currency that the trade
 * is paid in, and Yield tells how much of that currency comes back for one unit spent. A result
 * above 1 is a gain.
 */
using System.Text.Json.Nodes;

namespace Halvex.Tests.Content;

/// <summary>No money from nothing: what can be traded without limit never leads back to more of the same, nor to diamonds.</summary>
public class BarterRules : Rules
{
    const int LongestChain = 8;

    sealed record Barter(string Name, Price Price, List<PlayerItemInfo> Goods);

    protected override void Check()
    {
        // Yield divides by the amount, so it has to be above 0.
        List<Barter> trades = [.. Unlimited().Where(trade => trade.Price is { Item: not 0, Amount: > 0 })];
        foreach (var trade in trades)
        {
            var worth = WorthIn(trade.Price.Item, trades);
            Shop.Holds(Yield(trade, worth) <= 1, $"a chain of trades that begins with {trade.Name} ends with more than it has paid")
                .Holds(trade.Goods.TrueForAll(item => item.itemid != ItemConfig.jwewlid), $"{trade.Name} pays diamonds without limit");
        }
    }

    IEnumerable<Barter> Unlimited()
    {
        var bestRank = Honours.Where(rank => rank.id != 0).MinBy(rank => rank.sale);
        var lots = JsonNode.Parse(File.ReadAllText(Assets.PathOf("../src/Backend/Rewards.json")))!["lots"]!.AsArray();
        return
        [
            .. from offer in Shop where offer.limit < 1 select new Barter($"offer {offer.id}", offer.Price, offer.Goods),
            .. from row in Exchange
               where row.limit < 1
               select new Barter($"exchange {row.idx}", ExchangeOrder.UnitPrice(row), [new(row.echangeitemid, row.echangenum)]),
            .. from ware in BlackMarket.SelectMany(season => season.Stalls).Distinct().SelectMany(Prizes)
               let price = new Price(ware.needitemid, Halvex.BlackMarket.Discounted(ware.needitemcount, bestRank))
               select new Barter($"the black market's {ware.itemID}", price, [new(ware.itemID, ware.itemNum)]),
            .. from lot in lots
               select new Barter($"the lot of {lot["itemid"]}", Price.Gold((int)lot["biddingmin"]!), [new((int)lot["itemid"]!, (int)lot["count"]!)]),
            new("smelting", new(ItemConfig.ForgeMaterial, 1), Furnace.YieldOf(1)),
        ];
    }

    /// <summary>For each item, the most of <paramref name="currency"/> that one of it can be traded into.</summary>
    static Dictionary<int, double> WorthIn(int currency, List<Barter> trades)
    {
        // The currency is worth 1 and stays so, because trades paid in it are skipped below.
        // Otherwise a loop would raise its own measure round after round.
        Dictionary<int, double> worth = new() { [currency] = 1 };
        for (var step = 0; step < LongestChain; step++)
        {
            // Suppose 10 gold buy 2 ore, and 1 ore sells for 6 gold. Ore becomes worth 6, and the
            // first trade yields 2 * 6 / 10 = 1.2, which is refused. Each round carries worth at
            // least one trade further back.
            foreach (var trade in trades.Where(trade => trade.Price.Item != currency))
                worth[trade.Price.Item] = Math.Max(worth.GetValueOrDefault(trade.Price.Item), Yield(trade, worth));
        }
        return worth;
    }

    /// <summary>
    /// Goods that no known trade leads back to the currency count as 0.
    /// </summary>
    static double Yield(Barter trade, Dictionary<int, double> worth) =>
        trade.Goods.Sum(item => item.itemcount * worth.GetValueOrDefault(item.itemid)) / trade.Price.Amount;
}
