using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>
/// A hero's road of stars. Three qualities meet here: the table's sets the price, the one he came with
/// sets the next star and when he rises, and the one he has reached sets his stats.
/// </summary>
public sealed class Breakthrough(HalvexData tables)
{
    public const int TopStar = 13, TopQuality = 5, TopRebirth = 7;

    const int FirstStarOfTopQuality = 8;

    /// <summary>His own fragments for the step from this star; null at the top.</summary>
    public PlayerItemInfo? FragmentsFor(int heroid, int star)
    {
        if (star >= TopStar)
            return null;

        // Quality 3 pays the price of quality 2.
        var hero = tables.getPlayerBaseInfo(heroid);
        var (brokenitemid, brokenitemcount) = (hero.brokenid, Column(star, hero.quality == 3 ? 2 : hero.quality));
        return new(brokenitemid, brokenitemcount);
    }

    /// <summary>The fragments, and for the last stars a pill; empty at the top.</summary>
    public List<PlayerItemInfo> CostOf(int heroid, int star)
    {
        if (FragmentsFor(heroid, star) is not { } fragments)
            return [];
        var row = tables.getBrokenStarInfo(star);
        return row.itemid == 0 ? [fragments] : [fragments, new(row.itemid, row.itemcount)];
    }

    /// <summary>The hero at his next star; null when there is none.</summary>
    public Hero? Raised(Hero hero)
    {
        for (var star = hero.star + 1; star <= TopStar; star++)
        {
            if (Column(star, hero.basicquality) == 0)
                continue;
            var rises = (star, hero.basicquality) is (6, 2) or (7, 2 or 3) or (9, 2 or 3 or 4);
            return hero with { star = star, quality = Math.Min(TopQuality, hero.quality + (rises ? 1 : 0)) };
        }
        return null;
    }

    /// <summary>Why he can't be reborn; null when he can.</summary>
    public static RtAlertInfo? RebirthRefusal(Hero hero) =>
        hero.reborn >= TopRebirth ? RtAlertInfo.RebornLevelLimit : hero.star < TopStar ? RtAlertInfo.RebornLimit : null;

    /// <summary>Back at the start of the road, with all else that he has.</summary>
    public Hero Reborn(Hero hero)
    {
        var quality = tables.getPlayerBaseInfo(hero.InfoId).quality;
        return hero with { reborn = hero.reborn + 1, quality = quality, star = quality == TopQuality ? FirstStarOfTopQuality : 1 };
    }

    /// <summary>How often a hero meets a goal of the activities that asks for stars: as what he was born, and again once he has the top quality.</summary>
    public int TimesMet(LimitActivityInfo goal, Hero hero)
    {
        const int TopHeroActivity = 7;
        var born = tables.getPlayerBaseInfo(hero.InfoId).quality;
        var asBorn = born is >= 2 and <= 4 ? MeetsAs(born) : goal.idx == TopHeroActivity && (born == TopQuality || hero.reborn > 0);
        return (asBorn ? 1 : 0) + (hero.quality == TopQuality && MeetsAs(TopQuality) ? 1 : 0);

        bool MeetsAs(int quality) => hero.reborn > 0 || (goal.quality == quality && hero.star >= goal.star);
    }

    int Column(int star, int quality)
    {
        var row = tables.getBrokenStarInfo(star);
        return quality switch { 2 => row.quality2, 3 => row.quality3, 4 => row.quality4, 5 => row.quality5, _ => 0 };
    }
}
