using System.Xml;
using System.Xml.Linq;

namespace Halvex.Workshop;

/// <summary>
/// The prototype's save. Every change goes into the tables and the document together, and to the disk at once.
/// Its flags are inverted: one that is set is stored as 0.
/// </summary>
public sealed partial class GameDataManager(FaskXmlUtil xmlutil)
{
    public const string name = "/gamedata.xml";

    public int playerMoney, playerJewel, playerJudgePoint, playerSellMoney, playerPower, playerPowerMax, playerPowerRecover;
    public int playerFloor, playerMat, playerTableCount, playerItemCount;
    public string playerName = "";

    /// <summary>Unix seconds up to which ranks were counted.</summary>
    public long rankLastTime;

    public readonly Dictionary<int, GameStructs.Item> listitem = [];
    public readonly Dictionary<int, GameStructs.Task> listtask = [];
    public readonly Dictionary<int, GameStructs.Map> listmap = [];

    XDocument datainfo;

    /// <summary>What the scene must tell the player about his file; empty while all is well.</summary>
    public string Trouble { get; private set; } = "";

    /// <summary>Loads the save. A damaged one is set aside, and the shipped one takes its place.</summary>
    public static GameDataManager Open(FaskXmlUtil xmlutil)
    {
        var save = new GameDataManager(xmlutil);
        try
        {
            save.init();
        }
        catch (Exception error) when (error is XmlException or InvalidDataException or FormatException or OverflowException || WorkshopFiles.IsOfDisk(error))
        {
            save = new(xmlutil) { Trouble = $"存档已损坏，另存为 {WorkshopFiles.SetAside(xmlutil.PathOf(name))}" };
            save.init();
            Log.Warning($"{save.Trouble}: {error.Message}");
        }
        return save;
    }

    void init()
    {
        try
        {
            datainfo = xmlutil.Load(name);
        }
        catch (Exception error) when (WorkshopFiles.IsOfDisk(error) && !File.Exists(xmlutil.PathOf(name)))
        {
            datainfo = xmlutil.LoadShipped(name);
            ReportRefusal(error);
        }
        AnsysDataXml();
    }

    void AnsysDataXml()
    {
        foreach (var section in ElementsOf(datainfo.Element("objects") ?? throw new InvalidDataException("Its root is not \"objects\".")))
        {
            Action<XElement>? read = Text(section, "type") switch
            {
                "playerinfo" => ReadPlayer,
                "iteminfo" => it => Put(listitem, it,
                    new() { id = Number(it, "id"), count = Number(it, "count"), sellcount = Number(it, "sell"), isnew = Number(it, "new"), reward = Number(it, "reward") }),
                "taskinfo" => it => Put(listtask, it, new() { id = Number(it, "id"), isnew = Number(it, "isnew"), finish = Number(it, "finish") }),
                "mapinfo" => it => Put(listmap, it, new() { id = Number(it, "id"), hprecord = Number(it, "hprecord") }),
                _ => null,
            };
            if (read != null)
                ElementsOf(section).ForEach(read);
        }
    }

    void ReadPlayer(XElement it)
    {
        (playerMoney, playerJewel, playerName) = (Number(it, nameof(playerMoney)), Number(it, nameof(playerJewel)), Text(it, nameof(playerName)));
        (playerJudgePoint, playerSellMoney) = (Number(it, nameof(playerJudgePoint)), Number(it, nameof(playerSellMoney)));
        (playerPower, playerPowerMax) = (Number(it, nameof(playerPower)), Number(it, nameof(playerPowerMax)));
        (playerPowerRecover, playerFloor, playerMat) = (Number(it, nameof(playerPowerRecover)), Number(it, nameof(playerFloor)), Number(it, nameof(playerMat)));
        (playerTableCount, playerItemCount) = (Number(it, nameof(playerTableCount)), Number(it, nameof(playerItemCount)));
        rankLastTime = long.Parse(Text(it, nameof(rankLastTime)));
    }

    static void Put<T>(Dictionary<int, T> table, XElement source, T record)
    {
        if (!table.TryAdd(Number(source, "id"), record))
            throw new InvalidDataException($"It has the {source.Name} {Text(source, "id")} twice.");
    }

    static List<XElement> ElementsOf(XElement parent) =>
        [.. parent.Nodes().Select(node => node as XElement ?? throw new InvalidDataException($"\"{node}\" is no element."))];

    static string Text(XElement it, string attribute) => it.Attribute(attribute)?.Value ?? throw new InvalidDataException($"\"{attribute}\" is missing.");

    static int Number(XElement it, string attribute) => int.Parse(Text(it, attribute));
}
