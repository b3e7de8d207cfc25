using static Halvex.HalvexStruct.ActivityGroupType;

namespace Halvex;

/// <summary>The five activities. It counts at once how far the player has come, and draws only while it shows.</summary>
public class ActivityManager : ManagerBase
{
    /// <summary>By activity: the hero on its banner, and the first of its tabs.</summary>
    static readonly (int Hero, ActivityGroupType FirstGroup)[] Banners =
        [(108, GoodHero), (111, EpicEquip), (138, Stage), (139, Strength), (145, Awake)];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, BtnPlanes, DescPlanes;
    public SceneObject TipsPlane, collectAll;
    public Text collectName;
    public Tabs ActivitySelect;
    public Tabs[] ActivityBtnSelect;    // by activity
    public SkinGiftPrefab RewardSkin;
    public ActivityShelf shelf;
    public ActivityStrip strip;

    readonly List<Action> scans = [];
    ActivityType activityType = ActivityType.TanLang;

    public ActivityGoals Goals { get; } = new(Game.gamedata);
    public ActivityLadder Ladder { get; } = new(Game.gamedata);

    static RedDot FinishTip => Game.Menu.Dot("activity_btn");

    int Place => activityType - ActivityType.TanLang;

    ActivityGroupType activityGroupType => Banners[Place].FirstGroup + ActivityBtnSelect[Place].Index;

    public void Init()
    {
        Goals.Load();
        Ladder.Load(Util.GetTimeToday());
        Game.Holdings.Reported += Count;
        Scan();
        Game.adRewards[AdType.AutoReward] = AutoGetActivityReward;
        FinishTip.Ask(() => Enum.GetValues<ActivityType>().Any(AnyClaimable));
    }

    /// <summary>Enters the way in which a feature counts its goals anew. It is asked at the start and whenever the panel opens.</summary>
    public void AddScan(Action scan)
    {
        scans.Add(scan);
        if (Goals.Rows.Count > 0)
            scan();
    }

    /// <summary>Reports the present count of each goal, by the goal's id.</summary>
    public void AddActivityType(IReadOnlyDictionary<int, int> counts)
    {
        foreach (var (idx, count) in counts)
            Goals.Report(idx, count);
        UpdateActivitPoint();
    }

    /// <summary>Reports the present count of every goal of one kind. A goal that nothing meets keeps what it had.</summary>
    public void AddActivityType(ActivityFinishType kind, Func<LimitActivityInfo, int> count) => AddActivityType(
        Goals.Rows.Where(row => row.finishtype == (int)kind).Select(row => (row.idx, met: count(row))).Where(goal => goal.met > 0).ToDictionary());

    /// <summary>Reports iron hammered, the forge's level or an advertisement watched. No goal asks for the star.</summary>
    public void AddActivityType(ActivityFinishType activityFinishType, int value, int quality = 0, int star = 0)
    {
        Goals.Report(activityFinishType, value, quality);
        UpdateActivitPoint();
    }

    public override void Show()
    {
        Scan();
        base.Show();
        (TipsPlane.active, collectAll.active) = (false, Game.admode != 0);
        ActivitySelect.OpenAtDot();
        ShowNoticesLeft();
        ShowBtnPlane();
    }

    /// <summary>Collects all that has been earned in any activity. The gift of the player's rank comes even when that is nothing.</summary>
    public void AutoGetActivityReward()
    {
        var rank = Game.Role.vipInfo;
        List<PlayerItemInfo> rewards = [.. Enum.GetValues<ActivityType>().SelectMany(Goals.ClaimAll)];

        // The points of these goals may reach another rung.
        UpdateActivitPoint();
        rewards.AddRange(Ladder.Rows.SelectMany(rung => Ladder.Claim(rung, Util.GetTimeStampSecond())));
        rewards.Add(Game.mainCityManager.LotteryItem(rank.pool));
        if (Game.Role.viplevel >= 1)
            rewards.Add(new(ItemConfig.jwewlid, rank.cardcount));
        Pay(rewards);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        shelf.Init(Goals, row => Pay(Goals.Claim(row)));
        RewardSkin.sceneObject.OnClick(_ => Game.alertManager.ShowAitemDesc(RewardSkin.shopid, 1));
        strip.Init(Ladder, rung => Pay(Ladder.Claim(rung, Util.GetTimeStampSecond())));
        ActivitySelect.Init(ShowBtnPlane);
        foreach (var (place, tabs) in ActivityBtnSelect.Index())
        {
            tabs.Init(UpdateSelectActivity);
            ActivitySelect.Leaves[place].dot?.Ask(() => AnyClaimable(ActivityType.TanLang + place));
            foreach (var (index, dot) in tabs.Dots.Index())
                dot?.Ask(() => Goals.RowsOf(Banners[place].FirstGroup + index).Any(Goals.IsClaimable));
        }
    }

    void Count(Feat feat)
    {
        if (feat.Goal is not { } goal)
            return;
        if (feat.CountFor is { } count)
            AddActivityType(goal, count);
        else
            AddActivityType(goal, feat.Count, feat.Quality);
    }

    bool AnyClaimable(ActivityType activity) => Goals.RowsOf(activity).Any(Goals.IsClaimable) || Ladder.RungsOf(activity).Any(Ladder.IsClaimable);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "tips_btn": ShowHelp(); break;
            case "tipsclose_btn": TipsPlane.active = false; break;
            case "autoreward_btn" when Game.Menu.shopManager.CheckAdcount():
                Game.Menu.shopManager.OpenAd(AdType.AutoReward);
                ShowNoticesLeft();
                break;
            case "autoreward_btn": Game.alertManager.ShowAlertType(RtAlertInfo.AdLimit); break;
        }
    }

    // To collect all at once takes one of the day's notices.
    void ShowNoticesLeft() => collectName.text = Game.Menu.shopManager.NextNoticeTakesCard
        ? "用告示券全部领取" : $"看告示全部领取 · 剩{Game.Menu.shopManager.NoticesLeft}张";

    void ShowHelp()
    {
        TipsPlane.active = true;
        DescPlanes.ShowOnly(activityType == ActivityType.PoJun ? 1 : 0);
    }

    void ShowBtnPlane()
    {
        activityType = ActivityType.TanLang + ActivitySelect.Index;
        BtnPlanes.ShowOnly(Place);
        ActivityBtnSelect[Place].OpenAtDot();
        RewardSkin.UpdateHeroUI(Banners[Place].Hero);
        strip.Show(activityType);
        UpdateSelectActivity();
    }

    void UpdateSelectActivity() => shelf.Show([.. Goals.RowsOf(activityGroupType)]);

    void Pay(List<PlayerItemInfo> rewards)
    {
        Game.Menu.Present(rewards);
        UpdateActivitPoint();
    }

    void Scan()
    {
        foreach (var scan in scans)
            scan();
        UpdateActivitPoint();
    }

    void UpdateActivitPoint()
    {
        foreach (var activity in Enum.GetValues<ActivityType>())
            Ladder.Climb(activity, Goals.PointsOf(activity));
    }
}
