using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex;

// What each line of research is in a fight. Lengths are in steps, chances in per cent.
public sealed partial class HeroValues
{
    public float Arrowatk => this[Line.ArrowAtk];
    public float Arrowspeed => this[Line.ArrowSpeed];               // a factor: swords fly faster and rest less
    public float ArrowRange => this[Line.ArrowRange];
    public float ArrowRangeDamage => this[Line.ArrowMeter];         // per cent more for each step of a shot
    public float ArrowCrit => this[Line.ArrowCrit];
    public float ArrowCritDamage => this[Line.ArrowCritDamage];     // a factor
    public float ArrowBrokenDef => this[Line.ArrowBrokenDef];       // defence that a critical hit ignores,
    public float ArrowBrokenDefP => this[Line.ArrowBrokenDefP];     // and so many per cent of the rest

    public float TowerHpMax => this[Line.TowerHp];
    public float TowerHpReq => this[Line.TowerHpReq];               // regained each second
    public float ManaMax => this[Line.Mana];
    public float Manareq => this[Line.ManaReq];                     // regained each second

    public float LuckBase => this[Line.LuckBase];                   // a factor on what an enemy leaves
    public float LuckPerPass => this[Line.LuckPass];                // for each stage
    public float LuckStoneBase => this[Line.LuckStoneBase];
    public float LuckStonePerPass => this[Line.LuckStonePass];
    public float ArrowExpBase => this[Line.ArrowExpBase];           // for each orb
    public float ArrowExpBaseAdd => this[Line.ArrowExpBaseAdd];     // a factor on that
    public float ArrowExpRange => this[Line.ArrowExpRange];         // how far he reaches for orbs
    public float ArrowBrokenItem => this[Line.ArrowBrokenItem];     // added to the chance of a shard
}
