using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Two given teams on an open field: heroes along the bottom from the right, enemies along the top from the left.</summary>
public abstract class FixedMapFight(IReadOnlyList<Hero> team, IReadOnlyList<Hero> enemies) : BattleMode
{
    /// <summary>After this turn, tower and city fights are decided as they stand.</summary>
    public const int LastTurn = 30;

    public IReadOnlyList<Hero> Team => team;
    public IReadOnlyList<Hero> Enemies => enemies;

    /// <summary>The life with which each team would begin unwounded.</summary>
    public int TeamLife { get; private set; }
    public int EnemyLife { get; private set; }

    protected sealed override Battle CreateMap(HalvexData tables, ILeader leader)
    {
        var cells = tables.LoadMap(HalvexData.FixedMap)!.Values;
        var battle = new Battle(tables, leader) { Mode = this, Type = Type, Board = new(tables.line, tables.row, cells, _ => false) };
        Prepare(battle);
        Line(battle, team, PlayerType.Player, place => place);
        Line(battle, enemies, PlayerType.Enemy, place => cells.Count - 1 - place);
        Complete(battle);
        (TeamLife, EnemyLife) = (battle.Playerlist.CappedSum(unit => unit.PlayerHPMax), battle.EnemyList.CappedSum(unit => unit.PlayerHPMax));
        return battle;
    }

    /// <summary>Tells the battle the bonuses and wounds with which its units are to be made.</summary>
    protected virtual void Prepare(Battle battle) { }

    protected virtual List<Hero> Enlist(Battle battle, IReadOnlyList<Hero> side) =>
        Linked(battle, side).ConvertAll(hero => hero with { mode = PlayerInfo.Approaches });

    /// <summary>The unit for a place of a team, before it has its stats.</summary>
    protected virtual PlayerInfo NewUnit(Battle battle, PlayerType side, int place) => new(battle) { PlayerCityIdx = place };

    /// <summary>Both teams stand.</summary>
    protected virtual void Complete(Battle battle) => battle.UpdatePlayerAndEnemyFinishInit();

    // Here the keys run along the rows, unlike the cells of a stage.
    void Line(Battle battle, IReadOnlyList<Hero> records, PlayerType side, Func<int, int> keyOf)
    {
        var row = battle.Board.row;
        foreach (var (place, record) in Enlist(battle, records).Index())
        {
            var unit = NewUnit(battle, side, place);
            unit.KeyID = keyOf(place);
            battle.Place(unit, record with { Type = (int)side }, battle.Board.Nodelist[row - 1 - unit.KeyID % row, unit.KeyID / row]);
        }
    }
}
