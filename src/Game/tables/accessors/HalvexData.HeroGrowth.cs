/*
 * Holds the tables by which heroes grow: quality, stars, rebirth, experience, exclusive weapons,
 * picture scrolls and records. Some getters read a row by its key; others scan for a combination
 * of fields or a level range and take the first match in table order. Where both kinds share a
 * name, the number of arguments decides which is meant. Nothing found means the blank record, not
 * null.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<HeroProBasicInfo> heroprobasiclist = new();
    public readonly Table<HeroQualityBasicInfo> heroqualitybasiclist = new();
    public readonly Table<HeroStarBasicInfo> herostarbasiclist = new();
    public readonly Table<PlayerFightBaseInfo> playerfightlist = new();
    public readonly Table<RebornInfo> rebornlist = new();
    public readonly Table<RebornInfoDesc> reborndesclist = new();
    public readonly Table<PlayeRrebornDescInfo> playerreborndesclist = new();
    /// <summary>
    /// LoadCSV builds Levels from these rows once the main tables are stored, so a row replaced
    /// later does not reach Levels by itself. Parse exempts this row type from the limit on large
    /// numbers, so its values may exceed 100,000,000.
    /// </summary>
    public readonly Table<ExpBaseInfo> explist = new();
    public readonly Table<BrokenStarInfo> brokenstarlist = new();
    public readonly Table<ExclusiveWeaponBasicInfo> exclusiveweaponbasicinfolist = new();
    public readonly Table<ExclusiveWeaponExpInfo> exclusiveweaponexpinfolist = new();
    public readonly Table<PictureScrollList> picturescrolllist = new();
    public readonly Table<PictureScrollBasicInfo> picturescrollbasiclist = new();
    public readonly Table<RecordInfo> recordinfolist = new();
    public readonly Table<RecordBasicItemInfo> recorditemlist = new();
    public readonly Table<RecordSkillInfo> recordskilllist = new();

    public PlayerFightBaseInfo getPlayerFightBaseInfo(int idx) => playerfightlist[idx];
    public RebornInfo getRebornInfo(int idx) => rebornlist[idx];
    public List<RebornInfoDesc> getRebornDescList() => [.. reborndesclist.Rows];
    public List<ExpBaseInfo> getExpBaseInfoList() => [.. explist.Rows];
    public BrokenStarInfo getBrokenStarInfo(int id) => brokenstarlist[id];
    public ExclusiveWeaponBasicInfo getExclusiveWeaponBasicInfoInfo(int idx) => exclusiveweaponbasicinfolist[idx];
    public List<PictureScrollList> getPictureScrollList() => [.. picturescrolllist.Rows];
    public PictureScrollBasicInfo getPictureScrollBasicInfo(int idx) => picturescrollbasiclist[idx];
    public RecordInfo getRecordInfo(int idx) => recordinfolist[idx];
    public List<RecordInfo> getRecordInfoList() => [.. recordinfolist.Rows];
    public RecordSkillInfo getRecordSkillInfo(int idx) => recordskilllist[idx];

    public HeroProBasicInfo getHeroProBasicInfo(int protype, int quality) =>
        heroprobasiclist.Find(row => row.type == protype && row.quality == quality);

    public HeroQualityBasicInfo getHeroQualityBasicInfo(int quality, int star) =>
        heroqualitybasiclist.Find(row => row.quality == quality && row.star == star);

    public HeroStarBasicInfo getHeroStarBasicInfo(int protype, int star) =>
        herostarbasiclist.Find(row => row.type == protype && row.star == star);

    /// <summary>
    /// Finds the row by its type and rebirth count, whereas the overload with one argument takes
    /// the table's key.
    /// </summary>
    public RebornInfo getRebornInfo(int protype, int reborncount) =>
        rebornlist.Find(row => row.type == protype && row.reborncount == reborncount);

    /// <summary>
    /// Both ends of the range belong to the row, unlike in getPlayerOffLineRewardInfo: a row from 1
    /// to 10 covers level 10, so the next should start at 11. If ranges overlap, the earlier row
    /// wins.
    /// </summary>
    public RecordBasicItemInfo getRecordBasicItemInfo(int quality, int lv) =>
        recorditemlist.Find(row => row.quality == quality && row.lvmin <= lv && lv <= row.lvmax);

    /// <summary>
    /// Searches the lv field, not the key. Level 0 and below read the row of level 1; a level above
    /// the last row gives the blank record.
    /// </summary>
    public ExclusiveWeaponExpInfo getExclusiveWeaponExpInfo(int lv) => exclusiveweaponexpinfolist.Find(row => row.lv == Math.Max(1, lv));
}
