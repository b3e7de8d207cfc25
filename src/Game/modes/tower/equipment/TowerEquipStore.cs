namespace Halvex;

/// <summary>The tower's own equipment. It belongs to the six slots of the team, and strengthens whoever stands there.</summary>
public sealed class TowerEquipStore(HalvexData tables, Preferences saves)
{
    const string Key = "playerclimbtowerequip";
    const int Slots = TowerTeam.Slots, Parts = 5, FirstUuid = 101;

    PlayerClimbTowerEquipList saved = new();

    /// <summary>What the masteries of all slots add to every hero.</summary>
    public PlayerClimbEquipAddInfo playerClimbEquipMasterAddInfo { get; private set; }

    /// <summary>Slot by slot, and within a slot part by part.</summary>
    public IReadOnlyList<PlayerClimbTowerEquipInfo> Pieces => saved.equiplist;

    public bool ShowsTips
    {
        get => saved.tipopen != 0;
        set
        {
            saved.tipopen = value ? 1 : 0;
            SavePlayerEquipInfo();
        }
    }

    /// <summary>A piece that the document lacks is added unmade.</summary>
    public void LoadPlayerPlayerEquipInfo()
    {
        saved = saves.GetDocument<PlayerClimbTowerEquipList>(Key) ?? new();
        saved.equiplist = [.. Enumerable.Range(0, Slots * Parts).Select(Unmade).Select(Kept)];
        saved.equipmasterlist =
            [.. Enumerable.Range(0, Slots).Select(slot => CheckUpdateMaster(Array.Find(saved.equipmasterlist, it => it.idx == slot) with { idx = slot }))];
        playerClimbEquipMasterAddInfo = UpdatePlayerClimbMasterEquipAdd();
        SavePlayerEquipInfo();

        PlayerClimbTowerEquipInfo Kept(PlayerClimbTowerEquipInfo unmade) =>
            saved.equiplist.FirstOrDefault(piece => (piece.idx, piece.part) == (unmade.idx, unmade.part), unmade) with { uuid = unmade.uuid };
    }

    public PlayerClimbTowerEquipInfo PieceOf(int slot, EquipPartType part) => saved.equiplist[slot * Parts + (int)part - 1];

    public PlayerClimbTowerEquipInfo[] GetPlayerClimbTowerEquipInfos(int slot) => Array.FindAll(saved.equiplist, piece => piece.idx == slot);

    public int MasteryOf(int slot, ClimbEquipType work) => work switch
    {
        ClimbEquipType.Strength => saved.equipmasterlist[slot].strengthmasterlv,
        ClimbEquipType.MakeQuality => saved.equipmasterlist[slot].makemasterlv,
        ClimbEquipType.Refine => saved.equipmasterlist[slot].refinemasterlv,
        ClimbEquipType.Inscriptions => saved.equipmasterlist[slot].inscriptionmasterlv,
        _ => saved.equipmasterlist[slot].awakemasterlv,
    };

    /// <summary>Stores a piece that was worked on. True when a mastery of its slot has changed with it.</summary>
    public bool UpdatePlayerClimbTowerEquip(PlayerClimbTowerEquipInfo piece)
    {
        var before = saved.equipmasterlist[piece.idx];
        saved.equiplist[piece.uuid - FirstUuid] = piece;
        saved.equipmasterlist[piece.idx] = CheckUpdateMaster(before);
        playerClimbEquipMasterAddInfo = UpdatePlayerClimbMasterEquipAdd();
        SavePlayerEquipInfo();
        return !before.Equals(saved.equipmasterlist[piece.idx]);
    }

    public PlayerClimbEquipAddInfo GetPlayerClimbTowerEquipAddInfo(int slot)
    {
        var pieces = GetPlayerClimbTowerEquipInfos(slot);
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

    /// <summary>What each kind of work adds to the one stat that a part raises, in tenths.</summary>
    public (int Made, int Strengthened, int Refined, int Inscribed) SharesOf(PlayerClimbTowerEquipInfo piece)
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
        return (bare, piece.strengthlv * perLevel,
            refined.totaladd + piece.refinecount * perRefining, inscribed.totaladd + piece.inscriptioncount * perInscription);
    }

    static PlayerClimbTowerEquipInfo Unmade(int number) => new() { uuid = FirstUuid + number, idx = number / Parts, part = number % Parts + 1 };

    void SavePlayerEquipInfo() => saves.SetDocument(Key, saved);

    int MainStat(PlayerClimbTowerEquipInfo piece)
    {
        var (made, strengthened, refined, inscribed) = SharesOf(piece);
        return made + strengthened + refined + inscribed;
    }

    // A slot is as far as its weakest piece. Only the mastery of making can fall again.
    PlayerClimbTowerEquipMasterInfo CheckUpdateMaster(PlayerClimbTowerEquipMasterInfo master)
    {
        return master with
        {
            strengthmasterlv = Math.Max(master.strengthmasterlv, Least(piece => piece.strengthmasterlv)),
            makemasterlv = Least(piece => piece.makemasterlv),
            refinemasterlv = Math.Max(master.refinemasterlv, Least(piece => piece.refinemasterlv)),
            inscriptionmasterlv = Math.Max(master.inscriptionmasterlv, Least(piece => piece.inscriptionmasterlv)),
            awakemasterlv = Math.Max(master.awakemasterlv, Least(piece => piece.awakemasterlv)),
        };

        int Least(Func<PlayerClimbTowerEquipInfo, int> mastery) => GetPlayerClimbTowerEquipInfos(master.idx).Min(mastery);
    }

    PlayerClimbEquipAddInfo UpdatePlayerClimbMasterEquipAdd()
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
