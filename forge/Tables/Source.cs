namespace Halvex.Forge.Tables;

/// <summary>What the generators draw on: the text files beside them, and the heroes whom these call by name.</summary>
static class Source
{
    static readonly Dictionary<string, PlayerBaseInfo> Heroes = TableFile.Read<PlayerBaseInfo>("playerinfo").ToDictionary(hero => hero.name);

    public static string Text(string file)
    {
        using var reader = new StreamReader(typeof(Source).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd().Trim();
    }

    public static PlayerBaseInfo Hero(string name) =>
        Heroes.TryGetValue(name, out var hero) ? hero : throw new InvalidDataException($"forge/Tables names {name}, but playerinfo.json has no such hero.");

    /// <summary>The profession that a hero holds at a rank, 1 to 4, of his own road.</summary>
    public static int Profession(this PlayerBaseInfo hero, int rank) =>
        new[] { hero.professionid1, hero.professionid2, hero.professionid3, hero.professionid4 }[rank - 1];
}
