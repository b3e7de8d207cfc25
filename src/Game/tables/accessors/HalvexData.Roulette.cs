/*
 * Holds the wheel's tables: talents, skills, equipment, levels, buffs and experience. Each is
 * keyed by its record's first public field, and a lookup of an unknown key gives the blank record,
 * not null.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<RouleteTalent> rouletetalentlist = new();
    public readonly Table<RouletteSkill> rouleteskilllist = new();
    public readonly Table<RouletteEquip> rouleteequiplist = new();
    public readonly Table<RouletteLevel> rouletelevellist = new();
    public readonly Table<RouletteBuffInfo> roulettebufflist = new();
    public readonly Table<RouletteExpInfo> rouletteexplist = new();

    public RouleteTalent getRouleteTalentInfo(int id) => rouletetalentlist[id];
    public List<RouleteTalent> getRouleteTalentInfoList() => [.. rouletetalentlist.Rows];
    public RouletteSkill getRouletteSkillInfo(int id) => rouleteskilllist[id];
    public RouletteEquip getRouleteEquipInfo(int id) => rouleteequiplist[id];
    public RouletteLevel getRouleteLevelInfo(int id) => rouletelevellist[id];
    /// <summary>
    /// Copies the rows into a new list in table order, so a caller may sort or trim it without
    /// touching the table.
    /// </summary>
    public List<RouletteLevel> getRouleteLevelInfoList() => [.. rouletelevellist.Rows];
    public RouletteBuffInfo getRouletteBuffInfo(int id) => roulettebufflist[id];
    public RouletteExpInfo getRouletteExpInfo(int id) => rouletteexplist[id];
}
