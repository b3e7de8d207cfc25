/*
 * Tries the campaign in three ways, each in games of its own. MeasureFirstStages sends new
 * accounts through the opening stages of a chapter, MeasureEndless takes heroes of a set level
 * through an endless run, and MeasureContinuous repeats one stage to see whether goods, memory or
 * scene objects drift. The fights go through the game's own screens, so the order of clicks and
 * keys matters.
 */
namespace Halvex.Bench;

/// <summary>The campaign by itself: how far the starting heroes come, how long an endless run lasts, and whether fighting on leaks.</summary>
static class CampaignFigures
{
    const int Players = 20, Stages = 8, MostTries = 10, InARow = 100;

    public static void Measure()
    {
        Console.WriteLine($"  {Players} new accounts a faction who open no other screen; for each stage: won at the first try, most tries, turns");
        foreach (var chapter in Chapter.All)
            MeasureFirstStages(chapter);
        MeasureEndless(level: 1, aim: "about 20");
        MeasureEndless(level: 30, aim: "about 110");
        MeasureContinuous();
    }

    static void MeasureFirstStages(Chapter chapter)
    {
        var careers = Enumerable.Range(1, Players).Select(seed => FirstStages(chapter, seed)).ToList();
        // Turns careers into columns by stage. An account that didn't get so far gives (0, 0),
        // which never counts as a first win but does lower the mean of the turns.
        var stages = Enumerable.Range(0, Stages).Select(place => careers.Select(career => career.ElementAtOrDefault(place)).ToList());
        // The share is of all 20 players, not of those who reached the stage, and is a whole
        // number: 13 first wins are 65%.
        Console.WriteLine($"  {chapter.First,3}:" + string.Concat(stages.Select(stage =>
            $"{100 * stage.Count(it => it.Tries == 1) / Players,7}% {stage.Max(it => it.Tries),2} {stage.Average(it => it.Turns),4:0.0}")));
    }

    // He gives up on the chapter where ten tries don't do.
    static List<(int Tries, int Turns)> FirstStages(Chapter chapter, int seed)
    {
        using var game = new Playtest(seed);
        game.BeginAs(chapter.Group);
        game.Manager.Role.AddPower(1000);
        game.OpenPicker(chapter.Group);
        List<(int Tries, int Turns)> career = [];
        // TakeWhile asks anew before each stage, after the fights for the last one, so a stage
        // opened by a win is let in and a closed one ends the career.
        foreach (var stage in chapter.Stages.Take(Stages).TakeWhile(game.Picker.HardList.IsOpen))
        {
            var tries = 1;
            // At most ten fights: a 10 may be a win at the tenth try or no win at all. The turns
            // noted below are those of the last fight.
            while (!Fight(game, stage) && tries < MostTries)
                tries++;
            career.Add((tries, game.Manager.turn));
        }
        return career;
    }

    static bool Fight(Playtest game, int stage)
    {
        game.StartStage(stage);
        game.Manager.QuickFight = true;
        game.MarchOut();
        var won = game.FightOut();
        // Leaves the result, so that the next try can start from the picker.
        game.Press(Key.Escape);
        return won;
    }

    static void MeasureEndless(int level, string aim)
    {
        List<(double Turns, double Points)> runs = [];
        foreach (var seed in Enumerable.Range(1, Players))
        {
            using var game = new Playtest(seed);
            game.EnterMenu();
            game.OpenPicker();
            game.Click("endless_btn");
            var (roster, exp) = (game.Manager.playermanager, game.Manager.gamedata.getExpBaseInfo(level - 1).playertotal);
            // Level and experience are set together, the experience from the table's row for the
            // level before. This comes before the team is chosen.
            roster.GetPlayerList().ForEach(hero => roster.UpdatePlayerInfo(hero with { level = level, heroexp = exp }));
            game.Manager.QuickFight = true;
            game.Press(Key.Enter, Key.Enter);
            game.ChooseTeam();
            game.FightOut();
            runs.Add((game.Manager.turn, game.Manager.Battle!.Points.toppoint));
        }
        Figure.Print($"endless at level {level}, with {runs.Select(run => run.Points).Median()} points", runs.Select(run => run.Turns).Median(), "turns", aim);
    }

    static void MeasureContinuous()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var role = game.Manager.Role;
        (role.power, role.continuefight) = (5000, 1);
        game.OpenPicker();
        game.StartStage(1);
        game.MarchOut();

        // These 30 fights also draw on the 5000 stamina; at 6 a fight, all 130 need 780.
        FightOn(game, times: 30);  // until the pools are full
        // Taken after the warm-up, so that the differences below cover the hundred counted fights
        // only.
        var (power, goods, before) = (role.power, Goods(game), Footprint(game));
        var shown = FightOn(game, InARow);
        var after = Footprint(game);
        Figure.Print($"{InARow} continuous fights: stamina spent", power - role.power, "", $"{6 * InARow}");
        // What was saved must equal what was shown: 250 goods more in the save and 250 on the
        // result screens give 0.
        Figure.Print($"goods gained, less the {shown} that were shown", Goods(game) - goods - shown, "", "0");
        Figure.Print("more memory", (after.Bytes - before.Bytes) / 1024.0, "KB", "about 0");
        Figure.Print("more scene objects", after.Objects - before.Objects, "", "0");
    }

    /// <summary>Counts what the results have shown; silver is left out, as fallen enemies drop some too. After a loss he presses 再战.</summary>
    static int FightOn(Playtest game, int times)
    {
        var goods = 0;
        for (var i = 0; i < times; i++)
        {
            if (!game.FightOut())
                game.Click("restart_btn");
            goods += game.Result.additemlist.Where(reward => reward.itemid != ItemConfig.silverid).Sum(reward => reward.itemcount);
            // Waits until the finished fight is cleared away, so that the next turn of the loop
            // doesn't count the same result again.
            game.RunUntil(() => !game.Manager.finish);
        }
        return goods;
    }

    static int Goods(Playtest game) => game.Saved.GetDocument<PlayerItemInfoList>("itemlist")!.list.Sum(item => item.itemcount);

    static (long Bytes, int Objects) Footprint(Playtest game)
    {
        // The log grows with each fight and is emptied first. The forced collection then leaves
        // only memory that is still held.
        game.Logged.Clear();
        return (GC.GetTotalMemory(forceFullCollection: true), World.Root.Tree().Count());
    }
}
