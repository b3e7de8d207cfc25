/*
 * Checks the game's clock, calendar and number texts under a time that the tests set themselves.
 * The class is its own TimeProvider: the world is started with it, so deviceTime and zone are what
 * Util sees as the device's clock. Util.timenow and Util.timetoday stand for what a server told,
 * the last heartbeat and the start of the day, with 0 for nothing told. Both are static, so the
 * constructor clears them before each test, and Dispose stops the world afterwards.
 */
namespace Halvex.Tests;

public sealed class ClockTests : TimeProvider, IDisposable
{
    /// <summary>
    /// Seconds since 1970 in UTC; a test changes it to move the clock.
    /// </summary>
    long deviceTime = 1_000_000;
    TimeZoneInfo zone = TimeZoneInfo.Utc;

    public ClockTests()
    {
        World.Start(new() { DataFolder = "", Time = this }, new(), _ => { });
        (Util.timenow, Util.timetoday) = (0, 0);
    }

    public override TimeZoneInfo LocalTimeZone => zone;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(deviceTime);

    public void Dispose() => World.Stop();

    /// <summary>
    /// With a heartbeat the device's time is held between it and 5 seconds later. Without one, the
    /// told day runs from 921,600 to 1,008,000: 900,000 is raised to its start, while 1,010,000
    /// lies past its end and stands.
    /// </summary>
    [Theory]
    [InlineData(1_005_000, 1_000_000, 921_600, 1_000_005)]  // it waits for the next heartbeat
    [InlineData(999_000, 1_000_000, 921_600, 1_000_000)]    // and is never behind the last
    [InlineData(2_000_000, 1_000_000, 921_600, 1_000_005)]
    [InlineData(1_000_003, 1_000_000, 921_600, 1_000_003)]
    [InlineData(900_000, 0, 921_600, 921_600)]              // a told day is not left backward
    [InlineData(1_010_000, 0, 921_600, 1_010_000)]          // but without heartbeats it ends at midnight
    public void The_clock_keeps_to_what_the_server_told(long device, long heartbeat, long today, long expected)
    {
        (deviceTime, Util.timenow, Util.timetoday) = (device, heartbeat, today);
        Assert.Equal(expected, Util.GetTimeStampSecond());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(-8)]
    [InlineData(10)]
    public void Without_a_server_it_runs_round_the_clock_and_the_day_turns_at_midnight_in_China(int hoursFromUtc)
    {
        zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(hoursFromUtc), null, null);
        // 8,611,200 is 16:00 UTC, which is midnight at UTC+8, and the loop ends exactly one day
        // later. Half-hour steps take in both midnights, and the device's own zone must make no
        // difference.
        for (deviceTime = 8_611_200; deviceTime <= 8_697_600; deviceTime += 1800)
            Assert.Equal((deviceTime, deviceTime < 8_697_600 ? 8_611_200 : 8_697_600), (Util.GetTimeStampSecond(), Util.GetTimeToday()));
    }

    [Fact]
    public void Dates_go_by_the_offset_of_their_own_day()
    {
        // Summer time adds an hour from April to October, so the zone is two hours ahead in July:
        // 22:30 UTC on the 4th is 00:30 on the 5th.
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(new(2000, 1, 1), new(2099, 1, 1), TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, 4, 1), TimeZoneInfo.TransitionTime.CreateFixedDateRule(default, 10, 1));
        zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(1), null, null, null, [summer]);
        deviceTime = new DateTimeOffset(2027, 7, 4, 22, 30, 0, TimeSpan.Zero).ToUnixTimeSeconds();

        Assert.Equal("2027/07/05 00:30:00", Util.GetTime(deviceTime));
        Assert.Equal(deviceTime, Util.GetStringTime("2027/7/5 0:30:0"));
        // 5 July is day 181 + 5 = 186. The week is 28 because the first days of January count as
        // week 1; by ISO numbering it would be 27.
        Assert.Equal((0, 5, 186, 28), (Util.GetHour(), Util.GetDayOfMonth(), Util.GetDay(), Util.GetWeek()));
        // Both ends belong to the span. A date without a time means its midnight, so in the next
        // line the span is over at 00:30.
        Assert.True(Util.CheckTime("2027/07/05 00:30:00", "2027/07/05 00:30:00"));
        Assert.False(Util.CheckTime("2027/07/04", "2027/07/05"));
    }

    [Fact]
    public void The_devices_own_calendar_ignores_the_server()
    {
        zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(8), null, null);
        // 16:05 UTC on the 30th is 00:05 on the 31st there. The heartbeat of 1 would hold the
        // clock near 1970 if it were heeded.
        var now = new DateTimeOffset(2028, 1, 30, 16, 5, 0, TimeSpan.Zero);
        (deviceTime, Util.timenow) = (now.ToUnixTimeSeconds(), 1);

        Assert.Equal(("00:05", 60), (Util.GetTimeNow(), Util.GetTimeValue(now.UtcDateTime.AddMinutes(1), true)));
        Assert.Equal((31, 31), (Util.GetDay2(), Util.GetDay3()));
        Assert.True(Util.CheckTimeDay("2020/5/31", "2020/6/2"));
        Assert.False(Util.CheckTimeDay("2020/5/30", "2020/6/2"));
    }

    /// <summary>
    /// An empty text means no numbers, not one empty entry, in both directions.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("1,-2,3", 1, -2, 3)]
    public void Lists_of_numbers(string text, params int[] numbers)
    {
        Assert.Equal(text, Util.implode(",", numbers));
        Assert.Equal(numbers, Util.explode(text));
    }

    /// <summary>
    /// Seven thousand million does not fit an int, so a cut to 32 bits would show.
    /// </summary>
    [Fact]
    public void The_earlier_and_the_later_of_two_times() =>
        Assert.Equal((-7_000_000_000, 3L), (Util.GetMinLong(3, -7_000_000_000), Util.GetMaxLong(3, -7_000_000_000)));

    [Fact]
    public void Countdown_texts()
    {
        // 90,061 seconds are one day, one hour, one minute and one second, so each unit shows up
        // as a 1.
        var later = deviceTime + 90_061;
        Assert.Equal(
            ["1:2:5", "0", "1天1时1分后结束", "1天1时1分后", "1时1分1秒后", "1天1时1分", "1", "0", "25时1分1秒", "61分1秒", "11:05"],
            (string[])
            [
                Util.GetBlackMarketRemain(deviceTime + 3725), Util.GetBlackMarketRemain(deviceTime - 1), Util.GetGiftRemain(later),
                Util.GetSongRemain(later), Util.GetFightRemain(later), Util.GetActivityRemain(later),
                Util.GetVipRemain(deviceTime + 172_799), Util.GetVipRemain(0), Util.GetTimeSelfRemain(90_061),
                Util.GetLongBoatRemain(3661), new(Util.GetArrowFightRemainTime(665, new char[8])),
            ]);
    }

    /// <summary>
    /// In battle K begins at 1,000, elsewhere at 10,000. In millions the plain text cuts and the
    /// battle text rounds: 12,385,678 gives 12.3M and 12.4M. A value keeps its unit even when
    /// rounding lifts it to 1000K.
    /// </summary>
    [Theory]
    [InlineData(-20_000, "-20000", "-20000")]
    [InlineData(999, "999", "999")]
    [InlineData(1_234, "1234", "1.23K")]
    [InlineData(10_000, "10K", "10K")]
    [InlineData(12_345, "12.3K", "12.3K")]
    [InlineData(123_456, "123K", "123K")]
    [InlineData(999_999, "1000K", "1000K")]
    [InlineData(1_500_000, "1.5M", "1.5M")]
    [InlineData(12_385_678, "12.3M", "12.4M")]
    [InlineData(999_600_000, "999M", "1000M")]
    [InlineData(2_000_000_000, "2B", "2B")]
    [InlineData(20_000_000_000_000_000, "20000T", "20000T")]
    public void Short_numbers(long count, string plain, string inBattle) =>
        Assert.Equal((plain, inBattle), (Util.GetCountValue(count), Util.GetArrowValue(count)));
}
