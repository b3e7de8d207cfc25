namespace Halvex;

/// <summary>
/// The player at the auction. He pays for an offer before it leaves, and the saved game keeps a note of it until the server has answered.
/// The server knows a repeated offer, so the note may be sent any number of times.
/// </summary>
[KnowsPanels]
public class Bidder(HalvexManager game)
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

    /// <summary>Pays and sends, or tells the player why not. A lot that is gone is one of zeros.</summary>
    public void Offer(BidingInfo lot, bool buyout)
    {
        var note = new Note { idx = lot.idx, price = buyout ? lot.BuyOut : lot.NextBid, buyout = buyout };
        if (!game.alertManager.Refuses(ObjectionTo(note) ?? Price.Gold(note.price).Pay()))
        {
            World.Preferences.SetDocument(NoteKey, UnderWay = note);
            World.Preferences.Flush();
            Send();
        }
    }

    /// <summary>Sends the offer that is under way, if there is one.</summary>
    public void Send()
    {
        if (UnderWay is { } note)
            HalvexManager.cmd.game.BidOfferInfo(game.Role.accountid, note.price, note.idx);
    }

    /// <summary>Takes the server's answer. Goods, and the gold of a refused offer, come by mail.</summary>
    public void Settle(int result)
    {
        var note = UnderWay;
        UnderWay = null;
        World.Preferences.Delete(NoteKey);

        // For a lot that it doesn't know, the server has taken nothing.
        if (note != null && result == (int)RtAlertInfo.BidNoItem)
            game.Role.AddGold(note.price);

        if (result != 0)
            game.alertManager.ShowAlertContent(result);
        else if (note is { buyout: true })
            CountBuyOut();
        else if (note != null)
            game.alertManager.ShowAlertType(RtAlertInfo.BidSucess);
    }

    /// <summary>Has today's buy-outs count on in the game that has been restored in place of this one.</summary>
    public void KeepCount()
    {
        var copied = World.Preferences.GetDocument<PlayerBidInfo>(Key) ?? new();
        if ((playerBidInfo.bidtime, playerBidInfo.bidcount).CompareTo((copied.bidtime, copied.bidcount)) > 0)
            World.Preferences.SetDocument(Key, playerBidInfo);
    }

    RtAlertInfo? ObjectionTo(Note note) =>
        !game.netMgr.isConnect ? RtAlertInfo.AuctionOffline
        : UnderWay != null ? RtAlertInfo.OfferUnderWay
        : game.cloud.IsUploading ? RtAlertInfo.PigeonUnderWay
        : note.buyout && !MayBuyOut ? RtAlertInfo.PlayeClimbEquipRewardLimit
        : note.idx == 0 ? RtAlertInfo.BidLimit
        : null;

    void CountBuyOut()
    {
        playerBidInfo.bidtype = ++playerBidInfo.bidcount >= BuyOutsADay ? 1 : 0;
        World.Preferences.SetDocument(Key, playerBidInfo);
        game.alertManager.ShowAlertType(RtAlertInfo.BidSucessLimit);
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
