namespace Halvex.Tests;

/// <summary>The date and time of a playtest. It moves only when told to.</summary>
public sealed class Calendar : TimeProvider
{
    long ticks = new DateTimeOffset(2027, 1, 11, 10, 0, 0, TimeSpan.FromHours(8)).UtcTicks;

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("UTC+8", TimeSpan.FromHours(8), null, null);

    public override DateTimeOffset GetUtcNow() => new(Interlocked.Read(ref ticks), TimeSpan.Zero);

    public void Advance(TimeSpan by) => Interlocked.Add(ref ticks, by.Ticks);
}
