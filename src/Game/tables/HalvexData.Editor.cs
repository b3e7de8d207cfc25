namespace Halvex;

// The map editor fills a store of its own with an older and smaller set of tables, and no item templates.
public partial class HalvexData
{
    static readonly Dictionary<string, string> NamesInTheGame = new()
    {
        ["addplayer"] = "map_addplayer",
        ["lotterymainpool"] = "lotteryheromainpool",
        ["lotterysubpool"] = "lotteryherosubpool",
    };

    /// <summary>Where <see cref="Save"/> writes the stage document.</summary>
    public string path = "";

    /// <exception cref="TableException"/>
    public void EditorInit(Func<string, byte[]?> texts, string saveFolder)
    {
        LoadSelfCSV(name => texts(name) ?? texts(NamesInTheGame.GetValueOrDefault(name, name)));
        LoadEditorXml(texts, saveFolder);
    }

    void LoadSelfCSV(Func<string, byte[]?> texts)
    {
        List<Skill> skills = [];
        Load([Rows<Skill>("jineng", skills.Add) with { Required = true }], texts);
        Blame("jineng", () => AddAndLog(skills));
        Load([.. EditorTables().Select(shelf => shelf with { Required = true })], texts);
    }

    void AddAndLog(List<Skill> skills)
    {
        Log.Info($"{skills.Count}");
        foreach (var skill in skills)
        {
            Log.Info($"{skill.id} {skill.name} {skilllist.Count}");
            skilllist.Add(skill);
        }
    }

    void LoadEditorXml(Func<string, byte[]?> texts, string saveFolder)
    {
        path = saveFolder + "/map.xml";
        Log.Info(" " + path);
        Blame(StageName, () => datainfo = ParseStage(texts(StageName)));
    }

    Shelf[] EditorTables() =>
    [
        Keyed("zhiye", professionlist),
        Keyed("playerinfo", playerbaselist),
        Rows<StoryBaseInfo>("juqing", AddStoryLine),
        Keyed("map", mapinfolist),
        Keyed("mapextra", mapextralist),
        Rows<AddPlayerInfo>("addplayer", row =>
        {
            addplayerinfolist.Replace(row);
            AddPresetUnit(row);
        }),
        Keyed("equipinfo", equiplist),
        Keyed("item", itemlist),
        Keyed("version", versionlist),
        Keyed("help", helplist),
        Keyed("activity", activitylist),
        Rows<LotteryMain>("lotterymainpool", lotterymainlist.Add),
        Rows<LotterySub>("lotterysubpool", lotterysublist.Add),
        Keyed("alert", alertlist),
        Keyed("card", cardlist),
        Keyed("ad", adlist),
        Keyed("groupselect", grouplist),
    ];
}
