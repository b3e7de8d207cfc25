namespace Halvex.Tests;

/// <summary>The recruiting hall.</summary>
public static class RecruitMoments
{
    [Moment]
    public static void TenCards(Playtest game)
    {
        game.EnterMenu();
        game.Give("20010x23");
        (game.Manager.Role.lotteryHero, game.Manager.Role.lotteryHeroTotal) = (35, 25);
        game.Click("recruit_btn");
        game.Picture("hall");
        var hall = game.Manager.Menu.recruitManager;
        game.Click("tip_btn");
        game.Check(hall.HelpTips.text == game.Manager.gamedata.getRecruiteInfo(game.Shown<RecruitPlaneManager>().First().Recruitid).tips, "each row has its rules");
        game.Picture("rules");
        game.Press(Key.Escape);

        var result = hall.recruitResultManager;
        game.Recruit(10);
        game.Picture("dealt", settle: 1);
        game.Press(Key.Escape);
        game.Run(1.2f);
        game.Camera?.Invoke("turning");
        game.RunUntil(() => result.entrance.sceneObject.active);
        game.Picture("entrance", settle: 0.8f);
        game.RunUntil(() => result.IsAtRest);
        game.Picture("open");
        game.Check(game.Sees("另有谢礼"), "the thirtieth draw is thanked for");

        game.Click("continue_btn");
        game.Picture("automatic", settle: 9);
    }

    [Moment]
    public static void OneCardAndTheFurnace(Playtest game)
    {
        game.EnterMenu();
        game.Give("20010x11 20003x100");
        game.Click("recruit_btn");
        game.Recruit(1);
        game.Run(0.5f);
        game.Click("card");
        game.Picture("one", settle: 4);
        game.Click("confirm_btn");

        game.Click("recruit_btn");
        game.Recruit(10, place: 1);
        game.TurnAllCards();
        game.Picture("furnace");
        game.Decide("again_btn");
        game.Check(game.CanClick("add_btnmax"), "the buy dialog offers tickets");
        game.Picture("short");
    }

    [Moment]
    public static void Wishes(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Menu.AddAitem(5, 1);
        game.Click("recruit_btn");
        game.Click("wish_1");
        game.Picture("picker");
        game.Click(game.Shown<WishListPrefab>().First(cell => cell.HeroId == 16).sceneObject);
        game.Check(game.Sees("马超"), "the wish stands in its cell");
        game.Picture("wished");
    }
}
