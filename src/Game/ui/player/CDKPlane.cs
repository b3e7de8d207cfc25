using System.Text.Json;
using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex;

/// <summary>Redeems a gift code.</summary>
public class CDKPlane : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public TextField Input;

    bool waiting;

    static CDKManager Register => Game.Menu.mainUIPlayerInfo.cDKManager;

    public void Init() => btns.OnClick(OnButtonClick);

    public override void Show()
    {
        base.Show();
        Input.text = "";
        Input.Edit();
    }

    /// <summary>Grants what the server's reply lists. The whole reply is read first, so that a broken one does not use the code up.</summary>
    public void AnsysItemJson(string text)
    {
        if (Read(text) is not var (result, keyid, gifts))
            Game.alertManager.ShowAlertType(RtAlertInfo.ErrorCdk);
        else if (result != 0)
            Game.alertManager.ShowAlertContent(result);
        else if (Register.CheckCDK(keyid))
            Game.alertManager.ShowAlertType(RtAlertInfo.CDKLIMIT);
        else
            Redeem(keyid, gifts);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "cdkconfirm_btn" when Input.text.Trim() == "": Game.alertManager.ShowAlertType(RtAlertInfo.CDKNoWork); break;
            case "cdkconfirm_btn" when !waiting: GetCDK(); break;
            case "cdkcancel_btn": Hide(); break;
        }
    }

    async void GetCDK()
    {
        Log.Info("GetCDK");
        waiting = true;
        var reply = await Game.web.Post(WebCall.GiftCode, ("deviceid", Game.GetDeviceId()), ("cdk", Input.text));
        waiting = false;
        if (reply != null)
            AnsysItemJson(reply);
        else
            Game.alertManager.ShowContent("连不上服务器，请稍后再试。");
    }

    void Redeem(int keyid, List<PlayerItemInfo> gifts)
    {
        Register.AddCDK(keyid);
        foreach (var gift in gifts)
        {
            if (Game.gamedata.getAItemInfo(gift.itemid) is EquipTemplate)
                Game.Collections.Equipment.AddEquip(gift.itemid);
            else
                Game.Items.AddItem(gift.itemid, gift.itemcount);
        }
        Hide();
        Game.Menu.mainUIPlayerInfo.UpdateUI();

        // The gifts take the place of the bare word, if there are any.
        Game.alertManager.ShowAlertType(RtAlertInfo.Sucess);
        Game.alertManager.ShowAitemListDesc(gifts);
    }

    // A number may come as a text, and "list" is a text that holds an array.
    static (int Result, int KeyId, List<PlayerItemInfo> Gifts)? Read(string text)
    {
        static int Number(JsonNode? parent, string name) => int.Parse($"{parent?[name]}");
        try
        {
            var reply = JsonNode.Parse(text);
            if (Number(reply, "result") is not 0 and var refusal)
                return (refusal, 0, []);
            var list = JsonNode.Parse($"{reply?["list"]}") as JsonArray ?? throw new FormatException();
            return (0, Number(reply, "keyid"), [.. list.Select(gift => new PlayerItemInfo(Number(gift, "itemid"), Number(gift, "count")))]);
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException or InvalidOperationException)
        {
            Log.Warning("The reply to a gift code can't be read.");
            return null;
        }
    }
}
