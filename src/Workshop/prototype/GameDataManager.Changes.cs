/*
 * Applies changes of the game's progress to the XML document datainfo and to the dictionaries that
 * mirror parts of it. The Add methods for items and tasks ask the dictionary whether the id is
 * known, then update or append. Find and Append locate the place in the document, and Save sets
 * the attributes and writes the whole document to disk. A failed write is reported through
 * Trouble, and the change stays in memory.
 */
using System.Xml.Linq;

namespace Halvex.Workshop;

// A change whose section or element the document lacks does nothing.
public sealed partial class GameDataManager
{
    const string Refused = "存档写入失败";

    public void UpdatePlayerInfo()
    {
        if (Sections("playerinfo").FirstOrDefault() is not { } section)
            return;
        // Save needs an element to write to, so an empty section gets one first.
        if (!section.HasElements)
            section.Add(new XElement("item"));
        Save(section.Elements().First(),
            (nameof(playerMoney), playerMoney), (nameof(playerJewel), playerJewel), (nameof(playerName), playerName),
            (nameof(playerJudgePoint), playerJudgePoint), (nameof(playerSellMoney), playerSellMoney), ("managerSellMoney", 0),
            (nameof(playerPower), playerPower), (nameof(playerPowerMax), playerPowerMax), (nameof(playerPowerRecover), playerPowerRecover),
            (nameof(playerMat), playerMat), (nameof(playerFloor), playerFloor), (nameof(playerTableCount), playerTableCount),
            (nameof(playerItemCount), playerItemCount), (nameof(rankLastTime), rankLastTime));
    }

    /// <summary>A new item starts at 1, whatever the count.</summary>
    public void AddItem(int id, int count, int sellcount, bool isnew)
    {
        if (listitem.ContainsKey(id))
            UpdateItemInfo(id, count, sellcount, isnew);
        else
            AddItemInfo(id);
    }

    public void AddTask(int id, bool finish, bool isnew, bool del)
    {
        if (listtask.ContainsKey(id))
            UpdateTaskInfo(id, finish, isnew, del);
        else
            AddTaskInfo(id);
    }

    /// <summary>
    /// Goes into the document alone; no dictionary is touched here.
    /// </summary>
    public void AddJewelInfo(int id) => Append("jewelinfo", "jewel", ("id", id));

    public void AddTitleInfo(int id) => Append("titleinfo", "title", ("id", id), ("finish", 0));

    public void UpdateTitleInfo(int id, bool finish)
    {
        if (Find("titleinfo", id) is { } element)
            Save(element, ("finish", Flag(finish)));
    }

    public void UpdateMapInfo(int id, int hprecord)
    {
        // A known id with an element is saved, and an unknown one is appended. A known id without
        // an element falls to the second branch, whose first test returns before anything is
        // appended.
        if (listmap.ContainsKey(id) && Find("mapinfo", id) is { } element)
            Save(element, ("hprecord", hprecord));
        else if (listmap.ContainsKey(id) || !Append("mapinfo", "map", ("id", id), ("hprecord", hprecord)))
            return;
        listmap[id] = new() { id = id, hprecord = hprecord };
    }

    void AddItemInfo(int id)
    {
        // The dictionary takes the item only if the document did, so that the two agree.
        if (Append("iteminfo", "item", ("id", id), ("new", 0), ("count", 1), ("sell", 0), ("reward", 0)))
            listitem[id] = new() { id = id, count = 1 };
    }

    void UpdateItemInfo(int id, int count, int sellcount, bool isnew)
    {
        if (Find("iteminfo", id) is not { } element)
            return;
        var item = listitem[id];
        // Both counts are changes, not totals: an item with count 5 and sellcount 2, updated by 3
        // and 4, ends with count 5 + 3 - 4 = 4 and sellcount 6.
        listitem[id] = item = item with { isnew = Flag(isnew), count = item.count + count - sellcount, sellcount = item.sellcount + sellcount };
        Save(element, ("count", item.count), ("sell", item.sellcount), ("new", item.isnew));
    }

    void AddTaskInfo(int id)
    {
        if (Append("taskinfo", "task", ("id", id), ("isnew", 0), ("finish", 0)))
            listtask[id] = new() { id = id };
    }

    void UpdateTaskInfo(int id, bool finish, bool isnew, bool del)
    {
        if (Find("taskinfo", id) is not { } element)
            return;
        listtask[id] = listtask[id] with { finish = Flag(finish), isnew = Flag(isnew) };
        if (del)
        {
            // The element leaves the document before Save runs. Save then sets attributes on the
            // detached element, which does no harm, and writes the document without it.
            element.Remove();
            listtask.Remove(id);
        }
        Save(element, ("finish", Flag(finish)), ("isnew", Flag(isnew)));
    }

    /// <summary>
    /// Stored flags are inverted: true is written as 0 and false as 1.
    /// </summary>
    static int Flag(bool isSet) => isSet ? 0 : 1;

    /// <summary>
    /// More than one section may have the type. Find looks through them all, while Append and
    /// UpdatePlayerInfo use the first.
    /// </summary>
    IEnumerable<XElement> Sections(string type) => datainfo.Root!.Elements().Where(section => Text(section, "type") == type);

    // As text: "07" is not 7.
    XElement? Find(string type, int id) => Sections(type).Elements().FirstOrDefault(it => it.Attribute("id")?.Value == $"{id}");

    /// <summary>
    /// Returns false only when the section is missing. A refused write still gives true, because
    /// Save catches it, so callers update their dictionaries all the same.
    /// </summary>
    bool Append(string type, string kind, params ReadOnlySpan<(string, object)> attributes)
    {
        if (Sections(type).FirstOrDefault() is not { } section)
            return false;
        var element = new XElement(kind);
        section.Add(element);
        Save(element, attributes);
        return true;
    }

    void Save(XElement changed, params ReadOnlySpan<(string, object)> attributes)
    {
        foreach (var (attribute, value) in attributes)
            changed.SetAttributeValue(attribute, value);
        try
        {
            // The whole document is written each time, so the next write that succeeds also
            // carries changes that an earlier one failed to store.
            xmlutil.Write(name, datainfo);
            // Clears only the message set by ReportRefusal; any other trouble stays. Errors that
            // are not of the disk pass on to the caller.
            if (Trouble == Refused)
                Trouble = "";
        }
        catch (Exception error) when (WorkshopFiles.IsOfDisk(error))
        {
            ReportRefusal(error);
        }
    }

    void ReportRefusal(Exception error)
    {
        Trouble = Refused;
        Log.Warning($"{Refused}: {error.Message}");
    }
}
