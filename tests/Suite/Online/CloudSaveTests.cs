/*
 * Drives the cloud save from both ends: one device uploads its progress and gets a code, and a
 * second device trades that code for the progress. The first test runs the whole trip against a
 * TestBackend. The failure and timing tests put a FakeWeb in its place, mostly through Exchange,
 * which readies a game, runs the request and plays one frame. Two tests call CloudSave.Write and
 * CloudSave.Restore directly on a Preferences object. A successful download ends in World.HasQuit,
 * so restored values are checked only after the game has been started again.
 */
using Halvex.Net;

namespace Halvex.Tests;

public class CloudSaveTests
{
    [Fact]
    public void A_game_moves_to_another_device_whole_and_without_its_identity()
    {
        using var server = new TestBackend();
        foreach (var file in Directory.GetFiles(Assets.PathOf("package")))
            File.Copy(file, Path.Combine(server.Package, Path.GetFileName(file)));
        var (uuid, firstDevice) = UploadFromFirstDevice(server.Addresses with { GamePort = 0 });

        using var game = new Playtest { Servers = server.Addresses with { GamePort = 0 } };
        game.Restart();
        game.EnterMenu();
        // Taken before the download, because both must still be this device's own values after the
        // restore.
        var (account, tableVersion) = (game.Manager.Role.accountid, game.Saved.GetInt("CONFIG_item"));
        // A key that the uploaded copy lacks. Its absence at the end shows that the copy replaces
        // the progress instead of being merged into it.
        game.Saved.SetInt("only here", 1);
        game.Manager.DownLoadClientPlayerinfo(uuid);
        game.Frame();
        Assert.True(game.SeesAlert(RtAlertInfo.DownLoadSucess));

        // The old game still runs for a moment, and saves as it always does.
        game.Manager.Role.Save();
        game.Manager.playermanager.SavePlayerList();
        game.RunUntil(() => World.HasQuit, seconds: 3);
        game.StartAgain();

        var manager = game.Manager;
        Assert.Equal(("左|右", 555, 9), (manager.Role.nickname, manager.Role.gold, game.Saved.GetInt("only there")));
        Assert.True(manager.playermanager.CheckHeroId(4));
        // The copy holds the count left after the upload was paid for: two were added on the first
        // device and one was spent.
        Assert.Equal((false, 1), (game.Saved.Has("only here"), manager.Items.GetPlayerItemCount(ItemConfig.CloudSave)));
        // The first device had stored -1 as CONFIG_item, so a copied value would show here.
        Assert.Equal((account, tableVersion), (manager.Role.accountid, game.Saved.GetInt("CONFIG_item")));
        Assert.NotEqual(firstDevice, manager.GetDeviceId());
    }

    /// <summary>
    /// A key that exists keeps its kind if the text can be read as that kind: over the int 1, "12"
    /// becomes 12, but "abc" stays text. An absent key becomes an int if the text is a whole
    /// number, and text otherwise.
    /// </summary>
    [Theory]
    [InlineData("text", "12", "12")]
    [InlineData("", "12", "12")]
    [InlineData(1, "12", 12)]
    [InlineData(1, "abc", "abc")]
    [InlineData(1.5f, "2", 2f)]
    [InlineData(null, "12", 12)]
    [InlineData(null, "{}", "{}")]
    public void A_restored_value_takes_the_kind_of_its_key(object? before, string copy, object expected)
    {
        var saved = new Preferences();
        // Null matches no case, so the key stays absent.
        switch (before)
        {
            case string text: saved.SetString("key", text); break;
            case int whole: saved.SetInt("key", whole); break;
            case float real: saved.SetFloat("key", real); break;
        }

        // DEVICE_ID and CONFIG_zip travel in the copy only to be dropped; Assert.Single below
        // fails if either is stored.
        CloudSave.Restore(CloudSave.Write([new("key", copy), new("DEVICE_ID", "another's"), new("CONFIG_zip", "17")]), saved);

        Assert.Equal(new("key", expected), Assert.Single(saved.All));
    }

    /// <summary>
    /// Null registers no answer at all. The replies then get nearer to a good one: no JSON, empty
    /// content, a list cut off in the middle, an object without a list. Content of "-1" has an
    /// alert of its own.
    /// </summary>
    [Theory]
    [InlineData(null, RtAlertInfo.DownLoadFail)]
    [InlineData("<html>", RtAlertInfo.DownLoadFail)]
    [InlineData("""{"content":""}""", RtAlertInfo.DownLoadFail)]
    [InlineData("""{"content":"{\"clientinfolist\":[{\"key\":\"Gold\",\"value\":\"5\"},"}""", RtAlertInfo.DownLoadFail)]
    [InlineData("""{"content":"{}"}""", RtAlertInfo.DownLoadFail)]
    [InlineData("""{"content":"-1"}""", RtAlertInfo.DownLoadAdminLimit)]
    public void A_failed_download_is_told_and_changes_nothing(string? reply, RtAlertInfo alert)
    {
        using var game = Exchange(WebCall.SaveDownload, reply, account: 7, manager => manager.DownLoadClientPlayerinfo("code"));

        // A successful download quits within three seconds, so a wrong quit would have happened by
        // the end of this run.
        game.Run(3);
        Assert.True(game.SeesAlert(alert));
        Assert.Equal((false, 0), (World.HasQuit, game.Saved.GetInt("Gold")));
    }

    /// <summary>
    /// Account 0 fails even though its reply is a good one.
    /// </summary>
    [Theory]
    [InlineData(7, null)]
    [InlineData(7, "<html>")]
    [InlineData(7, "{}")]
    [InlineData(0, """{"uuid":"code"}""")]
    public void A_failed_upload_is_told_and_costs_nothing(int account, string? reply)
    {
        using var game = Exchange(WebCall.SaveUpload, reply, account, manager => manager.GetClientPlayerinfo());

        Assert.True(game.SeesAlert(RtAlertInfo.UpdateFail));
        // Exchange hands out exactly one, so a count of one means that nothing was taken.
        Assert.Equal(1, game.Manager.Items.GetPlayerItemCount(ItemConfig.CloudSave));
    }

    [Fact]
    public void One_pigeon_flies_at_a_time()
    {
        using var web = new FakeWeb();
        web.Answer(WebCall.SaveUpload, """{"uuid":"code"}""");
        using var game = Exchange(web, account: 7, manager =>
        {
            var plane = manager.Menu.mainUIPlayerInfo.SettingPlane.CloudSavePlane;
            // Together with the one from Exchange this makes two, enough to pay for both uploads.
            // That one is left shows that the second call was turned away for another reason than
            // an empty purse.
            manager.Items.AddItem(ItemConfig.CloudSave, 1);
            plane.Upload();
            plane.Upload();
        });

        Assert.Equal((1, 1), (web.Requests.Count(request => request.Contains("content=")), game.Held(ItemConfig.CloudSave)));
    }

    [Fact]
    public void The_replaced_game_is_kept_in_a_file()
    {
        var folder = Directory.CreateTempSubdirectory("halvex");
        var file = Path.Combine(folder.FullName, "progress.json");
        var saved = new Preferences(file);
        saved.SetInt("Gold", 5);

        CloudSave.Restore(CloudSave.Write([new("Gold", "9")]), saved);

        // The old progress lands beside the file under the added ending ".replaced1" and can be
        // opened as Preferences itself.
        Assert.Equal((9, 5), (saved.GetInt("Gold"), new Preferences(file + ".replaced1").GetInt("Gold")));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_download_that_is_called_off_replaces_nothing()
    {
        using var web = new FakeWeb();
        web.Answer(WebCall.SaveDownload, RecordJson.Write(new CloudCourier.SaveReply { content = CloudSave.Write([new("Gold", "9")]) }));
        using var game = new Playtest();
        web.TakeOver(game);
        game.EnterMenu();
        game.Click("info_btn");
        game.Click("downloadplayerinfo_btn");
        game.Type("code");

        // No frame passes between the two keys, so the request is already out when Escape calls it
        // off. The reply, which holds a valid copy, must then be ignored.
        World.Input.PressKey(Key.Enter);
        World.Input.PressKey(Key.Escape);
        game.Run(3);

        Assert.Contains(web.Requests, request => request.Contains("uuid=code"));
        Assert.Equal((false, 0, true), (World.HasQuit, game.Saved.GetInt("Gold"), game.CanClick("downloadplayerinfo_btn")));
    }

    static (string Uuid, string Device) UploadFromFirstDevice(ServerAddresses servers)
    {
        using var game = new Playtest { Servers = servers };
        game.Restart();
        game.EnterMenu();
        var manager = game.Manager;
        manager.Menu.AddAitem(Setups.Items("20002x555 20088x2 4x1"));
        manager.Role.nickname = "左|右";
        manager.Role.Save();
        game.Saved.SetInt("only there", 9);
        game.Saved.SetInt("CONFIG_item", -1);

        manager.GetClientPlayerinfo();
        game.Frame();

        Assert.True(game.SeesAlert(RtAlertInfo.UpdateSucess));
        Assert.Equal(1, manager.Items.GetPlayerItemCount(ItemConfig.CloudSave));
        // The code alone is enough to fetch the progress, as the second device does, so it has to
        // stay out of the log.
        Assert.DoesNotContain(game.Logged, line => line.Contains(manager.Role.clientuuid));
        return (game.Saved.GetString("ClientUUID"), manager.GetDeviceId());
    }

    static Playtest Exchange(WebCall call, string? reply, int account, Action<HalvexManager> ask)
    {
        // Disposed as soon as the game is handed back, so the exchange must be over by then. A
        // test that wants to read web.Requests passes in its own FakeWeb.
        using var web = new FakeWeb();
        if (reply != null)
            web.Answer(call, reply);
        return Exchange(web, account, ask);
    }

    static Playtest Exchange(FakeWeb web, int account, Action<HalvexManager> ask)
    {
        var game = new Playtest();
        web.TakeOver(game);
        var manager = game.Ready().Manager;
        manager.Role.accountid = account;
        manager.Items.AddItem(ItemConfig.CloudSave, 1);
        // Switched on by hand, so that the check after the frame proves that the end of the
        // exchange switches it off, whether it succeeded or failed.
        manager.Menu.mainUIPlayerInfo.UpdatePlayerinfoPlane.active = true;

        ask(manager);
        game.Frame();

        Assert.False(manager.Menu.mainUIPlayerInfo.UpdatePlayerinfoPlane.active);
        return game;
    }
}
