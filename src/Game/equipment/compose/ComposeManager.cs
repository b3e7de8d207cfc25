/*
 * Runs the furnace room: it lists what can go into the fire, keeps the player's picks and has
 * Furnace do the work. Enter sets composeType, and Relist then rebuilds listequipids and empties
 * the selection. Whatever changes the picks or the page ends in UpdateSelectEquip, which redraws
 * the cells and the bench. The action button goes through AskAndAct, which may warn first, to Act;
 * after a success Act melts the chosen pieces and calls Relist, as the old list no longer holds.
 */
namespace Halvex;

/// <summary>The furnace room with its three modes, and the list from which the player picks what goes into the fire.</summary>
public class ComposeManager : ManagerBase
{
    const int selectmax = 9999, FurnaceLevel = 5, FinestQuality = 4;

    /// <summary>
    /// Indexed by ComposeType. The dropdown gets all but the first, so its index 0 is Sublimation
    /// and 1 is Elevation.
    /// </summary>
    static readonly string[] Titles = ["锤锻", "炼器", "炼丹"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, ItemPlanes;
    public SceneObject SelectConent, AutoPlane, AutoQualities, ComposeOut;
    public Text TitleName, ActionName, ChangeName, EquipLimitCount, ListName, empty, AutoText;
    public ComposeBench bench;
    public Button action;
    public Dropdown ComposeDropdown;
    public EnchantPrefabInfo[] cells;
    public Pager pager;
    public Toggle[] Autoselect;     // from the finest quality down
    public ComposeTip TipPlane;

    /// <summary>
    /// In elevation the order counts too: the plan goes through the ids in turn, and the earlier
    /// ones get the silver first.
    /// </summary>
    readonly List<int> selectequipidlist = [];  // the indexes of pieces, or in elevation the ids of items
    List<AItem> listequipids = [];
    ComposeType composeType;

    static Furnace Furnace => new(Game.Holdings);
    static EquipStore Store => Game.Collections.Equipment;

    bool Elevates => composeType == ComposeType.Elevation;

    // Nothing lies in the furnace, though there is something to lay in. Sublimation takes its iron by itself.
    bool IsLeftEmpty => selectequipidlist.Count == 0 && composeType switch
    {
        ComposeType.Decompose => bench.Iron == 0 && (listequipids.Count > 0 || Game.Holdings.BalanceOf(ItemConfig.ForgeMaterial) > 0),
        ComposeType.Elevation => listequipids.Count > 0,
        _ => false,
    };

    /// <summary>
    /// The scan keeps the instance made here, along with the Holdings of this moment; the level
    /// itself is read at each call.
    /// </summary>
    public void Init() => Game.Menu.activityManager.AddScan(Furnace.ReportLevel);

    public override void Show()
    {
        base.Show();
        AutoPlane.active = false;
        TipPlane.Hide();
        Enter(ComposeType.Decompose);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        pager.Init(UpdateSelectEquip);
        (ComposeDropdown.options, ComposeDropdown.onValueChanged) = ([.. Titles[1..]], DropdownSelect);
        foreach (var cell in cells)
            cell.Select.OnClick(_ => OnSelectEquipClick(cell));
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "sublimation_btn": AskAndAct(); break;
            case "change_btn" when composeType != ComposeType.Decompose: Enter(ComposeType.Decompose); break;
            case "change_btn": Door.Pass(FurnaceLevel, () => Enter(ComposeType.Sublimation)); break;
            case "clear_btn": Select([]); break;
            case "auto_btn": AutoPlane.active = true; break;
            case "cancel_btn": AutoPlane.active = false; break;
            case "confirm_btn": AutoSelect(); break;
            case "tips_btn": TipPlane.Open(composeType, Titles[(int)composeType]); break;
            case "close_btn": Hide(); break;
        }
    }

    void DropdownSelect(int idx) => Enter(ComposeType.Sublimation + idx);

    void Enter(ComposeType mode)
    {
        composeType = mode;
        // Set without notice, because a notice would call DropdownSelect and through it Enter
        // again.
        ComposeDropdown.SetWithoutNotify(Elevates ? 1 : 0);
        Relist();
    }

    /// <summary>
    /// The field is cleared before Select, whose redraw lets the bench read the iron again. The
    /// selection has to go with the old list: its keys change meaning between pieces and items, and
    /// melted pieces are gone.
    /// </summary>
    void Relist()
    {
        listequipids = Elevates ? Game.Items.ChoiceElevationList() : Store.ChoiceEquipList(EquipPartType.All, showplayerequip: false);
        pager.Page = 0;
        bench.Clear();
        UpdateComposePlaneUI();
        Select([]);
    }

    void UpdateComposePlaneUI()
    {
        TitleName.text = ActionName.text = Titles[(int)composeType];
        ComposeDropdown.sceneObject.active = composeType != ComposeType.Decompose;
        ChangeName.text = ComposeDropdown.sceneObject.active ? "去锤锻" : "去炼器";
        // Only sublimation has an end: at the top level its button goes dead.
        action.interactable = composeType != ComposeType.Sublimation || Furnace.Level < Furnace.TopLevel;
        UpdateItemPlaneUI();
        AutoQualities.active = !Elevates;
        (ListName.text, empty.text, AutoText.text) = Elevates
            ? ("选择要进阶的符与魂", "没有可进阶的附魔符或莫邪之魂。\n市集的道具店有售。", "所有的符与魂都将立刻进阶，\n材料和银币够多少就炼多少。")
            : ("选中的闲置装备一并熔成百炼铁", "没有闲置的装备。\n换下的、武器店买来的，都列在这里。", "普通与精良的闲置装备都选上，\n下过功夫的除外。还要选上：");
        Furnace.ReportLevel();
    }

    void UpdateItemPlaneUI() => ItemPlanes.ShowOnly(Elevates ? [2, 3] : [0, 1]);

    void UpdateEquipCountValue() => EquipLimitCount.text = $"{selectequipidlist.Count}/{selectmax}";

    /// <summary>
    /// The list is cleared before keys is walked, so a lazy query over selectequipidlist itself
    /// would come out empty. The callers pass an empty list or a query over listequipids.
    /// </summary>
    void Select(IEnumerable<int> keys)
    {
        selectequipidlist.Clear();
        selectequipidlist.AddRange(keys.Take(selectmax));
        UpdateSelectEquip();
    }

    /// <summary>
    /// Also called by the pager. Picks survive the turning of a page, since they are kept as keys
    /// and not in the cells.
    /// </summary>
    void UpdateSelectEquip()
    {
        UpdateEquipCountValue();
        (SelectConent.active, empty.sceneObject.active) = (listequipids.Count > 0, listequipids.Count == 0);
        cells.Fill(pager.PageOf(listequipids), (cell, entry) =>
        {
            cell.UpdateEquipUI(entry);
            cell.ShowSelect(selectequipidlist);
        });
        bench.Show(composeType, selectequipidlist);
    }

    void OnSelectEquipClick(EnchantPrefabInfo cell)
    {
        var key = Elevates ? cell.Itemid : cell.EquipIndexid;
        // Remove returns true when the key was chosen, and the click ends there as a deselection.
        // Otherwise the key is added, unless the selection is full.
        if (!selectequipidlist.Remove(key) && selectequipidlist.Count < selectmax)
            selectequipidlist.Add(key);
        UpdateSelectEquip();
    }

    // What has work in it is kept for later, and melts only when the player picks it himself.
    void AutoSelect()
    {
        AutoPlane.active = false;
        // Autoselect starts at quality 4: that one reads toggle 0, quality 3 reads toggle 1. A
        // quality without a toggle yields null and is not wanted. In elevation this is never
        // called, as the keys there are item ids and not pieces.
        bool Wanted(AItem entry) => !PieceDescription.HasWorkInIt(Store.GetPlayerEquip(entry.Key)) &&
            (entry.GetItemQuality() <= PieceDescription.FinestPlain || Autoselect.ElementAtOrDefault(FinestQuality - entry.GetItemQuality()) is { isOn: true });
        Select(listequipids.Where(entry => Elevates || Wanted(entry)).Select(entry => entry.Key));
        // Elevation starts at once, without passing through AskAndAct.
        if (Elevates)
            Act();
    }

    void AskAndAct()
    {
        // One warning at most: forged pieces come before the iron. More iron than is held gets no
        // question, since Furnace refuses it in Act.
        var forged = Elevates ? 0 : selectequipidlist.Select(Store.GetPlayerEquip).Count(PieceDescription.IsForged);
        if (forged > 0)
            Game.alertManager.ShowWarning($"选中的装备有{forged}件名贵或下过功夫，仍要熔掉吗？", "等级、星级与附魔都不退还。", Act);
        else if (composeType == ComposeType.Decompose && bench.Iron > 0 && bench.Iron <= Game.Holdings.BalanceOf(ItemConfig.ForgeMaterial))
            Game.alertManager.ShowWarning($"把{bench.Iron}块百炼铁打回原料？", "打散了，就不能再拿去炼器和重铸。", Act);
        else if (IsLeftEmpty)
            Game.alertManager.ShowContent($"炉里还空着。先{(Elevates ? "选几样符或魂" : "放几块铁，或选几件闲置装备")}。");
        else
            Act();
    }

    // The chosen pieces go into the fire only when it has been lit. Without iron to hammer they just melt.
    void Act()
    {
        // Tuples are evaluated from left to right, so the gains are worked out before the
        // materials are taken; a plan made afterwards would count only what is left. The first
        // case skips Furnace, which refuses less than 1 iron.
        var (gains, refusal) = composeType switch
        {
            ComposeType.Decompose when selectequipidlist.Count > 0 && bench.Iron == 0 => ([], null),
            ComposeType.Decompose => (Furnace.YieldOf(bench.Iron), Furnace.DecomposeEquiplist(bench.Iron)),
            ComposeType.Sublimation => ([], Furnace.SublimationEquiplist()),
            _ => (Furnace.Plan(selectequipidlist).Gain, Furnace.ElevationItemlist(selectequipidlist)),
        };
        // A refusal leaves here before Melt, so the chosen pieces and the selection stay as they
        // were.
        if (Game.alertManager.Refuses(refusal))
            return;

        if (!Elevates && selectequipidlist.Count > 0)
            gains.Add(new(ItemConfig.ForgeMaterial, Furnace.Melt(selectequipidlist)));
        // Comes after Melt, so that the new list lacks the melted pieces, and before Celebrate,
        // which takes the freshly drawn progress as the end of its sweep.
        Relist();
        ComposeOut.Bump();
        if (composeType == ComposeType.Sublimation)
            bench.Celebrate();
        Game.alertManager.ShowAitemListDesc(gains);
    }
}

public static partial class HalvexStruct
{
    /// <summary>The modes of the furnace room.</summary>
    public enum ComposeType { Decompose, Sublimation, Elevation }
}
