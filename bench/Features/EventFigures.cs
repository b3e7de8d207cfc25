namespace Halvex.Bench;

/// <summary>What tasks, harvest, season pass and mailbox cost on the game's thread. Drawing is not counted.</summary>
static class EventFigures
{
    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var menu = game.Manager.Menu;

        ReportKills(menu.taskManager);
        var before = GC.GetAllocatedBytesForCurrentThread();
        ReportKills(menu.taskManager);
        Figure.Print("allocated by a thousand reports", GC.GetAllocatedBytesForCurrentThread() - before, "bytes", "0");

        foreach (var time in new[] { "the first time", "again" })
        {
            // A collection of what the start left behind is no cost of the harvest.
            GC.Collect();
            var rolling = Figure.Milliseconds(() => menu.offLineRewardManager.GetLimitRewardList(16 * Util.Hour));
            Figure.Print($"rolling sixteen hours of harvest, {time}", rolling, "ms", "below 10");
            menu.offLineRewardManager.CheckReward();
            game.Press(Key.Escape);
        }

        for (var id = 1; id <= 100; id++)
            game.Deliver(id, "1001", "1002", goods: 3);
        foreach (var door in new[] { "song_btn", "mail_btn", "task_btn", "activity_btn", "sign_btn" })
        {
            Figure.Print($"{door}: slowest frame of the first opening", SlowestFrame(game, door), "ms");
            Figure.Print($"{door}: of a later one", SlowestFrame(game, door), "ms", "below 16");
        }
    }

    static void ReportKills(HalvexTaskManager tasks)
    {
        for (var kill = 0; kill < 1000; kill++)
            tasks.AddTaskValue(HalvexTaskManager.TaskType.KillEnemy, 1);
    }

    static double SlowestFrame(Playtest game, string door)
    {
        var slowest = FrameTimer.Slowest(30, () => game.Manager.Menu.Enter(door), game.LaidOut);
        game.Manager.Menu.OpenMainUI();
        game.Run(0.3f);
        return slowest;
    }
}
