namespace Halvex;

/// <summary>Equipment on offer for an endless run. Nothing supplies the offers, so no button leads here.</summary>
public class TreasureManager : ManageBase
{
    // Bound by name from the document in assets/scenes.
    public TreasureItemInfo Prefab;
    public Text Info;

    public readonly List<EquipInfo> listbase = [];

    Pool<TreasureItemInfo> listequipitem;

    protected override void OnCreate() => listequipitem = new(() =>
    {
        var cell = Documents.Copy(Prefab);
        cell.sceneObject.OnClick(onClickEquip);
        return cell;
    });

    void onClickEquip(SceneObject cell) => UpdateItemUI(cell.Get<TreasureItemInfo>()._itemid);

    void UpdateItemUI(int equipid) => Info.text = HalvexManager.instance.gamedata.getEquipItemInfo(equipid).name;

    // Nothing in the game calls these.

    public void CreateEquip() => listequipitem.Fill(listbase, (cell, piece) => cell.UpdateUI(piece.id));

    public void RefreshEquipUI()
    {
        foreach (var cell in listequipitem.AtLeast(0))
            cell.RefreshUI();
    }

    /// <summary>No piece can be drawn: there are no candidates.</summary>
    public static int RollEquipInfo() => 0;

    public static void RollEquipInfoAdd() => HalvexManager.instance.loadingManager.halvexEndLessManager.AddEquip(RollEquipInfo());
}
