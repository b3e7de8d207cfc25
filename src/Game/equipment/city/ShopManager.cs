namespace Halvex;

/// <summary>The item shop or the weapon shop: eight offers, drawn anew for a few coins. Nothing of it is saved.</summary>
public class ShopManager : ManagerBase
{
    public enum ItemType { Item, Equip }

    /// <summary>Of any piece. It must stay above what the finest one melts and smelts into.</summary>
    public const int PiecePrice = 8000;

    const int ItemPool = 1001, EquipPool = 2001, InSilver = 1, InGold = 2;

    static readonly Price RefreshPrice = Price.Silver(10);
    static readonly string[] remain = ["当前银币剩余{0}", "当前金币剩余{0}"];
    static readonly string[] equipdesc = ["生命值+{0}", "攻击+{0}", "防御+{0}", "技能伤害+{0}", "技能防御+{0}"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject OfferPlane, HelpPlane, ArrivalPlane, prefabpostion, empty;
    public Image Npc;
    public Text Name, speech, help, OfferName, OfferDesc;
    public Text[] labels;
    public ItemPrefabManager[] listitem;
    public EnchantPrefabInfo offer;
    public PriceTag refreshPrice, offerPrice;
    public ItemDetail arrival;
    public TipManager tips;

    public ItemType itemType;

    int _selectidx;     // the place of the chosen offer, from 1
    int helpid = 1;

    ItemPrefabManager Chosen => listitem[_selectidx - 1];
    Price pricre => Chosen.ItemPrice.Price;

    int Pool => itemType == ItemType.Item ? ItemPool : EquipPool;

    /// <summary>What an offer costs; no item for one that is not for sale.</summary>
    public static Price PriceOf(int itemid, ItemType kind) =>
        kind == ItemType.Equip ? Price.Silver(PiecePrice) : MoneyType(Game.gamedata.getItemInfo(itemid));

    /// <summary>A line for each stat that the equipment has.</summary>
    public static string GetEquipInfo(EquipInfo equipinfo)
    {
        var (stats, _) = PieceDescription.StatsOf(equipinfo);
        int[] values = [stats.Hp, stats.Atk, stats.Def, stats.Intell, stats.Res];
        return string.Concat(values.Zip(equipdesc, (value, format) => value == 0 ? "" : string.Format(format, value) + "\n"));
    }

    public void sethelpid(int id) => helpid = id;

    /// <summary>The shelves are bare until the first refresh.</summary>
    public void Open()
    {
        Show();
        OfferPlane.active = HelpPlane.active = ArrivalPlane.active = false;
        tips.Hide();
        speech.text = itemType == ItemType.Equip ? "盔甲兵刃，一口价。\n出炉是什么，看手气。" : "香烛符匣，样样都有。\n客官随便看。";
        refreshPrice.Show(RefreshPrice);
        getRandom([]);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        foreach (var (index, cell) in listitem.Index())
        {
            cell.selectidx = index + 1;
            cell.sceneObject.OnClick(_ => OnClick(cell));
        }
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "refresh_btn" when Pay(RefreshPrice): getRandom(Game.mainCityManager.Lottery(Pool)); break;
            case "buy_btn": Buy(); break;
            case "cancel_btn": OfferPlane.active = false; break;
            case "help_btn": (HelpPlane.active, help.text) = (true, Game.gamedata.getHelpInfo(helpid).desc); break;
            case "close_btn": HelpPlane.active = ArrivalPlane.active = false; break;
            case "back_btn": Hide(); break;
        }
    }

    void getRandom(List<int> ids)
    {
        for (var place = 0; place < ids.Count; place++)
        {
            var other = Chance.Rules.Range(0, ids.Count);
            (ids[place], ids[other]) = (ids[other], ids[place]);
        }

        (prefabpostion.active, empty.active) = (ids.Count > 0, ids.Count == 0);
        labels.Fill(ids, (label, id) => label.text = Game.gamedata.getAItemInfo(id).GetItemName());
        listitem.Fill(ids, (cell, id) => cell.UpdateUI(id, itemType, priceshow: true, 1));
        foreach (var (index, cell) in listitem.Take(ids.Count).Index())
            cell.sceneObject.parent!.Pop(0.04f * index);   // with the name, over which its price would slide
    }

    void OnClick(ItemPrefabManager cell)
    {
        if (cell.issell || cell.ItemPrice.Price.Item == 0)
            return;
        var item = Game.gamedata.getAItemInfo(cell.itemid);
        _selectidx = cell.selectidx;
        (OfferPlane.active, OfferName.text, OfferName.color) = (true, item.GetItemName(), Look.InkOf(item.GetItemQuality()));
        OfferDesc.text = item is EquipTemplate sample
            ? $"这是样品。买下的是一件{Game.gamedata.getEnchantMaxInfo((int)sample.GetEquipPart()).name}，\n出炉是哪一款、什么品质，全看手气。"
            : item.GetItemDesc();
        offer.UpdateUI(cell.itemid, 0);
        offerPrice.Show(pricre);
    }

    void Buy()
    {
        OfferPlane.active = false;
        if (!Pay(pricre))
            return;

        if (itemType == ItemType.Item)
            Game.Items.AddItem(Chosen.itemid, 1);
        else
            ShowArrival(Game.Collections.Equipment.AddEquip(Chosen.itemid));
        UpdateSelectIdx();
        World.Audio.Play("coin");
        tips.Hide();
        tips.Set(string.Format(remain[pricre.Item == ItemConfig.goldid ? 1 : 0], Game.Holdings.BalanceOf(pricre.Item)));
        tips.OpenTip();
    }

    void ShowArrival(int equipindex)
    {
        ArrivalPlane.active = true;
        arrival.Show(Game.Collections.Equipment.GetPlayerEquipAItem(equipindex)!);
    }

    void UpdateSelectIdx()
    {
        Chosen.issell = true;
        Chosen.SellType();
    }

    static Price MoneyType(ItemInfo row) => row.moneytype switch
    {
        InSilver => Price.Silver(row.price),
        InGold => Price.Gold(row.price),
        _ => default,
    };

    static bool Pay(Price price)
    {
        var paid = Game.Holdings.Take(price);
        if (!paid)
            Game.alertManager.ShowAlertType(price.Item == ItemConfig.goldid ? RtAlertInfo.MarketNoGold : RtAlertInfo.MarketNoSilver);
        return paid;
    }
}
