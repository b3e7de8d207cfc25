namespace Halvex;

/// <summary>The dialog in which the player chooses how many units of a trade to take, and pays for them.</summary>
public class ItemBuyPlaneManager : ManagerBase
{
    public delegate void Finish();

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public EnchantPrefabInfo ItemIcon;
    public Text ItemName, ItemDesc;
    public Figure ItemAddCount;
    public Purse ItemHasCount;
    public PriceTag ItemBuyPrice;

    /// <summary>Runs once, after the player has confirmed.</summary>
    public Finish? finish;

    ExchangeOrder order;

    static ExchangeManager Exchange => Game.Menu.exchangeManager;

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    public void UpdateExchangeItemUI(int exchangeidx, int units = 1)
    {
        var row = Game.gamedata.getExchangeItemInfo(exchangeidx);
        Open(new(row, Exchange.Ledger.Left(row), units));
    }

    void Open(ExchangeOrder opened)
    {
        Show();
        var item = Game.gamedata.getAItemInfo(opened.Goods.itemid);
        order = opened;
        (ItemName.text, ItemName.color, ItemDesc.text) = (item.GetItemName(), Look.Of(item).InkColor, item.GetItemDesc());
        ItemIcon.UpdateUI(order.Goods.itemid, 0);
        ItemHasCount.Show(order._price.Item);
        ShowOrder();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "add_btn": UpdateCountUI(order._buycount + 1); break;
            case "add_btn10": UpdateCountUI(order._buycount + 10); break;
            case "cut_btn": UpdateCountUI(order._buycount - 1); break;
            case "cut_btn10": UpdateCountUI(order._buycount - 10); break;
            case "add_btnmin": UpdateCountUI(0); break;
            case "add_btnmax": UpdateCountUI(int.MaxValue); break;
            case "buyconfirm_btn": Confirm(); break;
            case "buyclose_btn": Hide(); break;
        }
    }

    void UpdateCountUI(int units)
    {
        order.Choose(units, Game.Holdings.BalanceOf(order._price.Item));
        ShowOrder();
    }

    void ShowOrder()
    {
        ItemAddCount.Show(order.Goods.itemcount);
        ItemBuyPrice.Show(order._price);
    }

    void Confirm()
    {
        Hide();
        if (order._buycount > 0 && !Game.alertManager.Refuses(Game.Holdings.Pay(order._price)))
            Deliver();

        var once = finish;
        finish = null;
        once?.Invoke();
    }

    void Deliver()
    {
        var (goods, idx) = (order.Goods, order.exchangeItemInfo.idx);
        Game.Items.AddItem(goods.itemid, goods.itemcount);
        Game.alertManager.ShowAitemListDesc(goods.itemid, goods.itemcount);
        if (idx != 0)
            Exchange.UpdatePlayerExchangeId(new() { exchangeidx = idx, exchangenum = Exchange.GetPlayerExchangeInfo(idx).exchangenum + order._buycount });
    }

    // Nothing in the game calls this.
    /// <summary>Sells a plain item for silver, at the price in its own row.</summary>
    public void UpdateUI(int itemid, int buycount) =>
        Open(new(new() { neednum = Game.gamedata.getItemInfo(itemid).price, echangeitemid = itemid, echangenum = 1 }, int.MaxValue, buycount));
}
