namespace Halvex;

/// <summary>Lists what is in the shop's packs that go with the activities.</summary>
public class ActivityPanel : Component
{
    const int FirstPack = 101;

    // Bound by name from the document in assets/scenes.
    public Text[] names;
    public SceneObject[] shelves;

    bool filled;

    protected override void OnShown()
    {
        if (filled)
            return;
        filled = true;
        var game = HalvexManager.instance;
        foreach (var (place, shelf) in shelves.Index())
        {
            names[place].text = game.gamedata.getShopInfo(FirstPack + place).name;
            foreach (var gift in game.Menu.shopManager.getGiftItemList(FirstPack + place))
            {
                var cell = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", shelf);
                cell.ShowReward(gift);
                cell.ShowName();
            }
        }
    }
}
