namespace Halvex.Forge.Tables;

/// <summary>What a level of archery research costs: in gold for good, in luck for one run.</summary>
static class ResearchPrices
{
    const int TopLevel = 200;

    public static TableFile File() => TableFile.Of("arrowgold", Enumerable.Range(0, TopLevel + 1).Select(Price));

    // Luck is steep, or what is bought within a run would outweigh weeks of research.
    static ArrowGoldInfo Price(int level) => new()
    {
        level = level,
        stone = 30 + 16 * level + 4 * level * level,
        luck = 9 + 27 * level + 6 * level * level,
    };
}
