/*
 * Fights one team against itself by handing the same list to the base as both sides.
 */
using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A team against itself, without links or bonuses.</summary>
public sealed class ArenaFight(IReadOnlyList<Hero> team) : FixedMapFight(team, team)
{
    public override GameType Type => GameType.ArenaFight;
    public override bool EndsInMenu => true;

    public override string NameIn(HalvexData tables) => "演武场";

    /// <summary>
    /// Records keep their own mode here, where the base would set Approaches.
    /// </summary>
    protected override List<Hero> Enlist(Battle battle, IReadOnlyList<Hero> side) => [.. side];
}
