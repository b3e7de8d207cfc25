/*
 * Damages, replaces or outdates the database file and the clock under a backend, then checks what
 * a player still finds. Most tests stop the backend, change backend.db and restart it, because the
 * file is read anew at the start. The player comes back with the same secret, whose hash is what
 * the database stores. Two tests leave the backend running: one drops a table through a second
 * connection, the other sets the clock back.
 */
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;
using Microsoft.Data.Sqlite;

namespace Halvex.Tests;

/// <summary>What can happen to the machine that the backend runs on.</summary>
public sealed class MishapTests : IDisposable
{
    readonly TestBackend backend = new();
    readonly string secret = DeviceSecret.Create();

    string DatabaseFile => Path.Combine(backend.Folder, "backend.db");

    public void Dispose() => backend.Dispose();

    [Theory]
    [InlineData(0, true)]           // no database at all
    [InlineData(4096, true)]        // a sound head, and nonsense in the tables
    [InlineData(8192, false)]       // cut short
    public void A_damaged_database_is_kept_aside_and_the_player_let_in(int soundBytes, bool keepsLength)
    {
        // The login creates an account, so there is real data in the file to damage.
        backend.LogIn(secret);
        backend.Stop();
        var bytes = File.ReadAllBytes(DatabaseFile);
        // Keeps the first `soundBytes` and fills the rest with question marks, or drops the rest.
        // With 4096 and true the file keeps its length but only its first 4096 bytes; with 8192
        // and false it ends there.
        byte[] damaged = [.. bytes[..soundBytes], .. Enumerable.Repeat((byte)'?', keepsLength ? bytes.Length - soundBytes : 0)];
        File.WriteAllBytes(DatabaseFile, damaged);
        // The name with 1 is taken, so the damaged file must go to 2 and not overwrite what was
        // kept before.
        File.WriteAllText(DatabaseFile + ".unreadable1", "an earlier one");
        backend.Restart();

        // The one mail is the welcome of a newly made account, as the old one went with the
        // damaged file.
        Assert.Single(backend.LogIn(secret).Ask<SC_MailList>(new CS_MailList()).list);
        Assert.Equal(damaged, File.ReadAllBytes(DatabaseFile + ".unreadable2"));
        Assert.Contains("unreadable2", Assert.Single(backend.TakeFaults()));
    }

    [Fact]
    public async Task A_database_of_the_first_form_keeps_accounts_codes_mail_and_bids_and_is_its_owners_alone()
    {
        const string Save = """{"clientinfolist":[]}""", Newer = """{"clientinfolist":[{"key":"Gold","value":"5"}]}""";
        var ends = TestBackend.Noon + 3600;
        backend.Stop();
        File.Delete(DatabaseFile);
        // Without pooling, disposing the connection really closes the file before the backend
        // opens it.
        using (var earlier = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False"))
        {
            earlier.Open();
            // Only the first script is run, taken from the backend's own assembly. What the later
            // scripts add is left to the restart, and the rows below must survive that.
            var tables = new StreamReader(typeof(LocalBackend).Assembly.GetManifestResourceStream("Schema.sql")!).ReadToEnd();
            // Secrets and codes are stored as hashes, written here as hexadecimal blobs. The odd
            // {"{"} puts a plain brace into the JSON, since a single one would open an
            // interpolation.
            new SqliteCommand($"""
                {tables}
                INSERT INTO account VALUES (100001, x'{Convert.ToHexString(Accounts.Hash(secret))}');
                INSERT INTO given VALUES (100001, 'welcome');
                INSERT INTO save VALUES (100001, x'{Convert.ToHexString(Accounts.Hash("anoldcode"))}', '{Save}');
                INSERT INTO mail VALUES (7, 100001, 1007, 1, 0, '[{"{"}"itemid":20002,"count":500{"}"}]'), (8, 100001, 1001, 1, 2, '[]');
                INSERT INTO lot VALUES (3, 100001, 600, 0, 500, 1000, 20010, 1, {ends});
                INSERT INTO offer VALUES (100001, 3, 600, 0), (100001, 2, 500, 135);
                """, earlier).ExecuteNonQuery();
        }
        backend.Restart();

        var player = backend.LogIn(secret);
        Assert.Equal([(7, 0), (8, 2)], player.Ask<SC_MailList>(new CS_MailList()).list.Select(mail => (mail.mailId, (int)mail.status)));
        // Both offers are already in the table with their answers, 0 and 135. Repeating them must
        // give those answers and not place new bids.
        Assert.Equal([0, 135], new[] { (3, 600), (2, 500) }.Select(offer => player.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(offer.Item1, 0, offer.Item2)).result));
        Assert.Equal(Save, await Fetch());
        // The upload names no code, yet the save fetched with the old code must be the new one:
        // both lead to the same account.
        await backend.Post(WebCall.SaveUpload, secret, ("content", Newer));
        Assert.Equal(Newer, await Fetch());
        backend.Pass(3600);
        // The inserted lot ends an hour after noon with this player as its bidder at 600, so
        // passing that hour delivers it.
        Assert.Equal(["1005"], player.Heard<SC_NewMailNotify>().Select(news => news.mailHead!.title));
        if (!OperatingSystem.IsWindows())
        {
            // The pattern also catches files that SQLite keeps beside the database, which hold the
            // same data. Windows has no such modes to ask for.
            foreach (var file in Directory.GetFiles(backend.Folder, "backend.db*"))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }

        async Task<string?> Fetch() => (string?)(await backend.Post(WebCall.SaveDownload, secret, ("uuid", "anoldcode")))["content"];
    }

    [Fact]
    public void Where_two_games_have_taken_turns_the_database_joins_their_stretches_and_keeps_their_mail()
    {
        backend.Stop();
        File.Delete(DatabaseFile);
        using var database = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False");
        database.Open();
        var tables = new[] { "Schema.sql", "Histories.sql", "Sessions.sql", "Pasts.sql" }
            .Select(script => new StreamReader(typeof(LocalBackend).Assembly.GetManifestResourceStream(script)!).ReadToEnd());
        // The account has the stretches 0-10, 20-30, 40-50 and one from 60 without an end. Nothing
        // happened between 10 and 20 or between 50 and 60, so those join. The offer and the mails
        // at 35 and 36 keep 30 and 40 apart.
        new SqliteCommand($"""
            {string.Concat(tables)}
            UPDATE count SET events = 100;
            INSERT INTO account VALUES (100001, x'{Convert.ToHexString(Accounts.Hash(secret))}');
            INSERT INTO given VALUES (100001, 'welcome');
            INSERT INTO past VALUES (100001, 100001, 0, 10, 20), (100001, 100001, 20, 30, 40), (100001, 100001, 40, 50, 60),
                (100001, 100001, 60, {long.MaxValue}, {long.MaxValue});
            INSERT INTO offer VALUES (25, 100001, 1, 500, 0), (35, 100001, 2, 500, 0);
            INSERT INTO mail VALUES (1, 100001, 1005, 1, 0, '[]', 25, 1), (2, 100001, 1005, 1, 0, '[]', 35, 1), (3, 100001, 1009, 1, 0, '[]', 36, 0);
            """, database).ExecuteNonQuery();
        backend.Restart();

        // Mail 1 at 25 lies inside a stretch. Mail 2 at 35 falls into the gap and is not shown.
        // Mail 3 at 36 is in the gap too, but its last column is 0 instead of 1, and it stays.
        Assert.Equal([3, 1], backend.LogIn(secret).Ask<SC_MailList>(new CS_MailList()).list.Select(mail => mail.mailId));
        Assert.Equal("0-30 40-", new SqliteCommand($"""
            SELECT GROUP_CONCAT(first || '-' || IIF(last < 100, last, ''), ' ') FROM past
            """, database).ExecuteScalar());
    }

    [Fact]
    public void A_failing_database_is_logged_once_and_stops_no_heartbeat()
    {
        var player = backend.LogIn(secret);
        using (var intruder = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False"))
        {
            intruder.Open();
            // The backend is running and finds the table gone at its next use.
            new SqliteCommand("DROP TABLE lot", intruder).ExecuteNonQuery();
        }
        for (var second = 0; second < 10; second++)
            backend.Pass(1);

        // Ten seconds give beats at 0, 2, 4, 6, 8 and 10. The fault can recur in each second but
        // must be reported once.
        Assert.Equal(6, player.Heard<SC_SESSION_HEART>().Count);
        Assert.Single(backend.TakeFaults());
    }

    [Fact]
    public void A_clock_set_back_settles_the_bids_and_the_race_that_it_leaves_behind()
    {
        var player = backend.LogIn(secret);
        var lot = player.Ask<SC_BidList>(new CS_BidList()).bidingInfolist[0];
        player.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot.idx, 0, lot.biddingmin));
        player.Ask<SC_JoinLongBoat>(new CS_JoinLongBoat(1, 0, ""));

        // A year back, the ends of the lot and the race lie far in the future. Both must be
        // settled now, the bid won and the prize paid, or the player would wait a year for them.
        backend.Pass(-365 * 86400);
        Assert.Matches("^1005 10(09|11)$", string.Join(' ', player.Heard<SC_NewMailNotify>().Select(news => news.mailHead!.title)));
        Assert.Equal(7, player.Ask<SC_BidList>(new CS_BidList()).bidingInfolist.Count(each => each.type == 0));
    }
}
