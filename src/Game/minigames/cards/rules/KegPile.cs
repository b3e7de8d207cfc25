namespace Halvex;

/// <summary>The face-down pile. It remembers which seat knows of which card whether it is a keg, and who has put a keg where it lies.</summary>
public sealed class KegPile
{
    readonly List<Buried> cards = [];

    public int Count => cards.Count;

    public IEnumerable<KegCard> Cards => cards.Select(it => it.Card);

    public int Kegs => cards.Count(it => it.IsKeg);

    int Nearest => cards.FindIndex(it => it.IsKeg);

    public void Add(IEnumerable<KegCard> more) => cards.AddRange(more.Select(card => new Buried(card)));

    /// <summary>The top card, and who has put it there; -1 = chance has.</summary>
    public (KegCard Card, int BuriedBy) Draw()
    {
        var top = cards[0];
        cards.RemoveAt(0);
        return (top.Card, top.By);
    }

    public void Shuffle(Chance chance)
    {
        chance.Shuffle(cards);
        for (var i = 0; i < cards.Count; i++)
            cards[i] = new(cards[i].Card);
    }

    /// <summary>Only the one who buries a keg knows the place, and what everybody else knew of the pile is worth nothing from then on.</summary>
    public void Bury(int seat, int? place, Chance chance)
    {
        var known = place == null ? 0 : Bit(seat);
        for (var i = 0; i < cards.Count; i++)
            cards[i] = cards[i] with { KnownBy = cards[i].KnownBy & known };
        cards.Insert(Math.Clamp(place ?? chance.Range(0, cards.Count + 1), 0, cards.Count), new(KegCard.Keg, known, seat));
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
    public int KnownKeg(int seat) => cards.FindIndex(it => it.IsKeg && it.IsKnownTo(seat));

    /// <summary>How many cards from the top the seat knows to be no kegs.</summary>
    public int SafeDraws(int seat) => cards.TakeWhile(it => !it.IsKeg && it.IsKnownTo(seat)).Count();

    /// <summary>How likely the card at that place is a keg, as far as the seat can tell.</summary>
    public float Risk(int seat, int place)
    {
        if (place >= cards.Count)
            return 0;
        if (cards[place].IsKnownTo(seat))
            return cards[place].IsKeg ? 1 : 0;
        var hidden = cards.FindAll(it => !it.IsKnownTo(seat));
        return (float)hidden.Count(it => it.IsKeg) / hidden.Count;
    }

    void Show(int seat, int count)
    {
        for (var i = 0; i < Math.Min(count, cards.Count); i++)
            cards[i] = cards[i] with { KnownBy = cards[i].KnownBy | Bit(seat) };
    }

    static int Bit(int seat) => 1 << seat;

    readonly record struct Buried(KegCard Card, int KnownBy = 0, int By = -1)
    {
        public bool IsKeg => Card == KegCard.Keg;

        public bool IsKnownTo(int seat) => (KnownBy & Bit(seat)) != 0;
    }
}
