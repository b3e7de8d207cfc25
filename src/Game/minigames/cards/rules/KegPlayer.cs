namespace Halvex;

/// <summary>
/// A computer player. It knows what its seat can know, and weighs that by its temper.
/// Its attention is the share of moves that it thinks about; otherwise it just draws.
/// </summary>
public sealed class KegPlayer(CardPlayerInfo temper, float attention, Chance chance)
{
    /// <summary>By difficulty.</summary>
    public static readonly float[] Attention = [0.15f, 0.4f, 0.7f, 1];

    // What a card must be worth to be played, and how much that varies.
    const float Patience = 0.3f, Mood = 0.12f;

    static readonly KegCard[] worthless = [KegCard.Reverse, KegCard.Hurry, KegCard.Gift, KegCard.Foresee, KegCard.Shuffle, KegCard.Steal];

    /// <summary>Without a card that avoids a draw, a hand is worth changing.</summary>
    public static bool WantsChange(KegView view) => !view.Holds(KegCard.Yawn) && !view.Holds(KegCard.PullDown);

    public KegMove Choose(KegView view) => view.Question switch
    {
        KegQuestion.Ears => new(Covers(view) ? KegCard.Ears : KegCard.None),
        KegQuestion.Place => Place(view),
        _ => chance.Happens(attention) ? Turn(view) : default,
    };

    KegMove Turn(KegView view)
    {
        var (best, worth) = view.Hand.Distinct().Where(card => view.CanPlay(card))
            .Select(card => (card, Worth: Worth(card, view) + chance.Range(-Mood, Mood) * (1 + temper.whim)))
            .DefaultIfEmpty()
            .MaxBy(it => it.Worth);
        return worth < Patience ? default : Play(best, view);
    }

    // Water halves the fear, as it is gone after the first keg.
    float Worth(KegCard card, KegView view)
    {
        var risk = view.Risk();
        var fear = risk * temper.fear * (view.IsWet ? 0.5f : 1.5f);
        var others = view.Risk(1);
        return card switch
        {
            KegCard.Yawn => fear,
            KegCard.PullDown => fear + risk * temper.spite,
            KegCard.Shuffle => view.KnownKeg is >= 0 and < 2 ? fear : 0,
            KegCard.Foresee => risk is > 0 and < 1 ? fear * 1.2f : 0,
            KegCard.Rebury => fear * 1.1f + others * temper.spite * 0.3f,
            KegCard.Steal => (0.3f + 0.7f * temper.greed) * (view.IsWet ? 0.5f : 1),
            KegCard.Gift => view.Hand.Count > 3 ? temper.spite * 0.3f : 0,
            KegCard.Hurry => others * temper.spite + 0.2f * temper.spite,
            KegCard.Reverse => others * (view.Offender == view.Next ? 0 : temper.spite),
            _ => 0,
        };
    }

    KegMove Play(KegCard card, KegView view) => card switch
    {
        KegCard.PullDown or KegCard.Steal or KegCard.Hurry => new(card, Victim(card, view)),
        KegCard.Gift => new(card, Victim(card, view), Given: Worst(view)),
        KegCard.Rebury => new(card, Place: Trap(view)),
        _ => new(card),
    };

    int Victim(KegCard card, KegView view)
    {
        var targets = view.Targets(card).ToList();
        if (targets.Contains(view.Offender) && chance.Happens(temper.spite))
            return view.Offender;
        return card == KegCard.Steal && chance.Happens(temper.greed) ? targets.MaxBy(view.CardsOf) : chance.OneOf(targets);
    }

    // The keg is meant for the next seat, or for the one that has earned it.
    int Trap(KegView view) => view.PlaceOf(view.Offender >= 0 && chance.Happens(temper.spite) ? view.Offender : -1);

    static KegCard Worst(KegView view)
    {
        var hand = view.Hand.ToList();
        hand.Remove(KegCard.Gift);
        return worthless.FirstOrDefault(hand.Contains, hand[0]);
    }

    bool Covers(KegView view) => view.Threat switch
    {
        KegCard.PullDown => view.Risk() > 0 && (!view.IsWet || chance.Happens(temper.fear)),
        KegCard.Hurry => chance.Happens(temper.fear * (view.IsWet ? 0.4f : 0.9f)),
        KegCard.Steal => chance.Happens(temper.greed * 0.7f),
        _ => false,
    };

    KegMove Place(KegView view)
    {
        if (view.CanPlay(KegCard.PullDown) && chance.Happens(temper.spite))
            return new(KegCard.PullDown, Victim(KegCard.PullDown, view));
        return new(Place: chance.Happens(temper.spite) ? Trap(view) : null);
    }
}
