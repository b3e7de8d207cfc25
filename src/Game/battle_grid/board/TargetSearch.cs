namespace Halvex;

/// <summary>Finds the units that an attack or a skill can be aimed at. Among equals, the order is that of the board's diamond.</summary>
public sealed class TargetSearch(Battle battle)
{
    Board Board => battle.Board;

    public static int GetDistance(PlayerInfo unit, PlayerInfo? target) =>
        unit.PlayerFloorManager is { } from && target?.PlayerFloorManager is { } to ? HalvexPathManager.getDistanceNodes(from, to) : 0;

    /// <summary>The opponents whom the unit's normal attack would reach from a tile.</summary>
    public List<PlayerInfo> SearchEnemy(FloorManager from, PlayerInfo unit) =>
        [.. UnitsOn(battle.halvexpathmanager.SearchEnemy(from, unit.PlayerAtkAction, unit.PlayerMoveType))];

    /// <summary>Whom automatic play would aim the skill at, the most wounded first. Help is only for those who are nearly dead.</summary>
    public List<PlayerInfo> SearchSkillEnemys(PlayerInfo caster, Skill skill) =>
    [
        .. UnitsOn(Board.Diamond(caster.PlayerFloorManager, skill.dismax))
            .Where(unit => skill.target == (int)SkillTargetType.Player ? !caster.Opposes(unit) && unit.CheckHp() : caster.Opposes(unit))
            .OrderBy(unit => (float)unit.PlayerHP / unit.PlayerHPMax),
    ];

    /// <summary>The strongest first. A friend finds everybody, and an enemy nobody.</summary>
    public List<PlayerInfo> SearchMaxAtkEnemy(FloorManager centre, int range, PlayerInfo caster, Skill skill) =>
    [
        .. UnitsOn(Board.Diamond(centre, skill.dismax, range))
            .Where(unit => caster.PlayerMoveType == PlayerType.Friend || (!caster.IsEnemy && unit.IsEnemy))
            .OrderByDescending(unit => unit.PlayerATK),
    ];

    /// <summary>The nearest to the caster first. A friend finds his own side.</summary>
    public List<PlayerInfo> SearchDisEnemy(FloorManager centre, int range, PlayerInfo caster, Skill skill) =>
    [
        .. UnitsOn(Board.Diamond(centre, skill.dismax, range))
            .Where(unit => unit.IsEnemy == (caster.PlayerMoveType == PlayerType.Player))
            .OrderBy(unit => GetDistance(unit, caster)),
    ];

    /// <summary>Gives a buff to those around the unit whom its row names: its own side, or its opponents.</summary>
    public void GiveBuffAround(PlayerInfo giver, int buffid)
    {
        var buff = battle.Tables.getFightBuffInfo(buffid);
        var forEnemies = buff.target != (int)(giver.IsEnemy ? SkillTargetType.Enemy : SkillTargetType.Player);
        foreach (var unit in UnitsOn(Board.Diamond(giver.PlayerFloorManager, buff.max)).Where(unit => unit.IsEnemy == forEnemies))
            unit.AddFightBuff(buffid);
    }

    static IEnumerable<PlayerInfo> UnitsOn(IEnumerable<FloorManager> tiles) => tiles.Select(tile => tile.playerinfo).OfType<PlayerInfo>();

    // Nothing in the game calls this.
    public int SearchSkillEnemyDamage(PlayerInfo caster, Skill skill) => skill.damage * SearchSkillEnemys(caster, skill).Count;
}
