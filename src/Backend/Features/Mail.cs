using System.Data;
using System.Text.Json;
using Halvex.Net.GameProtocolClient;
using static Halvex.Net.QNDLL;

namespace Halvex.Backend;

/// <summary>The title's row in the game's table "maildesc"; the text is the row after it.</summary>
enum Letter { Welcome = 1001, LotWon = 1005, Refund = 1007, RaceWon = 1009, RaceLost = 1011, AbyssRank = 1013 }

/// <summary>Every player's mailbox.</summary>
sealed class Mail(Database database, ServerClock clock, Players players)
{
    const sbyte SystemMail = 1, NotRead = 0, WasRead = 1, Claimed = 2;

    // A list must fit into one frame; the mails behind it move up as those in front are deleted.
    const int MostListed = 100, MostUnclaimed = 1000;

    /// <summary>A full mailbox takes no more gifts, but always what the player has paid for.</summary>
    public void Send(int account, Letter letter, params Goods[] attachment)
    {
        var isPaidFor = letter is Letter.Refund or Letter.LotWon;
        if (!isPaidFor && database.Number($"SELECT COUNT(*) FROM mail WHERE account = {account} AND status < {Claimed}") >= MostUnclaimed)
            return;
        var items = JsonSerializer.Serialize(attachment);
        var sent = Heads($"INSERT INTO mail (account, letter, time, items) VALUES ({account}, {letter}, {clock.Now}, {items}) RETURNING *");
        players.Tell(account, new SC_NewMailNotify(sent[0]));
    }

    /// <summary>What is still to be claimed comes first, and the newest of that on top.</summary>
    public SC_MailList List(int account)
    {
        var mails = Heads($"SELECT * FROM mail WHERE account = {account} ORDER BY status = {Claimed}, id DESC LIMIT {MostListed}");
        return new(Result.Done, mails, (short)mails.Count(mail => mail.status == NotRead));
    }

    public SC_ReadMail Read(int account, int id) =>
        Heads($"UPDATE mail SET status = MAX(status, {WasRead}) WHERE account = {account} AND id = {id} RETURNING *") is [var mail]
            ? new(Result.Done, mail, mail.content, mail.itemList)
            : new(Result.Refused, null, "", []);

    public SC_GetMailAttachment Claim(int account, int[] ids)
    {
        var mails = Heads($"""
            UPDATE mail SET status = {Claimed}
            WHERE account = {account} AND status < {Claimed} AND id IN (SELECT value FROM json_each({Listed(ids)})) RETURNING *
            """);
        var result = mails is [] ? Result.Refused : Result.Done;
        return new(result, [.. mails.Select(mail => mail.mailId)], [.. mails.SelectMany(mail => mail.itemList)]);
    }

    /// <summary>A mail stays until its attachment is claimed, whatever a game asks.</summary>
    public SC_DeleteMail Delete(int account, int[] ids)
    {
        var mails = Heads($"""
            DELETE FROM mail
            WHERE account = {account} AND (status = {Claimed} OR items = '[]')
            AND id IN (SELECT value FROM json_each({Listed(ids)})) RETURNING *
            """);
        return new(Result.Done, [.. mails.Select(mail => mail.mailId)]);
    }

    static string Listed(int[] ids) => $"[{string.Join(',', ids.Take(MostUnclaimed))}]";

    MailHead[] Heads(FormattableString sql) => [.. database.Rows(sql, Head)];

    static MailHead Head(IDataRecord row)
    {
        var (id, letter, time, status) = (row.GetInt32(0), row.GetInt32(2), row.GetInt64(3), (sbyte)row.GetInt32(4));
        var items = JsonSerializer.Deserialize<Goods[]>(row.GetString(5))!.Select(goods => goods.ToItem());
        return new(id, SystemMail, 0, "", $"{letter}", time, status, [.. items], $"{letter + 1}");
    }
}
