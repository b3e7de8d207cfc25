namespace Halvex.Tests;

/// <summary>The long-boat race, with a connection and without.</summary>
public static class BoatMoments
{
    [Moment]
    public static void WholeRace(Playtest game)
    {
        game.EnterMenu();
        game.EnterRiver();
        game.Check(game.SeesAlert(RtAlertInfo.NoConnection), "the empty river says why");
        game.Picture("offline");

        game.GoOnline();
        game.Give("20091x25 20092x3 20093x2 20094x1");
        game.FormCrew();
        game.OpenRace();
        game.Picture("boarding");
        game.Click("join_btn");
        game.Click("encourage_btn");
        game.Click("tips_btn");
        game.Picture("rules");
        game.Press(Key.Escape);

        game.RowTo(50);
        game.Film("rowing", seconds: 2);
        game.Click("item_2");
        game.Click("item_4");
        game.Click("item_3");
        game.Click("wu_btn");
        game.Click("item_1");
        game.Click("volley");
        game.Click("wei_btn");
        game.Await(() => game.Shown<LongBoatDamagePrefabManager>().Count() >= 2);
        game.Picture("throwing", settle: 3);
        game.Press(Key.Escape);

        game.RowToPirate();
        game.Await(() => game.Boats.Riders[0].blow.alpha == 1);
        game.Picture("pirate", settle: 0.2f);
        game.Boats.PlayerFailLongBoat();
        game.Picture("overboard", settle: 5);
        game.Run(5);

        game.RowTo(470);
        game.Check(game.Sees("随邮件送到"), "the finish tells of the prize");
        game.Picture("finish", settle: 1.5f);
    }
}
