namespace Halvex;

/// <summary>The smithy: one piece on the anvil, and a tab for each of the smith's four jobs.</summary>
public class ForgeManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject close, smith, flash;
    public Tabs tabs;
    public ForgeStrongThenManager strongthenmanager;
    public ForgeBreakManager breakmanager;
    public ForgeEnchantManager enchantmanager;
    public ForgeSelectManager selectManager;
    public EquipEffectManager equip;
    public PieceView head;
    public ItemPicker picker;
    public TipBook book;
    public EnchantPlaneManager enchantPlaneManager;

    int equipidx;
    ForgeTab shown;

    ForgeTab[] Plane => field ??= [strongthenmanager, breakmanager, enchantmanager, selectManager];

    public bool forgestatus => sceneObject.active;

    /// <summary>The piece on the anvil, as the store has it now.</summary>
    public EquipInfo Piece => Game.Collections.Equipment.GetPlayerEquip(equipidx);

    public override void Show()
    {
        base.Show();
        picker.Hide();
        book.Hide();
        enchantPlaneManager.Hide();
        ShowTab(strongthenmanager);
    }

    /// <summary>The screen below shows what the piece has become.</summary>
    public override void Hide()
    {
        if (!forgestatus)
            return;
        base.Hide();
        if (Piece.equipplayerid != 0)
            Game.Heroes.Rate(Piece.equipplayerid);
        Game.Menu.heroManager.Refresh();
        Game.Menu.equipManager.Refresh();
    }

    public void UpdateSelect(EquipTemplate item)
    {
        equipidx = item.GetEquipIdx();
        UpdateUI();
    }

    /// <summary>Puts an owned piece on the anvil of the open forge, and turns to enchanting.</summary>
    public void UpdateSelect(int equipindex)
    {
        if (!Game.Collections.Equipment.CheckEquipIdx(equipindex))
            return;
        equipidx = equipindex;
        if (forgestatus)
            ShowTab(enchantmanager);
    }

    public void UpdateUI()
    {
        if (!forgestatus || Game.Collections.Equipment.GetPlayerEquipAItem(equipidx) is not { } piece)
            return;
        equip.UpdateUIInfo(piece, hideplayer: false);
        head.Show(Piece);
        Plane[tabs.Index].UpdateUI();
    }

    /// <summary>The smith has finished a job: he strikes, the piece flares, and the tab shows it anew.</summary>
    public void Strike(string sound)
    {
        UpdateUI();
        World.Audio.Play(sound);
        equip.sceneObject.Bump();
        smith.KillTweens();
        smith.rotation = 12;
        smith.TurnTo(0, 0.35f).Eased(Ease.Overshoot).InRealTime();
        flash.KillTweens();
        flash.alpha = 1;
        flash.FadeTo(0, 0.9f).InRealTime();
    }

    protected override void OnCreate()
    {
        close.OnClick(_ => shown.Leave(Hide));
        tabs.Init(() => TurnTo(Plane[tabs.Index]));
        foreach (var tab in Plane)
            tab.Init(this);
        enchantPlaneManager.Init(this);
    }

    void TurnTo(ForgeTab tab)
    {
        tabs.Index = Array.IndexOf(Plane, shown);
        shown.Leave(() => ShowTab(tab));
    }

    void ShowTab(ForgeTab tab)
    {
        shown = tab;
        HideAll();
        tabs.Index = Array.IndexOf(Plane, tab);
        tab.Show();
        UpdateUI();
    }

    void HideAll() => Array.ForEach(Plane, tab => tab.Hide());
}
