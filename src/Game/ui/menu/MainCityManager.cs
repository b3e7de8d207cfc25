namespace Halvex;

/// <summary>The root of the game's interface: it owns the inventory, the lottery pools and the main menu.</summary>
public partial class MainCityManager : Component
{
    // Bound by name from the documents in assets/scenes.
    public MainUIManager mainUIManager;
    public CDKManager cDKManager;
    public CityHub cityHub;
    public MainCityGamePlayerManager mainCityGamePlayerManager;
    public WareHouseManager wareHouseManager;

    public readonly PlayerEquipManager playerEquipManager = new(HalvexManager.instance.Holdings);

    public RollInfoManager rollInfoManager => HalvexManager.instance.Holdings.Lottery;
    public PlayerItemManager playerItemManager => HalvexManager.instance.Holdings.Items;

    readonly KegHouse kegHouse = new(HalvexManager.instance);

    int adclick;

    public void Init()
    {
        rollInfoManager.Init();
        playerItemManager.Init();
        mainUIManager.Init();
        cityHub.Init();

        kegHouse.Init();
        var game = HalvexManager.instance;
        mainCityGamePlayerManager.Init(game.gamedata, game.gameresource.Kapai, kegHouse.Join);
    }

    /// <summary>Leads into the market street.</summary>
    public void Open() => cityHub.Show();

    /// <summary>Asks the phone for its three kinds of advertisement in turn.</summary>
    public void OpenAd()
    {
        var phone = HalvexManager.instance.phone;
        Action[] kinds = [phone.OpenSplashAD, phone.OpenFullAD, phone.OpenRewardAD];
        kinds[adclick++ % kinds.Length]();
    }
}
