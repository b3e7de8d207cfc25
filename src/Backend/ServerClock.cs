namespace Halvex.Backend;

/// <summary>The server's time in Unix seconds. Its day runs in UTC+8, like the game's.</summary>
sealed class ServerClock(TimeProvider time)
{
    public const int Day = 86400;
    const int Zone = 8 * 3600;

    public long Now => time.GetUtcNow().ToUnixTimeSeconds();

    public long Today => (Now + Zone) / Day * Day - Zone;
}
