using System.Runtime.CompilerServices;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex;

// What the server's messages do to the game. A method that CommandDefGame names gets every message of its parameter's type.
public sealed partial class CommandGame
{
    const int MostCopiesOfAHero = 1000;

    // 2100-01-01. The calendar can't take every number.
    const long LatestTime = 4_102_444_800;

    HXData Data => game.sceneMgr.hxdata;

    public void RtSessionOpen(SC_SESSION_OPEN reply)
    {
        Log.Info(nameof(RtSessionOpen));
        Session = reply.sessionId;
        TapTapLogin();
    }

    public void RtTapTapLogin(SC_TapTapLogin reply)
    {
        if (Succeeded(reply.result, "SC_TapTapLogin"))
            game.LoginSuccess();
    }

    public void RtQuickLogin(SC_QuickLogin reply)
    {
        if (Succeeded(reply.result))
            game.LoginSuccess();
    }

    public void RtSESSIONHEART(SC_SESSION_HEART beat)
    {
        if (beat is not { result: 0, time: > 0 and < LatestTime })
            return;
        var time = Util.IsTooFarAhead(beat.time) ? World.Device.Time.GetUtcNow().ToUnixTimeSeconds() : beat.time;
        (Util.timenow, Util.timetoday) = (time, Util.DayStartOf(time));
        game.Menu.offLineRewardManager.OnLineTime();
    }

    public void RtPlayerItemChange(SC_PlayerItemChange notice)
    {
        if (Succeeded(notice.type))
            Grant(notice.itemList);
    }

    public void RtMailList(SC_MailList reply)
    {
        if (!Succeeded(reply.result))
            return;
        Data.hXDataMail.SaveMailList(reply);
        game.Menu.mailManager.UpdateUI();
        if (game.IsReady && Grant([.. reply.list.Where(WasClaimedInVain).SelectMany(mail => mail.itemList)]) is [_, ..] late)
            game.Menu.visitors.Add(() => game.alertManager.ShowLateGoods(late));

        static bool WasClaimedInVain(QNDLL.MailHead mail) =>
            mail.status == (sbyte)MailStatus.GetAttachment && MailClaims.Close(mail.mailId);
    }

    public void RtReadMail(SC_ReadMail reply)
    {
        if (Succeeded(reply.result) && reply.head != null && Data.hXDataMail.GetMailHead(reply.head.mailId) is { status: < (sbyte)MailStatus.Read })
            Data.hXDataMail.SetMailStatus([reply.head.mailId], MailStatus.Read);
    }

    public void RtGetMailAttachment(SC_GetMailAttachment reply)
    {
        if (unansweredClaims.TryDequeue(out var claims))
            MailClaims.Close(claims);
        if (!Succeeded(reply.result))
            return;
        Data.hXDataMail.SetMailStatus(reply.mailId, MailStatus.GetAttachment);
        MailClaims.Close(reply.mailId);
        game.Menu.mailManager.UpdateUI();
        if (Grant(reply.items) is [_, ..] granted)
            game.alertManager.ShowAitemListDesc(granted);
    }

    public void RtDeleteMail(SC_DeleteMail reply)
    {
        if (Succeeded(reply.result))
            Data.hXDataMail.RemoveMailList(reply.mailId);
        game.Menu.mailManager.UpdateUI();
    }

    public void RtNewMailNotify(SC_NewMailNotify notice)
    {
        Log.Info(nameof(RtNewMailNotify));
        if (notice.mailHead != null)
            Data.hXDataMail.AddMailList(notice.mailHead);
        game.Menu.mailManager.UpdateUI();
    }

    public void RtBidList(SC_BidList reply)
    {
        if (!Succeeded(reply.result))
            return;
        Data.hXDataBid.SaveBidList(reply.bidingInfolist);
        game.Menu.biddingManager.OnList();
    }

    public void RtNotifyBidList(SC_NotifyBidList notice)
    {
        if (!Succeeded(notice.result, nameof(RtBidList)))
            return;
        Data.hXDataBid.NotifyBidList(notice.bidingInfolist);
        game.Menu.biddingManager.UpdateSelectItem();
    }

    public void RtBidOfferInfo(SC_BidOfferInfo reply)
    {
        Log.Info("SC_BidOfferInfot");
        if (game.IsReady)
            game.Menu.biddingManager.OnAnswer(reply.result);
    }

    public void RtLongBoatList(SC_LongBoatList reply)
    {
        if (!Succeeded(reply.result))
            return;
        Data.hXDataLongBoat.SaveLongBoatList(reply.longBoatInfolist);
        game.Menu.longBoatManager.OnList(reply.longboattype, reply.joingroup);
    }

    public void RtNotifyBoatInfoList(SC_NotifyBoatInfoList notice)
    {
        if (!Succeeded(notice.result))
            return;
        Data.hXDataLongBoat.NotifyLongBoatList(notice.longBoatInfolist);
        game.Menu.longBoatManager.OnNews(notice.longboattype);
    }

    public void RtJoinLongBoat(SC_JoinLongBoat reply) => game.Menu.longBoatManager.Rower.OnJoinAnswer(Succeeded(reply.result));

    public void RtLongBoatQuick(SC_LongBoatQuick reply) => game.Menu.longBoatManager.Rower.OnCheerAnswer(Succeeded(reply.result));

    public void RtLongBoatFight(SC_LongBoatFight reply) => game.Menu.longBoatManager.Rower.OnItemAnswer(Succeeded(reply.result));

    public void RtLongBoatDamage(SC_LongBoatDamage reply)
    {
        if (Succeeded(reply.result))
            game.Menu.longBoatManager.OnBlowLanded();
    }

    public void RtNotifyLongBoatFight(SC_NotifyLongBoatFight notice)
    {
        if (Succeeded(notice.result))
            game.Menu.longBoatManager.NotifyLongBoatFight(notice);
    }

    // The server sends it to the one who fell, and to nobody else.
    public void RtNotifyPlayerFailBoatInfo(SC_NotifyPlayerFailBoatInfo notice)
    {
        if (notice.result == 0)
            game.Menu.longBoatManager.PlayerFailLongBoat();
    }

    public void RtGameStart(SC_GameStart notice)
    {
        Log.Info(nameof(RtGameStart));
        if (game.IsReady)
            game.mainCityManager.mainCityGamePlayerManager.GameStart();
    }

    // These are only noted in the log.
    public void RtPlayerinfo(SC_PlayerInfo reply) => Log.Info(nameof(RtPlayerinfo));
    public void RtRunLongBoat(SC_RunLongBoat reply) => Log.Info(nameof(RtRunLongBoat));
    public void RtGameOver(SC_GameOver notice) => Log.Info(nameof(RtGameOver));

    /// <summary>Also notes the reply in the log, whatever its result.</summary>
    static bool Succeeded(int result, [CallerMemberName] string logLine = "")
    {
        Log.Info(logLine);
        return result == 0;
    }

    List<PlayerItemInfo> Grant(QNDLL.ItemInfo[] items)
    {
        // An outdated game connects too, but hasn't loaded the inventory that a grant would save.
        if (items is [] || !game.IsReady)
            return [];

        return game.Holdings.Grant(items.Where(item => item.num >= 1).Select(item => new PlayerItemInfo(item.id, Bounded(item))));
    }

    int Bounded(QNDLL.ItemInfo item) => game.gamedata.getAItemInfo(item.id) is HeroTemplate ? Math.Min(item.num, MostCopiesOfAHero) : item.num;
}
