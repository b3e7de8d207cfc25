namespace Halvex;

/// <summary>The end of a card game. What the player shares goes to a file or to the clipboard.</summary>
public class BoomCardResultMgr : CardRoomPanel
{
    public const string ScreenshotFile = "screenshot.png";

    const float ShutterSeconds = 0.3f;
    const string rankcontent = "第{0}名";
    const string content = "我已经获得了第{0}名!开局五张牌，获胜全靠拆~快加入群{1}，一起战斗吧！";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject CanvasShareObj;
    public SceneObject Outcome;
    public SceneObject[] Pictures;  // of gain and of loss
    public Text Tip, RankTitle, SilverText, Reason;
    public Image[] heads;
    public Text[] names;

    /// <summary>The players' group, which the shared text invites to. It is set in the document.</summary>
    public string groupNumber = "";

    bool isProcessing;
    int rank;   // 0 = no game was played

    static bool isFocus => !World.Device.IsPlayerAway;

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        base.Show();
        rank = 0;
        (Outcome.active, Tip.sceneObject.active) = (false, false);
        Pictures.ShowOnly(0);
    }

    /// <summary>The end of a game that the player has played.</summary>
    public void ShowRank(int place, string silver, string reason, IReadOnlyList<(string Name, Sprite? Portrait)> standings)
    {
        Show();
        rank = place;
        Outcome.active = true;
        Pictures.ShowOnly(place <= 2 ? 0 : 1);
        (RankTitle.text, SilverText.text, Reason.text) = (string.Format(rankcontent, place), silver, reason);
        foreach (var (index, (name, portrait)) in standings.Index())
            (heads[index].sprite, names[index].text) = (portrait, name);
        World.Audio.Play(place == 1 ? "cards-won" : "cards-lost");
    }

    /// <summary>Takes the picture with the game's name on it.</summary>
    public async void ShareBtnPress()
    {
        if (isProcessing)
            return;
        isProcessing = true;
        (CanvasShareObj.active, Tip.sceneObject.active) = (true, false);
        await World.NextFrame();
        Share();
        if (rank > 0)
            ShareText(rank);
        await World.Seconds(ShutterSeconds);
        while (!isFocus)
            await World.NextFrame();
        isProcessing = false;
        CanvasShareObj.active = false;
    }

    public void Share()
    {
        var path = Path.Combine(World.Device.DataFolder, ScreenshotFile);
        Tip.sceneObject.active = false;
        try
        {
            SafeFile.Write(path, World.Device.Capture(2 * World.Canvas.Size));
            Tell($"截图已存到 {path}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
            Tell("截图没能保存");
        }
    }

    /// <param name="index">The rank to boast of.</param>
    public void ShareText(int index)
    {
        World.Device.WriteClipboard(string.Format(content, index, groupNumber));
        Tell("战报已复制到剪贴板");
    }

    void Tell(string news) => (Tip.text, Tip.sceneObject.active) = (Tip.sceneObject.active ? $"{Tip.text}\n{news}" : news, true);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "share_btn": ShareBtnPress(); break;
            case "again_btn": Room.AgainGame(); break;
            case "quit_btn":
                Room.Close();
                Close();
                break;
        }
    }
}
