namespace Halvex;

// Every reward for watching an advertisement is asked for here.
public partial class GameShopManager
{
    readonly AdAllowance allowance = new(Game.Holdings);

    public int addaytotalcount => allowance.Watched.totaldayadcount;
    public int adtotalcount => allowance.Watched.totalcount;
    public int stagecount => allowance.Watched.stagecount;

    /// <summary>Grants the reward of <see cref="HalvexManager.adType"/> at once. It never refuses: the daily limits are the caller's.</summary>
    public void OpenAd()
    {
        if (!Game.adPayout.CheckAdHandler())
            return;
        Game.Menu.aDManager.ShowLoading();
        if (Game.Items.ConsumeItem(ItemConfig.AdSkip, 1))
            Game.UseItemAdReward();
        else if (CheckAdTotalLimitcount())
            Game.SetADReward(AdPayout.RewardMessage);
        else
            Game.CheckAdReady();
    }

    public void OpenAd(AdType reward)
    {
        Game.adType = reward;
        OpenAd();
    }

    public int getTotal() => allowance.DailyLimit;

    /// <summary>How many notices would still be paid for today.</summary>
    public int NoticesLeft => allowance.Left;

    public bool NextNoticeTakesCard => allowance.TakesCard;

    public int getStageTotal() => allowance.StageLimit;
    public bool CheckAdcount() => allowance.AskForOne();
    public bool CheckStagecount() => allowance.AllowsStage;
    public bool CheckAdTotalLimitcount() => allowance.IsExcused;
    public void ConsumeStageCard() => allowance.ConsumeStageCard();
    public void AddStageCount() => allowance.CountStage();

    public void AddAdCount()
    {
        allowance.Count();
        UpdateMoneyValue();
    }

    void OnNoticeClick()
    {
        if (CheckAdcount())
            OpenAd(AdType.ShopReward);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.AdLimit);
    }
}
