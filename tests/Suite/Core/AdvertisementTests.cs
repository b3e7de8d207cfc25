/*
 * Checks how advertisements are opened, counted, paid for with items and rewarded. Most tests
 * begin with Enter, which sets the limits of a player without a rank, restarts the game and
 * replaces the rewards by entries in granted. Then they open advertisements through the shop, or
 * play the platform's part by calling isReady and SetADReward, and compare counts, items and the
 * panel. A test that needs a reward of its own must set it after Enter, which would overwrite it.
 */
namespace Halvex.Tests;

public sealed class AdvertisementTests : IDisposable
{
    readonly Playtest game = Setups.Started(("admode", 0));
    readonly List<AdType> granted = [];

    HalvexManager Manager => game.Manager;
    GameShopManager Shop => Manager.Menu.shopManager;
    ADManager Panel => Manager.Menu.aDManager;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_kind_of_advertisement_has_its_reward()
    {
        game.EnterMenu();

        Assert.Empty(Enum.GetValues<AdType>().Except(Manager.adRewards.Keys));
    }

    [Fact]
    public void Each_of_the_kinds_reaches_its_own_reward_and_leaves_no_cover()
    {
        Enter(new());
        // The panel is looked at after each kind, since a cover left by one would be hidden by the
        // success of the next.
        foreach (var kind in Enum.GetValues<AdType>())
        {
            Manager.adType = kind;
            Shop.OpenAd();
            Assert.False(Panel.sceneObject.active);
        }

        Assert.Equal(Enum.GetValues<AdType>(), granted);
        Assert.Equal((granted.Count, 1), (Shop.adtotalcount, game.Saved.GetInt("admode")));
    }

    [Fact]
    public void A_kind_without_a_reward_is_an_error_and_counts_nothing()
    {
        Enter(new());
        Manager.Items.AddItem(ItemConfig.AdSkip, 1);
        Manager.adRewards.Remove(AdType.AutoSign);
        // The error is announced before the call that logs it.
        game.ExpectError("AutoSign");

        Shop.OpenAd(AdType.AutoSign);

        Assert.Contains(game.Logged, line => line.Contains("AutoSign"));
        // The skip item is still there: an opening that cannot pay must not cost anything.
        Assert.Equal((0, 1, false), (Shop.adtotalcount, Manager.Items.GetPlayerItemCount(ItemConfig.AdSkip), Panel.sceneObject.active));
    }

    /// <summary>
    /// Four openings each. With a lifetime of 2 the third and fourth are ordinary; a daily ceiling
    /// of 2 leaves just the third, and three skip items leave just the fourth. A lifetime of 0
    /// makes none ordinary.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 0, 0)]
    [InlineData(2, 9, 0, 2)]    // from the third on
    [InlineData(2, 2, 0, 1)]    // until the day's ceiling is passed
    [InlineData(2, 9, 3, 1)]    // once the skip items are used up
    public void Of_four_rewards_some_are_ordinary_views(int lifetime, int daily, int skipItems, int views)
    {
        Enter(new() { total = lifetime, daylimit = daily });
        Manager.Items.AddItem(ItemConfig.AdSkip, skipItems);
        var ordinary = 0;
        // onusecard is read while the reward runs, because it belongs to the opening that is being
        // paid out.
        Manager.adRewards[AdType.StageReward] = () => ordinary += Manager.adPayout.onusecard ? 0 : 1;

        for (var i = 0; i < 4; i++)
            Shop.OpenAd();

        Assert.Equal((4, views, 0), (Shop.stagecount, ordinary, Manager.Items.GetPlayerItemCount(ItemConfig.AdSkip)));
    }

    /// <summary>
    /// With a stagecount of 1, the first of three stage rewards is free and the other two cost a
    /// card each, so 7 of 9 remain. Two skip items cover the first two and leave one card to pay.
    /// The other two kinds cost none.
    /// </summary>
    [Theory]
    [InlineData(AdType.StageReward, 0, 2)]      // the second and the third
    [InlineData(AdType.StageReward, 2, 1)]      // the skip items pay for the first two
    [InlineData(AdType.RouletteAll, 0, 0)]
    [InlineData(AdType.RevoverGame, 0, 0)]
    public void A_card_is_spent_only_where_it_lifts_a_limit(AdType kind, int skipItems, int spent)
    {
        Enter(new() { totalcount = 1, stagecount = 1, total = 1, daylimit = 9 });
        Shop.AddAdCount();
        Manager.Items.AddItem(ItemConfig.AdSkip, skipItems);
        Manager.Items.AddItem(ItemConfig.AdCard, 9);

        for (var i = 0; i < 3; i++)
            Shop.OpenAd(kind);

        Assert.Equal(9 - spent, Manager.Items.GetPlayerItemCount(ItemConfig.AdCard));
    }

    /// <summary>
    /// A limit of 1 and two cards make three openings, and the fourth is refused. The new day sets
    /// the day's count to 0 but keeps the total of 3.
    /// </summary>
    [Fact]
    public void Past_the_days_limit_cards_are_spent_and_a_new_day_lifts_it()
    {
        Enter(new() { totalcount = 1 });
        Manager.Items.AddItem(ItemConfig.AdCard, 2);
        for (var i = 0; i < 3; i++)
        {
            Assert.True(Shop.CheckAdcount());
            Shop.OpenAd(AdType.ShopReward);
        }
        Assert.False(Shop.CheckAdcount());

        game.Wait(Util.Day);
        game.StartAgain();
        Assert.Equal((true, 0, 3), (Shop.CheckAdcount(), Shop.addaytotalcount, Shop.adtotalcount));
    }

    /// <summary>
    /// The second click belongs to the same advertisement and pays nothing; the one after the
    /// reward pays again, so 2 * 7 = 14 diamonds. One of the two onReward messages is granted, yet
    /// all five are counted.
    /// </summary>
    [Fact]
    public void A_click_pays_once_for_each_advertisement_and_every_message_is_counted()
    {
        Enter(new() { clickcount = 7 });

        foreach (var message in new[] { "|onADClicked", "|onADClicked", "x|onReward", "onReward", "|onADClicked" })
            Manager.SetADReward(message);

        Assert.Equal((14, 1, 5), (Manager.Role.diamond, granted.Count, Shop.adtotalcount));
    }

    [Fact]
    public void The_games_own_advertisement_pays_after_its_countdown_and_the_tenth_offers_the_space()
    {
        Enter(new());
        var (seconds, most) = (Manager.gamedata.getSelfAdInfo(1).time, Manager.gamedata.getSelfAdInfo(1).openmax);
        // The loop goes one past the tenth to show that the offer of the space appears at that
        // opening alone.
        for (var opening = 1; opening <= 11; opening++)
        {
            Manager.isReady("1");
            Assert.Equal((opening == 10, opening < most), (game.Sees("广告位招租"), Panel.CheckSelf()));
        }

        // A tenth of a second before the end the text still says one second and the button is
        // shut; the next 0.2 seconds cross the end. Closing pays once, though there were eleven
        // openings.
        game.Run(seconds - 0.1f);
        Assert.True(game.Sees("1秒后可跳过") && !game.CanClick("adclose_btn"));
        game.Run(0.2f);
        game.Click("adclose_btn");
        Assert.Single(granted);
    }

    [Fact]
    public void The_citys_board_has_a_notice_until_the_days_are_read()
    {
        Enter(new());
        var notices = Manager.gamedata.getSelfAdInfo(1).openmax;
        // One press more than there are notices: the last one shows the text in place of the
        // board. Neither pays.
        for (var press = 1; press <= notices + 1; press++)
        {
            Manager.mainCityManager.OpenAd();
            Assert.Equal((press <= notices, press > notices), (Panel.AdSelf.active, game.Sees("明日再贴")));
        }
        Assert.Empty(granted);
    }

    [Fact]
    public void A_cover_without_an_answer_goes_by_itself()
    {
        Enter(new());
        Panel.ShowLoading();

        // By then the loading sign is gone, without a reward, but the panel stays open until it is
        // clicked.
        game.Run(15.1f);

        Assert.False(Panel.AdLoading.active);
        Assert.Empty(granted);
        game.Click(Panel.sceneObject);
        Assert.False(Panel.sceneObject.active);
    }

    /// <summary>
    /// The answer "0" pays without a countdown, where "1" opens the game's own advertisement.
    /// </summary>
    [Fact]
    public void An_advertisement_of_the_network_pays_at_once()
    {
        Enter(new());
        Manager.isReady("0");
        Assert.Equal((1, false), (granted.Count, Panel.sceneObject.active));
    }

    /// <summary>
    /// The table is rewritten before the restart so that the new game starts with it, and the
    /// rewards are replaced last, once the menu has been entered and has its own in place.
    /// </summary>
    void Enter(VipInfo commoner)
    {
        game.Rewrite("vip", commoner);
        game.Restart();
        game.EnterMenu();
        foreach (var kind in Enum.GetValues<AdType>())
            Manager.adRewards[kind] = () => granted.Add(kind);
    }
}
