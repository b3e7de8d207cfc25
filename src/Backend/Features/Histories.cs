using System.Security.Cryptography;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Backend;

/// <summary>
/// What each game remembers. Whoever restores a copy goes back in time: he has the money again for what he has paid for since, so that
/// must not come by mail, and he lacks what he has taken from there since, so that must come again.
/// </summary>
sealed class Histories(Database database)
{
    const long Forever = long.MaxValue;

    // Many more than a flawed line needs between two starts of the game. Those of a past that it has left stay for good.
    const int SessionsRemembered = 200;

    /// <summary>The number of what happens now.</summary>
    public int Next() => database.Number($"UPDATE count SET events = events + 1 RETURNING events")!.Value;

    public void Begin(int account) => GoOn(account, 0, CS_SESSION_OPEN.None);

    /// <summary>The copy that is uploaded now remembers what the game does.</summary>
    public void Keep(int account)
    {
        database.Run($"DELETE FROM past WHERE game = {-account}");
        database.Run($"INSERT INTO past SELECT {-account}, account, first, MIN(last, {Next()}), seen FROM past WHERE game = {account}");
    }

    /// <summary>Somebody fetches the copy of that account. The game that it is restored to shows this pass at its next login.</summary>
    public string Lend(int account)
    {
        var pass = -RandomPass();
        database.Run($"INSERT INTO past SELECT {pass}, account, first, last, seen FROM past WHERE game = {-account}");
        return $"{pass}";
    }

    /// <summary>
    /// The account's game may not be where it was: from now on it is the copy that the pass was given for, or, when the pass is one of its own
    /// earlier sessions, what it was at the login after that one. To what it leaves it can come back in the same way.
    /// </summary>
    /// <returns>False when nothing changes: the pass is its latest session, or unknown.</returns>
    public bool GoBack(int account, string pass) => pass != "" && (BecomeCopy(account, pass) || FallBack(account, pass));

    public void NoteLogin(int account, string session) => database.Run($"""
        INSERT INTO session VALUES ({account}, {Next()}, {session}, {account});
        DELETE FROM session WHERE account = {account} AND number IN (
            SELECT number FROM session WHERE account = {account} AND past = {account} ORDER BY number DESC LIMIT -1 OFFSET {SessionsRemembered})
        """);

    bool BecomeCopy(int account, string pass)
    {
        if (!long.TryParse(pass, out var copy) || copy > int.MinValue || database.Number($"SELECT 1 FROM past WHERE game = {copy}") == null)
            return false;

        var now = Leave(account);
        database.Run($"INSERT INTO past SELECT {account}, account, first, last, MIN(seen, {now}) FROM past WHERE game = {copy}");
        database.Run($"DELETE FROM past WHERE game = {copy}");
        GoOn(account, now, pass);
        return true;
    }

    bool FallBack(int account, string session)
    {
        var end = database.Number($"""
            SELECT number FROM session
            WHERE account = {account} AND number > (SELECT number FROM session WHERE account = {account} AND id = {session}) ORDER BY number LIMIT 1
            """);
        if (end == null)
            return false;

        var now = Leave(account);
        database.Run($"""
            INSERT INTO past SELECT {account}, account, first, MIN(last, {end}), MIN(seen, {now}) FROM past
            WHERE game = (SELECT past FROM session WHERE account = {account} AND id = {session}) AND first < {end}
            """);
        GoOn(account, now, session);
        return true;
    }

    int Leave(int account)
    {
        var (now, left) = (Next(), -RandomPass());
        database.Run($"UPDATE past SET game = {left}, last = MIN(last, {now}) WHERE game = {account}");
        database.Run($"UPDATE session SET past = {left} WHERE account = {account} AND past = {account}");
        return now;
    }

    void GoOn(int account, int now, string session)
    {
        // If nothing was paid for or taken since, the last stretch goes on: two games that take turns would leave one at each login.
        if (database.Run($"""
            UPDATE past SET last = {Forever}, seen = {Forever} WHERE game = {account} AND account = {account} AND seen = {now}
            AND NOT EXISTS (SELECT 1 FROM dealing WHERE dealing.account = {account} AND number > last)
            """) == 0)
            database.Run($"INSERT INTO past VALUES ({account}, {account}, {now}, {Forever}, {Forever})");

        // Until its next login, this is the last session that the game remembers.
        NoteLogin(account, session);
    }

    // Beyond all accounts, and beyond guessing.
    static long RandomPass() => BitConverter.ToInt64(RandomNumberGenerator.GetBytes(sizeof(long))) >>> 2 | 1L << 62;
}
