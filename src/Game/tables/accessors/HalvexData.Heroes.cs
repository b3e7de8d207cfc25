/*
 * Holds the tables of heroes, their talents, links, groups, skins and pets. Single rows are read
 * by key, with the blank record for an unknown one. The two filtered getters scan playerbaselist
 * and build a new collection on each call, so a caller that needs one often should keep it.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<PlayerBaseInfo> playerbaselist = new();
    public readonly Table<HeroTalentInfo> herohalentlist = new();
    public readonly Table<HeroLinkInfo> herolinklist = new();
    public readonly Table<PlayerTeamLinkBuffInfo> playerteamlinkbufflist = new();
    public readonly Table<GroupSelectInfo> grouplist = new();
    public readonly Table<SkinInfo> skinlist = new();
    public readonly Table<PetInfo> petlist = new();

    public PlayerBaseInfo getPlayerBaseInfo(int id) => playerbaselist[id];
    public HeroTalentInfo getHeroTalentInfo(int idx) => herohalentlist[idx];
    public HeroLinkInfo getHeroLinkInfo(int heroid) => herolinklist[heroid];
    public PlayerTeamLinkBuffInfo getPlayerTeamLinkBuffInfo(int idx) => playerteamlinkbufflist[idx];
    public GroupSelectInfo getGroupSelectInfo(int id) => grouplist[id];
    public List<int> getGroupSelectInfoIds() => [.. grouplist.Keys];
    public SkinInfo getSkinInfo(int id) => skinlist[id];
    public PetInfo getPetInfo(int idx) => petlist[idx];

    /// <summary>
    /// GroupType.All drops the test on the group but not the one on quality. Any other value is
    /// compared by its number, so the enum's numbers must agree with the group column.
    /// </summary>
    public List<PlayerBaseInfo> getPlayerBaseInfoList(HeroSelectPlayer.GroupType groupType, int quality) =>
    [
        .. playerbaselist.Rows.Where(row =>
            row.quality == quality && (groupType == HeroSelectPlayer.GroupType.All || row.group == (int)groupType)),
    ];

    /// <summary>
    /// Keeps rows whose open is 1; getOpenEquipInfoList, by contrast, selects equipment whose open
    /// is 0.
    /// </summary>
    public Dictionary<int, PlayerBaseInfo> getOpenHeroInfoList() => playerbaselist.Rows.Where(row => row.open == 1).ToDictionary(row => row.id);
}
