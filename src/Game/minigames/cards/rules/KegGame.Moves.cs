namespace Halvex;

// What a move does.
public sealed partial class KegGame
{
    bool Draw()
    {
        Take(Turn, by: Turn);
        return true;
    }

    bool Play(KegMove move)
    {
        var targets = Targets(move.Card).ToList();
        if (!CanPlay(move.Card) || targets.Count > 0 && !targets.Contains(move.Target) || !HasGift(move))
            return false;
        if (targets.Count > 0)
        {
            Aim(move);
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
        aimed = (Asked, move);
        doused = Question == KegQuestion.Place;
        offender[move.Target] = Asked;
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
            case KegCard.Gift:
                Move(move.Given, from, move.Target);
                offender[move.Target] = -1;
                break;
        }
    }

    void Move(KegCard card, int from, int to)
    {
        hands[from].Remove(card);
        Reports.Enqueue(new KegMoved(to, card, from, Dropped: !Keep(to, card)));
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
        var (card, buriedBy) = Pile.Draw();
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
            Reports.Enqueue(new KegDoused(seat, buriedBy));
            if (buriedBy >= 0 && buriedBy != seat)
                offender[seat] = buriedBy;
            Ask(KegQuestion.Place, seat);
            return;
        }
        Discards.AddRange([.. hands[seat], card]);
        hands[seat].Clear();
        fallen.Add(seat);
        Reports.Enqueue(new KegFell(seat, by, buriedBy));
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
}
