namespace Halvex;

/// <summary>The recruiting screen: hall, furnace and wish list. It sells the draws, and repeats the last one if asked to.</summary>
public class RecruitManager : ManagerBase
{
    const int TicketTrade = 10002, InSeason = 3, AutoSeconds = 5;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject RecruitPlanePos, HelpTipsPlane;
    public Text HelpTips;
    public BuyAlert AlertPlane;
    public WishListPlaneManager wishListPlaneManager;
    public RecruitResultManager recruitResultManager;

    public readonly WishList Wishes = new(Game.Holdings);

    /// <summary>The lottery that was chosen last; 0 = none.</summary>
    public int RecruitPoolid;

    Pool<RecruitPlaneManager> RecruitPlaneList;
    int wishlistidx;
    int _autotime = AutoSeconds;    // a stop keeps it

    public bool IsAutomatic => IsPending(NextRecruitManger);

    public LotteryBasicInfo lotteryBasicInfo => Game.gamedata.getLotteryBasicInfo(RecruitPoolid);

    public void Init()
    {
        Wishes.LoadRecruitInfo();
        Game.mainCityManager.rollInfoManager.ReloadAdList();
        Game.Menu.Dot("recruit_btn").Ask(() => Game.Items.GetPlayerItemCount(ItemConfig.RecruitTicket) > 0);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        RecruitPlaneList = new(() => Documents.Create<RecruitPlaneManager>("Prefab/RecruitPlaneManager", RecruitPlanePos));
    }

    public override void Show()
    {
        base.Show();
        RecruitPoolid = 0;
        HelpTipsPlane.active = false;
        AlertPlane.Hide();
        wishListPlaneManager.Hide();
        recruitResultManager.Hide();
        UpdateRecruitUI();
    }

    protected override void OnHidden()
    {
        CancelAll();
        RecruitPoolid = 0;
    }

    public void UpdateWishList(int heroid)
    {
        Wishes.Wish(wishlistidx, heroid);
        UpdateRecruitUI();
    }

    /// <summary>Also for the buttons of the result.</summary>
    public void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "again_btn" when recruitResultManager.CheckOpen(): DrawOrBuyTickets(); break;
            case "again_btn" or "openall_btn": recruitResultManager.OpenAll(); break;
            case "continue_btn": Repeat(1, NextRecruitManger, realTime: true); break;
            case "confirm_btn": Leave(); break;
            case "tipclose_btn": HelpTipsPlane.active = false; break;
            case "close_btn": Hide(); break;
        }
    }

    public void RecruitOnClick(RecruitPrefabManager option)
    {
        var row = Game.gamedata.getRecruiteInfo(option._recruitid);
        RecruitPoolid = option._poolid;
        var (name, description) = row.lotterypoolid1 == RecruitPoolid ? (row.name1, row.desc1) : (row.name2, row.desc2);
        AlertPlane.Ask(name, description, RecruitDraw.PriceOf(lotteryBasicInfo), [], DrawOrBuyTickets);
    }

    public void RecruitTipClick(RecruitPlaneManager row) =>
        (HelpTipsPlane.active, HelpTips.text) = (true, Game.gamedata.getRecruiteInfo(row.Recruitid).tips);

    public void WishListOnClick(WishListPrefab cell)
    {
        wishlistidx = cell.WishIdx;
        wishListPlaneManager.Show();
    }

    // No card leaves unseen.
    void Leave()
    {
        CancelAll();
        if (recruitResultManager.CheckOpen())
            Hide();
        else
            recruitResultManager.OpenAll();
    }

    void DrawOrBuyTickets()
    {
        if (lotteryBasicInfo.type == 0 || TryDraw())
            return;
        var tickets = RecruitDraw.PriceOf(lotteryBasicInfo);
        Game.Menu.itemBuyPlaneManager.finish = BuyFinish;
        Game.Menu.itemBuyPlaneManager.UpdateExchangeItemUI(TicketTrade, tickets.Amount - Game.Holdings.BalanceOf(tickets.Item));
    }

    void BuyFinish() => UpdateRecruitUI();

    bool TryDraw()
    {
        if (lotteryBasicInfo.type == 0 || !Game.Holdings.Take(RecruitDraw.PriceOf(lotteryBasicInfo)))
            return false;
        recruitResultManager.UpdateUIPostion(RecruitPoolid);
        UpdateRecruitUI();
        return true;
    }

    // Once a second. The next draw waits for a hero who is still making his entrance, and for whoever reads about a gift.
    void NextRecruitManger()
    {
        if (Game.alertManager.sceneObject.active || _autotime <= 0 && !recruitResultManager.IsAtRest)
            return;
        if (_autotime <= 0)
            AutoRecruit();
        else if (_autotime == AutoSeconds - 1)
            recruitResultManager.OpenAll();
        recruitResultManager.ContinueText.text = $"{_autotime--}秒后再来一次";
    }

    void AutoRecruit()
    {
        _autotime = AutoSeconds;
        if (!TryDraw())
            CancelAll();
    }

    // The highest type first, but the wishes after all that can be drawn.
    void UpdateRecruitUI() => RecruitPlaneList.Fill(
        [
            .. Game.gamedata.getRecruiteInfoList()
                .Where(row => row.type != InSeason || Util.CheckTime(row.start, row.end))
                .OrderBy(RecruitPlaneManager.IsWishRow).ThenByDescending(row => row.type),
        ],
        (plane, row) => plane.UpdateRecruitUI(row));

    // Nothing in the game calls this.
    /// <summary>From 1970 to a fixed hour of 2018: in seconds, or else in milliseconds.</summary>
    public static long GetTimeStamp(bool inSeconds) =>
        (long)(new DateTime(2018, 10, 9, 14, 0, 1) - DateTime.UnixEpoch).TotalSeconds * (inSeconds ? 1 : 1000);
}
