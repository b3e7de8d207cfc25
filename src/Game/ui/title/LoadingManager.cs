namespace Halvex;

/// <summary>The title screen: what the player sees from the start of the program until the main menu.</summary>
public partial class LoadingManager : ManagerBase
{
    const float DescentSeconds = 5, FramePeriod = 0.2f;

    static readonly string[] tips =
    [
        "数据初始化中...",
        "游戏失去网络或者服务器关闭导致游戏初始化失败，请重启或者等待修复",
        "数据表有误，游戏初始化失败",
    ];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject[] TipPanels;     // the tip over the bar, and the thanks
    public SceneObject TitlePanel, LogoIcon, GameNameIcon, StartIcon, SelectBG, ErrorTips;
    public SceneObject StartButton, LoginButton, CampaignButton, ActivityButton;
    public Image YunIcon, LoadingIdleIcon;
    public Sprite[] Yuns, LoadingIdle;
    public float[] Starts;              // how strongly the call to start shows, frame by frame
    public Bar LoadingSlider;
    public Text LoadingText, ErrorTipsText, ErrorCause, VersionText;
    public LogoAnimationManager logoAnimationManager;
    public GameIntroduce GameIntroduce;
    public GroupSelectManager groupSelectManager;
    public RankListManager rankListManager;

    Vector2 logoInTheSky;

    static long Frame => (long)Math.Round(World.Clock.RealTime / FramePeriod);

    public void Init()
    {
        LoadingProgressFun(0, 1);
        OpenErrorTips(0);
        VersionText.text = $"版本 {Game.version}";
        btns.OnClick(OnButtonClick);
        groupSelectManager.Init();
        halvexGameProgess.Init();
        halvexEndLessManager.Init();
        GameIntroduce.Init();
        logoAnimationManager.UpdateUI();
        LogoShow();
        Repeat(FramePeriod, ChangeLoading);
    }

    public void LoadingProgressFun(float progress, float totalProgress)
    {
        LoadingSlider.value = progress / totalProgress;
        LoadingText.text = $"{MathF.Round(LoadingSlider.value * 100)}%";
    }

    /// <summary>After a failure there is no bar to wait for.</summary>
    public void OpenErrorTips(int idx) => (ErrorTips.active, ErrorTipsText.text, LoadingSlider.sceneObject.active) = (true, tips[idx], idx == 0);

    public void ShowErrorCause(string cause) => (ErrorCause.sceneObject.active, ErrorCause.text) = (true, cause);

    /// <summary>The game is ready: the bar gives way to the buttons.</summary>
    public void ShowGameName()
    {
        logoAnimationManager.HideIdle();
        CloseForver();
        LoadingSlider.sceneObject.active = false;
        GameNameIcon.active = SelectBG.active = true;
        LoginButton.active = Game.channeltype == Channel.Taptap;
        StartButton.active = !LoginButton.active;
        CampaignButton.active = StartButton.active && Game.Factions.opentype != 0;
        Cancel(ChangeLoading);
        Repeat(FramePeriod, ChangeStart);
    }

    public void HideGameName()
    {
        CancelAll();
        LogoIcon.KillTweens();
        LogoIcon.position = logoInTheSky;
        GameNameIcon.active = StartButton.active = SelectBG.active = false;
    }

    public void HideLoginButton() => LoginButton.active = false;

    public void OpenActivity() => ActivityButton.active = true;

    public void CloseActivity() => ActivityButton.active = false;

    /// <summary>The way to the main menu leads through the faction choice, which lets pass whoever has chosen.</summary>
    public void ClickStartGame()
    {
        ClosePanel();
        groupSelectManager.Show();
    }

    public void ClosePanel()
    {
        CancelAll();
        TitlePanel.active = false;
        CloseThanks();
        halvexGameProgess.Hide();
        halvexEndLessManager.Hide();
    }

    public void CloseForver() => TipPanels[0].active = false;

    public void CloseThanks() => TipPanels[1].active = false;

    public void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "Start": ClickStartGame(); break;
            case "taplogin_btn": Game.phone.TapLogin(); break;
            case "StartGame": OpenPanel(); break;
            case ['h', 'a', 'r', 'd', var number]: LoadingGame(1, number - '1'); break;
            case "MainCity": ClosePanel(); Game.Menu.Show(); break;
            case "Close": OpenPanel(); Game.Menu.Show(); break;
            case "Activity": Game.ShowActivity(); break;
            case "ForeverGame": CloseActivity(); break;
            case "open": Game.professionIntroduceManager.Show(); break;
            case "Introduce": GameIntroduce.PlayerGameAnimator(); break;
            case "Thanks": TipPanels[1].active = true; break;
            case "CloseThanks": CloseThanks(); break;
        }
    }

    // The immortal sinks out of the sky to his place before the sun.
    void LogoShow()
    {
        logoInTheSky = LogoIcon.position;
        LogoIcon.MoveTo(Vector2.Zero, DescentSeconds);
        Repeat(FramePeriod, ChangeYun, delay: 0.5f);
    }

    void ChangeYun() => YunIcon.sprite = Yuns[Frame % Yuns.Length];

    void ChangeLoading() => LoadingIdleIcon.sprite = LoadingIdle[Frame % LoadingIdle.Length];

    void ChangeStart() => StartIcon.FadeTo(Starts[Frame % Starts.Length], FramePeriod).Eased(Ease.Linear);

    // Nothing in the game calls this.
    public void SetChannel() => LoginButton.active = StartButton.active = CampaignButton.active = false;
}
