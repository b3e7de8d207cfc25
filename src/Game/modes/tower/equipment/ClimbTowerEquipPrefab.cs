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

    public void UpdateUI(PlayerClimbTowerEquipInfo piece)
    {
        EquipUUID = piece.uuid;
        var (tables, isMade) = (HalvexManager.instance.gamedata, piece.weaponid != 0);
        var item = tables.getAItemInfo(isMade ? piece.weaponid : tables.getClimbTowerEquipMakeItemInfo(1, piece.part).weaponid);
        var (look, light) = (Look.Of(item), Look.NameColor(item.GetItemQuality()));
        EquipIcon.sprite = look.Picture;
        (EquipIcon.color, EquipIcon.outlineColor) = isMade ? (Color.White, look.Color) : (Palette.Get("ink") with { A = 0.4f }, Color.Clear);
        EquipIconBG?.sprite = isMade ? look.Slot : SpriteBank.At("slot_empty");
        (EquipLv.text, EquipLv.color) = (isMade ? $"Lv:{piece.strengthlv}" : "", light);
        RefineLv.text = piece.refinelv > 0 ? $"+{piece.refinelv}" : "";
        EquipName?.text = isMade ? look.Name : "尚未打造";
        EquipName?.color = light;
        if (isMade && item is EquipTemplate template)
            EquipIconStar.ShowLevel(template.GetItemInfo().star);
        else
            EquipIconStar.Hide();
    }
}
