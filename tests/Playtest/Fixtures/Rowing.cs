using Halvex.Backend;

namespace Halvex.Tests;

/// <summary>Whole races on the server's rules, with one player who has cheered.</summary>
public static class Rowing
{
    const int Player = 1, Own = 2, UsualBlow = 25;

    /// <summary>The percent that he wins, and the seconds of each race's first and last boat.</summary>
    /// <param name="races">How many.</param>
    /// <param name="fightEvery">Seconds between his fights; 0 = he has left.</param>
    /// <param name="usesItems">Two whips and a shield.</param>
    public static (double Wins, List<(double First, double Last)> Times) Row(int races, int fightEvery, bool usesItems)
    {
        var rowed = Enumerable.Range(0, races).Select(number => RowOne(number, fightEvery, usesItems)).ToList();
        return (100.0 * rowed.Count(race => race.Winner.Group == Own) / races,
            rowed.ConvertAll(race => (race.Winner.Arrival!.Value, race.Boats.Max(boat => boat.Arrival!.Value))));
    }

    static Race RowOne(int number, int fightEvery, bool usesItems)
    {
        var race = new Race(number);
        race.Apply(new(Player, DeedKind.Cheer, Own));
        for (var (second, nextFight) = (0, 0); race.State != RaceState.Finish; second++)
        {
            race.RunTo(second);
            if (usesItems && second is 10 or 130 or 230)
                race.Apply(new(Player, second == 230 ? DeedKind.Shield : DeedKind.Whip, Own, 1));
            if (fightEvery == 0 || second < nextFight || !race.Boats[Own - 1].IsBlocked)
                continue;
            race.Apply(new(Player, DeedKind.Battle, Own, UsualBlow));
            nextFight = second + fightEvery;
        }
        return race;
    }
}
