namespace Halvex;

public static partial class Util
{
    const int LongestCount = 20;

    static readonly (long Size, char Ending)[] Magnitudes = [(1_000_000_000_000, 'T'), (1_000_000_000, 'B'), (1_000_000, 'M'), (1_000, 'K')];

    // Countdowns to an end time. They go by the device's clock, and read "0" once it has passed.
    public static string GetBlackMarketRemain(long end) => GetClimbTowerRemain(SecondsUntil(end));
    public static string GetGiftRemain(long end) => DaysHoursMinutes(21, SecondsUntil(end));
    public static string GetSongRemain(long end) => DaysHoursMinutes(22, SecondsUntil(end));
    public static string GetActivityRemain(long end) => DaysHoursMinutes(20, SecondsUntil(end));
    public static string GetFightRemain(long end) => SecondsUntil(end) is >= 0 and var left ? HoursMinutesSeconds(24, left % Day) : "0";
    public static string GetVipRemain(long end) => $"{Math.Max(0, SecondsUntil(end)) / Day}";

    // Spans in seconds.
    public static string GetClimbTowerRemain(long left) => HoursMinutesSeconds(1, left);
    public static string GetTimeSelfRemain(long left) => HoursMinutesSeconds(26, left);
    public static string GetLongBoatRemain(long left) => string.Format(ChineseConfig.Baseinfo[25], left / Minute, left % Minute);

    /// <summary>Plain digits below 10,000, then "12.3K", "1.5M" and so on.</summary>
    public static string GetCountValue(long count) => new(GetCountValue(count, stackalloc char[LongestCount]));

    /// <summary>Like <see cref="GetCountValue(long)"/>, but short from 1,000 on.</summary>
    public static string GetArrowValue(long count) => new(GetArrowValue(count, stackalloc char[LongestCount]));

    // The same without allocating: the text is written at the start of the room.
    public static Span<char> GetCountValue(long count, Span<char> room) => count < 10_000 ? Write(count, room) : Shorten(count, "G4", room);

    public static Span<char> GetArrowValue(long count, Span<char> room) =>
        count < 1_000 ? Write(count, room) : Shorten(count, count < 1_000_000 ? "G4" : "G3", room);

    /// <summary>The clock of a run: "11:05".</summary>
    public static Span<char> GetArrowFightRemainTime(long left, Span<char> room) => Write(left / Minute * 100 + left % Minute, room, "0:00");

    public static Span<char> Write<T>(T number, Span<char> room, string? format = null) where T : ISpanFormattable =>
        number.TryFormat(room, out var length, format, null) ? room[..length] : [];

    public static List<int> explode(string? content) => string.IsNullOrEmpty(content) ? [] : [.. content.Split(',').Select(int.Parse)];

    static long SecondsUntil(long end) => (long)Math.Round(end - DeviceSeconds);

    static string DaysHoursMinutes(int text, long left) =>
        left < 0 ? "0" : string.Format(ChineseConfig.Baseinfo[text], left / Day, left % Day / Hour, left % Hour / Minute);

    static string HoursMinutesSeconds(int text, long left) =>
        left < 0 ? "0" : string.Format(ChineseConfig.Baseinfo[text], left / Hour, left % Hour / Minute, left % Minute);

    static Span<char> Shorten(long count, string digits, Span<char> room)
    {
        var magnitude = 0;
        while (count < Magnitudes[magnitude].Size)
            magnitude++;
        var (size, ending) = Magnitudes[magnitude];
        var text = Write(double.Parse(Write((float)count / size, room, digits)), room, "0.###");

        // The point counts as one of the four characters, and is never the last.
        if (text.Length > 4 && text.Contains('.'))
            text = text[..4].TrimEnd('.');
        room[text.Length] = ending;
        return room[..(text.Length + 1)];
    }
}
