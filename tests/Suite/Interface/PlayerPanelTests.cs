namespace Halvex.Tests;

public sealed class PlayerPanelTests : IDisposable
{
    const string Gift = """{"result":"0","keyid":7,"list":"[{\"itemid\":20002,\"count\":100}]"}""";

    readonly Playtest game = new();

    public PlayerPanelTests() => game.EnterMenu();

    HXDataRole Role => game.Manager.Role;

    MainUIPlayerInfo Bar => game.Manager.Menu.mainUIPlayerInfo;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Options_survive_a_restart_but_for_the_close_up()
    {
        Click("info", "music", "sound", "fight", "auto", "endless", "stagecontinue", "stagecontinue", "continue");
        game.Click("buypower");
        Assert.Null(World.Audio.Music);
        game.StartAgain();

        Assert.Equal(
            (false, false, false, true, 1, false),
            (HalvexGameSettingInfo.music, HalvexGameSettingInfo.soundeffects, HalvexGameSettingInfo.fight, HalvexGameSettingInfo.auto,
                HalvexGameSettingInfo.endless, HalvexGameSettingInfo.stagecontinue));
        Assert.Equal((0, 1), (Role.continuefight, Role.autobuypower));
    }

    [Fact]
    public void Stamina_gets_dearer_through_the_day_and_is_cheap_again_the_next()
    {
        (Role.gold, Role.power) = (10_000, 120);
        int Buy()
        {
            var before = Role.gold;
            Click("powerbuy");
            game.Run(seconds: 1);
            return before - Role.gold;
        }

        Click("powerAdd");
        Assert.Equal([40, 60, 100, 150, 200, 200], Enumerable.Range(0, 6).Select(_ => Buy()));
        Assert.Equal(7 * 120, Role.power);

        game.Wait(Util.Day);
        Click("powerbg", "powerAdd");
        Role.gold = 1000;
        game.DoubleClick("powerbuy_btn");
        Assert.Equal(1000 - 40, Role.gold);
    }

    [Fact]
    public void Stamina_from_an_item_takes_the_item()
    {
        game.Manager.Items.AddItem(ItemConfig.Rations, 1);

        Click("powerAdd", "poweritem");
        game.Run(seconds: 1);
        Click("poweritem");

        Assert.Equal(120 + 60, Role.power);
        Assert.True(game.SeesAlert(RtAlertInfo.NoItem));
    }

    [Fact]
    public void Of_several_stamina_items_the_one_with_the_lowest_id_is_offered()
    {
        const int Wine = 20105;
        game.Manager.Items.AddItem(ItemConfig.Rations, 1);
        game.Manager.Items.AddItem(Wine, 1);

        Click("powerAdd", "poweritem");

        Assert.Equal(0, game.Manager.Items.GetPlayerItemCount(Wine));
    }

    [Fact]
    public void The_keys_show_a_figure_in_full_while_they_rest_on_it()
    {
        Role.gold = 123_456;
        game.Press(Key.Tab);
        World.Input.Focus = Bar.PlayerSliver.sceneObject.parent;
        Assert.True(game.Sees("123456"));

        game.Press(Key.Tab);
        Assert.False(game.Sees("123456"));
    }

    [Fact]
    public void The_bar_shows_stamina_coming_back()
    {
        Role.power = 10;
        game.Wait(10 * Util.Minute);
        game.Run(1.1f);
        Assert.Equal("12/120", Bar.PowerText.text);
    }

    [Theory]
    [InlineData("powerAdd powerbuy", RtAlertInfo.NoGold)]
    [InlineData("info changename changeconfirm", RtAlertInfo.SameName)]
    [InlineData("info applykey cdkconfirm", RtAlertInfo.CDKNoWork)]
    [InlineData("info updateplayerinfo", RtAlertInfo.UpdateItemLimit)]
    [InlineData("info downloadplayerinfo updateconfirm", RtAlertInfo.StringLimit)]
    [InlineData("info delad", RtAlertInfo.DeleteAdSucess)]
    public void A_player_with_empty_hands_is_answered(string buttons, RtAlertInfo answer)
    {
        Click(buttons.Split(' '));
        Assert.True(game.SeesAlert(answer));
    }

    [Theory]
    [InlineData(100, "子龙", 0)]
    [InlineData(99, "", 99)]
    public void A_new_name_costs_gold(int gold, string name, int left)
    {
        Role.gold = gold;
        Click("info", "changename");
        game.Type(" 子龙 ");
        game.Press(Key.Enter);

        Assert.Equal((name, left), (game.Saved.GetString("Nickname"), Role.gold));
    }

    [Fact]
    public void The_red_dot_of_research_follows_the_purse()
    {
        Bar.SettingPlane.CDKPlane.AnsysItemJson(Gift);
        game.Frame();
        Assert.True(game.Manager.Menu.Dot("build_btn").IsLit);

        Click("close", "info", "changename");
        game.Type("子龙");
        game.Press(Key.Enter);
        Assert.False(game.Manager.Menu.Dot("build_btn").IsLit);
    }

    [Fact]
    public void After_a_refusal_the_player_types_on()
    {
        Click("info", "applykey");
        game.Type("鸡助");
        game.Press(Key.Enter);
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.CDKNoWork));

        game.Press(Key.Escape, Key.Backspace);
        game.Type("肋");

        Assert.Equal("鸡肋", Bar.SettingPlane.CDKPlane.Input.text);
    }

    [Fact]
    public void A_hero_of_the_new_faction_lends_his_face_for_good()
    {
        Click("Icon");
        game.Click("enchantprefab", 1);
        game.Restart();
        game.EnterMenu();

        Assert.Equal($"head_{game.Manager.Factions.HeroesOf(1)[0]}", Bar.PlayerIcon.sprite!.name);
    }

    [Fact]
    public void Experience_stops_at_the_top_level()
    {
        Role.exp = int.MaxValue;
        Bar.UpdateUI();
        Assert.Equal((120, game.Manager.gamedata.getExpBaseInfo(120).leadtotal, 1f), (Role.level, Role.exp, Bar.ExpSlider.value));
    }

    [Fact]
    public void A_gift_code_pays_once_even_on_a_double_click()
    {
        Click("info", "applykey");
        game.Type("鸡肋");
        World.Input.PressKey(Key.Enter);
        game.Press(Key.Enter);
        game.Run(1);
        Assert.Equal(8888, Role.silver);
        Assert.Single(game.Shown<EnchantPrefabInfo>());

        Bar.SettingPlane.CDKPlane.AnsysItemJson(Gift);
        Assert.True(game.SeesAlert(RtAlertInfo.CDKLIMIT));
        Assert.Equal((0, """{"cdkid":[7]}"""), (Role.gold, game.Saved.GetString("cdklist")));
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("""{"result":9}""")]
    [InlineData("""{"result":0,"keyid":7}""")]
    [InlineData("""{"result":0,"keyid":7,"list":"[{\"itemid\":20002,\"count\":5},{\"itemid\":true}]"}""")]
    public void A_bad_reply_grants_nothing_and_leaves_the_code_unused(string reply)
    {
        Bar.SettingPlane.CDKPlane.AnsysItemJson(reply);
        Assert.Equal((0, true), (Role.gold, game.Manager.alertManager.sceneObject.active));

        Bar.SettingPlane.CDKPlane.AnsysItemJson(Gift);
        Assert.Equal(100, Role.gold);
    }

    [Fact]
    public void A_cloud_save_comes_back_by_the_id_that_the_panel_shows()
    {
        game.Manager.Items.AddItem(ItemConfig.CloudSave, 1);
        Role.AddGold(500);
        Click("info", "updateplayerinfo");
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.UpdateSucess));
        Role.AddGold(-500);

        Click("close", "downloadplayerinfo", "copy");
        game.Press(Key.Escape);
        game.Click(Bar.SettingPlane.CloudSavePlane.Input.sceneObject);
        game.Type(game.Copied.Single());
        Click("updateconfirm");
        game.RunUntil(() => World.HasQuit);

        Assert.Equal(500, game.Saved.GetInt("Gold"));
    }

    [Fact]
    public void After_deleting_the_files_the_game_loads_again_and_has_lost_nothing()
    {
        var before = game.Manager;
        Role.AddGold(500);

        Click("info", "delres");
        Assert.False(File.Exists(game.ConfigFile("item")));
        game.RunUntil(() => game.Manager != before);
        game.EnterMenu();

        Assert.True(File.Exists(game.ConfigFile("item")));
        Assert.Equal(("500", 5), (Bar.PlayerSliver.text, game.Manager.playermanager.GetPlayerCount()));
    }

    [Theory]
    [InlineData("confirm", "", true)]
    [InlineData("close", "{}", false)]
    public void The_world_is_reset_only_when_confirmed(string answer, string cities, bool quits)
    {
        game.Saved.SetString("playercityList", "{}");
        Click("info", "restart", answer);
        Assert.Equal((cities, quits), (game.Saved.GetString("playercityList"), World.HasQuit));
    }

    [Fact]
    public void The_reset_pays_back_what_the_seats_have_cost()
    {
        var (first, second) = (game.Manager.gamedata.getWorldMapMainCityInfo(1), game.Manager.gamedata.getWorldMapMainCityInfo(2));
        foreach (var (cityid, seat) in new[] { (1, 3), (2, 1), (3, 2) })
            game.Conquest.Cities.Change(cityid, city => city with { maincitylevel = seat });

        Click("info", "restart", "confirm");
        Assert.True(game.Sees("获得"));
        game.RunUntil(() => World.HasQuit, seconds: 5);
        game.Restart();
        game.EnterMenu();

        Assert.Equal(2 * first.itemcount + second.itemcount, game.Manager.Items.GetPlayerItemCount(first.itemid));
    }

    [Fact]
    public void The_advertisement_mode_flips_when_confirmed()
    {
        Click("info", "adinfo", "confirm");
        Assert.Equal((0, true), (game.Saved.GetInt("admode", -1), game.Sees("清爽模式")));
    }

    [Fact]
    public void The_question_about_the_advertisement_mode_tells_what_ends_it()
    {
        Click("info", "adinfo");
        game.Picture("question");
        Assert.True(game.Sees("又回到广告模式"));
        Click("confirm");
        game.Press(Key.Escape);
        Click("build", "unlock");
        Assert.Equal(1, game.Saved.GetInt("admode"));
    }

    void Click(params string[] buttons) => Array.ForEach(buttons, button => game.Click($"{button}_btn"));
}
