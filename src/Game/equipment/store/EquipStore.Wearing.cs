namespace Halvex;

// Who wears what stands in two books, the roster and the store. They change together, and only here.
public sealed partial class EquipStore
{
    const int CountedAbove = 3;     // the activities know only pieces of a higher quality and star

    HalvexPlayerManager Roster => holdings.playermanager;

    /// <summary>Puts a piece on. Whoever wore it loses it, and what the hero wore in its place is free again.</summary>
    public RtAlertInfo? EquipUp(int equipid, int equipidx, int playeruuid)
    {
        var entry = new PlayerEquipInfo { equipid = equipid, equipidx = equipidx };
        if (Roster.GetPlayerInfo(playeruuid).InfoId != 0)
            MakeRoom(entry, playeruuid);
        if (Roster.EquipUp(equipid, equipidx, playeruuid) is { } refusal)
            return refusal;
        EquipsUp([entry], playeruuid);
        return null;
    }

    /// <summary>Marks pieces as worn, for a caller that writes the hero's list itself.</summary>
    public void EquipsUp(IEnumerable<PlayerEquipInfo> equiplist, int playeruuid)
    {
        foreach (var entry in equiplist)
            Change(entry.equipidx, piece => piece with { equipplayerid = playeruuid });
        EquipAcitivtyUpdate();
    }

    /// <summary>Takes a piece off. An entry that only the roster knew becomes a piece of the store.</summary>
    public void EquipUnload(int equipid, int equipidx, int playeruuid)
    {
        foreach (var entry in Roster.EquipUnload(equipid, equipidx, playeruuid))
        {
            if (CheckEquipIdx(entry.equipidx))
                Change(entry.equipidx, piece => piece.equipplayerid == playeruuid ? piece with { equipplayerid = 0 } : piece);
            else
                AddEquip(entry.equipid);
        }
    }

    /// <summary>What a hero wears of a part; all zero for nothing.</summary>
    public PlayerEquipInfo WornBy(int playeruuid, EquipPartType part) =>
        Roster.GetPlayerInfo(playeruuid).equiplist.FirstOrDefault(entry => PartOf(entry) == part);

    /// <summary>The enchant set of a piece, with the number of its pieces on the same hero.</summary>
    public EnchantSet SetOf(EquipInfo piece) => new(
        Tables.getEnchantDescInfo(piece.enchantid),
        Roster.GetPlayerInfo(piece.equipplayerid).equiplist.Count(entry => piece.enchantid != 0 && PieceOf(entry).enchantid == piece.enchantid));

    /// <summary>Tells the activities how many fine pieces the player has.</summary>
    public void EquipAcitivtyUpdate()
    {
        var fine = GetActivityEquipUpList().FindAll(piece => piece.quality > CountedAbove && piece.star > CountedAbove);
        holdings.Report(ActivityFinishType.EquipUp, goal => fine.Count(piece => piece.quality == goal.quality && piece.star >= goal.star));
    }

    public List<EquipInfo> GetActivityEquipUpList() =>
        GetEquipList().FindAll(piece => piece.star > CountedAbove || piece.equipplayerid != 0 || piece.quality > CountedAbove);

    void MakeRoom(PlayerEquipInfo wanted, int playeruuid)
    {
        foreach (var hero in Roster.GetPlayerList())
        {
            foreach (var worn in hero.equiplist)
            {
                if (worn.equipidx != 0 && worn.equipidx == wanted.equipidx || hero.uuid == playeruuid && PartOf(worn) == PartOf(wanted))
                    EquipUnload(worn.equipid, worn.equipidx, hero.uuid);
            }
        }
    }

    EquipPartType PartOf(PlayerEquipInfo entry) => (EquipPartType)Tables
        .getEquipItemInfo(listplayereqiupitem.TryGetValue(entry.equipidx, out var piece) ? piece.itemid : entry.equipid).part;

    // A piece whose wearer has left the roster keeps its mark, so that it doesn't melt. Everywhere else it counts as free.
    int WearerOf(PlayerEquipItemInfo piece) => Roster.GetPlayerInfo(piece.equipplayerid).uuid;
}
