namespace Halvex;

/// <summary>The colours that mean something, and the numerals.</summary>
public static class GameConfig
{
    const string Plain = "#B9AD97", Blue = "#4B90B8", Green = "#56995A", Purple = "#9A5FB0", Orange = "#DC8A2C", Jade = "#24A79D";
    const string Cinnabar = "#B23A2E", Flame = "#E2604A", Indigo = "#2F5D8A", Paper = "#F9F1DF", Grey = "#8C8273";

    internal static readonly string[] QualityCodes = [Plain, Blue, Green, Purple, Orange, Jade];

    /// <summary>By quality.</summary>
    public static readonly Color[] colorlist = Colors(QualityCodes);

    /// <summary>By the colour of a card of the card game; row 0 also outlines the heroes of a team.</summary>
    public static readonly Color[] cardcolor = Colors(Paper, Cinnabar, Purple, Green, Jade, Indigo);

    /// <summary>The name of a linked hero: not owned, owned.</summary>
    public static readonly Color[] linkcolor = Colors(Grey, "#2C928A");

    /// <summary>By <see cref="PlayerGroup"/>.</summary>
    public static readonly Color[] groupcolor = Colors(Plain, "#3F7D4E", Indigo, Cinnabar, "#7A5AA0", Jade);

    /// <summary>The outline of a unit by its side: player, enemy, friend.</summary>
    public static readonly Color[] playertypecolor = Colors(Blue, Flame, Blue, Cinnabar, Grey, Jade);

    /// <summary>Row n - 1 for n.</summary>
    public static readonly string[] bignum = ["一", "二", "三", "四", "五", "六", "七", "八", "九", "十"];

    static Color[] Colors(params string[] codes) => [.. codes.Select(code => Color.Parse(code))];
}
