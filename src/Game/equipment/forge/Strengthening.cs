namespace Halvex;

/// <summary>What the smith would use on a piece, what he asks for it, and what the piece would be afterwards.</summary>
public sealed record StrengtheningPlan(List<PlayerItemInfo> needitemlist, int Silver, EquipInfo Result);

/// <summary>The levels of a piece. Experience equal to a level's total is still that level.</summary>
public sealed class Strengthening(HalvexData tables, MainUIManager menu)
{
    // The smith's wage for each material, by its quality.
    static readonly int[] pricevalue = [600, 2400, 9600, 40000, 200000];

    /// <summary>Fills the piece up to its cap, as far as the stock goes.</summary>
    public StrengtheningPlan Plan(EquipInfo piece)
    {
        var materials = menu.GetEquipExpItems(menu.RowOfLevel(piece.levelMax).brokentotal - piece.exp).FindAll(material => material.itemcount > 0);
        var silver = materials.Sum(material => (long)pricevalue[tables.getItemInfo(material.itemid).quality] * material.itemcount);
        return new(materials, int.CreateSaturating(silver), Fed(piece, menu.GetItemExp(materials)));
    }

    /// <summary>The piece with so much more experience. What lies beyond its cap is lost.</summary>
    public EquipInfo Fed(EquipInfo piece, int exp)
    {
        var level = Math.Min(menu.GetLevel((long)piece.exp + exp, MainUIManager.ExpType.Broken), piece.levelMax);
        return piece with { level = level, exp = (int)Math.Min((long)piece.exp + exp, menu.RowOfLevel(level).brokentotal) };
    }

    /// <summary>How far a piece has come within its level.</summary>
    public (int Gained, int Whole) ProgressOf(EquipInfo piece)
    {
        var row = menu.RowOfLevel(piece.level);
        return (Math.Max(0, piece.exp + row.brokennext - row.brokentotal), row.brokennext);
    }
}
