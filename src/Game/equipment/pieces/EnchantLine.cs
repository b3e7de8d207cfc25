namespace Halvex;

/// <summary>One of a piece's three enchanted lines. Types 1 to 6 are the stats, 7 to 12 the same in percent, and 0 is an empty line.</summary>
public readonly record struct EnchantLine(int Type, int Value)
{
    public const int Types = 12, OnAPiece = 3;

    public bool IsKnown => Type is >= 1 and <= Types;

    public static EnchantLine[] Of(EquipInfo piece) =>
        [new(piece.enchanttype1, piece.enchantvalue1), new(piece.enchanttype2, piece.enchantvalue2), new(piece.enchanttype3, piece.enchantvalue3)];
}
