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

    public override string NameIn(HalvexData tables) => abyss.name ?? "";

    public override Wintype? CheckEnd(Battle battle) => battle.Loop.turn > abyss.turn ? Wintype.Win : base.CheckEnd(battle);

    protected override void Prepare(Battle battle) => (battle.ModeBonus, battle.Abyss) = (_ => bonus, abyss);

    // The heroes are measured before their links strengthen them.
    protected override void Complete(Battle battle)
    {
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
        battle.EnemyList.ForEach(UpdateBalance);
    }

    // Stat by stat, no enemy is weaker than the average hero.
    void UpdateBalance(PlayerInfo enemy)
    {
        enemy.PlayerATK = AtLeastAverage(enemy.PlayerATK, hero => hero.atk);
        enemy.PlayerSkillAtk = AtLeastAverage(enemy.PlayerSkillAtk, hero => hero.intell);
        enemy.PlayerSkillDef = AtLeastAverage(enemy.PlayerSkillDef, hero => hero.res);
        enemy.PlayerDEF = AtLeastAverage(enemy.PlayerDEF, hero => hero.def);
        enemy.PlayerDamageAdd = AtLeastAverage(enemy.PlayerDamageAdd, hero => hero.damageadd);
        enemy.PlayerDamageRemit = AtLeastAverage(enemy.PlayerDamageRemit, hero => hero.damageremit);
    }

    int AtLeastAverage(int own, Func<EquipInfo, int> stat) => Math.Max(own, balancelist.Sum(stat) / Math.Max(1, balancelist.Count));
}
