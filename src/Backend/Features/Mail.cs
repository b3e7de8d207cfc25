using System.Data;
using System.Text.Json;
using Halvex.Net.GameProtocolClient;
using static Halvex.Net.QNDLL;

namespace Halvex.Backend;

/// <summary>The title's row in the game's table "maildesc"; the text is the row after it.</summary>
enum Letter { Welcome = 1001, LotWon = 1005, Refund = 1007, RaceWon = 1009, RaceLost = 1011, AbyssRank = 1013 }

/// <summary>Every player's mailbox: the one that fits his game.</summary>
sealed class Mail(Database database, ServerClock clock, Players players, Histories histories)
{
    const sbyte SystemMail = 1, NotRead = 0, WasRead = 1, Claimed = 2, Deleted = 3;

    // A list must fit into one frame; the mails behind it move up as those in front are deleted.
    const int MostListed = 100, MostUnclaimed = 1000;

    /// <summary>A full mailbox takes no more gifts. A prize is as old as the deed, so that whoever remembers that finds it.</summary>
    public void Give(int account, Letter letter, Goods[] attachment, int? deed = null)
    {
        if (database.Number($"SELECT COUNT(*) FROM mailbox WHERE game = {account} AND status < {Claimed}") < MostUnclaimed)
            Send(account, letter, attachment, deed ?? histories.Next(), isPaidFor: false);
    }

    /// <summary>Goods or a refund, for whoever remembers that offer.</summary>
    public void Answer(int offer, int account, Letter letter, Goods attachment) => Send(account, letter, [attachment], offer, isPaidFor: true);

    /// <summary>What is still to be claimed comes first, and the newest of that on top.</summary>
    public SC_MailList List(int account)
    {
        var mails = Heads($"SELECT * FROM mailbox WHERE game = {account} AND status < {Deleted} ORDER BY status = {Claimed}, id DESC LIMIT {MostListed}");
        return new(Result.Done, mails, (short)mails.Count(mail => mail.status == NotRead));
    }

    public SC_ReadMail Read(int account, int id)
    {
        database.Run($"UPDATE mail SET status = {WasRead} WHERE id = {id} AND id IN (SELECT id FROM mailbox WHERE game = {account})");
        return Heads($"SELECT * FROM mailbox WHERE game = {account} AND id = {id} AND status < {Deleted}") is [var mail]
            ? new(Result.Done, mail, mail.content, mail.itemList)
            : new(Result.Refused, null, "", []);
    }

    public SC_GetMailAttachment Claim(int account, int[] ids)
    {
        var mails = Heads($"SELECT * FROM mailbox WHERE game = {account} AND status < {Claimed} AND id IN (SELECT value FROM json_each({Listed(ids)}))");
        var result = mails is [] ? Result.Refused : Result.Done;
        return new(result, Take(account, mails, Claimed), [.. mails.SelectMany(mail => mail.itemList)]);
    }

    /// <summary>A mail stays until its attachment is claimed, whatever a game asks.</summary>
    public SC_DeleteMail Delete(int account, int[] ids)
    {
        var mails = Heads($"""
            SELECT * FROM mailbox
            WHERE game = {account} AND (status = {Claimed} OR status < {Claimed} AND items = '[]')
            AND id IN (SELECT value FROM json_each({Listed(ids)}))
            """);
        var deleted = Take(account, mails, Deleted);

        // Those deleted long ago, which no copy needs again, nor this game if it falls back.
        database.Run($"""
            DELETE FROM mail WHERE id IN (
                SELECT id FROM mailbox JOIN taken ON taken.mail = id AND taken.account = game AND taken.status = {Deleted}
                WHERE game = {account} AND mailbox.status = {Deleted} AND taken.number < (SELECT MIN(number) FROM session WHERE account = {account}))
            AND NOT EXISTS (SELECT 1 FROM past WHERE past.account = mail.account AND past.game <> mail.account)
            """);
        return new(Result.Done, deleted);
    }

    void Send(int account, Letter letter, Goods[] attachment, int number, bool isPaidFor)
    {
        var items = JsonSerializer.Serialize(attachment);
        var sent = database.Number($"""
            INSERT INTO mail (account, letter, time, items, number, paid) VALUES ({account}, {letter}, {clock.Now}, {items}, {number}, {isPaidFor}) RETURNING id
            """);
        foreach (var (game, mail) in database.Rows($"SELECT * FROM mailbox WHERE id = {sent} AND game > 0", row => (row.GetInt32(0), Head(row))))
            players.Tell(game, new SC_NewMailNotify(mail));
    }

    int[] Take(int account, MailHead[] mails, sbyte status)
    {
        int[] ids = [.. mails.Select(mail => mail.mailId)];
        if (ids is not [])
            database.Run($"INSERT INTO taken SELECT value, {account}, {histories.Next()}, {status} FROM json_each({Listed(ids)})");
        return ids;
    }

    static string Listed(int[] ids) => $"[{string.Join(',', ids.Take(MostUnclaimed))}]";

    MailHead[] Heads(FormattableString sql) => [.. database.Rows(sql, Head)];

    static MailHead Head(IDataRecord row)
    {
        var (id, letter, time, status) = (row.GetInt32(1), row.GetInt32(2), row.GetInt64(3), (sbyte)row.GetInt32(5));
        var items = JsonSerializer.Deserialize<Goods[]>(row.GetString(4))!.Select(goods => goods.ToItem());
        return new(id, SystemMail, 0, "", $"{letter}", time, status, [.. items], $"{letter + 1}");
    }
}
