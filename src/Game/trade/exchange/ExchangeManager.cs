namespace Halvex;

/// <summary>The exchange: a list of trades, each of which opens the buy dialog.</summary>
public class ExchangeManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Scroll view;
    public SceneObject Postion, empty;

    public readonly ExchangeLedger Ledger = new(Game.gamedata);

    Pool<ExchangePrefabManager> listselect;

    public void Init()
    {
        Ledger.Load();
        Game.Menu.Dot("exchange_btn").Ask(ChcekTip);
    }

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        listselect = new(() => Documents.Create<ExchangePrefabManager>("Prefab/ExchangePrefab", Postion));
    }

    public override void Show()
    {
        base.Show();
        view.offset = Vector2.Zero;
        UpdateSelectItem();
    }

    /// <summary>Whether any trade can still be made.</summary>
    public bool ChcekTip() => Ledger.Open.Any();

    public PlayerExchangeInfo GetPlayerExchangeInfo(int idx) => Ledger.GetPlayerExchangeInfo(idx);

    public void UpdatePlayerExchangeId(PlayerExchangeInfo record)
    {
        Ledger.Put(record);
        if (sceneObject.visible)
            UpdateSelectItem();
    }

    public void OnExchangeClick(int exchangeidx)
    {
        if (Ledger.Left(Game.gamedata.getExchangeItemInfo(exchangeidx)) == 0)
        {
            Game.alertManager.ShowAlertType(RtAlertInfo.BuyLimit);
            return;
        }
        Game.Menu.itemBuyPlaneManager.finish = null;
        Game.Menu.itemBuyPlaneManager.UpdateExchangeItemUI(exchangeidx);
    }

    void UpdateSelectItem()
    {
        List<int> trades = [.. Ledger.Open.Select(row => row.idx).OrderDescending()];
        listselect.Fill(trades, (row, idx) => row.UpdateUI(idx));
        empty.active = trades.Count == 0;
    }
}
