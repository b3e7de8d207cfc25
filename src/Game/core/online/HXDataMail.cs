using Halvex.Net.GameProtocolClient;
using static Halvex.Net.QNDLL;

namespace Halvex;

public static partial class HalvexStruct
{
    public enum MailStatus { NotRead, Read, GetAttachment }
}

/// <summary>The mails that the game server has told of in this run, in the order of telling.</summary>
public class HXDataMail
{
    readonly OrderedDictionary<int, MailHead> listmail = [];

    public bool IsEmpty => listmail.Count == 0;

    /// <summary>The server has sent its list at least once.</summary>
    public bool WasListed { get; private set; }

    public void SaveMailList(SC_MailList reply)
    {
        WasListed = true;
        listmail.Clear();
        Array.ForEach(reply.list ?? [], AddMailList);
    }

    public void AddMailList(MailHead mail) => listmail[mail.mailId] = mail;

    public void SetMailStatus(int[]? ids, MailStatus status)
    {
        foreach (var id in ids?.Where(listmail.ContainsKey) ?? [])
            listmail[id].status = (sbyte)status;
    }

    public void RemoveMailList(int[]? ids) => Array.ForEach(ids ?? [], id => listmail.Remove(id));

    public List<MailHead> GetMailList() => [.. listmail.Values];

    public MailHead? GetMailHead(int id) => listmail.GetValueOrDefault(id);

    public int[] GetMailListId() => [.. listmail.Keys];
}
