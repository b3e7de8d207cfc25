/*
 * Finds out whether the tables can be loaded together. It opens them all, looks for ids that two
 * item tables share, and then runs the game's own loading on the same texts. Loading stops at its
 * first error, so one run reports at most one such complaint.
 */
using System.Text;

namespace Halvex.Tests.Content;

/// <summary>What keeps the game from starting at all.</summary>
public class LoadingRules : Rules
{
    protected override void Check()
    {
        OpenEveryTable();
        ItemIdsAreNotShared();
        TheGameLoadsThem();
    }

    void TheGameLoadsThem()
    {
        try
        {
            var data = new HalvexData();
            data.LoadingSelfAwake(Text);
            data.Init(Text);
        }
        catch (TableException error)
        {
            // Only a TableException becomes a complaint; any other exception leaves the check.
            Inspection.Complain(error.Table, $"the game stops loading here. {error.InnerException?.Message}");
        }
    }

    /// <summary>
    /// A text held by Inspection goes before the shipped one, so the loader sees the tables under
    /// inspection.
    /// </summary>
    byte[]? Text(string table) =>
        Inspection.Texts.TryGetValue(table, out var text) ? Encoding.UTF8.GetBytes(text) : ShippedTables.Texts(table);

    void ItemIdsAreNotShared()
    {
        // Regroups the pairs of title and id by id, so that each group lists the tables claiming
        // it.
        var claims = ItemTables.SelectMany(table => table.Keys, (table, id) => (table.Title, id)).GroupBy(claim => claim.id, claim => claim.Title);
        foreach (var tables in claims.Where(tables => tables.Count() > 1))
            Inspection.Complain(string.Join(" and ", tables), $"the id {tables.Key} is used twice, and all items share one space of ids");
    }
}
