namespace Halvex;

/// <summary>The heads-up display of the archery battle. It reads the battle every frame, and keeps the run's cards at work.</summary>
public class ArrowUIManager : ManagerBase
{
    const int UpgradeGuide = 47;

    // Bound by name from the document in assets/scenes.
    public ArrowSettingUIManager arrowSettingUIManager;
    public ArrowResultUIManager arrowResultUIManager;
    public ArrowRecoverUIManager arrowRecoverUIManager;
    public ArrowStoneUIManager arrowStoneUIManager;
    public SceneObject[] btns;
    public Figure ArrowAtkText, LuckText, TimeText, HpText, ManaText, LevelText;
    public Bar HpSlider, ManaSlider, LevelExpText;
    public RunShopDrawer upgrades;
    public GuideLine line;
    public ArrowSkillPrefabManager[] ArrowSkillPrefabs;
    public ArrowSpellPrefabManager[] ArrowSpellPrefabs;
    public PlayerCardManager[] ArrowRoulettSkillPrefabs = [];
    public SceneObject SpellPlane, SpellSkillContent;

    readonly CardCaster caster = new();
    Pool<ArrowSpellIconPrefabManager> spellskillprefablist;

    static AutoRotation Battle => AutoRotation.instance;

    public void Init()
    {
        arrowSettingUIManager.Init();
        arrowResultUIManager.Init();
        arrowRecoverUIManager.Init();
        btns.OnClick(OnButtonClick);
        foreach (var slot in ArrowSkillPrefabs)
            slot.sceneObject.OnClick(_ => OnSkillClick(slot));
        foreach (var cell in ArrowSpellPrefabs)
        {
            cell.sceneObject.OnClick(_ => OnSpellClick(cell));
            cell.Close_btn!.OnClick(_ => OnSpellCloseClick(cell));
        }
        spellskillprefablist = new(() => Documents.Create<ArrowSpellIconPrefabManager>("Prefab/SpellPrefab", SpellSkillContent));
    }

    /// <summary>Clears away all that is left of the last run.</summary>
    public void StartRun()
    {
        foreach (var panel in (ManagerBase[])[arrowSettingUIManager, arrowResultUIManager, arrowRecoverUIManager, arrowStoneUIManager])
            panel.Hide();
        line.Hide();
        spellskillprefablist.HideAll();
        UpdateSkillCradList();
        caster.Reset();
        upgrades.StartRun();
        Battle.arrowLottery.Hide();
        Battle.arrowStageUIManager.StartRun();
        UIInit();
    }

    public void UIInit()
    {
        upgrades.Open(UIPlaneType.Nothing);
        RefreshFightSkill();
    }

    /// <summary>After a change of the hand. A talent that went into a composed card loses its button.</summary>
    public void RefreshFightSkill()
    {
        var hand = Battle.fightSkillManager.Hand;
        caster.Refill(hand);
        foreach (var slot in ArrowSkillPrefabs)
            slot.sceneObject.active = hand.skilllist.ContainsKey(slot.ArrowInfoIdx);
    }

    public void AddArrowSkillCard(int cardid, float seconds) =>
        BadgeOf(cardid).Show(cardid, Game.gamedata.getArrowSkillCardInfo(cardid).icon, seconds);

    public void AddArrowSpellSkill(int spellid, float seconds) =>
        BadgeOf(spellid).Show(spellid, Game.gamedata.getArrowSpellCardInfo(spellid).icon, seconds);

    protected override void OnFrame()
    {
        if (!Battle.finish && !World.Clock.IsHeld && World.Device.IsPlayerAway)
            arrowSettingUIManager.Show();
        if (Game.alertManager.sceneObject.active)
            Game.alertManager.HoldClock();      // also behind an answer that comes late
        if (!Battle.finish && !World.Clock.IsHeld)
            caster.Advance(World.Clock.Delta);
        if (!World.Clock.IsHeld && upgrades.HasOffer)
            line.Say(UpgradeGuide);
        UpdateUI();
        UpdateLevelUI();
    }

    // The talents that the leader has equipped can also be cast by hand.
    void UpdateSkillCradList()
    {
        var talents = Game.Collections.Talents;
        var active = talents.playerequipcardlist.Where(card => Game.gamedata.getArrowSkillCardInfo(card).IsActive);
        foreach (var (index, slot) in ArrowSkillPrefabs.Index())
            slot.UpdateArrowSkillUI(active.ElementAtOrDefault(index));

        SpellPlane.active = talents.CheckEquip(CardRules.SpellCard);
        if (SpellPlane.active)
            Array.ForEach(ArrowSpellPrefabs, cell => cell.UpdateArrowSpellUI(CardCaster.DrawSpell()));
    }

    void UpdateUI()
    {
        ArrowAtkText.Show((long)Battle.Arrowatk);
        LuckText.Show((long)Battle.LuckValue);
        HpText.Show((long)Math.Max(0, Battle.TowerHp), of: (long)Battle.TowerHpMax);
        ManaText.Show((long)Battle.Mana, of: (long)Battle.ManaMax);
        (HpSlider.value, ManaSlider.value) = (Battle.TowerHp / Battle.TowerHpMax, Battle.Mana / Battle.ManaMax);
        TimeText.Show(AutoRotation.Speed);
    }

    void UpdateLevelUI()
    {
        LevelText.Show(Battle.ArrowLevel);
        LevelExpText.value = (float)Battle.ArrowExp / Battle.RougeExp;
    }

    // One badge for a card, however many buffs it has.
    ArrowSpellIconPrefabManager BadgeOf(int id) =>
        spellskillprefablist.All.FirstOrDefault(badge => badge.sceneObject.active && badge.ArrowInfoIdx == id) ?? spellskillprefablist.Take();

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "arrow_btn": upgrades.Toggle(UIPlaneType.Arrow); break;
            case "tower_btn": upgrades.Toggle(UIPlaneType.Tower); break;
            case "luck_btn": upgrades.Toggle(UIPlaneType.Luck); break;
            case "pause_btn": arrowSettingUIManager.Show(); break;
            case "speed_btn": SwitchSpeed(); break;
        }
    }

    static void OnSkillClick(ArrowSkillPrefabManager slot)
    {
        Log.Info($"{slot.ArrowInfoIdx}");
        slot.UseSkill();
    }

    static void OnSpellClick(ArrowSpellPrefabManager cell)
    {
        Log.Info($"{cell.ArrowInfoIdx}");
        if (cell.ArrowInfoIdx == 0 || Battle.finish)
            return;
        CardCaster.CastSpell(cell.ArrowInfoIdx);
        cell.Refresh();
    }

    static void OnSpellCloseClick(ArrowSpellPrefabManager cell)
    {
        Log.Info($"{cell.ArrowInfoIdx}");
        cell.Refresh();
    }

    static void SwitchSpeed()
    {
        if (Game.Role.viplevel <= 0)
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.VipLevelLimit);
            return;
        }
        World.Clock.Speed = HalvexGameSettingInfo.speed = AutoRotation.Speed % AutoRotation.TopSpeed + 1;
        Game.Menu.mainUIPlayerInfo.SaveSetting();
    }

    // Nothing in the game calls these.

    const int RoulettePool = 5041;

    public void RefreshLotterySkill()
    {
        foreach (var card in ArrowRoulettSkillPrefabs)
            card.UpdateArrowSkillCardInfoUI(Game.mainCityManager.LotteryItem(RoulettePool).itemid, cardlevel: 1, newcard: 0);
    }

    public void RemoveSkill(int cardid) =>
        Log.Info($"RemoveSkill{Game.gamedata.getArrowSkillCardInfo(cardid).name} {Game.Collections.Talents.getPlayerArrowSkillCardInfo(cardid).level}");
}
