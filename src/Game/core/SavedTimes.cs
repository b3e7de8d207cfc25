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

    // No calendar reaches much farther.
    const long EndOfTime = 100_000_000_000;

    // No boost of money or experience lasts so long.
    const int LongestBoost = Util.Day;

    // Whatever lies farther ahead comes from a copy that was made by a wrong clock, and counts as now.
    const int LongestWait = Util.Day;

    // A clock that is only in another time zone makes no other day.
    const int LeastDay = Util.Day / 2;

    // A clock that jumps ahead as far as it was set back, and farther than this, has been behind. A player who was only away
    // when that date came finds his days as he left them.
    const int LeastCorrection = 2 * Util.Day;

    static readonly string[] Moments = ["PowerTime", "powerbuytime"], Boosts = ["MoneyTime", "EXPTime"];

    static ClockNote note = new();

    static long Now => World.Device.Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>At the start, before anything is loaded.</summary>
    public static void Follow()
    {
        var now = Now;
        note = World.Preferences.GetDocument<ClockNote>(Key) is { latest: < EndOfTime } saved ? saved : new() { latest = Latest() };
        if (now < note.latest)
        {
            Move(note.latest, now);
            (note.before, note.after) = (note.latest, now);
        }
        else if (now >= note.before && note.before != 0)
        {
            if (note.before - note.after is > LeastCorrection and var setBack && now - note.latest >= setBack)
                Move(note.after, note.before);
            (note.before, note.after) = (0, 0);
        }
        Change((moment, isBoost) => isBoost || moment <= now + LongestWait ? moment : IsDay(moment) ? Util.DayStartOf(now) : now);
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
        Log.Info($"The clock was set by {(to - from) / (double)Util.Hour:+0.0;-0.0} hours.");
        var (week, newWeek) = ($"{Util.WeekOf(from)}", $"{Util.WeekOf(to)}");
        Change(Week, (_, text) => text == week ? newWeek : text);
        Change((moment, isBoost) =>
        {
            var goesAlong = from < to ? moment >= Util.DayStartOf(from) : moment > to + (isBoost ? LongestBoost : 0);
            return !goesAlong ? moment
                : !IsDay(moment) ? moment + to - from
                : Math.Abs(to - from) < LeastDay ? moment
                : moment + Util.DayStartOf(to) - Util.DayStartOf(from);
        });
    }

    static bool IsDay(long moment) => moment == Util.DayStartOf(moment);

    static void Change(Func<long, bool, long> moved) =>
        Change(Moment, (key, text) => $"{moved(long.Parse(text), Boosts.Contains(key))}");

    static void Change(Regex part, Func<string, string, string> changed)
    {
        foreach (var (key, value) in World.Preferences.All.ToList())
        {
            if (value is string text && (text.StartsWith('{') || Moments.Contains(key) || Boosts.Contains(key)))
                World.Preferences.SetString(key, part.Replace(text, match => changed(key, match.Value)));
        }
    }

    // Older saves have no note.
    static long Latest() => World.Preferences.All.Values.OfType<string>().Where(text => text.StartsWith('{'))
        .SelectMany(text => Moment.Matches(text)).Select(match => long.Parse(match.Value)).DefaultIfEmpty().Max();

    // The ends of what the player has won for some days stay: they hold by any clock.
    [GeneratedRegex("""(?<="(?!limittime)\w*time":|^)\d{4,11}\b""")]
    static partial Regex Moment { get; }

    // What holds for a week is saved with its number.
    [GeneratedRegex("""(?<="(?:buytime|abyssweektime|week)":)\d{1,2}\b""")]
    static partial Regex Week { get; }

    /// <summary>The saved "playerclock". Its names don't end like those of the moments that it moves.</summary>
    public sealed class ClockNote
    {
        public long latest;         // when the game was last saved, to the minute
        public long before, after;  // how the clock was last set back; 0 = it never was, or has caught up
    }
}
