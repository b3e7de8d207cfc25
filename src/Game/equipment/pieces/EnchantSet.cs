namespace Halvex;

/// <summary>An enchant set, and how many of its pieces one hero wears.</summary>
public readonly record struct EnchantSet(EnchantDescInfo Row, int Worn)
{
    public const int Whole = 5;

    public string Name => Row.name;

    public string Count => $"{Worn}/{Whole}";

    /// <summary>The effects of two, four and five pieces, a line each.</summary>
    public string Effects => string.Join('\n', Lines);

    /// <summary>The same with those lit that work; empty while none does.</summary>
    public string Text => Worn switch
    {
        < 2 => "",
        < 4 => Lit(1),
        4 => Lit(2),
        _ => Lit(3),
    };

    string[] Lines => [Row.desc1, Row.desc2, Row.desc3];

    string Lit(int lines) => string.Join('\n', [string.Format(ChineseConfig.TextColor[1], string.Join('\n', Lines[..lines])), .. Lines[lines..]]);
}
