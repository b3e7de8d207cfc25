using AddType = Halvex.HalvexStruct.FightBuffAddType;

namespace Halvex;

// The unit among the others: who is beside it, and who gets the buffs that it hands out.
public partial class PlayerInfo
{
    IReadOnlyList<PlayerInfo> Team => battle.TeamOf(PlayerMoveType);
    IReadOnlyList<PlayerInfo> Opponents => battle.TeamAgainst(PlayerMoveType);
    int BornQuality => Tables.getPlayerBaseInfo(PlayerId).quality;

    /// <summary>Itself too.</summary>
    List<PlayerInfo> Neighbours => [.. Team.Where(unit => TargetSearch.GetDistance(this, unit) <= 1)];

    public bool CheckHeroLive(int heroId) => Comrade(heroId) != null;

    /// <summary>Gives each buff to those whom its row names.</summary>
    public void AddFightBuffs(List<int>? ids)
    {
        foreach (var id in ids ?? [])
        {
            switch ((AddType)Tables.getFightBuffInfo(id).addtype)
            {
                case AddType.NoType: AddFightBuff(id); break;
                case AddType.LinkHero: LinkHeroBuff(id); break;
                case AddType.UseSkill: LinkHeroUseSkillBuff(id); break;
                case AddType.SelfLinkHeroUseSkill: SelfLinkHeroUseSkill(id); break;
                case AddType.AllEnemy: AllEnemy(id); break;
                case AddType.OneDis: OneDis(id); break;
                case AddType.AtkMax: AtkMax(id); break;
                case AddType.AtkMaxQun: AtkMaxQunBuff(id); break;
                case AddType.EnemyAtkMax: EnemyAtkMax(id); break;
                case var type: AddFightBuffWithType(id, type); break;
            }
        }
    }

    void AddFightBuffWithType(int id, AddType type)
    {
        var living = Team.Where(unit => unit.PlayerHP > 0);
        var recipients = type switch
        {
            AddType.Wei or AddType.WeiAndWuziDouble when !IsEnemy => living
                .Where(unit => unit.PlayerGroupType == PlayerGroup.Wei)
                .SelectMany(unit => Enumerable.Repeat(unit, unit.PlayerWuziType >= 1 ? 2 : 1)),
            >= AddType.Shu and <= AddType.Qun => living.Where(unit => (int)unit.PlayerGroupType == (int)type),
            >= AddType.Gongji and <= AddType.Fangyu => living.Where(unit => unit.PlayerProType == type - AddType.Gongji + 1),
            AddType.AllHero => living,
            AddType.Female => Team.Where(unit => unit.PlayerFemela >= 1),
            AddType.NoSoulHero => Team.Where(unit => unit.BornQuality <= 4),
            _ => [],
        };
        GiveEach([.. recipients], id);
    }

    void AllEnemy(int id) => GiveEach(Opponents, id);

    void OneDis(int id) => GiveEach(Neighbours, id);

    void AtkMax(int id) => GetAtkMAX(Team)?.AddFightBuff(id);

    void AtkMaxQunBuff(int id) => GetPlayerQunAtkMAX()?.AddFightBuff(id);

    void EnemyAtkMax(int id) => GetEnemyAtkMAX()?.AddFightBuff(id);

    PlayerInfo? GetPlayerQunAtkMAX() => GetAtkMAX(Team.Where(unit => unit.PlayerGroupType == PlayerGroup.Qun));

    // A friend can aim this one too.
    PlayerInfo? GetEnemyAtkMAX() => GetAtkMAX(IsEnemy ? battle.Playerlist : battle.EnemyList);

    static PlayerInfo? GetAtkMAX(IEnumerable<PlayerInfo> units) => units.Where(unit => unit.PlayerATK > 0).MaxBy(unit => unit.PlayerATK);

    PlayerInfo? Comrade(int heroId) =>
        PlayerMoveType switch { PlayerType.Player => battle.GetPlayerInfo(heroId), PlayerType.Enemy => battle.GetEnemyInfo(heroId), _ => null };

    PlayerInfo? Foe(int heroId) =>
        PlayerMoveType switch { PlayerType.Player => battle.GetEnemyInfo(heroId), PlayerType.Enemy => battle.GetPlayerInfo(heroId), _ => null };

    static void GiveEach(IReadOnlyList<PlayerInfo> units, int buff, int times = 1)
    {
        foreach (var unit in units)
        {
            for (var i = 0; i < times; i++)
                unit.AddFightBuff(buff);
        }
    }
}
