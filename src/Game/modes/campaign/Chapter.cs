namespace Halvex;

/// <summary>The stages of one faction's campaign. Factions count from 1.</summary>
public readonly record struct Chapter(int Group)
{
    public const int Length = 19;

    public static IEnumerable<Chapter> All => Enumerable.Range(1, 4).Select(group => new Chapter(group));

    public int First => Last - Length + 1;
    public int Last => Group * Length;

    public IEnumerable<int> Stages => Enumerable.Range(First, Length);

    public static Chapter Of(int stage) => new((stage - 1) / Length + 1);
}
