namespace Halvex.Tests;

/// <summary>The research screen.</summary>
public static class ResearchMoments
{
    [Moment]
    public static void FirstLevels(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.gold = 88;
        game.Click("build_btn");
        game.Click("levelup_btn");
        game.Click("levelup_btn");
        game.Check(game.Manager.Role.gold == 8 && game.Sees("LV:2"), "two levels of attack cost 30 and 50");
        game.Picture("bought");

        game.Click("unlock_btn");
        game.Click("unlock_btn");
        game.Picture("longest");

        game.Click("tower_btn");
        game.Click("unlock_btn");
        game.Check(game.Sees("法力上限") && !game.CanClick("unlock_btn"), "the notice opens the rest of the tab");
        game.Picture("unlocked");
    }

    [Moment]
    public static void Veteran(Playtest game)
    {
        game.EnterMenu();
        Study(game, levels: 140);
        (game.Manager.Role.gold, game.Manager.Role.diamond) = (9_876_543, 12_345);
        game.Click("build_btn");
        foreach (var tab in (string[])["arrow", "tower", "luck"])
        {
            game.Click(tab + "_btn");
            game.Picture(tab);
        }
    }

    /// <summary>Opens every line and gives it so many levels for nothing, as far as it goes.</summary>
    public static void Study(Playtest game, int levels)
    {
        var research = game.Manager.Collections.Research;
        foreach (var line in game.Manager.gamedata.getArrowInfoList())
        {
            research.UnlockArrowInfo((HalvexStruct.UIPlaneType)line.group);
            for (var level = 0; level < levels; level++)
                research.LevelUp(line.id, _ => true);
        }
    }
}
