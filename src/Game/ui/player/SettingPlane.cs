using static Halvex.HalvexGameSettingInfo;

namespace Halvex;

/// <summary>The player's own page: who they are, the options, and the care of the saved game.</summary>
public class SettingPlane : ManagerBase
{
    const int Guide = 20;
    const float SecondsToSeeRefund = 3;

    static readonly string[] confirmtext = ["关", "开"], admovetext = ["清爽模式", "广告模式"];
    static readonly string[] continuetext = ["重置", "继承"], endlesstext = ["限时", "无尽"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Image Portrait;
    public Graphic GroupBg;
    public Text NameText, GroupNameText, PlayerIDText, MaxStageText, VersionText, DownloadUUID;
    public OptionRow MusciText, SoundText, FightText, AutoText, ContinueText, EndlessText, AdText;
    public ChangeNamePlane ChangeNamePlane;
    public ContinuePlane ContinuePlane;
    public CDKPlane CDKPlane;
    public CloudSavePlane CloudSavePlane;
    public SceneObject ReloadPlane;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        ChangeNamePlane.Init();
        ContinuePlane.Init();
        CDKPlane.Init();
        CloudSavePlane.Init();
    }

    public override void Show()
    {
        base.Show();
        Refresh();
        Game.Menu.guideManager.SetGuideStep(Guide);
    }

    public void Refresh()
    {
        if (!sceneObject.active)
            return;
        var (bar, faction) = (Game.Menu.mainUIPlayerInfo, Game.Factions.playergroup);
        (NameText.text, Portrait.sprite) = (bar.Nickname, bar.PlayerIcon.sprite);
        (GroupNameText.text, GroupBg.color) = (Game.gamedata.getGroupSelectInfo(faction).groupname, GameConfig.groupcolor[faction]);
        PlayerIDText.text = $"编号 {Game.Role.accountid}";
        MaxStageText.text = $"最高 {Game.Role.maxstageid} 阶";
        VersionText.text = $"版本 {Game.version}";
        DownloadUUID.text = Game.Role.clientuuid != "" ? $"存档编号\n{Game.Role.clientuuid}" : "";

        MusciText.Show(confirmtext, music);
        SoundText.Show(confirmtext, soundeffects);
        FightText.Show(confirmtext, fight);
        AutoText.Show(confirmtext, auto);
        ContinueText.Show(continuetext, stagecontinue);
        EndlessText.Show(endlesstext, endless == 1);
        AdText.Show(admovetext, Game.admode == 1);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "music_btn": Flip(ref music); Game.UpdateMusic(); break;
            case "sound_btn": Flip(ref soundeffects); World.Audio.Play("button"); break;
            case "fight_btn": Flip(ref fight); break;
            case "auto_btn": Flip(ref auto); break;
            case "stagecontinue_btn": Flip(ref stagecontinue); break;
            case "endless_btn": endless = 1 - endless; Keep(); break;
            case "adinfo_btn": AskForAdMode(); break;
            case "continue_btn": ContinuePlane.Show(); break;
            case "changename_btn": ChangeNamePlane.Show(); break;
            case "applykey_btn": CDKPlane.Show(); break;
            case "updateplayerinfo_btn": CloudSavePlane.Upload(); break;
            case "downloadplayerinfo_btn": CloudSavePlane.Show(); break;
            case "delad_btn": DeleteAdvertisements(); break;
            case "delres_btn": DeleteResources(); break;
            case "restart_btn": Game.alertManager.ShowWarning("是否重置时间裂缝？", "天下城池重新来过，其余进度不变。\n游戏随即退出。", Restart); break;
            case "quit_btn": World.Quit(); break;
            case "settingclose_btn": Hide(); break;
        }
    }

    static void DeleteAdvertisements()
    {
        Game.resourcesMgr.DeleteAllADResources();
        Game.alertManager.ShowAlertType(RtAlertInfo.DeleteAdSucess);
    }

    void Flip(ref bool option)
    {
        option = !option;
        Keep();
    }

    void Keep()
    {
        Save();
        Refresh();
    }

    void AskForAdMode()
    {
        Game.alertManager.confirm = AdMode;
        Game.alertManager.ShowConfirmContent("是否切换广告模式？", aside: "本城没有广告。清爽模式里，聚宝盆、补签、\n双倍收成、连战和部分货品等都歇了。\n战后双倍、参悟、再起等一用，又回到广告模式。");
    }

    void AdMode()
    {
        Game.PlayerPrefsSetInt("admode", Game.admode = Game.admode == 0 ? 1 : 0);
        Refresh();
    }

    void DeleteResources()
    {
        ReloadPlane.active = true;
        Game.resourcesMgr.DeleteAllResources();
        After(1, CloseReload, realTime: true);
    }

    static void CloseReload() => World.ReloadScene();

    void Restart()
    {
        var map = Game.Menu.worldMapManager.Map;
        var refund = map.Cities.GetUseMainCityItem();
        Game.alertManager.ShowAitemListDesc(refund);
        Game.Menu.AddAitem(refund);
        map.Forget();
        After(refund.Count > 0 ? SecondsToSeeRefund : 0, World.Quit, realTime: true);
    }
}
