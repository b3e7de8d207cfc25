/*
 * Holds the archery tables and the lookups on them. No key is named for these tables, so each is
 * keyed by the first public field of its record, which must be an int; putting another field in
 * front of it changes what the getters look up. An unknown key gives the blank record, and the
 * list getters build a new list on each call.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<ArrowInfo> arrowinfolist = new();
    public readonly Table<ArrowGoldInfo> arrowgoldinfolist = new();
    public readonly Table<ArrowEnemyInfo> arrowenemyinfolist = new();
    public readonly Table<ArrowSkillCardInfo> arrowskillcardinfolist = new();
    public readonly Table<ArrowSpellCardInfo> arrowspellcardinfolist = new();
    public readonly Table<ArrowSkillCardItemInfo> arrowskillcarditeminfolist = new();
    public readonly Table<ArrowCardComposeInfo> arrowcardcomposeinfolist = new();
    public readonly Table<ArrowBuffInfo> arrowbuffinfolist = new();

    public ArrowInfo getArrowInfo(int id) => arrowinfolist[id];
    public List<ArrowInfo> getArrowInfoList() => [.. arrowinfolist.Rows];
    public ArrowGoldInfo getArrowGoldInfo(int level) => arrowgoldinfolist[level];
    public ArrowSkillCardInfo getArrowSkillCardInfo(int id) => arrowskillcardinfolist[id];
    /// <summary>
    /// Cards with another showtype are left out here, but getArrowSkillCardInfo still finds them by
    /// id.
    /// </summary>
    public List<ArrowSkillCardInfo> getArrowSkillCardInfoList() => [.. arrowskillcardinfolist.Rows.Where(row => row.showtype == 0)];
    public ArrowSpellCardInfo getArrowSpellCardInfo(int id) => arrowspellcardinfolist[id];
    /// <summary>
    /// Gives ids, not rows, in table order; cards of type 0 are left out.
    /// </summary>
    public List<int> getArrowSpellCardListIdInfo() => [.. arrowspellcardinfolist.Rows.Where(row => row.type != 0).Select(row => row.id)];
    public ArrowSkillCardItemInfo getArrowSkillCardItemInfo(int level) => arrowskillcarditeminfolist[level];
    public List<ArrowCardComposeInfo> getArrowCardComposeInfoList() => [.. arrowcardcomposeinfolist.Rows];
    public ArrowBuffInfo getArrowBuffInfo(int id) => arrowbuffinfolist[id];
}
