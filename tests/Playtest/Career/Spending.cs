namespace Halvex.Tests;

/// <summary>He opens the pot, takes what is free, keeps a rank of honour, buys by his list, trades in his rolls and merits, and recruits in tens.</summary>
public sealed class Spending : ICareerStep
{
    const int WeaponOre = 1301, WeaponSoul = 1302, CloudStone = 20069, CloudStonesKept = 4000, StarIronForStones = 2009;

    // Each offer with what he keeps of its currency: tickets of the day and week, the leader's fragments, tickets in tens.
    static readonly (int Offer, int Kept)[] Wishes =
        [(205, 0), (206, 0), (301, 200), (103, 200), (101, 200), (210, 20_000), (1502, 900), (401, 600)];

    // The last one gives ore for the leader's weapon.
    static readonly int[] Trades = [2001, 2002, 2003, 2004, 2012];

    public void Take(Playtest game)
    {
        OpenPot(game);
        game.Click("shop_btn");
        ReadNotices(game);
        BuyRank(game);
        game.Press(Key.Escape);

        var ledger = game.Shop.Ledger;
        foreach (var gift in new[] { ShopGiftType.GiftLimit, ShopGiftType.GiftDaily, ShopGiftType.GiftWeek }.SelectMany(ledger.Listed))
            game.Purchase(gift.id, offer => offer.Price.Amount == 0 || offer.CostsViews);

        // Until he has a rank, he saves for it.
        foreach (var (wish, kept) in Wishes.Where(_ => game.Manager.Role.viplevel != 0))
            game.Purchase(wish, offer => offer.Price.Balance - offer.price >= kept);
        BuyForWeapon(game);
        BuyClothes(game);
        Array.ForEach(Trades, trade => game.Exchange(trade, "add_btnmax"));
        while (game.Held(CloudStone) > CloudStonesKept && game.Exchange(StarIronForStones, "add_btn10"))
            game.Frame();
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
        while (game.Shop.addaytotalcount < game.Shop.getTotal())
        {
            game.Decide("jewelAdd_btn");
            game.Run(2);
            game.Press(Key.Escape);
        }
    }

    static void BuyRank(Playtest game)
    {
        if (game.Manager.Role.viplevel != 0 || !game.Shop.Honours.Price.IsAffordable)
            return;
        game.Click("giftcard_btn");
        game.Click("provecard_btn");
        game.Decide("buyconfirm_btn");
    }

    static void BuyForWeapon(Playtest game)
    {
        var step = new ExclusiveWeapon(game.Manager, game.Leader.uuid).Step;
        game.Purchase(WeaponSoul, offer => offer.Price.IsAffordable && game.Held(offer.itemid1) < step.beokennum2);
        game.Purchase(WeaponOre, offer => offer.Price.IsAffordable && game.Held(offer.itemid1) < step.beokennum);
    }

    // The market's tallies are good for little else.
    static void BuyClothes(Playtest game)
    {
        bool IsWanted(ShopInfo offer) => offer.Price.Item == ItemConfig.MarketTally && offer.Price.IsAffordable && GameShopManager.CheckSkinItem(offer.Goods);
        foreach (var costume in game.Shop.Ledger.Listed(ShopGiftType.Skin))
            game.Purchase(costume.id, IsWanted);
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
