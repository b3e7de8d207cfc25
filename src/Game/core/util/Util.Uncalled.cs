namespace Halvex;

// Nothing in the game calls these.
public static partial class Util
{
    static DateTime DeviceDate => World.Device.Time.GetLocalNow().DateTime;

    public static long GetMinLong(long a, long b) => Math.Min(a, b);
    public static long GetMaxLong(long a, long b) => Math.Max(a, b);
    public static int GetDayOfMonth() => GetDateTime().Day;

    /// <summary>"1,2,3"; the glue is one character.</summary>
    public static string implode(string glue, IEnumerable<int>? numbers) => string.Join(glue, numbers ?? []);

    /// <summary>How long it is until a time in UTC.</summary>
    /// <param name="utc">That time.</param>
    /// <param name="bflag">In seconds, or else in milliseconds.</param>
    public static long GetTimeValue(DateTime utc, bool bflag)
    {
        var span = utc - World.Device.Time.GetUtcNow().UtcDateTime;
        return (long)Math.Round(bflag ? span.TotalSeconds : span.TotalMilliseconds);
    }

    /// <summary>"18:05"</summary>
    public static string GetTimeNow() => $"{DeviceDate:t}";

    /// <summary>The number of days in this month.</summary>
    public static int GetDay2() => DateTime.DaysInMonth(DeviceDate.Year, DeviceDate.Month);

    public static int GetDay3() => GetDay2();

    /// <summary>Whether today lies in a period that returns every month: only the days count. One that starts on a 31st holds on that day.</summary>
    public static bool CheckTimeDay(string start, string end)
    {
        var (first, today) = (ParseDate(start).Day, DeviceDate.Day);
        return first <= today && (today <= ParseDate(end).Day || first == 31);
    }
}
