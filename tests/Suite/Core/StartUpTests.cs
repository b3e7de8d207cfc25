using System.IO.Compression;
using System.Text;
using System.Text.Json;
using Halvex.Net;

namespace Halvex.Tests;

public sealed class StartUpTests : IDisposable
{
    const string Failure = "游戏初始化失败";

    readonly Playtest game = new();
    readonly FakeWeb web = new();

    static string[] Listed =>
        [.. RecordJson.Read<HalvexManager.Version<HalvexManager.Item>>(FakeWeb.ShippedList).resourceslist.Select(row => row.name)];

    LoadingMgr Queue => game.Manager.loadingMgr;
    int Downloads => game.Logged.Count(line => line.StartsWith("LoadingMgr : Loading net success"));
    int Unpackings => game.Logged.Count(line => line.StartsWith("LoadingMgr : Unpacked"));

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Fact]
    public void The_package_holds_exactly_the_tables_that_the_game_reads()
    {
        using var archive = ZipFile.OpenRead(Assets.PathOf("package/vzconfigs.zip"));
        var boot = Directory.GetFiles(Assets.PathOf("package/Config"), "*.json").Select(Path.GetFileNameWithoutExtension);

        Assert.Equal(HalvexData.MainTableNames.Append(HalvexData.StageName).Order(), Listed.Order());
        Assert.Equal(Listed, archive.Entries.Select(entry => entry.Name));
        Assert.Equal(HalvexData.BootTableNames.Order(), boot.Order());
    }

    [Fact]
    public void A_new_player_is_ready_after_one_frame_and_unpacks_only_once()
    {
        Assert.False(game.Manager.IsReady);
        game.Frame();

        Assert.True(game.Manager.IsReady);
        Assert.NotEqual(0, game.Manager.Role.accountid);
        var account = game.Manager.Role.accountid;

        game.StartAgain();
        Assert.Equal((1, 0), (Unpackings, Downloads));
        Assert.Equal((account, $"{account}"), (game.Manager.Role.accountid, game.Manager.phone.UserId));
        Assert.DoesNotContain(game.Logged, line => line.Contains(game.Manager.GetDeviceId()));
    }

    [Fact]
    public void The_start_takes_its_steps_in_order_and_the_features_theirs()
    {
        string[] steps = ["有网", "当前使用的是", "ResourcesFolder", "account_open", "account_open", "get_gameresource", "Unpacked", "Loading Success", "title is ready"];

        // Each leaves its document in a new game: account, roster, bag, and then the menu's features.
        string[] documents =
        [
            "Accountid", "playerlist", "itemlist", "playerwishlist", "shopinfo", "playeradinfo", "playerSignInfo", "playerTaskInfo", "music",
            "playerclimbtower", "playercityList", "playerlimitlist", "playerexchangeInfo", "playerlimitreward", "playersongreward",
            "playerAbyssInfo", "playerlongboatlist", "playerBidInfo", "playerguidelist", "playerofflinereward", "equiplist",
        ];

        game.Ready();

        Assert.Equal(steps, game.Logged.Select(line => Array.Find(steps, line.Contains)).OfType<string>());
        Assert.Equal(documents, game.Saved.All.Keys.Intersect(documents));
    }

    [Fact]
    public void Deleted_files_are_all_downloaded_and_the_progress_is_kept()
    {
        game.Ready().Manager.Role.AddGold(77);
        var before = game.Manager;
        before.resourcesMgr.DeleteAllResources();
        World.ReloadScene();

        game.RunUntil(() => game.Manager != before && game.Manager.IsReady);

        Assert.Equal((1, Listed.Length, 77), (Unpackings, Downloads, game.Manager.Role.gold));
    }

    [Fact]
    public void An_unpacking_that_was_cut_short_starts_over()
    {
        // The versions are seeded by now, so this stump would count as current.
        Assert.True(game.Saved.Has("CONFIG_jineng") && !game.Saved.Has("CONFIG_zip"));
        File.WriteAllText(game.ConfigFile("jineng"), """{"Data":[{"id""");

        game.StartAgain();

        Assert.Equal(0, Downloads);
    }

    [Fact]
    public void A_table_that_is_missing_or_empty_is_fetched_though_it_is_optional()
    {
        game.Ready();
        File.Delete(game.ConfigFile("guide"));
        File.WriteAllText(game.ConfigFile("vip"), "");

        game.StartAgain();

        Assert.Equal(2, Downloads);
    }

    [Fact]
    public void An_edited_table_reaches_an_existing_installation_and_stays()
    {
        game.Ready();
        var edited = File.ReadAllText(game.ConfigFile("playerinfo")).Replace("刘备", "刘皇叔");
        web.List("playerinfo", LoadingDef.TYPE_CONFIG, version: 2);
        web.Offer("playerinfo", Encoding.UTF8.GetBytes(edited));

        web.TakeOver(game);
        game.Ready();
        game.StartAgain();

        Assert.Equal(("刘皇叔", 1), (game.Manager.gamedata.getPlayerBaseInfo(3).name, Downloads));

        // The package's serves while the next edition can't be had, and nobody whom it doesn't know is dismissed.
        const int Newcomer = 999;
        game.Manager.playermanager.AddPlayerInfo(Newcomer);
        web.List("playerinfo", LoadingDef.TYPE_CONFIG, version: 3);
        web.Offer("playerinfo", []);
        game.StartAgain();
        Assert.Equal(("刘备", true), (game.Manager.gamedata.getPlayerBaseInfo(3).name, game.Manager.playermanager.CheckHeroId(Newcomer)));
    }

    [Fact]
    public void Downloaded_sprites_join_their_bank_and_other_kinds_are_kept_as_files()
    {
        var map = """{"pages":1,"sprites":[{"name":"head_3","rect":[0,0,7,7],"size":[7,7]}]}""";
        web.List("head.ab", LoadingDef.TYPE_IMG);
        web.Offer("head.ab", Zip(("head.json", map), ("../escaped", "")));
        web.List("skin.ab", LoadingDef.TYPE_IMG);
        web.Offer("skin.ab", [1, 2, 3]);
        web.List("horn", LoadingDef.TYPE_AUDIO, version: 4);
        web.Offer("horn", [9]);

        web.TakeOver(game);
        var heads = game.Ready().Manager.gameresource.Head;

        Assert.Equal(new(7), heads.LoadImage("head_3")!.size);
        game.ExpectError("LoadImage");
        Assert.Equal(heads.list[0], heads.LoadImage(null));
        Assert.Contains("head_4", heads.nameSpriteDir.Keys);
        Assert.Equal([9], game.Manager.resourcesMgr.GetAudio("horn")!);
        Assert.Equal((4, true, false), (game.Saved.GetInt("AUDIO_horn"), game.Saved.Has("IMG_head.ab"), game.Saved.Has("IMG_skin.ab")));
        Assert.Equal([true, false], [.. new[] { "head.ab", "skin.ab" }.Select(name => Queue.IsHaveLoadingInfo(new(name, 9, LoadingDef.TYPE_IMG)))]);
        Assert.Equal((true, false), (game.Manager.resourcesMgr.GetImg("head.ab") != null, game.Manager.resourcesMgr.GetImg("skin.ab") != null));
        Assert.Empty(Directory.GetFiles(game.DataFolder, "escaped", SearchOption.AllDirectories));

        // An update that is no image leaves the old one alone.
        var stored = game.Manager.resourcesMgr.folder.PathOf(new("head.ab", 1, LoadingDef.TYPE_IMG));
        var before = File.ReadAllBytes(stored);
        web.List("head.ab", LoadingDef.TYPE_IMG, version: 2);
        web.Offer("head.ab", [1, 2, 3]);
        web.TakeOver(game);
        game.Ready();
        Assert.Equal(before, File.ReadAllBytes(stored));
        Assert.Equal(1, game.Saved.GetInt("IMG_head.ab"));
    }

    [Theory]
    [InlineData("pages of -1")]
    [InlineData("pages without end")]
    [InlineData("a page that unpacks to more than all pictures")]
    public void Broken_pictures_are_passed_over(string fault)
    {
        var pages = fault switch { "pages of -1" => -1, "pages without end" => int.MaxValue, _ => 1 };
        var map = $$"""{"pages":{{pages}},"sprites":[{"name":"head_3","rect":[0,0,7,7],"size":[7,7]}]}""";
        web.List("head.ab", LoadingDef.TYPE_IMG);
        web.Offer("head.ab", Zip(("head.json", map), ("head_0.page", pages == 1 ? new('0', 70 << 20) : "")));
        game.ExpectError("The sprite bank head");

        web.TakeOver(game);

        Assert.NotEqual(new(7), game.Ready().Manager.gameresource.Head.LoadImage("head_3")!.size);
        Assert.DoesNotContain(Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories), file => new FileInfo(file).Length > 64 << 20);
    }

    [Theory]
    [InlineData("picturescrollbasic", """{"idx":200,"hp":2147483647}""")]
    [InlineData("playerfight", """{"idx":1,"technique":2147483647}""")]
    [InlineData("playerlink", """{"id":3,"link1id":2147483647}""")]
    [InlineData("records", """{"idx":1,"hp":2147483647}""")]
    [InlineData("zhiye", """{"id":1,"atk":2147483647}""")]
    public void A_table_with_numbers_that_no_sum_can_hold_is_named_and_the_packages_copy_serves(string table, string row)
    {
        web.List(table, LoadingDef.TYPE_CONFIG, version: 999);
        web.Offer(table, Encoding.UTF8.GetBytes($$"""{"Data":[{{row}}]}"""));

        web.TakeOver(game);

        Assert.True(game.Ready().Manager.IsReady);
        Assert.Contains(game.Logged, line => line.Contains($"Table \"{table}\"") && line.Contains("2147483647"));
    }

    [Fact]
    public void A_start_that_a_table_stops_names_it_and_blames_no_network()
    {
        web.Answer(WebCall.ResourceList, """{"resourceslist":[]}""");
        game.ExpectError("jineng");

        web.TakeOver(game);
        game.Run(1);

        Assert.True(game.Sees("jineng") && game.Sees("数据表有误") && !game.Sees("网络"));
    }

    [Fact]
    public void Each_configured_server_knows_the_player_by_a_secret_of_its_own()
    {
        var atHome = game.Ready().Manager.GetDeviceId();
        var secrets = new[] { "127.0.0.1", "localhost", "127.0.0.1" }.Select(SecretFor).ToList();

        Assert.Equal((3, secrets[0]), (secrets.Append(atHome).Distinct().Count(), secrets[2]));
        Assert.All(secrets, secret => Assert.True(DeviceSecret.IsWellFormed(secret)));
        web.TakeOver(game);
        Assert.Equal(atHome, game.Manager.GetDeviceId());
    }

    [Fact]
    public void A_configured_server_that_knew_the_player_before_still_does()
    {
        var secret = DeviceSecret.Create();
        game.Restart(Setups.SavedGame([("DEVICE_ID", secret)]));    // at home

        Assert.Equal([true, false, true], new[] { "127.0.0.1", "localhost", "127.0.0.1" }.Select(host => SecretFor(host) == secret));
    }

    string SecretFor(string host)
    {
        var file = Path.Combine(game.DataFolder, "servers.json");
        File.WriteAllText(file, $$"""{"host":"{{host}}","gamePort":0}""");
        game.Servers = ServerAddresses.Load(file)! with { WebPort = web.Addresses.WebPort };
        game.Restart();
        return game.Manager.GetDeviceId();
    }

    [Fact]
    public void A_running_download_moves_the_bar()
    {
        game.Ready();
        web.List("horn", LoadingDef.TYPE_AUDIO);
        web.Offer("horn", [9]);
        web.TakeOver(game);
        List<(float, float)> progress = [];
        Queue.loadingProgressFun = (done, total) => progress.Add((done, total));

        game.Frame();
        var (finished, all) = progress[^1];
        Assert.True(SpinWait.SpinUntil(() => game.Manager.web.Arrived == 1, TimeSpan.FromSeconds(60)));
        Queue.Run();
        Assert.Equal((finished + 1, all), progress[^1]);

        progress.Clear();
        game.Ready();
        Queue.Run();
        Assert.Equal([(all, all), (all, all)], progress);   // the file, and the end
    }

    [Fact]
    public void Names_that_lead_out_of_the_folder_are_never_fetched()
    {
        foreach (var name in new[] { "../evil", "..", "", "/tmp/evil", @"a\b", "C:evil" })
            web.List(name, LoadingDef.TYPE_CONFIG);

        web.TakeOver(game);
        game.Ready();

        Assert.DoesNotContain(web.Requests, request => request.Contains(ServerAddresses.FileFolder));
    }

    [Theory]
    [InlineData("no server")]
    [InlineData("a list that is none")]
    [InlineData("a reply without a list")]
    [InlineData("an empty list")]
    [InlineData("a file that is not there")]
    [InlineData("a file of unknown kind")]
    [InlineData("a file server that is no address")]
    public void The_player_is_told_when_the_start_fails_for(string cause)
    {
        game.Ready();
        switch (cause)
        {
            case "no server": web.Dispose(); break;
            case "a list that is none": web.Answer(WebCall.ResourceList, "<html>"); break;
            case "a reply without a list": web.Answer(WebCall.ResourceList, "{}"); break;
            case "an empty list": web.Answer(WebCall.ResourceList, """{"resourceslist":[]}"""); game.ExpectError("jineng"); break;
            case "a file that is not there": web.List("extra", LoadingDef.TYPE_CONFIG); break;
            case "a file of unknown kind": web.List("extra", (LoadingDef)6); break;
            default: web.List("extra", LoadingDef.TYPE_CONFIG); web.Addresses = web.Addresses with { FileServer = "there" }; break;
        }

        web.TakeOver(game);
        game.Run(1);

        Assert.True(game.Sees(Failure));
        Assert.False(game.Manager.IsReady);
        Assert.All(Listed, table => Assert.True(File.Exists(game.ConfigFile(table))));
    }

    [Theory]
    [InlineData("""{"host":null}""", "\"host\"")]
    [InlineData("""{"host":"http://there"}""", "\"host\"")]
    [InlineData("""{"webPort":99999}""", "\"webPort\"")]
    [InlineData("""{"fileServer":"there"}""", "\"fileServer\"")]
    [InlineData("{\n\"gamePort\":true}", "line 2")]
    [InlineData("""{"hots":"there"}""", "hots")]
    [InlineData("null", "no settings")]
    public void A_mistake_in_the_addresses_is_named_with_its_file(string json, string named)
    {
        var file = Path.Combine(game.DataFolder, "servers.json");
        File.WriteAllText(file, json);

        var told = Assert.Throws<JsonException>(() => ServerAddresses.Load(file)).Message;

        Assert.StartsWith(file, told);
        Assert.Contains(named, told);
    }

    [Fact]
    public void A_start_that_fails_early_leaves_the_account_values_alone()
    {
        game.Saved.SetInt("Gold", 77);
        BlockTheFolder();

        game.Restart();
        game.RunUntil(() => game.Saved.GetInt("Accountid") != 0);

        Assert.Equal((true, 77), (game.Sees(Failure), game.Saved.GetInt("Gold")));
    }

    [Fact]
    public void A_damaged_table_costs_one_download()
    {
        File.WriteAllText(game.Ready().ConfigFile("item"), "\0\0\0");

        game.StartAgain();

        Assert.Equal((1, false), (Downloads, game.Sees(Failure)));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("""{"Data":[{"id":"one"}]}""")]
    public void The_package_serves_a_table_that_the_server_does_not(string? offered)
    {
        var version = game.Ready().Saved.GetInt("CONFIG_item");
        File.Delete(game.ConfigFile("item"));
        web.List("item", LoadingDef.TYPE_CONFIG, version: 2);
        if (offered != null)
            web.Offer("item", Encoding.UTF8.GetBytes(offered));

        web.TakeOver(game);

        Assert.Equal("银币", game.Ready().Manager.gamedata.getItemInfo(ItemConfig.silverid).name);
        Assert.Equal((false, version), (File.Exists(game.ConfigFile("item")), game.Saved.GetInt("CONFIG_item")));
    }

    [Fact]
    public void A_table_that_the_disk_refuses_serves_for_this_run()
    {
        var version = game.Ready().Saved.GetInt("CONFIG_item");
        web.List("item", LoadingDef.TYPE_CONFIG, version: 2);
        web.Offer("item", Encoding.UTF8.GetBytes(File.ReadAllText(game.ConfigFile("item")).Replace("银币", "铜钱")));
        Directory.CreateDirectory(game.ConfigFile("item.new"));

        web.TakeOver(game);

        Assert.Equal("铜钱", game.Ready().Manager.gamedata.getItemInfo(ItemConfig.silverid).name);
        Assert.Equal(version, game.Saved.GetInt("CONFIG_item"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("taptap")]      // there the shop is asked for the newer game, and a desktop has none
    public void An_outdated_program_shows_the_news_and_quits(string channel)
    {
        game.EnterTitle();
        game.Rewrite("version", new VersionInfo { version = 1737, desc = "请更新" });

        game.Restart();
        game.Manager.SetChannel(channel);
        game.Run(1);
        Assert.True(game.Sees("请更新") && !game.Manager.IsReady);

        game.Click("close_btn");
        Assert.True(World.HasQuit);
    }

    [Theory]
    [InlineData("2099/12/31 23:59:59", true)]
    [InlineData("2001/01/01 00:00:00", false)]
    public void The_title_announces_an_activity_for_as_long_as_it_runs(string end, bool announced)
    {
        game.EnterTitle();
        game.Rewrite("activity", new ActivityInfo { id = 1, desc = "大宴三日", start = "2000/01/01 00:00:00", end = end });

        game.StartAgain();
        Assert.Equal(announced, game.CanClick("Activity"));

        if (announced)
            game.Click("Activity");
        Assert.Equal(announced, game.Sees("大宴三日"));
    }

    [Fact]
    public void Consent_is_asked_until_it_is_given()
    {
        game.Run(1);
        game.Click("close_btn");
        Assert.True(World.HasQuit);

        game.Restart();
        game.Run(1);
        game.Click("confirm_btn");
        game.StartAgain();
        Assert.False(game.Manager.priviteManager.sceneObject.active);
    }

    [Fact]
    public void The_first_requests_are_those_that_a_backend_expects()
    {
        web.Answer(WebCall.AccountOpen, """{"accountid":0,"time":1799596801,"servertime":5}""");
        web.TakeOver(game);
        var manager = game.Ready().Manager;
        manager.turn = 12;
        _ = manager.UpdateRankList(340);
        game.Frame();

        var (opening, name) = ($"/account_open/houtai/vkzmtpbrlen text/plain deviceid={manager.GetDeviceId()}", manager.GetQuickName());
        string[] expected =
        [
            opening,
            opening,
            $"/get_gameresource/houtai/vkzmtpbrlen text/plain accountid={name}",
            $"/rankupdate/houtai/vkzmtpbrlenj application/x-www-form-urlencoded accountid={manager.GetQuick()}&name={name}&turn=12&point=340",
        ];
        Assert.Equal(expected, web.Requests.Order());
        Assert.Equal(("HXHX1000", 0, 1799596801), (name, manager.Role.accountid, Util.timetoday));
    }

    void BlockTheFolder()
    {
        game.Manager.resourcesMgr.DeleteAllResources();
        File.WriteAllText(Path.Combine(game.DataFolder, "loading"), "in the way");
        game.ExpectError("loading");
    }

    static byte[] Zip(params (string Name, string Text)[] entries)
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in entries)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }
        return bytes.ToArray();
    }
}
