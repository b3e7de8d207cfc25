namespace Halvex;

/// <summary>
/// One game of 火药桶, without widgets. It asks one seat at a time (<see cref="Asked"/>, <see cref="Question"/>), takes its
/// <see cref="KegMove"/>, and queues what comes of it as <see cref="Reports"/>.
/// </summary>
public sealed class KegGame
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

    /// <summary>Who last aimed a card at that seat, or -1.</summary>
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
    public IEnumerable<int> Targets(KegCard card) => card is KegCard.PullDown or KegCard.Steal or KegCard.Gift
        ? Enumerable.Range(0, Seats).Where(seat => seat != Asked && IsIn(seat) && (card != KegCard.Steal || hands[seat].Count > 0))
        : [];

    void Deal(List<KegCard> hand)
    {
        for (var i = 0; i < DealtCards; i++)
            hand.Add(Pile.Draw());
    }

    void BeginTurn(int seat)
    {
        (Turn, DrawsLeft, hurried[seat]) = (seat, 1 + hurried[seat], 0);
        Reports.Enqueue(new KegTurn(seat, DrawsLeft));
        Ask(KegQuestion.Turn, seat);
    }

    void Ask(KegQuestion question, int seat) => (Question, Asked) = (question, seat);

    bool Draw()
    {
        Take(Turn, by: Turn);
        return true;
    }

    bool Play(KegMove move)
    {
        if (!CanPlay(move.Card) || Targets(move.Card).Any() && !Targets(move.Card).Contains(move.Target) || !HasGift(move))
            return false;
        var target = move.Card == KegCard.Hurry ? Next(Turn) : move.Target;
        if (target >= 0 && (move.Card == KegCard.Hurry || Targets(move.Card).Any()))
        {
            Aim(move with { Target = target });
            return true;
        }

        Discard(move.Card, -1);
        switch (move.Card)
        {
            case KegCard.Foresee: Reports.Enqueue(new KegForeseen(Turn, Pile.Foresee(Turn))); break;
            case KegCard.Reverse: Direction = -Direction; break;
            case KegCard.Shuffle:
                Pile.Shuffle(chance);
                Reports.Enqueue(new KegGlimpsed(Turn, Pile.Glimpse(Turn, Glimpsed)));
                break;
            case KegCard.Rebury:
                Pile.DigUp();
                Pile.Bury(Turn, move.Place, chance);
                break;
            case KegCard.Yawn: EndDraw(); break;
        }
        return true;
    }

    // What is given must be held besides the card that gives it.
    bool HasGift(KegMove move) => move.Card != KegCard.Gift
        || hands[Asked].Count(card => card == move.Given) > (move.Given == KegCard.Gift ? 1 : 0);

    void Aim(KegMove move)
    {
        (aimed, offender[move.Target], doused) = ((Asked, move), Asked, Question == KegQuestion.Place);
        Discard(move.Card, move.Target);
        if (hands[move.Target].Contains(KegCard.Ears))
            Ask(KegQuestion.Ears, move.Target);
        else
            Hit();
    }

    void Discard(KegCard card, int target)
    {
        hands[Asked].Remove(card);
        Discards.Add(card);
        Reports.Enqueue(new KegPlayed(Asked, card, target));
    }

    bool Hear(KegCard answer)
    {
        if (answer is not (KegCard.None or KegCard.Ears))
            return false;
        if (answer == KegCard.None)
        {
            Hit();
            return true;
        }

        hands[Asked].Remove(KegCard.Ears);
        Discards.Add(KegCard.Ears);
        Reports.Enqueue(new KegCovered(Asked, aimed.Move.Card, aimed.From));
        if (doused)
            EndDraw();
        else
            Ask(KegQuestion.Turn, Turn);
        return true;
    }

    // The aimed card does what it says.
    void Hit()
    {
        var (from, move) = aimed;
        Ask(KegQuestion.Turn, Turn);
        switch (move.Card)
        {
            case KegCard.PullDown: Take(move.Target, by: from); break;
            case KegCard.Hurry: hurried[move.Target]++; break;
            case KegCard.Steal: Move(chance.OneOf(hands[move.Target]), move.Target, from); break;
            case KegCard.Gift: Move(move.Given, from, move.Target); break;
        }
    }

    void Move(KegCard card, int from, int to)
    {
        hands[from].Remove(card);
        Keep(to, card);
        Reports.Enqueue(new KegMoved(to, card, from));
    }

    // A full hand has no place for one more.
    bool Keep(int seat, KegCard card)
    {
        var fits = hands[seat].Count < FullHand;
        (fits ? hands[seat] : Discards).Add(card);
        return fits;
    }

    void Take(int seat, int by)
    {
        var card = Pile.Draw();
        if (card != KegCard.Keg)
        {
            Reports.Enqueue(new KegDrew(seat, card, by, Dropped: !Keep(seat, card)));
            EndDraw();
            return;
        }

        Reports.Enqueue(new KegDrew(seat, card, by, Dropped: false));
        if (hands[seat].Remove(KegCard.Water))
        {
            Discards.Add(KegCard.Water);
            Reports.Enqueue(new KegDoused(seat));
            Ask(KegQuestion.Place, seat);
            return;
        }
        Discards.AddRange([.. hands[seat], card]);
        hands[seat].Clear();
        fallen.Add(seat);
        Reports.Enqueue(new KegFell(seat, by));
        EndDraw();
    }

    bool Bury(KegMove move)
    {
        var pulls = move.Card == KegCard.PullDown;
        if (move.Card != KegCard.None && !(pulls && CanPlay(move.Card) && Targets(move.Card).Contains(move.Target)))
            return false;
        Pile.Bury(Asked, pulls ? 0 : move.Place, chance);
        Reports.Enqueue(new KegBuried(Asked));
        if (pulls)
            Aim(move);
        else
            EndDraw();
        return true;
    }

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
