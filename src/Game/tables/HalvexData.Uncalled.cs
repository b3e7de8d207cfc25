/*
 * Gives further read access to the store: single rows by key, fresh lists of rows or keys, an
 * offline reward picked by level, and heroes built from the stage document. A lookup in a Table
 * that misses gives the blank record, so a caller who must tell a miss apart has to ask Contains,
 * as CheckItemInfo does. Save and LoadBasePlayer work on datainfo, which LoadCSV sets after the
 * main tables are stored; while it is null, Save does nothing and LoadBasePlayer gives an empty
 * list.
 */
using System.Xml.Linq;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

// Nothing in the game calls these.
public partial class HalvexData
{
    public void Save() => datainfo?.Save(path);
    public MapBase getMapExtrainfo(int id) => mapextralist[id];
    public List<int> getMapExtraList() => [.. mapextralist.Keys];
    public AddPlayerInfo getAddPlayerinfo(int mapid) => addplayerinfolist[mapid];
    /// <summary>
    /// Null when the map has no entry, unlike getCityPathListInfo, which gives an empty list.
    /// </summary>
    public List<Hero>? getAddPlayerListInfo(int mapid) => addplayerinfo.GetValueOrDefault(mapid);
    public ClimbTowerEquipAwakeItemInfo getClimbTowerEquipAwakeItemInfo(int idx) => climbtowerequipawakeiteminfolist[idx];
    public List<HeroProBasicInfo> getHeroProBasicInfoList() => [.. heroprobasiclist.Rows];
    public List<HeroQualityBasicInfo> getHeroQualityBasicInfoList() => [.. heroqualitybasiclist.Rows];
    public List<HeroStarBasicInfo> getHeroStarBasicInfoList() => [.. herostarbasiclist.Rows];
    public ExpBaseInfo getExpBaseInfo(int id) => explist[id];
    public RebornInfoDesc getRebornInfoDesc(int idx) => reborndesclist[idx];
    public PlayeRrebornDescInfo getPlayeRrebornDescInfo(int idx) => playerreborndesclist[idx];
    public PictureScrollList getPictureScrollInfo(int idx) => picturescrolllist[idx];
    public RecordBasicItemInfo getRecordBasicItemInfo(int idx) => recorditemlist[idx];
    public ArrowEnemyInfo getArrowEnemyInfo(int level) => arrowenemyinfolist[level];
    public ArrowCardComposeInfo getArrowCardComposeInfo(int id) => arrowcardcomposeinfolist[id];
    public CityPathInfo getCityPathInfo(int idx) => citypathlist[idx];
    public CityLinePathInfo getCityLinePathInfo(int idx) => citylinepathlist[idx];
    /// <summary>
    /// Reads the city table, not climbtowerenemyaddlist, though the rows of both have the same
    /// type.
    /// </summary>
    public ClimbTowerEnemyAddInfo getCityEnemyAddInfo(int idx) => cityenemyaddlist[idx];
    public List<int> getHeroLinkInfoIds() => [.. herolinklist.Keys];
    public List<int> getEquipItemInfoIds() => [.. equiplist.Keys];
    public List<EnchantBaseInfo> getEnchantBaseInfolist() => [.. enchantbaselist.Rows];
    public WeaponBrokenInfo getWeaponBrokenInfo(int id) => weaponbrokenlist[id];
    public List<int> getItemInfoIds() => [.. itemlist.Keys];
    public bool CheckItemInfo(int id) => itemlist.Contains(id);
    public StuffInfo getStuffInfo(int id) => stufflist[id];
    public DecomposeInfo getDecomposeInfo(int quality) => decomposelist[quality];
    /// <summary>
    /// The table is keyed by day, so the id is matched against SignInfo.day.
    /// </summary>
    public SignInfo getSignInfo(int id) => signlist[id];
    public LimitActivityInfo getLimitActivityInfo(int id) => limitactivitylsit[id];
    public LimitActivityTotalInfo getLimitActivityTotalInfo(int id) => totalactivitylsit[id];
    public BlackMarketTemplate getBlackMarketTemplate(int id) => blackmarketlist[id];
    public List<LimitRewardInfo> getLimitRewardInfoList() => [.. limitrewardlist.Rows];

    public PlayerOffLineRewardInfo getPlayerOffLineRewardInfo(int level)
    {
        // Level 0 and below count as level 1.
        level = Math.Max(1, level);
        Log.Info($"{level} {playerofflinerewardinfolist.Count}");
        // The lower bound belongs to the row, the upper one does not: with rows 1 to 10 and 10 to
        // 20, level 10 gets the second. A level that no row covers gets the blank record.
        return playerofflinerewardinfolist.Find(row => row.levelmin <= level && level < row.levelmax);
    }

    /// <summary>The heroes that the stage document lists under "base1".</summary>
    public List<Hero> LoadBasePlayer()
    {
        // The list is known by its attribute, whatever its element is called, and the first match
        // wins. A missing document, root or list leaves null here, which becomes an empty result
        // below.
        var list = datainfo?.Element("objects")?.Elements().FirstOrDefault(child => child.Attribute("PlayerListId")?.Value == "base1");
        // Uuids count up from 100 in document order, so the third hero gets 102. RecordOf does not
        // set them, as it does not know the position.
        return [.. (list?.Elements("playerinfo") ?? []).Select((hero, index) => RecordOf(hero) with { uuid = 100 + index })];
    }

    /// <summary>
    /// Two attributes go to fields of another name: "ID" to ProfessionID and "exp" to proexp.
    /// </summary>
    Hero RecordOf(XElement hero)
    {
        return new()
        {
            ProfessionID = Read("ID"),
            Type = Read("Type"),
            hp = Read("hp"),
            proexp = Read("exp"),
            InfoId = Read("InfoId"),
            mode = Read("mode"),
            master = Read("master"),
        };

        int Read(string attribute) => GetInt(hero.Attribute(attribute)?.Value);
    }
}
