namespace Halvex.Tests;

/// <summary>渡天劫, from the choice of a level to both of its ends.</summary>
public static class WheelMoments
{
    [Moment]
    public static void FirstRun(Playtest game)
    {
        game.EnterMenu();
        game.OpenWheel();
        game.Check(game.Sees("首日任务"), "a player without tallies reads where to get them");
        game.Picture("no-tallies");
        game.Press(Key.Escape, Key.Escape);

        game.Give("20096x2");
        var run = game.BeginRun();
        game.Check(game.Wheel.spin.alpha < 1, "with too few fields armed, the spin stands back");
        game.Picture("ready");
        game.Click("select_btn");
        game.Press(Key.One, Key.Two, Key.Four, Key.Six, Key.Seven, Key.Right, Key.Right, Key.Right);
        game.Picture("arming");
        game.Press(Key.Down, Key.Enter);
        game.Run(1.1f);

        game.SpinOnto(thunder: false);
        game.Film("safe", seconds: 2);
        game.AwaitSpin();
        game.SpinOnto(thunder: false);
        game.Picture("level-up", settle: 2.5f);
        game.AwaitSpin();
        game.SpinOnto(thunder: true);
        game.Film("struck", seconds: 2);
        while (!run.IsWon)
        {
            game.AwaitSpin();
            game.SpinOnto(thunder: false);
        }
        game.AwaitSpin();
        game.Check(game.Sees($"银币 +{2 * run.Bag.roulettegold}"), "the silver is shown");
        game.Picture("won");
    }

    [Moment]
    public static void RichRun(Playtest game)
    {
        game.EnterMenu();
        game.Give("20096x10");
        var run = game.BeginRun(3009);
        (run.Bag.roulettegold, run.roulettetalentpoint, run.rouletteturn, run.roulettehpmax, run.roulettempmax) = (123_456, 20, 6, 564, 234);
        run.Bag.listbag.AddRange(Enumerable.Range(4022, 19));
        Array.ForEach([4033, 4031, 4035, 4032, 4036], run.Bag.Wear);
        foreach (var talent in game.Manager.gamedata.getRouleteTalentInfoList().Where(talent => talent.posy < 3))
            run.Learn(talent.id);

        game.Click("talent_btn");
        game.Click(game.Shown<RouletteTalentPrefabManager>().ElementAt(3).Icon.Select);
        game.Picture("talents");
        game.Click(game.Shown<RouletteTalentPrefabManager>().ElementAt(2).Icon.Select);
        game.Picture("spell");
        game.Press(Key.Escape);
        game.Click("bag_btn");
        game.Picture("bag");
        game.Press(Key.Escape);

        game.Arm(7);
        run.roulettehp = 1;
        game.SpinOnto(thunder: true);
        run.Refill();
        game.Press(Key.Three, Key.Four, Key.Two);
        game.Picture("skills", settle: 0.3f);
        game.AwaitSpin();
        game.Film("doll", seconds: 2);
        while (!game.Wheel.RouletteResult.active)
        {
            game.Arm(7);
            game.SpinOnto(thunder: true);
            game.AwaitSpin();
        }
        game.Picture("revive");
    }
}
