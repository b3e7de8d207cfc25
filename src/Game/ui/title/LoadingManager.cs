namespace Halvex;

/// <summary>The title screen: what the player sees from the start of the program until the main menu.</summary>
public class LoadingManager : ManagerBase
{
    const float DescentSeconds = 5;

    static readonly string[] tips = ["数据初始化中...", "游戏失去网络或者服务器关闭导致游戏初始化失败，请重启或者等待修复"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject TitlePanel, LogoIcon, StartButton, LoginButton, ActivityButton, SelectBG, ErrorTips, Credits;
    public Bar LoadingSlider;
    public Text LoadingText, ErrorTipsText, VersionText;
    public LogoAnimationManager logoAnimationManager;
    public GameIntroduce GameIntroduce;
    public GroupSelectManager groupSelectManager;

    public readonly HalvexGameProgess halvexGameProgess = new();

    public void Init()
    {
        LoadingProgressFun(0, 1);
        OpenErrorTips(0);
        VersionText.text = $"版本 {Game.version}";
        btns.OnClick(OnButtonClick);
        groupSelectManager.Init();
        halvexGameProgess.Init();
        GameIntroduce.Init();
        logoAnimationManager.UpdateUI();
        LogoShow();
    }

    public void LoadingProgressFun(float progress, float totalProgress)
    {
        LoadingSlider.value = progress / totalProgress;
        LoadingText.text = $"{MathF.Round(LoadingSlider.value * 100)}%";
    }

    /// <summary>After a failure there is no bar to wait for.</summary>
    public void OpenErrorTips(int idx) => (ErrorTips.active, ErrorTipsText.text, LoadingSlider.sceneObject.active) = (true, tips[idx], idx == 0);

    /// <summary>The game is ready: the bar gives way to the buttons.</summary>
    public void ShowGameName()
    {
        logoAnimationManager.HideIdle();
        ErrorTips.active = LoadingSlider.sceneObject.active = false;
        SelectBG.active = true;
        LoginButton.active = Game.channeltype == Channel.Taptap;
        StartButton.active = !LoginButton.active;
    }

    public void SetChannel() => LoginButton.active = StartButton.active = false;

    public void HideLoginButton() => LoginButton.active = false;

    public void OpenActivity() => ActivityButton.active = true;

    public void CloseActivity() => ActivityButton.active = false;

    /// <summary>The way to the main menu leads through the faction choice, which lets pass whoever has chosen.</summary>
    public void ClickStartGame()
    {
        ClosePanel();
        groupSelectManager.Show();
    }

    public void ClosePanel() => TitlePanel.active = Credits.active = false;

    // The immortal sinks out of the sky to his place before the sun.
    void LogoShow() => LogoIcon.MoveTo(Vector2.Zero, DescentSeconds);

    void OnButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        switch (widget.name)
        {
            case "Start": ClickStartGame(); break;
            case "taplogin_btn": Game.phone.TapLogin(); break;
            case "Activity": Game.ShowActivity(); break;
            case "Introduce": GameIntroduce.PlayerGameAnimator(); break;
            case "Thanks": Credits.active = true; break;
            case "CloseThanks": Credits.active = false; break;
        }
    }
}
