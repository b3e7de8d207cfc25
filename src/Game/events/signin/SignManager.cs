namespace Halvex;

/// <summary>The month's calendar, in which the player signs once a day.</summary>
public class SignManager : ManagerBase
{
    const int CountFormat = 2;  // a row of ChineseConfig.Baseinfo

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject SelectConent, backFill, signing;
    public Text CountText, signCaption;

    Pool<SignPrefabInfoManager> listselect;
    long dayShown;

    public SignCalendar Calendar { get; } = new(Game.gamedata);

    static long Today => Util.GetTimeToday();

    static bool IsVip => Game.Role.viplevel > 0;

    public void Init()
    {
        Calendar.Load(Today);
        Game.adRewards[AdType.AutoSign] = AutoSign;
        Game.Menu.Dot("sign_btn").Ask(() => !Calendar.IsSigned(Today));
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    /// <summary>Pays every day that was missed this month.</summary>
    public void AutoSign()
    {
        Game.Menu.Present(Calendar.BackFill(Today, IsVip));
        UpdateUI();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        listselect = new(() => Documents.Create<SignPrefabInfoManager>("Prefab/SignPrefab", SelectConent));
    }

    protected override void OnFrame()
    {
        if (dayShown != Today)
            UpdateUI();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "signin_btn" when !Calendar.IsSigned(Today): SignIn(); break;
            case "autoreward_btn" when Calendar.DaysMissed(Today) > 0: Game.Menu.shopManager.OpenAd(AdType.AutoSign); break;
            case "signin_btn" or "autoreward_btn": Game.alertManager.ShowAlertType(RtAlertInfo.SignLimit); break;
            case "close_btn": Hide(); break;
        }
    }

    void SignIn()
    {
        var rewards = Calendar.Sign(Today, IsVip);
        foreach (var reward in rewards)
            Game.Menu.AddAitem(reward.itemid, reward.itemcount);
        UpdateUI();
        listselect.All.LastOrDefault(cell => cell.Select.active)?.Select.Pop();
        if (rewards.Count > 0)
            Game.alertManager.ShowAitemListDesc(rewards);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.SignSucess);
    }

    void UpdateUI()
    {
        if (!sceneObject.visible)
            return;
        Calendar.Turn(dayShown = Today);
        var signed = Calendar.IsSigned(Today);
        CountText.text = string.Format(ChineseConfig.Baseinfo[CountFormat], Calendar.Count);
        (signCaption.text, signing.alpha) = signed ? ("今日已签", 0.5f) : ("签 到", 1);
        backFill.active = signed && Calendar.DaysMissed(Today) > 0 && Game.admode != 0;
        UpdateSelectItem(due: signed ? 0 : Calendar.Count + 1);
    }

    void UpdateSelectItem(int due) =>
        listselect.Fill(Calendar.listsigninfo, (cell, row) => cell.UpdateUI(row, row.day <= Calendar.Count, row.day == due));
}
