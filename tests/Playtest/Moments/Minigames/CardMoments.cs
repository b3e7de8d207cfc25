namespace Halvex.Tests;

public static class CardMoments
{
    [Moment]
    public static void InTheGame(Playtest game)
    {
        game.EnterMenu();
        game.EnterByDrawer("city_btn");
        game.Click("play_btn");
        game.Picture("room");
        game.Click("btn_room1");
        game.Picture("difficulty");
        game.Click("btn_hard3");
        game.Picture("waiting");
        game.Check(game.Sees("匹配消耗96银币"), "the price shows");

        foreach (var behind in new[] { "btn_hard1", "btn_room1", "play_btn" })
        {
            game.Press(Key.Escape);
            game.Check(game.CanClick(behind), $"Escape leads back to {behind}");
        }

        HalvexManager.cmd.game.RtGameStart(new(1, 1));
        game.Picture("table");
        game.Click("quit_btn");
        game.Click("back_btn");
        game.Check(game.CanClick("play_btn"), "the buttons lead back too");
    }

    [Moment]
    public static void Game(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.AddSilver(1000);
        HashSet<string> seen = [];
        for (var round = 1; round <= 3; round++)
        {
            game.SitDown(difficulty: 4);
            game.PlayCards(question =>
            {
                if (seen.Add(question))
                    game.Picture(question);
            });
            game.Picture($"result_{round}");
            game.Click("again_btn");
        }
    }

    [Moment]
    public static void Waiting(Playtest game)
    {
        game.OpenScene("cards");
        game.Picture("room");
        game.Click("btn_room1");
        game.Click("btn_hard4");
        game.Click("joinroom_btn");
        game.Picture("clock", settle: 9.5f);
        game.Check(game.Sees("匹配消耗240银币") && game.Sees("00:09") && game.Sees("预计消耗"), "the clock runs");
        game.Click("quit_btn");
        game.Click("selectback_btn");
        game.Click("back_btn");
        game.Click("enter_btn");
        game.Press(Key.Escape, Key.Escape);
        game.Check(World.HasQuit, "Escape closes the room, and then the program");
    }

    [Moment]
    public static void Table(Playtest game)
    {
        game.OpenScene("cards");
        foreach (var order in new[] { "start", "warning", "targets", "last", "change", "draw", "left" })
            game.Click(order);
        game.Click("card_0");
        game.Picture("busy", settle: 3);
        game.Check(game.Sees("剩20张") && game.Sees("20%") && game.Sees("更换(2)") && game.Sees("点着了。"), "the table follows the server");
        game.Run(3);
        game.Check(!game.CanClick("change_btn"), "the offer runs out");

        (string Order, string Words)[] popups =
            [("bomb", "最底下"), ("pulldown", "第6张"), ("defuse", "快用一盆水"), ("watch", "正在找水"), ("give", "点一张手牌"), ("xray", "接下来的牌"), ("predict", "第3张是惊喜")];
        foreach (var (order, words) in popups)
        {
            game.Click(order);
            game.Picture(order);
            game.Check(game.Sees(words), $"{order} opens");
            game.Press(Key.Escape);
            game.Check(!game.Sees(words) && game.CanClick("gift"), "Escape closes only the pop-up");
        }

        game.Click("result");
        game.Click("share_btn");
        game.Picture("share", settle: 0.1f);
        game.Click("boast");
        game.Check(game.Copied is ["我已经获得了第1名!开局五张牌，获胜全靠拆~快加入群，一起战斗吧！"], "the text is copied");
        game.Click("again_btn");
        game.Check(game.CanClick("btn_hard1"), "another game begins with its difficulty");
    }
}
