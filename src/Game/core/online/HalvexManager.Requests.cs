using System.Text.Json;
using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex;

// What the game asks of the web backend, and what it does with the answers.
public partial class HalvexManager
{
    // Long enough to read that the download has succeeded.
    const float SecondsBeforeRestoredGameQuits = 2;

    readonly OrderedDictionary<string, ClientInfo> ClientPlayinfo = [];

    // Grows when the player asks for a download or calls it off: only the reply to the latest wish counts.
    int downloadWish;

    /// <summary>The backend runs inside the game, so a cloud save does not leave this computer.</summary>
    public bool KeepsCloudSavesHere => servers.Source == null;

    public void GetAccountid() => GetAccountOpen();

    /// <summary>Uploads a cloud save: the phone tells every preference, and then asks to send them.</summary>
    public void GetClientPlayerinfo()
    {
        // First, or the copy would hold the pigeon that has paid for it.
        Items.UseItem(ItemIds.CloudSave, 1);
        ClientPlayinfo.Clear();
        World.Preferences.Flush();
        phone.GetClientPlayerinfo();
    }

    /// <summary>Replaces the game by the cloud save of that id, and quits.</summary>
    public void DownLoadClientPlayerinfo(string uuid) => ClientDownLoadPlayerInfo(uuid);

    public void CancelDownload() => downloadWish++;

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
        loadingMgr.AddBasicLoadingInfo(new("vzconfigs.zip", 1, ResourceType.Config));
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
        Util.timetoday = reply.time;
    }

    async void ClientUpdatePlayerInfo()
    {
        var reply = Role.accountid == 0 ? null
            : await web.Post<SaveReply>(WebCall.SaveUpload, ("accountid", Role.accountid), ("content", CloudSave.Write(ClientPlayinfo.Values)));
        if (reply is null or { uuid: "" })
        {
            Items.AddItem(ItemIds.CloudSave, 1);
            EndCloudSave(RtAlertInfo.UpdateFail);
            return;
        }
        Role.clientuuid = reply.uuid;
        Role.Save();
        Menu.mainUIPlayerInfo.UpdateUI();
        EndCloudSave(RtAlertInfo.UpdateSucess);
        if (KeepsCloudSavesHere)
            alertManager.tip.text += "\n" + CloudSavePlane.StaysHere;
    }

    async void ClientDownLoadPlayerInfo(string uuid)
    {
        var wish = ++downloadWish;
        var reply = await web.Post<SaveReply>(WebCall.SaveDownload, ("accountid", Role.accountid), ("uuid", uuid));
        if (wish != downloadWish)
            return;
        if (reply == null || !CloudSave.Restore(reply.content, World.Preferences))
        {
            EndCloudSave(reply?.content == "-1" ? RtAlertInfo.DownLoadAdminLimit : RtAlertInfo.DownLoadFail);
            return;
        }

        // What the stores hold in memory is the old game, and must not be written over the new one.
        World.Preferences.Seal();
        EndCloudSave(RtAlertInfo.DownLoadSucess);
        After(SecondsBeforeRestoredGameQuits, World.Quit, realTime: true);
    }

    void EndCloudSave(RtAlertInfo outcome)
    {
        Menu.mainUIPlayerInfo.UpdatePlayerinfoPlane.active = false;
        alertManager.ShowAlertType(outcome);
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
        public ResourceType type;
        public int ver;
    }

    public class AccountReply
    {
        public int accountid;
        public long time;   // the start of the server's day
        public long servertime;
    }

    public class SaveReply
    {
        public string uuid;     // after an upload
        public string content;  // after a download: the save, "" for none, "-1" for a refusal
    }
}
