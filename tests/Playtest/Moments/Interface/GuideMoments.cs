/*
 * Plays through the guide and proves that each row of its table turns up and points at the right
 * widgets. Tour keeps the set of rows not yet seen; Hear takes away the lines spoken during a run,
 * Follow those shown by the guide's window, and at the end the set must be empty. CheckHole
 * compares the hole in the guide's cover with the widgets that the row names.
 */
namespace Halvex.Tests;

public static class GuideMoments
{
    /// <summary>The rows that a run says beside the fight, and then over the first cards.</summary>
    static readonly int[] Lines = [45, 46, 47, 2];

    [Moment]
    public static void EveryRow(Playtest game)
    {
        game.EnterMenu(guided: true);
        Tour(game);
    }

    /// <summary>From the menu's guide through the first runs to every screen that has one, until no row of the table is left.</summary>
    public static void Tour(Playtest game)
    {
        var unseen = game.Manager.gamedata.guidelist.Keys.ToHashSet();
        Follow();
        HalvexGameSettingInfo.stagecontinue = false;
        game.StartRun();
        Array.ForEach(Lines, Hear);

        game.Manager.Role.AddGold(1000);
        // Three more runs, each begun only after the guide at home has been followed, since an
        // open guide would stand in the way of the start.
        for (var run = 1; run <= 3; run++)
        {
            game.QuitRun();
            game.GoHome();
            Follow();
            game.StartRun();
        }
        game.QuitRun();
        game.GoHome();

        // Each way is a list of doors to click one after another. The guide is followed after
        // every door, so the hero list and the hero's own page both get their turn.
        string[][] ways = [["info_btn"], ["build_btn"], ["talent_btn"], ["task_btn"], ["shop_btn"], ["hero_btn", "hero_149"], ["seal_btn"]];
        foreach (var way in ways)
        {
            foreach (var door in way)
            {
                game.Click(door);
                Follow();
            }
            game.BackToMenu();
        }

        game.Restart();
        game.EnterMenu(guided: true);
        game.ShowStage(1);
        game.AwaitTurn();
        Follow();
        game.Check(game.CanClick("Move") && !World.Clock.IsHeld, "the first hero waits for his command");
        game.Check(unseen.Count == 0, $"every row is shown, also {string.Join(", ", unseen)}");

        void Hear(int line)
        {
            var row = game.Manager.gamedata.getGuideInfo(line);
            game.Battle.fightSkillManager.select = line != 2;   // no level comes before its line
            if (line == 47)
                game.Battle.LuckValue = 100;
            if (line == 2)
                game.ReachNextLevel();
            game.RunUntil(() => game.Sees(row.desc), seconds: 12);
            game.Picture($"{line}", settle: 0.9f);
            game.Check(CanBeClicked(GuideManager.WidgetsOf(row)), $"{row.name} answers at once");
            if (line == 2)
                game.TakeCard();
            game.Check(!World.Clock.IsHeld, "the run goes on");
            unseen.Remove(line);
        }

        void Follow()
        {
            var guide = game.Manager.guideManager;
            game.RunUntil(() => guide.sceneObject.visible, seconds: 1);
            // A click may lead to a further row or close the guide, so the row is read again on
            // each pass.
            while (guide.sceneObject.visible)
            {
                var row = game.Manager.gamedata.getGuideInfo(guide.playerGuideInfo.playerguideid);
                game.Picture($"{row.idx}", settle: 0.8f);
                // The check and the removal come before the click, which leaves this row behind.
                CheckHole(game, row);
                unseen.Remove(row.idx);
                game.Click("click_btn");
            }
        }
    }

    static void CheckHole(Playtest game, GuideInfo row)
    {
        var guide = game.Manager.guideManager;
        var (hole, widgets) = (guide.GuideClickBtn.WorldRect, GuideManager.WidgetsOf(row));
        // A row may name several widgets, parted by spaces, and each name must have found one.
        game.Check(widgets.Count == row.name.Split(' ').Length, $"{row.name} is shown for row {row.idx}");

        var area = GuideManager.AreaOf(widgets);
        // Both corners may be off by a little less than 12, which leaves room for a margin round
        // the widgets.
        game.Check(Vector2.Distance(hole.Min, area.Min) < 12 && Vector2.Distance(hole.Max, area.Max) < 12, $"the hole of row {row.idx} fits {area}");
        var captions = widgets.Where(it => it.Find<Door>() != null).SelectMany(it => it.VisibleTree()).Where(it => it.Find<Text>() != null);
        game.Check(captions.All(it => it.WorldRect.Min.Y >= hole.Min.Y), $"the hole of row {row.idx} holds the doors' captions");
        game.Check(hole.Intersect(guide.GuideRolePlane.WorldRect).IsEmpty, $"the speaker of row {row.idx} leaves the hole free");

        // The guide itself covers the widgets, so it is put away for this one test and must come
        // back, as the next click goes to its button.
        guide.sceneObject.active = false;
        game.Check(CanBeClicked(widgets), $"nothing but the guide covers {row.name}");
        guide.sceneObject.active = true;
    }

    /// <summary>
    /// Takes the widgets with a working button and removes those within reach; none may remain.
    /// Widgets without such a button do not count, so a list of plain pictures passes.
    /// </summary>
    static bool CanBeClicked(List<SceneObject> widgets) =>
        !widgets.Where(it => it.Find<Button>() is { interactable: true }).Except(Targets.Reachable()).Any();
}
