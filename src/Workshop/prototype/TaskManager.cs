namespace Halvex.Workshop;

/// <summary>Gives a rank for every five minutes away, but at most three for any absence.</summary>
public sealed class TaskManager(GameDataManager gamedata, TimeProvider clock)
{
    const int RankSeconds = 300;

    long lasttime = gamedata.rankLastTime;

    /// <summary>The ranks that the time away has earned.</summary>
    public int[] CheckTimeAway()
    {
        var elapsed = GetTimeStamp(inSeconds: true) - lasttime;
        Log.Info($"{elapsed}");
        return elapsed > RankSeconds ? AddRank(elapsed) : [];
    }

    public long GetTimeStamp(bool inSeconds)
    {
        var since = clock.GetUtcNow() - DateTimeOffset.UnixEpoch;
        return (long)Math.Round(inSeconds ? since.TotalSeconds : since.TotalMilliseconds);
    }

    int[] AddRank(long elapsed)
    {
        var ranks = getRankList();
        ranks = ranks[..(int)Math.Min(ranks.Length, elapsed / RankSeconds)];
        foreach (var rank in ranks)
            Log.Info("add rank : " + rank);
        gamedata.rankLastTime = lasttime += ranks.Length * RankSeconds;
        gamedata.UpdatePlayerInfo();
        return ranks;
    }

    static int[] getRankList()
    {
        int[] ranks = [1, 2, 3];
        Chance.Rules.Shuffle(ranks);
        return ranks;
    }
}
