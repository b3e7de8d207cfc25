using System.Globalization;

namespace Halvex;

/// <summary>The game clock, the calendar, countdown texts and short forms of large numbers. Times are Unix seconds.</summary>
public static partial class Util
{
    public const int Minute = 60, Hour = 3600, Day = 86400;

    /// <summary>The game's day runs this many hours ahead of UTC, wherever the player is.</summary>
    public const int timespace = 8;

    const int SecondsPastHeartbeat = 5;

    // What a wrong time zone makes of a device's time.
    const int MostAhead = 12 * Hour;

    static readonly string[] TableDates = ["yyyy/M/d H:m:s", "yyyy/M/d H:m", "yyyy/M/d"];

    /// <summary>The time of the server's last heartbeat; 0 without a session.</summary>
    public static long timenow;

    /// <summary>The start of the day as a server told it; 0 until one does.</summary>
    public static long timetoday;

    /// <summary>The game clock: it follows the device, but stays inside today and close behind the server's last heartbeat.</summary>
    public static long GetTimeStampSecond()
    {
        var today = GetTimeToday();
        var now = Math.Clamp((long)Math.Round(DeviceSeconds), today, today + Day);
        return timenow == 0 ? now : Math.Clamp(now, timenow, timenow + SecondsPastHeartbeat);
    }

    /// <summary>A server tells the time, but not the future: whatever was dated by it would stand still until then.</summary>
    public static bool IsTooFarAhead(long told) => told > DeviceSeconds + MostAhead;

    /// <summary>The start of the game's day.</summary>
    public static long GetTimeToday()
    {
        // Only heartbeats renew a told day. Without them it would hold the clock at its midnight for good.
        var device = (long)DeviceSeconds;
        var toldDayHolds = timetoday != 0 && (timenow != 0 || device < timetoday + Day);
        return toldDayHolds ? timetoday : DayStartOf(device);
    }

    /// <summary>Moves the day that a document belongs to on to today. False when it is today's, or the clock was set back.</summary>
    public static bool TurnDay(ref long day)
    {
        var turned = day < GetTimeToday();
        if (turned)
            day = GetTimeToday();
        return turned;
    }

    public static long DayStartOf(long time) => (time + timespace * Hour) / Day * Day - timespace * Hour;

    /// <summary>The date and time in the device's zone.</summary>
    public static DateTime ConvertLongToDateTime(long timeStamp) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(timeStamp), World.Device.Time.LocalTimeZone).DateTime;

    public static long ConvertDateTimeToLong(DateTime local) =>
        new DateTimeOffset(local, World.Device.Time.LocalTimeZone.GetUtcOffset(local)).ToUnixTimeSeconds();

    /// <summary>The time that a date of the tables stands for, such as "2025/01/31 18:00:00", in the device's zone.</summary>
    /// <exception cref="FormatException">The text is no such date.</exception>
    public static long GetStringTime(string date) => ConvertDateTimeToLong(ParseDate(date));

    public static string GetTime(long timesec) => ConvertLongToDateTime(timesec).ToString("yyyy/MM/dd HH:mm:ss");

    public static DateTime GetDateTime() => ConvertLongToDateTime(GetTimeStampSecond());

    public static int GetWeek() => WeekOf(GetTimeStampSecond());

    /// <summary>The number of its week in the year.</summary>
    public static int WeekOf(long time) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(ConvertLongToDateTime(time), CalendarWeekRule.FirstDay, DayOfWeek.Monday);

    public static int GetHour() => GetDateTime().Hour;

    public static int GetDay() => GetDateTime().DayOfYear;

    static DateTime ParseDate(string date) =>
        DateTime.ParseExact(date, TableDates, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces);
}
