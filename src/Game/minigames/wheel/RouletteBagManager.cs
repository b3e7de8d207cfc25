namespace Halvex;

/// <summary>The offers, the bag and the worn pieces of a run. One piece is selected at a time, and no longer than it stays in its place.</summary>
public class RouletteBagManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content, offerActions, bagActions, wornActions;
    public EnchantPrefabInfo[] ShopItems, EquipItems;   // the worn ones in the order of the parts
    public Text[] offerPrices;
    public Text DescText, PriceText, SellPriceText;
    public Figure GoldText;

    // 0 = none.
    int shopequipid, bagequipid, equipselectid;

    Pool<EnchantPrefabInfo> BagItems;

    static RouletteBag Bag => Game.Menu.rouletteManager.Run.Bag;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        BagItems = new(() => Selectable(Documents.Create<EnchantPrefabInfo>("enchantprefab", Content)));
        foreach (var cell in ShopItems.Concat(EquipItems))
            Selectable(cell);
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public void ShowWorn(EquipPartType part)
    {
        Show();
        Select(EquipItems[(int)part - 1]);
    }

    EnchantPrefabInfo Selectable(EnchantPrefabInfo cell)
    {
        cell.sceneObject.size = ShopItems[0].sceneObject.size;
        cell.Select.OnClick(_ => Select(cell));
        return cell;
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "buy_btn": MoveIntoBag(Bag.Buy(shopequipid)); break;
            case "unload_btn": MoveIntoBag(Bag.TakeOff(equipselectid)); break;
            case "equip_btn": Bag.Wear(bagequipid); Refresh(); break;
            case "sell_btn": Bag.Sell(bagequipid); Refresh(); break;
            case "refresh_btn": Bag.RefreshShop(); Show(); break;
            case "close_btn": Hide(); Game.Menu.rouletteManager.UpdateEquipItem(); break;
        }
    }

    void MoveIntoBag(RtAlertInfo? refusal)
    {
        if (Game.alertManager.Refuses(refusal))
            return;
        Refresh();
        Select(BagItems.All[Bag.listbag.Count - 1]);
    }

    void Select(EnchantPrefabInfo cell)
    {
        if (cell.Itemid != 0)
            Mark(cell);
    }

    void Mark(EnchantPrefabInfo? chosen)
    {
        foreach (var cell in ShopItems.Concat(BagItems.All).Concat(EquipItems))
            cell.ShowSelect(cell == chosen);
        int Among(IEnumerable<EnchantPrefabInfo> cells) => chosen != null && cells.Contains(chosen) ? chosen.Itemid : 0;
        (shopequipid, bagequipid, equipselectid) = (Among(ShopItems), Among(BagItems.All), Among(EquipItems));
        (offerActions.active, bagActions.active, wornActions.active) = (shopequipid != 0, bagequipid != 0, equipselectid != 0);

        var piece = Game.gamedata.getRouleteEquipInfo(chosen?.Itemid ?? 0);
        DescText.text = chosen != null ? $"{piece.name}:{piece.desc}" : "点一件看看。穿在身上才管用。";
        (PriceText.text, SellPriceText.text) = ($"买下 {piece.price}", $"卖掉 {piece.sell}");
    }

    void Refresh()
    {
        UpdateShopGoldUI();
        UpdateShopItem();
        UpdateSelectItem();
        UpdateEquipItem();
        Mark(null);
        Game.Menu.rouletteManager.Refresh();
    }

    void UpdateShopGoldUI() => GoldText.Show(Bag.roulettegold);

    void UpdateShopItem()
    {
        foreach (var (place, cell) in ShopItems.Index())
        {
            var offer = Game.gamedata.getRouleteEquipInfo(Bag.listshop.ElementAtOrDefault(place));
            cell.UpdateRouletteEquipUI(offer.id);
            offerPrices[place].text = offer.id != 0 ? $"{offer.price}钱" : "";
            offerPrices[place].color = Palette.Get(offer.price > Bag.roulettegold ? "cinnabar" : "ink");
        }
    }

    void UpdateSelectItem()
    {
        List<int> cells = [.. Bag.listbag, .. new int[Math.Max(0, RouletteBag.Cells - Bag.listbag.Count)]];
        BagItems.Fill(cells, (cell, piece) => cell.UpdateRouletteEquipUI(piece));
    }

    void UpdateEquipItem()
    {
        foreach (var (place, cell) in EquipItems.Index())
            cell.UpdateRouletteEquipUI(Bag.WornOn((EquipPartType)(place + 1)));
    }
}
