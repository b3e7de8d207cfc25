namespace Halvex;

/// <summary>What a line of research is worth at a level, and what the next level costs.</summary>
public static class ResearchRules
{
    extension(ArrowInfo row)
    {
        public float ValueAt(int level) => Math.Min(row.basevalue + row.addvalue * level, row.max != 0 ? row.max : float.MaxValue);

        public bool IsCapped(float value) => row.max != 0 && value >= row.max;

        /// <summary>Four digits and the unit. Attack and life are whole numbers.</summary>
        public string Format(float value) => row.Write(value, "G4");

        /// <summary>Two digits are enough for a fraction.</summary>
        public string FormatGain(float gain) => "+" + row.Write(gain, gain < 1 ? "G2" : "G4");

        string Write(float value, string digits)
        {
            var whole = (ArrowLevelUpType)row.type is ArrowLevelUpType.ArrowAtk or ArrowLevelUpType.TowerHp || value >= 1000;
            return (whole ? Util.GetCountValue((long)value) : value.ToString(digits)) + row.unit;
        }
    }

    // Where the table names no price, a curve goes on.
    extension(HalvexData tables)
    {
        /// <summary>Between runs, for good.</summary>
        public int GoldPrice(int level) =>
            tables.getArrowGoldInfo(level).stone is not 0 and var listed ? listed : Curve(3.0595f, 65.607f, 176.75f, level - 4);

        /// <summary>Within a run, until it ends.</summary>
        public int LuckPrice(int level) =>
            tables.getArrowGoldInfo(level).luck is not 0 and var listed ? listed : Curve(0.6403f, 28.591f, 144.7f, level - 8);
    }

    static int Curve(float a, float b, float c, float x) => (int)MathF.Floor(a * (x * x) + b * x + c);
}
