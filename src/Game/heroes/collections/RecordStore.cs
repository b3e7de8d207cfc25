namespace Halvex;

/// <summary>The records: collections of famous heroes, whose levels and skills add to all of the player's heroes.</summary>
public sealed class RecordStore(HalvexData tables)
{
    const string Key = "playerrecordlist";

    readonly OrderedDictionary<int, PlayerRecordInfo> playerrecordlist = [];

    public PlayerRecordAddInfo playerRecordAddInfo { get; private set; }

    public IEnumerable<PlayerRecordInfo> Records => playerrecordlist.Values;

    /// <summary>The sum of all heroes' levels in all records.</summary>
    public int Fame => playerrecordlist.Values.CappedSum(record => record.herolist.CappedSum(hero => hero.herolv));

    public static int[] HeroesOf(RecordInfo row) =>
        Array.FindAll([row.heroid1, row.heroid2, row.heroid3, row.heroid4, row.heroid5, row.heroid6], id => id != 0);

    public PlayerRecordInfo GetPlayerRecordInfo(int recordid) => playerrecordlist.GetValueOrDefault(recordid, Untouched(default));

    public PlayerRecordHeroInfo GetPlayerRecordHeroLvInfo(int recordid, int heroid) =>
        Array.Find(GetPlayerRecordInfo(recordid).herolist, hero => hero.heroid == heroid);

    public void LoadRecordList()
    {
        playerrecordlist.Clear();
        foreach (var record in World.Preferences.GetDocument<PlayerRecordList>(Key)?.list ?? [])
            playerrecordlist.TryAdd(record.recordidx, record);
        foreach (var row in tables.getRecordInfoList())
            playerrecordlist[row.idx] = UpToDate(playerrecordlist.GetValueOrDefault(row.idx, Untouched(row)), row);
        Save();
    }

    public void AddPlayerRecordHeroLvInfo(int recordid, int heroid) =>
        AddPlayerRecordHeroLvInfo(recordid, new Dictionary<int, int> { [heroid] = GetPlayerRecordHeroLvInfo(recordid, heroid).herolv + 1 });

    /// <summary>Sets the levels of these heroes, by their ids, as far as the record's cap allows.</summary>
    public void AddPlayerRecordHeroLvInfo(int recordid, Dictionary<int, int> levels)
    {
        var record = GetPlayerRecordInfo(recordid);
        var heroes = Array.ConvertAll(record.herolist, hero =>
            levels.TryGetValue(hero.heroid, out var level) ? hero with { herolv = Math.Min(level, record.heromaxlv) } : hero);
        UpdatePlayerRecordInfo(record with { herolist = heroes, totallv = heroes.CappedSum(hero => hero.herolv) });
    }

    public void UpdatePlayerRecordInfo(PlayerRecordInfo record)
    {
        if (!playerrecordlist.ContainsKey(record.recordidx))
            return;
        playerrecordlist[record.recordidx] = record;
        Save();
    }

    void Save()
    {
        World.Preferences.SetDocument(Key, new PlayerRecordList { list = [.. playerrecordlist.Values] });
        playerRecordAddInfo = SumBonus();
    }

    static PlayerRecordInfo Untouched(RecordInfo row) => new() { recordidx = row.idx, skillid = row.skillid, herolist = [] };

    // The table may have changed since the save: its cap holds, and its new heroes join at level 0.
    static PlayerRecordInfo UpToDate(PlayerRecordInfo record, RecordInfo row)
    {
        record.heromaxlv = row.herolvmax;
        record.herolist = Array.ConvertAll(record.herolist, hero => hero with { herolv = Math.Max(0, hero.herolv) });
        if (record.herolist.Length > 0 && record.herolist.Length == row.count)
            return record;

        var joining = HeroesOf(row).Except(record.herolist.Select(hero => hero.heroid));
        return record with { herolist = [.. record.herolist, .. joining.Select(id => new PlayerRecordHeroInfo { heroid = id })] };
    }

    PlayerRecordAddInfo SumBonus()
    {
        var skills = playerrecordlist.Values.Sum(SkillBonus);
        return new()
        {
            hp = Sum(row => row.hp),
            atk = Sum(row => row.atk),
            intell = Sum(row => row.intell),
            def = Sum(row => row.def),
            res = Sum(row => row.res),
            damage = skills,
            remit = skills,
        };

        int Sum(Func<RecordInfo, int> tenths) => playerrecordlist.Values.CappedSum(record =>
            record.herolist.CappedSum(hero => Percent.Up(tenths(tables.getRecordInfo(record.recordidx)) * 0.1f * hero.herolv)));
    }

    int SkillBonus(PlayerRecordInfo record)
    {
        var skill = tables.getRecordSkillInfo(record.skillid);
        return record.skilllv switch { 1 => skill.lv1add, 2 => skill.lv2add, 3 => skill.lv3add, _ => 0 };
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved records.</summary>
    public class PlayerRecordList
    {
        public PlayerRecordInfo[] list = [];
    }

    public struct PlayerRecordInfo
    {
        public int recordidx, totallv, heromaxlv, skillid, skilllv;
        public PlayerRecordHeroInfo[] herolist;
    }

    public struct PlayerRecordHeroInfo
    {
        public int heroid, herolv;
    }

    public struct PlayerRecordAddInfo
    {
        public int hp, atk, intell, def, res;
        public int damage, remit;  // percent
    }
}
