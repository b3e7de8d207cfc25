using System.Text.Json.Nodes;
using Halvex.Net;

namespace Halvex;

/// <summary>Takes a gift code to the backend, and grants what comes back.</summary>
/// <param name="whenUsed">What the player is told of a batch that he has had.</param>
/// <param name="redeemed">Closes the window that asked.</param>
[KnowsPanels]
public class Redeemer(RtAlertInfo whenUsed, Action redeemed)
{
    record Answer(int Result, int KeyId, List<PlayerItemInfo> Gifts);

    bool waiting;

    static HalvexManager Game => HalvexManager.instance;

    static CDKManager Register => Game.mainCityManager.cDKManager;

    public async void GetCDK(string code)
    {
        if (waiting)
            return;
        Log.Info("GetCDK");
        waiting = true;
        var reply = await Game.web.Post(WebCall.GiftCode, ("deviceid", Game.GetDeviceId()), ("cdk", code));
        waiting = false;
        if (reply != null)
            AnsysItemJson(reply);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.NoConnection);
    }

    /// <summary>The whole reply is read first, so that a broken one does not use the code up.</summary>
    public void AnsysItemJson(string text)
    {
        if (WebReply.Read(text, AnswerOf) is not var (result, keyid, gifts))
            Game.alertManager.ShowAlertType(RtAlertInfo.ErrorCdk);
        else if (result != 0)
            Game.alertManager.ShowAlertContent(result);
        else if (Register.CheckCDK(keyid))
            Game.alertManager.ShowAlertType(whenUsed);
        else
            Redeem(keyid, gifts);
    }

    static Answer AnswerOf(JsonNode? reply) => reply.Number("result") is not 0 and var refusal
        ? new(refusal, 0, [])
        : new(0, reply.Number("keyid"), [.. reply.Listing().Elements().Select(GiftOf)]);

    static PlayerItemInfo GiftOf(JsonNode? gift) => new(gift.Number("itemid"), gift.Number("count"));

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
        redeemed();
        Game.Menu.mainUIPlayerInfo.UpdateUI();

        // The gifts take the place of the bare word, if there are any.
        Game.alertManager.ShowAlertType(RtAlertInfo.Sucess);
        Game.alertManager.ShowAitemListDesc(gifts);
    }
}
