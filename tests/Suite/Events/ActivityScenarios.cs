namespace Halvex.Tests;

public sealed class ActivityScenarios : IDisposable
{
    const int Forge = 18, Notices = 19, FirstVictories = 21;

    readonly Playtest game = new();

    public ActivityScenarios() => game.EnterMenu();

    ActivityManager Activities => game.Manager.Menu.activityManager;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(new[] { 1 }, 1)]
    [InlineData(new[] { 4 }, 4)]
    [InlineData(new[] { 3, 0, 3 }, 3)]      // progress that falls and returns earns nothing twice
    [InlineData(new[] { 2, 500, 500 }, 100)]
    public void Single_claims_and_collect_all_pay_each_level_its_own_gold_whenever_the_game_restarts(int[] reports, int levels)
    {
        var expected = Enumerable.Range(1, levels).Sum(level => game.Manager.gamedata.getSublimationInfo(level).addmoney);
        var row = game.Manager.gamedata.getLimitActivityInfo(Forge);
        foreach (var collectsAll in new[] { false, true })
        {
            game.Saved.Delete("playerlimitlist");
            List<PlayerItemInfo> paid = [];
            foreach (var report in reports)
            {
                Loaded().Report(Forge, report);
                while (Loaded().IsClaimable(row))
                    paid.AddRange(collectsAll ? Loaded().ClaimAll(ActivityType.PoJun) : Loaded().Claim(row));
            }
            Assert.Equal((expected, levels), (paid.Sum(reward => reward.itemcount), Loaded()[Forge].rewardcount));
            Assert.Equal(levels == row.max ? ActivityStatus.Claimed : ActivityStatus.Open, Loaded()[Forge].finishtype);
        }

        ActivityGoals Loaded()
        {
            var goals = new ActivityGoals(game.Manager.gamedata);
            goals.Load();
            return goals;
        }
    }

    [Theory]
    [InlineData(1, 5, 0)]
    [InlineData(4, 0, 5)]
    [InlineData(2, 0, 0)]
    public void Hammered_iron_counts_for_the_goal_of_its_quality(int quality, int first, int second)
    {
        Activities.AddActivityType(ActivityFinishType.Decompose, 2, quality);
        Activities.AddActivityType(ActivityFinishType.Decompose, 3, quality);
        Assert.Equal((first, second), (Activities.Goals[16].finishcount, Activities.Goals[17].finishcount));
    }

    [Theory]
    [InlineData("")]
    [InlineData("stagehard_btn stage_btn")]
    [InlineData("close_btn activity_btn activity_btn_3")]
    public void A_sliding_card_pays_once_and_comes_to_rest_whatever_is_clicked(string meanwhile)
    {
        Activities.AddActivityType(new Dictionary<int, int> { [FirstVictories] = 5 });
        var silver = game.Manager.Role.silver;
        game.Click("activity_btn");
        game.Click("activity_btn_3");
        var card = Activities.shelf.listprefab[0];

        game.Click(card.rewardbtn);
        game.Press(Key.Escape);
        card.rewardbtn.Get<EventTriggerListener>().OnPointer(PointerEvent.Click);
        Assert.Equal(silver + 500, game.Manager.Role.silver);

        foreach (var button in meanwhile.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            game.Click(button);
        game.Run(meanwhile == "" ? 1 : 0);
        Assert.Equal((0, "2/2"), (card.sceneObject.position.Y, card.ValueCount.text));
        game.Click(card.rewardbtn);
        Assert.Equal(silver + 1000, game.Manager.Role.silver);
    }

    [Theory]
    [InlineData(6, 3)]
    [InlineData(7, 1)]
    public void The_first_rung_pays_more_within_its_days_and_its_claim_puts_the_dot_out(int days, int rewards)
    {
        game.Wait(days * Util.Day);
        game.Restart();
        game.EnterMenu();
        Activities.AddActivityType(new Dictionary<int, int> { [12] = 1 });
        Array.ForEach(Enum.GetValues<ActivityType>(), activity => Activities.Goals.ClaimAll(activity));
        game.Frame();
        Assert.True(game.Manager.Menu.Dot("activity_btn").IsLit);
        game.Click("activity_btn");
        Assert.Equal(rewards > 1, game.Sees("还剩0天13时59分"));

        game.Click("totalreward_btn");
        Assert.Equal(rewards, game.Manager.alertManager.rewards.Content.sceneObject.Children.Count);
        game.Press(Key.Escape, Key.Escape);

        Assert.False(game.Manager.Menu.Dot("activity_btn").IsLit);
    }

    [Fact]
    public void Collect_all_draws_its_gift_until_the_views_of_the_day_are_used_and_the_views_count()
    {
        game.Click("activity_btn");
        var views = game.Manager.Menu.shopManager.getTotal();
        for (var view = 0; view < views; view++)
        {
            Assert.True(game.Sees($"剩{views - view}张"));
            game.Decide("autoreward_btn");
            Assert.True(game.Sees("获得"));
            game.Press(Key.Escape);
            game.Run(0.5f);     // twice at once would count as one click
        }
        game.Manager.Items.ConsumeItem(ItemConfig.AdCard, game.Manager.Items.GetPlayerItemCount(ItemConfig.AdCard));
        game.Decide("autoreward_btn");

        Assert.True(game.SeesAlert(RtAlertInfo.AdLimit));
        Assert.InRange(Activities.Goals[Notices].finishcount, views - 1, views);
    }

    [Fact]
    public void A_colour_survives_its_tag() => Assert.Equal("9A5FB0FF", ActivityProfabInfo.ColorToHex(ActivityProfabInfo.HexToColor("9A5FB0FF")));
}
