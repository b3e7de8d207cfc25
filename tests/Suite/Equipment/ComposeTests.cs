/*
 * Plays the furnace panel through taps, typed numbers and keys, and calls Furnace directly where
 * the panel adds nothing. A test stocks the player, opens the panel with "decompose_btn", acts,
 * and then compares what is held afterwards. Panel and Furnace both work on the state of the one
 * running game, so a direct call and a tap draw on the same stock. The other modes sit behind
 * "change_btn" and need level 5, so tests that use them through the panel raise the level first.
 */
namespace Halvex.Tests;

public class ComposeTests : GearTest
{
    ComposeManager Panel => game.Manager.Menu.composeManager;
    /// <summary>
    /// Each access builds a new Furnace, so whatever has to last between two calls must live in the
    /// holdings.
    /// </summary>
    Furnace Furnace => new(game.Manager.Holdings);

    /// <summary>
    /// Each hammered iron yields 5 of 31092 and 500 silver, and the hoe melts into one iron. Typing
    /// 7 therefore leaves 9 - 7 + 1 = 3 iron, 35 of 31092 and 3500 silver. Typing more than is
    /// held, or a negative number, refuses the whole job, so the hoe survives too.
    /// </summary>
    [Theory]
    [InlineData("7", "20090x3 31092x35 20001x3500", 0)]     // with that of the hoe
    [InlineData("10", "20090x9 31092x0 20001x0", 1)]
    [InlineData("", "20090x10 31092x0 20001x0", 0)]         // nothing to hammer
    [InlineData("-3", "20090x9 31092x0 20001x0", 1)]
    public void Chosen_pieces_melt_only_with_a_success(string typed, string held, int piecesLeft)
    {
        game.Give($"{Iron}x9");
        game.GivePiece(Hoe);
        game.EnterByDrawer("decompose_btn");
        game.TapCell(Hoe);
        Panel.bench.UseItemNum.text = typed;
        Tap("sublimation_btn");
        if (game.Sees("打回原料"))
            Tap("confirm_btn");

        Holds(held);
        // The second value ties the alert to the outcome: NoItem has to show exactly when the
        // piece was left.
        Assert.Equal((piecesLeft, piecesLeft == 1), (Store.GetEquipList().Count, game.SeesAlert(RtAlertInfo.NoItem)));
    }

    [Fact]
    public void Enter_alone_hammers_no_iron()
    {
        game.Give($"{Iron}x9");
        game.EnterByDrawer("decompose_btn");
        game.Press(Key.Enter);
        Assert.True(game.Sees("炉里还空着"));
        game.Press(Key.Escape);

        Tap("add_btn");
        for (var press = 0; press < 4; press++)
        {
            game.Run(0.4f);
            game.Press(Key.Enter);
        }
        Holds($"{Iron}x9");
    }

    [Fact]
    public void Without_iron_a_piece_brings_the_first()
    {
        game.GivePiece(Hoe);
        game.EnterByDrawer("decompose_btn");
        Tap("sublimation_btn");
        Assert.True(game.Sees("炉里还空着"));
        game.Press(Key.Escape);

        game.TapCell(Hoe);
        Tap("sublimation_btn");
        Holds($"{Iron}x1 31092x0 {Silver}x0");
        Assert.Empty(Store.GetEquipList());
    }

    [Fact]
    public void The_silver_cannot_overflow()
    {
        // At 500 silver for each iron this would come to 450,000,000,000, far beyond int. The job
        // must still succeed, with the silver stopping at int.MaxValue.
        game.Give($"{Iron}x900000000 {Silver}x5");

        Assert.Null(Furnace.DecomposeEquiplist(900_000_000));
        Holds($"{Silver}x{int.MaxValue}");
    }

    [Fact]
    public void A_forged_piece_melts_only_when_the_player_agrees()
    {
        game.Give($"{Iron}x2");
        game.GivePiece(Sword, piece => piece with { exp = 1 });
        game.GivePiece(Axe);
        game.GivePiece(53001);
        game.EnterByDrawer("decompose_btn");
        // The automatic choice takes just one of the three pieces, the hoe; the sword has to be
        // tapped by hand.
        Tap("auto_btn", "quality_4", "confirm_btn");
        Assert.Equal("1/9999", Panel.EquipLimitCount.text);

        game.TapCell(Sword);
        Tap("sublimation_btn");
        // Escape at the question must leave all three pieces, and the choice must survive it,
        // because the next tap melts the same two without choosing again.
        game.Press(Key.Escape);
        Assert.Equal(3, Store.GetEquipList().Count);

        Tap("sublimation_btn", "confirm_btn");
        // The hoe gives 1 iron and the sword 4, which with the 2 in stock makes 7.
        Assert.Equal((Axe, 7), (Store.GetEquipList().Single().id, game.Held(Iron)));
    }

    [Fact]
    public void The_other_modes_open_at_level_5_with_nothing_chosen()
    {
        game.GivePiece(Sword);
        game.EnterByDrawer("decompose_btn");
        game.TapCell(Sword);
        Tap("change_btn");
        Assert.True(game.Sees("需要等级达到5级"));

        game.Press(Key.Escape);
        game.ReachLevel(5);
        Tap("change_btn");
        Assert.Equal(("炼器", "0/9999"), (Panel.TitleName.text, Panel.EquipLimitCount.text));
    }

    /// <summary>
    /// One iron is worth 20 experience. From 250, the missing 50 take three iron, and the surplus
    /// of 10 is kept, hence 310. Two iron are too few, so nothing is spent.
    /// </summary>
    [Theory]
    [InlineData(250, 3, 310, 11, null)]                         // 50 are missing
    [InlineData(250, 2, 250, 10, RtAlertInfo.NoItem)]
    [InlineData(243070, 999, 243070, 100, RtAlertInfo.LevelLimit)]
    public void Sublimation_takes_the_iron_for_one_level(int exp, int iron, int expAfter, int level, RtAlertInfo? refusal)
    {
        game.Manager.Collections.Sublimation.Reach(game.Manager.Menu.GetLevel(exp, MainUIManager.ExpType.Hero), exp);
        game.Give($"{Iron}x{iron}");

        Assert.Equal(refusal, Furnace.SublimationEquiplist());
        // The saved document is compared as text, so the names, the order and the spacing of its
        // fields all matter here.
        Assert.Equal($$"""{"idx":0,"type":0,"lv":{{level}},"exp":{{expAfter}}}""", game.Saved.GetString("composelist"));
        Assert.Equal(refusal == null ? 0 : iron, game.Held(Iron));
    }

    /// <summary>
    /// Four of 20111 and 500 silver make one 20112; one 20114, 40 of 20061 and 10000 silver make
    /// one 20115. Nine of 20111 thus give two and leave one. When both material and silver are
    /// short, the refusal is NoItem. A null result means that the stock must be unchanged.
    /// </summary>
    [Theory]
    [InlineData("20111x9 20001x9999", "20111x1 20112x2 20001x8999", null)]
    [InlineData("20111x9 30016x8 20001x700", "20111x5 20112x1 30016x8 20001x200", null)]    // the first takes the silver
    [InlineData("20114x1 20061x40 20001x10000", "20114x0 20061x0 20115x1 20001x0", null)]
    [InlineData("20114x2 20061x79 20001x20000", "20114x1 20061x39 20115x1 20001x10000", null)]  // the fire is enough for one
    [InlineData("20111x4 20114x1 20061x39 20001x99999", "20111x0 20112x1 20114x1 20061x39 20001x99499", null)]
    [InlineData("20111x4 20001x499", null, RtAlertInfo.NoSilver)]
    [InlineData("20111x3 20001x499", null, RtAlertInfo.NoItem)]
    [InlineData("20114x1 20061x39 20001x0", null, RtAlertInfo.NoItem)]
    public void Elevation_raises_as_much_as_it_can(string stock, string? after, RtAlertInfo? refusal)
    {
        game.Give(stock);
        game.ReachLevel(5);
        game.EnterByDrawer("decompose_btn");
        Tap("change_btn");
        Panel.ComposeDropdown.value = 1;
        Tap("sublimation_btn");
        Assert.True(game.Sees("炉里还空着"));
        game.Press(Key.Escape);
        Tap("auto_btn", "confirm_btn");

        if (refusal != null)
            Told(refusal.Value);
        Holds(after ?? stock);
    }

    [Fact]
    public void A_pad_sets_the_number()
    {
        game.Give($"{Iron}x20");
        game.EnterByDrawer("decompose_btn");
        game.Run(0.3f);
        // The limit of 30 steps lets the test fail at the assertion, instead of looping forever,
        // if the focus never reaches the button.
        for (var step = 0; step < 30 && World.Input.Focus?.name != "add_btn10"; step++)
            game.PressOnPad(Key.Tab);
        game.PressOnPad(Key.Enter);

        Assert.Equal(10, Panel.bench.Iron);
    }
}
