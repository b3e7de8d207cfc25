namespace Halvex;

/// <summary>A selection box: the thirteen scrolls of its quality, of which the player takes one kind.</summary>
public class EquipUseItemManager : ManagerBase
{
    const int FirstScroll = 30016;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject ItemPlane, EnchantPlane, EnchantConfirmPlane;
    public EnchantPrefabInfo[] Enchanttem;
    public EnchantPrefabInfo GetItem, GetIEnchanttem;
    public Text title, Name, Desc, RewardName;

    EquipManager bag;
    int itemid, useitemid;

    int itmecount => Game.Items.GetPlayerItemCount(useitemid);

    public void Init(EquipManager owner) => bag = owner;

    public void UpdateEnchantUI(int quality, int count, int useitemid)
    {
        Show();
        this.useitemid = useitemid;
        title.text = "挑一道符";
        (EnchantPlane.active, EnchantConfirmPlane.active, ItemPlane.active) = (true, false, false);
        foreach (var (index, cell) in Enchanttem.Index())
        {
            cell.UpdateUI(FirstScroll + Enchanttem.Length * quality + index, count);
            cell.ShowName();
        }
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        GetItem.Select.OnClick(_ => OnSelectClick());
        foreach (var cell in Enchanttem)
            cell.Select.OnClick(_ => OnEnchantSelectClick(cell));
    }

    void OnEnchantSelectClick(EnchantPrefabInfo cell)
    {
        var scroll = Game.gamedata.getItemInfo(itemid = cell.Itemid);
        EnchantConfirmPlane.active = true;
        GetIEnchanttem.UpdateUI(itemid, 0);
        Name.text = RewardName.text = scroll.name;
        Desc.text = $"{scroll.desc}\n{new EnchantSet(Game.gamedata.getEnchantDescInfo(scroll.value), 0).Effects}";
    }

    void OnSelectClick() => Game.alertManager.ShowAitemDesc(itemid, 1);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "enchantconfirm_btn" when itmecount > 1: bag.SelectCountPlane.Open(itemid, itmecount, SelectItemUI); break;
            case "enchantconfirm_btn": UpdateItemUI(); break;
            case "enchantselect_btn": EnchantConfirmPlane.active = false; break;
            case "usebg": Hide(); break;
        }
    }

    void UpdateItemUI()
    {
        if (!Take(1))
            return;
        (EnchantPlane.active, EnchantConfirmPlane.active, ItemPlane.active) = (false, false, true);
        title.text = "到手了";
        GetItem.UpdateUI(itemid, 1);
        GetItem.sceneObject.Pop();
        World.Audio.Play("reward");
    }

    void SelectItemUI(int count)
    {
        if (!Take(count))
            return;
        Hide();
        Game.alertManager.ShowAitemListDesc(itemid, count);
    }

    bool Take(int count)
    {
        var taken = new ItemUse(Game.Holdings).Choose(useitemid, itemid, count);
        if (!taken)
            Game.alertManager.ShowAlertType(RtAlertInfo.NoItem);
        bag.Refresh();
        return taken;
    }
}
