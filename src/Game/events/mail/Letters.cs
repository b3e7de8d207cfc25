using static Halvex.Net.QNDLL;

namespace Halvex;

/// <summary>What a mail's head means to the player.</summary>
public static class Letters
{
    const int SystemMail = 1;

    extension(MailHead mail)
    {
        public bool IsUnread => mail.status <= (sbyte)MailStatus.NotRead;

        public bool IsClaimed => mail.status >= (sbyte)MailStatus.GetAttachment;

        public bool HoldsGoods => mail.itemList.Length > 0 && !mail.IsClaimed;

        public string Title => Wording(mail, mail.title);

        public string Body => Wording(mail, mail.content);
    }

    // A system mail names rows of the table "maildesc".
    static string Wording(MailHead mail, string text) =>
        mail.mailType == SystemMail && int.TryParse(text, out var row) ? HalvexData.Current.getMailDescInfo(row).desc : text;
}
