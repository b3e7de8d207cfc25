/*
 * Reads and rewrites single maps inside an XML tree whose root is "objects". Parse wraps the
 * loaded tree, Read turns one child of the root into an EditedMap, With returns a new document
 * holding a changed map, and ToBytes gives the text to store. The wrapped tree itself is not
 * altered by these calls, so a With that throws leaves the document as it was. Unusable map data
 * is reported as InvalidDataException, a wrong root as XmlException.
 */
using System.Text;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using Unit = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Workshop;

/// <summary>All maps in one XML document, of which the editor reads or rewrites one at a time. All else in it stays as it is.</summary>
public sealed class StageDocument(XDocument datainfo)
{
    const string Root = "objects";

    /// <summary>
    /// XDocument.Load without options drops the white space between elements, so Indent lays it out
    /// anew. XML without a declaration is taken as UTF-8, which is what is written.
    /// </summary>
    static readonly XmlWriterSettings Form = new() { Encoding = new UTF8Encoding(false), Indent = true, NewLineChars = "\n", OmitXmlDeclaration = true };

    /// <exception cref="XmlException">It is no stage document.</exception>
    public static StageDocument Parse(byte[] text) =>
        XDocument.Load(new MemoryStream(text)) is var read && read.Element(Root) != null ? new(read) : throw new XmlException($"There is no element {Root}.");

    public bool Has(string mapid) => Find(datainfo, mapid) != null;

    /// <summary>Null when there is no such map.</summary>
    /// <exception cref="InvalidDataException">It can't be read whole.</exception>
    public EditedMap? Read(string mapid)
    {
        if (Find(datainfo, mapid) is not { } element)
            return null;

        // A missing path becomes "", which splits into one empty entry, not none: rule 0 then
        // fails the count below, and rule 1 fails the number check.
        var (rule, path) = (Number(element, "rule"), (element.Attribute("path")?.Value ?? "").Split(','));
        if (rule != path.Length)
            throw new InvalidDataException($"rule是{rule}，path却有{path.Length}格");
        var map = new EditedMap([.. path.Select(entry => int.TryParse(entry, out var index) ? index : throw new InvalidDataException("path里有不是整数的项"))]);

        foreach (var unit in element.Elements("playerinfo").Select(ReadUnit))
        {
            if (unit.Postion < 0 || unit.Postion >= rule)
                throw new InvalidDataException($"第{unit.Postion}格的单位在地图之外");
            if (map.listplayer.ContainsKey(unit.Postion))
                throw new InvalidDataException($"第{unit.Postion}格有两个单位");
            map.Put(unit);
        }
        // Set after the last Put, so a map just read counts as saved whatever Put did to the flag.
        map.IsUnsaved = false;
        return map;
    }

    /// <summary>A copy that holds this map: in the place of the one with its id, or else as the last.</summary>
    /// <exception cref="InvalidDataException">The game could not use the map.</exception>
    public StageDocument With(string mapid, EditedMap map)
    {
        // These cells become playerpos. Read ignores that element, so it is derived from the units
        // at each writing.
        var posts = map.listplayer.Values.Where(unit => unit.Type == (int)PlayerType.Player).Select(unit => unit.Postion).ToList();
        if (map.listmap.Count == 0)
            throw new InvalidDataException("地图没有图块");
        if (map.listplayer.Count > 0 && posts.Count == 0)
            throw new InvalidDataException("有单位，却没有一个是我方");

        var copy = new XDocument(datainfo);
        // The new element has no parent yet, so Add takes this very instance into the tree, and
        // filling it below fills the copy.
        if (Find(copy, mapid) is not { } element)
            copy.Root!.Add(element = new("map"));
        // Replaces attributes as well as children, so anything else the old element held is
        // dropped. A null entry adds nothing.
        element.ReplaceAll(
            new XAttribute("mapid", mapid),
            new XAttribute("rule", EditedMap.line * map.row),
            new XAttribute("path", string.Join(',', map.listmap.Select(tile => tile.index))),
            posts.Count > 0 ? new XElement("playerpos", new XAttribute("playerpos", string.Join(',', posts))) : null,
            map.listplayer.Values.Select(WriteUnit));
        return new(copy);
    }

    public byte[] ToBytes()
    {
        using var bytes = new MemoryStream();
        using (var writer = XmlWriter.Create(bytes, Form))
            datainfo.Save(writer);
        // The writer is closed by now, so its buffer has been flushed into the stream.
        return bytes.ToArray();
    }

    /// <summary>
    /// Among duplicate ids the first element wins, whatever its tag.
    /// </summary>
    static XElement? Find(XDocument document, string mapid) => document.Root!.Elements().FirstOrDefault(map => map.Attribute("mapid")?.Value == mapid);

    static Unit ReadUnit(XElement unit) => new()
    {
        Postion = Number(unit, "key"),
        ProfessionID = Number(unit, "ID"),
        Type = Number(unit, "Type"),
        hp = Number(unit, "hp"),
        proexp = Number(unit, "exp"),
        InfoId = Number(unit, "InfoId"),
        mode = Number(unit, "mode"),
        master = Number(unit, "master"),
        equiplist = Equipment(unit.Attribute("equiplist")?.Value ?? throw new InvalidDataException("单位缺少equiplist")),
    };

    static XElement WriteUnit(Unit unit) => new("playerinfo",
        new XAttribute("key", unit.Postion),
        new XAttribute("ID", unit.ProfessionID),
        new XAttribute("Type", unit.Type),
        new XAttribute("hp", unit.hp),
        new XAttribute("exp", unit.proexp),
        new XAttribute("InfoId", unit.InfoId),
        new XAttribute("mode", unit.mode),
        new XAttribute("master", unit.master),
        new XAttribute("equiplist", RecordJson.Write(new PlayerEquipList { list = unit.equiplist ?? [] })));

    /// <summary>
    /// An empty attribute means no equipment. Broken JSON is rethrown as the exception that Read
    /// declares.
    /// </summary>
    static PlayerEquipInfo[] Equipment(string json)
    {
        try
        {
            return json == "" ? [] : RecordJson.Read<PlayerEquipList>(json).list;
        }
        catch (JsonException)
        {
            throw new InvalidDataException("单位的equiplist读不懂");
        }
    }

    static int Number(XElement element, string attribute) =>
        int.TryParse(element.Attribute(attribute)?.Value, out var number) ? number : throw new InvalidDataException($"{attribute}缺失或不是整数");
}
