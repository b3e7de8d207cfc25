using System.Text;

namespace Halvex.Tests;

/// <summary>A store that holds only the rows that a test names, loaded the way the game loads them.</summary>
public static class SmallTables
{
    public static HalvexData Of(params (string Name, object[] Rows)[] tables) =>
        HalvexData.Of(Texts([.. tables.Select(table => (table.Name, (string?)Document(table.Rows)))]));

    /// <summary>These texts, null for a missing one; all other tables are there and empty.</summary>
    public static Func<string, byte[]?> Texts(params (string Name, string? Text)[] given)
    {
        var texts = given.ToDictionary(table => table.Name, table => table.Text);
        texts.TryAdd(HalvexData.StageName, "<stages/>");
        return name => texts.GetValueOrDefault(name, Document()) is { } text ? Encoding.UTF8.GetBytes(text) : null;
    }

    public static string Document(params object[] rows) =>
        $$"""{"Data":[{{string.Join(',', rows.Select(row => (string)RecordJson.Write((dynamic)row)))}}]}""";
}
