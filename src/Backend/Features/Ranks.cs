using System.Text.Json;

namespace Halvex.Backend;

/// <summary>What a score was posted for.</summary>
enum Contest { Abyss, Roulette, Endless }

/// <summary>One line of a board. The names are its JSON keys; what the numbers mean is up to the contest.</summary>
sealed record RankInfo(
    int accountid = 0, int ranktype = 0, int rankidx = 0, int fightvalue = 0, int herocount = 0, int heroid = 0, int heroelv = 0,
    int heroexp = 0, int leadlv = 0, int leadexp = 0, int leadicon = 0, string? nickname = "", long time = 0)
{
    /// <summary>Clean wherever an entry comes from: some were stored when fewer letters were turned away.</summary>
    public string nickname { get; } = Names.Clean(nickname);

    /// <summary>Null when the text is no entry that a game would send.</summary>
    public static RankInfo? Parse(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<RankInfo>(json) is
            { fightvalue: >= 0, herocount: >= 0, heroid: >= 0, heroelv: >= 0, leadlv: >= 0, leadexp: >= 0, leadicon: >= 0 } entry ? entry : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

/// <summary>Keeps one entry for each player and contest, and sorts them into boards.</summary>
sealed class Ranks(Database database, ServerClock clock, Histories histories)
{
    const int HeroFight = 1, PlayerLV = 2, HeroCount = 3, AbyssPoint = 5;
    const int BoardLength = 100;

    /// <summary>In the abyss only a better score of the same day replaces the old one, in the endless mode only a better one ever.</summary>
    public void Post(Contest contest, int account, RankInfo entry)
    {
        var (first, last) = contest switch { Contest.Abyss => (clock.Today, clock.LastOfToday), Contest.Endless => (0, long.MaxValue), _ => (0, 0) };
        var best = database.Number($"""
            SELECT entry ->> 'fightvalue' FROM score WHERE contest = {contest} AND account = {account} AND time BETWEEN {first} AND {last}
            """);
        entry = entry with { accountid = account, fightvalue = Math.Max(entry.fightvalue, best ?? 0) };

        var json = JsonSerializer.Serialize(entry);
        if (entry.fightvalue == best)
            database.Run($"UPDATE score SET entry = {json} WHERE contest = {contest} AND account = {account}");
        else
            database.Run($"REPLACE INTO score (contest, account, time, entry, number) VALUES ({contest}, {account}, {clock.Now}, {json}, {histories.Next()})");
    }

    /// <summary>From 1; 0 = no fight today.</summary>
    public int AbyssPlace(int account) => database.Number($"""
        SELECT place FROM (
            SELECT account, ROW_NUMBER() OVER (ORDER BY entry ->> 'fightvalue' DESC, id) AS place
            FROM score WHERE contest = {Contest.Abyss} AND time BETWEEN {clock.Today} AND {clock.LastOfToday})
        WHERE account = {account}
        """) ?? 0;

    /// <summary>
    /// Whose last fight was on a day that is over, the best first. A day to come is over too: this machine's date was ahead, and nobody should wait for it.
    /// </summary>
    public List<(int Account, long Day, int Number)> AbyssPast() => database.Rows($"""
        SELECT account, time, number FROM score WHERE contest = {Contest.Abyss} AND time NOT BETWEEN {clock.Today} AND {clock.LastOfToday}
        ORDER BY entry ->> 'fightvalue' DESC, id
        """, row => (row.GetInt32(0), ServerClock.DayStart(row.GetInt64(1)), row.GetInt32(2)));

    public IEnumerable<RankInfo> AbyssBoards() =>
    [
        .. Board(Contest.Abyss, HeroFight, "heroelv").Select(entry => entry with { fightvalue = entry.heroelv }),
        .. Board(Contest.Abyss, PlayerLV, "leadlv", thenBy: "leadexp"),
        .. Board(Contest.Abyss, HeroCount, "herocount"),
        .. AbyssToday(),
    ];

    /// <summary>This panel takes 0, 1 and 2 for the medals and shows any other place as it is.</summary>
    public IEnumerable<RankInfo> RouletteBoards() =>
        Board(Contest.Roulette, HeroFight, "fightvalue")
            .Concat(Board(Contest.Roulette, PlayerLV, "leadexp", thenBy: "leadlv"))
            .Concat(Board(Contest.Roulette, HeroCount, "herocount"))
            .Concat(AbyssToday())
            .Select(entry => entry.rankidx <= 3 ? entry with { rankidx = entry.rankidx - 1 } : entry);

    public IEnumerable<RankInfo> EndlessBoard() => Board(Contest.Endless, 0, "fightvalue");

    IEnumerable<RankInfo> AbyssToday() => Board(Contest.Abyss, AbyssPoint, "fightvalue", first: clock.Today, last: clock.LastOfToday);

    // Who has nothing to show is on no board, lest a new player get a medal for it.
    IEnumerable<RankInfo> Board(Contest contest, int type, string by, string? thenBy = null, long first = 0, long last = long.MaxValue) =>
        database.Rows($"""
            SELECT entry FROM score WHERE contest = {contest} AND time BETWEEN {first} AND {last} AND entry ->> {by} > 0
            ORDER BY entry ->> {by} DESC, entry ->> {thenBy ?? by} DESC, id LIMIT {BoardLength}
            """, row => JsonSerializer.Deserialize<RankInfo>(row.GetString(0))!)
            .Select((entry, i) => entry with { ranktype = type, rankidx = i + 1 });
}
