namespace Halvex;

/// <summary>A piece of tower equipment. Until it is made, only its shadow shows.</summary>
public class ClimbTowerEquipPrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public Image EquipIcon;
    public Image? EquipIconBG;
    public StarBar EquipIconStar;
    public Text EquipLv, RefineLv;
    public Text? EquipName;
    public RedDot? Tip;
    public SceneObject? EquipSelect;
    public EquipPartType equipPartType;

    public int EquipUUID { get; private set; }

    static HalvexData Tables => HalvexManager.instance.gamedata;

    public void UpdateUI(PlayerClimbTowerEquipInfo piece)
    {
        EquipUUID = piece.uuid;
        if (piece.weaponid != 0 && Tables.getAItemInfo(piece.weaponid) is EquipTemplate made)
            ShowEquip(piece, made.GetItemInfo());
        else
            HideEquip(piece.part);
    }

    void ShowEquip(PlayerClimbTowerEquipInfo piece, EquipInfo made)
    {
        var (look, light) = (Look.Of(made), Look.NameColor(made.quality));
        (EquipIcon.sprite, EquipIcon.color, EquipIcon.outlineColor) = (look.Picture, Color.White, look.Color);
        EquipIconBG?.sprite = look.Slot;
        (EquipLv.text, EquipLv.color) = ($"Lv:{piece.strengthlv}", light);
        RefineLv.text = piece.refinelv > 0 ? $"+{piece.refinelv}" : "";
        EquipName?.text = look.Name;
        EquipName?.color = light;
        UpdateEquipStar(made.star);
    }

    void HideEquip(int part)
    {
        var first = Tables.getAItemInfo(Tables.getClimbTowerEquipMakeItemInfo(1, part).weaponid);
        (EquipIcon.sprite, EquipIcon.color, EquipIcon.outlineColor) = (Look.Of(first).Picture, Palette.Get("ink") with { A = 0.4f }, Color.Clear);
        EquipIconBG?.sprite = SpriteBank.At("slot_empty");
        (EquipLv.text, RefineLv.text) = ("", "");
        EquipName?.text = "尚未打造";
        EquipName?.color = Look.NameColor(first.GetItemQuality());
        EquipIconStar.Hide();
    }

    void UpdateEquipStar(int star) => EquipIconStar.ShowLevel(star);
}
