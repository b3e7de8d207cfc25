using System.Text.RegularExpressions;

namespace Halvex;

/// <summary>
/// Every day and time in the saved game goes along when somebody sets the computer's clock. What was dated by a clock that was ahead
/// would otherwise stand still until that day comes.
/// </summary>
public static partial class SavedTimes
{
    public const string Key = "playerclock";

    const int SecondsBetweenNotes = 60;

    // No boost of money or experience lasts so long.
    const int LongestBoost = Util.Day;

    // A clock that is only in another time zone makes no other day.
    const int LeastDay = Util.Day / 2;

    // A clock that jumps so far ahead, back to where it was before, has been behind.
    const int LeastCorrection = 2 * Util.Day;

    static readonly string[] Moments = ["PowerTime", "powerbuytime"], Boosts = ["MoneyTime", "EXPTime"];

    static ClockNote note = new();

    static long Now => World.Device.Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>At the start, before anything is loaded.</summary>
    public static void Follow()
    {
        var now = Now;
        note = World.Preferences.GetDocument<ClockNote>(Key) ?? new() { latest = Latest() };
        if (now < note.latest)
        {
            Move(note.latest, now);
            (note.before, note.after) = (note.latest, now);
        }
        else if (now >= note.before && note.before != 0)
        {
            if (Math.Min(note.before - note.after, now - note.latest) > LeastCorrection)
                Move(note.after, note.before);
            (note.before, note.after) = (0, 0);
        }
        Save(now);
        World.Preferences.Saving = OnSaving;
    }

    static void OnSaving()
    {
        if (Now >= note.latest + SecondsBetweenNotes)
            Save(Now);
    }

    static void Save(long now)
    {
        note.latest = now;
        World.Preferences.SetDocument(Key, note);
    }

    static void Move(long from, long to)
    {
        Log.Info($"The clock was set from {Util.GetTime(from)} to {Util.GetTime(to)}.");
        foreach (var (key, value) in World.Preferences.All.ToList())
        {
            if (value is string text && (text.StartsWith('{') || Moments.Contains(key) || Boosts.Contains(key)))
                World.Preferences.SetString(key, Moment.Replace(text, match => $"{Moved(long.Parse(match.Value), Boosts.Contains(key))}"));
        }

        long Moved(long moment, bool isBoost)
        {
            var goesAlong = from < to ? moment >= Util.DayStartOf(from) : moment > to + (isBoost ? LongestBoost : 0);
            return !goesAlong ? moment
                : moment != Util.DayStartOf(moment) ? moment + to - from
                : Math.Abs(to - from) < LeastDay ? moment
                : moment + Util.DayStartOf(to) - Util.DayStartOf(from);
        }
    }

    // Older saves have no note.
    static long Latest() => World.Preferences.All.Values.OfType<string>().Where(text => text.StartsWith('{'))
        .SelectMany(text => Moment.Matches(text)).Select(match => long.Parse(match.Value)).DefaultIfEmpty().Max();

    // The ends of what the player has won for some days stay: they hold by any clock.
    [GeneratedRegex("""(?<="(?!limittime)\w*time":|^)\d{4,11}\b""")]
    static partial Regex Moment { get; }

    /// <summary>The saved "playerclock". Its names don't end like those of the moments that it moves.</summary>
    public sealed class ClockNote
    {
        public long latest;         // when the game was last saved, to the minute
        public long before, after;  // how the clock was last set back; 0 = it never was, or has caught up
    }
}
