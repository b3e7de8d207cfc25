namespace Halvex;

/// <summary>The top bar of the main menu: portrait, name, level and purse. The player's own windows open from it.</summary>
public class MainUIPlayerInfo : ManagerBase
{
    const string Shop = "shop_btn";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, presss;
    public Image PlayerIcon;
    public Text PlayerName, PlayerLv, ExpText, PowerText, ValueText;
    public Text PlayerSliver;   // shows the gold
    public Text PlayerGold;     // shows the diamonds
    public Bar ExpSlider;
    public SceneObject ValuePlane;
    public PlayerPowerPlane PlayerPowerPlane;
    public PlayerIconPlane PlayerIconPlane;
    public SettingPlane SettingPlane;

    SaveWatch save;

    /// <summary>Until the player chooses a name and a face, they are the leader's.</summary>
    public string Nickname => Typeface.Reading.Legible(Role.nickname) is not "" and var name ? name : Game.gamedata.getPlayerBaseInfo(Collections.LeaderHeroId).name;

    public int _playericon => Role.icon != 0 ? Role.icon : Collections.LeaderHeroId;

    public SceneObject UpdatePlayerinfoPlane => SettingPlane.CloudSavePlane.sceneObject;

    static HXDataRole Role => Game.Role;

    static ExpBaseInfo LevelRow => Game.Menu.RowOfLevel(Role.level);

    static long ExpOfLevel => (long)Role.exp - LevelRow.leadtotal + LevelRow.leadnext;

    public void Init()
    {
        HalvexGameSettingInfo.Load();
        Game.mainCityManager.cDKManager.Init();
        btns.OnClick(OnButtonClick);
        foreach (var listener in presss.Select(EventTriggerListener.Get))
            (listener.onDown, listener.onSelect, listener.onUp) = (OnPress, OnPress, _ => ValuePlane.active = false);
        PlayerPowerPlane.Init();
        PlayerIconPlane.Init();
        SettingPlane.Init();
        UpdateUI();
        SaveSetting();
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    public void UpdateUI()
    {
        Role.FindLevel();
        Role.Save();
        ShowLeader();
        ShowPurse();
        PlayerPowerPlane.Refresh();
        UpdateSetting();
    }

    public void UpdateSetting() => SettingPlane.Refresh();

    public void SaveSetting() => HalvexGameSettingInfo.Save();

    public void BuyPower() => PlayerPowerPlane.BuyPower();

    // Stamina comes back by itself.
    protected override void OnShown() => Repeat(1, ShowPurse, realTime: true);

    protected override void OnHidden() => Cancel(ShowPurse);

    protected override void OnFrame()
    {
        ValuePlane.active &= Array.IndexOf(presss, World.Input.Focus) >= 0;
        if (save.HasChanged())
            ShowPurse();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "Icon_btn": PlayerIconPlane.Show(); break;
            case "info_btn": SettingPlane.Show(); break;
            case "powerAdd_btn": PlayerPowerPlane.Show(); break;
            case "silverAdd_btn" or "goldAdd_btn": Game.Menu.Enter(Shop); break;
        }
    }

    // While a short figure is held down or chosen with the keys, it is shown in full.
    void OnPress(SceneObject widget)
    {
        ValueText.text = widget.name switch
        {
            "goldbg" => $"{Role.diamond}",
            "silverbg" => $"{Role.gold}",
            _ => $"{ExpOfLevel}/{LevelRow.leadnext}",
        };
        ValuePlane.active = true;
        ValuePlane.worldPosition = ValuePlane.worldPosition with { X = widget.WorldRect.Centre.X };
    }

    void ShowLeader()
    {
        (PlayerName.text, PlayerIcon.sprite) = (Nickname, Look.Face(_playericon).Picture);
        PlayerLv.text = string.Format(ChineseConfig.PlayerInfo[0], Role.level);
        ExpSlider.value = (float)ExpOfLevel / LevelRow.leadnext;
        ExpText.text = $"{Util.GetCountValue(ExpOfLevel)}/{Util.GetCountValue(LevelRow.leadnext)}";
    }

    void ShowPurse()
    {
        (PlayerSliver.text, PlayerGold.text) = (Util.GetCountValue(Role.gold), Util.GetCountValue(Role.diamond));
        PowerText.text = $"{Role.power}/{Role.powermax}";
    }
}
