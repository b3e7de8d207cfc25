namespace Halvex.Forge.Tables;

/// <summary>What a level of archery research costs: in gold for good, in luck for one run.</summary>
static class ResearchPrices
{
    const int TopLevel = 200, Felt = 2, Dearest = 99_999_999;

    public static TableFile File() => TableFile.Of("arrowgold", Enumerable.Range(0, TopLevel + 1).Select(Price));

    // A few purchases of a line in a run are felt, and more are hardly to be had: or a long run would outweigh weeks of research.
    static ArrowGoldInfo Price(int level) => new()
    {
        level = level,
        stone = 30 + 16 * level + 4 * level * level,
        luck = (int)Math.Min(Dearest, 20 + 130 * level + 60 * level * level + 240 * Math.Pow(Math.Max(0, level - Felt), 3)),
    };
}
