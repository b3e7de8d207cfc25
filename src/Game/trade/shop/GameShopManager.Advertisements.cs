namespace Halvex;

// Every reward for watching an advertisement is asked for, counted and limited here.
public partial class GameShopManager
{
    const string Key = "playeradtotallist";
    const int DefaultDailyLimit = 5;

    PlayerAdInfo watched = new();

    public int addaytotalcount => watched.totaldayadcount;
    public int adtotalcount => watched.totalcount;
    public int stagecount => watched.stagecount;

    static VipInfo Vip => Game.gamedata.getVipInfo(Game.Role.viplevel);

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

    public int getTotal() => Vip.totalcount == 0 ? DefaultDailyLimit : Vip.totalcount;

    public int getStageTotal() => Vip.stagecount == 0 ? DefaultDailyLimit : Vip.stagecount;

    /// <summary>Whether one more may be watched today. Past the limit, asking costs a card.</summary>
    public bool CheckAdcount() => addaytotalcount < getTotal() || ConsumeAdCard();

    /// <summary>Past the limit it takes a card, which only the grant spends.</summary>
    public bool CheckStagecount() => stagecount < getStageTotal() || Game.Items.CheckPlayerItemInfo(ItemConfig.AdCard, 1);

    /// <summary>Whether the player has watched so many that a reward counts as watched without one.</summary>
    public bool CheckAdTotalLimitcount() => Vip.total != 0 && Vip.daylimit != 0 && adtotalcount >= Vip.total && addaytotalcount <= Vip.daylimit;

    public void ConsumeStageCard()
    {
        if (stagecount >= getStageTotal())
            Game.Items.ConsumeItem(ItemConfig.AdCard, 1);
    }

    public void AddAdCount()
    {
        watched.totaldayadcount++;
        watched.totalcount++;
        UpdateMoneyValue();
        SavePlayerAdInfo();
    }

    public void AddStageCount()
    {
        watched.stagecount++;
        SavePlayerAdInfo();
    }

    static bool ConsumeAdCard() => Game.Items.ConsumeItem(ItemConfig.AdCard, 1);

    void OnNoticeClick()
    {
        if (CheckAdcount())
            OpenAd(AdType.ShopReward);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.AdLimit);
    }

    // The day turns only here: a run that crosses midnight counts on into the old day.
    void LoadPlayerAdInfo()
    {
        watched = World.Preferences.GetDocument<PlayerAdInfo>(Key) ?? new();
        if (Util.TurnDay(ref watched.time))
            watched = new() { totalcount = watched.totalcount, time = watched.time };
        SavePlayerAdInfo();
    }

    void SavePlayerAdInfo() => World.Preferences.SetDocument(Key, watched);
}
