namespace Halvex;

/// <summary>
/// How many advertisements the player has watched, and how many that pay his rank of honour allows him a day.
/// Those that only ease something are free, and count towards no limit.
/// </summary>
public sealed class AdAllowance(Holdings holdings)
{
    const string Key = "playeradtotallist";
    const int DefaultDailyLimit = 5;

    public PlayerAdInfo Watched { get; private set; } = new();

    public int DailyLimit => Vip.totalcount == 0 ? DefaultDailyLimit : Vip.totalcount;

    /// <summary>Those that he may still be paid for today, without a card.</summary>
    public int Left => Math.Max(0, DailyLimit - Watched.daycount);

    /// <summary>Today's are used up, so that the next one takes a card.</summary>
    public bool TakesCard => Left == 0 && HasCard;

    public int StageLimit => Vip.stagecount == 0 ? DefaultDailyLimit : Vip.stagecount;

    /// <summary>Past the limit it takes a card, which only the grant spends.</summary>
    public bool AllowsStage => Watched.stagecount < StageLimit || HasCard;

    /// <summary>The player has watched so many that a reward counts as watched without one.</summary>
    public bool IsExcused => Vip.total != 0 && Vip.daylimit != 0 && Watched.totalcount >= Vip.total && Watched.totaldayadcount <= Vip.daylimit;

    VipInfo Vip => holdings.Role.vipInfo;

    bool HasCard => holdings.Items.CheckPlayerItemInfo(ItemConfig.AdCard, 1);

    /// <summary>The day turns only here: a run that crosses midnight counts on into the old day.</summary>
    public void LoadPlayerAdInfo()
    {
        Watched = World.Preferences.GetDocument<PlayerAdInfo>(Key) ?? new();
        if (Util.TurnDay(ref Watched.time))
            Watched = new() { totalcount = Watched.totalcount, time = Watched.time };
        SavePlayerAdInfo();
    }

    /// <summary>Takes one of today's. Past the limit it takes a card.</summary>
    public bool AskForOne()
    {
        if (Left == 0)
            return ConsumeAdCard();
        Watched.daycount++;
        SavePlayerAdInfo();
        return true;
    }

    public void ConsumeStageCard()
    {
        if (Watched.stagecount >= StageLimit)
            ConsumeAdCard();
    }

    public void Count()
    {
        Watched.totaldayadcount++;
        Watched.totalcount++;
        SavePlayerAdInfo();
    }

    public void CountStage()
    {
        Watched.stagecount++;
        SavePlayerAdInfo();
    }

    bool ConsumeAdCard() => holdings.Items.ConsumeItem(ItemConfig.AdCard, 1);

    void SavePlayerAdInfo() => World.Preferences.SetDocument(Key, Watched);
}
