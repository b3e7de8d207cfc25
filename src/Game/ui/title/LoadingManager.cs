namespace Halvex;

/// <summary>The title screen: what the player sees from the start of the program until the main menu.</summary>
public class LoadingManager : ManagerBase
{
    static readonly string[] tips = ["数据初始化中...", "游戏失去网络或者服务器关闭导致游戏初始化失败，请重启或者等待修复"];

    // Bound by name from the document in assets/scenes.
    public SceneObject StartButton, ActivityButton, LoginButton, ErrorTips;
    public Text LoadingText, ErrorTipsText;

    public void Init()
    {
        new[] { StartButton, ActivityButton, LoginButton }.OnClick(OnButtonClick);
        OpenErrorTips(0);
    }

    public void LoadingProgressFun(float progress, float totalProgress) =>
        LoadingText.text = $"{MathF.Round(100 * (totalProgress > 0 ? progress / totalProgress : 1))}%";

    public void OpenErrorTips(int idx) => (ErrorTips.active, ErrorTipsText.text) = (true, tips[idx]);

    public void ShowGameName()
    {
        ErrorTips.active = false;
        LoginButton.active = Game.channeltype == Channel.Taptap;
        StartButton.active = !LoginButton.active;
    }

    public void SetChannel() => LoginButton.active = StartButton.active = false;

    public void HideLoginButton() => LoginButton.active = false;

    public void OpenActivity() => ActivityButton.active = true;

    public void CloseActivity() => ActivityButton.active = false;

    public void ClickStartGame()
    {
        Hide();
        Game.Menu.Show();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "Start": ClickStartGame(); break;
            case "Activity": Game.ShowActivity(); break;
            case "taplogin_btn": Game.phone.TapLogin(); break;
        }
    }
}
