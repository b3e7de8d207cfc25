namespace Halvex;

/// <summary>A window full of items, of which a tap takes one.</summary>
public class ItemPicker : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject places;
    public Text title, empty;
    public Scroll view;
    public Grid SelectConent;
    public Dropdown EnchantDropdown;

    Pool<EnchantPrefabInfo> listselect;
    List<AItem> offered = [];
    Action<AItem>? picked;

    /// <param name="heading">The window's title.</param>
    /// <param name="items">What is offered.</param>
    /// <param name="whereFrom">Stands in their place when there are none.</param>
    /// <param name="chosen">Is told of the one that was tapped, after the window has closed.</param>
    public void Open(string heading, List<AItem> items, string whereFrom, Action<AItem>? chosen = null)
    {
        Show();
        (title.text, empty.text) = (heading, whereFrom);
        (offered, picked) = (items, chosen);
        EnchantDropdown.sceneObject.active = false;
        UpdateSelectItem(items);
    }

    /// <summary>Lets the player narrow the list. It begins with the first option, which should admit everything.</summary>
    public void Filter(string[] options, Func<AItem, int, bool> admits)
    {
        (EnchantDropdown.sceneObject.active, EnchantDropdown.options) = (true, [.. options]);
        EnchantDropdown.SetWithoutNotify(0);
        EnchantDropdown.onValueChanged = select => UpdateSelectItem(offered.FindAll(item => admits(item, select)));
    }

    protected override void OnCreate()
    {
        btns.OnClick(_ => Hide());
        listselect = new(() => Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", SelectConent.sceneObject));
    }

    void UpdateSelectItem(List<AItem> items)
    {
        (empty.sceneObject.active, view.offset) = (items.Count == 0, Vector2.Zero);
        places.ShowBehind(items.Count);
        listselect.Fill(items, (cell, item) =>
        {
            cell.UpdateEquipUI(item);
            cell.ShowName();
            cell.Select.OnClick(_ => OnSelectItemClick(item));
        });
    }

    void OnSelectItemClick(AItem item)
    {
        Hide();
        picked?.Invoke(item);
    }
}
