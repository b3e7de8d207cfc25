namespace Halvex;

/// <summary>The market street, with a sign before each of its houses.</summary>
public class CityHub : ManagerBase
{
    const int WeaponShop = 0, ItemShop = 1;

    static readonly string[] names = ["武器店", "道具店"];

    // Bound by name from the document in assets/scenes.
    public Door[] btns;
    public Image[] npcs;
    public ShopManager shopManager;

    /// <summary>A notice that was read in passing counts as seen, and pays nothing.</summary>
    public void Init() => Game.adRewards[AdType.Notice] = static () => { };

    public override void Show()
    {
        base.Show();
        shopManager.Hide();
    }

    protected override void OnCreate() => btns.Select(door => door.sceneObject).OnClick(OnButtonClick);

    void OnButtonClick(SceneObject widget) => Door.Pass(level: 0, Behind(widget.name));

    /// <summary>What a sign leads to.</summary>
    Action? Behind(string sign) => sign switch
    {
        "warehouse_btn" => Game.mainCityManager.wareHouseManager.Show,
        "equip_btn" => () => OpenShop(ShopManager.ItemType.Equip, WeaponShop),
        "item_btn" => () => OpenShop(ShopManager.ItemType.Item, ItemShop),
        "world_btn" => () => Game.alertManager.ShowContent("守门的军士拦住去路：\n“市集的门只进不出。要闯天下，请回府从关卡出发。”"),
        "play_btn" => Game.mainCityManager.mainCityGamePlayerManager.Show,
        "reward_btn" => ReadNotice,
        "rank_btn" => Game.mainCityManager.cDKManager.Show,
        "exit_btn" => Hide,
        _ => null,
    };

    void OpenShop(ShopManager.ItemType kind, int shop)
    {
        shopManager.itemType = kind;
        shopManager.sethelpid(shop + 1);
        shopManager.Open();
        (shopManager.Npc.sprite, shopManager.Name.text) = (npcs[shop].sprite, names[shop]);
    }

    static void ReadNotice()
    {
        Game.adType = AdType.Notice;
        Game.mainCityManager.OpenAd();
    }
}
