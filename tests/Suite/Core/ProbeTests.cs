using Halvex.Net;

namespace Halvex.Tests;

/// <summary>The requests and scripts that no button starts.</summary>
public sealed class ProbeTests : IDisposable
{
    readonly Playtest game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_probe_logs_what_its_server_says_and_grants_nothing()
    {
        using FakeWeb web = new(), testHost = new();
        web.Addresses = web.Addresses with { TestPort = testHost.Addresses.WebPort };
        web.Answer(WebCall.MailList, "letters");
        web.Answer(WebCall.EndlessGifts, """{"result":0,"list":"{\"PlayerRankInfolist\":[{\"itemid\":20002,\"count\":7}]}"}""");
        testHost.Answer(WebCall.TestRankList, "places");
        web.TakeOver(game);
        game.Ready();

        game.Manager.GetMailList();
        game.Manager.GetCDK();
        game.Manager.GetRankList();
        World.Root.Add<NewWenRequest>();
        game.Run(0.1f);

        Assert.Empty(new[] { "letters", "places", "20002 7", FakeWeb.ShippedList }.Except(game.Logged));
        Assert.Equal(0, game.Manager.Role.gold);
    }

    [Fact]
    public void A_second_data_root_reads_the_same_account()
    {
        game.Ready().Manager.Role.AddGold(5);
        var second = World.Root.Add<HX>();
        second.Init();
        Assert.Equal(5, second.sdData!.hXDataRole.gold);
    }

    [Fact]
    public void Clearing_the_versions_clears_the_progress_too()
    {
        var manager = game.Ready().Manager;
        manager.loadingMgr.SetIsCheckSize(true);
        manager.resourcesMgr.version.Clear();
        Assert.Equal((0, true), (game.Saved.All.Count, manager.loadingMgr.isCheckSize));
    }

    [Fact]
    public void The_login_scene_knows_its_hours_and_clears_its_objects()
    {
        Assert.Equal([0, 3, 8, 0], new[] { 7, 12, 20, 9 }.Select(SceneLogin.GetTime));

        var login = World.Root.Add<SceneLogin>();
        login.listobj.Add(new("lamp", World.Root));
        login.Clear();
        Assert.True(Assert.Single(login.listobj).IsDestroyed);
    }

    [Fact]
    public void A_card_previews_every_rating_and_begins_again()
    {
        var card = Documents.Create<PlayerCardManager>("PlayerCardInfo", World.Root);
        game.Ready();
        for (var call = 0; call < 15; call++)
            card.test();
        Assert.Equal("2", card.playername.text);
    }
}
