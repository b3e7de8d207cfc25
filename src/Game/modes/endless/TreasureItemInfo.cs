namespace Halvex;

/// <summary>A piece of equipment among the endless battle's treasures.</summary>
public class TreasureItemInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon;

    public int _itemid;

    // Nothing in the game calls these.

    public void UpdateUI(int equipid)
    {
        _itemid = equipid;
        RefreshUI();
    }

    public void RefreshUI()
    {
        var look = Look.Of(HalvexManager.instance.gamedata.getEquipItemInfo(_itemid));
        (Icon.sprite, sceneObject.Get<Image>().sprite) = (look.Picture, look.Slot);
    }
}
