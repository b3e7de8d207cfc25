/*
 * Checks the rules of the race on `Race` and `Boat` alone, without server, database or clock.
 * Seconds are plain numbers: below 0 the boats are boarding, and at 0 they start. `Apply` carries
 * out a deed, `Allows` only judges one, `RunTo` moves the race on, and `Describe` gives what
 * players are shown.
 */
using Halvex.Backend;

namespace Halvex.Tests;

public class RaceTests
{
    const int Player = 1, Own = 2, Other = 3;

    [Theory]
    [InlineData(1.2, "Whip")]
    [InlineData(0.6, "Fire", "Fire")]
    [InlineData(0.91, "Arrow")]
    [InlineData(1.2, "Fire", "Arrow", "Shield", "Whip")]
    public void Items_change_the_speed_for_ten_seconds(double factor, params string[] items)
    {
        // 21 villagers and 4 cheers make a speed of 3.0, against which the factors are measured.
        // In the last case the shield undoes the fire and arrows before it, so the 1.2 of the whip
        // remains.
        var boat = new Boat(Own, villagers: 21, cheers: 4);
        foreach (var item in items)
            boat.Take(Enum.Parse<DeedKind>(item), count: 6, now: 0);

        Assert.Equal(3.0 * factor, boat.Describe(now: 9).speed, precision: 6);
        Assert.Equal(3.0, boat.Describe(now: 10).speed, precision: 6);
    }

    [Theory]
    [InlineData(9, 0.85)]
    [InlineData(10, 0.97)]
    [InlineData(20, 1)]
    public void Of_twelve_arrows_ten_count_at_once_and_two_afterwards(int now, double factor)
    {
        // Each arrow takes 1.5 percent: ten give 0.85 up to second 9. The two that had to wait
        // then give 0.97 from 10 to 19, and at 20 the boat is free again.
        var boat = new Boat(Own, villagers: 21, cheers: 4);
        boat.Take(DeedKind.Arrow, count: 10, now: 0);
        boat.Take(DeedKind.Arrow, count: 2, now: 0);
        Assert.Equal(3.0 * factor, boat.Describe(now).speed, precision: 6);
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
        // Cheering also puts the player aboard boat 2, which is why joining another is refused.
        race.Apply(new(Player, DeedKind.Cheer, Own));
        race.RunTo(second);
        Assert.Equal(allowed, race.Allows(new(Player, Enum.Parse<DeedKind>(kind), group, amount)));
    }

    [Theory]
    [InlineData(0, false, 25, 42)]  // to join and leave does the boat no harm
    [InlineData(2, false, 50, 70)]
    [InlineData(2, true, 55, 75)]
    public void The_keener_a_player_the_more_he_wins_of_races_of_five_to_seven_minutes(int fightEvery, bool usesItems, int least, int most)
    {
        var (wins, times) = Rowing.Row(400, fightEvery, usesItems);
        Assert.InRange(wins, least, most);
        // 300 to 420 seconds are the five to seven minutes. The bands of wins overlap, so they
        // bound each way of playing and do not compare two runs.
        Assert.All(times, race => Assert.InRange(race.First, 300, 420));
    }

    [Fact]
    public void A_boat_starts_at_the_speed_that_it_showed_while_boarding()
    {
        var race = new Race(1);
        race.Apply(new(Player, DeedKind.Join, Own));
        var shown = race.Describe()[Own - 1].speed;
        race.RunTo(0);
        Assert.Equal(shown, race.Describe()[Own - 1].speed);
    }

    [Fact]
    public void An_undisturbed_boat_needs_the_time_that_it_tells()
    {
        var (boat, told) = (new Boat(Own, villagers: 21, cheers: 4), new List<long>());
        // The body adds an entry before `Row` runs, so `told.Count - 1` is the second just
        // described. If second 100 tells 250 more, the boat must arrive at 350, give or take 1.
        for (; boat.Arrival == null; boat.Row(told.Count - 1))
            told.Add(boat.Describe(told.Count).time);
        Assert.All(told.Index(), it => Assert.Equal(boat.Arrival.Value, it.Index + it.Item, tolerance: 1));
    }

    [Fact]
    public void Nothing_is_used_on_a_boat_that_has_arrived()
    {
        var race = new Race(1);
        // Stops in the second of the first arrival, while others still row. The state is still
        // `Move`, so a refusal comes from the boat and not from the end of the race.
        while (race.Boats.All(boat => boat.Arrival == null))
            race.RunTo(race.Second + 1);

        Assert.Equal(RaceState.Move, race.State);
        Assert.All(race.Boats, boat => Assert.Equal(boat.Arrival == null, race.Allows(new(Player, DeedKind.Arrow, boat.Group, 1))));
    }

    [Fact]
    public void The_times_of_arrival_tell_the_true_order()
    {
        foreach (var race in Enumerable.Range(0, 200).Select(number => new Race(number)))
        {
            race.RunTo(int.MaxValue);
            // `DistinctBy` drops a boat whose time equals another's. A tie therefore shortens the
            // list and fails the test, as players could not tell who was first.
            var told = race.Describe().DistinctBy(boat => boat.time).OrderBy(boat => boat.time);
            Assert.Equal(race.Boats.OrderBy(boat => boat.Arrival).Select(boat => boat.Group), told.Select(boat => boat.group));
        }
    }
}
