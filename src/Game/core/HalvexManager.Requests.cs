using System.Text.Json;
using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex;

// What the game asks of the web backend, and what it does with the answers.
public partial class HalvexManager
{
    public readonly CloudCourier cloud;

    /// <summary>The backend runs inside the game, so a cloud save does not leave this computer.</summary>
    public bool KeepsCloudSavesHere => servers.Source == null;

    public void GetAccountid() => GetAccountOpen();

    public void GetClientPlayerinfo() => cloud.BeginUpload();

    public void DownLoadClientPlayerinfo(string uuid) => cloud.ClientDownLoadPlayerInfo(uuid);

    /// <summary>Posts a score of the endless mode.</summary>
    public async Task UpdateRankList(int toppoint)
    {
        Log.Info($"游戏结束 {turn} {toppoint}");
        await web.Post(WebCall.EndlessRankUpdate, ("accountid", GetQuick()), ("name", GetQuickName()), ("turn", turn), ("point", toppoint));
    }

    async void GetResourceList()
    {
        var text = await web.Post(WebCall.ResourceList, ("accountid", GetQuickName()));
        if (text == null || ReadResourceList(text) is not { } reply)
        {
            ShowServerFailure();
            return;
        }
        foreach (var row in reply.resourceslist)
            loadingMgr.AddLoadingInfo(new(row.name, row.ver, row.type));
        loadingMgr.AddBasicLoadingInfo(new("vzconfigs.zip", 1, LoadingDef.TYPE_CONFIG));
        await loadingMgr.StartLoading();
    }

    // An absent list would read as an empty one.
    static Version<Item>? ReadResourceList(string text)
    {
        try
        {
            if (JsonNode.Parse(text) is JsonObject reply && reply[nameof(Version<>.resourceslist)] is JsonArray)
                return RecordJson.Read<Version<Item>>(text);
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Info(error.Message);
        }
        Log.Warning("The server's reply is no resource list.");
        return null;
    }

    async void GetAccountOpen()
    {
        if (await web.Post<AccountReply>(WebCall.AccountOpen, ("deviceid", GetDeviceId())) is not { } reply)
            return;
        if (reply.accountid != 0)
        {
            (Role.accountid, isAccountTold) = (reply.accountid, true);
            Role.Save();
        }
        Util.timetoday = Util.IsTooFarAhead(reply.time) ? 0 : reply.time;
    }

    /// <summary>The reply that lists the files to load.</summary>
    public class Version<T>
    {
        public List<T> resourceslist = [];
    }

    public struct Item
    {
        public int idx;
        public string name;
        public LoadingDef type;
        public int ver;
    }

    public class AccountReply
    {
        public int accountid;
        public long time;   // the start of the server's day
        public long servertime;
    }
}
