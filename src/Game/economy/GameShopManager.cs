namespace Halvex;

/// <summary>The game shop's counter for advertisements: every reward for watching one is asked for, counted and limited here.</summary>
public class GameShopManager(HalvexManager game)
{
    const string Key = "playeradtotallist";
    const int DefaultDailyLimit = 5;

    PlayerAdInfo watched = new();

    public int addaytotalcount => watched.totaldayadcount;
    public int adtotalcount => watched.totalcount;
    public int stagecount => watched.stagecount;

    VipInfo Vip => game.gamedata.getVipInfo(game.Role.viplevel);

    public void Init() => LoadPlayerAdInfo();

    /// <summary>Grants the reward of <see cref="HalvexManager.adType"/> at once. It never refuses: the daily limits are the caller's.</summary>
    public void OpenAd()
    {
        if (!game.CheckAdHandler())
            return;
        game.Menu.aDManager.ShowLoading();
        if (game.Items.ConsumeItem(ItemIds.AdSkip, 1))
            game.UseItemAdReward();
        else if (CheckAdTotalLimitcount())
            game.SetADReward(HalvexManager.RewardMessage);
        else
            game.CheckAdReady();
    }

    public void OpenAd(AdType reward)
    {
        game.adType = reward;
        OpenAd();
    }

    public int getTotal() => Vip.totalcount == 0 ? DefaultDailyLimit : Vip.totalcount;

    public int getStageTotal() => Vip.stagecount == 0 ? DefaultDailyLimit : Vip.stagecount;

    /// <summary>Whether one more may be watched today. Past the limit, asking costs a card.</summary>
    public bool CheckAdcount() => addaytotalcount < getTotal() || ConsumeAdCard();

    /// <summary>Past the limit it takes a card, which only the grant spends.</summary>
    public bool CheckStagecount() => stagecount < getStageTotal() || game.Items.CheckPlayerItemInfo(ItemIds.AdCard, 1);

    /// <summary>Whether the player has watched so many that a reward counts as watched without one.</summary>
    public bool CheckAdTotalLimitcount() => Vip.total != 0 && Vip.daylimit != 0 && adtotalcount >= Vip.total && addaytotalcount <= Vip.daylimit;

    public void ConsumeStageCard()
    {
        if (stagecount >= getStageTotal())
            game.Items.ConsumeItem(ItemIds.AdCard, 1);
    }

    public void AddAdCount()
    {
        watched.totaldayadcount++;
        watched.totalcount++;
        SavePlayerAdInfo();
    }

    public void AddStageCount()
    {
        watched.stagecount++;
        SavePlayerAdInfo();
    }

    public List<PlayerItemInfo> getGiftItemList(int shopid) => game.gamedata.getShopInfo(shopid).Goods;

    bool ConsumeAdCard() => game.Items.ConsumeItem(ItemIds.AdCard, 1);

    // The day turns only here: a run that crosses midnight counts on into the old day.
    void LoadPlayerAdInfo()
    {
        watched = World.Preferences.GetDocument<PlayerAdInfo>(Key) ?? new();
        if (watched.time < Util.GetTimeToday())
            watched = new() { totalcount = watched.totalcount, time = Util.GetTimeToday() };
        SavePlayerAdInfo();
    }

    void SavePlayerAdInfo() => World.Preferences.SetDocument(Key, watched);
}
