using Piece = Halvex.HalvexStruct.PlayerClimbTowerEquipInfo;

namespace Halvex;

// The page under the tabs: what the chosen work costs, and what it makes of the piece.
public partial class ClimbTowerEquipManager
{
    const int StrengthLabel = 6, NeedsLevel = 11, NeedsGrade = 12;  // rows of ChineseConfig.ClimbEquipType

    // Bound by name from the document in assets/scenes.
    public SceneObject StrengthPlane, MakePlane, RefineSliderPlane, InscriptionPlane, AwakePlane;
    public Button[] works;
    public ValueChangePrefabManager[] valueChanges;
    public CostCell[] NeedItems;
    public Bar RefineSlider, InscriptionSlider;
    public SceneObject[] InscriptionTips;
    public SceneObject AwakeDescPlane;
    public Text RefineSliderText, InscriptionSliderText, LimitTipText, AwakedescText, AwakeAlldescText;

    void UpdateSelectEquipPlaneInfo()
    {
        SceneObject[] pages = [StrengthPlane, MakePlane, RefineSliderPlane, InscriptionPlane, AwakePlane];
        pages.ShowOnly(BtnSelect.Index);
        UpdateSelectEquip();
    }

    void UpdateSelectEquip()
    {
        var (piece, offer) = (Selected, OfferFor(Selected, climbEquipType));
        SelectEquip.UpdateUI(piece);
        NeedItems.Fill(offer.Gate == null ? offer.Cost : [], (cell, price) => cell.Show(price));
        LimitTipText.text = Explain(offer);
        foreach (var work in works)
            work.interactable = offer.Gate == null;
        valueChanges.Fill(ChangesOf(piece, offer.After), (row, change) => row.UpdateWeaponUI(change.Now, change.Then, change.Label, false));
        AwakedescText.text = Game.gamedata.getClimbTowerEquipAwakeItemInfo(offer.After.awakelv, piece.part).desc;
        ShowSteps(piece);
        RefineSlider.sceneObject.active = InscriptionSlider.sceneObject.active = !offer.IsAtTop;
    }

    // Refining and inscription look ahead to the end of their level.
    (int Now, int Then, int Label)[] ChangesOf(Piece piece, Piece after)
    {
        var (now, then) = (Store.SharesOf(piece), Store.SharesOf(after));
        return climbEquipType switch
        {
            ClimbEquipType.Strength => [(now.Strengthened, then.Strengthened, piece.part)],
            ClimbEquipType.MakeQuality => [(now.Made, then.Made, piece.part), (now.Strengthened, then.Strengthened, StrengthLabel)],
            ClimbEquipType.Refine => [(now.Refined, Store.SharesOf(Smith.RefineEquip(piece, int.MaxValue).After).Refined, piece.part)],
            ClimbEquipType.Inscriptions => [(now.Inscribed, Store.SharesOf(Smith.FullyInscribed(piece)).Inscribed, piece.part)],
            _ => [],
        };
    }

    string Explain(TowerOffer offer) => offer.Gate switch
    {
        null => "",
        RtAlertInfo.LevelLimit => "已经到顶了。多出的材料，“兑换”里收。",
        RtAlertInfo.NoEquip when climbEquipType == ClimbEquipType.Strength => "请先打造武器",
        RtAlertInfo.PlayeClimbEquipPlayerLevelLimit => string.Format(ChineseConfig.ClimbEquipType[NeedsLevel], offer.Needed),
        _ => string.Format(ChineseConfig.ClimbEquipType[NeedsGrade],
            Game.gamedata.getAItemInfo(Game.gamedata.getClimbTowerEquipMakeItemInfo(offer.Needed, offer.After.part).weaponid).GetItemName()),
    };

    void ShowSteps(Piece piece)
    {
        var (refining, inscribing) = (Smith.RefineRow(piece), Smith.InscriptionRow(piece));
        RefineSlider.value = (float)piece.refinecount / Math.Max(1, refining.count);
        RefineSliderText.text = $"{refining.limitadd * piece.refinecount}/{refining.total}";
        InscriptionSlider.value = (float)piece.inscriptioncount / Math.Max(1, inscribing.count);
        InscriptionSliderText.text = $"{piece.inscriptioncount}/{inscribing.count}";
        InscriptionTips.ShowOnly([.. Enumerable.Range(0, Math.Clamp(piece.inscriptioncount, 0, InscriptionTips.Length))]);
    }

    void ShowAwakenings()
    {
        var piece = Selected;
        AwakeDescPlane.active = true;
        AwakeAlldescText.text = string.Join('\n', Game.gamedata.getClimbTowerEquipAwakeItemInfoList().Where(row => row.part == piece.part)
            .Select(row => row.awakelv <= piece.awakelv ? string.Format(ChineseConfig.TextColor[1], row.desc) : row.desc));
    }
}
