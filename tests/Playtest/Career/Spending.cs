namespace Halvex.Tests;

/// <summary>He opens the pot, takes what is free, keeps a rank of honour, buys the day's cheap tickets and recruits in tens.</summary>
public sealed class Spending : ICareerStep
{
    static readonly int[] CheapTickets = [205, 206];

    public void Take(Playtest game)
    {
        OpenPot(game);
        game.Click("shop_btn");
        BuyRank(game);
        foreach (var tab in new[] { "giftlimit_btn", "giftdaily_btn", "giftweek_btn" })
            BuyBargains(game, tab);
        game.Press(Key.Escape);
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

    static void BuyRank(Playtest game)
    {
        game.Click("giftcard_btn");
        if (game.Manager.Role.viplevel != 0 || !game.Shop.Honours.Price.IsAffordable)
            return;
        game.Click("provecard_btn");
        game.Decide("buyconfirm_btn");
    }

    // Until he has a rank, he saves his diamonds for it.
    static void BuyBargains(Playtest game, string tab)
    {
        bool IsBargain(ShopInfo offer) => offer.Price.Amount == 0
            || CheapTickets.Contains(offer.id) && offer.Price.IsAffordable && game.Manager.Role.viplevel != 0;

        game.Click(tab);
        while (game.Shown<ShopGiftManager>().FirstOrDefault(card => IsBargain(game.Shop.Ledger.Offer(card.Giftid))) is { } bargain)
        {
            game.Buy(bargain.Giftid);
            game.Press(Key.Escape);
        }
    }

    static void Recruit(Playtest game)
    {
        while (game.Held(ItemIds.RecruitTicket) >= 10)
        {
            game.Click("recruit_btn");
            game.Recruit(10);
            game.TurnAllCards();
            game.Decide("confirm_btn");
        }
    }
}
