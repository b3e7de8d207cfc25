namespace Halvex;

/// <summary>The season pass: its levels in a list, a free track and one to buy.</summary>
public class SongManager : ManagerBase
{
    public enum AlertType { Buy = 1, Quick }

    const float TurnSeconds = 2, FrameSeconds = 0.25f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Second, AlertPlane, advance, offer, bought, bonus;
    public Text TitleText, SongLvText, SongPointText, SongQuickPointText, SongExiraCountText, AlertNameText, AlertDescText;
    public Countdown TimeText;
    public Image SongSkin, bonusIcon;
    public Bar SongPointSlider;
    public PriceTag price;
    public Button claimAll;
    public RedDot claimTip, advanceTip;
    public LumoWrapContent Content;

    /// <summary>The number of the frames in which the figure on the banner moves.</summary>
    public int idle;

    AlertType alertType = AlertType.Buy;
    SaveWatch save;
    int count, idlecount = 1;

    public SeasonPass Pass { get; } = new(Game.gamedata);

    BattlePassListInfo Season => Pass.battlePassListInfo;

    PlayerBattlePassRewardInfo Progress => Pass.playerBattlePassReward;

    /// <summary>The season turns only here.</summary>
    public void Init()
    {
        var battlePassListInfos = Game.gamedata.getBattlePassListInfoList();
        var running = battlePassListInfos.Find(season => Util.CheckTime(season.startTime, season.endTime));
        Game.Menu.AddAitem(Pass.Load(running, Util.GetTimeToday()));
        Game.adRewards[AdType.BattlePassReward] = AddAdPoint;
        Game.Menu.Dot("song_btn").Ask(CheckTip);
        Game.Menu.Dot("song_btn").Ask(GivesALevel);
    }

    public void AddPoint(int point) => Pass.AddPoint(point);

    public void AddAdPoint()
    {
        Pass.AddAdPoint();
        if (!sceneObject.visible)
            return;
        World.Audio.Play("level-up");
        SongLvText.sceneObject.Bump();
    }

    public bool CheckTip() => Pass.AnyClaimable;

    public override void Show()
    {
        if (!Pass.IsRunning)
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.SongCloseLimit);
            return;
        }
        base.Show();
        (AlertPlane.active, advance.active) = (false, Game.admode != 0);
        UpdateSelectItem();
        UpdateSongInfo();
    }

    public void ShowIdle()
    {
        var frames = Game.gameresource.Skin.Frames($"skin_{idle}_");
        idlecount = idlecount > frames.Length ? 1 : idlecount;
        SongSkin.sprite = frames[idlecount++ - 1];
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        Content.sceneObject.Children.OnClick(OnRewardClick);
        Content.updateChildrenCallback = (row, cell) => cell.Get<SongRewardPrefabManager>().UpdateUI(Pass.Levels[row].idx, Pass.Level);
        claimTip.Ask(CheckTip);
        advanceTip.Ask(GivesALevel);
    }

    protected override void OnShown()
    {
        count = 0;
        (Second.rotation, SongSkin.sceneObject.alpha) = (0, 1);
        ClickSecondResult();
        Repeat(FrameSeconds, ShowIdle, realTime: true);
    }

    protected override void OnHidden()
    {
        Second.KillTweens();
        CancelAll();
    }

    protected override void OnFrame()
    {
        if (!save.HasChanged())
            return;
        UpdateSongInfo();
        Content.ReDrawChildren();
    }

    bool GivesALevel() => Game.admode != 0 && Pass.IsRunning && Pass.MayAdvance;

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "autoreward_btn": OnAutoRewardClick(); break;
            case "battlepass_btn": OpenBuyAlert(); break;
            case "addpoint_btn": OpenUnlockAlert(); break;
            case "confirm_btn": Confirm(); break;
            case "cancel_btn": AlertPlane.active = false; break;
        }
    }

    void OnRewardClick(SceneObject row)
    {
        Log.Info($"{row.Get<SongRewardPrefabManager>()._songrewardidx}");
        OpenUnlockAlert();
    }

    void OnAutoRewardClick() => Game.Menu.Present(Pass.ClaimAll());

    void OpenBuyAlert()
    {
        if (Progress.battlepassid <= 0)
            Game.alertManager.ShowAlertType(RtAlertInfo.NoShopId);
        else if (Pass.IsBought)
            Game.alertManager.ShowAlertType(RtAlertInfo.BattlePassBuyLimit);
        else
            Ask(AlertType.Buy, Season.buydesc);
    }

    void OpenUnlockAlert()
    {
        if (Pass.MayAdvance)
            Ask(AlertType.Quick, Season.quickdesc);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.PlayeClimbEquipRewardLimit);
    }

    void Ask(AlertType about, string question)
    {
        alertType = about;
        (AlertNameText.text, AlertDescText.text, AlertPlane.active) = (Season.name, question, true);
    }

    void Confirm()
    {
        AlertPlane.active = false;
        if (alertType == AlertType.Quick)
            Game.Menu.shopManager.OpenAd(AdType.BattlePassReward);
        else if (!Game.alertManager.Refuses(Game.Holdings.Pay(Price.Diamonds(Season.price))))
        {
            Pass.Buy();
            World.Audio.Play("star-up");
            bought.Pop();
        }
    }

    // The list opens at the level reached.
    void UpdateSelectItem() => Content.Show(Pass.Levels.Count, firstRow: Pass.Level - 2);

    void UpdateSongInfo()
    {
        var points = Progress.allpoint % SeasonPass.PointsALevel;
        (TitleText.text, SongLvText.text) = (Season.name, $"{Season.name}LV:{Pass.Level}");
        (SongPointText.text, SongPointSlider.value) = ($"{points}/{SeasonPass.PointsALevel}", (float)points / SeasonPass.PointsALevel);
        SongQuickPointText.text = $"{Progress.adcount}/{Progress.adcountmax}";
        (SongExiraCountText.text, bonusIcon.sprite) = ($"{Pass.Bonus}", new Price(Season.itemid, 0).Icon);
        (offer.active, bought.active, bonus.active) = (!Pass.IsBought, Pass.IsBought, Pass.IsBought);
        price.Show(Price.Diamonds(Season.price));

        // With nothing to claim, the keys begin at the day's level.
        claimAll.interactable = Pass.AnyClaimable;
        advance.Get<Button>().keys = claimAll.interactable ? [] : [Key.Enter];

        var end = Util.GetStringTime(Season.endTime);
        TimeText.Run(() => Util.GetTimeStampSecond() < end ? $"{Util.GetSongRemain(end)}换季" : "");
    }

    void ClickSecondResult()
    {
        Second.rotation %= 360;
        count = count % 4 + 1;
        Second.TurnTo(-90 * count, TurnSeconds).Eased(Ease.InOutBack).Then(ClickSecondResult);
    }

    // Nothing in the game calls this.
    public void HideIdle() => SongSkin.sceneObject.FadeTo(0, 1).Then(CancelAll);
}
