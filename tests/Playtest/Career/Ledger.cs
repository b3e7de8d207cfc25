namespace Halvex.Tests;

/// <summary>What has come in and gone out, of money and of every item, and where.</summary>
public sealed class Ledger
{
    static readonly int[] Money = [ItemConfig.silverid, ItemConfig.goldid, ItemConfig.jwewlid, ItemConfig.powerid];

    readonly Dictionary<int, int> balances = [];

    public Dictionary<(int Item, string Place), long> Gained { get; } = [];
    public Dictionary<(int Item, string Place), long> Spent { get; } = [];

    /// <summary>Puts all that has changed since the last entry down to this place.</summary>
    public void Enter(string place)
    {
        var game = HalvexManager.instance;
        foreach (var item in Money.Concat(game.gamedata.itemlist.Keys).Concat(game.gamedata.brokenlist.Keys).Except([ItemConfig.OtherGold, ItemConfig.OtherSilver]))
        {
            var balance = item == ItemConfig.expid ? game.Role.exp : game.Holdings.BalanceOf(item);
            if (balance - balances.GetValueOrDefault(item) is not 0 and var change)
            {
                var side = change > 0 ? Gained : Spent;
                side[(item, place)] = side.GetValueOrDefault((item, place)) + Math.Abs(change);
                balances[item] = balance;
            }
        }
    }
}
