namespace Halvex;

/// <summary>One trade of the exchange: this much of that, for so much of the other.</summary>
public class ExchangePrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Text NameText, DescText, LimitText;
    public EnchantPrefabInfo NeedItemIcon;
    public EnchantPrefabInfo[] Rewards;
    public PriceTag NeedItemCountText;
    public SceneObject rewardbtn;

    public int _exchangeidx;

    protected override void OnCreate()
    {
        NeedItemIcon.DescribeOnClick(needed: true);
        rewardbtn.OnClick(_ => HalvexManager.instance.Menu.exchangeManager.OnExchangeClick(_exchangeidx));
    }

    public void UpdateUI(int exchangeidx)
    {
        var game = HalvexManager.instance;
        var row = game.gamedata.getExchangeItemInfo(_exchangeidx = exchangeidx);
        var price = ExchangeOrder.UnitPrice(row);
        (NameText.text, DescText.text) = (row.name, row.desc);
        LimitText.text = row.limit >= 1 ? $"{game.Menu.exchangeManager.GetPlayerExchangeInfo(exchangeidx).exchangenum}/{row.limit}" : "";
        NeedItemIcon.UpdateUI(price.Item, price.Amount);
        NeedItemCountText.Show(price);
        Rewards.ShowRewards([new(row.echangeitemid, row.echangenum)]);
    }
}
