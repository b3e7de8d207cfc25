namespace Halvex;

/// <summary>What everybody at a table puts in. The winner takes the stakes, but for the second's, who has his own back.</summary>
/// <param name="Silver">Of one player.</param>
public readonly record struct KegStake(int Silver)
{
    const int Unit = 12;

    static readonly int[] bets = [1, 2, 8, 20];

    /// <param name="difficulty">0 to 3.</param>
    public static KegStake Of(int difficulty) => new(bets[difficulty] * Unit);

    public int Pays(int rank) => rank switch { 1 => (KegGame.Seats - 1) * Silver, 2 => Silver, _ => 0 };
}
