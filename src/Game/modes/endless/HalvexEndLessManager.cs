namespace Halvex;

/// <summary>The panel of the endless battle: its picker, the way to its ranks, and the equipment kept for a run.</summary>
public class HalvexEndLessManager : ManageBase
{
    const string Key = "playerequipinfolist";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] Btns;  // back, the ranks, and the one that closes the treasures
    public HalvexGameEndlessProgess halvexGameEndlessProgess;
    public TreasureManager treasureManager;

    /// <summary>By <c>equipid</c>.</summary>
    public readonly OrderedDictionary<int, PlayerEquipInfo> playerEquiplist = [];

    public StrengthenInfo strengthenInfo;

    static LoadingManager Title => HalvexManager.instance.loadingManager;

    public void Init()
    {
        LoadEquipList();
        InitEndless();
    }

    public override void Show()
    {
        base.Show();
        treasureManager.Hide();
        EquipBtnShow();
        halvexGameEndlessProgess.Show();
    }

    public void onClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Title.OpenPanel(); break;
            case "ranklist": Title.rankListManager.Show(); break;
            case "open": treasureManager.Show(); EquipBtnHide(); break;
            case "closeequip_btn": treasureManager.Hide(); EquipBtnShow(); break;
        }
    }

    public void InitEndless() => strengthenInfo = default;

    protected override void OnCreate() => Btns.OnClick(onClick);

    void EquipBtnShow() => Btns.ShowOnly(0, 1);

    void EquipBtnHide() => Btns.ShowOnly(2);

    void LoadEquipList()
    {
        playerEquiplist.Clear();
        foreach (var piece in World.Preferences.GetDocument<PlayerEquipList>(Key)?.list ?? [])
            playerEquiplist.TryAdd(piece.equipid, piece);
        SaveEquipList();
    }

    void SaveEquipList() => World.Preferences.SetDocument(Key, new PlayerEquipList { list = [.. playerEquiplist.Values] });

    // Nothing in the game calls this.
    /// <summary>Only a piece that is on the list already is stored.</summary>
    public void AddEquip(int equipid)
    {
        if (playerEquiplist.ContainsKey(equipid))
            SaveEquipList();
    }
}
