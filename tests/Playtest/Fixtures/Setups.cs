namespace Halvex.Tests;

/// <summary>Puts a playtest into the state that a test of the core needs.</summary>
public static class Setups
{
    /// <summary>A game whose tables are loaded, started from these preferences: ints, texts and documents.</summary>
    public static Playtest Started(params (string Key, object Value)[] preferences) => new Playtest(saved: SavedGame(preferences)).Ready();

    public static Preferences SavedGame(IEnumerable<(string Key, object Value)> preferences)
    {
        var saved = new Preferences();
        foreach (var (key, value) in preferences)
        {
            if (value is int number)
                saved.SetInt(key, number);
            else if (value is float real)
                saved.SetFloat(key, real);
            else
                saved.SetString(key, value as string ?? (string)RecordJson.Write((dynamic)value));
        }
        return saved;
    }

    /// <summary>What the file would hold if the power failed now.</summary>
    public static List<(string Key, object Value)> Snapshot(this Playtest game) => [.. game.Saved.All.Select(entry => (entry.Key, entry.Value))];

    public static Playtest Ready(this Playtest game)
    {
        game.RunUntil(() => game.Manager.IsReady);
        return game;
    }

    public static void StartAgain(this Playtest game)
    {
        game.Restart();
        game.Ready();
    }

    public static string ConfigFile(this Playtest game, string table) => Path.Combine(game.DataFolder, "loading", "config", table);

    /// <summary>Replaces the local copy of a table. It counts from the next start.</summary>
    public static void Rewrite(this Playtest game, string table, params object[] rows) =>
        File.WriteAllText(game.ConfigFile(table), SmallTables.Document(rows));

    public static void Wait(this Playtest game, long seconds) => game.Calendar.Advance(TimeSpan.FromSeconds(seconds));

    public static bool SeesAlert(this Playtest game, RtAlertInfo alert) => game.Sees(game.Manager.gamedata.getAlertInfo((int)alert).desc);

    /// <summary>"20001x5 30001x2"</summary>
    public static List<PlayerItemInfo> Items(string text) =>
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(item => item.Split('x'))
            .Select(parts => new PlayerItemInfo(int.Parse(parts[0]), int.Parse(parts[1]))),
    ];

    public static string AsText(this IEnumerable<PlayerItemInfo> items) =>
        string.Join(' ', items.Select(item => $"{item.itemid}x{item.itemcount}"));
}
