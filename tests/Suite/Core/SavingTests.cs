namespace Halvex.Tests;

/// <summary>The game on a real file.</summary>
public sealed class SavingTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("halvex");

    string SaveFile => Path.Combine(folder.FullName, "progress.json");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void What_is_won_in_the_last_frame_of_a_battle_is_there_at_the_next_start()
    {
        using (var game = InMenu())
        {
            game.StartRun();
            game.Manager.Menu.AddAitem(Setups.Items("20003x5 30001x2 50x1"));
            game.Manager.Role.nickname = "half of \ud83d";
            game.Manager.Role.Save();
        }

        using var next = InMenu();
        var manager = next.Manager;
        Assert.Equal((5, 2, true), (manager.Role.diamond, manager.Items.GetPlayerItemCount(30001), manager.playermanager.CheckHeroId(50)));
    }

    [Fact]
    public void A_menu_at_rest_leaves_the_disk_alone_and_a_wait_at_full_stamina_earns_nothing()
    {
        using var game = InMenu();
        game.Saved.Flush();
        var before = File.ReadAllText(SaveFile);
        game.Wait(Util.Hour);
        game.Run(3);
        game.Saved.Flush();
        Assert.Equal(before, File.ReadAllText(SaveFile));

        game.Manager.Role.ConsumePower(20);
        game.StartAgain();
        Assert.Equal(100, game.Manager.Role.power);
    }

    [Fact]
    public void A_game_that_nobody_plays_leaves_another_computers_alone_and_its_player_reads_what_became_of_that()
    {
        using var game = InMenu();
        game.Manager.Role.ConsumePower(60);
        game.Saved.Flush();
        File.WriteAllText(SaveFile, "{}");
        game.Wait(10 * Util.Minute);
        game.Manager.Menu.offLineRewardManager.OnLineTime();
        game.Manager.Menu.longBoatManager.OnNews((int)LongBoatStatue.Move);
        game.Run(3);
        game.Saved.Flush();
        Assert.Equal((62, "{}"), (game.Manager.Role.power, File.ReadAllText(SaveFile)));

        game.Manager.Role.AddGold(1);
        game.Saved.Flush();
        game.RunUntil(() => game.Sees("progress.json.replaced1"));
        game.Manager.alertManager.ShowAitemListDesc(ItemConfig.goldid, 1);
        game.Run(1);
        for (var reads = 1; reads >= 0; reads--)
        {
            game.Press(Key.Escape);
            game.Run(1);
            Assert.Equal(reads == 1, game.Sees("progress.json.replaced1"));
        }
    }

    [Fact]
    public void The_player_is_told_where_a_save_that_cannot_be_read_was_put()
    {
        File.WriteAllText(SaveFile, "{\"Gold\": 5");

        using var game = new Playtest(saved: new(SaveFile)).Ready();

        game.Picture("told");
        Assert.True(game.Sees("progress.json.unreadable1"));
    }

    [Fact]
    public void The_player_is_told_once_what_was_set_aside_whenever_it_is_found()
    {
        File.WriteAllText(SaveFile, """{"Gold":"500","playerlist":"{\"list\":[","later":"[","Diamond":7}""");
        using var game = new Playtest(saved: new(SaveFile)).Ready();

        game.Picture("told");
        Assert.True(game.Sees("金币、武将"));
        Assert.Equal(("500", 7), (game.Saved.GetString("Gold.unreadable1"), game.Manager.Role.diamond));

        game.Saved.GetDocument<PlayerItemInfoList>("later");
        game.Click("close_btn");
        game.Run(0.5f);
        Assert.Equal((true, false), (game.Sees("其他记录"), game.Sees("金币、")));
    }

    [Theory]
    [InlineData(false, "接着")]
    [InlineData(true, "已退回")]
    public void A_save_that_is_gone_or_damaged_goes_on_from_the_last_good_start_and_the_player_is_told(bool stays, string told)
    {
        using (var game = InMenu())
            game.Manager.Role.AddGold(71);
        InMenu().Dispose();
        File.Delete(SaveFile);
        if (stays)
            File.WriteAllText(SaveFile, "{");

        using var next = new Playtest(saved: new(SaveFile)).Ready();

        next.Picture("told");
        Assert.True(next.Sees($"{told} {File.GetLastWriteTime(SaveFile + ".good"):M 月 d 日}启动时的进度"));
        Assert.Equal(71, next.Manager.Role.gold);
    }

    [Fact]
    public void One_cut_text_costs_no_hero()
    {
        using (var game = InMenu())
            game.ShapeLeader(hero => hero with { heroexp = 4141 });
        InMenu().Dispose();
        File.WriteAllText(SaveFile, File.ReadAllText(SaveFile).Replace("\"playerlist\": \"{", "\"playerlist\": \"").Replace("\"Gold\": ", "\"Gold\": 9e99"));

        for (var start = 1; start <= 2; start++)
        {
            using var game = new Playtest(saved: new(SaveFile)).Ready();
            game.Picture("told");
            Assert.Equal(start == 1, game.Sees("已取回") && game.Sees("金币、武将"));
            Assert.Equal(4141, game.Leader.heroexp);
        }
    }

    [Fact]
    public void A_copy_that_is_damaged_too_is_kept_beside_the_next()
    {
        InMenu().Dispose();
        File.WriteAllText(SaveFile, File.ReadAllText(SaveFile).Replace("\"playerlist\": \"{", "\"playerlist\": \""));
        var damaged = File.ReadAllText(SaveFile + ".good").Replace("\"playerlist\"", "#\"playerlist\"");
        File.WriteAllText(SaveFile + ".good", damaged);

        for (var start = 1; start <= 2; start++)
            InMenu().Dispose();

        Assert.Equal(damaged, File.ReadAllText(SaveFile + ".good.unreadable1"));
        Assert.False(File.Exists(SaveFile + ".good.unreadable2"));
    }

    [Fact]
    public void A_hero_table_that_lacks_rows_takes_nobody_without_a_copy_of_the_game_and_never_the_leader()
    {
        const int Stranger = 50;
        using var game = InMenu();
        game.Manager.playermanager.AddPlayerInfo(Stranger);
        game.ShapeLeader(hero => hero with { heroexp = 4141 });
        game.Rewrite("playerinfo", [.. game.Manager.gamedata.playerbaselist.Rows.Where(row => row.id is not (Stranger or Collections.LeaderHeroId))]);

        game.StartAgain();

        game.Picture("told");
        Assert.True(game.Sees("1 位武将解甲归田") && game.Sees("progress.json.replaced1"));
        Assert.Equal((4141, false), (game.Leader.heroexp, game.Manager.playermanager.CheckHeroId(Stranger)));
        Assert.Contains(new Preferences(SaveFile + ".replaced1").GetDocument<PlayerInfoList>("playerlist")!.list, hero => hero.InfoId == Stranger);
    }

    [Fact]
    public void A_disk_that_refuses_is_told_once_for_each_spell_and_saving_resumes()
    {
        using var game = InMenu();
        for (var spell = 1; spell <= 2; spell++)
        {
            game.Saved.Flush();
            var obstacle = Directory.CreateDirectory(SaveFile + ".new");
            Earn();
            game.Click("close_btn");    // meant for what lay there
            Assert.True(game.Sees("存档写不进去"));
            game.Run(1);
            game.Click("close_btn");
            Earn();
            Assert.False(game.Sees("存档写不进去"));
            Assert.Equal(spell, game.Logged.Count(line => line.StartsWith("The game could not be saved")));

            obstacle.Delete();
            game.Saved.Flush();
            game.Frame();
            Assert.Equal((null, game.Manager.Role.gold), (game.Saved.SaveFailure, new Preferences(SaveFile).GetInt("Gold")));
        }

        void Earn()
        {
            game.Manager.Role.AddGold(1);
            game.Saved.Flush();
            game.Picture("earned");
        }
    }

    Playtest InMenu()
    {
        var game = new Playtest(saved: new(SaveFile));
        game.EnterMenu();
        return game;
    }
}
