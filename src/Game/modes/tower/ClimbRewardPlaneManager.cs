/*
 * Draws the tower's idle income from Progress and leads the player to claim it or to take the
 * quick reward. UpdateUI sets the rates and hands UpdateTime to the countdown; UpdateTime
 * refreshes goods, claim button and price along with the clock, and OnFrame runs it again when the
 * save changes. The quick reward takes two steps, OpenAlert for the offer and QuickReward for the
 * confirmation, and both ask QuickRefusal first.
 */
namespace Halvex;

/// <summary>What the tower earns while the player is away, and the quick reward that buys two hours of it.</summary>
public class ClimbRewardPlaneManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject ValueDescPlane, notYet, quick, NullDescText, AlertPlane;
    public Button claim;
    public Countdown TimeText;
    public EnchantPrefabInfo[] items;
    public Image[] rateIcons;
    public Text[] ValueDescText;
    public Text TitleText, DescText, left;
    public PriceTag quickPrice, price;
    public RedDot claimTip, quickTip;

    SaveWatch save;

    static ClimbTowerManager Tower => Game.Menu.climbTowerManager;
    static TowerProgress Progress => Tower.Progress;

    /// <summary>
    /// Null means that the quick reward may be taken.
    /// </summary>
    static RtAlertInfo? QuickRefusal => Progress.CheckClimbQuickReward(Game.admode != 0) ? null : RtAlertInfo.PlayeClimbEquipRewardLimit;

    /// <summary>Before the first floor is won, there is no income to show.</summary>
    public void UpdateUI()
    {
        (ValueDescPlane.active, notYet.active, quick.active) = (Progress.Cleared > 0, Progress.Cleared == 0, Progress.HasQuickRewards);
        var row = Progress.Rates;
        // Icons and texts are both filled from this one array, so its order pairs them; an amount
        // of 30 reads "+30/5分".
        Price[] rates = [Price.Silver(row.minslilver), new(ItemConfig.CloudStone, row.minitem1), new(ItemConfig.StarIron, row.minitem2)];
        rateIcons.Fill(rates, (icon, rate) => icon.sprite = rate.Icon);
        ValueDescText.Fill(rates, (text, rate) => text.text = $"+{rate.Amount}/5分");
        TimeText.Run(UpdateTime);
    }

    public void HideAlert() => AlertPlane.active = false;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        claimTip.Ask(() => Progress.IsHarvestRipe);
        quickTip.Ask(() => Progress.IsQuickRewardFree);
    }

    protected override void OnFrame()
    {
        if (save.HasChanged())
            TimeText.Run(UpdateTime);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "reward_btn": Tower.GetClimbTimeReward(); break;
            case "quick_btn": OpenAlert(); break;
            // QuickReward closes the alert first, so a second tap on confirm does nothing.
            case "confirm_btn" when AlertPlane.active: QuickReward(); break;
            case "close_btn": HideAlert(); break;
        }
    }

    string UpdateTime()
    {
        UpdateRewardUI();
        return "挂机时间：" + Util.GetClimbTowerRemain(Progress.IdleSeconds);
    }

    // The rare sand comes last, and is a surprise.
    void UpdateRewardUI()
    {
        var gathered = Progress.Gathered;
        // Only the view leaves the sand out. The line below counts all that was gathered, so with
        // sand alone the row is empty and the claim still open.
        items.ShowRewards(gathered.FindAll(reward => reward.itemid != ItemConfig.MoonSand));
        (NullDescText.active, claim.interactable) = (gathered.Count == 0, gathered.Count > 0);
        ShowPrice(quickPrice);
    }

    static void ShowPrice(PriceTag tag)
    {
        tag.Show(Progress.QuickPrice);
        // The tag hides when the amount is 0 as well as when the reward is refused.
        tag.sceneObject.active = tag.Price.Amount > 0 && QuickRefusal == null;
    }

    void OpenAlert()
    {
        if (Game.alertManager.Refuses(QuickRefusal))
            return;
        var (offer, saved) = (Progress.QuickOffer, Progress.Saved);
        AlertPlane.active = true;
        TitleText.text = offer.name;
        // One advertisement seen of three adds "1/3" to the description.
        DescText.text = offer.desc + (offer.pricetype == TowerProgress.ForAdvertisements ? $"{saved.quickadcount}/{offer.count}" : "");
        left.text = $"今日已领{saved.quickcount}次";
        ShowPrice(price);
    }

    void QuickReward()
    {
        HideAlert();
        // Asked again because the progress may have changed while the alert stood open.
        if (Game.alertManager.Refuses(QuickRefusal))
            return;
        // An offer for advertisements only opens one here. Otherwise payment comes first, and a
        // refused payment ends the matter without a reward.
        if (Progress.QuickOffer.pricetype == TowerProgress.ForAdvertisements)
            Game.Menu.shopManager.OpenAd(AdType.ClimbTowerQuickReward);
        else if (!Game.alertManager.Refuses(Game.Holdings.Pay(Progress.QuickPrice)))
            Tower.GetClimbQuickReward();
    }
}
