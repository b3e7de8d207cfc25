namespace Halvex.Forge.Tables;

/// <summary>One of the five pieces of tower equipment. Each raises one stat, given here in quarters of a weapon's attack.</summary>
sealed record Piece(EquipPartType Type, string Name, string Stat, int Quarters)
{
    public static readonly Piece Helmet = new(EquipPartType.Helmet, "塔盔", "防御", 1);
    public static readonly Piece Armor = new(EquipPartType.Armor, "塔甲", "生命", 12);
    public static readonly Piece Weapon = new(EquipPartType.Weapon, "塔刃", "攻击", 4);
    public static readonly Piece Shoes = new(EquipPartType.Shoes, "塔靴", "法防", 1);
    public static readonly Piece Jewelry = new(EquipPartType.Jewelry, "塔佩", "法伤", 4);
    public static readonly Piece[] All = [Helmet, Armor, Weapon, Shoes, Jewelry];

    public int Part => (int)Type;

    /// <summary>What this piece gives where a weapon gives that much attack.</summary>
    public int Worth(int attack) => (attack * Quarters + 3) / 4;

    /// <summary>A value in the column of this piece's stat, and 0 in the other four.</summary>
    public (int Def, int Hp, int Atk, int Res, int Intell) Columns(int value)
    {
        int Of(Piece piece) => piece == this ? value : 0;
        return (Of(Helmet), Of(Armor), Of(Weapon), Of(Shoes), Of(Jewelry));
    }
}
