namespace Halvex.Forge.Tables;

/// <summary>
/// A stage of the campaign as its faction's file describes it: a heading (id, name, land, number of heroes, and whose fragments it drops),
/// a line of enemies for each of the five difficulties, and the drawing of its <see cref="Tables.Field"/>.
/// </summary>
sealed record Stage(int Id, string Name, int HeroCount, string[] Dropped, string[] LineUps, Field Field)
{
    public const int Difficulties = 5;
    const int StagesInChapter = 19;

    /// <summary>The stage's place in its faction's chapter, from 1.</summary>
    public int Number => (Id - 1) % StagesInChapter + 1;

    public static IEnumerable<Stage> All() =>
        new[] { "shu.txt", "wei.txt", "wu.txt", "qun.txt" }.SelectMany(file => Source.Text(file).Split("\n\n")).Select(Parse);

    static Stage Parse(string text)
    {
        var lines = text.Split('\n').Where(line => !line.StartsWith("//")).ToArray();
        if (lines[0].Split(' ') is not [var id, var name, var land, var heroes, .. var dropped])
            throw new InvalidDataException($"\"{lines[0]}\" is no heading of a stage.");

        var field = new Field(name, Enum.Parse<Land>(land, ignoreCase: true), lines[(1 + Difficulties)..]);
        return new(int.Parse(id), name, int.Parse(heroes), dropped, lines[1..(1 + Difficulties)], field);
    }
}
