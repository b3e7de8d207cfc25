namespace Halvex.Tests;

/// <summary>
/// Spends stamina, rations and the day's cheapest meal on the campaign: on what he has not beaten yet, and else on the strongest enemies that he has.
/// A defeat ends his visit. After a third one he leaves the stage alone for the day, and a stage of the story after the second until he has grown.
/// When a chapter is told, he raises the next flag.
/// </summary>
public sealed class CampaignCareer : ICareerStep
{
    const int MostStamina = 60, MealsOfADay = 1, LevelsToGrow = 2;

    /// <summary>Every fight so far, with its day and the level that his leader fought at.</summary>
    public List<(Bout Bout, bool Won, int Turns, DateTime Day, int Level)> Fights { get; } = [];

    public int MostFights { get; init; } = int.MaxValue;

    static HalvexManager Game => HalvexManager.instance;

    public void Take(Playtest game)
    {
        RaiseFlag(game);
        var isBeaten = false;
        while (!isBeaten && Fights.Count < MostFights && Eat(game) && Choose(game) is var (stage, _))
        {
            var chapter = Chapter.Of(stage);
            game.OpenPicker(chapter.Group);
            while (!isBeaten && Fights.Count < MostFights && Choose(game) is var bout && game.Affords(bout.Price) && Chapter.Of(bout.Stage) == chapter)
                isBeaten = !Fight(game, bout);
            game.Click("MainCity");
        }
    }

    static IEnumerable<Chapter> OpenChapters => Chapter.All.Where(chapter => Game.Factions.CheckGroup(chapter.Group));

    static void RaiseFlag(Playtest game)
    {
        var next = Chapter.All.Except(OpenChapters).FirstOrDefault();
        if (next.Group == 0 || game.Held(ItemConfig.FactionChange) == 0 || OpenChapters.Any(chapter => game.Picker.HardList[chapter.Last].hardtype == 0))
            return;
        game.Click("bag_btn");
        game.Click("item_btn");
        game.ChooseInBag(ItemConfig.FactionChange);
        game.ClickTop("use_btn");
        game.Decide("confirm_btn");
        game.Press(Key.Escape);
        game.Join(next.Group);
        game.Run(0.5f);
        if (game.CanClick("MainCity"))
            game.Click("MainCity");
    }

    /// <returns>Whether he has the stamina for the next fight.</returns>
    bool Eat(Playtest game)
    {
        bool HasRations() => Game.Items.ChoiceItemList(AItem.ItemValueType.Power).Count > 0;
        while (Game.Role.power < MostStamina && HasRations())
        {
            game.Click("powerAdd_btn");
            game.Decide("poweritem_btn");
            game.Press(Key.Escape);
        }
        if (Game.Role.power < MostStamina && Game.Role.powercount < MealsOfADay && new PowerSale(Game.Role).Price <= Game.Role.gold)
        {
            game.Click("powerAdd_btn");
            game.Decide("powerbuy_btn");
            game.Press(Key.Escape);
        }
        return game.Affords(Choose(game).Price);
    }

    bool Fight(Playtest game, Bout bout)
    {
        var level = game.Leader.level;
        game.StartStage(bout.Stage, bout.Difficulty);
        game.MarchOut();
        var won = game.FightOut();
        Fights.Add((bout, won, Game.turn, Util.GetDateTime().Date, level));
        if (won && Game.Menu.shopManager.stagecount < Game.Menu.shopManager.getStageTotal())
            game.Click("double_btn");
        game.Press(Key.Escape);
        return won;
    }

    Bout Choose(Playtest game)
    {
        var open = game.Picker.HardList.All.Where(stage => OpenChapters.Contains(Chapter.Of(stage.gameid))).ToList();
        var (today, level) = (Util.GetDateTime().Date, game.Leader.level);
        var shunned = Fights.Where(fight => !fight.Won).GroupBy(fight => fight.Bout)
            .Where(defeats => defeats.Key.Difficulty > 0 ? defeats.Count(fight => fight.Day == today) > 2
                : defeats.Count() > 1 && level < defeats.Last().Level + LevelsToGrow)
            .Select(defeats => defeats.Key);

        // The story goes on before an old stage is fought at a higher difficulty, and a chapter is finished at one before the next.
        var unbeaten = open.Where(stage => stage.hardtype < OpenStages.AllWon).Select(stage => new Bout(stage.gameid, stage.hardtype))
            .Where(bout => bout.Stage == Chapter.Of(bout.Stage).First || game.Picker.HardList[bout.Stage - 1].hardtype > bout.Difficulty)
            .GroupBy(bout => Chapter.Of(bout.Stage)).Select(chapter => chapter.MinBy(bout => bout.Difficulty));
        var beaten = open.Where(stage => stage.hardtype > 0).Select(stage => new Bout(stage.gameid, stage.hardtype - 1));
        return unbeaten.OrderBy(bout => (bout.Difficulty, LevelOf(bout)))
            .Concat(beaten.OrderByDescending(LevelOf))
            .Except(shunned).FirstOrDefault(new Bout(game.Manager.Factions.Chapter.First, 0));
    }

    static int LevelOf(Bout bout) => Game.gamedata.getMapEnemyInfo(bout.Stage, bout.Difficulty)![0].lv;
}
