using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>A stage on which more and stronger enemies appear every turn, until the last hero falls.</summary>
public sealed class EndlessFight(int mapid, int hardtype, IReadOnlyList<Hero> team) : StageFight(mapid, hardtype, team)
{
    public const int LargestTeam = 5;

    const int Soldier = 2, Scholar = 40, TurnsForOneMore = 50;

    static readonly Hero Reinforcement = new() { Type = (int)PlayerType.Enemy, InfoId = Soldier, mode = PlayerInfo.Approaches };

    int enemykey = 10001;
    int level;  // of the field's own soldiers

    public override GameType Type => GameType.EndLess;

    public override Wintype? CheckEnd(Battle battle) => null;

    protected override Battle CreateMap(HalvexData tables, ILeader leader)
    {
        var battle = base.CreateMap(tables, leader);
        level = battle.EnemyList.Max(enemy => (int?)enemy.PlayerLevel) ?? 1;
        return battle;
    }

    public override void AfterPlayerPhase(Battle battle)
    {
        var newcomers = CreateEnemy(battle);
        var strength = battle.Loop.turn + 1;
        EnemyStrengthen(battle, new() { atk = strength, hp = 2 * strength, def = Percent.Up(strength * 0.5f) });
        newcomers.ForEach(enemy => battle.Report(new BattleReport.Joined(enemy)));
    }

    static void EnemyStrengthen(Battle battle, StrengthenInfo strengthenInfo) => battle.EnemyList.ForEach(enemy => enemy.Strengthen(strengthenInfo));

    List<PlayerInfo> CreateEnemy(Battle battle)
    {
        var groups = battle.Tables.GetSkillids(battle.Tables.getMapBaseinfo(Stage).enemylist);
        List<int> professions = [.. groups.SelectMany(battle.Tables.getProfessionInfoInfoList).Distinct().DefaultIfEmpty(Scholar)];
        List<PlayerInfo> newcomers = [];
        for (var i = 0; i <= battle.Loop.turn / TurnsForOneMore; i++)
        {
            var record = Reinforcement with { ProfessionID = Chance.Rules.OneOf(professions) };
            if (RandomPostion(battle.Board) is not { } tile)
                continue;

            // Their strength comes from the turns, so the level is only told.
            var enemy = battle.Place(new(battle) { KeyID = enemykey++ }, record, tile);
            enemy.PlayerLevel = level;
            newcomers.Add(enemy);
        }
        return newcomers;
    }

    // The last free tile is drawn only when it is the only one.
    static FloorManager? RandomPostion(Board board) =>
        board.Tiles.Where(tile => !tile.Wall && tile.FloorState).ToList() is [_, ..] free ? free[Chance.Rules.Range(0, free.Count - 1)] : null;

    // Nothing in the game calls this.
    public static void PlayerStrengthen(Battle battle, StrengthenInfo strengthenInfo) =>
        battle.Playerlist.ForEach(hero => hero.InitEquip(strengthenInfo));
}
