using Halvex.Net.GameProtocolClient;

namespace Halvex;

/// <summary>All that the game asks of the game server. Each request tells whether a connection took it; none waits for its reply.</summary>
[KnowsPanels]
public sealed partial class CommandGame(HalvexManager game) : CommandBase, IRaceServer
{
    // The claims of each request for attachments that this connection has yet to answer. Answers come in order.
    readonly Queue<int[]> unansweredClaims = [];

    /// <summary>What the server calls the session.</summary>
    public string Session { get; private set; } = "";

    public bool SessionOpen()
    {
        unansweredClaims.Clear();
        return SendCmd(new CS_SESSION_OPEN(0, CloudSave.Pass));
    }

    public bool TapTapLogin() => SendCmd(new CS_TapTapLogin(game.GetDeviceId(), game.Role.accountid, game.Role.nickname));

    public bool MailList() => SendCmd(new CS_MailList());
    public bool DeleteMail(int[] mailIds) => SendCmd(new CS_DeleteMail(mailIds));

    public bool GetMailAttachment(int[] mailIds)
    {
        var claims = MailClaims.Open(mailIds.Where(id => Data.hXDataMail.GetMailHead(id) is { status: < (sbyte)MailStatus.GetAttachment }));
        var taken = SendCmd(new CS_GetMailAttachment(mailIds));
        if (taken)
            unansweredClaims.Enqueue(claims);
        else
            MailClaims.Close(claims);
        return taken;
    }

    public bool BidList() => SendCmd(new CS_BidList());
    public bool BidOfferInfo(int accountid, int price, int idx) => SendCmd(new CS_BidOfferInfo(idx, accountid, price));

    public bool LongBoatList() => SendCmd(new CS_LongBoatList(game.Role.accountid));
    public bool JoinLongBoat(int accountid, int group) => SendCmd(new CS_JoinLongBoat(group, accountid, game.Role.nickname));
    public bool LongBoatQuick(int accountid, int group) => SendCmd(new CS_LongBoatQuick(group, accountid, ""));
    public bool LongBoatDamage(int group, long damage) => SendCmd(new CS_LongBoatDamage(group, 0, damage, ""));
    public bool RunLongBoat(int accountid, int group) => SendCmd(new CS_RunLongBoat(group, accountid, ""));

    public bool LongBoatFight(int accountid, int group, int itemid, int itemnum) =>
        SendCmd(new CS_LongBoatFight(group, accountid, itemid, itemnum, ""));

    // Nothing in the game calls these.

    public bool QuickLogin() => SendCmd(new CS_QuickLogin(game.GetDeviceId(), game.GetQuick(), 0, "", 0));
    public bool Playerinfo() => SendCmd(new CS_PlayerInfo());
    public bool ReadMail(int mailId) => SendCmd(new CS_ReadMail(mailId));
}
