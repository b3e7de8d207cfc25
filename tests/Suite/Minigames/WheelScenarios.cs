/*
 * Plays the wheel on its screen, by mouse, keys and pad, and compares what the player sees with
 * the state of the run behind it. The constructor enters the menu, gives the items and begins a
 * run, which the tests share with the game through the run field. The result of a spin is in the
 * run at once, while the screen shows it only when the wheel stands, so tests look at both before
 * and after game.AwaitSpin. Die prepares a deadly spin without waiting for it.
 */
namespace Halvex.Tests;

public sealed class WheelScenarios : IDisposable
{
    readonly Playtest game = new();
    readonly RouletteRun run;

    public WheelScenarios()
    {
        game.EnterMenu();
        game.Give("20096x3");
        run = game.BeginRun();
    }

    bool IsOpen => game.Wheel.sceneObject.active;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Eight wedges of 45 degrees, each centred on its direction: 21 is still within 22.5 of the
    /// top and hits field 0, 24 is past it and hits field 1, and 200 / 45 = 4.4 rounds to field 4.
    /// </summary>
    [Theory]
    [InlineData(21, 250, 0)]
    [InlineData(24, 250, 1)]
    [InlineData(-24, 100, 7)]
    [InlineData(200, 180, 4)]
    public void A_click_hits_the_wedge_under_the_pointer(float degrees, float radius, int field)
    {
        game.Click("select_btn");
        game.Run(0.3f);
        // The sine goes to X and the cosine to Y, so the angle starts at the top and grows
        // clockwise.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var point = game.Wheel.rouletteSelectManager.SelectBg.worldPosition + radius * new Vector2(sin, cos);
        // A drag of one frame that ends where it began is a press and a release on the spot.
        game.Drag(point, point, frames: 1);
        Assert.Equal([field], run.selectlist);
    }

    [Fact]
    public void A_pad_arms_the_wheel_and_nothing_spins_until_it_has_turned_away()
    {
        game.PressOnPad(Key.Enter);
        Assert.True(game.Sees("细雨劫需要至少选择2条大道"));
        game.PressOnPad(Key.Escape, Key.Q, Key.Enter, Key.Left, Key.Enter, Key.Down, Key.Enter, Key.Enter, Key.Space);
        Assert.Equal([0, 7], run.selectlist);
        // The last presses come while the wheel is still turning away: the pointer has no place
        // yet, which -1 stands for, and no spin may start.
        Assert.Equal((0, -1), (run.Spins, run.rouletteidx));

        game.Run(1);
        game.PressOnPad(Key.Enter, Key.Enter);
        // The second press must not start a second spin.
        Assert.Equal(1, run.Spins);
    }

    [Fact]
    public void A_held_Enter_stops_at_a_death_and_the_second_pays_nothing()
    {
        var silver = game.Manager.Role.silver;
        Die();
        // Holding the key must not spin past a death or choose anything in the question that
        // follows it.
        for (var frame = 0; frame < 200; frame++)
            game.Press(Key.Enter);
        Assert.Equal(1, run.Spins);

        game.Click("adrestart_btn");
        Assert.Equal(100, run.roulettehp);
        Die();
        game.AwaitSpin();
        Assert.True(game.SeesAlert(RtAlertInfo.RouletteHpZero));
        // The restart was used after the first death. The second one ends the run, closes the
        // wheel and leaves the silver as it was.
        Assert.Equal((false, silver), (IsOpen, game.Manager.Role.silver));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_wheel_tells_nothing_before_it_stands_and_a_tap_stops_it(bool isTapped)
    {
        game.Arm(3);
        game.SpinOnto(thunder: true);
        game.Run(0.5f);
        // The strike has already cost the run 24 life, but the labels still show the old figure,
        // so nothing gives the result away.
        Assert.Equal((76, true, false), (run.roulettehp, game.Sees("生命 100/100"), game.Sees("生命 -24")));

        if (isTapped)
            game.Press(Key.Enter);
        else
            game.Run(0.7f);
        Assert.True(game.Sees("生命 76/100") && game.Sees("生命 -24"));
        game.AwaitSpin();
        // The tap that stopped the wheel has not begun another spin, and one of the three armed
        // lightnings has gone out.
        Assert.Equal((1, 2), (run.Spins, game.Wheel.storm.wheel.armed.Count(lightning => lightning.active)));
    }

    [Fact]
    public void Escape_at_the_last_breath_asks_first()
    {
        Die();
        game.AwaitSpin();
        game.Press(Key.Escape, Key.Escape);
        // After two presses the wheel is still open and the restart still on offer; leaving takes
        // a confirmation.
        Assert.True(IsOpen && game.CanClick("adrestart_btn"));
        game.Press(Key.Escape);
        game.Click("confirm_btn");
        Assert.False(IsOpen);
    }

    [Fact]
    public void Whirled_again_the_wheel_keeps_the_fields_that_the_player_sees()
    {
        game.Arm(7);
        game.SpinOnto(thunder: true);
        game.AwaitSpin();
        game.SpinOnto(thunder: true);
        game.AwaitSpin();
        var seen = game.Wheel.storm.wheel.Fields;
        // Two strikes have disarmed two of the seven fields, and the new whirl must start from
        // these five instead of the first choice.
        Assert.Equal(5, seen.Count);
        game.Click("restart_btn");
        // While the wheel is whirled the pointer has no place, and the spin button stays locked
        // until it gets one.
        Assert.Equal((-1, false), (run.rouletteidx, game.CanClick("roulette_btn")));
        game.Run(1.1f);
        Assert.Equal(seen, run.selectlist);
        Assert.True(run.rouletteidx >= 0 && game.CanClick("roulette_btn"));
    }

    [Fact]
    public void Arming_nothing_keeps_what_was_armed()
    {
        game.Arm(3);
        game.Arm(0);
        // Closing the choice with nothing chosen leaves the earlier one in force.
        Assert.Equal([0, 1, 2], run.selectlist);
        game.Click("select_btn");
        game.Click("wedge_8");
        game.Press(Key.Escape);
        // A new choice replaces the old one instead of adding to it. Wedge names count from 1, so
        // wedge_8 is field 7.
        Assert.Equal([7], run.selectlist);
    }

    [Fact]
    public void A_talent_is_learnt_once_for_its_points()
    {
        var talent = game.Manager.gamedata.getRouleteTalentInfoList()[0];
        // One point more than the price, so that the 1 left over shows that the talent was charged
        // once.
        run.roulettetalentpoint = talent.point + 1;
        game.Click("talent_btn");
        Assert.False(game.CanClick("unlock_btn"));      // nothing is chosen for him
        game.Click(game.Shown<RouletteTalentPrefabManager>().First().Icon.Select);
        game.Click("unlock_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.RouletteTalentUnlock));
        game.Press(Key.Escape);
        Assert.Equal([talent.id], run.playerrouleteTalents);
        Assert.True(game.Sees("天赋点 1") && !game.CanClick("unlock_btn"));
    }

    [Fact]
    public void A_quick_heal_saves_a_life()
    {
        run.AddTalentBuff(5003);
        Die();
        // Pressed while the wheel is still turning: the death counts only when it stands, and a
        // heal before that keeps the run going without a restart.
        game.Press(Key.One);
        game.AwaitSpin();
        Assert.Equal((77, 1, true), (run.roulettehp, run.restart, game.CanClick("roulette_btn")));
    }

    [Fact]
    public void Leaving_waits_for_the_last_spin_and_its_silver_is_saved()
    {
        var silver = game.Manager.Role.silver;
        game.Arm(2);
        (run.roulettefloor, run.Bag.roulettegold) = (8, 96);
        game.SpinOnto(thunder: false);
        Assert.Equal(silver + 300, game.Manager.Role.silver);   // also for him who closes the game now
        // Leaving is put off until the spin under way has ended.
        game.Press(Key.Escape);
        Assert.True(IsOpen);
        game.AwaitSpin();
        game.Press(Key.Enter, Key.Space);
        Assert.True(game.SeesAlert(RtAlertInfo.RouletteSucess), "one tap too many has closed the result");

        game.StartAgain();
        // The role is fetched again after the new start, so the figures below come from what was
        // saved and not from the object used before.
        var role = game.Manager.Role;
        Assert.Equal((silver + 300, 300, 1, 3), (role.silver, role.roulettepoint, role.rouletteturn, game.Held(ItemConfig.HeavenTally)));
    }

    [Fact]
    public void Leaving_asks_first_and_nothing_reaches_the_next_run()
    {
        run.AddTalentBuff(5024);
        game.Arm(3);
        game.SpinOnto(thunder: true);
        game.Press(Key.One, Key.Escape);
        game.AwaitSpin();
        // Both keys were pressed during the spin: the shield was cast, and the wheel is still open
        // with its question.
        Assert.Equal((true, 1), (IsOpen, run.shield));
        game.Click("confirm_btn");
        game.Press(Key.Escape);

        // The run field still points to the finished run, so the new one has to be looked at
        // through the value returned here.
        var next = game.BeginRun();
        Assert.Equal((0, 100, 0, false), (next.shield, next.roulettehp, next.skilllist.Count, game.Wheel.ShieldIcon.active));
        // Nothing has happened in the new run yet, so one press closes it without a question.
        game.Press(Key.Escape);
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_piece_is_bought_worn_taken_off_and_sold_and_the_dot_follows()
    {
        var piece = game.Manager.gamedata.getRouleteEquipInfo(run.Bag.listshop[0]);
        // Exactly the price: the purchase leaves no gold, and what is there at the end comes from
        // the sale alone.
        run.Bag.roulettegold = piece.price;
        game.Click("shop_btn");
        Assert.True(game.Wheel.bagDot.IsLit && !game.CanClick("buy_btn"));
        game.Click("offer_1");
        game.Decide("buy_btn");
        // The gold is spent, and the dot that was lit while the player could pay goes out.
        Assert.False(game.Wheel.bagDot.IsLit);
        game.Click("equip_btn");
        // A piece that is worn can't be sold; it has to be taken off first.
        Assert.False(game.CanClick("sell_btn"));
        game.Press(Key.Escape);

        game.Click(game.Wheel.EquipItems.Single(cell => cell.Equipid == piece.id).sceneObject);
        game.Click("unload_btn");
        game.Decide("sell_btn");
        Assert.Equal((piece.sell, 0, 0), (run.Bag.roulettegold, run.Bag.listbag.Count, run.Bag.equiplist.Count));
    }

    [Fact]
    public void The_career_takes_its_run_from_the_menu_to_the_menu()
    {
        // Leaves the run that the constructor began, since the career finds its own way from the
        // menu.
        game.Press(Key.Escape, Key.Escape);
        new WheelRounds().Take(game);
        Assert.Equal((2, true), (game.Manager.Role.rouletteturn, game.CanClick("fight_btn")));
    }

    void Die()
    {
        game.Arm(2);
        // Set after arming and just before the spin, so that the strike is sure to kill. The wheel
        // is still turning on return; a test that needs the outcome waits for it.
        run.roulettehp = 1;
        game.SpinOnto(thunder: true);
    }
}
