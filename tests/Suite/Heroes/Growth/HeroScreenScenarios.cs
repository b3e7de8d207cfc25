namespace Halvex.Tests;

public sealed class HeroScreenScenarios : IDisposable
{
    readonly Playtest game = new();

    public HeroScreenScenarios() => game.EnterMenu();

    EquipStore Store => game.Manager.Collections.Equipment;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("hero_btn", "hero_149", "linkinfo_btn", "desc_1")]
    [InlineData("hero_btn", "companion_1")]
    public void Escape_goes_back_one_step_at_a_time(params string[] way)
    {
        game.Receive("4x1");
        foreach (var button in way)
            game.Click(button);
        foreach (var button in way.Reverse())
        {
            Assert.False(game.CanClick(button));
            game.Press(Key.Escape);
            Assert.True(game.CanClick(button));
        }
    }

    [Fact]
    public void The_hero_screen_has_a_page_for_every_ten_companions()
    {
        var roster = game.Manager.playermanager;
        foreach (var hero in game.Manager.gamedata.getPlayerBaseInfoList(HeroSelectPlayer.GroupType.All, 3))
            roster.AddPlayerInfo(hero.id);
        game.Click("hero_btn");

        HashSet<int> seen = [];
        for (var left = roster.GetPlayerCount() - 1; left > 0; left -= 10)
        {
            int[] page = [.. game.Shown<EnchantPrefabInfo>().Select(head => head.Itemid)];
            Assert.Equal(Math.Min(left, 10), page.Length);
            seen.UnionWith(page);
            game.Click("next_btn");
        }
        Assert.Equal(roster.GetPlayerCount() - 1, seen.Count);
    }

    [Fact]
    public void Starter_gear_comes_once_and_an_emptied_slot_stays_empty()
    {
        game.OpenLeader();
        Assert.Equal([1, 2, 3, 4, 5], game.Leader.equiplist.Select(entry => Store.PieceOf(entry).part));
        var (dressed, sword) = (game.Leader.fightvalue, Store.WornBy(game.Leader.uuid, EquipPartType.Weapon).equipidx);

        Clicks("weapon_slot", "equipdown_btn", "helmet_slot", "equipdown_btn", "close_btn", "hero_149");
        Assert.Equal((3, 5), (game.Leader.equiplist.Length, Store.GetEquipList().Count));
        Assert.True(game.Leader.fightvalue < dressed);

        game.Click("weapon_slot");
        game.Click(game.Shown<EnchantPrefabInfo>().Single().Select);
        game.Click("equip_btn");
        Assert.Equal(sword, game.Shown<HeroEquipPrefab>().Single(slot => slot.equipPartType == EquipPartType.Weapon).EquipIndexId);

        game.Restart();
        game.EnterMenu();
        game.Press(Key.Escape);     // the helmet has melted
        game.OpenLeader();
        Assert.Equal((4, 4), (game.Leader.equiplist.Length, Store.GetEquipList().Count));
        game.Click("helmet_slot");
        Assert.True(game.Sees("没有闲着的装备"));
    }

    [Fact]
    public void Forge_warehouse_and_album_lead_back_and_their_work_shows()
    {
        game.OpenLeader();
        Clicks("weapon_slot", "equipenchant_btn");
        Assert.False(game.CanClick("weapon_slot"));
        Store.Change(Store.WornBy(game.Leader.uuid, EquipPartType.Weapon).equipidx, piece => piece with { level = 7, exp = 700 });
        game.Press(Key.Escape);
        Assert.True(game.Sees("Lv:7"));

        Clicks("close_btn");
        foreach (var door in new[] { "warehouse_btn", "album_btn" })
        {
            game.Click(door);
            Assert.False(game.CanClick(door));
            game.Press(Key.Escape);
        }
        Assert.True(game.CanClick("hero_149"));
    }

    [Fact]
    public void The_piece_that_completes_a_set_reaches_the_activities_at_once()
    {
        const int TwoOfASet = 26;
        var goals = game.Manager.Menu.activityManager.Goals;
        game.OpenLeader();
        Clicks("weapon_slot", "equipdown_btn");
        foreach (var index in Store.GetEquipList().Select(piece => piece.equipindex).Skip(1).Take(2).ToList())
            Store.Change(index, piece => piece with { enchantid = 1 });
        game.Manager.playermanager.UpdatePlayerEnchantActivity();
        Assert.Equal(0, goals[TwoOfASet].finishcount);

        game.Click("weapon_slot");
        game.Click(game.Shown<EnchantPrefabInfo>().Single().Select);
        game.Click("equip_btn");

        Assert.Equal(1, goals[TwoOfASet].finishcount);
    }

    [Fact]
    public void The_keys_alone_reach_every_button_of_the_panel()
    {
        game.OpenLeader();
        var unreached = Targets.Reachable().ToHashSet();
        for (var presses = unreached.Count; presses >= 0; presses--)
        {
            game.Press(Key.Tab);
            unreached.Remove(World.Input.Focus!);
            Assert.Equal(World.Input.Focus == game.HeroPanel.heroInfoManager.presss, game.Sees("攻击型"));
        }
        Assert.Empty(unreached);
    }

    [Fact]
    public void A_lost_piece_is_replaced_and_an_older_entry_becomes_a_piece()
    {
        game.OpenLeader();
        var worn = game.Leader.equiplist;
        Store.RemoveEquipList([worn[0].equipidx, worn[1].equipidx]);
        game.ShapeLeader(hero => hero with { equiplist = [worn[0], new() { equipid = 52010 }, .. worn[2..]] });

        Clicks("close_btn", "hero_149");

        Assert.Equal(5, Store.GetEquipList().Count(piece => piece.equipplayerid == game.Leader.uuid));
        Assert.Equal(5, game.Leader.equiplist.Count(entry => Store.CheckEquipIdx(entry.equipidx)));
    }

    [Fact]
    public void A_breakthrough_is_saved_before_its_dialog_and_a_tap_ends_that()
    {
        HalvexGameSettingInfo.soundeffects = true;
        game.Receive("40149x20");
        game.Frame();
        Assert.True(game.Manager.Menu.Dot("hero_btn").IsLit);
        game.OpenLeader();
        var before = game.Leader.fightvalue;

        game.Click("broken_btn");
        Assert.Equal(2, game.Saved.GetDocument<PlayerInfoList>("playerlist")!.list.Single(hero => hero.InfoId == 149).star);
        Assert.False(game.CanClick("professclose_btn"));
        game.Press(Key.Enter);
        Assert.Contains("star-up", game.Heard);
        Assert.True(game.Sees($"综合战力: {before}"));

        game.Click("professclose_btn");
        game.Run(1);
        Assert.True(game.Leader.fightvalue > before && game.Sees($"综合战力: {game.Leader.fightvalue}"));
        Assert.False(game.Manager.Menu.Dot("hero_btn").IsLit);
    }

    [Theory]
    [InlineData(1, 2, 8, HeroBrokenChangeType.BrokenAwake)]
    [InlineData(1, 2, 9, HeroBrokenChangeType.BrokenStar)]
    [InlineData(1, 3, 9, HeroBrokenChangeType.BrokenQuality)]
    [InlineData(60, 3, 9, HeroBrokenChangeType.ChangePro)]
    public void The_dialog_is_named_after_the_greatest_change(int profession, int quality, int star, HeroBrokenChangeType type) => Assert.Equal(type,
        HeroBrokenChangeManager.TypeOf(new() { beforeproid = 1, beforequality = 2, afterproid = profession, afterquality = quality, afterstar = star }));

    [Fact]
    public void Rebirth_asks_first_and_its_stars_come_without_a_dialog()
    {
        game.ShapeLeader(hero => hero with { star = 13, quality = 5 });
        game.Receive("40149x20");
        game.OpenLeader();

        game.Click("reborn_btn", nth: 1);
        game.Press(Key.Escape);
        Assert.Equal(0, game.Leader.reborn);
        game.Click("reborn_btn", nth: 1);
        game.Click("confirm_btn");
        game.Run(seconds: 3);
        Assert.True(game.Sees("一转 开刃"));
        Clicks("skip_btn", "broken_btn");

        Assert.Equal((1, 2), (game.Leader.reborn, game.Leader.star));
        Assert.True(game.Sees("主公+1") && game.CanClick("broken_btn"));

        game.Receive("40149x500");
        game.DoubleClick("broken_btn");
        Assert.Equal(3, game.Leader.star);
    }

    [Theory]
    [InlineData(6, "restart_btn_1", true, 1)]
    [InlineData(6, "restart_btn_2", false, 60)]
    [InlineData(60, "restart_btn_2", true, 60)]
    public void An_order_that_lowers_the_rank_or_changes_nothing_asks_first(int before, string button, bool asks, int profession)
    {
        game.ShapeLeader(hero => hero with { ProfessionID = before, proexp = 300, autoskill = [101] });
        game.Receive("10007x1 20054x1");
        game.OpenLeader();
        var attack = OwnAttack();

        Clicks("protype_btn", button);
        Assert.Equal(asks ? (before, 300) : (profession, 0), (game.Leader.ProfessionID, game.Leader.proexp));
        if (asks)
            game.Click("confirm_btn");

        Assert.Equal((profession, 0, 1), (game.Leader.ProfessionID, game.Leader.proexp, game.Held(10007) + game.Held(20054)));
        Assert.Empty(game.Leader.autoskill);
        game.Run(seconds: 2);
        Assert.True(game.Sees("转职成功"));
        Assert.Equal($"{OwnAttack() - attack:+0;-0}", game.HeroPanel.changeDialog.Changevalues[1].text);

        int OwnAttack() => game.Manager.Heroes.Rate(game.Leader.uuid).heroBaseInfo.atk;
    }

    [Theory]
    [InlineData("talent_btn")]
    [InlineData("close_btn")]
    [InlineData("weapon_slot")]
    [InlineData("material_1")]
    public void The_automatic_level_up_runs_once_and_stops_with_its_page(string away)
    {
        game.Receive("30111x999");
        game.OpenLeader();
        Clicks("exclusive_btn", "levelup_btn", "autolevel_btn", "autolevel_btn");
        game.Run(1.2f);
        Assert.Equal(4, game.Leader.exclusiveweaponlv);

        game.Click(away);
        game.Run(3);
        Assert.Equal((4, 993), (game.Leader.exclusiveweaponlv, game.Manager.Items.GetPlayerItemCount(30111)));
    }

    [Fact]
    public void The_next_hero_comes_up_on_the_same_page_and_his_weapon_is_left_alone()
    {
        game.Receive("30111x999");
        game.OpenLeader();
        var roster = game.Manager.Menu.heroManager.heroSelectPlayer;
        roster.planeType = HeroSelectPlayer.PlaneType.ClimbTower;
        roster.UpdatePlayerinfo();
        Clicks("exclusive_btn", "levelup_btn", "autolevel_btn", "hero_next");
        var books = game.Manager.Items.GetPlayerItemCount(30111);
        game.Run(2);
        Assert.Equal((true, books), (game.CanClick("level_btn"), game.Manager.Items.GetPlayerItemCount(30111)));
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData(2, 1494)]
    [InlineData(6, 1495)]
    [InlineData(7, 1496)]
    public void A_friend_must_be_owned_and_gives_the_tier_of_his_rebirths(int? reborn, int buff)
    {
        if (reborn is { } count)
            game.Shape(52, hero => hero with { reborn = count });
        game.OpenLeader();

        Clicks("linkinfo_btn", "select_btn_2");

        Assert.Equal((buff, reborn == null), (game.Leader.selectlinkid, game.SeesAlert(RtAlertInfo.HeroNoExist)));
    }

    [Fact]
    public void The_weapon_of_the_top_level_offers_to_break_its_limit()
    {
        game.Receive("30111x999 30112x99");
        game.ShapeLeader(hero => hero with { exclusiveweaponid = 14910, exclusiveweaponmaxlevel = 100, exclusiveweaponlv = 100 });
        game.OpenLeader();
        Clicks("exclusive_btn", "levelup_btn");
        Assert.False(game.CanClick("level_btn"));
        game.Run(0.5f);

        game.Click(Button("broken_btn"));
        Assert.Equal((1, 1), (game.Leader.exclusiveweaponlv, game.Leader.exclusivebroken));
        Assert.True(game.CanClick("level_btn"));

        game.Click(Button("info_btn"));
        Assert.True(game.CanClick("levelup_btn") && !game.CanClick("level_btn"));

        SceneObject Button(string name) => game.Find<HeroExclusiveManager>().btns.Single(button => button.name == name);
    }

    [Fact]
    public void A_tapped_profession_tells_of_itself_and_of_its_skills()
    {
        const int Soldier = 2, Swordsman = 5, Slash = 11;
        game.ShapeLeader(hero => hero with { ProfessionID = Soldier });
        game.OpenLeader();
        Clicks("profess_btn", "profession_1");
        Assert.True(game.Sees(game.Manager.gamedata.getProfessionInfo(Swordsman).desc));

        game.Click("next_skill_1");

        Assert.True(game.Sees(game.Manager.gamedata.getskill(Slash).desc));
    }

    [Fact]
    public void The_free_pieces_are_sorted_as_the_player_chooses()
    {
        const int Blade = 53012;
        game.OpenLeader();
        Clicks("weapon_slot", "equipdown_btn");
        var trained = game.GivePiece(Blade, piece => piece with { level = 9, star = 1 });
        var forged = game.GivePiece(Blade, piece => piece with { level = 1, star = 4 });
        game.Click("weapon_slot");

        Assert.Equal([trained, forged], new[] { "按等级", "按星级" }.Select(order =>
        {
            game.Click("sort");
            game.Click(Targets.Reachable().First(row => row.Tree().Any(part => part.Find<Text>()?.Plain == order)));
            return game.Shown<EnchantPrefabInfo>().First().EquipIndexid;
        }));
    }

    [Fact]
    public void A_weapon_passes_from_one_hero_to_the_next_without_lying_free()
    {
        const int Blade = 53012;
        var other = game.Manager.playermanager.GetPlayerUUIDList()[1];
        var forged = game.GivePiece(Blade, piece => piece with { level = 100, star = 10 });
        Store.EquipUp(Blade, forged, other);
        game.OpenLeader();
        Clicks("weapon_slot", "equipchange_btn");
        game.Click(game.Shown<EnchantPrefabInfo>().Single().Select);
        Clicks("equip_btn");

        Assert.Equal((game.Leader.uuid, 0), (game.Piece(forged).equipplayerid, Store.WornBy(other, EquipPartType.Weapon).equipidx));
    }

    [Fact]
    public void Only_an_owned_look_is_worn_and_his_own_brings_his_own_face_back()
    {
        game.Receive("96298x1 96299x1");
        game.OpenLeader();
        foreach (var (card, skin, icon) in new[] { (4, 90298, 0), (2, 96298, 96299), (1, 90298, 0), (0, 0, 0) })
        {
            if (game.CanClick("skin_btn"))
                game.Click("skin_btn");
            game.Click(game.Shown<HeroSkinPrefab>().ElementAt(card).selectbtn);
            Assert.Equal((skin, icon, card == 4), (game.Leader.useskin, game.Leader.useicon, game.SeesAlert(RtAlertInfo.NoSkinBuyLimit)));
            game.Press(Key.Escape);
        }
    }

    [Fact]
    public void The_details_tell_the_critical_hits_that_a_battle_rolls()
    {
        game.OpenLeader();
        foreach (var entry in game.Leader.equiplist)
            Store.Change(entry.equipidx, piece => piece with { enchanttype1 = 12, enchantvalue1 = 10 });

        game.Click("detail_btn");

        Assert.True(game.Sees("暴击:5%") && game.Sees("爆伤:150%"));
    }

    [Fact]
    public void Rows_that_the_tables_lack_break_no_page()
    {
        game.ShapeLeader(hero => hero with { ProfessionID = 999, useskin = 999, exclusiveweaponid = 999, exclusiveweaponlv = 999, selectlinkid = 9, selectlinkidx = 9 });
        game.OpenLeader();
        Assert.True(game.Sees("生命:") && !game.CanClick("hero_next"));

        foreach (var popup in new[] { "skin_btn", "protype_btn", "linkinfo_btn", "detail_btn" })
        {
            game.Click(popup);
            game.Press(Key.Escape);
        }
        Clicks("talent_btn", "reborn_btn", "exclusive_btn", "profess_btn", "practised_btn");
    }

    [Fact]
    public void A_team_editor_lists_every_hero_and_is_told_of_a_tap()
    {
        var list = Documents.Create<HeroSelectPlayer>("HeroSelectPlayer", World.Root);
        var tapped = 0;
        (list.planeType, list.selectPlayerClick) = (HeroSelectPlayer.PlaneType.ClimbTower, uuid => tapped = uuid);
        list.Show();

        game.Click("hero_5");

        Assert.Equal((game.Manager.playermanager.GetPlayerCount(), game.HeroOf(5).uuid), (list.selectherolist.Count, tapped));
    }

    void Clicks(params string[] buttons) => Array.ForEach(buttons, button => game.Click(button));
}
