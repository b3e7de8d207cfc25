namespace Halvex.Tests;

/// <summary>What makes the next run stronger: research and talents.</summary>
public sealed class GrowthScenarios : IDisposable
{
    const int FirstCard = 21013;

    readonly Playtest game = new();

    public GrowthScenarios() => game.EnterMenu();

    TalentStore Talents => game.Manager.Collections.Talents;
    int Tickets => game.Manager.Items.GetPlayerItemCount(ItemConfig.TalentTicket);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Research_and_an_equipped_talent_outlast_a_restart_and_come_along()
    {
        game.StartRun();
        var life = game.Battle.TowerHpMax;
        game.QuitRun();
        game.GoHome();

        game.Manager.Role.AddGold(game.Manager.gamedata.GoldPrice(0));
        foreach (var button in (string[])["build_btn", "tower_btn", "levelup_btn", "close_btn"])
            game.Click(button);
        OpenFirstCard();
        game.Click("equip_btn");

        game.Restart();
        game.EnterMenu();
        game.StartRun();
        Assert.Equal((life + game.Manager.gamedata.getArrowInfo(7).addvalue, 1, 0), (game.Battle.TowerHpMax, game.Hand.LevelOf(FirstCard), game.Manager.Role.gold));
    }

    [Theory]
    [InlineData("arrow_btn")]
    [InlineData("tower_btn")]
    [InlineData("luck_btn")]
    public void Whoever_clicks_on_where_he_has_learnt_something_buys_nothing(string tab)
    {
        game.Manager.Role.AddGold(1000);
        game.Click("build_btn");
        game.Click(tab);
        while (game.CanClick("unlock_btn"))
        {
            World.Input.MoveTo(game.Named("unlock_btn").WorldRect.At(new(0.97f, 0.5f)));
            for (var click = 0; click < 3; click++)
            {
                World.Input.Press();
                World.Input.Release();
                game.Run(0.2f);
            }
        }
        Assert.Equal(1000, game.Manager.Role.gold);
    }

    [Fact]
    public void Ten_tickets_are_given_once_and_a_draw_needs_all_of_its_own()
    {
        OpenFirstCard();
        game.Press(Key.Escape, Key.Escape);
        game.Click("talent_btn");
        game.Click("lottery10_btn");
        Assert.Equal((9, 1, true), (Tickets, Talents.OwnedCount, game.SeesAlert(RtAlertInfo.NoTalentTicket)));
    }

    // The second level takes 10 pieces; the third 20, and 10 diamonds.
    [Theory]
    [InlineData(9, 99, 1, 9, 99)]
    [InlineData(30, 9, 2, 20, 9)]
    [InlineData(31, 10, 3, 1, 0)]
    [InlineData(9000, 9000, 10, 8010, 8330)]
    public void A_card_rises_as_far_as_pieces_and_diamonds_go(int pieces, int diamonds, int level, int piecesLeft, int diamondsLeft)
    {
        var piece = game.Manager.gamedata.getArrowSkillCardInfo(FirstCard).brokenid;
        game.Manager.Items.AddItem(piece, pieces);
        game.Manager.Role.diamond = diamonds;
        OpenFirstCard();
        for (var clicks = 0; game.CanClick("levelup_btn") && clicks < 20; clicks++)
            game.Decide("levelup_btn");

        Assert.Equal((level, piecesLeft), (Talents.getPlayerArrowSkillCardInfo(FirstCard).level, game.Manager.Items.GetPlayerItemCount(piece)));
        Assert.Equal((diamondsLeft, level == 2), (game.Manager.Role.diamond, game.SeesAlert(RtAlertInfo.NoJewel)));
    }

    [Fact]
    public void The_doors_show_a_dot_while_something_can_be_drawn_or_raised()
    {
        var menu = game.Manager.Menu;
        OpenFirstCard();
        game.Press(Key.Escape, Key.Escape);
        game.Manager.Holdings.Take(new(ItemConfig.TalentTicket, game.Held(ItemConfig.TalentTicket)));
        game.Frame();
        Assert.Equal((false, false), (menu.Dot("build_btn").IsLit, menu.Dot("talent_btn").IsLit));

        game.Manager.Role.AddGold(game.Manager.gamedata.GoldPrice(0));
        game.Manager.Items.AddItem(game.Manager.gamedata.getArrowSkillCardInfo(FirstCard).brokenid, 10);
        game.Frame();
        Assert.Equal((true, true), (menu.Dot("build_btn").IsLit, menu.Dot("talent_btn").IsLit));
    }

    [Fact]
    public void The_slots_open_one_by_one()
    {
        game.Click("talent_btn");
        for (var slot = 2; slot <= TalentStore.playercardmax; slot++)
        {
            Assert.False(game.CanClick($"slot_{slot + 1}"));
            game.Click($"slot_{slot}");
            game.Click("confirm_btn");
            Assert.True(game.Sees($"当前装备天赋0/{slot}"));
        }
        game.Click("slot_6");
        Assert.False(game.CanClick("confirm_btn"));
    }

    void OpenFirstCard()
    {
        game.Click("talent_btn");
        game.Click("lottery1_btn");
        game.Press(Key.Enter);      // turns the card over
        game.Click("confirm_btn");
        TalentMoments.Open(game, FirstCard);
    }
}
