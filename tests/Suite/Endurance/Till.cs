namespace Halvex.Tests;

/// <summary>Finds the frames that save a payment and nothing that it bought: a power cut just then would cheat the player.</summary>
sealed class Till(Playtest game)
{
    static readonly int[] Currencies = [ItemConfig.silverid, ItemConfig.goldid, ItemConfig.jwewlid];
    static readonly string[] Purse = ["Silver", "Gold", "Diamond", "itemlist"];

    // What counts a payment is not what it bought.
    static readonly string[] Counters = ["playerTaskInfo", "playerlimitlist", "playerlimittotallist", SavedTimes.Key];

    Dictionary<string, object> saved = [];
    Dictionary<int, int> held = [];

    public List<string> PaidForNothing { get; } = [];

    public void Watch()
    {
        var (savedBefore, heldBefore) = (saved, held);
        saved = game.Saved.All.ToDictionary();
        held = game.Manager.Items.GetPlayerItemList().Select(item => item.itemid).Union(Currencies).ToDictionary(item => item, game.Held);

        var paid = heldBefore.Keys.Where(item => held.GetValueOrDefault(item) < heldBefore[item]).ToList();
        var gained = held.Any(item => item.Value > heldBefore.GetValueOrDefault(item.Key))
            || saved.Keys.Except(Purse).Except(Counters).Any(key => !saved[key].Equals(savedBefore.GetValueOrDefault(key)));

        // A look at the weapon shop's other wares costs a few coins, and leaves nothing to keep.
        if (paid.Count > 0 && !gained && !game.Shown<ShopManager>().Any())
            PaidForNothing.Add($"{string.Join(", ", paid)} after \"{game.Logged.Last()}\"");
    }
}
