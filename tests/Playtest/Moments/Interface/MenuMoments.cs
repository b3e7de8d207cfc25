namespace Halvex.Tests;

static class MenuMoments
{
    [Moment]
    public static void NewDay(Playtest game)
    {
        game.EnterMenu();
        game.Wait(Util.Day);
        game.RunUntil(() => game.Sees("天亮了"));
        game.Picture("told");
    }

    [Moment]
    public static void NewPlayer(Playtest game)
    {
        game.EnterMenu();
        game.Picture("menu");
        game.Click("more_btn");
        game.Picture("more");
        game.Press(Key.Escape);
        game.Check(game.CanClick("fight_btn"), "Escape leads back to the city");
    }

    [Moment]
    public static void LargestFigures(Playtest game)
    {
        game.EnterMenu();
        var role = game.Manager.Role;
        (role.nickname, role.exp, role.gold, role.diamond, role.power) = ("常山赵子龙在此", int.MaxValue, int.MaxValue, 999_999, 9999);
        (role.maxstageid, role.accountid) = (9999, int.MaxValue);
        game.Manager.Menu.mainUIPlayerInfo.UpdateUI();
        game.PointAt(game.Manager.Menu.mainUIPlayerInfo.PlayerSliver.sceneObject.parent!);
        World.Input.Press();
        game.Picture("held");
        game.Check(game.Sees($"{int.MaxValue}"), "a figure that is held down is shown in full");
        World.Input.Release();
        game.Click("info_btn");
        game.Picture("settings");
    }

    [Moment]
    public static void Stamina(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.power = 37;
        game.Click("powerAdd_btn");
        game.Picture("open");
    }

    [Moment]
    public static void Portraits(Playtest game)
    {
        game.EnterMenu();
        game.Click("Icon_btn");
        game.Picture("few");
        game.Press(Key.Escape);
        foreach (var id in game.Manager.gamedata.playerbaselist.Keys.Take(30))
            game.Manager.playermanager.AddPlayerInfo(id);
        game.Click("Icon_btn");
        game.Click("enchantprefab", 5);
        game.Picture("many");
    }

    [Moment]
    public static void Settings(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Items.AddItem(ItemConfig.CloudSave, 1);
        game.Click("info_btn");
        game.Click("music_btn");
        game.Picture("open");
        foreach (var button in new[] { "changename", "continue", "applykey", "restart", "updateplayerinfo", "downloadplayerinfo" })
        {
            game.Click($"{button}_btn");
            game.Picture(button);
            game.Press(Key.Escape);
        }
    }
}
