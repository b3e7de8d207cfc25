namespace Halvex;

/// <summary>The screen of the leader's talent cards: his slots, his collection, and the draw.</summary>
public class LeaderSkillManager : ManagerBase
{
    const int Guide = 7;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, locks;
    public SceneObject Content, TipPlane;
    public EnchantPrefabInfo[] SelectCards;
    public Text SkillDesc;
    public Figure ItemCountText, DiamondText;
    public LeaderDescSkillManager leaderDescSkillManager;
    public TalentDrawManager drawResult;

    public readonly TalentTrainer Trainer = new(Game.Holdings);

    readonly List<PlayerCardManager> selectherolistprefab = [];

    public RedDot Tips => Game.Menu.Dot("talent_btn");

    static TalentStore Talents => Game.Collections.Talents;

    public void Init()
    {
        leaderDescSkillManager.Init(this);
        drawResult.Init();
        btns.OnClick(OnButtonClick);
        foreach (var slot in SelectCards)
            slot.Select.OnClick(_ => OnCardClick(slot));
        Game.adRewards[AdType.UnlockArrowCardIdx] = AddCardUnlock;
        Tips.Ask(Trainer.AnyCanRise);
        Tips.Ask(() => Game.Items.GetPlayerItemCount(ItemConfig.TalentTicket) > 0);
    }

    public override void Show()
    {
        base.Show();
        Trainer.Welcome();
        Refresh();
        Game.Menu.guideManager.SetGuideStep(Guide);
    }

    public void AddCardUnlock()
    {
        Talents.AddCardUnlock();
        World.Audio.Play("star-up");
        Refresh();
    }

    public void AddArrowAcitiveCard(int cardid)
    {
        if (Talents.Equip(cardid) is { } refusal)
            Game.alertManager.ShowAlertType(refusal);
        Refresh();
    }

    public void RemoveArrowAcitiveCard(int cardid)
    {
        Talents.Unload(cardid);
        Refresh();
    }

    public void LevelUpArrowAcitiveCard(int cardid)
    {
        if (Trainer.LevelUp(cardid))
            leaderDescSkillManager.Celebrate();
        else if (Trainer.HasPiecesToRise(cardid))
            Game.alertManager.ShowAlertType(RtAlertInfo.NoJewel);
        Game.Menu.mainUIPlayerInfo.UpdateUI();
        Refresh();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "lottery1_btn": LotteryCard(1); break;
            case "lottery10_btn": LotteryCard(10); break;
            case "tips_btn": TipPlane.active = true; break;
            case "tipsclose_btn": TipPlane.active = false; break;
            case "close_btn": Hide(); break;
        }
    }

    void OnCardClick(EnchantPrefabInfo slot)
    {
        if (slot.Cardid != 0)
        {
            ShowCard(slot.Cardid);
        }
        else if (Talents.playercardunlocknum < TalentStore.playercardmax)
        {
            Game.alertManager.ShowConfirmContent("是否观看广告开启天赋位", aside: "本城没有广告，确定即开。");
            Game.alertManager.confirm = OpenCardAd;
        }
    }

    static void OpenCardAd() => Game.Menu.shopManager.OpenAd(AdType.UnlockArrowCardIdx);

    void ShowCard(int cardid) => leaderDescSkillManager.UpdateUI(Talents.getPlayerArrowSkillCardInfo(cardid));

    void LotteryCard(int count)
    {
        if (Trainer.Draw(count) is { } drawn)
            drawResult.UpdateArrowUIPostion(drawn);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.NoTalentTicket);
        Refresh();
    }

    void Refresh()
    {
        SkillDesc.text = $"当前装备天赋{Talents.playerequipcardlist.Count}/{Talents.playercardunlocknum}";
        ItemCountText.Show(Game.Items.GetPlayerItemCount(ItemConfig.TalentTicket));
        DiamondText.Show(Game.Role.diamond);
        UpdateSkillCardList();
        UpdateActiviSkillCardList();
    }

    void UpdateSkillCardList()
    {
        foreach (var (index, row) in Game.gamedata.getArrowSkillCardInfoList().Index())
        {
            var cell = selectherolistprefab.ElementAtOrDefault(index) ?? AddCell();
            cell.UpdateArrowSkillCardInfoUI(Talents.getPlayerArrowSkillCardInfo(row.id));
            cell.UpdatePlayerSelect(Talents.CheckEquip(row.id));
        }
    }

    PlayerCardManager AddCell()
    {
        var cell = Documents.Create<PlayerCardManager>("Prefab/PlayerCardInfo", Content);
        cell.sceneObject.OnClick(_ => ShowCard(cell.SkillId));
        selectherolistprefab.Add(cell);
        return cell;
    }

    // The first closed slot offers itself; those after it are locked.
    void UpdateActiviSkillCardList()
    {
        foreach (var (index, slot) in SelectCards.Index())
        {
            slot.UpdateArrowSKillUI(Talents.getPlayerArrowSkillCardInfo(Talents.playerequipcardlist.ElementAtOrDefault(index)));
            slot.sceneObject.active = index <= Talents.playercardunlocknum;
            locks[index].active = !slot.sceneObject.active;
            if (index == Talents.playercardunlocknum)
                slot.ShowAddTip();
        }
    }
}
