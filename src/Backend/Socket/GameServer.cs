using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Backend;

/// <summary>Answers the requests of the socket. They act for the account that logged in, whichever one they name.</summary>
sealed class GameServer(Realm realm)
{
    // The game's clock stops five seconds after the last one.
    const int SecondsBetweenHeartbeats = 2;

    int ticks;

    SC_SESSION_HEART Heartbeat => new(Result.Done, realm.Clock.Now);

    public async Task Serve(Stream connection, CancellationToken closing)
    {
        using var session = new Session(connection, closing);
        try
        {
            await session.Run(Handle);
        }
        finally
        {
            realm.Players.Leave(session);
        }
    }

    /// <summary>Once a second. An empty server rests: the next login catches up.</summary>
    public void Tick()
    {
        if (!realm.Players.Any)
            return;

        // The games' clocks must not wait for a database that is busy or failing.
        if (++ticks % SecondsBetweenHeartbeats == 0)
            realm.Players.TellAllAtOnce(Heartbeat);
        realm.Database.Transact(CatchUp);
    }

    void CatchUp()
    {
        realm.AbyssPrizes.CatchUp();
        realm.Auction.CatchUp();
        realm.Regatta.CatchUp();
    }

    void Handle(Session session, Packet request) => realm.Database.Transact(() =>
    {
        if ((session.Account == 0 ? AnswerStranger(session, request) : AnswerPlayer(session, request)) is { } reply)
            realm.Players.Tell(session, reply);
    });

    Reply? AnswerStranger(Session session, Packet request) => request switch
    {
        CS_SESSION_OPEN open => Greet(session, open),
        CS_TapTapLogin login => new SC_TapTapLogin(LogIn(session, login.uuid, login.name)),
        CS_QuickLogin login => new SC_QuickLogin(LogIn(session, login.deviceId, ""), []),
        _ => null,
    };

    Reply? AnswerPlayer(Session session, Packet request) => request switch
    {
        CS_TapTapLogin => new SC_TapTapLogin(Result.Refused),
        CS_QuickLogin => new SC_QuickLogin(Result.Refused, []),
        CS_PlayerInfo => new SC_PlayerInfo(Result.Done, Describe(session)),

        CS_MailList => realm.Mail.List(session.Account),
        CS_ReadMail read => realm.Mail.Read(session.Account, read.mailId),
        CS_GetMailAttachment claim => realm.Mail.Claim(session.Account, claim.mailId),
        CS_DeleteMail delete => realm.Mail.Delete(session.Account, delete.mailId),

        CS_BidList => realm.Auction.Watch(session),
        CS_BidOfferInfo offer => new SC_BidOfferInfo(realm.Auction.Offer(session.Account, offer.idx, offer.price)),

        CS_LongBoatList => realm.Regatta.Watch(session),
        CS_JoinLongBoat join => new SC_JoinLongBoat(realm.Regatta.Do(session, DeedKind.Join, join.group)),
        CS_LongBoatQuick cheer => new SC_LongBoatQuick(realm.Regatta.Do(session, DeedKind.Cheer, cheer.group)),
        CS_RunLongBoat run => new SC_RunLongBoat(realm.Regatta.Do(session, DeedKind.Run, run.group)),
        CS_LongBoatFight use => new SC_LongBoatFight(realm.Regatta.UseItem(session, use.group, use.itemid, use.itemnum)),
        CS_LongBoatDamage battle => new SC_LongBoatDamage(realm.Regatta.Battle(session, battle.group, battle.damage)),
        _ => null,
    };

    static SC_SESSION_OPEN Greet(Session session, CS_SESSION_OPEN open)
    {
        session.Pass = open.sessionId;
        return new(open.openType, session.Id, []);
    }

    int LogIn(Session session, string secret, string name)
    {
        if (!DeviceSecret.IsWellFormed(secret))
            return Result.Refused;

        var account = realm.Accounts.Open(secret);
        if (realm.Accounts.IsFirstTime(account, "welcome"))
            realm.Mail.Give(account, Letter.Welcome, realm.Rewards.Welcome);
        realm.GoBack(account, session.Pass);
        realm.Histories.NoteLogin(account, session.Id);
        CatchUp();

        session.LogIn(account, name);
        realm.Players.Enter(session);
        realm.Players.Tell(session, Heartbeat);
        return Result.Done;
    }

    // Money, level and the rest live on the player's device.
    static QNDLL.PlayerInfoDetail Describe(Session player) =>
        new(player.Account, player.Account, player.Name, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
}
