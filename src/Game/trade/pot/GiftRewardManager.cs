namespace Halvex;

/// <summary>The panel of the gift pot: it shows what has gathered, and opens the pot for an advertisement.</summary>
public class GiftRewardManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Text DescText;
    public Figure CountText, amount;
    public Bar level;
    public EnchantPrefabInfo item;

    public readonly GiftPot Pot = new(Game.Holdings);

    int _rewardid;  // whose words stand over the pot

    public PlayerGiftRewardInfo playerGiftRewardInfo => Pot.playerGiftRewardInfo;

    static RedDot GuideTip => Game.Menu.Dot("gift_btn");

    LimitRewardInfo ShownRow => Game.gamedata.getLimitRewardInfo(_rewardid);

    public void Init()
    {
        Pot.LoadPlayerGiftRewardInfo();
        Game.gamedata.LimitRewardEarned += AddReward;
        Game.adRewards[AdType.GiftReward] = LimitAdReward;
        GuideTip.Ask(() => Pot.CanOpen);
        Game.Menu.Dot("more_btn").Ask(() => Pot.CanOpen);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        item.DescribeOnClick();
    }

    /// <summary>Shows the pot, or tells why there is nothing to open.</summary>
    public override void Show()
    {
        if (!Pot.HasOpeningLeft)
            Game.alertManager.ShowAlertType(RtAlertInfo.LimitRewardADLimit);
        else if (Game.admode == 0)
            Game.alertManager.ShowAlertType(RtAlertInfo.PotWithoutAds);
        else if (Pot.Diamonds == 0)
            Game.alertManager.ShowAlertType(RtAlertInfo.PotEmpty);
        else
        {
            // The oldest gift has no need to call any more.
            Pot.UpdateShowType(Pot.playeropenlist.FirstOrDefault());
            ShowUpdateUI(GiftPot.Row);
        }
    }

    /// <summary>On the way back to the menu: a gift that is new opens the panel, as soon as nothing else is open.</summary>
    public void CheckTip() => Game.Menu.visitors.Add(Visit);

    public void Visit()
    {
        if (Pot.Caller != 0)
            ShowUpdateUI(Pot.Caller);
    }

    /// <summary>Announces a gift by its row of the table "limitreward".</summary>
    public void AddReward(int rewardid) => Pot.Announce(Game.gamedata.getLimitRewardInfo(rewardid));

    public void LimitAdReward()
    {
        Hide();
        if (Pot.Empty() is > 0 and var diamonds)
            Game.Menu.Present([new(ItemConfig.jwewlid, diamonds)]);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "reward_btn" when ShownRow.count == 0 && Pot.playeropenlist.Contains(_rewardid): LimitAdReward(); break;
            case "reward_btn": Game.Menu.shopManager.OpenAd(AdType.GiftReward); break;
            case "close_btn": Hide(); break;
        }
    }

    void ShowUpdateUI(int rewardid)
    {
        if (!Pot.CanOpen)
            return;
        base.Show();
        Pot.UpdateShowType(_rewardid = rewardid);

        var words = Game.gamedata.getLimitRewardDescInfo(ShownRow.descid);
        DescText.text = string.Format(words.basedesc, string.Format(ChineseConfig.TextColor[words.quality], GiftPot.Percent(Pot.Diamonds)));
        CountText.Show(playerGiftRewardInfo.openlimit, playerGiftRewardInfo.openlimitmax);
        amount.Show(Pot.Diamonds, GiftPot.Brim);
        level.value = (float)Pot.Diamonds / GiftPot.Brim;
        item.UpdateUI(ItemConfig.jwewlid, Pot.Diamonds);
    }

    // Nothing in the game calls these.

    int _rewardidx;

    public void AddRewardCount(int itemcount) => Pot.Pour(itemcount);

    /// <summary>Grants the goods that the shown gift's row names, and gives them.</summary>
    public List<PlayerItemInfo> GetLimitRewardList()
    {
        Game.Menu.AddAitem(ShownRow.Goods);
        return ShownRow.Goods;
    }

    public void LeftBtn() => Leaf(-1);
    public void NextBtn() => Leaf(1);

    void Leaf(int by)
    {
        var gifts = Pot.playeropenlist;
        if (gifts.Count == 0)
            Hide();
        else
            ShowUpdateUI(gifts[_rewardidx = (_rewardidx + by + gifts.Count) % gifts.Count]);
    }
}
