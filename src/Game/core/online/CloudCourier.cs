using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex;

/// <summary>Takes a <see cref="CloudSave"/> to the backend or fetches one, and tells the player how it went.</summary>
[KnowsPanels]
public sealed class CloudCourier(HalvexManager game)
{
    // Long enough to read that the download has succeeded.
    const float SecondsBeforeRestoredGameQuits = 2;

    readonly OrderedDictionary<string, ClientInfo> ClientPlayinfo = [];

    // Grows when the player asks for a download or calls it off: only the reply to the latest wish counts.
    int downloadWish;

    /// <summary>
    /// The copy is made, and the server may not have it yet. What the player did at the auction or with his mail meanwhile,
    /// the server would take for a part of the copy.
    /// </summary>
    public bool IsUploading { get; private set; }

    HXDataRole Role => game.Role;

    /// <summary>
    /// At the start. The server sees by the last session that a game remembers which one it is: the latest, its last good start, or any copy
    /// that the player has put back. It has the gold of that time, so the mail must follow.
    /// </summary>
    public static void RecallSession()
    {
        var saves = World.Preferences;

        // What could be read of a damaged save is newer than the copy that stands in for the rest.
        if (saves.FellBack && saves.IsLegible)
            saves.SetString(CloudSave.SessionKey, "");
        else if (!saves.Has(CloudSave.SessionKey) && saves.Has(HalvexManager.SERVERS_ID))
            saves.SetString(CloudSave.SessionKey, CS_SESSION_OPEN.None);
    }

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
        List<(string, object)> form = [("accountid", Role.accountid), ("content", CloudSave.Write(ClientPlayinfo.Values))];
        if (CloudSave.Pass is [_, ..] pass)
            form.Add(("pass", pass));

        IsUploading = true;
        var reply = Role.accountid == 0 ? null : await game.web.Post<SaveReply>(WebCall.SaveUpload, [.. form]);
        IsUploading = false;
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

        game.Menu.biddingManager.Bidder.KeepCount();
        if (reply.pass != "" && game.web.Servers.GamePort != 0)
            World.Preferences.SetString(CloudSave.PassKey, reply.pass);

        // What the stores hold in memory is the old game: it must not be written over the new one, nor deal with the server any more.
        World.Preferences.Seal();
        game.netMgr.Close();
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
        public string pass;     // and what the game server wants to see before it hands over the save's mail
    }
}
