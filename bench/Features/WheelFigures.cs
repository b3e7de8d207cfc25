namespace Halvex.Bench;

/// <summary>What 渡天劫 pays a plain player, and what the greedy can get out of it.</summary>
static class WheelFigures
{
    const int Runs = 3000;

    static readonly WheelBot Reckoner = WheelBot.Plain with { Reckons = true };

    public static void Measure()
    {
        var levels = ShippedTables.Data.getRouleteLevelInfoList();
        foreach (var level in levels)
        {
            var (plain, reckoner) = (Play(WheelBot.Plain, level), Play(Reckoner, level));
            Figure.Print($"level {level.id}: wins", plain.Wins, "%", "as in docs/world/tower.md");
            Figure.Print("  of one who reckons where the pointer is", reckoner.Wins, "%");
            Figure.Print("  silver of a won run, ten tallies", 10 * plain.Money, "", "a hard stage pays 1,000 to 2,600");
            Figure.Print("  for the reckoner", 10 * reckoner.Money, "");
        }

        (string Name, WheelBot Bot)[] greedy =
        [
            ("plain", WheelBot.Plain),
            ("always the fewest", new(_ => 0)),
            ("always seven", new(_ => RouletteRun.MostArmed)),
            ("placing anew", WheelBot.Plain with { PlacesAnew = true }),
            ("reckoning", Reckoner),
            ("reckoning and buying nothing", Reckoner with { Saves = true }),
            ("money first", new(_ => 0, ChasesMoney: true)),
            ("money first and placing anew", new(_ => 0, PlacesAnew: true, ChasesMoney: true)),
            ("money first and reckoning", new(_ => 0, ChasesMoney: true, Reckons: true)),
        ];
        foreach (var (name, bot) in greedy)
        {
            var (level, best) = levels.Select(level => (level.id, Play(bot, level).AnHour)).MaxBy(result => result.AnHour);
            Figure.Print($"an hour with ten tallies, {name} ({level})", 10 * best, "", "some 100,000 at most");
        }
    }

    static (double Wins, double Money, double AnHour) Play(WheelBot bot, RouletteLevel level)
    {
        var (chance, wins, money, seconds) = (new Chance(level.id), 0, 0.0, 0.0);
        for (var i = 0; i < Runs; i++)
        {
            var run = new RouletteRun(ShippedTables.Data, level.id, chance);
            var (won, took) = bot.Play(run, ShippedTables.Data);
            (wins, money, seconds) = (wins + (won ? 1 : 0), money + (won ? run.Bag.roulettegold : 0), seconds + took);
        }
        return (100.0 * wins / Runs, money / Math.Max(1, wins), money / seconds * Util.Hour);
    }
}
