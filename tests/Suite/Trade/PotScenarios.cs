namespace Halvex.Tests;

public sealed class PotScenarios : IDisposable
{
    const int TowerGift = 345, CityGift = 346;

    readonly Playtest game = new();

    public PotScenarios() => game.EnterMenu();

    MainUIManager Menu => game.Manager.Menu;
    GiftRewardManager Panel => Menu.giftRewardManager;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(648, 1500)]
    [InlineData(432, 1000)]
    [InlineData(44, 101)]
    [InlineData(43, 99)]
    [InlineData(1, 2)]
    public void Its_worth_in_percent(int diamonds, int percent) => Assert.Equal(percent, GiftPot.Percent(diamonds));

    [Fact]
    public void It_holds_648_and_opens_three_times_a_day()
    {
        game.Click("more_btn");
        for (var opening = 0; opening < 3; opening++)
        {
            Panel.AddRewardCount(500);
            Panel.AddRewardCount(500);
            game.Click("gift_btn");
            game.Decide("reward_btn");
            game.Press(Key.Escape);
        }
        var poured = Panel.Pot.Pour(10);
        game.Click("gift_btn");
        Assert.Equal((3 * 648, 0, true), (game.Held(ItemConfig.jwewlid), poured, game.SeesAlert(RtAlertInfo.LimitRewardADLimit)));

        game.Wait(Util.Day);
        game.StartAgain();
        Panel.AddRewardCount(10);
        Assert.True(Panel.Pot.CanOpen);
    }

    [Theory]
    [InlineData(0, 1, "还空着")]
    [InlineData(9, 0, "设置里选了清爽模式")]
    public void With_nothing_to_open_it_says_why_and_shows_no_dot(int diamonds, int admode, string why)
    {
        game.Manager.admode = admode;
        Panel.AddRewardCount(diamonds);
        Panel.AddReward(TowerGift);
        Menu.OpenMainUI();
        game.Click("more_btn");
        game.Click("gift_btn");

        Assert.True(game.Sees(why));
        Assert.Equal((false, false), (Panel.sceneObject.active, Menu.Dot("gift_btn").IsLit));
    }

    [Fact]
    public void An_empty_pot_costs_no_opening()
    {
        game.Shop.OpenAd(AdType.GiftReward);
        Assert.Equal(0, Panel.playerGiftRewardInfo.openlimit);
    }

    [Fact]
    public void It_shows_itself_once_and_once_more_for_each_gift_when_the_menu_is_free()
    {
        bool Comes()
        {
            Menu.OpenMainUI();
            game.Run(0.3f);
            return Panel.sceneObject.active;
        }
        Panel.AddRewardCount(20);
        game.Manager.alertManager.ShowContent("且慢");
        Assert.False(Comes());
        game.Press(Key.Escape);
        game.Frame();
        Assert.True(Panel.sceneObject.active);
        Assert.Equal((false, true), (Comes(), Menu.Dot("more_btn").IsLit));

        Panel.AddReward(TowerGift);
        Assert.True(Comes() && game.Sees("塔里捎来口信"));
        Panel.AddReward(TowerGift);
        Assert.False(Comes());
    }

    [Fact]
    public void Whoever_goes_on_with_Enter_while_it_comes_spends_no_opening()
    {
        game.Press(Key.Tab);
        Panel.AddRewardCount(20);
        Menu.OpenMainUI();
        game.Run(0.3f);
        game.Press(Key.Enter);
        Assert.Equal((true, 20), (Panel.sceneObject.active, Panel.Pot.Diamonds));
    }

    [Fact]
    public void Whoever_opens_it_by_hand_is_not_called_by_the_oldest_gift()
    {
        Panel.AddRewardCount(20);
        Array.ForEach([TowerGift, CityGift], Panel.AddReward);
        Panel.Show();
        Assert.Equal(CityGift, Panel.Pot.Caller);
    }

    [Fact]
    public void Its_gifts_can_be_leafed_through_and_name_their_own_goods()
    {
        game.Rewrite("limitreward",
            new LimitRewardInfo { idx = TowerGift, descid = 2 }, new LimitRewardInfo { idx = CityGift, descid = 3, itemid2 = 30001, itemcount2 = 4 });
        game.Restart();
        game.EnterMenu();
        Panel.AddRewardCount(20);
        Array.ForEach([TowerGift, CityGift], Panel.AddReward);

        Panel.LeftBtn();
        Assert.Equal(("30001x4", 4), (Panel.GetLimitRewardList().AsText(), game.Held(30001)));
        Panel.NextBtn();
        Assert.True(game.Sees("塔里捎来口信"));

        // A gift whose count is 0 asks for no advertisement.
        game.Decide("reward_btn");
        Assert.Equal((20, 0), (game.Held(ItemConfig.jwewlid), game.Shop.adtotalcount));
    }
}
