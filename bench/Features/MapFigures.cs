using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex.Bench;

/// <summary>The world map's frames, and a month of two visits a day.</summary>
static class MapFigures
{
    const int Riders = 12, Frames = 600, Cloudstone = 20069;

    // What a steady player has after so many days.
    static readonly (int Day, int Heroes, int Level, int Star, int Floor)[] Growth =
        [(1, 17, 10, 2, 12), (3, 24, 15, 3, 22), (7, 36, 20, 4, 35), (12, 45, 25, 5, 45), (21, 58, 31, 6, 52), (30, 70, 38, 7, 60)];

    public static void Measure()
    {
        MeasureFrames();
        MeasureMonth();
    }

    static void MeasureFrames()
    {
        using var game = new Playtest();
        game.EnterMap();
        game.Rule(MapSteps.Luoyang);
        game.Restart();
        game.EnterMenu();
        var map = game.Conquest;
        Figure.Print("opening the map first, which builds it", FrameOf(game.MapScreen.Show), "ms", "below 100");
        Figure.Print("opening it again", Enumerable.Range(0, 9).Select(_ =>
        {
            game.MapScreen.Hide();
            return FrameOf(game.MapScreen.Show);
        }).Median(), "ms", "below 100");

        Figure.Print("a tick with an instant fight", Enumerable.Range(0, 50).Select(_ =>
        {
            map.Reports.All.ToList().ForEach(report => map.Reports.RemoveReportList(report.reportidx));
            map.Reports.CreateEnemyReport(EnemyFight, 0, MapSteps.Luoyang, new() { cityid = MapSteps.Changan, entmylv = 1, fighttime = map.Now - Util.Hour });
            game.Wait(120);
            return FrameOf(() => map.Tick.Pass());
        }).Median(), "ms", "below 8");

        for (var city = 2; city < 2 + Riders; city++)
            map.Reports.CreateEnemyReport(TeamTransfer, city, 30, new() { cityid = city, entmylv = 1, fighttime = map.Now + Util.Hour });
        var frames = FrameTimer.Time(Frames, FrameTimer.Drawn).Skip(Frames / 2).ToList();
        Figure.Print($"a frame with 38 cities and {Riders} riders", frames.Select(frame => frame.Milliseconds).Median(), "ms", "below 2");
        Figure.Print("of a second's 60 frames, allocating", 60.0 * frames.Count(frame => frame.Bytes > 0) / frames.Count, "frames", "the tick's and the menu's");
    }

    static double FrameOf(Action step) => FrameTimer.Slowest(1, step, FrameTimer.Drawn);

    static void MeasureMonth()
    {
        using var game = new Playtest();
        var (won, lost, robbed) = (0, 0, 0);
        for (var day = 1; day <= 30; day++)
        {
            game.Restart();
            var growth = Growth.Last(step => step.Day <= day);
            game.EnterMap(growth.Heroes, growth.Level, growth.Star, growth.Floor);
            game.BackToMenu();
            game.Conquest.Resolution.Fought += (report, result) =>
                _ = report.type == TransportDamage ? robbed += (int)result : result == Wintype.Win ? won++ : lost++;

            var (silver, stone) = (game.Manager.Role.silver, game.Held(Cloudstone));
            for (var visit = 0; visit < 2; visit++)
            {
                var start = game.Conquest.Now;
                new MapRounds().Take(game);
                game.Wait(Util.Day / 2 - (game.Conquest.Now - start));
            }
            if (day is not (1 or 7 or 30))
                continue;
            Console.WriteLine($"  day {day}: {game.Conquest.Cities.Own.Count()} cities; in all {won} fights won, {lost} lost, {robbed} carriages robbed");
            Figure.Print("银币 brought home", game.Manager.Role.silver - silver, "a day", day switch { 7 => "35,000", 30 => "95,000", _ => "" });
            Figure.Print("云纹石", game.Held(Cloudstone) - stone, "a day");
        }
    }
}
