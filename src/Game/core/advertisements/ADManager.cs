namespace Halvex;

/// <summary>The cover over the game while an advertisement runs, and the game's own advertisement.</summary>
public class ADManager : ManagerBase
{
    const string Key = "playeradinfo";
    const float SecondsWithoutAnswer = 15;
    const int OpeningsPerOffer = 10;

    public SceneObject AdLoading, AdSelf, AdSelfClose;
    public Text AdName, AdDesc, AdTime;
    public Image AdImage;

    /// <summary>The chat group in which the advertising space is offered.</summary>
    public string contactGroup = "";

    PlayerSelfAdInfo playerSelfAdInfo = new();
    int _autotime;

    public void Init()
    {
        AdSelfClose.OnClick(SelfClickClick);
        sceneObject.OnClick(BGClick);
        AdLoading.active = false;
        LoadPlayerAdInfo();
    }

    public void ShowLoading()
    {
        Show();
        AdLoading.active = true;
        After(SecondsWithoutAnswer, CloseLoading, realTime: true);
    }

    /// <summary>The panel itself stays shown.</summary>
    public void CloseLoading()
    {
        CancelAll();
        AdSelf.active = AdLoading.active = false;
    }

    /// <summary>Whether today's openings are still below their limit. It is advice: nothing enforces it.</summary>
    public bool CheckSelf() => playerSelfAdInfo.opencount < playerSelfAdInfo.openmax;

    public void OpenSelfAd()
    {
        Show();
        CloseLoading();
        (AdSelf.active, AdSelfClose.active, AdTime.sceneObject.active) = (true, false, true);

        var row = Game.gamedata.getSelfAdInfo(1);
        playerSelfAdInfo.openmax = Math.Max(1, row.openmax);
        playerSelfAdInfo.opencount++;
        SavePlayerAdInfo();

        AdName.text = row.name;
        AdDesc.text = playerSelfAdInfo.opencount % OpeningsPerOffer == 0 ? "广告位招租，加群联系" + contactGroup : row.desc;
        AdImage.sprite = Game.gameresource.MainUI.LoadImage(row.image ?? "");
        _autotime = row.time;
        Repeat(1, RemainTime, realTime: true);
    }

    void SelfClickClick(SceneObject _)
    {
        ShowLoading();
        Game.SetADReward(HalvexManager.RewardMessage);
    }

    // A click beside the game's own advertisement does not skip it.
    void BGClick(SceneObject _)
    {
        if (!AdSelf.active)
            Hide();
    }

    void RemainTime()
    {
        if (_autotime > 0)
        {
            AdTime.text = $"{_autotime--}秒后可跳过";
            return;
        }
        CancelAll();
        (AdTime.sceneObject.active, AdSelfClose.active) = (false, true);
    }

    void LoadPlayerAdInfo()
    {
        playerSelfAdInfo = World.Preferences.GetDocument<PlayerSelfAdInfo>(Key) ?? new();
        if (Util.TurnDay(ref playerSelfAdInfo.time))
            playerSelfAdInfo.opencount = 0;
        playerSelfAdInfo.openmax = Math.Max(1, playerSelfAdInfo.openmax);
        SavePlayerAdInfo();
    }

    void SavePlayerAdInfo() => World.Preferences.SetDocument(Key, playerSelfAdInfo);
}
