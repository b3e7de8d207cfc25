namespace Halvex;

/// <summary>The game as one seat sees it: nothing here tells more than a player there could know.</summary>
public readonly struct KegView(KegGame game, int seat)
{
    public KegQuestion Question => game.Question;

    public IReadOnlyList<KegCard> Hand => game.Hand(seat);

    public bool IsWet => Holds(KegCard.Water);

    /// <summary>Who draws after this seat.</summary>
    public int Next => game.Next(seat);

    /// <summary>Who has last done this seat a bad turn and is still in, or -1.</summary>
    public int Offender => game.OffenderOf(seat) is >= 0 and var offender && game.IsIn(offender) ? offender : -1;

    public int PileCount => game.Pile.Count;

    public KegCard Threat => game.Threat.Card;

    /// <summary>The first keg whose place this seat knows, or -1.</summary>
    public int KnownKeg => game.Pile.KnownKeg(seat);

    /// <summary>How many cards from the top this seat knows to be no kegs.</summary>
    public int SafeDraws => game.Pile.SafeDraws(seat);

    public bool Holds(KegCard card) => Hand.Contains(card);

    public bool CanPlay(KegCard card) => game.CanPlay(card);

    public IEnumerable<int> Targets(KegCard card) => game.Targets(card);

    public int CardsOf(int other) => game.Hand(other).Count;

    /// <summary>How likely the card at that place of the pile is a keg, as far as this seat can tell.</summary>
    public float Risk(int place = 0) => game.Pile.Risk(seat, place);

    /// <summary>The place in the pile that another seat will draw from; for -1, the first that isn't this seat's.</summary>
    public int PlaceOf(int other)
    {
        var self = seat;
        return game.Drawers().TakeWhile(drawer => other >= 0 ? drawer != other : drawer == self).Count();
    }
}
