namespace Halvex;

/// <summary>A slot for one piece of equipment; in the wheel mode also for its gear and talents.</summary>
public class HeroEquipPrefab : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Image EquipIcon, EquipIconBG, EnchantIcon;
    public StarBar EquipIconStar;
    public Text EquipLv;
    public SceneObject? caption;    // what belongs there, until the level of a piece takes its place
    public EquipPartType equipPartType;

    public int Equipid;
    public int EquipIndexId;    // the piece in the store; 0 = none

    static HalvexData Tables => Game.gamedata;

    /// <summary>An index that the store doesn't know leaves the picture as it is.</summary>
    public void UpdateUI(int equipid, int equipidx)
    {
        (Equipid, EquipIndexId) = (equipid, equipidx);
        if (equipidx == 0)
            HideEquip();
        else if (Game.Collections.Equipment.GetPlayerEquip(equipidx) is { id: not 0 } piece)
            Show(piece);
    }

    public void UpdateRouletteEquipUI(int equipid) => ShowOther(equipid, () => Look.Gear(Tables.getRouleteEquipInfo(equipid).icon));

    public void UpdateTalentSkillUI(int skillid) => ShowOther(skillid, () => Look.Emblem(Tables.getRouletteSkillInfo(skillid).icon));

    public void UpdateEquipStar(int star) => EquipIconStar.ShowLevel(star);

    public void ShowEquip()
    {
        EquipIconBG.sceneObject.active = true;
        caption?.active = false;
    }

    public void HideEquip()
    {
        (Equipid, EquipIndexId) = (0, 0);
        (EquipLv.text, EnchantIcon.sprite, EquipIconBG.sceneObject.active) = ("", null, false);
        caption?.active = true;
        EquipIconStar.Hide();
    }

    // On the ground of its grade.
    void Show(EquipInfo piece)
    {
        var (grade, set) = (Tables.getEquipIconInfo(piece.part, piece.star), Tables.getEnchantDescInfo(piece.enchantid));
        Show(Look.Of(piece) with { Quality = grade.quality });
        (EquipLv.text, EquipLv.color) = ($"Lv:{piece.level}", Look.NameColor(grade.quality));
        EnchantIcon.sprite = set.icon != 0 ? Game.gameresource.Item.LoadImage($"item_{set.icon}") : null;
        UpdateEquipStar(piece.star);
    }

    void ShowOther(int id, Func<Sprite?> picture)
    {
        HideEquip();
        Equipid = id;
        if (id != 0)
            Show(new Look(picture(), Quality: 0, Name: ""));
    }

    void Show(Look look)
    {
        (EquipIcon.sprite, EquipIconBG.sprite) = (look.Picture, look.Slot);
        EquipLv.sceneObject.parent!.active = EquipIndexId != 0;
        ShowEquip();
    }
}
