namespace Halvex;

/// <summary>The cards of the powder-keg game, by their ids in the table "card".</summary>
public enum KegCard { None, Keg = 10001, PullDown, Foresee, Yawn, Shuffle, Steal, Hurry, Reverse, Ears, Gift, Rebury, Water }

/// <summary>What the game waits for.</summary>
public enum KegQuestion
{
    /// <summary>A card to play, or a draw.</summary>
    Turn,

    /// <summary>Whether to cover the ears to a card that is aimed at one.</summary>
    Ears,

    /// <summary>Where the doused keg goes.</summary>
    Place,
    Over,
}

/// <summary>
/// An answer to any <see cref="KegQuestion"/>. The empty one draws, leaves the ears open, or buries the keg at random.
/// <paramref name="Target"/> is a seat, <paramref name="Given"/> the card that goes with <see cref="KegCard.Gift"/>, and
/// <paramref name="Place"/> that of the buried keg, from the top of the pile.
/// </summary>
public readonly record struct KegMove(KegCard Card = KegCard.None, int Target = -1, KegCard Given = KegCard.None, int? Place = null)
{
    public const int Bottom = int.MaxValue;
}
