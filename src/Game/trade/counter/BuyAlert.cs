namespace Halvex;

/// <summary>The last question before the player pays: what he gets, what it costs, and what he has.</summary>
public class BuyAlert : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Text AlertPlaneNmae, AlertPlaneDesc;
    public Grid shelf;
    public EnchantPrefabInfo[] cells;
    public SceneObject bill;
    public PriceTag cost;

    Action confirmed;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        cells.DescribeOnClick();
    }

    public void Ask(string name, string description, Price price, List<PlayerItemInfo> goods, Action buy)
    {
        Show();
        (AlertPlaneNmae.text, AlertPlaneDesc.text) = (name, description);
        confirmed = buy;
        (shelf.sceneObject.active, bill.active) = (goods.Count > 0, price.Amount > 0);
        cells.Fill(goods, (cell, item) => cell.UpdateUI(item.itemid, item.itemcount));
        cost.Show(price);
    }

    void OnButtonClick(SceneObject widget)
    {
        Hide();
        if (widget.name == "buyconfirm_btn")
            confirmed();
    }
}
