namespace Halvex.Tests;

public class StoreTests : SmallWorld
{
    [Fact]
    public void The_album_gains_new_pages_and_counts_the_collected_ones()
    {
        var tables = SmallTables.Of(
            ("playerinfo", [new PlayerBaseInfo { id = 3, quality = 4 }]),
            ("picturescroll", [new PictureScrollList { idx = 1, heroid = 3, basicid = 10 }]),
            ("picturescrollbasic", [new PictureScrollBasicInfo { idx = 10, hp = 15, damage = 3 }]));
        const string Collected = """{"heroid":1,"star":1,"quality":2,"picidx":10},{"heroid":2,"star":1,"quality":2,"picidx":10}""";
        saves.SetString("playerpicturescrolllist", $$"""{"list":[{{Collected}},{"heroid":1,"star":9}]}""");
        var album = new AlbumStore(tables);

        album.LoadPictureScrollList();

        Assert.Equal(new() { hp = 4, damage = 6 }, album.playerPictureScrollAddInfo);
        Assert.Equal($$"""{"list":[{{Collected}},{"heroid":3,"star":0,"quality":4,"picidx":10}]}""", saves.GetString("playerpicturescrolllist"));
    }

    [Fact]
    public void A_record_follows_its_row_and_rounds_each_hero_up()
    {
        var tables = SmallTables.Of(
            ("records", [new RecordInfo { idx = 1, herolvmax = 5, count = 3, heroid1 = 7, heroid2 = 8, heroid3 = 9, atk = 5 }]),
            ("recordsskillbaseinfo", [new RecordSkillInfo { idx = 4, lv1add = 1, lv2add = 3 }]));
        saves.SetString("playerrecordlist", Document(cap: 9, joined: ""));
        var records = new RecordStore(tables);

        records.LoadRecordList();

        Assert.Equal(new() { atk = 6, damage = 3, remit = 3 }, records.playerRecordAddInfo);
        Assert.Equal(Document(cap: 5, joined: """,{"heroid":8,"herolv":0}"""), saves.GetString("playerrecordlist"));

        static string Document(int cap, string joined) =>
            $$"""{"list":[{"recordidx":1,"totallv":10,"heromaxlv":{{cap}},"skillid":4,"skilllv":2,"herolist":["""
            + $$"""{"heroid":9,"herolv":3},{"heroid":7,"herolv":7}{{joined}}]}]}""";
    }

    [Fact]
    public void Sublimation_begins_at_level_1()
    {
        new SublimationStore().LoadComposeInfo();

        Assert.Equal("""{"idx":0,"type":0,"lv":1,"exp":0}""", saves.GetString("composelist"));
    }

    [Fact]
    public void Tower_equipment_strengthens_its_slot_and_mastery_everybody()
    {
        var tower = new TowerEquipStore(SmallTables.Of(
            ("climbtowerequipmakeitem", [new ClimbTowerEquipMakeItemInfo { idx = 1, lv = 1, part = 3, baseatk = 100, addatk = 10 }]),
            ("climbtowerequiprefineitem", [new ClimbTowerEquipRefineItemInfo { idx = 1, lv = 2, part = 3, totaladd = 50, atk = 2 }]),
            ("climbtowerequipawakeitem", [new ClimbTowerEquipAwakeItemInfo { idx = 1, lv = 1, part = 3, addhp = 7, atkp = 5, ignoredef = 9 }]),
            ("climbtowerequippart", [new ClimbTowerEquipPartAddInfo { idx = 1, lv = 2, type = 2, def = 40 }])));
        tower.LoadPlayerPlayerEquipInfo();
        var saved = saves.GetDocument<PlayerClimbTowerEquipList>("playerclimbtowerequip")!;
        Assert.Equal((30, new() { uuid = 113, idx = 2, part = 3 }), (saved.equiplist.Length, saved.equiplist[12]));

        saved.equiplist[12] = saved.equiplist[12] with { makelv = 1, strengthlv = 3, refinelv = 2, refinecount = 4, awakelv = 1 };
        for (var piece = 10; piece < 15; piece++)
            saved.equiplist[piece].makemasterlv = piece == 14 ? 2 : 3;
        saves.SetDocument("playerclimbtowerequip", saved);
        tower.LoadPlayerPlayerEquipInfo();

        Assert.Equal(new() { hp = 7, atk = 188, atkp = 5 }, tower.GetPlayerClimbTowerEquipAddInfo(2));
        Assert.Equal(default, tower.GetPlayerClimbTowerEquipAddInfo(1));
        Assert.Equal(new() { def = 40 }, tower.GetPlayerClimbMasterEquipAdd());
    }
}
