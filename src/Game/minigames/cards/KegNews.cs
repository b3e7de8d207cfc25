namespace Halvex;

/// <summary>Puts a game into words, as the player may hear them.</summary>
public sealed class KegNews(HalvexData tables, IReadOnlyList<string> names, int me)
{
    /// <summary>Null when there is nothing to say.</summary>
    public string? Of(KegReport report) => report switch
    {
        KegTurn { Draws: > 1 } turn when turn.Seat != me => $"{names[turn.Seat]}得连摸{turn.Draws}张",
        KegPlayed played => Line(played.Card, played.Seat, played.Target),
        KegCovered covered => $"{Line(KegCard.Ears, covered.Seat)}：{CardName(covered.Card)}不算",
        KegDrew { Card: KegCard.Keg } lit => Line(KegCard.Keg, lit.Seat),
        KegDrew { Dropped: true } drew => $"{names[drew.Seat]}手里满了，摸来的丢了",
        KegDrew drew => drew.Seat == me ? $"你摸到{CardName(drew.Card)}" : $"{names[drew.Seat]}摸了一张，没响",
        KegMoved { Dropped: true } moved => $"{names[moved.Seat]}手里满了，{names[moved.From]}送的丢了",
        KegMoved moved => $"{names[moved.From]}的{(moved.Seat == me || moved.From == me ? CardName(moved.Card) : "一张牌")}到了{names[moved.Seat]}手里",
        KegDoused doused => $"{names[doused.Seat]}浇灭了{Keg(doused.Seat, doused.BuriedBy)}",
        KegBuried buried => $"{names[buried.Seat]}把桶埋回牌堆，在哪儿不说",
        KegFell fell => $"{names[fell.Seat]}没水，栽在{Keg(fell.Seat, fell.BuriedBy)}上",
        KegWon won => $"{names[won.Seat]}坐到了最后",
        _ => null,
    };

    /// <summary>What a card of one seat does, to another if it is aimed.</summary>
    public string Line(KegCard card, int seat, int target = -1) =>
        string.Format(tables.getCardInfo((int)card).news, names[seat], target < 0 ? "" : names[target]);

    /// <summary>Why the player is out.</summary>
    public string Reason(KegFell fell) =>
        (fell.By == me ? "你" : $"{names[fell.By]}拉你下水，") + $"摸到{(fell.By != me && fell.By == fell.BuriedBy ? "他埋的桶" : Keg(me, fell.BuriedBy))}，手里没水。";

    string Keg(int seat, int buriedBy) => buriedBy < 0 ? "火药桶" : buriedBy == seat ? "自己埋的桶" : $"{names[buriedBy]}埋的桶";

    public string CardName(KegCard card) => $"【{tables.getCardInfo((int)card).name}】";
}
