namespace Halvex.Tests;

/// <summary>The tables in assets/tables, loaded once for all tests. Nobody may change them.</summary>
public static class ShippedTables
{
    static readonly Lazy<HalvexData> Loaded = new(() => HalvexData.Of(Texts));

    public static string Folder => Assets.PathOf("tables");
    public static Func<string, byte[]?> Texts => TextsIn(Folder);
    public static HalvexData Data => Loaded.Value;

    // Each under its name up to the first dot.
    static Func<string, byte[]?> TextsIn(string folder)
    {
        var files = Directory.GetFiles(folder)
            .Where(file => Path.GetExtension(file) is ".json" or ".xml")
            .ToLookup(file => Path.GetFileName(file).Split('.')[0]);
        return name => files[name].LastOrDefault() is { } file ? File.ReadAllBytes(file) : null;
    }
}
