namespace Halvex.Forge.Tables;

/// <summary>
/// The floors of the tower. Each line of guards.txt holds a block of five: its name and its six guards.
/// The first floor shows two of them and each further floor one more; the captain, named last, waits for the fifth.
/// </summary>
static class TowerFloors
{
    public const int FloorsInBlock = 5;
    const int FirstLevel = 2, LastLevel = 120, Scenes = 6;

    // Rows of "climbtowerlimit": a plain victory, and what the captains ask in turn. The first ask for speed, since young teams lose heroes.
    const int Victory = 1;
    static readonly int[] FirstTrials = [5, 6, 5, 2, 6, 2, 5, 4, 6, 2];
    static readonly int[] Trials = [2, 5, 4, 3, 6];

    static readonly int[] LastFloorOfQuality = [0, 30, 55, 70];
    static readonly int[] LastFloorOfRank = [15, 50, 65];

    static readonly string[][] Blocks = [.. Source.Text("guards.txt").Split('\n').Select(line => line.Split(' '))];

    public static int Top => Blocks.Length * FloorsInBlock;

    public static TableFile File() => TableFile.Of("climbtowerinfo", Enumerable.Range(1, Top).Select(Floor));

    static ClimbTowerInfo Floor(int floor)
    {
        var (block, step) = Math.DivRem(floor - 1, FloorsInBlock);
        var guards = Blocks[block][1..].Take(2 + step).Select(Source.Hero);
        return new()
        {
            idx = floor,
            nextid = floor < Top ? floor + 1 : 0,
            name = $"{floor}层 {Blocks[block][0]}",
            quality = Grade(floor, LastFloorOfQuality),
            star = Math.Min(Breakthrough.TopStar, 1 + floor / 11),
            scene = 1 + block % Scenes,
            limit = floor % FloorsInBlock == 0 ? TrialOf(block) : Victory,
            herolist = string.Join(';', guards.Select(guard => $"{guard.id},{guard.Profession(Grade(floor, LastFloorOfRank))}")),
            lv = FirstLevel + (floor - 1) * (LastLevel - FirstLevel) / (Top - 1),
        };
    }

    static int TrialOf(int block) => block < FirstTrials.Length ? FirstTrials[block] : Trials[block % Trials.Length];

    static int Grade(int floor, int[] lastFloors) => 1 + lastFloors.Count(last => floor > last);
}
