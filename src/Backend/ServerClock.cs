namespace Halvex.Backend;

/// <summary>The server's time in Unix seconds. Its day runs in UTC+8, like the game's.</summary>
sealed class ServerClock(TimeProvider time)
{
    const int Day = 86400, Zone = 8 * 3600;

    public long Now => time.GetUtcNow().ToUnixTimeSeconds();

    public long Today => DayStart(Now);

    public long LastOfToday => Today + Day - 1;

    public static long DayStart(long time) => (time + Zone) / Day * Day - Zone;
}
