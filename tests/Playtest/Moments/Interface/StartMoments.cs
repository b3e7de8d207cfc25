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
    public static void OwnAdvertisement(Playtest game)
    {
        game.EnterMenu();
        game.Manager.isReady("1");
        game.Picture("running");
        game.Picture("over", settle: 5);
    }
}
