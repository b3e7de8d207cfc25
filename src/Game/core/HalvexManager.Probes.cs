using Halvex.Net;

namespace Halvex;

// Requests that only write their answer into the log, for whoever sets up a server. A failure is logged as for any request.
public partial class HalvexManager
{
    public async void GetServerTime()
    {
        if (await web.Post<AccountReply>(WebCall.ServerTime, ("deviceid", GetDeviceId())) is { } reply)
            Log.Info($"time {reply.servertime} {Util.GetTime(reply.servertime)}");
    }

    public async void GetMailList() => LogReply(await web.Post(WebCall.MailList, ("accountid", Role.accountid)));

    /// <summary>Asks the test host.</summary>
    public async void GetRankList() => LogReply(await web.Post(WebCall.TestRankList, ("accountid", GetQuickName())));

    public async void GetCDK()
    {
        var reply = await web.Post(WebCall.EndlessGifts);
        LogReply(reply);
        if (reply != null)
            AnsysItemJson(reply);
    }

    /// <summary>Logs the items that a reply lists. It grants nothing.</summary>
    public void AnsysItemJson(string content)
    {
        var list = RecordJson.Read<ListReply>(content).list;
        foreach (var gift in list == "" ? [] : RecordJson.Read<GiftList>(list).PlayerRankInfolist)
            Log.Info($"{gift.itemid} {gift.count}");
    }

    static void LogReply(string? reply)
    {
        if (reply != null)
            Log.Info(reply);
    }

    public class ListReply
    {
        public int result;
        public string list = "";
    }

    public class GiftList
    {
        public Gift[] PlayerRankInfolist = [];

        public struct Gift
        {
            public int itemid, count;
        }
    }
}
