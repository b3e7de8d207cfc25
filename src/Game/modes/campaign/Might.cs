using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>How strong a team is, in the figures by which the player knows his heroes.</summary>
public readonly record struct Might(int Level, long FightValue)
{
    const int Overwhelming = 2;

    public static Might Of(IReadOnlyCollection<Hero> heroes) =>
        heroes.Count == 0 ? default : new((int)heroes.Average(hero => hero.level), heroes.Sum(hero => (long)hero.fightvalue));

    /// <summary>That of a stage's enemies, with all that the difficulty adds to them. A stage that can't be played has none; its beginning says so.</summary>
    public static Might OfEnemies(Bout bout, Holdings holdings)
    {
        try
        {
            var enemies = new StageFight(bout.Stage, bout.Difficulty, []).SetUp(holdings.gamedata, new Leader(holdings)).EnemyList;
            return new(enemies.Select(unit => unit.PlayerLevel).DefaultIfEmpty().Max(), enemies.Sum(unit => (long)FightValueOf(unit)));
        }
        catch (InvalidDataException)
        {
            return default;
        }

        int FightValueOf(PlayerInfo unit) => HeroSheet.GetFightValue(holdings.gamedata,
            new() { hp = unit.PlayerHPMax, atk = unit.PlayerATK, intell = unit.PlayerSkillAtk, def = unit.PlayerDEF, res = unit.PlayerSkillDef },
            new() { damageadd = unit.PlayerDamageAdd, damageremit = unit.PlayerDamageRemit });
    }

    /// <summary>Of the fights against twice one's own fight value, three in four are lost. The levels don't tell.</summary>
    public bool Overwhelms(Might other) => FightValue > Overwhelming * other.FightValue;

    public override string ToString() => $"LV{Level} 战力{FightValue}";
}
