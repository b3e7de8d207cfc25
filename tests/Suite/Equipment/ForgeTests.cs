/*
 * Checks the four jobs of the forge: strengthening, breaking the level cap, recasting to another
 * model and enchanting. Rules and prices are tested on Smith directly, and the order of taps,
 * questions and refusals through the forge's tabs. Recasting and enchanting have two stages: a
 * draw is paid at once, but the piece changes only when the result is confirmed. Leaving in
 * between loses the draw and not the piece, so many tests compare both the stock and the piece.
 */
namespace Halvex.Tests;

public class ForgeTests : GearTest
{
    const int FinestScroll = 30068, Tin = 31091;

    /// <summary>
    /// Each access builds a new Smith, so a count read after a draw has to come from the holdings
    /// and not from the object that drew.
    /// </summary>
    Smith Smith => new(game.Manager.Holdings);

    /// <summary>
    /// A lump of 30015 is worth 100 experience and costs 600 silver, and the cap lies at 1438.
    /// Fourteen lumps reach only 1400, so fifteen are taken for 9000 silver and the surplus of 62
    /// is lost. At the cap the plan is empty and free.
    /// </summary>
    [Theory]
    [InlineData(0, "30015x20", "30015x15", 9000, 10, 1438)]         // less than one lump is lost
    [InlineData(0, "30014x2 30015x1", "30014x2 30015x1", 5400, 9, 900)]
    [InlineData(1048, "30015x1", "30015x1", 600, 9, 1148)]          // exactly a level's total is still that level
    [InlineData(0, "30011x1 30013x1", "30013x1", 9000, 10, 1438)]   // what isn't needed has no cell
    [InlineData(1438, "30015x9", "", 0, 10, 1438)]
    public void Strengthening_fills_up_to_the_cap(int exp, string stock, string materials, int silver, int level, int expAfter)
    {
        game.Give(stock);

        var plan = Smith.Levels.Plan(game.Piece(game.GivePiece(Sword, piece => piece with { exp = exp })));

        Assert.Equal((materials, silver, level, expAfter), (plan.needitemlist.AsText(), plan.Silver, plan.Result.level, plan.Result.exp));
    }

    [Fact]
    public void The_rest_of_a_large_bar_comes_back_and_costs_no_wage()
    {
        // Only 438 are missing up to the cap, much less than the bar holds. The remainder returns
        // in smaller sizes, and 4600 silver is paid for the part that was used.
        var sword = game.GivePiece(Sword, piece => piece with { exp = 1000 });
        game.Give($"30012x1 {Silver}x40000");

        Assert.Null(Smith.Strengthen(Smith.Levels.Plan(game.Piece(sword))));

        Assert.Equal(1438, game.Piece(sword).exp);
        Holds($"30012x0 30013x3 30014x2 30015x3 {Silver}x35400");
    }

    [Fact]
    public void Strengthening_takes_all_of_its_price_or_nothing()
    {
        var sword = game.GivePiece(Sword);
        game.OpenForge(sword);
        Tap("strengthen_btn");
        Told(RtAlertInfo.NoItem);

        // Where there is iron, the first press lays it in and the next one pays.
        game.Give($"30015x20 {Silver}x8999");
        Tap("strengthen_btn");
        Assert.True(game.Sees("强化需要花费9000银币"));
        game.Run(0.5f);
        Tap("strengthen_btn");
        Told(RtAlertInfo.NoSilver);
        Holds($"30015x20 {Silver}x8999");

        // Adds to the 8999 already held, which makes exactly the price of 9000.
        game.Give($"{Silver}x1");
        Tap("strengthen_btn");
        Holds($"30015x5 {Silver}x0");
        Assert.Equal(10, game.Piece(sword).level);
        game.Run(0.5f);
        // At level 10 the piece is at its cap, so no more material can be laid in.
        Assert.False(game.CanClick("fastadd_btn"));
    }

    /// <summary>
    /// Level 19 is refused even with the full price in hand. At level 20 a single missing 31091 or
    /// silver coin refuses the break, and nothing of the rest may be taken.
    /// </summary>
    [Theory]
    [InlineData(19, "20111x1 31092x50 31091x5 20001x5000", RtAlertInfo.EquipNoBrokenLV)]
    [InlineData(20, "20111x1 31092x50 31091x4 20001x5000", RtAlertInfo.NoItem)]
    [InlineData(20, "20111x1 31092x50 31091x5 20001x4999", RtAlertInfo.NoItem)]
    [InlineData(20, "20111x1 31092x50 31091x5 20001x5000", null)]
    public void A_break_needs_the_cap_and_the_whole_price(int level, string stock, RtAlertInfo? refusal)
    {
        var sword = game.GivePiece(Sword, piece => piece with { star = 2, level = level, levelmax = 20, enchantid = 4 });
        game.Give(stock);
        game.OpenForge(sword, "break_btn");
        // The tab already shows the piece with its third star, before anything has been paid.
        Assert.True(game.Find<ForgeBreakManager>().brokemequip._aitem is EquipTemplate after && after.GetItemInfo() is { id: Sword, star: 3 });
        Assert.Equal(refusal, Smith.Break(game.Piece(sword)));

        Holds(refusal != null ? stock : "20111x0 31092x0 31091x0 20001x0");
        var (worked, star) = (game.Piece(sword), refusal != null ? 2 : 3);
        // The cap is ten levels for each star, so it grows from 20 to 30 while level and
        // enchantment stay.
        Assert.Equal((star, 10 * star, level, 4), (worked.star, worked.levelMax, worked.level, worked.enchantid));
    }

    [Fact]
    public void A_replacement_only_changes_what_the_first_cell_shows()
    {
        game.GivePiece(Sword);
        game.OpenForge(game.GivePiece(Sword), "break_btn");
        var tab = game.Find<ForgeBreakManager>();
        tab.OnSelectAddClick();
        game.TapCell(Sword);

        // The cell shows the chosen sword, but the price behind it still names 20111.
        Assert.Equal((Sword, 20111), (tab.cells[0].cell.Itemid, tab.cells[0].tag.Price.Item));
        game.Click(tab.cells[1].cell.Select);
        Assert.True(game.Sees(Tables.getAItemInfo(tab.cells[1].cell.Itemid).GetItemDesc()));
    }

    [Fact]
    public void A_new_model_keeps_all_that_was_worked_in_and_is_lost_with_the_tab()
    {
        var sword = game.GivePiece(50234,
            piece => piece with { star = 2, level = 11, levelmax = 20, exp = 1500, enchantid = 2, enchanttype1 = 2, enchantvalue1 = 9 });
        Store.EquipUp(50234, sword, Companion);
        var before = game.Piece(sword);
        game.Give($"{Iron}x47");
        game.OpenForge(sword, "chose_btn");

        // The first tap pays for a draw, and changing tabs throws it away. On return there is
        // nothing to confirm.
        Insist("chose_btn", "break_btn", "chose_btn");
        Assert.False(game.CanClick("confirm_btn"));
        // A draw costs 16 iron. Two draws leave 15 of the 47, so the third is refused, and the
        // second result must remain ready to confirm.
        Insist("chose_btn", "chose_btn");
        Told(RtAlertInfo.NoItem);
        var shown = game.Find<ForgeSelectManager>().comparison.ChangeValuesPlane.Name!.text;
        Tap("confirm_btn");

        var after = Store.GetPlayerEquipAItem(sword)!;
        Assert.Equal((shown, 15), (after.GetItemName(), game.Held(Iron)));
        // Comparing the whole record with only the model replaced also catches a lost wearer,
        // level or enchantment.
        Assert.Equal(new EquipTemplate(before).GetPlayerEquipItemInfo() with { itemid = after.GetItemID() }, after.GetPlayerEquipItemInfo());
    }

    [Fact]
    public void A_piece_that_was_recast_as_a_plain_model_does_not_melt()
    {
        var (untouched, recast) = (game.GivePiece(Hoe), game.GivePiece(Hoe));
        // The recast hoe has no experience and no enchantment, so on the next start it would melt
        // like the untouched one if the recast left no mark.
        Smith.EnahantEquipSave(Smith.Recast(game.Piece(recast), Hoe + 1));

        game.StartAgain();

        Assert.Equal((false, Hoe + 1), (Store.CheckEquipIdx(untouched), game.Piece(recast).id));
    }

    /// <summary>
    /// The count rises by one with each draw of the finest scroll. At 49 the next draw is the best
    /// one and sets the count back to 0; another scroll leaves it at 49.
    /// </summary>
    [Theory]
    [InlineData(30055, 49, 49, false)]      // quality 3 doesn't count
    [InlineData(FinestScroll, 0, 1, false)]
    [InlineData(FinestScroll, 49, 0, true)]
    public void The_fiftieth_fine_draw_is_the_best(int scroll, int before, int after, bool best)
    {
        game.Saved.SetInt("EnchanentMinimum", before);
        game.Give($"{scroll}x1 {Silver}x99999");

        Smith.DrawLines(game.Piece(game.GivePiece(Sword)), scroll, new bool[3], out var lines);

        // The best value is the smaller of the row's maximum and the cap for that type, so a
        // capped line counts as highest too.
        var highest = lines.All(line => line.IsKnown && line.Value == Math.Min(
            Tables.getEnchantBaseInfo(48 + line.Type).valuemax, EnchantDraw.GetMaxValue(Tables, 3, line.Type)));
        Assert.Equal((after, best), (Smith._enchentmax, highest));
    }

    [Fact]
    public void High_enchanting_charges_what_it_shows_and_keeps_only_a_fresh_draw()
    {
        var sword = game.GivePiece(Sword,
            piece => piece with { level = 7, enchantid = 9, enchanttype1 = 2, enchantvalue1 = 3, enchanttype2 = 3, enchantvalue2 = 4 });
        game.Give($"{FinestScroll}x3 {Tin}x20 {Silver}x70000");
        ChooseScroll(sword);

        // The third lock must not hold, since with all three lines locked nothing would be left to
        // draw.
        Tap("enchanthigh_btn", "lock_1", "lock_2", "lock_3");
        Assert.Equal((false, false), (game.CanClick("enchantsave_btn"), game.Find<EnchantPlaneManager>().Locks[2].isOn));
        // With two lines locked a draw costs one scroll, 15 tin and 30000 silver. The second is
        // refused because only 5 tin are left, and the first result can still be saved.
        Insist("enchantagain_btn", "enchantagain_btn");
        Told(RtAlertInfo.NoItem);
        Holds($"{FinestScroll}x2 {Tin}x5 {Silver}x40000");

        Tap("enchantsave_btn");
        // The locked lines keep 3 and 4. The new third type is above 3 because types 2 and 3 are
        // already taken.
        Assert.True(game.Piece(sword) is { level: 7, enchantid: 1, enchantquality: 4, enchantvalue1: 3, enchantvalue2: 4, enchanttype3: > 3 });

        Insist("enchant_btn", "enchantplane_bg", "enchanthigh_btn");
        Assert.False(game.CanClick("enchantsave_btn"));
    }

    [Fact]
    public void A_double_click_pays_for_one_draw_and_leaves_it_in_sight()
    {
        game.Give($"{FinestScroll}x4 {Iron}x32 {Silver}x120000");
        ChooseScroll(game.GivePiece(Sword));

        game.DoubleClick("enchant_btn");
        game.DoubleClick("enchantagain_btn");
        Tap("confirm_btn");
        game.DoubleClick("enchantsave_btn");
        Tap("chose_btn");
        game.DoubleClick("chose_btn");

        // Two enchant draws at 30000 silver and one recast at 16 iron are paid. A second click
        // that got through would show as a missing scroll, iron or silver, or would lose the
        // result.
        Holds($"{FinestScroll}x2 {Iron}x16 {Silver}x60000");
    }

    [Fact]
    public void Enter_keeps_the_better_lines_and_Escape_asks_before_they_go()
    {
        var sword = game.GivePiece(Sword);
        game.Give($"{FinestScroll}x2 {Silver}x60000");
        ChooseScroll(sword);
        // Enter draws, Escape brings up the question, Enter returns to the lines and the last
        // Enter keeps them. The check before each key shows that none of the earlier ones wrote to
        // the piece, and the stock shows that only one draw was paid.
        foreach (var key in new[] { Key.Enter, Key.Escape, Key.Enter, Key.Enter })
        {
            Assert.Equal(0, game.Piece(sword).enchantid);
            game.Press(key);
            game.Run(0.4f);
        }
        Assert.Equal(1, game.Piece(sword).enchantid);
        Holds($"{FinestScroll}x1 {Silver}x30000");
    }

    [Theory]
    [InlineData(30016, 1, 30, true, false)]      // more life, in the same set
    [InlineData(30020, 1, 30, false, true)]      // the wearer's pair is worth more than that
    [InlineData(30020, 2, 99, true, false)]
    [InlineData(30016, 1, 8, false, false)]
    public void Lines_are_judged_by_what_the_wearer_gains_and_loses(int scroll, int type, int value, bool gains, bool loses)
    {
        var (helmet, sword) = (game.GivePiece(51001, Sunny), game.GivePiece(Sword, Sunny));
        Store.EquipUp(51001, helmet, Companion);
        Store.EquipUp(Sword, sword, Companion);

        // Both pieces wear the same set, so a scroll of another set breaks the pair. A value of 30
        // instead of 8 doesn't make up for that, but 99 of type 2 does. The same set with the same
        // value is neither gain nor loss.
        var change = Smith.Weigh(sword, scroll, [new(type, value), default, default]);

        Assert.Equal((gains, loses), (change.Gains, change.Loses));

        static PlayerEquipItemInfo Sunny(PlayerEquipItemInfo piece) => piece with { enchantid = 1, enchanttype1 = 1, enchantvalue1 = 8 };
    }

    [Theory]
    [InlineData(Sword, true, false)]    // more attack, and the same skill in full
    [InlineData(53008, true, true)]     // more attack, but another skill
    [InlineData(Hoe, false, true)]
    public void So_is_another_model(int model, bool gains, bool loses)
    {
        // At level 10 the skill is awake, so exchanging it counts in the comparison.
        var change = Smith.Weigh(game.GivePiece(Axe, piece => piece with { level = 10 }), model);

        Assert.Equal((gains, loses), (change.Gains, change.Loses));
    }

    [Fact]
    public void Without_a_scroll_or_with_its_last_one_burnt_the_others_are_offered()
    {
        game.Give($"{FinestScroll}x1 30016x1 {Silver}x60000");
        game.OpenForge(game.GivePiece(Sword), "enchant_btn");
        // With no scroll chosen this tap opens the list. The same button then burns the only fine
        // scroll, and after closing the result it must offer the list again.
        Tap("enchant_btn");
        game.TapCell(FinestScroll);
        Insist("enchant_btn", "enchantplane_bg", "enchant_btn");
        Assert.Contains(game.Shown<EnchantPrefabInfo>(), cell => cell.Itemid == 30016);
    }

    [Fact]
    public void After_a_kill_an_unconfirmed_draw_is_paid_counted_and_gone()
    {
        var sword = game.GivePiece(Sword);
        Store.EquipUp(Sword, sword, Companion);
        game.Give($"{FinestScroll}x1 {Silver}x30000");
        ChooseScroll(sword);
        Tap("enchant_btn");

        // Restarts with the draw still unconfirmed. Price and count must already be saved, or a
        // restart would give the scroll back.
        game.Restart();
        game.EnterTitle();

        Holds($"{FinestScroll}x0 {Silver}x0");
        Assert.Equal((1, Sword, 0), (Smith._enchentmax, game.Piece(sword).id, game.Piece(sword).enchantid));
    }

    [Fact]
    public void The_filter_lists_the_scrolls_of_one_set()
    {
        game.Give("30016x1 30018x1 30031x1");
        game.OpenForge(game.GivePiece(Sword), "enchant_btn");
        Tap("enchantselect_btn");
        var picker = game.Manager.Menu.forgeManager.picker;

        picker.EnchantDropdown.value = 3;

        // Cells that are filtered out stay among the children and are only inactive, so they have
        // to be skipped here.
        Assert.Equal([30031, 30018], picker.SelectConent.sceneObject.Children.Where(it => it.active).Select(it => it.Get<EnchantPrefabInfo>().Itemid));
    }

    /// <summary>
    /// The scroll must already be held, because its cell is tapped in the list.
    /// </summary>
    void ChooseScroll(int piece)
    {
        game.OpenForge(piece, "enchant_btn");
        Tap("enchantselect_btn");
        game.TapCell(FinestScroll);
    }
}
