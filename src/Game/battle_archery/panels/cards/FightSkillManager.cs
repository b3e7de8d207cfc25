namespace Halvex;

/// <summary>The choice of a card at every new level of a run, and the keeper of the cards that were taken.</summary>
public class FightSkillManager : BattlePanel
{
    const int MostRefreshes = 3, RefreshPrice = 20, AllPerRun = 3, AllPerRunOfNobles = 5, Guide = 2;
    const float HealedShare = 0.3f, DealtSeconds = 0.5f, LeaveSeconds = 0.6f;

    // Bound by name from the document in assets/scenes.
    public OfferedCard[] PlayerCardManagers;
    public CardHandView handView;
    public SceneObject Refreshbtns, Allbtns, heading, table, pause;
    public Text ArrowRefreshText, ArrowRefreshCountText;
    public PriceTag ArrowRefreshPriceText;
    public Figure level, AllCountText;
    public GuideLine line;

    public readonly CardHand Hand = new(Game.gamedata);

    /// <summary>Refreshes that are left; every new level gives one back.</summary>
    public int Refreshcount { get; private set; }

    /// <summary>How often he may still take all cards in this run.</summary>
    public int Allcount;

    /// <summary>A choice is open, or waits for the boss wheel.</summary>
    public bool select;

    readonly Sequence dealing = new(), leaving = new();

    public OrderedDictionary<int, PlayerArrowSkillCardInfo> skilllist => Hand.skilllist;
    public OrderedDictionary<int, PlayerArrowSkillCardInfo> passivelist => Hand.passivelist;

    static TalentStore Talents => Game.Collections.Talents;
    static bool RefreshIsFree => Battle.FightSkillFreshCount > 0;

    CardDealer Dealer => new(Game.gamedata, Hand, (pool, excluded) => Game.mainCityManager.LotteryItemLimit(pool, excluded).itemid);

    public void Init()
    {
        foreach (var slot in PlayerCardManagers)
            slot.sceneObject.OnClick(_ => OnSelectClick(slot));
        Refreshbtns.OnClick(_ => OnRefreshClick());
        Allbtns.OnClick(_ => OnAllClick());
        pause.OnClick(_ => Pause());
        Game.adRewards[AdType.RouletteAll] = OnAllClickReward;
    }

    /// <summary>A run begins with the talents that the leader has equipped.</summary>
    public void UpdateFightCardList()
    {
        Hand.Begin(Talents.playerequipcardlist.Select(Talents.getPlayerArrowSkillCardInfo));
        (Refreshcount, Allcount) = (MostRefreshes, Game.Role.viplevel > 0 ? AllPerRunOfNobles : AllPerRun);
        Close();
    }

    public void GainRefresh() => Refreshcount = Math.Min(MostRefreshes, Refreshcount + 1);

    public PlayerArrowSkillCardInfo getPlayerArrowSkillCardInfo(int cardid) => skilllist.GetValueOrDefault(cardid);

    public PlayerArrowSkillCardInfo getPlayerArrowPassiveCardInfo(int cardid) => passivelist.GetValueOrDefault(cardid);

    public List<PlayerItemInfo> getBossLottery() => Dealer.BossPrizes().ConvertAll(card => new PlayerItemInfo(card, 0));

    /// <summary>Deals a new choice. A hand that can't grow any more is healed instead.</summary>
    public void Refresh()
    {
        select = true;
        if (Battle.arrowLottery.sceneObject.active)
            return;

        if (Dealer.Offer() is [_, ..] offer)
        {
            Deal(offer);
            return;
        }
        Close();
        Battle.Recover(HealedShare);
        Log.Info("Recover");
    }

    public void AddCardInfo(int cardid, int cardlevel)
    {
        Hand.Take(cardid, cardlevel);
        Battle.arrowUIManager.RefreshFightSkill();
        Battle.UpdatePassiveData();
        Battle.UpdateJianzhenPos();
    }

    public void OnAllClickReward()
    {
        Allcount--;
        Take(PlayerCardManagers);
    }

    /// <summary>Ends the choice, with or without a card.</summary>
    public void Close()
    {
        select = false;
        Hide();
    }

    void Deal(List<int> offer)
    {
        World.Audio.Play(sceneObject.active ? "page-turn" : "level-up");
        Show();
        sceneObject.Get<Hush>().Begin();
        dealing.Finish();
        (table.alpha, pause.active) = (1, false);
        dealing.Pop(heading, 0);
        PlayerCardManagers.Fill(offer, (slot, card) =>
        {
            var offered = Hand.LevelOnOffer(card, Talents.getPlayerArrowSkillCardInfo(card).level);
            slot.Show(Game.gamedata.getArrowSkillCardInfo(card), offered, isNew: Hand.LevelOf(card) == 0);
            slot.Deal(dealing, offer.IndexOf(card), offer.Count);
        });

        level.Show(Battle.ArrowLevel);
        handView.UpdateCardUI(Hand);
        UpdateRefreshUI();
        Explain();
    }

    // The first time, there are no cards to list yet, and a line has their place.
    void Explain()
    {
        line.Hide();
        if (line.Say(Guide))
            dealing.Pop(line.sceneObject, DealtSeconds);
        handView.sceneObject.active = !line.sceneObject.active;
    }

    void OnSelectClick(OfferedCard slot)
    {
        if (leaving.Finish())
            return;
        Log.Info($"{slot.SkillId}");
        Take(slot);
    }

    // Time runs on when they have reached the hero. A further tap has it at once.
    void Take(params OfferedCard[] taken)
    {
        var hero = taken[0].sceneObject.parent!.ToLocal(Battle.Player.sceneObject.worldPosition);
        foreach (var slot in PlayerCardManagers.Where(slot => slot.sceneObject.visible))
        {
            if (taken.Contains(slot))
                AddCardInfo(slot.SkillId, slot.SkillLevel);

            // Of all at once, a full hand leaves some.
            if (taken.Contains(slot) && Hand.LevelOf(slot.SkillId) > 0)
                slot.FlyTo(hero, leaving);
            else
                slot.Drop(leaving);
        }
        pause.active = true;
        World.Audio.Play("card-pick");
        leaving.Add(table, 0, LeaveSeconds, share => table.alpha = 1 - share).Then(Leave);
    }

    void Leave()
    {
        Close();
        Battle.arrowUIManager.UIInit();
    }

    void Pause()
    {
        leaving.Finish();
        Battle.arrowUIManager.arrowSettingUIManager.Show();
    }

    void OnAllClick()
    {
        if (!leaving.Finish())
            Game.Menu.shopManager.OpenAd(AdType.RouletteAll);
    }

    void OnRefreshClick()
    {
        if (leaving.Finish())
            return;
        if (RefreshIsFree)
        {
            Battle.FightSkillFreshCount--;
        }
        else if (!Game.Role.ConsumeDiamond(RefreshPrice))
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.NoJewel);
            return;
        }
        Refreshcount--;
        Refresh();
    }

    void UpdateRefreshUI()
    {
        AllCountText.Show(Allcount);
        Allbtns.Get<Button>().interactable = Allcount > 0;
        Refreshbtns.active = Game.Role.viplevel > 0 && Refreshcount > 0 && (RefreshIsFree || Game.Role.CheckDiamond(RefreshPrice));
        ArrowRefreshText.text = RefreshIsFree ? "免费刷新 " : "刷新 ";
        ArrowRefreshPriceText.Show(Price.Diamonds(RefreshIsFree ? 0 : RefreshPrice));
        ArrowRefreshCountText.text = RefreshIsFree ? "" : $"{Refreshcount}/{MostRefreshes} ";
    }
}
