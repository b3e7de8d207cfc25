namespace Halvex.Bench;

/// <summary>What 渡天劫 pays a plain player, and what the greedy can get out of it.</summary>
static class WheelFigures
{
    const int Runs = 3000;

    public static void Measure()
    {
        var levels = ShippedTables.Data.getRouleteLevelInfoList();
        var plain = levels.ConvertAll(level => Play(WheelBot.Plain, level));
        foreach (var (level, result) in levels.Zip(plain))
        {
            Figure.Print($"level {level.id}: wins", result.Wins, "%", "as in docs/world/tower.md");
            Figure.Print("  money left", result.Money, "");
            Figure.Print("  silver an hour for each tally", result.AnHour, "");
        }
        Figure.Print("silver an hour at his best level, two tallies", 2 * plain.Max(result => result.AnHour), "", "about 12,000");
        Figure.Print("ten tallies", 10 * plain.Max(result => result.AnHour), "", "about 50,000");

        (string Name, WheelBot Bot)[] greedy =
        [
            ("always the fewest", new(_ => 0)),
            ("always seven", new(_ => RouletteRun.MostArmed)),
            ("placing anew", WheelBot.Plain with { PlacesAnew = true }),
            ("combo pieces first", new(_ => 0, ChasesCombos: true)),
            ("combo pieces and placing anew", new(_ => 0, PlacesAnew: true, ChasesCombos: true)),
        ];
        foreach (var (name, bot) in greedy)
        {
            var (level, best) = levels.Select(level => (level.id, Play(bot, level).AnHour)).MaxBy(result => result.AnHour);
            Figure.Print($"ten tallies, {name} ({level})", 10 * best, "", "below 100,000");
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
