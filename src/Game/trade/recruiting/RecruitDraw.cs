using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>What one card of a draw has brought.</summary>
/// <param name="Item">What the card shows: a hero, or an item.</param>
/// <param name="Count">Of the item; for a hero, the fragments that he came as, or 0 when he has joined.</param>
public sealed record Prize(AItem Item, int Count)
{
    const int Renowned = 4;

    /// <summary>Iron has that of the gear from which it was melted.</summary>
    public int Quality { get; init; } = Item.GetItemQuality();

    public bool IsNewHero => Item is HeroTemplate && Count == 0;

    public bool IsRare => Quality >= Renowned;
}

/// <summary>The cards of a draw, and the thanks for every thirtieth.</summary>
public sealed record Haul(List<Prize> Prizes, PlayerItemInfo? Bonus);

/// <summary>One draw from a lottery of the recruiting hall. It grants at once, before any card is seen.</summary>
public class RecruitDraw(Holdings holdings)
{
    const int DrawsForABonus = 30, WishedQuality = 4, WishPool = 1004;

    static readonly PlayerItemInfo[] Bonuses = [new(20084, 1), new(20082, 3), new(20083, 2)];

    HXDataRole Role => holdings.Role;

    public static Price PriceOf(LotteryBasicInfo lottery) => new(lottery.rollpaper, lottery.count);

    /// <summary>The caller has paid.</summary>
    public Haul Draw(LotteryBasicInfo lottery)
    {
        var slots = Recruit(lottery);
        var bonus = AddExtraHero(slots.Count);
        return new([.. slots.Select(holdings.Lottery.LotteryItem).Select(GetWishList).Select(Grant)], bonus);
    }

    /// <summary>Counts the draw, and gives the main pool of each card. The guaranteed one may lie anywhere.</summary>
    public List<int> Recruit(LotteryBasicInfo lottery)
    {
        var (slots, uncounted) = (lottery.GetLotteryPoolList(), 0);
        ref var counter = ref uncounted;
        switch ((LotteryRollType)lottery.rolltype)
        {
            case LotteryRollType.Hero:
                counter = ref Role.lotteryHero;
                holdings.Report(TaskType.LotteryHero, slots.Count);
                break;
            case LotteryRollType.Equip:
                counter = ref Role.lotteryEquip;
                holdings.Report(TaskType.LotteryEquip, slots.Count);
                break;
        }

        counter += slots.Count;
        if (counter >= lottery.minimum)
            (slots[0], counter) = (lottery.replacepool, counter - lottery.minimum);
        Role.Save();
        Chance.Rules.Shuffle(slots);
        return slots;
    }

    /// <summary>A hero of the wished quality is drawn once more, from the pool in which wishes count.</summary>
    public PlayerItemInfo GetWishList(PlayerItemInfo drawn) =>
        holdings.gamedata.getAItemInfo(drawn.itemid) is HeroTemplate hero && drawn.itemid != 0 && hero.GetItemQuality() == WishedQuality
            ? holdings.Lottery.LotteryItem(WishPool)
            : drawn;

    PlayerItemInfo? AddExtraHero(int draws)
    {
        Role.AddLotteryHero(draws);
        var turn = Math.Max(0, Role.lotteryHeroTotal) / DrawsForABonus % Bonuses.Length;
        if (turn == Role.lotteryExtraHeroTotal)
            return null;
        Role.AddLotteryExtraHero(turn);
        holdings.Grant(Bonuses[turn].itemid, Bonuses[turn].itemcount);
        return Bonuses[turn];
    }

    Prize Grant(PlayerItemInfo drawn)
    {
        var item = holdings.gamedata.getAItemInfo(drawn.itemid);
        Prize prize = item switch
        {
            HeroTemplate hero when holdings.playermanager.CheckHeroId(hero.GetItemID()) =>
                new(hero, holdings.gamedata.getBrokenInfo(hero.GetHeroInfo().brokenid).targetcount),
            HeroTemplate hero => new(hero, 0),
            EquipTemplate piece =>
                new(holdings.gamedata.getAItemInfo(ItemConfig.ForgeMaterial), piece.GetItemInfo().changenum) { Quality = piece.GetItemQuality() },
            _ => new(item, drawn.itemcount),
        };
        holdings.Grant([item is HeroTemplate ? new(drawn.itemid, 1) : drawn]);
        return prize;
    }
}
