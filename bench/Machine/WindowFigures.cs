using Halvex.Desktop;

namespace Halvex.Bench;

/// <summary>The real window: a moment in the menu, then the fullest battle with its music and sounds.</summary>
sealed class WindowFigures
{
    const int MenuFrames = 120, BattleFrames = 2400;

    Window window;
    Playtest game;
    Skirmish fight;
    int frames;
    long collectionsBefore;
    double longestPause;
    TimeSpan paused;

    public static void Measure()
    {
        var figures = new WindowFigures();
        using var window = figures.window = new(figures.Start, figures.Frame);
        window.Run();
        figures.game.Dispose();
    }

    void Start()
    {
        game = new();
        game.EnterMenu();
        HalvexGameSettingInfo.music = HalvexGameSettingInfo.soundeffects = true;
    }

    void Frame()
    {
        if (++frames == MenuFrames)
        {
            PrintMemory("in the menu");
            fight = BattleFigures.Begin(game);
        }
        if (frames > MenuFrames)
            BattleFigures.Replenish(fight);
        World.Frame();
        WatchCollector();

        if (frames != MenuFrames + BattleFrames)
            return;
        PrintMemory("in the battle");
        Figure.Print("garbage collections in half a minute of it", GC.CollectionCount(0) - collectionsBefore, "");
        Figure.Print("the longest pause for one", longestPause, "ms", "below a frame");
        World.Quit();
    }

    // The first ten seconds fill the pools.
    void WatchCollector()
    {
        if (frames < MenuFrames + BattleFrames / 4)
            (collectionsBefore, longestPause) = (GC.CollectionCount(0), 0);
        longestPause = Math.Max(longestPause, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds);
        paused = GC.GetTotalPauseDuration();
    }

    // A software renderer keeps the video memory, and a compiler of its own, inside the process.
    void PrintMemory(string where)
    {
        Memory.Print(where, Process.GetCurrentProcess(), "below 450");
        Figure.Print("    of that, atlas pages", window.Painter.PageBytes / 1e6, "MB", "below 200");
        Figure.Print("    of that, the game's heap", GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6, "MB");
    }
}
