namespace Halvex;

/// <summary>The tower's own equipment. It belongs to the six slots of the team, and strengthens whoever stands there.</summary>
public sealed class TowerEquipStore(HalvexData tables, Preferences saves)
{
    const string Key = "playerclimbtowerequip";
    const int Slots = 6, Parts = 5, FirstUuid = 101;

    PlayerClimbTowerEquipList saved = new();

    /// <summary>What the masteries of all slots add to every hero.</summary>
    public PlayerClimbEquipAddInfo playerClimbEquipMasterAddInfo { get; private set; }

    public void Load()
    {
        saved = saves.GetDocument<PlayerClimbTowerEquipList>(Key)
            ?? new() { equiplist = [.. Enumerable.Range(0, Slots * Parts).Select(Unmade)] };
        if (saved.equipmasterlist is [])
            saved.equipmasterlist = [.. Enumerable.Range(0, Slots).Select(slot => new PlayerClimbTowerEquipMasterInfo { idx = slot })];
        saved.equipmasterlist = Array.ConvertAll(saved.equipmasterlist, CaughtUp);

        saves.SetDocument(Key, saved);
        playerClimbEquipMasterAddInfo = SumMastery();
    }

    public PlayerClimbEquipAddInfo BonusOf(int slot)
    {
        var pieces = PiecesOf(slot);
        var awakened = Array.ConvertAll(pieces, piece => tables.getClimbTowerEquipAwakeItemInfo(piece.awakelv, piece.part));
        return new()
        {
            hp = awakened.Sum(row => row.addhp) + Main(EquipPartType.Armor),
            atk = awakened.Sum(row => row.addatk) + Main(EquipPartType.Weapon),
            intell = awakened.Sum(row => row.addintell) + Main(EquipPartType.Jewelry),
            def = awakened.Sum(row => row.adddef) + Main(EquipPartType.Helmet),
            res = awakened.Sum(row => row.addres) + Main(EquipPartType.Shoes),
            hpp = awakened.Sum(row => row.hpp),
            atkp = awakened.Sum(row => row.atkp),
            intellp = awakened.Sum(row => row.intellp),
            resp = awakened.Sum(row => row.resp),
            defp = awakened.Sum(row => row.defp),
            addtechnique = awakened.Sum(row => row.addtechnique),
            deftechnique = awakened.Sum(row => row.deftechnique),
            techniquedamage = awakened.Sum(row => row.techniquedamage),
            damageadd = awakened.Sum(row => row.damageadd),
            damageremit = awakened.Sum(row => row.damageremit),
            hit = awakened.Sum(row => row.hit),
            miss = awakened.Sum(row => row.miss),
        };

        int Main(EquipPartType part) => pieces.Where(piece => piece.part == (int)part).Sum(MainStat);
    }

    static PlayerClimbTowerEquipInfo Unmade(int number) => new() { uuid = FirstUuid + number, idx = number / Parts, part = number % Parts + 1 };

    PlayerClimbTowerEquipInfo[] PiecesOf(int slot) => Array.FindAll(saved.equiplist, piece => piece.idx == slot);

    // Each part raises one stat.
    int MainStat(PlayerClimbTowerEquipInfo piece)
    {
        var made = tables.getClimbTowerEquipMakeItemInfo(piece.makelv, piece.part);
        var refined = tables.getClimbTowerEquipRefineItemInfo(piece.refinelv, piece.part);
        var inscribed = tables.getClimbTowerEquipInscriptionItemInfo(piece.inscriptionlv, piece.part);
        var (bare, perLevel, perRefining, perInscription) = (EquipPartType)piece.part switch
        {
            EquipPartType.Helmet => (made.basedef, made.adddef, refined.def, inscribed.def),
            EquipPartType.Armor => (made.basehp, made.addhp, refined.hp, inscribed.hp),
            EquipPartType.Weapon => (made.baseatk, made.addatk, refined.atk, inscribed.atk),
            EquipPartType.Shoes => (made.baseres, made.addres, refined.res, inscribed.res),
            _ => (made.baseintell, made.addintell, refined.intell, inscribed.intell),
        };
        return bare + piece.strengthlv * perLevel
            + refined.totaladd + piece.refinecount * perRefining
            + inscribed.totaladd + piece.inscriptioncount * perInscription;
    }

    // A slot is as far as its weakest piece. Only the mastery of making can fall again.
    PlayerClimbTowerEquipMasterInfo CaughtUp(PlayerClimbTowerEquipMasterInfo master)
    {
        return master with
        {
            strengthmasterlv = Math.Max(master.strengthmasterlv, Least(piece => piece.strengthmasterlv)),
            makemasterlv = Least(piece => piece.makemasterlv),
            refinemasterlv = Math.Max(master.refinemasterlv, Least(piece => piece.refinemasterlv)),
            inscriptionmasterlv = Math.Max(master.inscriptionmasterlv, Least(piece => piece.inscriptionmasterlv)),
            awakemasterlv = Math.Max(master.awakemasterlv, Least(piece => piece.awakemasterlv)),
        };

        int Least(Func<PlayerClimbTowerEquipInfo, int> mastery) => PiecesOf(master.idx).Select(mastery).Append(99).Min();
    }

    PlayerClimbEquipAddInfo SumMastery()
    {
        var rows = saved.equipmasterlist.SelectMany<PlayerClimbTowerEquipMasterInfo, ClimbTowerEquipPartAddInfo>(master =>
        [
            Row(master.strengthmasterlv, ClimbEquipType.Strength),
            Row(master.makemasterlv, ClimbEquipType.MakeQuality),
            Row(master.refinemasterlv, ClimbEquipType.Refine),
            Row(master.inscriptionmasterlv, ClimbEquipType.Inscriptions),
            Row(master.awakemasterlv, ClimbEquipType.Awake),
        ]).ToList();
        return new()
        {
            hp = rows.Sum(row => row.hp),
            atk = rows.Sum(row => row.atk),
            intell = rows.Sum(row => row.intell),
            def = rows.Sum(row => row.def),
            res = rows.Sum(row => row.res),
        };

        ClimbTowerEquipPartAddInfo Row(int level, ClimbEquipType work) => tables.getClimbTowerEquipPartAddInfo(level, (int)work);
    }
}
