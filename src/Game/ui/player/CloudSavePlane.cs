namespace Halvex;

/// <summary>Sends the saved game to the server, or fetches one by its id. The answer closes it.</summary>
public class CloudSavePlane : ManagerBase
{
    public const string StaysHere = "未连接服务器：这份存档只留在本机。";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject Waiting, DownloadPlayerinfoPlane, LastUpload;
    public Text DownloadUUID, Whereabouts;
    public TextField Input;

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        Open(waiting: false);
        (LastUpload.active, DownloadUUID.text) = (Game.Role.clientuuid != "", Game.Role.clientuuid);
        (Whereabouts.sceneObject.active, Whereabouts.text) = (Game.KeepsCloudSavesHere, StaysHere);

        // The field keeps its text: a long id with one wrong letter need not be typed again.
        Input.Edit();
    }

    /// <summary>It takes a carrier pigeon, which comes back if the save does not arrive. Closing the panel does not call it back.</summary>
    public void Upload()
    {
        if (IsRefused(Game.Items.CheckPlayerItemInfo(ItemConfig.CloudSave, 1) ? null : RtAlertInfo.UpdateItemLimit))
            return;
        Open(waiting: true);
        Game.GetClientPlayerinfo();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "updateconfirm_btn": Download(Input.text.Trim()); break;
            case "updatecancel_btn": Game.cloud.CancelDownload(); Hide(); break;
            case "copy_btn": Copy(); break;
        }
    }

    void Download(string uuid)
    {
        if (IsRefused(uuid == "" ? RtAlertInfo.StringLimit : null))
            return;
        Open(waiting: true);
        Game.DownLoadClientPlayerinfo(uuid);
    }

    // Two copies on their way might arrive in the wrong order.
    static bool IsRefused(RtAlertInfo? refusal) => Game.alertManager.Refuses(Game.cloud.IsUploading ? RtAlertInfo.PigeonUnderWay : refusal);

    static void Copy()
    {
        World.Device.WriteClipboard(Game.Role.clientuuid);
        Game.alertManager.ShowContent("存档编号已复制。");
    }

    void Open(bool waiting)
    {
        base.Show();
        (Waiting.active, DownloadPlayerinfoPlane.active) = (waiting, !waiting);
    }
}
