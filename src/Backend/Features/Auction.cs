using Halvex.Net.GameProtocolClient;
using static Halvex.Net.QNDLL;

namespace Halvex.Backend;

/// <summary>
/// Seven lots go under the hammer at every full hour. The game pays for an offer before it sends it,
/// so the gold of an offer that is beaten or comes too late goes back by mail. The goods come by mail too.
/// </summary>
sealed class Auction(Realm realm)
{
    const int Round = 3600, LotsInRound = 7, Open = 0, Closed = 1, Gold = 20002;

    Database Database => realm.Database;
    long RoundEnd => (realm.Clock.Now / Round + 1) * Round;

    public SC_BidList Watch(Session session)
    {
        CatchUp();
        session.WatchesLots = true;
        return new(Result.Done, Current());
    }

    public BidingInfo[] Current() => Lots($"SELECT * FROM lot WHERE ends = {RoundEnd}");

    /// <summary>Knocks down the lots whose time is up, and puts up this hour's.</summary>
    public void CatchUp()
    {
        // An end beyond the next round's means that the machine's clock was set back: no bidder should wait for that.
        var ended = Lots($"UPDATE lot SET closed = 1 WHERE closed = 0 AND ends NOT BETWEEN {RoundEnd} AND {RoundEnd + Round} RETURNING *");
        foreach (var lot in ended.Where(lot => lot.accountid != 0))
            realm.Mail.Answer(HighestOffer(lot), lot.accountid, Letter.LotWon, GoodsOf(lot));
        Announce(ended);
        if (Database.Number($"SELECT id FROM lot WHERE ends = {RoundEnd}") == null)
            Announce(PutUp());
    }

    /// <summary>A game that has had no answer sends its offer again, however much later: it gets the same result, and nothing changes.</summary>
    public int Offer(int account, int idx, int price)
    {
        CatchUp();
        if (Database.Number($"""
            SELECT result FROM offer JOIN past ON past.account = offer.account AND number > first AND number <= last
            WHERE game = {account} AND lot = {idx} AND price = {price}
            """) is { } earlier)
            return earlier;
        if (Lots($"SELECT * FROM lot WHERE id = {idx}") is not [var lot] || !IsAPriceOf(lot, price))
            return Result.NoSuchLot;

        var number = realm.Histories.Next();
        var result = Weigh(number, account, lot, price);
        Database.Run($"INSERT INTO offer VALUES ({number}, {account}, {idx}, {price}, {result})");
        return result;
    }

    /// <summary>Takes back the highest bids that the player's game no longer remembers. It went back to a copy, and has their gold again.</summary>
    public void Forget(int account)
    {
        var forgotten = Lots($"""
            SELECT * FROM lot WHERE closed = 0 AND bidder = {account}
            AND NOT EXISTS (SELECT 1 FROM past WHERE game = {account} AND account = {account} AND offer > first AND offer <= last)
            """);
        foreach (var lot in forgotten)
        {
            // Should he go back to a copy that remembers the bid, he finds its gold in his mail.
            Refund(HighestOffer(lot), lot);

            // It gets a new number: under the old one, whoever has bid for it before would seem to repeat that offer.
            Announce(Array.ConvertAll(Lots($"DELETE FROM lot WHERE id = {lot.idx} RETURNING *"), old => old with { type = Closed }));
            Announce(PutUp(new(lot.itemid, lot.itemnum, lot.biddingmin, lot.biddingmax)));
        }
    }

    int Weigh(int number, int account, BidingInfo lot, int price)
    {
        var offer = lot with { accountid = account, price = price };
        if (lot.type != Open || price <= lot.price)
        {
            Refund(number, offer);
            return Result.LotGone;
        }

        if (lot.accountid != 0)
            Refund(HighestOffer(lot), lot);
        var sold = price == BuyOutPrice(lot);
        Announce(Lots($"UPDATE lot SET bidder = {account}, price = {price}, closed = {sold}, offer = {number} WHERE id = {lot.idx} RETURNING *"));
        if (sold)
            realm.Mail.Answer(number, account, Letter.LotWon, GoodsOf(lot));
        return Result.Done;
    }

    int HighestOffer(BidingInfo lot) => Database.Number($"SELECT offer FROM lot WHERE id = {lot.idx}")!.Value;

    BidingInfo[] PutUp()
    {
        // Closed lots stay for a day, so that a late offer still finds its lot.
        Database.Run($"DELETE FROM lot WHERE closed AND ends < {RoundEnd - 24 * Round}");
        Lot[] lots = [.. realm.Rewards.Lots];
        new Random((int)(RoundEnd / Round)).Shuffle(lots);
        return [.. lots.Take(LotsInRound).SelectMany(PutUp)];
    }

    BidingInfo[] PutUp(Lot lot) => Lots($"""
        INSERT INTO lot (biddingmin, biddingmax, item, count, ends) VALUES ({lot.biddingmin}, {lot.biddingmax}, {lot.itemid}, {lot.count}, {RoundEnd})
        RETURNING *
        """);

    void Refund(int number, BidingInfo offer) => realm.Mail.Answer(number, offer.accountid, Letter.Refund, new(Gold, offer.price));

    void Announce(BidingInfo[] lots)
    {
        if (lots is not [])
            realm.Players.TellAll(session => session.WatchesLots, new SC_NotifyBidList(Result.Done, lots));
    }

    static bool IsAPriceOf(BidingInfo lot, int price) => price >= lot.biddingmin && price <= lot.biddingmax || price == BuyOutPrice(lot);

    // In single precision, as the game works it out.
    static int BuyOutPrice(BidingInfo lot) => (int)(lot.biddingmax * 1.2f);

    static Goods GoodsOf(BidingInfo lot) => new(lot.itemid, lot.itemnum);

    BidingInfo[] Lots(FormattableString sql) => [.. Database.Rows(sql, row => new BidingInfo(
        idx: row.GetInt32(0), accountid: row.GetInt32(1), price: row.GetInt32(2), type: row.GetInt32(3), biddingmin: row.GetInt32(4),
        biddingmax: row.GetInt32(5), itemid: row.GetInt32(6), itemnum: row.GetInt32(7), group: 0, time: row.GetInt64(8)))];
}
