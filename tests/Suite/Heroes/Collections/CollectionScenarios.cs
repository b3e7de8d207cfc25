namespace Halvex.Tests;

public class CollectionScenarios
{
    [Fact]
    public void A_new_player_owns_the_leader_once_and_he_can_fight()
    {
        using var game = new Playtest();
        game.EnterTitle();
        game.Restart();
        game.EnterTitle();

        Assert.Single(game.Manager.playermanager.GetPlayerList(), hero => hero.InfoId == Collections.LeaderHeroId);
        Assert.True(LeaderOf(game) is { PlayerATK: > 0, PlayerHP: > 0, PlayerName: not "" });
    }

    [Fact]
    public void What_was_saved_reaches_the_leader_after_a_restart()
    {
        using var game = new Playtest();
        game.EnterTitle();
        var (tables, bare) = (game.Manager.gamedata, LeaderOf(game));
        var stage = tables.picturescrollbasiclist.Find(row => row.damage > 0);
        var kind = tables.equiplist.Find(row => row.changenum > 0);
        var worn = new PlayerEquipItemInfo { equipindex = 1001, itemid = kind.id, equipplayerid = bare.UUID, enchanttype1 = 2, enchantvalue1 = 500 };

        game.Manager.playermanager.EquipUp(kind.id, worn.equipindex, bare.UUID);
        game.Saved.SetDocument("playerequiplist", new PlayerEquipItemInfoList { list = [worn, new() { equipindex = 1002, itemid = kind.id }] });
        game.Saved.SetDocument("playerpicturescrolllist", new PlayerPictureScrollList { list = [new() { heroid = 1, star = 1, picidx = stage.idx }] });
        game.Restart();
        game.EnterTitle();

        Assert.True(LeaderOf(game).PlayerATK >= bare.PlayerATK + 500);
        Assert.Equal(bare.PlayerDamageAdd + stage.damage, LeaderOf(game).PlayerDamageAdd);
        Assert.Equal(kind.changenum, game.Manager.Items.GetPlayerItemCount(ItemConfig.ForgeMaterial));
    }

    [Fact]
    public void What_is_raised_counts_in_both_battles_without_a_restart()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var (grid, archery) = (LeaderOf(game).PlayerATK, ArcheryAttack(game));
        game.Manager.Role.level = RecordTrainer.OpeningLevel;
        game.Receive("30002x20 30005x999 40149x40 40005x150 40022x80");

        new HeroRounds().Take(game);

        Assert.True(game.CanClick("hero_btn"));
        Assert.DoesNotContain(["hero_btn", "seal_btn", "record_btn"], door => game.Manager.Menu.Dot(door).IsLit);
        Assert.Equal((35, 3, 5, 8), (game.Leader.level, game.Leader.star, game.Leader.equiplist.Length, game.HeroOf(22).star));
        Assert.True(game.Manager.Collections.Album.playerPictureScrollAddInfo.atk > 0);
        Assert.True(LeaderOf(game).PlayerATK > grid + 100 && ArcheryAttack(game) > archery + 100);
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(22, 10)]    // he comes with eight stars
    public void A_new_hero_is_lit_with_a_press_for_each_star_and_one_message(int heroid, int presses)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Receive($"{heroid}x1");
        game.Click("seal_btn");
        game.OpenScroll(heroid);
        for (var press = 3; press <= presses; press++)
            game.Click("levelup_btn");

        Assert.True(game.SeesAlert(RtAlertInfo.PlayerPictureScrollSucess));
        game.Press(Key.Enter);
        Assert.True(game.CanClick("tips_btn") && !game.Manager.Heroes.Album.Waits(heroid));
    }

    [Fact]
    public void A_star_from_the_album_reaches_the_activities_at_once()
    {
        const int ThreeStarsOfQualityFour = 8;
        using var game = new Playtest();
        game.EnterMenu();
        game.Shape(5, hero => hero with { star = 2 });
        game.Receive("40005x30");

        game.Manager.Heroes.Album.LevelUp(5);

        Assert.Equal(1, game.Manager.Menu.activityManager.Goals[ThreeStarsOfQualityFour].finishcount);
    }

    [Fact]
    public void A_waiting_record_lights_the_drawer_until_it_is_raised()
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.level = RecordTrainer.OpeningLevel;
        game.Receive("40005x31");
        game.Frame();
        Assert.True(game.Manager.Menu.Dot("more_btn").IsLit);

        game.Manager.Heroes.Records.AutoRecordHeroLevelUp(1);
        game.Frame();
        Assert.False(game.Manager.Menu.Dot("more_btn").IsLit);
    }

    [Fact]
    public void The_records_open_where_a_hero_can_rise()
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.level = RecordTrainer.OpeningLevel;
        var inTheLastRecord = game.Manager.gamedata.getPlayerBaseInfo(86);
        game.Receive($"{inTheLastRecord.id}x1 {inTheLastRecord.brokenid}x999");
        game.Follow("more_btn", "record_btn");

        var record = game.Shown<RecordPrefabManager>().First(record => record.Tip.active).sceneObject;
        Assert.True(game.Manager.Menu.recordManager.view.sceneObject.WorldRect.Contains(record.WorldRect.Centre));
    }

    [Fact]
    public void Damaged_documents_are_set_aside_and_every_screen_still_opens()
    {
        string[] keys = ["playerpicturescrolllist", "playerrecordlist", "stageselectlist", "startergear"];
        using var game = new Playtest();
        game.EnterMenu();
        game.OpenLeader();
        foreach (var key in keys)
            game.Saved.SetString(key, "{");
        game.Restart();
        game.EnterMenu();
        game.Click("cancel_btn");   // he is told of each when it is read
        game.OpenLeader();
        game.Press(Key.Escape, Key.Escape, Key.Escape);
        game.Manager.Role.level = RecordTrainer.OpeningLevel;

        new HeroRounds().Take(game);

        Assert.Equal(keys.Length, game.Saved.All.Count(saved => !keys.Contains(saved.Key) && saved.Value is "{"));
        Assert.Equal(5, game.Manager.Collections.Equipment.GetEquipList().Count);
    }

    static float ArcheryAttack(Playtest game)
    {
        game.Run(0.5f);     // the last click must not count as the first half of a double one
        game.StartRun();
        var attack = game.Battle.Values.Arrowatk;
        game.QuitRun();
        game.GoHome();
        return attack;
    }

    static PlayerInfo LeaderOf(Playtest game)
    {
        var unit = new PlayerInfo(game.Manager.Holdings);
        unit.UpdateUI(game.Manager.playermanager.getPlayerInfoForHeroID(Collections.LeaderHeroId));
        return unit;
    }
}
