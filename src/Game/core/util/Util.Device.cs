namespace Halvex;

// What goes by the device's own clock, whatever a server has told.
public static partial class Util
{
    static TimeSpan SinceEpoch => World.Device.Time.GetUtcNow() - DateTimeOffset.UnixEpoch;

    static double DeviceSeconds => SinceEpoch.TotalSeconds;

    static DateTime DeviceDate => World.Device.Time.GetLocalNow().DateTime;

    public static long GetTimeStampMilliseconds() => (long)Math.Round(SinceEpoch.TotalMilliseconds);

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

    /// <summary>Whether now lies between two dates of the tables, both included: the last second counts to its end.</summary>
    public static bool CheckTime(string start, string end) => GetStringTime(start) <= DeviceSeconds && DeviceSeconds < GetStringTime(end) + 1;

    /// <summary>The same for a period that returns every month: only the days count. One that starts on a 31st holds on that day.</summary>
    public static bool CheckTimeDay(string start, string end)
    {
        var (first, today) = (ParseDate(start).Day, DeviceDate.Day);
        return first <= today && (today <= ParseDate(end).Day || first == 31);
    }
}
