namespace Halvex.Bench;

/// <summary>Saves the game of a player who owns every hero and every item, to a real file.</summary>
static class SaveFigures
{
    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("halvex");
        var file = Path.Combine(folder.FullName, "progress.json");
        using (var game = new Playtest(saved: new(file)))
        {
            game.EnterMenu();
            var manager = game.Manager;
            var everything = manager.gamedata.getOpenHeroInfoList().Keys.Concat(manager.gamedata.itemlist.Keys);
            manager.Menu.AddAitem(everything.Select(id => new PlayerItemInfo(id, 2)));

            var saves = Enumerable.Range(0, 200).Select(_ => Save(manager)).ToList();
            var kills = Figure.Milliseconds(() => ReportKills(manager, 1000));

            Figure.Print("ten documents, on the game's thread", saves.Median(), "ms", "below 5");
            Figure.Print("the same, the slowest in a hundred", saves.Quantile(0.99), "ms");
            Figure.Print("size of the saved game", new FileInfo(file).Length / 1e3, "kB");
            Figure.Print("one report to the task counters", kills, "µs");
        }
        folder.Delete(recursive: true);
    }

    public static double Save(HalvexManager game)
    {
        World.Preferences.Flush();
        return Figure.Milliseconds(() =>
        {
            game.Role.AddGold(1);
            game.Role.Save();
            game.playermanager.UpdatePlayerFightvalue(game.playermanager.GetPlayerList()[0].uuid, game.Role.gold);
            game.Items.AddItem(ItemConfig.RecruitTicket, 1);
            game.Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.KillEnemy, 1);
            game.Menu.shopManager.AddAdCount();
            game.Menu.stageManager.climbTowerManager.Progress.SetFloor(game.Role.gold);

            // Each of these five saves what it has loaded.
            game.Collections.Equipment.InitEquipList();
            game.Collections.Sublimation.LoadComposeInfo();
            game.Collections.TowerEquipment.LoadPlayerPlayerEquipInfo();
            game.Collections.Album.LoadPictureScrollList();
            game.Collections.Records.LoadRecordList();
            World.Preferences.WriteBehind();
        });
    }

    static void ReportKills(HalvexManager game, int count)
    {
        for (var i = 0; i < count; i++)
            game.Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.KillEnemy, 1);
    }
}
