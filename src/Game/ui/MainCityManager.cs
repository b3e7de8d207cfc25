namespace Halvex;

/// <summary>The root of the game's interface: it owns the inventory, the lottery pools and the main menu.</summary>
public partial class MainCityManager : Component
{
    public MainUIManager mainUIManager;

    public readonly RollInfoManager rollInfoManager = new(HalvexManager.instance);
    public readonly PlayerItemManager playerItemManager = new(HalvexManager.instance);
    public readonly PlayerEquipManager playerEquipManager = new(HalvexManager.instance);

    public void Init()
    {
        rollInfoManager.Init();
        playerItemManager.Init();
        mainUIManager.Init();
    }
}
