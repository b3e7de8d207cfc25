using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The heroes who fight for a city of the enemy.</summary>
public sealed class Garrisons(HalvexData tables)
{
    public static IEnumerable<(int Hero, int Profession)> PostsOf(WorldMapCityInfo city) => new (int Hero, int)[]
    {
        (city.heroid1, city.proid1), (city.heroid2, city.proid2), (city.heroid3, city.proid3),
        (city.heroid4, city.proid4), (city.heroid5, city.proid5), (city.heroid6, city.proid6),
    }.Where(post => post.Hero != 0);

    /// <summary>The faction of its first hero.</summary>
    public int FactionOf(int cityid) => tables.getPlayerBaseInfo(tables.getWorldMapCityInfo(cityid).heroid1).group;

    /// <summary>The bonus of the tower's next floor, and a rank from the same two rows.</summary>
    public MapEnemyAddInfo GetCityEnemyAddInfo(int level)
    {
        var (steps, caps, floor) = (tables.getClimbTowerEnemyAddInfo(1), tables.getClimbTowerEnemyAddInfo(2), level + 1);
        return TowerProgress.UpdateMapEnemyAddInfo(tables, floor) with
        {
            level = Capped(steps.lv * floor, caps.lv),
            quality = Capped(MathF.Ceiling(steps.quality * floor) + 1, caps.quality),
            star = Capped(steps.star * floor + 1, caps.star),
        };

        static int Capped(float value, float cap) => (int)MathF.Ceiling(cap == 0 ? value : Math.Min(cap, value));
    }

    public List<Hero> GetCityEnemyList(int cityid, int level)
    {
        var rank = GetCityEnemyAddInfo(level);
        return [.. PostsOf(tables.getWorldMapCityInfo(cityid)).Select(post => GetPlayerInfo(post.Hero, post.Profession, rank, level))];
    }

    static Hero GetPlayerInfo(int heroid, int proid, MapEnemyAddInfo rank, int citylevel) => (Hero)RecordJson.Blank(typeof(Hero)) with
    {
        InfoId = heroid,
        ProfessionID = Math.Max(1, proid),
        mode = 1,
        cityenemylv = citylevel,
        quality = rank.quality,
        level = rank.level,
        star = rank.star,
        reborn = rank.reborn,
    };
}
