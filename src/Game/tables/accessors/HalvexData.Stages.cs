/*
 * Holds the tables of stages, their rewards and the abyss, and groups the rows that share a stage.
 * AddStoryLine and AddPresetUnit each take one row and file it through GroupOf, which makes a
 * stage's group when its first row arrives. Story lines are unique within a stage, while preset
 * units simply pile up in the order they are added.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<TaskInfo> abyssrewardlist = new(key: nameof(TaskInfo.taskid));
    public readonly Table<MapBase> mapinfolist = new();
    public readonly Table<MapBase> mapextralist = new();
    public readonly Table<MapBaseReward> maprewardlist = new(key: nameof(MapBaseReward.mapid));
    public readonly Table<MapTileBase> maptilelist = new();
    public readonly Table<AddPlayerInfo> addplayerinfolist = new();  // filled for the map editor only
    public readonly Table<MapEnemyAddInfo> enemyaddlist = new(key: nameof(MapEnemyAddInfo.hardtype));
    public readonly Table<MapAddRewardInfo> mapaddrewardinfolist = new();
    public readonly Table<AbyssInfo> abysslist = new();
    /// <summary>
    /// The outer key is mapidx, the stage; the inner key is mapid, the line within it.
    /// </summary>
    public readonly Dictionary<int, Dictionary<int, StoryBaseInfo>> storylist = [];
    public readonly Dictionary<int, List<MapEnemyPlayerInfo>> mapenemylist = [];
    public readonly Dictionary<int, List<HalvexStruct.PlayerInfo>> addplayerinfo = [];

    public TaskInfo getAbyssRewardInfo(int id) => abyssrewardlist[id];
    public List<TaskInfo> getAbyssRewardInfoList() => [.. abyssrewardlist.Rows];
    public MapBase getMapBaseinfo(int id) => mapinfolist[id];
    public MapBaseReward getMapBaseReward(int id) => maprewardlist[id];
    public MapEnemyAddInfo getMapEnemyAddInfo(int hardtype) => enemyaddlist[hardtype];
    public MapAddRewardInfo getMapAddRewardInfo(int id) => mapaddrewardinfolist[id];
    public AbyssInfo getAbyssInfo(int idx) => abysslist[idx];

    /// <summary>The dialogue of a stage, by line number.</summary>
    public Dictionary<int, StoryBaseInfo> getStoryBaseinfo(int id) => storylist.GetValueOrDefault(id) ?? [];

    void AddStoryLine(StoryBaseInfo line)
    {
        if (!GroupOf(storylist, line.mapidx).TryAdd(line.mapid, line))
            throw new InvalidDataException($"Stage {line.mapidx} has the line {line.mapid} twice.");
    }

    void AddPresetUnit(AddPlayerInfo row) =>
        GroupOf(addplayerinfo, row.mapid).Add(new() { ProfessionID = row.ProfessionID, InfoId = row.id, proexp = row.exp });

    /// <summary>
    /// Stores the new group before returning it, so what the caller adds to it is kept.
    /// </summary>
    static T GroupOf<T>(Dictionary<int, T> groups, int key) where T : new() =>
        groups.TryGetValue(key, out var group) ? group : groups[key] = new();
}
