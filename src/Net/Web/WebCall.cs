/*
 * Describes the requests to the web backend as plain values, which ServerAddresses turns into
 * addresses: Verb opens the path, Segment picks the configured text that closes it, and Service
 * picks host and port.
 */
namespace Halvex.Net;

/// <summary>
/// Main is the fallback in ServerAddresses.Of: a value added here without a case there goes to
/// WebPort.
/// </summary>
public enum WebService { Main, Endless, Test }

public enum AccessSegment { Short, Long }

/// <summary>One kind of request to the web backend: a form posted to /verb/houtai/segment.</summary>
public sealed record WebCall(string Verb, AccessSegment Segment, WebService Service = WebService.Main)
{
    /// <summary>
    /// A verb alone is not unique: EndlessRankList and TestRankList differ only in Service, which
    /// by default means port 20090 against 25090.
    /// </summary>
    public static readonly WebCall
        ResourceList = new("get_gameresource", AccessSegment.Short),
        AccountOpen = new("account_open", AccessSegment.Short),
        ServerTime = new("server_time", AccessSegment.Short),
        SaveUpload = new("client_updateplayerinfo", AccessSegment.Short),
        SaveDownload = new("client_downloadplayerinfo", AccessSegment.Short),
        MailList = new("get_mail", AccessSegment.Long),
        GiftCode = new("send_mail", AccessSegment.Long),
        BidOffer = new("bidingoffer", AccessSegment.Long),
        AbyssRankList = new("abyssranklist", AccessSegment.Long),
        AbyssRankUpdate = new("abyssrankupdate", AccessSegment.Long),
        RouletteRankList = new("rouletteranklist", AccessSegment.Long),
        RouletteRankUpdate = new("rouletterankupdate", AccessSegment.Long),
        EndlessRankList = new("ranklist", AccessSegment.Short, WebService.Endless),
        EndlessGifts = new("send_mail", AccessSegment.Long, WebService.Endless),
        TestRankList = new("ranklist", AccessSegment.Short, WebService.Test),
        EndlessRankUpdate = new("rankupdate", AccessSegment.Long, WebService.Endless);
}
