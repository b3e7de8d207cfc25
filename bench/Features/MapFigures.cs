using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex.Bench;

/// <summary>The world map's frames. What a realm grows to and yields, the career tells.</summary>
static class MapFigures
{
    const int Riders = 12, Frames = 600;

    public static void Measure()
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
}
