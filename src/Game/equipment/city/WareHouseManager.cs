using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The warehouse, where every hero gets his gear and his levels.</summary>
public class WareHouseManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public PlayerEquipPrefabManager[] listplayerprefab;
    public Pager pager;
    public WareHouseEquipPlane EquipPlane;
    public WareHouseItemManager wareHouseItemManager;

    bool isForOne;  // the player has come for this one hero, and from his page goes back to where he was

    /// <summary>The most promising first, all rated anew.</summary>
    public static List<Hero> Ranked(Func<IEnumerable<Hero>> heroes)
    {
        HeroSelectPlayer.RefreshPlayerList();
        return [.. HeroSelectPlayer.MostPromisingFirst(heroes())];
    }

    public override void Show()
    {
        base.Show();
        EquipPlane.Hide();
        wareHouseItemManager.Hide();
        pager.Page = 0;
        isForOne = false;
        UpdateUI();
    }

    /// <summary>Straight to one hero's page.</summary>
    public void Open(int uuid)
    {
        Show();
        EquipPlane.Open(uuid);
        isForOne = true;
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        pager.Init(UpdateUI);
        foreach (var row in listplayerprefab)
            row.sceneObject.OnClick(_ => OnPlayerClick(row));
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "item_btn": wareHouseItemManager.Open(); break;
            case "itemback_btn": wareHouseItemManager.Hide(); UpdateUI(); break;
            case "equipback_btn" when isForOne: Close(); break;
            case "equipback_btn": EquipPlane.Hide(); UpdateUI(); break;
            case "back_btn": Close(); break;
        }
    }

    void Close() => Hide();

    void UpdateUI() => listplayerprefab.Fill(pager.PageOf(Ranked(Game.playermanager.GetPlayerList)), (row, hero) => row.UpdateUI(hero));

    void OnPlayerClick(PlayerEquipPrefabManager row) => EquipPlane.Open(row.uuid);
}
