namespace Halvex;

// What goes by the device's own clock, whatever a server has told.
public static partial class Util
{
    static TimeSpan SinceEpoch => World.Device.Time.GetUtcNow() - DateTimeOffset.UnixEpoch;

    static double DeviceSeconds => SinceEpoch.TotalSeconds;

    public static long GetTimeStampMilliseconds() => (long)Math.Round(SinceEpoch.TotalMilliseconds);

    /// <summary>Whether now lies between two dates of the tables, both included: the last second counts to its end.</summary>
    public static bool CheckTime(string start, string end) => GetStringTime(start) <= DeviceSeconds && DeviceSeconds < GetStringTime(end) + 1;
}
