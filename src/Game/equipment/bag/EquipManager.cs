namespace Halvex;

/// <summary>The bag: what the player holds, by kind, or his pieces, by part.</summary>
public class EquipManager : ItemBrowser
{
    // By item type, in the order of the tabs.
    static readonly string[] WhereFrom =
    [
        "还没有材料。",
        "还没有道具。\n出征、任务和市集的道具店都有。",
        "还没有残卷。\n招贤遇到已有的武将，就化作残卷。",
        "这里还没有装备。\n主公的头一套，点开他的武将牌就有；\n其余的，市集的武器店有售。",
    ];

    // Bound by name from the document in assets/scenes.
    public Text title;
    public Tabs kinds;
    public SceneObject forgeButton, callButton, useButton;
    public StageLinks roads;    // to more of the chosen fragments
    public AmountChooser SelectCountPlane;
    public EquipUseItemManager equipUseItemManager;

    public BagType bagType;

    static EquipStore Store => Game.Collections.Equipment;
    static ItemUse Use => new(Game.Holdings);

    SceneObject[] btnplanes => [kinds.sceneObject, parts.sceneObject];

    AItem.ItemType Listed => bagType == BagType.Equip ? AItem.ItemType.Equip : (AItem.ItemType)kinds.Index;

    /// <summary>Pays for what the start has melted. The menu tells of it as soon as it is free.</summary>
    public void Init()
    {
        Game.Menu.Dot("bag_btn").Ask(() => Use.CanOpenAnything || Use.CanSummonAnybody());
        Game.Menu.activityManager.AddScan(Game.Collections.Equipment.EquipAcitivtyUpdate);
        if (Store.ChangeEquip() is > 0 and var iron)
            Game.Menu.visitors.Add(() => Game.alertManager.ShowContent($"无人穿戴的凡品已经回炉，\n熔得百炼铁{iron}块。"));
    }

    public void Open(BagType mode)
    {
        bagType = mode;
        Show();
    }

    public override void Show()
    {
        base.Show();
        SelectCountPlane.Hide();
        equipUseItemManager.Hide();
        title.text = bagType == BagType.Equip ? "装备" : "背包";
        btnplanes.ShowOnly((int)bagType);
        kinds.OpenAtDot((int)AItem.ItemType.Item);
        equiptype = EquipPartType.Weapon;
        SelectList();
    }

    public override void SelectList()
    {
        empty.text = WhereFrom[(int)Listed];
        List(Entries());
    }

    /// <summary>Lists anew on the same tab and page.</summary>
    public void Refresh()
    {
        if (!sceneObject.active)
            return;
        listselect = Entries();
        UpdateSelectCount();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        kinds.Init(SelectList);
        kinds.Leaves[(int)AItem.ItemType.Stuff].sceneObject.active = Game.gamedata.stufflist.Count > 0;
        kinds.Leaves[(int)AItem.ItemType.Item].dot!.Ask(() => Use.CanOpenAnything);
        kinds.Leaves[(int)AItem.ItemType.Broken].dot!.Ask(Use.CanSummonAnybody);
        equipUseItemManager.Init(this);
    }

    protected override void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "forge_btn": OpenForge((EquipTemplate)Selected!); break;
            case "call_btn": Summon(Selected!.GetItemID()); break;
            case "use_btn": UseItem(1, showselect: false); break;
            case "close_btn": Hide(); break;
        }
    }

    protected override void ShowInfo(AItem? entry)
    {
        base.ShowInfo(entry);
        forgeButton.active = entry is EquipTemplate piece && piece.GetItemInfo().open == 1;
        callButton.active = entry != null && Use.CanSummon(entry.GetItemID());
        useButton.active = entry is ItemTemplate item && item.GetItemInfo().usetype == 1;
        roads.sceneObject.active = entry is BrokenTemplate;
        if (entry is BrokenTemplate fragment)
            roads.Show(fragment.GetItemInfo().targetid, most: callButton.active ? 2 : 3);
    }

    // What a red dot calls for comes first.
    List<AItem> Entries() => Listed == AItem.ItemType.Equip
        ? Store.ChoiceEquipList(bagType == BagType.Equip ? equiptype : EquipPartType.All, showplayerequip: true)
        : [.. EquipStore.InBagOrder(Store.ChoiceItemList(AItem.ItemValueType.All).Where(item => item.GetItemType() == Listed))
            .OrderByDescending(item => Use.CanOpen(item.GetItemID()) || Use.CanSummon(item.GetItemID()))];

    // The chosen entry stays chosen while there is any of it.
    void UpdateSelectCount() =>
        ShowInfo(listselect.Find(entry => Selected != null && entry.Key == Selected.Key) ?? pager.PageOf(listselect).FirstOrDefault());

    static void OpenForge(EquipTemplate piece)
    {
        Game.Menu.forgeManager.UpdateSelect(piece);
        Game.Menu.forgeManager.Show();
    }

    void Summon(int fragment)
    {
        if (!Game.alertManager.Refuses(Use.Summon(fragment)))
            Game.alertManager.ShowAitemListDesc(Game.gamedata.getBrokenInfo(fragment).targetid, 1);
        Refresh();
    }

    void UseItem(int count, bool showselect)
    {
        var item = Game.gamedata.getItemInfo(Selected!.GetItemID());
        var held = Game.Items.GetPlayerItemCount(item.id);
        switch (held > 0 ? (AItem.ItemValueType)item.type : AItem.ItemValueType.All)
        {
            case AItem.ItemValueType.DoubleGold or AItem.ItemValueType.DoubleExp:
                Game.alertManager.ShowAlertType(Use.Boost(item));
                break;
            case AItem.ItemValueType.EnchantBox or AItem.ItemValueType.EnchantRandomBox or AItem.ItemValueType.EquipBox:
                if (showselect || count >= held)
                    Game.alertManager.ShowAitemListDesc(Use.OpenBoxes(item, count));
                else
                    SelectCountPlane.Open(item.id, held, amount => UseItem(amount, showselect: true), proposed: held);
                break;
            case AItem.ItemValueType.EnchantSelectBox:
                equipUseItemManager.UpdateEnchantUI(item.quality, held, item.id);
                break;
            case AItem.ItemValueType.UseItemSilver or AItem.ItemValueType.UseItemGold:
                Game.alertManager.ShowAitemListDesc(item.id, Use.Redeem(item.id));
                Game.Menu.mainUIPlayerInfo.UpdateUI();
                break;
            case AItem.ItemValueType.GroupRestart:
                Game.alertManager.ShowWarning("现在就改旗易帜？", "用去一道改旗令，随即重选阵营。", () => ChangeFaction(item.id));
                break;
            default:
                Game.alertManager.ShowAlertType(RtAlertInfo.NoItem);
                break;
        }
        Refresh();
    }

    void ChangeFaction(int order)
    {
        Use.LowerFlag(order);
        Hide();
        Game.loadingManager.OpenPanel();
        Game.loadingManager.groupSelectManager.Show();
        Game.alertManager.ShowAlertType(RtAlertInfo.GroupRestartSucess);
    }
}

public static partial class HalvexStruct
{
    /// <summary>The two modes of the bag.</summary>
    public enum BagType { Item, Equip }
}
