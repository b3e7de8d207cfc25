/*
 * Works out which of the five kinds of work each piece of tower equipment could have now, and
 * keeps the answers by uuid. Reads go through Tips, which first rebuilds the whole table if the
 * save has changed, so offers aren't priced again on each query.
 */
using Piece = Halvex.HalvexStruct.PlayerClimbTowerEquipInfo;
using static Halvex.HalvexStruct.ClimbEquipType;

namespace Halvex;

/// <summary>Which work on the tower's equipment could be paid for now. It looks again whenever the saved game has changed.</summary>
public sealed class TowerTips(Holdings holdings)
{
    // By uuid. Empty while the player wants no tips.
    readonly Dictionary<int, PlayerClimbTowerEquipTipInfo> playerClimbTowerEquipInfoTipList = [];
    SaveWatch save;

    TowerSmith Smith => new(holdings.gamedata);

    TowerEquipStore Store => holdings.Collections.TowerEquipment;

    Dictionary<int, PlayerClimbTowerEquipTipInfo> Tips
    {
        get
        {
            if (save.HasChanged())
                UpdateTip();
            return playerClimbTowerEquipInfoTipList;
        }
    }

    public bool Any() => Tips.Values.Any(tip => tip.alltip > 0);

    public bool AnyIn(int slot) => Tips.Values.Any(tip => tip.alltip > 0 && tip.idx == slot);

    /// <summary>
    /// A uuid with no entry gives the default value instead of throwing.
    /// </summary>
    public PlayerClimbTowerEquipTipInfo this[int uuid] => Tips.GetValueOrDefault(uuid);

    void UpdateTip()
    {
        // Clearing comes before the test, so turning tips off also drops the old entries.
        TipsHide();
        if (!Store.ShowsTips)
            return;
        foreach (var piece in Store.playerClimbTowerEquipInfoList)
            playerClimbTowerEquipInfoTipList[piece.uuid] = TipOf(piece);
    }

    void TipsHide() => playerClimbTowerEquipInfoTipList.Clear();

    PlayerClimbTowerEquipTipInfo TipOf(Piece piece)
    {
        return new()
        {
            idx = piece.idx,
            uuid = piece.uuid,
            part = piece.part,
            strengthtip = Check(Strength),
            maketip = Check(MakeQuality),
            refinetip = Check(Refine),
            inscriptiontip = Check(Inscriptions),
            awaketip = Check(Awake),
        };

        // Each work is tested alone against all holdings: with 100 silver, two offers of 80 both
        // give 1. Refining is priced for a single step. At makelv 0 only MakeQuality can give 1.
        int Check(ClimbEquipType work) => Smith.OfferFor(piece, work, holdings.Role.level).CanBeTakenBy(holdings) ? 1 : 0;
    }
}
