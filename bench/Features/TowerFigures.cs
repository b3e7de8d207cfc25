namespace Halvex.Bench;

/// <summary>What the panels of tower and abyss cost in time. How high a player climbs is measured in his career.</summary>
static class TowerFigures
{
    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.MusterForTower(level: 120);
        game.OpenFloor();
        game.Follow("quickfight_btn");
        List<double> frames = [];
        while (game.Tower.Progress.Cleared < 40)
            frames.Add(Figure.Milliseconds(game.Frame));
        Figure.Print("a quick floor, with its pause", frames.Count * Clock.FrameLength / 40, "s", "below 2");
        Figure.Print("  its frames, 999 in a thousand", frames.Quantile(0.999), "ms", "below 16");

        game.Manager.Menu.Show();
        game.Receive("20069x900000");
        game.TowerGear.UpdatePlayerClimbTowerEquip(game.TowerGear.PieceOf(0, EquipPartType.Weapon) with { makelv = 10 });
        game.Follow("more_btn", "climbequip_btn", "tipopen_btn", "refine_btn");
        var button = Array.Find(game.Tower.climbTowerEquipManager.btns, it => it.name == "refinelevelup_btn")!;
        Figure.Print("a step of equipment with all dots", Enumerable.Range(0, 50).Select(_ => Figure.Milliseconds(() => game.Click(button))).Median(), "ms", "below 2");

        game.Abyss.Show();
        game.Follow("rank_btn");
        var board = new AccountRankInfolist
        {
            accountRankInfolist = [.. Enumerable.Range(0, 400).Select(it => new RankInfo { ranktype = (HXDataRank.RankType)(2 + it / 100), rankidx = 1 + it % 100 })],
        };
        var reply = System.Text.Json.JsonSerializer.Serialize(new { result = 0, playeridx = 1, list = RecordJson.Write(board) });
        var draws = Enumerable.Range(0, 20).Select(_ => Figure.Milliseconds(() => game.Abyss.abyssRankManager.AnsysRankJson(reply)));
        Figure.Print("four boards of 100 rows, read and drawn", draws.Median(), "ms", "below 16");
    }
}
