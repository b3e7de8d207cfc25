namespace Halvex;

/// <summary>
/// The player at the auction. He pays for an offer before it leaves, and the saved game keeps a note of it until the server has answered.
/// The server knows a repeated offer, so the note may be sent any number of times.
/// </summary>
/// <param name="holdings">Pay and are paid back.</param>
/// <param name="isBeingCopied">The game is on its way to the cloud.</param>
/// <param name="send">Has the server told of an offer, if there is a connection.</param>
public class Bidder(Holdings holdings, Func<bool> isBeingCopied, Action<Bidder.Note> send)
{
    public const string NoteKey = "bidoffer";
    public const int BuyOutsADay = 5;

    const string Key = "playerBidInfo";

    /// <summary>An offer that is paid for and not yet answered.</summary>
    public sealed class Note
    {
        public int idx, price;
        public bool buyout;
    }

    public PlayerBidInfo playerBidInfo { get; private set; } = new();

    /// <summary>There is at most one: the answer does not say to which offer it belongs.</summary>
    public Note? UnderWay { get; private set; }

    public bool MayBuyOut => playerBidInfo.bidtype == 0;

    public void Load()
    {
        UnderWay = World.Preferences.GetDocument<Note>(NoteKey);
        var today = playerBidInfo = World.Preferences.GetDocument<PlayerBidInfo>(Key) ?? new();
        if (Util.TurnDay(ref today.bidtime))
            today.bidtype = today.bidcount = 0;
        World.Preferences.SetDocument(Key, today);
    }

    /// <summary>Pays and sends, or answers why not. A lot that is gone is one of zeros.</summary>
    public RtAlertInfo? Offer(BidingInfo lot, bool buyout)
    {
        var note = new Note { idx = lot.idx, price = buyout ? lot.BuyOut : lot.NextBid, buyout = buyout };
        if ((ObjectionTo(note) ?? holdings.Pay(Price.Gold(note.price))) is { } refusal)
            return refusal;
        World.Preferences.SetDocument(NoteKey, UnderWay = note);
        World.Preferences.Flush();
        Send();
        return null;
    }

    /// <summary>Sends the offer that is under way, if there is one.</summary>
    public void Send()
    {
        if (UnderWay is { } note)
            send(note);
    }

    /// <summary>Takes the server's answer. Goods, and the gold of a refused offer, come by mail.</summary>
    /// <returns>What to tell the player.</returns>
    public RtAlertInfo? Settle(int result)
    {
        var note = UnderWay;
        UnderWay = null;
        World.Preferences.Delete(NoteKey);

        // For a lot that it doesn't know, the server has taken nothing.
        if (note != null && result == (int)RtAlertInfo.BidNoItem)
            holdings.Role.AddGold(note.price);

        if (result != 0)
            return (RtAlertInfo)result;
        if (note is not { buyout: true })
            return note == null ? null : RtAlertInfo.BidSucess;
        CountBuyOut();
        return RtAlertInfo.BidSucessLimit;
    }

    /// <summary>Has today's buy-outs count on in the game that has been restored in place of this one.</summary>
    public void KeepCount()
    {
        var copied = World.Preferences.GetDocument<PlayerBidInfo>(Key) ?? new();
        if ((playerBidInfo.bidtime, playerBidInfo.bidcount).CompareTo((copied.bidtime, copied.bidcount)) > 0)
            World.Preferences.SetDocument(Key, playerBidInfo);
    }

    RtAlertInfo? ObjectionTo(Note note) =>
        !NetMgr.Current.isConnect ? RtAlertInfo.AuctionOffline
        : UnderWay != null ? RtAlertInfo.OfferUnderWay
        : isBeingCopied() ? RtAlertInfo.PigeonUnderWay
        : note.buyout && !MayBuyOut ? RtAlertInfo.PlayeClimbEquipRewardLimit
        : note.idx == 0 ? RtAlertInfo.BidLimit
        : !World.Preferences.TrySave() ? RtAlertInfo.CantSave
        : null;

    void CountBuyOut()
    {
        playerBidInfo.bidtype = ++playerBidInfo.bidcount >= BuyOutsADay ? 1 : 0;
        World.Preferences.SetDocument(Key, playerBidInfo);
        World.Audio.Play("reward");
    }
}

public static partial class HalvexStruct
{
    /// <summary>The day's buy-outs, "playerBidInfo".</summary>
    public class PlayerBidInfo
    {
        public int bidtype;     // 1 = used up
        public int bidcount;
        public long bidtime;    // the start of the counted day
    }

    public class BidingInfoList
    {
        public BidingInfo[] bidingInfolist = [];
    }
}
