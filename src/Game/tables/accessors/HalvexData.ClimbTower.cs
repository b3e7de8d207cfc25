/*
 * Holds the climbing tower's tables: floors, rewards, enemy bonuses, limits and the costs of
 * working on its equipment. Plain getters read one row by the table's key, while those with two
 * parameters scan the rows for a matching pair. Only the key is checked for duplicates at loading,
 * so if two rows share such a pair, the first in the table wins. Both ways give the blank record
 * when nothing matches.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<ClimbTowerInfo> climbtowerlist = new();
    public readonly Table<ClimbTowerRewardInfo> climbtowerrewarlist = new();
    /// <summary>
    /// Has the same row type as cityenemyaddlist, which getCityEnemyAddInfo reads.
    /// </summary>
    public readonly Table<ClimbTowerEnemyAddInfo> climbtowerenemyaddlist = new();
    public readonly Table<ClimbTowerLimitInfo> climbtowerlimitlist = new();
    public readonly Table<ClimbTowerQuickRewardInfo> climbtowerequipquickrewardlist = new();
    public readonly Table<ClimbTowerEquipPartAddInfo> climbtowerequippartaddinfolist = new();
    public readonly Table<ClimbTowerEquipStrengthItemInfo> climbtowerequipstrengthiteminfolist = new();
    public readonly Table<ClimbTowerEquipMakeItemInfo> climbtowerequipmakeiteminfolist = new();
    public readonly Table<ClimbTowerEquipRefineItemInfo> climbtowerequiprefineiteminfolist = new();
    public readonly Table<ClimbTowerEquipInscriptionItemInfo> climbtowerequipinscriptioniteminfolist = new();
    public readonly Table<ClimbTowerEquipAwakeItemInfo> climbtowerequipawakeiteminfolist = new();

    /// <summary>
    /// Only the low end is clamped: 0 or -4 reads row 1, while an idx past the last row gives the
    /// blank record. The other getters by idx take their argument as it is.
    /// </summary>
    public ClimbTowerInfo getClimbTowerInfo(int idx) => climbtowerlist[Math.Max(1, idx)];
    public ClimbTowerRewardInfo getClimbTowerRewardInfo(int idx) => climbtowerrewarlist[idx];
    public ClimbTowerEnemyAddInfo getClimbTowerEnemyAddInfo(int idx) => climbtowerenemyaddlist[idx];
    public ClimbTowerLimitInfo getClimbTowerLimitInfo(int idx) => climbtowerlimitlist[idx];
    public ClimbTowerQuickRewardInfo getClimbTowerQuickRewardInfo(int idx) => climbtowerequipquickrewardlist[idx];
    public ClimbTowerEquipStrengthItemInfo getClimbTowerEquipStrengthItemInfo(int lv) => climbtowerequipstrengthiteminfolist[lv];
    public List<ClimbTowerEquipAwakeItemInfo> getClimbTowerEquipAwakeItemInfoList() => [.. climbtowerequipawakeiteminfolist.Rows];

    /// <summary>
    /// Matches on type, where the searches below match on part, so the second argument is not
    /// interchangeable between them.
    /// </summary>
    public ClimbTowerEquipPartAddInfo getClimbTowerEquipPartAddInfo(int lv, int type) =>
        climbtowerequippartaddinfolist.Find(row => row.lv == lv && row.type == type);

    public ClimbTowerEquipMakeItemInfo getClimbTowerEquipMakeItemInfo(int lv, int equippart) =>
        climbtowerequipmakeiteminfolist.Find(row => row.lv == lv && row.part == equippart);

    public ClimbTowerEquipRefineItemInfo getClimbTowerEquipRefineItemInfo(int lv, int equippart) =>
        climbtowerequiprefineiteminfolist.Find(row => row.lv == lv && row.part == equippart);

    public ClimbTowerEquipInscriptionItemInfo getClimbTowerEquipInscriptionItemInfo(int lv, int equippart) =>
        climbtowerequipinscriptioniteminfolist.Find(row => row.lv == lv && row.part == equippart);

    /// <summary>
    /// Searches by level and part; the overload with one argument looks up the table's own key
    /// instead.
    /// </summary>
    public ClimbTowerEquipAwakeItemInfo getClimbTowerEquipAwakeItemInfo(int lv, int equippart) =>
        climbtowerequipawakeiteminfolist.Find(row => row.lv == lv && row.part == equippart);
}
