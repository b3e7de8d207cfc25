using static Halvex.HalvexStruct.FightBuffAddType;

namespace Halvex;

// The unit among the others: who is beside it, and who gets the buffs that it hands out.
public partial class PlayerInfo
{
    IReadOnlyList<PlayerInfo> Team => battle.TeamOf(PlayerMoveType);
    IReadOnlyList<PlayerInfo> Opponents => battle.TeamAgainst(PlayerMoveType);
    PlayerInfo? LinkPartner => PlayerTeamLinkOn >= 1 ? Living(Team, PlayerTeamLinkOnHeroId) : null;
    int BornQuality => Tables.getPlayerBaseInfo(PlayerId).quality;

    public bool CheckHeroLive(int heroId) => Living(Team, heroId) != null;

    /// <summary>Gives each buff to those whom its row names.</summary>
    public void AddFightBuffs(List<int>? ids)
    {
        foreach (var id in ids ?? [])
            GiveEach([.. Recipients((FightBuffAddType)Tables.getFightBuffInfo(id).addtype)], id, times: 1);
    }

    IEnumerable<PlayerInfo> Recipients(FightBuffAddType type)
    {
        var living = Team.Where(unit => unit.PlayerHP > 0);
        return type switch
        {
            NoType => [this],
            Wei or WeiAndWuziDouble when !IsEnemy => living
                .Where(unit => unit.PlayerGroupType == PlayerGroup.Wei)
                .SelectMany(unit => Enumerable.Repeat(unit, unit.PlayerWuziType >= 1 ? 2 : 1)),
            Shu or Wei or Wu or Qun => living.Where(unit => (int)unit.PlayerGroupType == (int)type),
            Gongji or Tuji or FightBuffAddType.Fuzhu or FightBuffAddType.Fangyu => living.Where(unit => unit.PlayerProType == type - Gongji + 1),
            AllHero => living,
            LinkHero when LinkPartner is { } partner => [partner],
            Female => Team.Where(unit => unit.PlayerFemela >= 1),
            NoSoulHero => Team.Where(unit => unit.BornQuality <= 4),
            AllEnemy => Opponents,
            AtkMax => Strongest(Team),
            AtkMaxQun => Strongest(Team.Where(unit => unit.PlayerGroupType == PlayerGroup.Qun)),
            EnemyAtkMax => Strongest(IsEnemy ? battle.Playerlist : battle.EnemyList),  // a friend can aim this one too
            _ => [],
        };
    }

    static IEnumerable<PlayerInfo> Strongest(IEnumerable<PlayerInfo> units) =>
        units.Where(unit => unit.PlayerATK > 0).OrderByDescending(unit => unit.PlayerATK).Take(1);

    static PlayerInfo? Living(IEnumerable<PlayerInfo> units, int heroId) =>
        units.LastOrDefault(unit => unit.PlayerId == heroId && unit.PlayerHP > 0);

    static void GiveEach(List<PlayerInfo> units, int buff, int times)
    {
        foreach (var unit in units)
        {
            for (var i = 0; i < times; i++)
                unit.AddFightBuff(buff);
        }
    }
}
