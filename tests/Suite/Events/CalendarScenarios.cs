namespace Halvex.Tests;

/// <summary>Sign-in, seasons and harvest, as the days go by.</summary>
public sealed class CalendarScenarios : IDisposable
{
    const int Roll = 20007;

    readonly Playtest game = new();

    SignCalendar Signs => game.Manager.Menu.signManager.Calendar;
    SeasonPass Pass => game.Manager.Menu.songManager.Pass;
    OffLineRewardManager Harvest => game.Manager.Menu.offLineRewardManager;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("2027-01-31T23:00+08:00", "2027-02-10T09:00+08:00", 31, 0)]
    [InlineData("2027-12-31T23:59+08:00", "2028-01-01T00:01+08:00", 31, 0)]
    [InlineData("2027-03-05T12:00+08:00", "2028-03-09T12:00+08:00", 5, 0)]
    [InlineData("2027-03-03T12:00+08:00", "2027-03-06T12:00+08:00", 3, 3)]
    [InlineData("2027-02-28T16:30+01:00", "2027-02-28T17:30+01:00", 28, 0)]     // Berlin's afternoon is the game's midnight
    [InlineData("2027-12-30T09:00-08:00", "2027-12-31T09:00-08:00", 31, 0)]     // and Los Angeles' morning
    [InlineData("2027-12-31T09:00-08:00", "2028-01-01T09:00-08:00", 1, 1)]
    public void The_calendar_follows_the_games_day_at_a_start_and_while_it_shows(string first, string later, int filled, int kept)
    {
        StartAt(first);
        game.Click("sign_btn");
        game.Click("signin_btn");
        Assert.Contains("获得", game.Texts);
        game.Press(Key.Escape);
        game.Manager.Menu.signManager.AutoSign();
        var saved = game.Saved.GetString("playerSignInfo");
        Assert.Equal(filled, Signs.Count);

        game.Calendar.Set(DateTimeOffset.Parse(later));
        game.Frame();
        Assert.Equal((kept, false), (Signs.Count, Signs.IsSigned(Util.GetTimeToday())));

        game.Saved.SetString("playerSignInfo", saved);
        StartAt(later);
        Assert.Equal((kept, true), (Signs.Count, game.Manager.Menu.Dot("sign_btn").IsLit));
    }

    [Theory]
    [InlineData(false, "30014x5")]
    [InlineData(true, "30014x10")]
    public void A_sign_in_pays_the_next_unpaid_day_once_and_the_back_fill_the_rest(bool isVip, string third)
    {
        StartAt("2027-03-02T12:00+08:00");
        var today = Util.GetTimeToday();
        Assert.Equal("20010x2 20001x5000", Signs.BackFill(today, isVip).AsText());

        today += 3 * Util.Day;
        Assert.Equal(third, Signs.Sign(today, isVip).AsText());
        Assert.Empty(Signs.Sign(today, isVip));
        Assert.Empty(Signs.Sign(today - Util.Day, isVip));
        Assert.Equal("20095x1 20003x50", Signs.BackFill(today, isVip).AsText());
    }

    [Fact]
    public void A_clock_that_was_ahead_bars_no_later_sign_in()
    {
        StartAt("2027-03-02T12:00+08:00");
        var today = Util.GetTimeToday();
        Signs.Turn(today + 30 * Util.Day);

        Assert.Equal("20010x2", Signs.Sign(today, isVip: false).AsText());
        Assert.Equal("20001x5000", Signs.Sign(today + Util.Day, isVip: false).AsText());
    }

    [Theory]
    [InlineData("2003-07-01T12:00+08:00", "常青令")]
    [InlineData("2027-05-31T23:59:59.2-08:00", "春耕令")]
    [InlineData("2077-06-01T00:01+01:00", "夏练令")]
    [InlineData("2345-01-01T12:00+08:00", "常青令")]
    public void Whatever_the_year_a_new_player_finds_a_season_and_the_full_time_limits(string date, string season)
    {
        StartAt(date);
        var ladder = game.Manager.Menu.activityManager.Ladder;

        Assert.Equal(season, Pass.battlePassListInfo.name);
        Assert.Equal(5, ladder.Rows.Count(rung => ladder[rung.idx].limittime == Util.GetTimeToday() + rung.timelimit * Util.Day));
        Assert.DoesNotContain("\"itemid\":0", string.Concat(game.Saved.All.Values));
    }

    [Fact]
    public void The_pass_pays_each_level_once_on_each_track_and_a_new_season_pays_the_bonus()
    {
        StartAt("2027-02-28T22:00+01:00");
        Pass.AddPoint(250);
        Pass.AddAdPoint();
        Assert.Equal((300, false), (Pass.playerBattlePassReward.allpoint, Pass.MayAdvance));
        Assert.Equal("20001x3000 30014x3 20007x3", Pass.ClaimAll().AsText());

        Pass.Buy();
        Assert.Equal("20003x10 30013x1 20008x2", Pass.ClaimAll().AsText());
        Pass.AddPoint(12_000);
        Pass.ClaimAll();
        Assert.Equal((123, 100, false), (Pass.Level, Pass.Bonus, Pass.AnyClaimable));

        var rolls = game.Manager.Items.GetPlayerItemCount(Roll);
        StartAt("2027-03-01T00:05+01:00");
        StartAt("2027-03-01T00:10+01:00");
        Assert.Equal((0, false, true, rolls + 123), (Pass.Level, Pass.IsBought, Pass.MayAdvance, game.Manager.Items.GetPlayerItemCount(Roll)));
    }

    [Fact]
    public void A_double_click_on_a_level_does_not_answer_its_own_question()
    {
        game.EnterMenu();
        game.Follow("song_btn", "addpoint_btn");
        game.Run(0.5f);
        World.Root.Arrange();
        var spot = game.Named("confirm_btn").WorldRect.At(new(0.1f, 0.5f));
        game.Press(Key.Escape);
        for (var click = 0; click < 2; click++)
        {
            game.Run(click == 0 ? 0.5f : 0.2f);
            game.Drag(spot, spot, frames: 1);
            game.Frame();
        }
        Assert.Equal((0, true), (Pass.Level, game.CanClick("confirm_btn")));
    }

    [Fact]
    public void A_pad_walks_the_levels_of_the_pass_both_ways()
    {
        game.EnterMenu();
        Pass.AddPoint(5000);
        game.Click("song_btn");
        var level = () => World.Input.Focus!.FindAbove<SongRewardPrefabManager>()!._songrewardidx;
        game.PressOnPad(Key.Up, Key.Up, Key.Up);
        var first = level();

        game.PressOnPad([.. Enumerable.Repeat(Key.Up, 20)]);
        Assert.InRange(level(), first - 24, first - 20);
        game.PressOnPad([.. Enumerable.Repeat(Key.Down, 30)]);
        Assert.InRange(level(), first + 6, first + 14);
    }

    [Theory]
    [InlineData(49, 7200, false)]
    [InlineData(50, 7180, false)]
    [InlineData(50, 7200, true)]
    [InlineData(50, -7200, false)]
    public void The_harvest_comes_by_itself_at_the_start(int bestStage, int away, bool comes)
    {
        Leave(bestStage, away);
        game.GoOnline();
        Assert.Equal(comes, Harvest.sceneObject.visible);
    }

    [Fact]
    public void A_harvest_waits_unchanged_pays_double_once_and_saves_its_counter()
    {
        Leave(50, 2 * Util.Hour);
        game.Restart();
        game.EnterMenu();
        var grown = Harvest.GetLimitRewardList(0);
        var before = grown.ConvertAll(reward => game.Held(reward.itemid));

        game.Click("close_btn");
        game.Wait(Util.Hour);
        game.Manager.Menu.OpenMainUI();
        game.Run(0.3f);
        game.Click("adreward_btn");
        Harvest.CheckReward();
        var counter = game.Manager.Role.lotteryStage;
        game.Restart();
        game.EnterMenu();

        Assert.Equal(grown.Select((reward, i) => before[i] + 2 * reward.itemcount), grown.Select(reward => game.Held(reward.itemid)));
        Assert.Equal((counter, false), (game.Manager.Role.lotteryStage, Harvest.sceneObject.visible));
    }

    [Fact]
    public void Time_spent_under_heartbeats_earns_no_harvest()
    {
        Leave(50, 0);
        for (var beat = 0; beat < 200; beat++)
        {
            game.Wait(30);
            HalvexManager.cmd.game.RtSESSIONHEART(new(0, game.Calendar.GetUtcNow().ToUnixTimeSeconds()));
        }
        Harvest.Check();
        Assert.False(Harvest.sceneObject.visible);
    }

    void StartAt(string date)
    {
        game.Calendar.Set(DateTimeOffset.Parse(date));
        game.Restart();
        game.EnterMenu();
    }

    void Leave(int bestStage, int seconds)
    {
        game.EnterMenu();
        game.Manager.Role.maxstageid = bestStage;
        game.Manager.Role.Save();
        game.Wait(seconds);
    }
}
