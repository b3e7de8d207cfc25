namespace Halvex.Forge.Tables;

/// <summary>What a level of archery research costs: in gold for good, in luck for one run.</summary>
static class ResearchPrices
{
    const int TopLevel = 200, Dearest = 99_999_999;

    public static TableFile File() => TableFile.Of("arrowgold", Enumerable.Range(0, TopLevel + 1).Select(Price));

    // In a run each of the first purchases of a line costs some four times the last, so that a few are felt and more are hardly to be had:
    // or a long run would outweigh weeks of research.
    static ArrowGoldInfo Price(int level) => new()
    {
        level = level,
        stone = 30 + 16 * level + 4 * level * level,
        luck = (int)Math.Min(Dearest, 25 + 35 * level + 40 * level * level + 120 * Math.Pow(Math.Max(0, level - 1), 3)),
    };
}
