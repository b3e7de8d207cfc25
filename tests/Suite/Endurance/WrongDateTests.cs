using System.Text.RegularExpressions;

namespace Halvex.Tests;

public partial class WrongDateTests
{
    // The black market's, for new goods.
    const int LongestWait = 4 * Util.Hour;

    /// <summary>Every day and time that the game saves, but for the ends of what the player has won for some days.</summary>
    static readonly string[] SavedMoments =
    [
        "PowerTime", "powerbuytime",
        "playerAbyssInfo.abyssdaytime", "playerAbyssRewardInfo.time", "playerBidInfo.bidtime", "playerSignInfo.signtime", "playerTaskInfo.time",
        "playeradinfo.time", "playeradtotallist.time", "playercityList.fighttime", "playercityList.recovertime", "playercityList.rewardtime",
        "playerclimbtower.quicktime", "playerclimbtower.time", "playercommanderinfo.quicktime", "playercommanderinfo.time",
        "playerlimitreward.time", "playerofflinereward.time", "playerofflinereward.todaytime", "playerreportList.fighttime",
        "playerreportList.starttime", "playersongreward.daytime", "playerteamlistinfo.recovertime",
        "shopinfo.blackpricetime", "shopinfo.blackrefreshtime", "shopinfo.buytime",
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(31)]
    [InlineData(365)]
    public void What_was_dated_by_a_clock_that_was_ahead_goes_on_as_soon_as_it_is_right(int days)
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        Start(game, days);
        new Career(game).Visit();
        game.Manager.Role.AddGold(1000);
        new PowerSale(game.Manager.Role).Buy();
        game.Conquest.Reports.CreatePlayerReport(PlayerCityReportType.PlayerFightReward, MapSteps.Chenliu, MapSteps.Luoyang, ReportQueue.NoTeam, boxlevel: 1);
        var ahead = MomentsOf(game);
        Start(game, -days);

        const string ofLeftSeason = "playersongrewards.daytime";    // there is not always one
        var places = ahead.Select(it => it.Place).ToHashSet();
        Assert.Equal(("", ""), (string.Join(" ", SavedMoments.Except(places)), string.Join(" ", places.Except([.. SavedMoments, ofLeftSeason]))));
        AssertNoneIsAhead(game);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(31)]
    [InlineData(365)]
    [InlineData(-1)]
    [InlineData(-31)]
    [InlineData(-365)]
    public void One_start_on_a_wrong_date_costs_a_veteran_nothing(int days)
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        var (manager, menu) = (game.Manager, game.Manager.Menu);
        for (var rank = 501; rank <= 503; rank++)
            Assert.Null(game.Shop.Honours.Buy());
        menu.songManager.Pass.AddPoint(1234);
        menu.songManager.Pass.Buy();
        menu.signManager.Calendar.BackFill(Util.GetTimeToday(), isVip: true);
        var (owned, items) = (Rights(), game.Manager.Items.GetPlayerItemList());

        Start(game, days);
        Start(game, -days);

        Assert.Equal(owned, Rights());
        Assert.All(items, item => Assert.True(game.Manager.Items.GetPlayerItemCount(item.itemid) >= item.itemcount, $"{item.itemid}"));

        // And all goes on.
        game.Manager.Role.ConsumePower(game.Manager.Role.power);
        game.Wait(10 * Util.Minute);
        Assert.InRange(game.Manager.Role.power, 1, 2);
        Assert.InRange(game.Tower.Progress.IdleSeconds, 10 * Util.Minute, Util.Day);
        Start(game, 1);
        Assert.False(game.Manager.Menu.signManager.Calendar.IsSigned(Util.GetTimeToday()));

        object Rights() => (game.Manager.Role.viplevel, game.Manager.Role.viptime, game.Manager.Menu.songManager.Pass.Level,
            game.Manager.Menu.songManager.Pass.IsBought, game.Manager.Menu.signManager.Calendar.Count, game.Manager.playermanager.GetPlayerCount());
    }

    [Fact]
    public void Nothing_stands_still_when_a_wrong_date_comes_true()
    {
        using var game = new Playtest();
        game.EnterMenu();
        Start(game, 31);
        Start(game, -31);
        Start(game, 28);

        // A few days off, and that date is among them.
        Start(game, 5);
        AssertNoneIsAhead(game);
    }

    [Fact]
    public void A_week_ahead_and_back_pays_no_week_twice()
    {
        const int StrollOffer = 307;
        using var game = new Playtest();
        game.EnterMenu();
        Start(game, 7);
        game.Shop.Ledger.AddBuyId(StrollOffer);
        Start(game, -7);
        Assert.Equal(1, game.Shop.Ledger.GetShopBuyInfo(StrollOffer).buycount);
        Start(game, 7);
        Assert.Equal(1, game.Shop.Ledger.GetShopBuyInfo(StrollOffer).buycount);
        Start(game, 7);
        Assert.Equal(0, game.Shop.Ledger.GetShopBuyInfo(StrollOffer).buycount);
    }

    [Fact]
    public void What_comes_back_from_a_copy_of_a_wrong_date_counts_as_now()
    {
        using var game = new Playtest();
        game.EnterMenu();
        Start(game, 365);
        var ahead = game.Snapshot();
        Start(game, -365);

        game.Restart(Setups.SavedGame([.. ahead.Where(entry => entry.Key != SavedTimes.Key), (SavedTimes.Key, game.Saved.GetString(SavedTimes.Key))]));
        game.EnterMenu();
        AssertNoneIsAhead(game);
    }

    static void Start(Playtest game, int daysLater)
    {
        game.Calendar.Advance(TimeSpan.FromDays(daysLater));
        game.Restart();
        game.EnterMenu();
        game.BackToMenu();
    }

    static void AssertNoneIsAhead(Playtest game)
    {
        var now = game.Calendar.GetUtcNow().ToUnixTimeSeconds();
        Assert.All(MomentsOf(game), it => Assert.True(it.Time <= now + LongestWait, $"{it.Place} is {it.Time - now} s ahead"));
    }

    static List<(string Place, long Time)> MomentsOf(Playtest game) =>
    [
        .. from entry in game.Saved.All
           where entry.Value is string
           from Match match in Moment.Matches($"{(entry.Key.EndsWith("ime") ? $"\"{entry.Key}\":" : "")}{entry.Value}")
           where match.Groups[1].Value is not ("limittime" or "VIPTime" or "MoneyTime" or "EXPTime")
           select (match.Groups[1].Value == entry.Key ? entry.Key : $"{entry.Key}.{match.Groups[1]}", long.Parse(match.Groups[2].Value)),
    ];

    [GeneratedRegex("""
        "(\w*[tT]ime)":(\d{9,})
        """)]
    static partial Regex Moment { get; }
}
