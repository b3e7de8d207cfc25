/*
 * Keeps the rows of professions, skills, fight buffs and AngryInfo, and two indexes from a skill's
 * id to its buffs. AddSkill fills the skill table and both indexes together, so a skill's buffs
 * can be found only after it has run. The buff lookups hand out the stored lists themselves, so a
 * change to one is seen by later callers.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<ProfessionInfo> professionlist = new();
    public readonly Table<Skill> skilllist = new();
    public readonly Table<FightBuffInfo> fightbufflist = new();
    public readonly Table<AngryInfo> angrylsit = new();
    readonly Dictionary<int, List<int>> skillbufflist = [], skilladdenemybufflist = [];

    public ProfessionInfo getProfessionInfo(int id) => professionlist[id];
    /// <summary>
    /// Contains comes first, so an unknown id gives false without a lookup.
    /// </summary>
    public bool CheckProfessionBasic(int id, int basicpro) => professionlist.Contains(id) && professionlist[id].basicpro == basicpro;
    public List<int> getProfessionInfoInfoList(int id) => [.. professionlist.Rows.Where(row => row.idleicon == id).Select(row => row.id)];
    public Skill getskill(int id) => skilllist[id];
    public FightBuffInfo getFightBuffInfo(int idx) => fightbufflist[idx];
    public List<FightBuffInfo> getFightBuffList(int type) => [.. fightbufflist.Rows.Where(row => row.debufftype == type)];
    public AngryInfo getAngryInfo(int id) => angrylsit[id];

    /// <summary>The buffs that a skill gives its caster; null when it gives none.</summary>
    public List<int>? getskillbufflist(int id) => skillbufflist.GetValueOrDefault(id);

    /// <summary>The buffs that a skill puts on whom it strikes; null when there is no such skill.</summary>
    public List<int>? getskillEEnemybufflist(int id) => skilladdenemybufflist.GetValueOrDefault(id);

    void AddSkill(Skill skill)
    {
        skilllist.Add(skill);
        // The pattern needs at least one element, so an empty list is left out and reads as null
        // later.
        if (skill.addbufftype != 0 && GetListInt(skill.addbufflist) is [_, ..] own)
            skillbufflist.Add(skill.id, own);
        skilladdenemybufflist.Add(skill.id, GetListInt(skill.enemyaddbuff));
    }
}
