using static Halvex.Net.QNDLL;

namespace Halvex;

/// <summary>One mail in the mailbox's list.</summary>
public class MailInfoPrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public Text DescTitle, DescType;
    public SceneObject seal, unread, parcel;

    public int mailid;

    public void UpdateUI(MailHead mail)
    {
        mailid = mail.mailId;
        DescTitle.text = mail.Title;
        DescType.text = mail.IsUnread ? "未读" : mail.IsClaimed ? "已领取" : "已读";
        (unread.active, parcel.active, seal.alpha) = (mail.IsUnread, mail.HoldsGoods, mail.IsUnread ? 1 : 0.5f);
    }
}
