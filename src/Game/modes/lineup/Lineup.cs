using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>Between the records that a lineup shows and those that a battle takes.</summary>
public static class Lineup
{
    /// <summary>Heroes of the roster, each in the slot that his <c>teamidx</c> names.</summary>
    public static List<PlayerClimbTowerHeroInfo> Of(IEnumerable<Hero> team) => Linked(
    [
        .. team.Select(hero => new PlayerClimbTowerHeroInfo
        {
            idx = hero.teamidx,
            herouuid = hero.uuid,
            heroid = hero.InfoId,
            herolv = hero.level,
            heropro = hero.ProfessionID,
            heroquality = hero.quality,
            herostar = hero.star,
            heroskin = hero.useskin,
        }),
    ]);

    /// <summary>With the links switched on that hold within it.</summary>
    public static List<PlayerClimbTowerHeroInfo> Linked(List<PlayerClimbTowerHeroInfo> lineup)
    {
        var links = HalvexData.Current.teamLinkManager.getClimbTeamLinkInfo(lineup);
        return lineup.ConvertAll(hero => hero with { herolinkon = links.GetValueOrDefault(hero.heroid).linkon });
    }

    public static List<Hero> Enemies(List<PlayerClimbTowerHeroInfo> lineup) => lineup.ConvertAll(enemy => new Hero
    {
        InfoId = enemy.heroid,
        ProfessionID = enemy.heropro,
        useskin = enemy.heroskin,
        star = enemy.herostar,
        quality = enemy.heroquality,
        level = enemy.herolv,
    });
}
