using static Halvex.Net.QNDLL;

namespace Halvex;

/// <summary>The mailbox. It mirrors the mails that the game server has told of, and asks the server for whatever the player wants done.</summary>
public class MailManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject ItemPostion, DescPlane, DescReward, claim, claimed;
    public Button claimAll, deleteAll;
    public Scroll Content, DescContent;
    public Text DescTitle, DescText;
    public ListNotice notice;

    /// <summary>How many of each item have been noted.</summary>
    public readonly Dictionary<int, int> itemlist = [];

    Pool<MailInfoPrefab> listmailprefab;
    Pool<EnchantPrefabInfo> listreward;
    int selectmailid;

    static HXDataMail Store => Game.sceneMgr.hxdata.hXDataMail;

    static List<MailHead> listmail => Store.GetMailList();

    static ListState State =>
        !Store.IsEmpty ? ListState.Filled
        : Game.netMgr.Service == null ? ListState.Offline
        : Game.netMgr.isConnect && Store.WasListed ? ListState.Empty
        : ListState.Waiting;

    public void Init() => Game.Menu.Dot("mail_btn").Ask(() => listmail.Exists(mail => mail.IsUnread));

    public override void Show()
    {
        base.Show();
        (DescPlane.active, Content.offset) = (false, Vector2.Zero);
        HalvexManager.cmd.game.MailList();
        UpdateUI();
    }

    /// <summary>Whenever the mails have changed, whether the panel shows or not.</summary>
    public void UpdateUI()
    {
        UpdateUITip();
        if (!sceneObject.visible)
            return;
        listmailprefab.Fill(listmail, (row, mail) => row.UpdateUI(mail));
        (claimAll.interactable, deleteAll.interactable) = (listmail.Exists(mail => mail.HoldsGoods), !Store.IsEmpty);
        if (DescPlane.active)
            ShowLetter();
    }

    public void UpdateUITip() => Game.Menu.Dot("mail_btn").Refresh();

    /// <summary>The server is not told: with its next list, an unclaimed mail is unread again.</summary>
    public void Readmail(int mailid)
    {
        if (Store.GetMailHead(mailid) is { IsUnread: true })
            Store.SetMailStatus([mailid], MailStatus.Read);
        selectmailid = mailid;
        (DescPlane.active, DescContent.offset) = (true, Vector2.Zero);
        UpdateUI();
    }

    public void GetMailAttachment(int mailid) => Claim([mailid]);

    public void GetAllMailAttachment() => Claim(Store.GetMailListId());

    /// <summary>A mail stays for as long as something in it is unclaimed.</summary>
    public void DeleteAllmail()
    {
        int[] spent = [.. listmail.Where(mail => !mail.HoldsGoods).Select(mail => mail.mailId)];
        if (spent.Length > 0 && !HalvexManager.cmd.game.DeleteMail(spent))
            Game.alertManager.ShowAlertType(RtAlertInfo.NoConnection);
        else if (spent.Length < listmail.Count)
            Game.alertManager.ShowAlertType(RtAlertInfo.UnclaimedMail);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        listreward = new(() => Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", DescReward));
        listmailprefab = new(() =>
        {
            var row = Documents.Create<MailInfoPrefab>("Prefab/MailInfoPrefab", ItemPostion);
            row.sceneObject.OnClick(OnMailClick);
            return row;
        });
    }

    protected override void OnFrame() => notice.Show(State);

    static void Claim(int[] mailids)
    {
        if (!Game.netMgr.isConnect)
            Game.alertManager.ShowAlertType(RtAlertInfo.NoConnection);
        else if (Game.cloud.IsUploading)
            Game.alertManager.ShowAlertType(RtAlertInfo.PigeonUnderWay);
        else if (!World.Preferences.TrySave())
            Game.alertManager.ShowAlertType(RtAlertInfo.CantSave);
        else
            HalvexManager.cmd.game.GetMailAttachment(mailids);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "descclose_btn": DescPlane.active = false; break;
            case "getattachment_btn": GetMailAttachment(selectmailid); break;
            case "getall_btn": GetAllMailAttachment(); break;
            case "delall_btn": DeleteAllmail(); break;
        }
    }

    void OnMailClick(SceneObject row) => Readmail(row.Get<MailInfoPrefab>().mailid);

    void ShowLetter()
    {
        if (Store.GetMailHead(selectmailid) is not { } mail)
        {
            DescPlane.active = false;
            return;
        }
        (DescTitle.text, DescText.text) = (mail.Title, mail.Body);
        (claim.active, claimed.active) = (mail.HoldsGoods, mail.IsClaimed);
        UpdateAddtem(mail.itemList);
    }

    void UpdateAddtem(Net.QNDLL.ItemInfo[] items) => listreward.Fill(items, (cell, item) => cell.ShowReward(new(item.id, item.num)));

    // Nothing in the game calls these.

    /// <summary>Only the server deletes a mail: all that is left to do here is to draw the list anew.</summary>
    public void Deletemail(int mailid) => UpdateUI();

    public void AddItemInfo(int idx, int add) => itemlist[idx] = itemlist.GetValueOrDefault(idx) + add;
    public void GetAddtem(PlayerItemInfo[] items) => Game.Menu.AddAitem(items);
}
