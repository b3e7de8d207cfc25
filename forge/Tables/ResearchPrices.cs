namespace Halvex.TableForge;

/// <summary>What a level of archery research costs: in gold for good, in luck for one run.</summary>
static class ResearchPrices
{
    const int TopLevel = 200;

    public static TableFile File() => TableFile.Of("arrowgold", Enumerable.Range(0, TopLevel + 1).Select(Price));

    // Luck is steep, or what is bought within a run would outweigh weeks of research.
    static ArrowGoldInfo Price(int level) => new()
    {
        level = level,
        stone = (int)Math.Round(30 + 10 * level + 0.2 * Math.Pow(level, 2) + 0.009 * Math.Pow(level, 3)),
        luck = 9 + 27 * level + 6 * level * level,
    };
}
