using Halvex.Net;

namespace Halvex;

/// <summary>Takes a <see cref="CloudSave"/> to the backend or fetches one, and tells the player how it went.</summary>
public sealed class CloudCourier(HalvexManager game)
{
    // Long enough to read that the download has succeeded.
    const float SecondsBeforeRestoredGameQuits = 2;

    readonly OrderedDictionary<string, ClientInfo> ClientPlayinfo = [];

    // Grows when the player asks for a download or calls it off: only the reply to the latest wish counts.
    int downloadWish;

    HXDataRole Role => game.Role;

    /// <summary>The phone then tells every preference, and asks to send them.</summary>
    public void BeginUpload()
    {
        // First, or the copy would hold the pigeon that has paid for it.
        game.Items.UseItem(ItemConfig.CloudSave, 1);
        ClientPlayinfo.Clear();
        World.Preferences.Flush();
        game.phone.GetClientPlayerinfo();
    }

    /// <summary>One preference: its key and its value, which may itself hold a "|".</summary>
    public void Collect(string message)
    {
        if (message.Split('|', 2) is [not "Total" and var key, var value] && CloudSave.Travels(key))
            ClientPlayinfo.TryAdd(key, new(key, value));
    }

    public async void ClientUpdatePlayerInfo()
    {
        var reply = Role.accountid == 0 ? null
            : await game.web.Post<SaveReply>(WebCall.SaveUpload, ("accountid", Role.accountid), ("content", CloudSave.Write(ClientPlayinfo.Values)));
        if (reply is null or { uuid: "" })
        {
            game.Items.AddItem(ItemConfig.CloudSave, 1);
            EndCloudSave(RtAlertInfo.UpdateFail);
            return;
        }
        Role.clientuuid = reply.uuid;
        Role.Save();
        game.Menu.mainUIPlayerInfo.UpdateUI();
        EndCloudSave(RtAlertInfo.UpdateSucess);
        if (game.KeepsCloudSavesHere)
            game.alertManager.tip.text += "\n" + CloudSavePlane.StaysHere;
    }

    /// <summary>Replaces the game by the cloud save of that id, and quits.</summary>
    public async void ClientDownLoadPlayerInfo(string uuid)
    {
        var wish = ++downloadWish;
        var reply = await game.web.Post<SaveReply>(WebCall.SaveDownload, ("accountid", Role.accountid), ("uuid", uuid));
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
        game.After(SecondsBeforeRestoredGameQuits, World.Quit, realTime: true);
    }

    public void CancelDownload() => downloadWish++;

    void EndCloudSave(RtAlertInfo outcome)
    {
        game.Menu.mainUIPlayerInfo.UpdatePlayerinfoPlane.active = false;
        game.alertManager.ShowAlertType(outcome);
    }

    public class SaveReply
    {
        public string uuid;     // after an upload
        public string content;  // after a download: the save, "" for none, "-1" for a refusal
    }
}
