/*
 * Covers the monthly sign-in and the harvest that gathers while the player is away. Harvest saves
 * its progress and moves the clock before restarting, because the pay is reckoned on return.
 */
namespace Halvex.Tests;

/// <summary>What waits for a player who comes back.</summary>
public static class ReturnMoments
{
    [Moment]
    public static void SignIn(Playtest game)
    {
        game.EnterMenu();
        game.Click("sign_btn");
        game.Picture("new");
        game.Click("signin_btn");
        game.Press(Key.Escape);
        game.Picture("signed");
        game.Click("autoreward_btn");
        game.Picture("back-fill", settle: 2.5f);
        game.Press(Key.Escape);
        // Eleven signings, one by hand and the rest filled in, match the eleventh day on the
        // playtest's clock.
        game.Check(game.Sees("本月已签到：11次") && !game.CanClick("autoreward_btn"), "the month is filled up to today");
        game.Picture("filled");
    }

    [Moment]
    public static void Harvest(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.maxstageid = 50;
        game.Manager.Role.Save();
        // Nine hours pass, but the menu must show four.
        game.Wait(9 * Util.Hour);
        game.Restart();
        game.EnterMenu();
        game.Check(game.Sees("4时0分0秒"), "four hours are paid at most");
        game.Picture("waiting", settle: 3);
        game.Click("adreward_btn");
        game.Picture("doubled", settle: 3);
    }
}
