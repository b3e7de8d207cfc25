namespace Halvex;

/// <summary>The face-down pile. It remembers which seat knows of which card whether it is a keg.</summary>
public sealed class KegPile
{
    readonly List<(KegCard Card, int KnownBy)> cards = [];

    public int Count => cards.Count;

    public IEnumerable<KegCard> Cards => cards.Select(it => it.Card);

    public int Kegs => cards.Count(it => it.Card == KegCard.Keg);

    public void Add(IEnumerable<KegCard> more) => cards.AddRange(more.Select(card => (card, 0)));

    public KegCard Draw()
    {
        var top = cards[0].Card;
        cards.RemoveAt(0);
        return top;
    }

    public void Shuffle(Chance chance)
    {
        chance.Shuffle(cards);
        for (var i = 0; i < cards.Count; i++)
            cards[i] = (cards[i].Card, 0);
    }

    /// <summary>Only the one who buries it knows the place, and everybody else's knowledge of the pile is worth nothing from then on.</summary>
    public void Bury(int seat, int? place, Chance chance)
    {
        var known = place == null ? 0 : Bit(seat);
        for (var i = 0; i < cards.Count; i++)
            cards[i] = (cards[i].Card, cards[i].KnownBy & known);
        cards.Insert(Math.Clamp(place ?? chance.Range(0, cards.Count + 1), 0, cards.Count), (KegCard.Keg, known));
    }

    public void DigUp() => cards.RemoveAt(Nearest);

    /// <summary>Tells the seat the place of the next keg.</summary>
    public int Foresee(int seat)
    {
        var place = Nearest;
        Show(seat, place + 1);
        return place;
    }

    public KegCard[] Glimpse(int seat, int count)
    {
        Show(seat, count);
        return [.. Cards.Take(count)];
    }

    /// <summary>The first keg whose place the seat knows, or -1.</summary>
    public int KnownKeg(int seat) => cards.FindIndex(it => it.Card == KegCard.Keg && Knows(it, seat));

    /// <summary>How many cards from the top the seat knows to be no kegs.</summary>
    public int SafeDraws(int seat) => cards.TakeWhile(it => it.Card != KegCard.Keg && Knows(it, seat)).Count();

    /// <summary>How likely the card at that place is a keg, as far as the seat can tell.</summary>
    public float Risk(int seat, int place = 0)
    {
        if (place >= cards.Count)
            return 0;
        if (Knows(cards[place], seat))
            return cards[place].Card == KegCard.Keg ? 1 : 0;
        var hidden = cards.FindAll(it => !Knows(it, seat));
        return (float)hidden.Count(it => it.Card == KegCard.Keg) / hidden.Count;
    }

    int Nearest => cards.FindIndex(it => it.Card == KegCard.Keg);

    void Show(int seat, int count)
    {
        for (var i = 0; i < Math.Min(count, cards.Count); i++)
            cards[i] = (cards[i].Card, cards[i].KnownBy | Bit(seat));
    }

    static bool Knows((KegCard Card, int KnownBy) it, int seat) => (it.KnownBy & Bit(seat)) != 0;

    static int Bit(int seat) => 1 << seat;
}
