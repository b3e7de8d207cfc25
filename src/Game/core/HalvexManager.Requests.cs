using Halvex.Net;

namespace Halvex;

// What the game asks of the web backend, and what it does with the answers.
public partial class HalvexManager
{
    // Long enough to read that the download has succeeded.
    const float SecondsBeforeRestoredGameQuits = 2;

    readonly OrderedDictionary<string, ClientInfo> ClientPlayinfo = [];

    public void GetAccountid() => GetAccountOpen();

    /// <summary>Uploads a cloud save: the phone tells every preference, and then asks to send them.</summary>
    public void GetClientPlayerinfo()
    {
        ClientPlayinfo.Clear();
        World.Preferences.Flush();
        phone.GetClientPlayerinfo();
    }

    /// <summary>Replaces the game by the cloud save of that id, and quits.</summary>
    public void DownLoadClientPlayerinfo(string uuid) => ClientDownLoadPlayerInfo(uuid);

    /// <summary>Posts a score of the endless mode.</summary>
    public async void UpdateRankList(int toppoint)
    {
        Log.Info($"游戏结束 {turn} {toppoint}");
        await web.Post(WebCall.EndlessRankUpdate, ("accountid", GetQuick()), ("name", GetQuickName()), ("turn", turn), ("point", toppoint));
    }

    async void GetResourceList()
    {
        if (await web.Post<Version<Item>>(WebCall.ResourceList, ("accountid", GetQuickName())) is not { } reply)
        {
            ShowStartFailure();
            return;
        }
        foreach (var row in reply.resourceslist)
            loadingMgr.AddLoadingInfo(new(row.name, row.ver, row.type));
        loadingMgr.AddBasicLoadingInfo(new("vzconfigs.zip", 1, ResourceType.Config));
        await loadingMgr.StartLoading();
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
            EndCloudSave(RtAlertInfo.UpdateFail);
            return;
        }
        Items.UseItem(ItemIds.CloudSave, 1);
        Role.clientuuid = reply.uuid;
        Role.Save();
        Menu.mainUIPlayerInfo.UpdateUI();
        EndCloudSave(RtAlertInfo.UpdateSucess);
    }

    async void ClientDownLoadPlayerInfo(string uuid)
    {
        var reply = await web.Post<SaveReply>(WebCall.SaveDownload, ("accountid", Role.accountid), ("uuid", uuid));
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
