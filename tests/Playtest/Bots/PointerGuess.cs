namespace Halvex.Tests;

/// <summary>
/// What a player knows of the pointer who has found out that it moves on by one field: where it may stand, and what is then still armed.
/// </summary>
public sealed class PointerGuess
{
    List<(int Field, int[] Armed)> possible = [];

    /// <summary>How likely the next spin strikes.</summary>
    public float Risk => (float)possible.Count(IsStruck) / possible.Count;

    public void Place(IEnumerable<int> armed)
    {
        int[] fields = [.. armed];
        possible = [.. Enumerable.Range(0, RouletteRun.Fields).Select(field => (field, fields))];
    }

    public void See(bool struck) => possible =
    [
        .. possible.Where(guess => IsStruck(guess) == struck)
            .Select(guess => ((guess.Field + 1) % RouletteRun.Fields, guess.Armed.Except([guess.Field]).ToArray())),
    ];

    static bool IsStruck((int Field, int[] Armed) guess) => guess.Armed.Contains(guess.Field);
}
