namespace Halvex;

/// <summary>What the smith would use on a piece, what he gives back of it, what he asks, and what the piece would be afterwards.</summary>
public sealed record StrengtheningPlan(List<PlayerItemInfo> needitemlist, List<PlayerItemInfo> Change, int Silver, EquipInfo Result);

/// <summary>The levels of a piece. Experience equal to a level's total is still that level.</summary>
public sealed class Strengthening(Holdings holdings)
{
    // The smith's wage for each material, by its quality.
    static readonly int[] pricevalue = [600, 2400, 9600, 40000, 200000];

    LevelCurves Levels => holdings.gamedata.Levels;

    /// <summary>Fills the piece up to its cap, as far as the stock goes. Of a bar that is too large, the wage is only for what goes in.</summary>
    public StrengtheningPlan Plan(EquipInfo piece)
    {
        var need = Levels.RowOf(piece.levelMax).brokentotal - piece.exp;
        var materials = holdings.Experience.ToFeedEquipment(need).FindAll(material => material.itemcount > 0);
        var worth = holdings.Experience.Total(materials);
        var change = holdings.Experience.AsEquipmentItems(Math.Max(0, worth - need));
        return new(materials, change, int.CreateSaturating(WageFor(materials) - WageFor(change)), Fed(piece, worth));
    }

    long WageFor(List<PlayerItemInfo> materials) =>
        materials.Sum(material => (long)pricevalue[holdings.gamedata.getItemInfo(material.itemid).quality] * material.itemcount);

    /// <summary>The piece with so much more experience, up to its cap.</summary>
    public EquipInfo Fed(EquipInfo piece, int exp)
    {
        var level = Math.Min(Levels.LevelOf((long)piece.exp + exp, MainUIManager.ExpType.Broken), piece.levelMax);
        return piece with { level = level, exp = (int)Math.Min((long)piece.exp + exp, Levels.RowOf(level).brokentotal) };
    }

    /// <summary>Whether the piece can't grow without another star.</summary>
    public bool IsFull(EquipInfo piece) => piece.exp >= Levels.RowOf(piece.levelMax).brokentotal;

    /// <summary>How far a piece has come within its level.</summary>
    public (int Gained, int Whole) ProgressOf(EquipInfo piece)
    {
        var row = Levels.RowOf(piece.level);
        return (Math.Max(0, piece.exp + row.brokennext - row.brokentotal), row.brokennext);
    }
}
