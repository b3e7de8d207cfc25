namespace Halvex.Tests;

/// <summary>The tables in assets/tables, loaded once for all tests. Nobody may change them.</summary>
public static class ShippedTables
{
    static readonly Lazy<HalvexData> Loaded = new(() => HalvexData.Of(Texts));

    public static string Folder => Assets.PathOf("tables");
    public static Func<string, byte[]?> Texts => HalvexData.TextsIn(Folder);
    public static HalvexData Data => Loaded.Value;
}
