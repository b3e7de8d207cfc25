namespace Halvex;

/// <summary>Enchanting: a piece's lines and set, and the scroll that the next draw will burn.</summary>
public class ForgeEnchantManager : ForgeTab
{
    const int NoScroll = 14, FirstScroll = 30016;     // a row of ChineseConfig.EnchantInfo, and the plainest scroll of the first set

    // A set's place here is the icon of its scrolls.
    static readonly string[] Filters = ["全部", "烈日", "流星", "魔术", "满月", "怒涛", "轻风", "时钟", "钢铁", "荆棘", "大树", "顽石", "寒冰", "水晶"];

    // Bound by name from the document in assets/scenes.
    public PieceView lines;
    public EquipSelectInfoManager set;
    public CostCell scroll;
    public Text ScrollName, ScrollSet, PriceText, noSet;
    public PriceTag price;

    int Chosen => scroll.cell.Itemid;

    public override void Show()
    {
        base.Show();
        UpdateSelectItemUI(0);
    }

    public override void UpdateUI()
    {
        lines.Show(forge.Piece);
        set.UpdateUI(forge.Piece);
        noSet.sceneObject.active = !set.EnchentDesc.sceneObject.active;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        scroll.cell.Select.OnClick(_ => ShowSelectEnchant());
    }

    protected override void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "enchantselect_btn": ShowSelectEnchant(); break;
            case "tips_btn": UpdateSelectTipUI(); break;
            case "enchant_btn" or "enchanthigh_btn" when Game.Holdings.BalanceOf(Chosen) == 0: ShowSelectEnchant(); break;
            case "enchant_btn": forge.enchantPlaneManager.UpdateUI(Chosen); break;
            case "enchanthigh_btn": forge.enchantPlaneManager.UpdateHighEquipEnchant(Chosen); break;
        }
    }

    void ShowSelectEnchant()
    {
        List<AItem> getitems = [.. Game.Collections.Equipment.ChoiceItemList(AItem.ItemValueType.Enchant).OrderByDescending(scroll => scroll.GetItemQuality())];
        forge.picker.Open("附魔符", getitems, "还没有这种附魔符。\n附魔匣里开得出，市集的道具店有售。", OnSelectEnchantClick);
        forge.picker.Filter(Filters, (item, select) => select == 0 || Game.gamedata.getItemInfo(item.GetItemID()).icon == $"{select}");
    }

    void OnSelectEnchantClick(AItem chosen) => UpdateSelectItemUI(chosen.GetItemID());

    void UpdateSelectItemUI(int itemid)
    {
        scroll.Show(new(itemid, 1));
        price.sceneObject.active = itemid != 0;
        if (itemid == 0)
        {
            scroll.cell.ShowAddTip();
            (ScrollName.text, ScrollName.color) = (ChineseConfig.EnchantInfo[NoScroll], Palette.Get("ink-soft"));
            (ScrollSet.text, PriceText.text) = ("一道符抽出至多三条词缀，\n并让装备归入它的套装。", "");
            return;
        }

        var row = Game.gamedata.getItemInfo(itemid);
        var enchantprice = EnchantDraw.PriceOf(Game.gamedata, row.quality);
        (ScrollName.text, ScrollName.color) = (row.name, Look.InkOf(row.quality));
        ScrollSet.text = new EnchantSet(Game.gamedata.getEnchantDescInfo(row.value), 0).Effects;
        PriceText.text = string.Format(ChineseConfig.ForgePriceInfo[2], enchantprice);
        price.Show(Price.Silver(enchantprice));
    }

    void UpdateSelectTipUI() => forge.book.Open("套装图谱",
    [
        .. from id in Game.gamedata.getEnchantDescListIdInfo()
           let whole = new EnchantSet(Game.gamedata.getEnchantDescInfo(id), EnchantSet.Whole)
           select new TipPage(Look.Of(Game.gamedata.getAItemInfo(FirstScroll + id - 1)) with { Name = whole.Name, Quality = 1 }, whole.Text),
    ]);
}
