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
        web.Answer(WebCall.ServerTime, """{"servertime":1799596800}""");
        testHost.Answer(WebCall.TestRankList, "places");
        web.TakeOver(game);
        game.Ready();

        game.Manager.GetServerTime();
        game.Manager.GetMailList();
        game.Manager.GetCDK();
        game.Manager.GetRankList();
        World.Root.Add<NewWenRequest>();
        game.Run(0.1f);

        string[] told = [$"time 1799596800 {Util.GetTime(1799596800)}", "letters", "places", "20002 7", FakeWeb.ShippedList];
        Assert.Empty(told.Except(game.Logged));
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

    [Theory]
    [InlineData(1600, 900, 900, 900)]
    [InlineData(1600, 1000, 900, 738.7)]
    [InlineData(640, 480, 360, 295.5)]
    public void Shapes_are_brought_to_those_of_long_screens(float width, float height, float common, float longest)
    {
        var picture = new SceneObject("picture", World.Root).Add<Image>().sceneObject;

        (picture.size, picture.scale) = (new(width, height), new(width, height));
        SceneMgr.Check169Scale(picture.Get<Image>());
        SceneMgr.Check169Scale(picture);
        Assert.Equal((new(width, common), new(width, common)), (picture.size, picture.scale));

        picture.size = new(width, height);
        SceneMgr.Check169ScaleToIphoneX(picture.size, picture.Get<Image>());
        Assert.Equal(longest, picture.size.Y, 0.1f);

        World.Device.ScreenSize = new(width, height);
        Assert.Equal(height == 480, SceneMgr.Is43Scene());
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
