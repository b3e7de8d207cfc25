using System.Xml.Linq;
using static Halvex.Tests.SmallTables;

namespace Halvex.Tests;

public class LoadingTests
{
    [Fact]
    public void The_catalogue_names_every_shipped_file_and_no_other()
    {
        string[] named = [.. HalvexData.BootTableNames, .. HalvexData.MainTableNames, HalvexData.StageName];
        var shipped = Directory.GetFiles(ShippedTables.Folder).Where(file => Path.GetExtension(file) is ".json" or ".xml");

        Assert.Equal((16, 103), (HalvexData.BootTableNames.Length, HalvexData.MainTableNames.Length));
        Assert.Empty(shipped.Select(Path.GetFileNameWithoutExtension).Except(named));
        Assert.NotNull(ShippedTables.Data.datainfo!.Root);
    }

    [Theory]
    [InlineData("exp", null)]
    [InlineData("angryinfo", "")]                       // the last required one
    [InlineData("vip", "  ")]                           // optional, but blanks are a text
    [InlineData("vip", """{"Name":"vip"}""")]
    [InlineData("vip", """{"Data":null}""")]
    [InlineData("vip", """{"Data":[{"id":"one"}]}""")]
    [InlineData("signreward", """{"Data":[{"month":1,"day":1},{"month":2,"day":1}]}""")]
    [InlineData("juqing", """{"Data":[{"mapid":1,"mapidx":5},{"mapid":1,"mapidx":5}]}""")]
    [InlineData("jineng", """{"Data":[{"id":1,"enemyaddbuff":"7,"}]}""")]
    [InlineData("citypath", """{"Data":[{"idx":1,"path":"99999999999"}]}""")]
    [InlineData("records", """{"Data":[{"idx":1,"hp":2147483647}]}""")]
    [InlineData("zhiye", """{"Data":[{"id":1,"atk":-2147483640}]}""")]
    [InlineData("stage", null)]
    [InlineData("stage", "<stages>")]
    public void A_fault_names_its_table(string table, string? text) =>
        Assert.Equal(table, Assert.Throws<TableException>(() => new HalvexData().Init(Texts((table, text)))).Table);

    [Theory]
    [InlineData("equipbuffinfo", null)]                 // the first optional one
    [InlineData("vip", "")]
    [InlineData("vip", "\uFEFF" + """{"Data":[{"id":1,"unknown":[2]}]}""")]
    [InlineData("taskinfo", """{"Data":[{"taskidx":1,"taskid":1},{"taskidx":1,"taskid":2}]}""")]
    [InlineData("map_enemy", """{"Data":[{"mapid":1},{"mapid":1}]}""")]
    [InlineData("lotteryheromainpool", """{"Data":[{"mainID":1},{"mainID":1}]}""")]
    [InlineData("jineng", """{"Data":[{"id":1,"addbufflist":"never read"}]}""")]
    public void These_are_no_faults(string table, string? text) => new HalvexData().Init(Texts((table, text)));

    [Fact]
    public void A_fault_keeps_what_came_before_it_and_loads_nothing_after_it()
    {
        var data = new HalvexData();
        var texts = Texts(
            ("equipinfo", Document(new EquipInfo { id = 7, name = "剑" })),
            ("item", Document(new ItemInfo { id = 1 }, new ItemInfo { id = 7 }, new ItemInfo { id = 8 })),
            ("help", Document(new HelpInfo { id = 1 })),
            ("exp", "broken too, but later"));

        var fault = Assert.Throws<TableException>(() => data.Init(texts));

        Assert.Equal("Table \"item\": The item id 7 is taken by \"剑\".", fault.Message);
        Assert.Equal([7, 1], data.allitemlist.Keys);
        Assert.Equal(0, data.helplist.Count);
    }

    [Fact]
    public void The_boot_pass_skips_missing_tables_and_hands_over_the_versions()
    {
        var data = new HalvexData();
        var versions = data.LoadingSelfAwake(Texts(
            ("arrowinfo", null),
            ("arrowcardinfo", Document(new ArrowSkillCardInfo { id = 0 }, new ArrowSkillCardInfo { id = 21001 })),
            ("verinfo", Document(new Verinfo { name = "skin", ver = 7 }))));

        Assert.Equal([0, 21001], data.arrowskillcardinfolist.Keys);
        Assert.Equal([21001], data.allitemlist.Keys);
        Assert.Equal(7, Assert.Single(versions).ver);
    }

    [Fact]
    public void Downloaded_title_lines_replace_shipped_ones_in_their_place()
    {
        var data = new HalvexData();
        data.LoadingSelfAwake(Texts(("loading", """{"Data":[{"id":1,"desc":"old"},{"id":2,"desc":"kept"}]}""")));
        data.Init(Texts(("loading", """{"Data":[{"id":3,"desc":"added"},{"id":1,"desc":"new"}]}""")));

        Assert.Equal(["new", "kept", "added"], data.loadinganimationinfolist.Rows.Select(row => row.desc));
    }

    [Fact]
    public void Lists_and_groups_are_built_while_loading()
    {
        var data = Of(
            ("jineng", [new Skill { id = 1, addbufflist = "3" }, new Skill { id = 2, addbufftype = 2, enemyaddbuff = "7, 8" },
                new Skill { id = 3, addbufftype = 1, addbufflist = "4,5" }]),
            ("citypath", [new CityPathInfo { idx = 1, path = "2,3" }]),
            ("juqing", [new StoryBaseInfo { mapidx = 5, mapid = 1 }, new StoryBaseInfo { mapidx = 5, mapid = 2 }]),
            ("map_addplayer", [new AddPlayerInfo { mapid = 5, id = 9, ProfessionID = 2, exp = 30 }, new AddPlayerInfo { mapid = 5, id = 4 }]));

        Assert.Equal([null, null, [4, 5]], new[] { 1, 2, 3 }.Select(data.getskillbufflist));
        Assert.Equal([[], [7, 8], null], new[] { 1, 2, 4 }.Select(data.getskillEEnemybufflist));
        Assert.Equal([[2, 3], []], new[] { 1, 2 }.Select(data.getCityPathListInfo));
        Assert.Equal([1, 2], data.getStoryBaseinfo(5).Keys);
        Assert.Empty(data.getStoryBaseinfo(1));
        Assert.Equal([(9, 2, 30), (4, 0, 0)], data.getAddPlayerListInfo(5)!.Select(unit => (unit.InfoId, unit.ProfessionID, unit.proexp)));
        Assert.Null(data.getAddPlayerListInfo(6));
        Assert.Equal(0, data.getAddPlayerinfo(5).id);
    }

    [Fact]
    public void The_editor_loads_its_own_set_and_saves_the_stages_elsewhere()
    {
        var folder = Directory.CreateTempSubdirectory();
        var data = new HalvexData();
        data.EditorInit(ShippedTables.Texts, folder.FullName);
        data.Save();

        Assert.Equal(ShippedTables.Data.skilllist.Count, data.skilllist.Count);
        Assert.Equal(ShippedTables.Data.lotterysublist, data.lotterysublist);
        Assert.Empty(data.allitemlist);
        Assert.True(XNode.DeepEquals(ShippedTables.Data.datainfo!.Root, XDocument.Load(Path.Combine(folder.FullName, "map.xml")).Root));
        folder.Delete(recursive: true);
    }
}
