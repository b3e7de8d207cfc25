namespace Halvex;

/// <summary>Welcomes the player back with what has grown meanwhile.</summary>
public class OffLineRewardManager : ManagerBase
{
    const int FirstStage = 50, Lottery = 5001;
    const int WorthShowing = 2 * Util.Hour;     // what has grown for less would please nobody, and goes on growing

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject doubled;
    public Text TimeText, limitText;
    public RewardGrid rewards;

    readonly Harvest harvest = new();

    static long Now => Util.GetTimeStampSecond();

    public void Init()
    {
        harvest.LoadPlayerOfflineRewardInfo(Now);
        Game.adRewards[AdType.OfflineReward] = CheckAdReward;
    }

    /// <summary>With every heartbeat of the game server.</summary>
    public void OnLineTime() => harvest.Beat(Now);

    /// <summary>Shows the harvest, if there is one.</summary>
    public void Check()
    {
        var away = harvest.SecondsAway(Now);
        if (away < WorthShowing || Game.Role.maxstageid < FirstStage)
            return;

        var rank = Game.Role.vipInfo;
        var paid = Math.Min(away, rank.offtime);
        if (GetLimitRewardList(paid) is not [_, ..] grown)
            return;

        Show();
        TimeText.text = Util.GetTimeSelfRemain(paid);
        limitText.text = $"{rank.name}的收成，至多攒{rank.offtime / Util.Hour}个钟头。";
        doubled.active = Game.admode != 0;
        UpdateItemList(grown);
    }

    public List<PlayerItemInfo> GetLimitRewardList(long seconds)
    {
        var (draw, lottery) = (new RewardDraw(Game.Holdings), Game.gamedata.getLotteryBasicInfo(Lottery));
        var slots = lottery.GetLotteryPoolList();
        return harvest.GetLimitRewardList(seconds, () => draw.Roll(lottery, ref Game.Role.lotteryStage, slots));
    }

    public void CheckReward() => Claim(times: 1);

    public void CheckAdReward() => Claim(times: 2);

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        rewards.Init(RewardCells.OnSelectRewardClick);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "reward_btn": CheckReward(); break;
            case "adreward_btn": Game.Menu.shopManager.OpenAd(AdType.OfflineReward); break;
        }
    }

    void UpdateItemList(List<PlayerItemInfo> grown) => rewards.Show(grown);

    void Claim(int times)
    {
        Hide();
        Game.Menu.Present(harvest.Claim(Now, times));

        // The rolls have moved the counter of the lottery's guarantee.
        Game.Role.Save();
    }
}
