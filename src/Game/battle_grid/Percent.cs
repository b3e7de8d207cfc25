namespace Halvex;

/// <summary>The arithmetic of stats: single precision in this very order, then rounded up. Another order is off by one now and then.</summary>
public static class Percent
{
    public static int Up(float value) => (int)MathF.Ceiling(value);

    public static int Of(int amount, int percent) => Up(amount * 0.01f * percent);

    public static int Tenth(int amount) => Up(amount * 0.1f);

    /// <summary>What so many percent add to an amount. A critical hit multiplies only this.</summary>
    public static int Bonus(int amount, int percent, int? critical = null) =>
        Up(critical is { } factor ? percent / 100f * amount * factor * 0.01f : percent / 100f * amount);

    /// <summary>Up to five percent more or less.</summary>
    public static int Varied(int amount) => Of(Chance.Rules.Range(95, 106), amount);
}
