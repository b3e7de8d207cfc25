namespace Halvex.Bench;

/// <summary>A player who owns every hero, each with five pieces.</summary>
static class HeroFigures
{
    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterMenu();
        foreach (var row in game.Manager.gamedata.getPictureScrollList())
            new StarterGear(game.Manager.Holdings).Dress(game.Shape(row.heroid, hero => hero).uuid);

        var ratings = Enumerable.Range(0, 50).Select(_ => Figure.Milliseconds(HeroSelectPlayer.RefreshPlayerList)).ToList();
        Figure.Print($"the fight values of {game.Manager.playermanager.GetPlayerCount()} heroes", ratings.Median(), "ms", "below 5");
        Figure.Print("the album's red dot, when nothing waits", Dot(game), "ms");

        foreach (var time in new[] { "first", "again" })
        {
            Open($"the roster, {time}", "hero_btn");
            Open($"the hero panel, {time}", "hero_149");
            game.Press(Key.Escape, Key.Escape);
            Open($"the album, {time}", "seal_btn");
            game.Press(Key.Escape);
        }

        void Open(string what, string button)
        {
            game.Run(0.5f);
            game.PointAt(Targets.Reachable().First(widget => widget.name == button));
            World.Input.Press();
            Figure.Print($"the frame that opens {what}", FrameTimer.Slowest(1, World.Input.Release, game.LaidOut), "ms", "below 33");
        }
    }

    static double Dot(Playtest game)
    {
        var album = game.Manager.Heroes.Album;
        foreach (var row in game.Manager.gamedata.getPictureScrollList())
        {
            while (album.Waits(row.heroid))
                album.LevelUp(row.heroid);
        }
        return Enumerable.Range(0, 50).Select(_ => Figure.Milliseconds(() => album.ChcekPictureScroll())).Median();
    }
}
