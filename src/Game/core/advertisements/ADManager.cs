namespace Halvex;

/// <summary>The cover over the game while an advertisement runs, the game's own advertisement, and the results that one can double.</summary>
public class ADManager : ManagerBase
{
    const string Key = "playeradinfo";
    const float SecondsWithoutAnswer = 15;
    const int OpeningsPerOffer = 10;

    public SceneObject AdLoading, AdSelf, AdSelfClose;
    public Text AdName, AdDesc, AdTime;
    public Image AdImage;
    public PlayerGameResultManager playerGameResultManager;

    /// <summary>The chat group in which the advertising space is offered.</summary>
    public string contactGroup = "";

    PlayerSelfAdInfo playerSelfAdInfo = new();
    int _autotime;

    public void Init()
    {
        AdSelfClose.OnClick(SelfClickClick);
        sceneObject.OnClick(BGClick);
        AdLoading.active = false;
        playerGameResultManager.Init();
        LoadPlayerAdInfo();
    }

    /// <summary>A result keeps the panel open until it is closed itself.</summary>
    public override void Hide() => sceneObject.active &= playerGameResultManager.sceneObject.active;

    /// <summary>The end of a stage, or of an endless run.</summary>
    public void ShowMapReward(int mapid, PlayerGameResultManager.Wintype wintype)
    {
        Game.adType = AdType.StageReward;
        ShowUncovered().ShowResultPlane(wintype, mapid);
    }

    /// <summary><paramref name="nextFloor"/> starts the next fight for a player whose rank climbs on by itself.</summary>
    public void ShowClimbTowerReward(PlayerGameResultManager.Wintype wintype, string losedesc, Action? nextFloor = null) =>
        ShowUncovered().ShowClimbTowerPlane(wintype, losedesc, nextFloor);

    public void ShowAdReward() => ShowUncovered().ShowAdRewardItem();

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

    /// <summary>Whether today's openings are still below their limit. Whoever asks for the game's own advertisement goes by it.</summary>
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
        AdImage.sprite = Game.gameresource.MainUI.LoadImage(row.image);
        _autotime = row.time;
        Repeat(1, RemainTime, realTime: true);
    }

    PlayerGameResultManager ShowUncovered()
    {
        Show();
        CloseLoading();
        return playerGameResultManager;
    }

    void SelfClickClick(SceneObject _)
    {
        ShowLoading();
        Game.SetADReward(AdPayout.RewardMessage);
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
