namespace Halvex;

// The box that the shop gives for an advertisement.
public partial class PlayerGameResultManager
{
    const int LeftOutPool = 4002, MarketToken = 20063, EnoughTokens = 30;

    public void ShowAdRewardItem()
    {
        var ids = Game.gamedata.getAdInfoIds();
        var notice = Game.gamedata.getAdInfo(ids[Chance.Rules.Range(0, ids.Count)]);
        Open(Occasion.Advertisement, Wintype.Win, notice.title);

        var lottery = Game.gamedata.getLotteryBasicInfo(notice.poolid);
        var pools = lottery.GetLotteryPoolList();
        pools.Remove(LeftOutPool);
        var drawn = new RewardDraw(Game.Holdings).Roll(lottery, ref Role.lotteryAD, [.. pools, Role.vipInfo.pool]);
        if (Role.viplevel > 0)
            drawn.Add(new(ItemConfig.jwewlid, Role.vipInfo.cardcount));
        drawn.AddRange(Game.adPayout.TakeClickBonus());
        if (Game.Items.GetPlayerItemCount(MarketToken) < EnoughTokens)
            drawn.Add(new(MarketToken, 1));
        Grant(drawn, title[2]);
    }
}
