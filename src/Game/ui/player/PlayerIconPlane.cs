namespace Halvex;

/// <summary>Offers the faces of the player's heroes as the player's portrait.</summary>
public class PlayerIconPlane : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Content, places;

    Pool<EnchantPrefabInfo> listselect;

    static MainUIPlayerInfo Bar => Game.Menu.mainUIPlayerInfo;

    public void Init()
    {
        btns.OnClick(_ => Hide());
        listselect = new(MakeCell);
    }

    public override void Show()
    {
        base.Show();
        UpdateIconItem(Game.playermanager.GetPlayerIconList());
    }

    void UpdateIconItem(List<int> listplayericons)
    {
        listselect.Fill(listplayericons, (cell, icon) => cell.UpdateHeadUI(icon, showskin: false));
        places.ShowBehind(listplayericons.Count);
        MarkChosen();
    }

    EnchantPrefabInfo MakeCell()
    {
        var cell = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", Content);
        cell.Select.OnClick(_ => OnPlayerIconClick(cell));
        return cell;
    }

    void OnPlayerIconClick(EnchantPrefabInfo cell)
    {
        Game.Role.icon = cell.Itemid;
        Bar.UpdateUI();
        MarkChosen();
    }

    void MarkChosen()
    {
        foreach (var cell in listselect.All)
            cell.ShowSelect(cell.Itemid == Bar._playericon);
    }
}
