namespace Halvex;

/// <summary>
/// One game of 火药桶, without widgets. It asks one seat at a time (<see cref="Asked"/>, <see cref="Question"/>), takes its
/// <see cref="KegMove"/>, and queues what comes of it as <see cref="Reports"/>.
/// </summary>
public sealed partial class KegGame
{
    public const int Seats = 5, FullHand = 11;
    const int DealtCards = 4, Glimpsed = 3;

    readonly Chance chance;
    readonly List<KegCard>[] hands = [.. Enumerable.Range(0, Seats).Select(_ => new List<KegCard>())];
    readonly int[] hurried = new int[Seats], offender = [.. Enumerable.Repeat(-1, Seats)];
    readonly List<int> fallen = [];
    readonly List<KegCard> kegs;

    (int From, KegMove Move) aimed;
    bool doused;    // the card was aimed after a keg was put out, and not instead of a draw

    /// <summary>Deals everybody a bucket of water and four more cards. The kegs join the pile when the game begins.</summary>
    public KegGame(IEnumerable<KegCard> deck, Chance chance)
    {
        this.chance = chance;
        var cards = deck.ToList();
        kegs = cards.FindAll(card => card == KegCard.Keg);
        var water = cards.FindAll(card => card == KegCard.Water);
        Pile.Add(cards.Where(card => card is not (KegCard.Keg or KegCard.Water)));
        Pile.Shuffle(chance);
        foreach (var hand in hands)
        {
            hand.Add(KegCard.Water);
            Deal(hand);
        }
        Pile.Add(water.Skip(Seats));

        // Nobody moves before it begins.
        Question = KegQuestion.Over;
    }

    public KegPile Pile { get; } = new();
    public List<KegCard> Discards { get; } = [];
    public Queue<KegReport> Reports { get; } = [];
    public KegQuestion Question { get; private set; }

    /// <summary>Who has to answer.</summary>
    public int Asked { get; private set; }

    /// <summary>Whose turn it is.</summary>
    public int Turn { get; private set; }

    /// <summary>How many draws the turn still asks for.</summary>
    public int DrawsLeft { get; private set; }

    /// <summary>1 with the order of the seats, -1 against it.</summary>
    public int Direction { get; private set; } = 1;

    /// <summary>The card that <see cref="KegQuestion.Ears"/> is about, and who has played it.</summary>
    public (int From, KegCard Card) Threat => (aimed.From, aimed.Move.Card);

    public IReadOnlyList<KegCard> Hand(int seat) => hands[seat];

    public bool IsIn(int seat) => !fallen.Contains(seat);

    /// <summary>Who last aimed a card at that seat or buried the keg that it drew, or -1. A gift makes up for it.</summary>
    public int OffenderOf(int seat) => offender[seat];

    /// <summary>1 is the winner; who is still in has none yet.</summary>
    public int RankOf(int seat) => fallen.IndexOf(seat) is >= 0 and var order ? Seats - order : fallen.Count == Seats - 1 ? 1 : 0;

    public int Next(int seat)
    {
        do
            seat = (seat + Direction + Seats) % Seats;
        while (!IsIn(seat));
        return seat;
    }

    /// <summary>Who draws one card after the other if nobody plays any.</summary>
    public IEnumerable<int> Drawers()
    {
        // The draw that brought the keg which is being buried is over.
        var (seat, draws) = (Turn, Question == KegQuestion.Place ? DrawsLeft - 1 : DrawsLeft);
        while (true)
        {
            for (; draws > 0; draws--)
                yield return seat;
            seat = Next(seat);
            draws = 1 + hurried[seat];
        }
    }

    /// <summary>Before the game begins: all dealt cards but the water go back, and others come.</summary>
    public void ChangeHand(int seat)
    {
        Pile.Add(hands[seat].FindAll(card => card != KegCard.Water));
        hands[seat].RemoveAll(card => card != KegCard.Water);
        Pile.Shuffle(chance);
        Deal(hands[seat]);
    }

    public void Begin(int seat)
    {
        Pile.Add(kegs);
        Pile.Shuffle(chance);
        BeginTurn(seat);
    }

    /// <summary>False, and nothing happens, when the rules don't allow it.</summary>
    public bool Answer(KegMove move) => Question switch
    {
        KegQuestion.Turn => move.Card == KegCard.None ? Draw() : Play(move),
        KegQuestion.Ears => Hear(move.Card),
        KegQuestion.Place => Bury(move),
        _ => false,
    };

    /// <summary>Whether the asked seat may play that card now.</summary>
    public bool CanPlay(KegCard card) => Question switch
    {
        KegQuestion.Turn => card is > KegCard.Keg and not (KegCard.Ears or KegCard.Water) && hands[Asked].Contains(card)
            && (card != KegCard.Gift || hands[Asked].Count > 1) && (card != KegCard.Steal || Targets(card).Any()),
        KegQuestion.Ears => card == KegCard.Ears,
        KegQuestion.Place => card == KegCard.PullDown && hands[Asked].Contains(card),
        _ => false,
    };

    /// <summary>At whom the asked seat can aim that card; at nobody if it isn't aimed.</summary>
    public IEnumerable<int> Targets(KegCard card)
    {
        var others = Enumerable.Range(0, Seats).Where(seat => seat != Asked && IsIn(seat));
        return card switch
        {
            KegCard.PullDown or KegCard.Gift => others,
            KegCard.Steal => others.Where(seat => hands[seat].Count > 0),
            KegCard.Hurry => [Next(Asked)],
            _ => [],
        };
    }

    void Deal(List<KegCard> hand)
    {
        for (var i = 0; i < DealtCards; i++)
            hand.Add(Pile.Draw().Card);
    }

    void BeginTurn(int seat)
    {
        (Turn, DrawsLeft, hurried[seat]) = (seat, 1 + hurried[seat], 0);
        Reports.Enqueue(new KegTurn(seat, DrawsLeft));
        Ask(KegQuestion.Turn, seat);
    }

    void Ask(KegQuestion question, int seat) => (Question, Asked) = (question, seat);

    // One draw of the turn is settled, by whomever.
    void EndDraw()
    {
        if (fallen.Count == Seats - 1)
        {
            Ask(KegQuestion.Over, Next(Turn));
            Reports.Enqueue(new KegWon(Asked));
        }
        else if (--DrawsLeft > 0 && IsIn(Turn))
        {
            Ask(KegQuestion.Turn, Turn);
        }
        else
        {
            BeginTurn(Next(Turn));
        }
    }
}
