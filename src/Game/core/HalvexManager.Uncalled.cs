using Halvex.Net;

namespace Halvex;

// Nothing in the game calls these.
public partial class HalvexManager
{
    public long EnmeyDefDamage => Battle?.EnmeyDefDamage ?? 0;

    public List<PlayerInfo> GetEnemyList() => Battle?.EnemyList ?? [];
    public void PlayerQuit() => CheckPlayerCount(restart: false);
    public void OpenArenaFightPlane() => Start(FightArenaMap(), _ => { });

    /// <summary>From a battle back to the title.</summary>
    public void OnReStartClick()
    {
        ShowScreen(Screen.Title);
        loadingManager.Restart();
        mapid = 0;
    }

    public void SetVersion(string code)
    {
        Log.Info(code);
        if (int.TryParse(code, out var number))
            version = number;
    }

    public void SetChannel(string channel)
    {
        channeltype = channel.Contains("taptap") ? Channel.Taptap : channel.Contains("haoyou") ? Channel.Haoyou : Channel.Nothing;
        loadingManager.SetChannel();
    }

    public float PlayerPrefsGetFloat(string key) => World.Preferences.GetFloat(key);
    public void PlayerPrefsSetFloat(string key, float value) => World.Preferences.SetFloat(key, value);

    Battle FightArenaMap() => SetUp(CreateArenaFightMap());
    ArenaFight CreateArenaFightMap() => new(playermanager.getArenaFightList());

    // These only write their answer into the log, for whoever sets up a server. A failure is logged as for any request.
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
