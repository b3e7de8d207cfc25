namespace Halvex;

/// <summary>A hero's row in the warehouse, with a stone in the colour of each piece that he wears.</summary>
public class PlayerEquipPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public Text Name;
    public Image[] EquipsType;

    public int uuid;

    static HalvexData Tables => HalvexManager.instance.gamedata;

    public void UpdateUI(HalvexStruct.PlayerInfo playerinfo)
    {
        var look = Look.Of(Tables.getPlayerBaseInfo(playerinfo.InfoId));
        (uuid, Icon.sprite, Name.text) = (playerinfo.uuid, look.Picture, look.Name);
        for (var idx = 0; idx < EquipsType.Length; idx++)
            UpdateEquipUI(idx, playerinfo.equiplist?.ElementAtOrDefault(idx).equipid ?? 0);
    }

    public void UpdateEquipUI(int idx, int equipid) => EquipsType[idx].color = GameConfig.colorlist[Tables.getEquipItemInfo(equipid).quality];
}
