/*
 * Builds a campaign battle from the tables of one stage and difficulty. CreateMap loads the field
 * and the unit records, makes the battle with its board, places the units and then runs the step
 * that needs all of them standing. The end of the fight is left to the base rule.
 */
using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A stage of the campaign on its own field. It has no limit of turns.</summary>
public class StageFight(int mapid, int hardtype, IReadOnlyList<Hero> team) : BattleMode
{
    /// <summary>The defence that enemies gain at each difficulty.</summary>
    public static readonly int[] hard = [0, 12, 25, 50, 100, 200];

    public int Stage => mapid;
    public int Difficulty => hardtype;
    public IReadOnlyList<Hero> Team => team;

    public override GameType Type => GameType.Normal;
    public override int PointsForKill => KillPoints.ForKillOn(mapid);

    public override string NameIn(HalvexData tables) => tables.getMapBaseinfo(mapid).name;

    protected override Battle CreateMap(HalvexData tables, ILeader leader)
    {
        var listmap = tables.LoadMap(mapid) ?? throw new InvalidDataException("It has no field.");
        var listplayer = tables.LoadPlayer(mapid, [.. team], hardtype)!.Values;
        // The difficulty indexes hard directly, so it must lie between 0 and 5; 3 gives the
        // enemies a defence of 50.
        var battle = new Battle(tables, leader)
        {
            Mode = this,
            Type = Type,
            Difficulty = hardtype,
            EnemyDefence = hard[hardtype],
            Board = new(tables.line, tables.row, listmap.Values, IsWall),
        };

        // Friends and heroes are linked separately, so a link can't span the two sides, and
        // enemies get none. A record's Postion serves both as the unit's key and as its cell.
        foreach (var record in Side(PlayerType.Enemy).Concat(Linked(battle, Side(PlayerType.Friend))).Concat(Linked(battle, Side(PlayerType.Player))))
            battle.Place(new(battle) { KeyID = record.Postion }, record, battle.Board.Cell(record.Postion));
        battle.UpdatePlayerAndEnemyFinishInit();
        return battle;

        List<Hero> Side(PlayerType side) => [.. listplayer.Where(record => record.Type == (int)side)];
    }

    /// <summary>
    /// The picture is an index into the floor sprites, and only those with "road" in their name, in
    /// lower case, can be walked on. An index outside the list throws.
    /// </summary>
    public static bool IsWall(int picture) =>
        !(SpriteBank.Named("Floor").All.ElementAtOrDefault(picture) ?? throw new InvalidDataException($"No floor has the picture {picture}."))
            .name.Contains("road");
}
