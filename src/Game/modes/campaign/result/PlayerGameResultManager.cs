namespace Halvex;

/// <summary>
/// What a stage, a floor of the tower, an endless run or an advertisement has brought. Whatever it shows is granted already,
/// so every way out only decides where the player goes.
/// </summary>
public partial class PlayerGameResultManager : ManagerBase
{
    public enum Wintype { Win, Lose }

    enum Occasion { Stage, Endless, Tower, Advertisement }

    const int StageButtons = 0, TowerButtons = 1;

    static readonly string[] title = ["关卡奖励", "关卡双倍奖励", "广告奖励", "黄天之塔奖励"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, RewardBtnPlane;
    public SceneObject ResultWinPlane, ResultLosePlane, RewardPlane;
    public Image[] Victors;
    public Text Heading, LoseHeading, Title, StageLoseText, ClimbLoseText;
    public Text[] Place, LeaderLevel;
    public RewardGrid rewards;

    Occasion occasion;

    /// <summary>The rewards on show.</summary>
    public List<PlayerItemInfo> additemlist { get; private set; } = [];

    static HXDataRole Role => Game.Role;

    public void Init() => Game.adRewards[AdType.StageReward] = ShowDoubleItem;

    /// <summary>Closes to where the player came from.</summary>
    public override void Hide()
    {
        if (!Close())
            return;
        switch (occasion)
        {
            case Occasion.Stage: Game.loadingManager.OpenPanel(); break;
            case Occasion.Endless: Game.loadingManager.OpenEndless(); break;
            case Occasion.Tower: Game.Menu.Show(); break;
        }
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        rewards.Init(OnClick);
        foreach (var toggle in ContinueFight)
            toggle.onValueChanged = on => OnToggleClick(toggle, on);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "bg_btn" when rewards.IsRevealing: rewards.RevealAll(); break;
            case "reveal_btn": rewards.RevealAll(); break;
            case "continue_btn" or "bg_btn" or "loseconfirm_btn" or "climbquit_btn": Hide(); break;
            case "restart_btn": AutoRestart(); break;
            case "rematch_btn": Rematch(); break;
            case "remedy_btn": TakeStep(); break;
            case "double_btn": AskForDouble(); break;
            case "nextclimb_btn": ReturnToTower(); break;
        }
    }

    static void OnClick(PlayerItemInfo reward) => Game.alertManager.ShowAitemDesc(reward.itemid, 1);

    // Every opening begins here, so that nothing of the result before is left.
    void Open(Occasion kind, Wintype wintype, string place)
    {
        occasion = kind;
        Show();
        StopCountdown();
        var won = wintype == Wintype.Win;
        (ResultWinPlane.active, ResultLosePlane.active) = (won, !won);
        additemlist = [];
        (StageLoseText.sceneObject.active, ClimbLoseText.sceneObject.active) = (kind == Occasion.Stage, kind == Occasion.Tower);
        (Score.active, DoubleButton.active) = (kind == Occasion.Endless, kind == Occasion.Stage);
        Array.ForEach(StageOnly, widget => widget.active = kind == Occasion.Stage);
        (BackToTower.active, RemedyButton.active) = (kind == Occasion.Tower, false);
        HideRewardBtn();
        RewardBtnPlane[kind == Occasion.Tower ? TowerButtons : StageButtons].active = true;
        Heading.text = kind == Occasion.Advertisement ? "开箱有喜" : "大获全胜";
        LoseHeading.text = kind == Occasion.Endless ? "鸣金收兵" : "胜败常事";
        Array.ForEach(Place, text => text.text = place);
        Victors.Fill(kind == Occasion.Advertisement ? [] : Game.GetPlayerlist(), ShowVictor);
        UpdateLeader(kind == Occasion.Advertisement ? Role.level : Game.levelBefore);
        World.Audio.Play(kind == Occasion.Advertisement ? "reward" : won ? "victory" : "defeat");

        // The fanfare of a battle has the stage to itself, until the next screen brings its music.
        if (kind != Occasion.Advertisement)
            World.Audio.Music = null;
    }

    void HideRewardBtn() => RewardBtnPlane.ShowOnly();

    static void ShowVictor(Image figure, PlayerInfo unit) =>
        figure.sprite = Look.Actor(unit.PlayerId, Game.playermanager.getPlayerInfoForHeroID(unit.PlayerId).useskin).FirstOrDefault();

    void UpdateLeader(int before)
    {
        Game.Menu.mainUIPlayerInfo.UpdateUI();
        foreach (var text in LeaderLevel)
            (text.sceneObject.active, text.text) = (Role.level > before, $"主公升到了{Role.level}级！");
    }

    // Granted in the frame in which they are drawn: no end of the program can come between.
    void Grant(List<PlayerItemInfo> drawn, string caption)
    {
        Game.Menu.AddAitem(drawn);
        Role.Save();
        ShowRewards(drawn, caption);
    }

    void ShowRewards(List<PlayerItemInfo> shown, string caption)
    {
        additemlist = shown;
        Title.text = caption;
        rewards.Show(shown, delay: 0.3f);
        RewardPlane.size = RewardPlane.size with { Y = rewards.view.sceneObject.size.Y };
    }

    /// <summary>False when it is closed already.</summary>
    bool Close()
    {
        if (!sceneObject.active)
            return false;
        CancelAll();
        base.Hide();
        Game.aDManager.Hide();
        return true;
    }

    // Nothing in the game calls this.
    public static void ShowAutoReward() => Game.Menu.activityManager.AutoGetActivityReward();
}
