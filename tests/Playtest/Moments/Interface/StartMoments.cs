namespace Halvex.Tests;

static class StartMoments
{
    [Moment]
    public static void Consent(Playtest game)
    {
        game.Picture("asked");
        game.Click("player_btn");
        game.Picture("agreement");
        game.Click("player_close_btn");
        game.Run(0.5f);
        game.Click("privite_btn");
        game.Picture("policy");
        game.Press(Key.Escape);
        game.Run(0.5f);
        game.Check(game.CanClick("confirm_btn"), "closing a text leaves the question open");
    }

    [Moment]
    public static void DamagedSave(Playtest game)
    {
        var file = Path.Combine(game.DataFolder, "progress.json");
        for (var start = 1; start <= 2; start++)
        {
            game.Saved.Flush();
            game.Restart(new(file));
            game.EnterTitle();
        }
        World.Stop();
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"{\\\"playerindex", "\"{").Replace("\"ACCOUNT_QUICK\": \"", "\"bidoffer\": \"{"));
        game.Restart(new(file));
        game.Picture("told", settle: 1);
        game.Check(game.Sees("武将"), "the player is told what was damaged");

        World.Stop();
        File.Delete(file);
        game.Restart(new(file));
        game.Picture("gone", settle: 1);
        game.Check(game.Sees("存档不见了"), "the player is told that a copy stands in");

        game.DismissAlert();
        game.Saved.Flush();
        File.WriteAllText(file, "{}");
        game.Saved.TrySave();
        game.Picture("brought", settle: 1);
        game.Check(game.Sees("progress.json.replaced1"), "the player is told where another computer's game is kept");
    }

    [Moment]
    public static void RetiredHeroes(Playtest game)
    {
        game.Restart(new(Path.Combine(game.DataFolder, "progress.json")));
        game.EnterTitle();
        foreach (var hero in game.Manager.gamedata.playerbaselist.Keys.Take(40))
            game.Manager.playermanager.AddPlayerInfo(hero);
        game.Rewrite("playerinfo", [.. game.Manager.gamedata.playerbaselist.Rows.Select(row => row with { open = row.id < 20 ? 0 : row.open })]);
        game.Restart();
        game.Picture("told", settle: 1);
        game.Check(game.Sees("解甲归田"), "the player is told whom he has lost");
    }

    [Moment]
    public static void ServerDown(Playtest game)
    {
        game.EnterTitle();
        var file = Path.Combine(game.DataFolder, "servers.json");
        File.WriteAllText(file, """{"webPort":1,"gamePort":0}""");
        game.Servers = Net.ServerAddresses.Load(file)!;
        game.Restart();
        game.Picture("told");
        game.Check(game.Sees("127.0.0.1:1 ") && game.Sees("servers.json"), "the title names the server and where its address is from");
    }

    [Moment]
    public static void OwnAdvertisement(Playtest game)
    {
        game.EnterMenu();
        game.Manager.isReady("1");
        game.Picture("running");
        game.Picture("over", settle: 5);
    }
}
