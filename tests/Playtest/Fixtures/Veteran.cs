namespace Halvex.Tests;

/// <summary>A player of some months, made in a moment: every door is open to him, and he can afford what lies behind it.</summary>
public static class Veteran
{
    const int Level = 40, ResearchLevels = 40;

    public static void BecomeVeteran(this Playtest game)
    {
        game.EnterMenu();
        var (manager, tables) = (game.Manager, game.Manager.gamedata);
        (manager.Role.maxstageid, HalvexGameSettingInfo.stagecontinue) = (49, true);
        manager.Role.AddExp(manager.Menu.RowOfLevel(Level).leadtotal);
        HalvexGameSettingInfo.Save();
        foreach (var item in tables.itemlist.Keys)
            manager.Items.AddItem(item, item is ItemConfig.silverid or ItemConfig.goldid or ItemConfig.jwewlid ? 5_000_000 : 50);
        game.Receive($"{HeroSteps.LeaderFragment}x200");
        foreach (var line in tables.arrowinfolist.Keys.SelectMany(line => Enumerable.Repeat(line, ResearchLevels)))
            manager.Collections.Research.LevelUp(line, pay: _ => true);
        game.Pass(lastStage: manager.Factions.Chapter.First + 9);
        manager.Menu.mainUIPlayerInfo.UpdateUI();
        game.BackToMenu();
    }
}
