/*
 * Checks the tables of the shop, the ranks of honour, the black market and the lotteries for
 * missing rows, dangling ids and prices that make no sense. Check is the entry: it runs the four
 * groups one after another and then looks at the recruiting hall's exchange itself. The groups
 * hand nothing to each other, so their order is free, but they share tables: Shop is checked again
 * from CheckHonours, and pools are the target of ranks, stalls and lotteries alike.
 */
namespace Halvex.Tests.Content;

/// <summary>Shops, ranks of honour and lotteries.</summary>
public class TradeRules : Rules
{
    const int HonoursTab = 5, SkinsTab = 7;

    protected override void Check()
    {
        CheckShop();
        CheckHonours();
        CheckBlackMarket();
        CheckLotteries();

        // The recruiting hall sells its tickets through row 10002.
        Exchange.Needs(10002)
            .Written(offer => [offer.name, offer.desc])
            .Positive(offer => [offer.neednum, offer.echangenum])
            .Refers(offer => [offer.needitemid, offer.echangeitemid], Items)
            .Dated(offer => offer.start, offer => offer.end);
    }

    void CheckShop()
    {
        // The first Each compares two truths, so it fails both ways: a price of 5 without a known
        // pricetype, and a price of 0 with one.
        Shop.Written(offer => [offer.name, offer.desc])
            .Within(offer => offer.grouptype, 1, 16)
            .Each(offer => offer.price > 0 == (offer.CostsViews || offer.Price.Item != 0), "a price needs a pricetype that Offers knows, and a pricetype a price")
            .Each(offer => !offer.CostsViews || offer.price == 1, "each view counts as a purchase, so the price in views is 1")
            .Pays(offer =>
            [
                (offer.itemid1, offer.itemcount1), (offer.itemid2, offer.itemcount2), (offer.itemid3, offer.itemcount3),
                (offer.itemid4, offer.itemcount4), (offer.itemid5, offer.itemcount5), (offer.itemid6, offer.itemcount6),
            ], Rewards);
        // An offer of tab 5 may leave itemid1 at 0; elsewhere the first item is required.
        Shop.Those(offer => offer.grouptype != HonoursTab).Positive(offer => [offer.itemid1]);
        Shop.Those(offer => offer.grouptype == SkinsTab).Refers(offer => offer.itemid1, Skins);
        // One filled date is enough to be checked, so an offer with a start and no end does not
        // slip through; with both empty there is nothing to check.
        Shop.Those(offer => offer.start != "" || offer.end != "").Dated(offer => offer.start, offer => offer.end);

        // 412 leaves the shop as soon as the player owns what it gives.
        Shop.Those(offer => offer.price == 0 && offer.id != 412).Each(gift => gift.limit > 0, "what is free needs a limit");
    }

    void CheckHonours()
    {
        Honours.Needs(0, 501)
            .Written(rank => [rank.name, rank.desc])
            .Refers(rank => rank.next, Honours.OrNone)
            .Refers(rank => rank.pool, Pools)
            .Positive(rank => [rank.sale, rank.offtime])
            .Each(rank => (rank.next != 0 ? rank.nextprice : rank.price) > 0, "the next rank needs a nextprice, the last one a price");
        // A rank's id is also the id of a row in the shop, so a new rank calls for an offer of the
        // same number. Rank 0 is exempt.
        Shop.Needs([.. Honours.Keys.Except([0])]);
    }

    void CheckBlackMarket()
    {
        BlackMarket.Dated(market => market.startTime, market => market.endTime).Refers(market => market.Stalls, Pools.OrNone, "a mainId");
        // Distinct keeps a pool that several stalls share from being examined twice.
        foreach (var pool in BlackMarket.SelectMany(market => market.Stalls).Distinct())
            Prizes(pool).Positive(ware => [ware.needitemid, ware.needitemcount]);
    }

    void CheckLotteries()
    {
        // Empty slots stay in the result as 0, which is why its users allow for none or count what
        // is not 0.
        static int[] Slots(LotteryBasicInfo row) =>
        [
            row.mainpool1, row.mainpool2, row.mainpool3, row.mainpool4, row.mainpool5,
            row.mainpool6, row.mainpool7, row.mainpool8, row.mainpool9, row.mainpool10,
        ];

        // 5001 is the harvest of an absence.
        Lotteries.Needs(5001)
            .Positive(lottery => [lottery.mainpool1, lottery.minimum])
            .Refers(Slots, Pools.OrNone, "a mainpool")
            .Refers(lottery => lottery.replacepool, Pools);
        Notices.Holds(Notices.Any(), "the shop needs a notice to draw").Refers(notice => notice.poolid, Lotteries);

        // The hall counts down from 40, whatever the lottery says.
        var sold = Lotteries.Those(row => row is { minimum: 40, count: > 0 } && Items.Has(row.rollpaper), "paid lotteries with minimum 40");
        // The pages are held against the narrowed list, so one that points to an existing lottery
        // with another minimum, or without a known rollpaper, fails too.
        Recruiting.Refers(page => [page.lotterypoolid1, page.lotterypoolid2], sold).Formats(page => page.remaintitle, _ => 1);
        sold.Each(lottery => Slots(lottery).Count(pool => pool != 0) is 1 or 10, "the hall shows one card or ten");
        Items.Needs(20082, 20083, 20084);  // the thanks for every thirty draws
    }
}
