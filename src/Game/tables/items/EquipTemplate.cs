/*
 * Presents one equipment record as an item, whether it stands for a kind or for an owned piece.
 * The record is a value that this object holds for itself, so SetItemCount and SetPlayerEquipInfo
 * change only this object. Both GetItemInfo and SetPlayerEquipInfo go through WithPercentagesOf,
 * the first to clear the percentages and the second to keep them.
 */
namespace Halvex;

/// <summary>A kind of equipment, or one piece that the player owns.</summary>
public sealed class EquipTemplate(EquipInfo info) : AItem
{
    /// <summary>
    /// Two pieces of the same kind share an id, so the piece's own index has to tell them apart.
    /// </summary>
    public override int Key => info.equipindex;

    public override ItemType GetItemType() => ItemType.Equip;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.skilldesc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;
    public override int GetItemCount() => info.num;
    public override void SetItemCount(int count) => info.num = count;

    public EquipPartType GetEquipPart() => (EquipPartType)info.part;
    public int GetEquipIdx() => info.equipindex;
    public int GetEquipPlayerID() => info.equipplayerid;

    /// <summary>The record without its bookkeeping, its percentages and its skill.</summary>
    public EquipInfo GetItemInfo() => WithPercentagesOf(default, info) with { dictionary = 0, lastid = 0, equipskillid = 0 };

    /// <summary>
    /// Gives piece with these thirteen fields taken from source; a default source therefore sets
    /// them to zero. A percentage field missing from this list would survive in GetItemInfo and be
    /// overwritten by the given piece in SetPlayerEquipInfo.
    /// </summary>
    static EquipInfo WithPercentagesOf(in EquipInfo source, in EquipInfo piece) => piece with
    {
        damageadd = source.damageadd,
        damageremit = source.damageremit,
        hppercent = source.hppercent,
        atkpercent = source.atkpercent,
        intpercent = source.intpercent,
        defpercent = source.defpercent,
        respercent = source.respercent,
        techniquepercent = source.techniquepercent,
        ignoredef = source.ignoredef,
        deftechnique = source.deftechnique,
        techniquedamage = source.techniquedamage,
        hit = source.hit,
        miss = source.miss,
    };

    // Nothing in the game calls these.

    /// <summary>Turns into the given piece. The count and what belongs to the table's row stay.</summary>
    public void SetPlayerEquipInfo(EquipInfo equipinfo)
    {
        if (equipinfo.id == 0)
            Log.Info("equipinfo==null");
        // The right side is worked out from the old info before the assignment, so the kept values
        // are still there to read. With hppercent 5 here and 9 in the given piece, the result has
        // 5, while level, star and enchantments come from the given piece.
        info = WithPercentagesOf(info, equipinfo) with
        {
            dictionary = info.dictionary,
            changenum = info.changenum,
            lastid = info.lastid,
            skilllevel = info.skilllevel,
            num = info.num,
        };
    }

    /// <summary>The piece as it is saved.</summary>
    public PlayerEquipItemInfo GetPlayerEquipItemInfo() => new()
    {
        equipindex = info.equipindex,
        itemid = info.id,
        itemcount = info.num,
        level = info.level,
        exp = info.exp,
        star = info.star,
        levelmax = info.levelMax,
        enchantid = info.enchantid,
        enchantquality = info.enchantquality,
        enchanttype1 = info.enchanttype1,
        enchantvalue1 = info.enchantvalue1,
        enchanttype2 = info.enchanttype2,
        enchantvalue2 = info.enchantvalue2,
        enchanttype3 = info.enchanttype3,
        enchantvalue3 = info.enchantvalue3,
        skillid = info.equipskillid,
        equipplayerid = info.equipplayerid,
    };
}
