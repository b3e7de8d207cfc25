namespace Halvex.Tests;

/// <summary>He opens the pot, takes what is free, keeps a rank of honour, buys by his list, trades in his rolls and merits, and recruits in tens.</summary>
public sealed class Spending : ICareerStep
{
    const int WeaponOre = 1301, WeaponSoul = 1302;

    // Each offer with what he keeps of its currency: tickets of the day and week, the leader's fragments, tickets in tens.
    static readonly (int Offer, int Kept)[] Wishes =
        [(205, 0), (206, 0), (301, 200), (103, 200), (101, 200), (210, 20_000), (1502, 900), (401, 600)];

    // The last one gives ore for the leader's weapon.
    static readonly int[] Trades = [2001, 2002, 2003, 2004, 2012];

    // What he trades of his stocks, what he keeps of them, and how much of the goods is enough: stones for star iron, sand for sun stones,
    // and what is then left of iron, star iron and sand for refined iron.
    static readonly (int Trade, int Kept, int Enough)[] Surplus =
        [(2009, 4000, int.MaxValue), (2011, 2000, 20), (1011, 200, int.MaxValue), (1012, 400, int.MaxValue), (1013, 8000, int.MaxValue), (1014, 6000, int.MaxValue)];

    public string[] Doors => ["shop_btn", "gift_btn", "exchange_btn"];

    public void Take(Playtest game)
    {
        OpenPot(game);
        game.Click("shop_btn");
        BuyRank(game);
        ReadNotices(game);
        game.Press(Key.Escape);

        var ledger = game.Shop.Ledger;
        foreach (var gift in new[] { ShopGiftType.GiftLimit, ShopGiftType.GiftDaily, ShopGiftType.GiftWeek }.SelectMany(ledger.Listed))
            game.Purchase(gift.id, offer => offer.Price.Amount == 0 || offer.CostsViews);

        // Until he has a rank, he saves for it.
        foreach (var (wish, kept) in Wishes.Where(_ => game.Manager.Role.viplevel != 0))
            game.Purchase(wish, offer => game.Held(offer.Price.Item) - offer.price >= kept);
        BuyForWeapon(game);
        BuyClothes(game);
        Array.ForEach(Trades, trade => game.Exchange(trade, "add_btnmax"));
        foreach (var (trade, kept, enough) in Surplus)
        {
            var row = game.Manager.gamedata.getExchangeItemInfo(trade);
            while (game.Held(row.needitemid) > kept && game.Held(row.echangeitemid) < enough && game.Exchange(trade, "add_btn10"))
                game.Frame();
        }
        Recruit(game);
    }

    static void OpenPot(Playtest game)
    {
        if (!game.Manager.Menu.giftRewardManager.Pot.CanOpen)
            return;
        game.Click("more_btn");
        game.Click("gift_btn");
        game.Decide("reward_btn");
        game.Press(Key.Escape, Key.Escape);
    }

    static void ReadNotices(Playtest game)
    {
        while (game.Shop.NoticesLeft > 0 || game.Held(ItemConfig.AdCard) > 0)
        {
            game.Decide("jewelAdd_btn");
            game.Run(2);
            game.Press(Key.Escape);
        }
    }

    static void BuyRank(Playtest game)
    {
        if (game.Manager.Role.viplevel != 0 || !game.Affords(game.Shop.Honours.Price))
            return;
        game.TurnTo("giftcard_btn");
        game.Click("provecard_btn");
        game.Decide("buyconfirm_btn");
    }

    static void BuyForWeapon(Playtest game)
    {
        var step = new ExclusiveWeapon(game.Manager.Holdings, game.Leader.uuid).Step;
        game.Purchase(WeaponSoul, offer => game.Affords(offer.Price) && game.Held(offer.itemid1) < step.beokennum2);
        game.Purchase(WeaponOre, offer => game.Affords(offer.Price) && game.Held(offer.itemid1) < step.beokennum);
    }

    // With the market's tallies; when he has all that they buy, fragments.
    static void BuyClothes(Playtest game)
    {
        const int FragmentsForTallies = 1018;
        bool IsWanted(ShopInfo offer) => offer.Price.Item == ItemConfig.MarketTally && GameShopManager.CheckSkinItem(offer.Goods);
        foreach (var costume in game.Shop.Ledger.Listed(ShopGiftType.Skin))
            game.Purchase(costume.id, offer => IsWanted(offer) && game.Affords(offer.Price));
        if (!game.Shop.Ledger.Listed(ShopGiftType.Skin).Any(IsWanted))
            game.Exchange(FragmentsForTallies, "add_btnmax");
    }

    static void Recruit(Playtest game)
    {
        while (game.Held(ItemConfig.RecruitTicket) >= 10)
        {
            game.Click("recruit_btn");
            game.Recruit(10);
            game.TurnAllCards();
            game.Decide("confirm_btn");
        }
    }
}
