/*
 * Caps a fixed-field fight at the abyss's own number of turns and lifts its enemies to the heroes'
 * average stats. The base calls Prepare before it places the units, and Complete once both teams
 * stand. Complete notes the heroes' stats in balancelist, runs the base step and only then raises
 * the enemies from those notes.
 */
using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>As much damage as can be done in the abyss's turns. Its lord, the first of the enemies, loses no life.</summary>
public sealed class AbyssFight(AbyssInfo abyss, IReadOnlyList<Hero> team, IReadOnlyList<Hero> enemies, MapEnemyAddInfo bonus)
    : FixedMapFight(team, enemies)
{
    List<EquipInfo> balancelist = [];

    public AbyssInfo Abyss => abyss;

    public override GameType Type => GameType.AbyssFight;
    public override float OpeningSeconds => 0;
    public override bool EndsInMenu => true;

    public override string NameIn(HalvexData tables) => abyss.name;

    /// <summary>
    /// The turn number rises after the enemies' phase, so a limit of 10 ends the fight at the first
    /// check of turn 11, ten full rounds played.
    /// </summary>
    public override Wintype? CheckEnd(Battle battle) => battle.Loop.turn > abyss.turn ? Wintype.Win : base.CheckEnd(battle);

    protected override void Prepare(Battle battle) => (battle.ModeBonus, battle.Abyss) = (_ => bonus, abyss);

    // The heroes are measured before their links strengthen them.
    protected override void Complete(Battle battle)
    {
        // ConvertAll copies the numbers at once, so what base.Complete does to the heroes
        // afterwards doesn't reach the averages.
        balancelist = battle.Playerlist.ConvertAll(hero => new EquipInfo
        {
            atk = hero.PlayerATK,
            intell = hero.PlayerSkillAtk,
            def = hero.PlayerDEF,
            res = hero.PlayerSkillDef,
            damageadd = hero.PlayerDamageAdd,
            damageremit = hero.PlayerDamageRemit,
        });
        base.Complete(battle);
        UpdateBalance(battle.EnemyList);
    }

    // Stat by stat, no enemy is weaker than the average hero.
    void UpdateBalance(List<PlayerInfo> enemies)
    {
        var balanceinfo = new EquipInfo
        {
            atk = Average(hero => hero.atk),
            intell = Average(hero => hero.intell),
            def = Average(hero => hero.def),
            res = Average(hero => hero.res),
            damageadd = Average(hero => hero.damageadd),
            damageremit = Average(hero => hero.damageremit),
        };
        foreach (var enemy in enemies)
        {
            // Math.Max only raises: against an average of 100, an attack of 80 becomes 100 and one
            // of 120 stays.
            enemy.PlayerATK = Math.Max(enemy.PlayerATK, balanceinfo.atk);
            enemy.PlayerSkillAtk = Math.Max(enemy.PlayerSkillAtk, balanceinfo.intell);
            enemy.PlayerSkillDef = Math.Max(enemy.PlayerSkillDef, balanceinfo.res);
            enemy.PlayerDEF = Math.Max(enemy.PlayerDEF, balanceinfo.def);
            enemy.PlayerDamageAdd = Math.Max(enemy.PlayerDamageAdd, balanceinfo.damageadd);
            enemy.PlayerDamageRemit = Math.Max(enemy.PlayerDamageRemit, balanceinfo.damageremit);
        }
    }

    /// <summary>
    /// Whole-number division drops the fraction: 10, 10 and 12 give 32 / 3 = 10. The lower bound of
    /// 1 keeps an empty team from dividing by zero.
    /// </summary>
    int Average(Func<EquipInfo, int> stat) => balancelist.CappedSum(stat) / Math.Max(1, balancelist.Count);
}
