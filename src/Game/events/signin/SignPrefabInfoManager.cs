namespace Halvex;

/// <summary>One day of the sign-in calendar.</summary>
public class SignPrefabInfoManager : Component
{
    const int DayFormat = 3;    // a row of ChineseConfig.Baseinfo

    // Bound by name from the document in assets/scenes.
    public SceneObject Select, Double, due, slot;
    public Text DayText;

    EnchantPrefabInfo item;

    public void UpdateUI(SignInfo row, bool signed, bool isDue)
    {
        (Select.active, Double.active, due.active) = (signed, row.ifDouble != 0, isDue);
        DayText.text = string.Format(ChineseConfig.Baseinfo[DayFormat], row.day);
        item.ShowReward(new(row.itemid, signed ? 0 : row.itemnum));
        item.sceneObject.alpha = signed ? 0.45f : 1;
    }

    // Written into the document, the cell would fill this class's Select in place of its own.
    protected override void OnCreate()
    {
        item = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", slot);
        item.sceneObject.size = slot.size;
    }
}
