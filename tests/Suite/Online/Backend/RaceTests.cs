using Halvex.Backend;

namespace Halvex.Tests;

public class RaceTests
{
    const int Player = 1, Own = 2, Other = 3;

    [Theory]
    [InlineData(1.2, "Whip")]
    [InlineData(0.6, "Fire", "Fire")]
    [InlineData(0.91, "Arrow")]
    [InlineData(0.85, "Arrow", "Arrow")]    // at most ten count
    [InlineData(1.2, "Fire", "Arrow", "Shield", "Whip")]
    public void Items_change_the_speed_for_ten_seconds(double factor, params string[] items)
    {
        var boat = new Boat(Own, standIns: 21, cheers: 4);
        foreach (var item in items)
            boat.Take(Enum.Parse<DeedKind>(item), count: 6, now: 0);

        Assert.Equal(3.0 * factor, boat.Describe(now: 9).speed, precision: 6);
        Assert.Equal(3.0, boat.Describe(now: 10).speed, precision: 6);
    }

    [Theory]
    [InlineData(-1, "Cheer", Own, 0, false)]    // a second one
    [InlineData(-1, "Join", Other, 0, false)]
    [InlineData(-1, "Whip", Own, 1, false)]     // before the start
    [InlineData(0, "Whip", Own, 1, true)]
    [InlineData(0, "Whip", Other, 1, false)]
    [InlineData(0, "Fire", Own, 1, false)]
    [InlineData(0, "Fire", 5, 1, false)]
    [InlineData(0, "Arrow", Other, 10, true)]
    [InlineData(0, "Arrow", Other, 11, false)]
    [InlineData(0, "Arrow", Other, -1, false)]
    [InlineData(0, "Battle", Own, 25, false)]   // no pirate in the way
    [InlineData(1400, "Whip", Own, 1, false)]
    public void What_a_rower_who_has_cheered_may_do(int second, string kind, int group, int amount, bool allowed)
    {
        var race = new Race(1);
        race.Apply(new(Player, DeedKind.Cheer, Own));
        race.RunTo(second);
        Assert.Equal(allowed, race.Allows(new(Player, Enum.Parse<DeedKind>(kind), group, amount)));
    }

    [Fact]
    public void A_keen_player_wins_about_every_second_race_of_five_to_seven_minutes()
    {
        var races = Enumerable.Range(0, 400).Select(RowKeenly).ToList();
        Assert.InRange(races.Count(race => race.Winner.Group == Own), 160, 240);
        Assert.All(races, race => Assert.InRange(race.Winner.Arrival!.Value, 300, 420));
    }

    static Race RowKeenly(int number)
    {
        var race = new Race(number);
        race.Apply(new(Player, DeedKind.Cheer, Own));
        for (var second = 0; race.State != RaceState.Finish; second++)
        {
            race.RunTo(second);
            if (second is 10 or 130 or 230)
                race.Apply(new(Player, second == 230 ? DeedKind.Shield : DeedKind.Whip, Own, 1));
            if (second % 2 == 0)
                race.Apply(new(Player, DeedKind.Battle, Own, 25));
        }
        return race;
    }
}
