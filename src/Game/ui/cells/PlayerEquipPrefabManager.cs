namespace Halvex;

/// <summary>
/// A hero's row in the warehouse: who he is, his fight value now and at the player's own level,
/// and a stone for each part in the colour of the piece that he wears there.
/// </summary>
public class PlayerEquipPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon, Frame;
    public Text Name, Rank, Profession, Level, Fight, Promise;
    public SceneObject arrow;
    public StarBar Stars;
    public Image[] EquipsType;

    public int uuid;

    static HalvexManager Game => HalvexManager.instance;

    public void UpdateUI(HalvexStruct.PlayerInfo playerinfo)
    {
        var look = Look.Of(playerinfo);
        uuid = playerinfo.uuid;
        (Icon.sprite, Frame.sprite, Name.text) = (look.Picture, look.Slot, look.Name);
        Profession.text = Game.gamedata.getProfessionInfo(playerinfo.ProfessionID).name;
        Stars.ShowHero(playerinfo.star);

        // His quality rises with his stars, until all frames look alike. This is what he was born as.
        var born = Look.Of(Game.gamedata.getPlayerBaseInfo(playerinfo.InfoId));
        (Rank.text, Rank.color) = (HeroEntrance.Ranks[born.Quality], born.InkColor);
        Level.text = string.Format(ChineseConfig.PlayerInfo[0], playerinfo.level);

        var promise = Game.Heroes.PromiseOf(playerinfo.uuid);
        arrow.active = Promise.sceneObject.active = promise > playerinfo.fightvalue;
        (Fight.text, Promise.text) = (arrow.active ? $"{playerinfo.fightvalue}" : $"战力 {playerinfo.fightvalue}", $"{promise}");

        var worn = Array.ConvertAll(playerinfo.equiplist ?? [], Game.Collections.Equipment.PieceOf);
        for (var idx = 0; idx < EquipsType.Length; idx++)
            UpdateEquipUI(idx, worn.FirstOrDefault(piece => piece.part == idx + 1).id);
    }

    public void UpdateEquipUI(int idx, int equipid) =>
        EquipsType[idx].color = equipid != 0 ? GameConfig.colorlist[Game.gamedata.getEquipItemInfo(equipid).quality] : Palette.Get("paper-light");
}
