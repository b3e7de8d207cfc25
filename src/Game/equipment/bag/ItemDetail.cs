namespace Halvex;

/// <summary>The chosen entry of the bag or the catalogue, in full.</summary>
public class ItemDetail : Component
{
    const int PiecePlane = 0, ItemPlane = 1, NothingPlane = 2;

    static readonly string[] QualityNames = ["普通", "精良", "稀有", "传说", "绝世", "无上"];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Planes;
    public EquipEffectManager selectitem;
    public PieceView piece;
    public Text ItemName, Quality, ItemDesc, ItemValueText;

    public void Show(AItem item)
    {
        ShowCard(selectitem, item);
        (ItemName.text, Quality.text) = (item.GetItemName(), QualityNames[item.GetItemQuality()]);
        ItemName.color = Quality.color = Look.InkOf(item.GetItemQuality());
        if (item is EquipTemplate template)
            UpdateSelectEquipInfo(template);
        else
            UpdateSelectItemInfo(item);
    }

    public void HideInfo()
    {
        selectitem.Hide();
        ItemName.text = Quality.text = "";
        Planes.ShowOnly(NothingPlane);
    }

    /// <summary>Equipment that nobody owns is a model, and shows itself instead of its grade.</summary>
    public static void ShowCard(EquipEffectManager card, AItem item)
    {
        if (item is EquipTemplate model && model.GetEquipIdx() == 0)
            card.UpdateModelUI(model);
        else
            card.UpdateUIInfo(item, hideplayer: false);
    }

    void UpdateSelectEquipInfo(EquipTemplate item)
    {
        Planes.ShowOnly(PiecePlane);
        piece.Show(item.GetItemInfo());
    }

    void UpdateSelectItemInfo(AItem item)
    {
        Planes.ShowOnly(ItemPlane);
        var summons = item is BrokenTemplate fragment && !HalvexManager.instance.playermanager.CheckHeroId(fragment.GetItemInfo().targetid)
            ? $"\n集齐{fragment.GetItemInfo().targetcount}页，可召唤本人。"
            : "";
        ItemDesc.text = item.GetItemDesc() + summons;
        ItemValueText.text = string.Format(ChineseConfig.PlayerInfo[14], HalvexManager.instance.Holdings.BalanceOf(item.GetItemID()));
    }
}
