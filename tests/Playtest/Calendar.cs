namespace Halvex.Tests;

/// <summary>The date and time of a playtest. It moves only when told to.</summary>
public sealed class Calendar : TimeProvider
{
    long ticks = new DateTimeOffset(2027, 1, 11, 10, 0, 0, TimeSpan.FromHours(8)).UtcTicks;

    TimeZoneInfo zone = ZoneOf(TimeSpan.FromHours(8));

    public override TimeZoneInfo LocalTimeZone => zone;

    public override DateTimeOffset GetUtcNow() => new(Interlocked.Read(ref ticks), TimeSpan.Zero);

    public void Advance(TimeSpan by) => Interlocked.Add(ref ticks, by.Ticks);

    /// <summary>Sets the clock, and the device's zone with it.</summary>
    public void Set(DateTimeOffset local)
    {
        zone = ZoneOf(local.Offset);
        Interlocked.Exchange(ref ticks, local.UtcTicks);
    }

    static TimeZoneInfo ZoneOf(TimeSpan offset) => TimeZoneInfo.CreateCustomTimeZone($"UTC{offset}", offset, null, null);
}
