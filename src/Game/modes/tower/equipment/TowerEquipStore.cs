namespace Halvex;

/// <summary>The tower's own equipment. It belongs to the six slots of the team, and strengthens whoever stands there.</summary>
public sealed class TowerEquipStore(HalvexData tables)
{
    const string Key = "playerclimbtowerequip";
    const int Slots = TowerTeam.Slots, Parts = 5, FirstUuid = 101;

    readonly PlayerClimbEquipAddInfo[] playerClimbEquipAddList = new PlayerClimbEquipAddInfo[Slots];
    PlayerClimbEquipAddInfo playerClimbEquipMasterAddInfo;
    PlayerClimbTowerEquipList saved = new();

    /// <summary>Slot by slot, and within a slot part by part.</summary>
    public IReadOnlyList<PlayerClimbTowerEquipInfo> playerClimbTowerEquipInfoList => saved.equiplist;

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
        saved = World.Preferences.GetDocument<PlayerClimbTowerEquipList>(Key) ?? new();
        saved.equiplist = [.. Enumerable.Range(0, Slots * Parts).Select(Unmade).Select(Kept)];
        saved.equipmasterlist =
            [.. Enumerable.Range(0, Slots).Select(slot => CheckUpdateMaster(Array.Find(saved.equipmasterlist, it => it.idx == slot) with { idx = slot }))];
        UpdatePlayerClimbTowerEquipAddInfo();
        UpdatePlayerClimbMasterEquipAdd();
        SavePlayerEquipInfo();

        PlayerClimbTowerEquipInfo Kept(PlayerClimbTowerEquipInfo unmade) =>
            saved.equiplist.FirstOrDefault(piece => (piece.idx, piece.part) == (unmade.idx, unmade.part), unmade) with { uuid = unmade.uuid };
    }

    public PlayerClimbTowerEquipInfo PieceOf(int slot, EquipPartType part) => saved.equiplist[slot * Parts + (int)part - 1];

    public PlayerClimbTowerEquipInfo[] GetPlayerClimbTowerEquipInfos(int slot) => Array.FindAll(saved.equiplist, piece => piece.idx == slot);

    /// <summary>An empty piece for a uuid that is not held.</summary>
    public PlayerClimbTowerEquipInfo GetPlayerClimbTowerEquip(int uuid) => saved.equiplist.ElementAtOrDefault(uuid - FirstUuid);

    public PlayerClimbTowerEquipMasterInfo GetPlayerClimbTowerEquipMasterInfo(int slot) => saved.equipmasterlist[slot];

    /// <summary>How many pieces have reached that level in one kind of work.</summary>
    public int CountAt(int level, ActivityFinishType work) => saved.equiplist.Count(piece => LevelOf(piece, work) >= level);

    /// <summary>What the pieces of a slot add to the hero who stands there.</summary>
    public PlayerClimbEquipAddInfo GetPlayerClimbTowerEquipAddInfo(int slot) => playerClimbEquipAddList.ElementAtOrDefault(slot);

    /// <summary>What the masteries of all slots add to every hero.</summary>
    public PlayerClimbEquipAddInfo GetPlayerClimbMasterEquipAdd() => playerClimbEquipMasterAddInfo;

    /// <summary>Stores a piece that was worked on. True when a mastery of its slot has changed with it.</summary>
    public bool UpdatePlayerClimbTowerEquip(PlayerClimbTowerEquipInfo piece)
    {
        saved.equiplist[piece.uuid - FirstUuid] = piece;
        UpdatePlayerClimbTowerEquipAddInfo();

        var before = GetPlayerClimbTowerEquipMasterInfo(piece.idx);
        var after = CheckUpdateMaster(before);
        UpdatePlayerClimbTowerEquipMasterInfo(after);
        return !before.Equals(after);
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

    static int LevelOf(PlayerClimbTowerEquipInfo piece, ActivityFinishType work) => work switch
    {
        ActivityFinishType.Strength => piece.strengthlv,
        ActivityFinishType.Make => piece.makelv,
        ActivityFinishType.Refine => piece.refinelv,
        ActivityFinishType.Inscriptions => piece.inscriptionlv,
        _ => piece.awakelv,
    };

    static PlayerClimbTowerEquipInfo Unmade(int number) => new() { uuid = FirstUuid + number, idx = number / Parts, part = number % Parts + 1 };

    void SavePlayerEquipInfo() => World.Preferences.SetDocument(Key, saved);

    void UpdatePlayerClimbTowerEquipAddInfo()
    {
        Array.Clear(playerClimbEquipAddList);
        Array.ForEach(saved.equiplist, AddPlayerClimbEquipInfo);
    }

    // A piece gives what its awakening gives, and all other work on top of its part's stat.
    void AddPlayerClimbEquipInfo(PlayerClimbTowerEquipInfo piece)
    {
        var bonus = tables.getClimbTowerEquipAwakeItemInfo(piece.awakelv, piece.part);
        var (made, strengthened, refined, inscribed) = SharesOf(piece);
        var main = made + strengthened + refined + inscribed;
        switch ((EquipPartType)piece.part)
        {
            case EquipPartType.Helmet: bonus.adddef += main; break;
            case EquipPartType.Armor: bonus.addhp += main; break;
            case EquipPartType.Weapon: bonus.addatk += main; break;
            case EquipPartType.Shoes: bonus.addres += main; break;
            case EquipPartType.Jewelry: bonus.addintell += main; break;
        }
        AddPlayerClimbTowerEquipAddInfo(bonus, piece.idx);
    }

    void AddPlayerClimbTowerEquipAddInfo(ClimbTowerEquipAwakeItemInfo bonus, int slot)
    {
        ref var sum = ref playerClimbEquipAddList[slot];
        sum.hp += bonus.addhp;
        sum.atk += bonus.addatk;
        sum.intell += bonus.addintell;
        sum.def += bonus.adddef;
        sum.res += bonus.addres;
        sum.hpp += bonus.hpp;
        sum.atkp += bonus.atkp;
        sum.intellp += bonus.intellp;
        sum.resp += bonus.resp;
        sum.defp += bonus.defp;
        sum.addtechnique += bonus.addtechnique;
        sum.deftechnique += bonus.deftechnique;
        sum.techniquedamage += bonus.techniquedamage;
        sum.damageadd += bonus.damageadd;
        sum.damageremit += bonus.damageremit;
        sum.hit += bonus.hit;
        sum.miss += bonus.miss;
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

    void UpdatePlayerClimbTowerEquipMasterInfo(PlayerClimbTowerEquipMasterInfo master)
    {
        saved.equipmasterlist[master.idx] = master;
        UpdatePlayerClimbMasterEquipAdd();
        SavePlayerEquipInfo();
    }

    void UpdatePlayerClimbMasterEquipAdd()
    {
        playerClimbEquipMasterAddInfo = default;
        foreach (var master in saved.equipmasterlist)
        {
            foreach (var work in TowerSmith.Works)
                AddClimbMasterEquipInfo(master.LevelOf(work), work);
        }
    }

    void AddClimbMasterEquipInfo(int level, ClimbEquipType type)
    {
        var row = tables.getClimbTowerEquipPartAddInfo(level, (int)type);
        ref var sum = ref playerClimbEquipMasterAddInfo;
        sum.hp += row.hp;
        sum.atk += row.atk;
        sum.intell += row.intell;
        sum.def += row.def;
        sum.res += row.res;
    }
}
