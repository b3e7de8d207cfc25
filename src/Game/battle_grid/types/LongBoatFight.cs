using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A blow against a pirate of the boat race: the damage that a team does to its own copy in ten turns.</summary>
public sealed class LongBoatFight(IReadOnlyList<Hero> team, MapEnemyAddInfo bonus) : FixedMapFight(team, team)
{
    const int Turns = 10;

    public override GameType Type => GameType.LongBoatFight;

    public override bool IsAlwaysAutomatic => true;

    // It is never shown.
    public override string NameIn(HalvexData tables) => "";

    public override Wintype? CheckEnd(Battle battle) => battle.Loop.turn > Turns ? Wintype.Win : base.CheckEnd(battle);

    protected override void Prepare(Battle battle) => battle.ModeBonus = _ => bonus;
}
