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
        game.EnterTitle();
        World.Stop();
        game.Saved.SetString("playerlist", "{\"list\":[");
        game.Restart();
        game.Picture("told", settle: 1);
        game.Check(game.Sees("武将"), "the player is told what is lost");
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
