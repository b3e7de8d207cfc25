namespace Halvex;

/// <summary>Strengthening: iron and silver raise a piece's level. The smith picks the iron himself.</summary>
public class ForgeStrongThenManager : ForgeTab
{
    const string NoIron = "还没有铁料。\n关卡、任务和商城都能得到。";

    // Bound by name from the document in assets/scenes.
    public PieceComparison comparison;
    public CostCell[] materials;
    public Text PriceText;
    public PriceTag price;

    StrengtheningPlan? plan;

    public override void UpdateUI() => UpdateSelectItemUI(select: false);

    protected override void OnCreate()
    {
        base.OnCreate();
        materials.Select(material => material.cell.Select).OnClick(_ => OnSelectAddClick());
    }

    protected override void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "fastadd_btn": UpdateSelectItemUI(select: true); break;
            case "strengthen_btn": Strengthen(); break;
        }
    }

    void UpdateSelectItemUI(bool select)
    {
        var piece = forge.Piece;
        plan = select && Smith.Levels.Plan(piece) is { needitemlist.Count: > 0 } possible ? possible : null;
        comparison.Show(piece, AdviceOn(piece, asked: select));
        AllowWork(!Smith.Levels.IsFull(piece));
        foreach (var (index, cell) in materials.Index())
        {
            var material = plan?.needitemlist.ElementAtOrDefault(index) ?? default;
            cell.Show(new(material.itemid, material.itemcount));
            if (plan == null)
                cell.cell.ShowAddTip();
        }

        price.sceneObject.active = plan != null;
        PriceText.text = plan != null ? string.Format(ChineseConfig.ForgePriceInfo[0], plan.Silver) : "";
        if (plan == null)
            return;
        if (plan.Change.Count > 0)
            PriceText.text += "，余料退还";
        price.Show(Price.Silver(plan.Silver));
        comparison.Preview(plan.Result);
    }

    static string AdviceOn(EquipInfo piece, bool asked)
    {
        if (Smith.Levels.IsFull(piece))
            return piece.star < Breaking.TopStar ? "已经练满。\n突破之后才能再练。" : "已经练到极致。";
        return asked ? NoIron : "放入铁料，\n看看能练到几级。";
    }

    void OnSelectAddClick()
    {
        UpdateSelectItemUI(select: true);
        ShowSelectPlane();
    }

    // The picker only shows the stock.
    void ShowSelectPlane() => forge.picker.Open("铁料", Game.Collections.Equipment.ChoiceItemList(AItem.ItemValueType.BrokenEXP), NoIron);

    // While nothing lies there, the first press only lays the iron in.
    void Strengthen()
    {
        if (plan == null)
        {
            UpdateSelectItemUI(select: true);
            if (plan != null)
                return;
        }

        var before = forge.Piece;
        if (Game.alertManager.Refuses(Smith.Strengthen(plan ?? Smith.Levels.Plan(before))))
            return;
        forge.Strike("level-up");
        comparison.RunUp(before, forge.Piece);
    }
}
