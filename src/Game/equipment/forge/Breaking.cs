namespace Halvex;

/// <summary>A piece's next star, and its price.</summary>
public sealed class Breaking(HalvexData tables)
{
    public const int TopStar = 10;

    readonly List<WeaponBrokenInfo> listweaponBrokenInfo = tables.getWeaponBrokenInfoList();

    /// <summary>The id of the cost row; 0 when there is none.</summary>
    public int GetItemList(int part, int star) => listweaponBrokenInfo.Find(row => row.part == part && row.star == star).itemid;

    /// <summary>The soul first, then the metals. Without a cost row, nothing: such a piece can't be broken.</summary>
    public (List<PlayerItemInfo> Items, int Silver) CostOf(EquipInfo piece)
    {
        var brokenitemid = GetItemList(piece.part, piece.star);
        var row = tables.getWeaponBrokenItemInfo(brokenitemid);
        List<PlayerItemInfo> items =
            [new(row.replaceitemid, row.num), new(row.itemid1, row.num1), new(row.itemid2, row.num2), new(row.itemid3, row.num3)];
        return (row.replaceitemid > 0 ? items.FindAll(item => item.itemid > 0) : [], row.price);
    }

    public static EquipInfo Broken(EquipInfo piece) =>
        piece.star < TopStar ? piece with { star = piece.star + 1, levelMax = EquipStore.LevelsPerStar * (piece.star + 1) } : piece;
}
