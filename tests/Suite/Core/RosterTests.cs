using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

public class RosterTests
{
    const int LiuBei = 3, GuanYu = 4, ZhangFei = 5, Footman = 2;

    static HalvexPlayerManager Roster => HalvexManager.instance.playermanager;

    [Fact]
    public void Loading_puts_records_within_their_bounds()
    {
        using var game = With(
            new() { uuid = 1, InfoId = LiuBei, star = 0, quality = 7, basicquality = 5, proexp = -5, fightvalue = 9 },
            new() { uuid = 2, InfoId = 0, fightvalue = 99 },
            new() { uuid = 3, InfoId = ZhangFei, star = 20, ProfessionID = 7, fightvalue = 9 },
            new() { uuid = 4, InfoId = GuanYu, quality = -1, basicquality = 5 });

        var (first, last) = (Roster.GetPlayerInfo(1), Roster.GetPlayerInfo(3));
        Assert.Equal((1, 5, 1, 0, 1), (first.star, first.quality, first.level, first.proexp, first.ProfessionID));
        Assert.Equal((13, 5, 4, 7), (last.star, last.quality, last.basicquality, last.ProfessionID));
        Assert.Equal(0, Roster.GetPlayerInfo(2).uuid);
        Assert.Equal(game.Manager.gamedata.getPlayerBaseInfo(GuanYu).quality, Roster.GetPlayerInfo(4).quality);

        Roster.UpdatePlayerFightvalue(3, 99_999);
        Roster.UpdatePlayerFightvalue(3, 1);
        Assert.Equal((ZhangFei, 99_999), (Roster.getFightHeroid(), Roster.getFightValue()));
    }

    [Fact]
    public void A_hero_joins_once_with_the_stars_of_his_quality()
    {
        using var game = With();
        foreach (var id in new[] { GuanYu, ZhangFei, GuanYu })
            Roster.AddPlayerInfo(id);
        Roster.AddFreePlayerList(new() { InfoId = LiuBei, star = 9, heroexp = 40 });
        Roster.AddPlayerListInfo(new() { InfoId = LiuBei, heroexp = 70 });

        game.StartAgain();

        var joined = Roster.GetPlayerList()[^3..];
        Assert.Equal([(GuanYu, 8, 0), (ZhangFei, 1, 0), (LiuBei, 1, 40)], joined.Select(hero => (hero.InfoId, hero.star, hero.heroexp)));
        Assert.Equal(Enumerable.Range(1101, Roster.GetPlayerCount()), Roster.GetPlayerList().Select(hero => hero.uuid));
    }

    [Fact]
    public void A_new_hero_never_takes_the_uuid_of_another()
    {
        using var game = With(new Hero { uuid = 1102, InfoId = LiuBei });

        Roster.AddPlayerInfo(GuanYu);

        Assert.Equal((LiuBei, GuanYu), (Roster.GetPlayerInfo(1102).InfoId, Roster.GetPlayerInfo(1103).InfoId));
    }

    [Fact]
    public void A_hero_who_has_left_the_game_is_paid_for_and_his_place_is_taken()
    {
        using var game = With(new() { uuid = 1, InfoId = Footman }, new() { uuid = 2, InfoId = LiuBei });

        Roster.AddPlayerInfo(GuanYu);

        Assert.Equal([GuanYu, LiuBei], Roster.GetPlayerList()[..2].Select(hero => hero.InfoId));
        Assert.Equal(4, game.Manager.Items.GetPlayerItemCount(ItemConfig.RecruitTicket));
    }

    [Fact]
    public void Old_equipment_is_renumbered_and_moved_once()
    {
        using var game = With(new Hero { uuid = 1, InfoId = LiuBei, equiplist = [new() { equipid = 3001 }] });
        var headscarf = game.Manager.gamedata.getEquipItemInfo(50214);
        var old = headscarf with { id = 59999, open = 0, lastid = 3001, star = 4 };
        game.Rewrite("equipinfo", [.. game.Manager.gamedata.equiplist.Rows, old]);
        game.Saved.SetString("equiplist", """{"equipidx":8,"list":[{"equipid":3001},{"equipid":7},{"equipid":50214}]}""");

        game.StartAgain();

        Assert.Equal([4, 1, 0], Enumerable.Range(1001, 3).Select(index => game.Manager.Collections.Equipment.GetPlayerEquip(index).star));
        Assert.Equal("""{"equipidx":8,"list":[]}""", game.Saved.GetString("equiplist"));
        Assert.Equal(59999, Roster.GetPlayerInfo(1).equiplist[0].equipid);
    }

    [Fact]
    public void A_battle_writes_back_only_what_it_can_change()
    {
        using var game = With(new Hero { uuid = 1, InfoId = LiuBei, star = 9 });
        var battle = new Battle(game.Manager.gamedata, new TestLeader());

        foreach (var uuid in new[] { 1, 2 })
            Roster.UpdatePlayerListInfo(new(battle) { UUID = uuid, PlayerId = LiuBei, PlayerProfession = 4, PlayerAutoATKType = 1 });

        Assert.Equal([(4, 1, 9), (4, 0, 0)], Roster.GetPlayerInfo([1, 2]).Select(hero => (hero.ProfessionID, hero.autoatk, hero.star)));
    }

    [Fact]
    public void A_basic_update_brings_profession_and_gear_and_a_cleared_roster_is_saved()
    {
        using var game = With(new Hero { uuid = 1, InfoId = LiuBei, star = 9 });

        Roster.UpdatePlayerBasicInfo(new() { uuid = 1, ProfessionID = 4, proexp = 70, star = 2, equiplist = [new() { equipid = 5 }] });
        Roster.UpdatePlayerBasicInfo(new() { uuid = 2, ProfessionID = 4 });
        var hero = Roster.GetPlayerInfo(1);
        Assert.Equal((4, 70, 9, 5), (hero.ProfessionID, hero.proexp, hero.star, hero.equiplist.Single().equipid));
        Assert.Equal(0, Roster.GetPlayerInfo(2).uuid);

        Roster.ClearPlayerList();
        Assert.Equal((0, 0), (Roster.GetPlayerCount(), game.Saved.GetDocument<PlayerInfoList>("playerlist")!.list.Length));
    }

    [Fact]
    public void Pieces_come_off_by_index_and_those_without_one_by_id()
    {
        using var game = With(new Hero { uuid = 1, InfoId = LiuBei });
        foreach (var (id, index) in new[] { (5, 0), (5, 11), (6, 0), (7, 12) })
            Roster.EquipUp(id, index, 1);

        Assert.Equal([(7, 12), (5, 0)], Roster.EquipUnload(5, 12, 1).Select(piece => (piece.equipid, piece.equipidx)));
        Assert.Equal([6, 5], Roster.GetPlayerInfo(1).equiplist.Select(piece => piece.equipid));

        Assert.Equal(RtAlertInfo.HeroNoExist, Roster.EquipUp(5, 13, playeruuid: 404));
    }

    [Theory]
    [InlineData(10, 10, 11)]
    [InlineData(20, 20, 31)]    // its portrait is not owned
    [InlineData(40, 30, 31)]    // it is not owned
    [InlineData(0, 0, 0)]
    public void A_skin_is_worn_with_its_portrait(int skin, int worn, int portrait)
    {
        using var game = With(new Hero { uuid = 1, InfoId = LiuBei, skins = [10, 20, 30], icons = [11, 31], useskin = 30, useicon = 31 });

        Roster.UsePlayerSkin(skin, 1);

        Assert.Equal((worn, portrait), (Roster.GetPlayerInfo(1).useskin, Roster.GetPlayerInfo(1).useicon));
    }

    [Fact]
    public void Enchant_activities_count_the_heroes_who_wear_enough_of_one_set()
    {
        Hero Wearing(int id, params int[] pieces) =>
            new() { uuid = id, InfoId = id, equiplist = [.. pieces.Select(at => new PlayerEquipInfo { equipidx = at })] };
        var owned = new[] { 1, 1, 1, 2, 2, 3, 0 }
            .Select((set, i) => new PlayerEquipItemInfo { equipindex = i + 1, itemid = 50214, enchantid = set, equipplayerid = 1 });
        using var game = With(Wearing(LiuBei, 1, 2, 3), Wearing(GuanYu, 4, 5, 6, 7));
        game.Saved.SetDocument("playerequiplist", new PlayerEquipItemInfoList { list = [.. owned] });
        game.Rewrite("limitactivity",
            [.. Enumerable.Range(2, 3).Select(n => new LimitActivityInfo { idx = n, finishtype = 7, star = n, max = 9 })]);

        game.StartAgain();

        Assert.Equal([2, 1, 0], Enumerable.Range(2, 3).Select(idx => game.Manager.Menu.activityManager.Goals[idx].finishcount));
    }

    static Playtest With(params Hero[] heroes) => Setups.Started(("playerlist", new PlayerInfoList { list = heroes }));
}
