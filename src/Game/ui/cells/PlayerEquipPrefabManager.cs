namespace Halvex;

/// <summary>A hero's row in the warehouse, with a stone for each part in the colour of the piece that he wears there.</summary>
public class PlayerEquipPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon, Frame;
    public Text Name, Profession, Level, Fight;
    public Image[] EquipsType;

    public int uuid;

    static HalvexManager Game => HalvexManager.instance;

    public void UpdateUI(HalvexStruct.PlayerInfo playerinfo)
    {
        var look = Look.Of(playerinfo);
        uuid = playerinfo.uuid;
        (Icon.sprite, Frame.sprite, Name.text) = (look.Picture, look.Slot, look.Name);
        Profession.text = Game.gamedata.getProfessionInfo(playerinfo.ProfessionID).name;
        (Level.text, Fight.text) = (string.Format(ChineseConfig.PlayerInfo[0], playerinfo.level), $"战力 {playerinfo.fightvalue}");

        var worn = Array.ConvertAll(playerinfo.equiplist ?? [], Game.Collections.Equipment.PieceOf);
        for (var idx = 0; idx < EquipsType.Length; idx++)
            UpdateEquipUI(idx, worn.FirstOrDefault(piece => piece.part == idx + 1).id);
    }

    public void UpdateEquipUI(int idx, int equipid) =>
        EquipsType[idx].color = equipid != 0 ? GameConfig.colorlist[Game.gamedata.getEquipItemInfo(equipid).quality] : Palette.Get("paper-light");
}
