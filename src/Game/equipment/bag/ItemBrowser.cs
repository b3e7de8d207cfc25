namespace Halvex;

/// <summary>What the bag and the catalogue share: tabs for the parts, pages of cards, and the chosen one in full above them.</summary>
public abstract class ItemBrowser : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, marks;
    public SceneObject places;
    public EquipEffectManager[] equipEffectManagerList;
    public Tabs parts;
    public Pager pager;
    public ItemDetail detail;
    public Text empty, total;

    protected List<AItem> listselect = [];
    protected EquipPartType equiptype = EquipPartType.Weapon;

    /// <summary>The entry whose details are shown.</summary>
    public AItem? Selected { get; private set; }

    /// <summary>Lists the equipment of <see cref="equiptype"/>.</summary>
    public abstract void SelectList();

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        pager.Init(UpdateUI);
        parts.Init(() =>
        {
            equiptype = EquipPartType.Helmet + parts.Index;
            SelectList();
        });
        foreach (var card in equipEffectManagerList)
            card.sceneObject.OnClick(_ => OnEquipClick(card));
    }

    protected abstract void OnButtonClick(SceneObject widget);

    /// <summary>Shows the first page of a new list, and its first entry in full.</summary>
    protected void List(List<AItem> entries)
    {
        listselect = entries;
        (pager.Page, parts.Index) = (0, equiptype - EquipPartType.Helmet);
        ShowInfo(entries.FirstOrDefault());
    }

    protected virtual void ShowInfo(AItem? entry)
    {
        Selected = entry;
        if (entry != null)
            detail.Show(entry);
        else
            detail.HideInfo();
        UpdateUI();
    }

    void UpdateUI()
    {
        var page = pager.PageOf(listselect);
        equipEffectManagerList.Fill(page, ItemDetail.ShowCard);
        marks.ShowOnly(page.IndexOf(Selected!));
        (places.active, empty.sceneObject.active, total.text) = (listselect.Count > 0, listselect.Count == 0, $"共{listselect.Count}件");
    }

    void OnEquipClick(EquipEffectManager card) => ShowInfo(card._aitem);
}
