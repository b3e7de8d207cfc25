namespace Halvex.Forge.Tables;

/// <summary>How strong a stage's enemies are at one difficulty. The four chapters share these curves; "map_enemy_add" comes on top.</summary>
sealed record EnemyStrength(int Level, int Quality, int Star, int Rank)
{
    // A line for each difficulty, a column for each stage of a chapter.
    static readonly int[][] Levels =
    [
        [1, 3, 4, 6, 7, 9, 10, 12, 13, 15, 16, 18, 19, 21, 22, 23, 25, 26, 28],
        [10, 12, 14, 16, 18, 21, 24, 27, 30, 34, 38, 42, 46, 50, 54, 58, 62, 66, 70],
        [25, 28, 31, 34, 37, 40, 43, 46, 50, 54, 58, 62, 66, 70, 74, 78, 82, 86, 90],
        [35, 39, 43, 47, 51, 55, 59, 63, 67, 71, 75, 79, 83, 87, 91, 95, 98, 102, 105],
        [60, 63, 66, 69, 72, 76, 79, 83, 86, 90, 93, 97, 100, 104, 107, 110, 113, 117, 120],
    ];

    static readonly int[][] Stars =
    [
        [1, 1, 1, 1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 11, 11, 12, 12],
        [2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 11, 11, 12, 12, 13, 13, 13, 13, 13],
        [4, 5, 6, 7, 8, 9, 10, 10, 11, 11, 12, 12, 13, 13, 13, 13, 13, 13, 13],
        [5, 6, 7, 8, 9, 9, 10, 10, 11, 11, 12, 12, 13, 13, 13, 13, 13, 13, 13],
        [7, 8, 9, 9, 10, 10, 11, 11, 12, 12, 13, 13, 13, 13, 13, 13, 13, 13, 13],
    ];

    // For each difficulty, the first stage of quality 3, 4 and 5, and that of rank 3 and 4.
    static readonly int[][] RisesOfQuality = [[7, 9, 13], [1, 4, 7], [1, 1, 4], [1, 1, 6], [1, 1, 3]];
    static readonly int[][] RisesOfRank = [[10, 15], [1, 9], [1, 5], [1, 8], [1, 4]];

    public static EnemyStrength Of(Stage stage, int difficulty)
    {
        int Grade(int[][] rises) => 2 + rises[difficulty].Count(first => stage.Number >= first);
        return new(Levels[difficulty][stage.Number - 1], Grade(RisesOfQuality), Stars[difficulty][stage.Number - 1], Grade(RisesOfRank));
    }
}
