using System.Reflection;

namespace Halvex.Tests.Content;

/// <summary>What one area of the game expects of the design tables. To add an area, add a subclass.</summary>
public abstract partial class Rules
{
    protected static readonly int[] Qualities = Ids.From(2, 5), Kinds = Ids.From(1, 4), Parts = Ids.From(1, 5);

    protected Inspection Inspection { get; private set; }

    /// <summary>The seven tables whose rows can be granted and owned. They share one space of ids.</summary>
    protected Ids[] ItemTables => [Items, Heroes, Fragments, Skins, Equipment, Materials, Cards];

    protected Ids AnyItem => new("any table of items", ItemTables.SelectMany(table => table.Keys));

    /// <summary>What can be put into the bag as it is, and spent from there.</summary>
    protected Ids Goods => new("item.json, stuff.json or broken.json", [.. Items.Keys, .. Materials.Keys, .. Fragments.Keys]);

    /// <summary>What a list of rewards may hold. The leader's experience would land in the bag, as a stone without use.</summary>
    protected Ids Rewards => new("any table of items (and not 20029)", AnyItem.Keys.Except([20029]));

    public void Apply(Inspection inspection)
    {
        Inspection = inspection;
        Check();
    }

    protected abstract void Check();

    /// <summary>Everything that a main pool can yield.</summary>
    protected Sheet<LotterySub> Prizes(int pool) => SubPools.Those(prize => Pools.Group(pool).Any(share => share.subID == prize.subID));

    protected static IEnumerable<(int, int)> Pairs(int[] firsts, int[] seconds) =>
        firsts.SelectMany(_ => seconds, (first, second) => (first, second));

    /// <summary>Opening a table checks its form, also where no rule looks into it.</summary>
    protected void OpenEveryTable()
    {
        foreach (var table in typeof(Rules).GetProperties(BindingFlags.Instance | BindingFlags.NonPublic))
            table.GetValue(this);
    }

    Sheet<T> Keyed<T>(string table, Func<T, int>? key = null) => Inspection.Open(table, key, grouped: false);

    Sheet<T> Grouped<T>(string table, Func<T, int>? key = null) => Inspection.Open(table, key, grouped: true);
}
