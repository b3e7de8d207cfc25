using System.Text;
using System.Xml.Linq;
using Halvex.Workshop;

namespace Halvex.Tests;

public class StageDocumentTests
{
    const string Path16 = "0,1,2,3,4,5,6,7,8,9,10,11,12,13,14,15";
    const string Unit = """<playerinfo key="1" ID="2" Type="0" hp="3" exp="4" InfoId="5" mode="6" master="7" equiplist="" />""";

    [Fact]
    public void Every_shipped_map_is_written_as_it_was_read()
    {
        var document = StageDocument.Parse(ShippedTables.Texts("stage")!);
        foreach (var mapid in Enumerable.Range(1, 76).Select(number => $"{number}"))
            document = document.With(mapid, document.Read(mapid)!);

        var written = XDocument.Load(new MemoryStream(document.ToBytes()));
        foreach (var unit in written.Descendants("map").Elements("playerinfo"))
            unit.SetAttributeValue("equiplist", "");
        Assert.Equal($"{ShippedTables.Data.datainfo!.Root}", $"{written.Root}");
        Assert.Equal((byte)'<', document.ToBytes()[0]);
    }

    [Fact]
    public void A_new_map_goes_last_with_its_units_and_their_equipment()
    {
        const string Gear = """{"equipidx":0,"list":[{"uid":1,"equipidx":2,"equipid":3,"equipskillid":4}]}""";
        var document = Holding("16", Path16, Unit.Replace("\"\"", $"'{Gear}'"));
        var maps = XDocument.Load(new MemoryStream(document.With("01", document.Read("1")!).ToBytes())).Root!.Elements().ToList();

        Assert.Equal(["1", "01"], maps.Select(map => map.Attribute("mapid")!.Value));
        Assert.Equal("1", maps[1].Element("playerpos")!.Attribute("playerpos")!.Value);
        Assert.Equal($"{maps[0].Element("playerinfo")}", $"{maps[1].Element("playerinfo")}");
    }

    [Theory]
    [InlineData("32", Path16, "", "", "path却有16格")]
    [InlineData("3", "3,3,5", "", "", "不是16的倍数")]
    [InlineData("many", Path16, "", "", "rule")]
    [InlineData("16", Path16 + "x", "", "", "不是整数")]
    [InlineData("16", "24" + Path16, "", "", "图块240")]
    [InlineData("16", Path16, "key=\"1\"", "key=\"16\"", "地图之外")]
    [InlineData("16", Path16, "hp=\"3\"", "", "hp")]
    [InlineData("16", Path16, "\"\"", "\"{\"", "equiplist")]
    [InlineData("16", Path16, "/>", "/>" + Unit, "两个单位")]
    public void A_map_that_cannot_be_read_whole_is_refused(string rule, string path, string part, string spoilt, string reason) =>
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => Holding(rule, path, part == "" ? Unit : Unit.Replace(part, spoilt)).Read("1")).Message);

    [Theory]
    [InlineData("7;2", "第3行不是三个整数")]
    [InlineData("", "第3行不是三个整数")]
    [InlineData("240;2;1", "第3行的图块240")]
    [InlineData("7;2;0", "第3行的坐标应为2;1")]
    [InlineData("7;2;1\n7;2;1", "第17行")]
    public void An_import_names_its_bad_line(string third, string reason)
    {
        var lines = string.Join('\n', Enumerable.Range(0, 16).Select(key => key == 2 ? third : $"7;{key};1"));
        Assert.Contains(reason, Assert.Throws<InvalidDataException>(() => EditedMap.Import(lines)).Message);
    }

    static StageDocument Holding(string rule, string path, string units) =>
        StageDocument.Parse(Encoding.UTF8.GetBytes($"""<objects><map mapid="1" rule="{rule}" path="{path}">{units}</map></objects>"""));
}
