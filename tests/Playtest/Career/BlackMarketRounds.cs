namespace Halvex.Tests;

/// <summary>He has the black market's wares drawn anew when that is free, and takes the bargains among them.</summary>
public sealed class BlackMarketRounds : ICareerStep
{
    static readonly int[] Wishes =
        [ItemConfig.RecruitTicket, ItemConfig.TalentTicket, ItemConfig.SunStone, HeroSteps.LeaderFragment];

    // Until he has a rank of honour, he saves his diamonds for it.
    static bool IsWanted(Playtest game, BlackMarketItem ware) => !ware.IsSold && game.Affords(ware.Price) && Wishes.Contains(ware.itemId)
        && (ware.needitemId != ItemConfig.jwewlid || game.Manager.Role.viplevel != 0);

    public void Take(Playtest game)
    {
        var market = game.Shop.Market;
        if (market.RefreshPrice.Amount > 0 && !market.listblackitem.Exists(ware => IsWanted(game, ware)))
            return;
        game.OpenShop("blackmarket_btn");
        if (market.RefreshPrice.Amount == 0)
            game.Decide("refresh_btn");
        foreach (var stall in game.Shown<BlackMarketItemProfab>().ToList().Where(stall => IsWanted(game, stall.Blackitem)))
        {
            game.Click(stall.BuyBtn);
            game.DismissAlert();
        }
        game.Press(Key.Escape);
    }
}
