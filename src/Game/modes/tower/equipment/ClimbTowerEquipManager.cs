using Piece = Halvex.HalvexStruct.PlayerClimbTowerEquipInfo;

namespace Halvex;

/// <summary>The tower's equipment: a slot of the team, one of its five pieces, and one kind of work on that piece.</summary>
public partial class ClimbTowerEquipManager : ManagerBase
{
    public enum CloseType { ToTower, ToMenu }

    const float AutoPeriod = 0.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, HeroSelect;
    public EnchantPrefabInfo[] Heros;
    public ClimbTowerEquipPrefab[] Equips;
    public ClimbTowerEquipPrefab SelectEquip;
    public Tabs BtnSelect;
    public RedDot[] heroTips;
    public SceneObject tipTick, flash;
    public Text autoLabel;
    public ClimbTowerLevelUpManager climbTowerLevelUpManager;

    CloseType closetype;
    int selectequipidx, selectuuid;

    static TowerEquipStore Store => Game.Collections.TowerEquipment;
    static TowerSmith Smith => new(Game.gamedata);
    static TowerTips Tips => Game.Menu.climbTowerManager.EquipTips;

    ClimbEquipType climbEquipType => TowerSmith.Works[BtnSelect.Index];
    Piece Selected => Store.GetPlayerClimbTowerEquip(selectuuid);
    IEnumerable<RedDot?> LevelUpTips => BtnSelect.Dots;

    /// <summary>Tells each of the activities' goals how many pieces have reached its level.</summary>
    public static void UpdateClimbEquipActivity()
    {
        for (var work = ActivityFinishType.Strength; work <= ActivityFinishType.Awake; work++)
            Game.Holdings.Report(work, goal => Store.CountAt(goal.star, work));
    }

    public void Open(CloseType closing)
    {
        Show();
        closetype = closing;
        (BtnSelect.Index, AwakeDescPlane.active, tipTick.active) = (0, false, Store.ShowsTips);
        climbTowerLevelUpManager.Hide();
        UpdateHeroIcon();
        OnHeroClick(0);
        UpdateSelectEquipPlaneInfo();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        BtnSelect.Init(() =>
        {
            StopAutoStrength();
            UpdateSelectEquipPlaneInfo();
        });
        foreach (var (slot, head) in Heros.Index())
        {
            head.Select.OnClick(_ => OnHeroClick(slot));
            heroTips[slot].Ask(() => Tips.AnyIn(slot));
        }
        foreach (var widget in Equips)
        {
            widget.sceneObject.OnClick(_ => OnEquipClick(widget.EquipUUID));
            widget.Tip?.Ask(() => Tips[widget.EquipUUID].alltip > 0);
        }
        foreach (var (dot, work) in LevelUpTips.Zip(TowerSmith.Works))
            dot?.Ask(() => Tips[selectuuid].TipOf(work) > 0);
        foreach (var cost in NeedItems)
            cost.cell.Select.OnClick(_ => cost.Describe());
    }

    protected override void OnHidden() => StopAutoStrength();

    static TowerOffer OfferFor(Piece piece, ClimbEquipType work) => Smith.OfferFor(piece, work, Game.Role.level);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "strengthlevelup_btn" or "makelevelup_btn" or "refinelevelup_btn" or "inscriptionlevelup_btn" or "awakelevelup_btn":
                Take(OfferFor(Selected, climbEquipType));
                break;
            case "refinelevelauto_btn": Take(Smith.RefineEquip(Selected, Game.Holdings.BalanceOf(Smith.RefineRow(Selected).itemid))); break;
            case "strengthlevelupauto_btn" when IsPending(AutoStrengthEquip): StopAutoStrength(); break;
            case "strengthlevelupauto_btn": StartAutoStrength(); break;
            case "tipopen_btn": OpenTips(!Store.ShowsTips); break;
            case "mastertip_btn": climbTowerLevelUpManager.UpdateUI(selectequipidx, ClimbEquipType.Strength); break;
            case "awaketips_btn": ShowAwakenings(); break;
            case "bgclose_btn": AwakeDescPlane.active = false; break;
            case "fight_btn": Game.Menu.climbTowerManager.FightFloor(); break;
            case "close_btn" when closetype == CloseType.ToMenu: Game.Menu.climbTowerManager.Hide(); break;
            case "close_btn": Hide(); break;
        }
    }

    void OnHeroClick(int slot)
    {
        selectequipidx = slot;
        HeroSelect.ShowOnly(slot);
        OnEquipClick(Store.PieceOf(slot, EquipPartType.Weapon).uuid);
        UpdateEquipTip();
    }

    void OnEquipClick(int uuid)
    {
        if (uuid != selectuuid)
            StopAutoStrength();     // nobody has asked to strengthen this one
        selectuuid = uuid;
        UpdateEquipList();
        UpdateBtnTip();
    }

    void OpenTips(bool open)
    {
        tipTick.active = Store.ShowsTips = open;
        UpdateHeroTip();
        UpdateEquipTip();
        UpdateBtnTip();
    }

    // By themselves the dots follow the saved game a frame later, and the player's choice not at all.
    void UpdateHeroTip() => Array.ForEach(heroTips, static dot => dot.Refresh());

    void UpdateEquipTip() => Array.ForEach(Equips, widget => widget.Tip?.Refresh());

    void UpdateBtnTip()
    {
        foreach (var dot in LevelUpTips)
            dot?.Refresh();
    }

    /// <summary>Pays for the work and does it, or tells the player why not.</summary>
    bool Take(TowerOffer offer)
    {
        if (Game.alertManager.Refuses(offer.Gate ?? Game.Holdings.Pay(offer.Cost)))
            return false;

        if (Store.UpdatePlayerClimbTowerEquip(offer.After))
        {
            HeroSelectPlayer.RefreshPlayerList();
            climbTowerLevelUpManager.UpdateUI(selectequipidx, climbEquipType);
        }
        else if (Array.Find(Game.Menu.climbTowerManager.Progress.Team.Places, place => place.idx == selectequipidx) is { } wearer)
        {
            Game.Heroes.Rate(wearer.herouuid);
        }
        UpdateClimbEquipActivity();
        UpdateEquipList();
        Flash();
        return true;
    }

    void StartAutoStrength()
    {
        autoLabel.text = "停止";
        Repeat(AutoPeriod, AutoStrengthEquip, realTime: true);
    }

    // Nothing is spent behind the dialog of a new mastery, nor behind a popup. Once that is closed, it goes on.
    void AutoStrengthEquip()
    {
        if (!climbTowerLevelUpManager.sceneObject.active && !Game.alertManager.sceneObject.active && !Take(OfferFor(Selected, ClimbEquipType.Strength)))
            StopAutoStrength();
    }

    void StopAutoStrength()
    {
        Cancel(AutoStrengthEquip);
        autoLabel.text = "自动强化";
    }

    void Flash()
    {
        World.Audio.Play(climbEquipType is ClimbEquipType.MakeQuality or ClimbEquipType.Awake ? "star-up" : "level-up");
        SelectEquip.EquipIcon.sceneObject.Bump();
        flash.KillTweens();
        flash.alpha = 1;
        flash.FadeTo(0, 0.4f).InRealTime();
    }

    void UpdateHeroIcon()
    {
        var team = Game.Menu.climbTowerManager.getPlayerClimbTowerList();
        foreach (var (slot, head) in Heros.Index())
        {
            head.UpdateHeadUI(team.Find(hero => hero.teamidx == slot).InfoId, showskin: true);
            head.Count.text = head.Itemid == 0 ? $"{slot + 1}号位" : "";
        }
    }

    void UpdateEquipList()
    {
        foreach (var widget in Equips)
        {
            widget.UpdateUI(Store.PieceOf(selectequipidx, widget.equipPartType));
            widget.EquipSelect?.active = widget.EquipUUID == selectuuid;
        }
        UpdateSelectEquip();
    }
}
