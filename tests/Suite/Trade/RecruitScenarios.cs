namespace Halvex.Tests;

public sealed class RecruitScenarios : IDisposable
{
    const int Ordinary = 1002, Guaranteed = 1003, TenHeroes = 102, TenFromTheFurnace = 104, MaChao = 16, ZhangFei = 5;

    readonly Playtest game = new();

    public RecruitScenarios() => game.EnterMenu();

    HXDataRole Role => game.Manager.Role;
    RecruitManager Hall => game.Manager.Menu.recruitManager;
    RecruitResultManager Result => Hall.recruitResultManager;
    RecruitDraw Draws => new(game.Manager.Holdings);
    int Tickets => game.Held(ItemConfig.RecruitTicket);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 0, 0, "0")]
    [InlineData(1, 0, 3, "1 3")]
    [InlineData(0, 2, 3, "0 2 3")]
    public void Only_the_first_slot_may_be_empty(int first, int second, int last, string slots) =>
        Assert.Equal(slots, string.Join(' ', new LotteryBasicInfo { mainpool1 = first, mainpool2 = second, mainpool10 = last }.GetLotteryPoolList()));

    [Fact]
    public void The_fortieth_is_guaranteed_and_may_lie_on_any_card()
    {
        HashSet<int> places = [];
        for (var draw = 0; draw < 200; draw++)
        {
            Role.lotteryHero = 35;
            var slots = Draws.Recruit(Lottery(TenHeroes));
            Assert.Equal((9, 5, 0), (slots.Count(pool => pool == Ordinary), Role.lotteryHero, Role.lotteryEquip));
            places.Add(slots.IndexOf(Guaranteed));
        }
        Assert.Equal(10, places.Count);
        Assert.DoesNotContain(Guaranteed, Draws.Recruit(Lottery(TenHeroes)));
    }

    [Fact]
    public void Every_thirty_draws_of_any_kind_bring_thanks()
    {
        var thanks = Enumerable.Range(0, 12).Select(draw => Draws.Draw(Lottery(draw % 2 == 0 ? TenHeroes : TenFromTheFurnace)).Bonus?.itemid ?? 0);
        Assert.Equal([0, 0, 20082, 0, 0, 20083, 0, 0, 20084, 0, 0, 20082], thanks.ToList());
        Assert.Equal((6, 2, 1), (game.Held(20082), game.Held(20083), game.Held(20084)));
    }

    [Fact]
    public void A_hero_joins_once_gear_is_melted_and_anything_else_comes_with_its_count()
    {
        int[] drawn = [138, 138, 59002, 30001];
        game.Manager.mainCityManager.rollInfoManager.Init(
            drawn.Select(id => new LotteryMain { mainID = id, subID = id, weight = 1 }),
            drawn.Select(id => new LotterySub { subID = id, itemID = id, itemNum = 7, weight = 1 }));
        var fragments = game.Manager.gamedata.getBrokenInfo(40138).targetcount;

        var prizes = Draws.Draw(new() { mainpool1 = 138, mainpool2 = 138, mainpool3 = 59002, mainpool4 = 30001, minimum = 40 }).Prizes;

        Assert.Equal([(138, 0), (138, fragments), (20090, 40), (30001, 7)], prizes.Select(prize => (prize.Item.GetItemID(), prize.Count)).Order());
        Assert.Single(game.Manager.playermanager.GetPlayerList(), hero => hero.InfoId == 138);
        Assert.Equal((fragments, 40, 7), (game.Held(40138), game.Held(20090), game.Held(30001)));
    }

    [Fact]
    public void Each_card_of_the_furnace_shows_its_own_iron_which_is_saved_before_any_is_turned()
    {
        Begin(tickets: 10);
        Role.lotteryEquip = 30;
        game.Recruit(10, place: 1);
        var amounts = Result.tenlotteryresults.Select(card => int.Parse(card.caption.text)).ToList();
        Assert.False(Result.CheckOpen());

        game.StartAgain();

        Assert.Equal((amounts.Sum(), 0, 300), (game.Held(ItemConfig.ForgeMaterial), Tickets, amounts.Max()));
        Assert.True(amounts.Min() < 300);
    }

    [Fact]
    public void No_card_leaves_unseen_and_the_buttons_return_when_all_are_open()
    {
        Begin(tickets: 20);
        (Role.lotteryHero, HalvexGameSettingInfo.soundeffects) = (30, true);
        game.Recruit(10);
        Assert.False(game.CanClick("again_btn") || game.CanClick("continue_btn"));

        game.Run(1);
        game.Click(Result.tenlotteryresults[3].sceneObject);
        game.Run(1.2f);
        Assert.Equal(9, Result.tenlotteryresults.Count(card => card.IsClosed));

        game.RunUntil(() => game.CanClick("confirm_btn"));
        game.Press(Key.Escape);
        game.RunUntil(() => Result.IsAtRest && game.CanClick("again_btn"));
        Assert.Contains("star-up", game.Heard);
        game.Decide("again_btn");
        game.TurnAllCards();
        game.Press(Key.Escape);
        Assert.Equal((0, false), (Tickets, Hall.sceneObject.active));
    }

    [Fact]
    public void A_tap_that_comes_too_late_to_hurry_the_cards_pays_for_no_draw()
    {
        Begin(tickets: 20);
        game.Recruit(10);
        game.Click("openall_btn");
        game.RunUntil(() => Result.IsAtRest);
        game.Run(0.1f);
        World.Input.Press();
        World.Input.Release();
        Assert.Equal(10, Tickets);
    }

    [Fact]
    public void The_automatic_mode_draws_every_five_seconds_while_the_tickets_last()
    {
        StartAutomatic(tickets: 3);
        game.Run(5.2f);
        Assert.Equal(1, Tickets);
        game.Run(5);
        Assert.Equal(0, Tickets);
        game.Run(6);
        Assert.True(!Hall.IsAutomatic && game.CanClick("again_btn") && Result.CheckOpen());
    }

    [Fact]
    public void The_automatic_mode_draws_no_card_behind_the_description_of_a_gift()
    {
        Role.lotteryHeroTotal = 28;
        StartAutomatic(tickets: 9);
        game.RunUntil(() => Result.thanks.visible);
        game.TapCell(20082);
        game.Run(12);
        Assert.Equal(7, Tickets);

        game.Press(Key.Escape);
        game.Run(6);
        Assert.Equal(6, Tickets);
    }

    [Theory]
    [InlineData("escape")]
    [InlineData("menu")]
    [InlineData("title")]
    public void Every_way_out_stops_the_automatic_mode(string way)
    {
        StartAutomatic(tickets: 9);
        switch (way)
        {
            case "escape": game.Press(Key.Escape); break;
            case "menu": game.Manager.Menu.OpenMainUI(); break;
            default: game.Manager.ShowScreen(Screen.Title); break;
        }
        game.Run(20);
        Assert.Equal((8, 1), (Tickets, Role.lotteryHeroTotal));
    }

    [Fact]
    public void Without_a_lottery_nothing_is_drawn_and_an_empty_grant_is_no_item()
    {
        StartAutomatic(tickets: 1);
        Hall.RecruitPoolid = 0;
        game.Manager.Menu.AddAitem(0, 1);
        game.Manager.Items.AddItem(0, 1);
        game.Run(6);
        game.Decide("again_btn");

        Assert.Equal((1, 0, false), (Role.lotteryHeroTotal, game.Held(0), game.CanClick("add_btn")));
    }

    [Fact]
    public void Missing_tickets_are_bought_in_the_dialog_and_counted_by_the_exchange()
    {
        Begin(tickets: 8);
        game.Give("20003x600");
        game.Recruit(10);
        game.Decide("buyconfirm_btn");

        Assert.Equal((10, 2), (Tickets, game.Manager.Menu.exchangeManager.GetPlayerExchangeInfo(10002).exchangenum));
    }

    [Fact]
    public void A_wish_is_not_offered_twice_and_weighs_on_the_draws_after_a_restart()
    {
        Hall.Wishes.Wish(1, MaChao);
        game.StartAgain();

        Assert.Equal(MaChao, Hall.Wishes[0]);
        Assert.DoesNotContain(MaChao, Hall.Wishes.Candidates(HeroSelectPlayer.GroupType.Shu));
        var wished = Enumerable.Range(0, 2000).Count(_ => Draws.GetWishList(new(ZhangFei, 1)).itemid == MaChao);
        Assert.InRange(wished / 2000.0, 0.40, 0.48);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 4)]
    [InlineData(7, 8)]
    [InlineData(5, 0)]
    public void The_cards_can_be_spread_for_other_numbers_of_things(int things, int cards)
    {
        Begin(tickets: 0);
        foreach (var spread in new Action<PlayerItemInfo[]>[] { Result.LotteryUpdateUIPostion, Result.LotteryUpdateEquipPostion })
        {
            spread(new PlayerItemInfo[things]);
            Assert.Equal(cards, game.Shown<RecruitCard>().Select(card => card.sceneObject.position).Distinct().Count());
        }
    }

    [Fact]
    public void The_things_of_a_soul_box_are_spread_over_those_that_lie_there()
    {
        Begin(tickets: 0);
        Result.LotteryUpdateUIPostion(new PlayerItemInfo[4]);
        Result.UpdateSoulBoxInfo([default]);
        Assert.Equal((4, new Vector2(0, 25)), (game.Shown<RecruitCard>().Count(), Result.tenlotteryresults[0].sceneObject.position));
    }

    [Fact]
    public void The_picker_of_wishes_reaches_the_buttons_of_the_result()
    {
        Begin(tickets: 1);
        game.Recruit(1);
        WishListPlaneManager.ShowResultBtnManager();
        Assert.True(Result.ResultBtns.active);
        WishListPlaneManager.HideResultBtnManager();
        Assert.False(Result.ResultBtns.active);
    }

    [Fact]
    public void The_fixed_time_stamp() =>
        Assert.Equal((1_539_093_601, 1_539_093_601_000), (RecruitManager.GetTimeStamp(true), WishListPlaneManager.GetTimeStamp(false)));

    LotteryBasicInfo Lottery(int id) => game.Manager.gamedata.getLotteryBasicInfo(id);

    void Begin(int tickets)
    {
        game.Give($"20010x{tickets}");
        game.Click("recruit_btn");
    }

    // In the furnace, where nobody makes an entrance.
    void StartAutomatic(int tickets)
    {
        Begin(tickets);
        game.Recruit(1, place: 1);
        game.TurnAllCards();
        game.Decide("continue_btn");
    }
}
