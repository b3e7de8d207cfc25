using System.Security.Cryptography;

namespace Halvex.Backend;

/// <summary>
/// What each game remembers. Whoever restores a copy goes back in time: he has the money again for what he has paid for since, so that
/// must not come by mail, and he lacks what he has taken from there since, so that must come again.
/// </summary>
sealed class Histories(Database database)
{
    const long Forever = long.MaxValue;

    /// <summary>The number of what happens now.</summary>
    public int Next() => database.Number($"UPDATE count SET events = events + 1 RETURNING events")!.Value;

    public void Begin(int account) => database.Run($"INSERT INTO past VALUES ({account}, {account}, 0, {Forever}, {Forever})");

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

    /// <summary>The account's game is from now on the copy that the pass was given for. A pass is good once, so a repeated login changes nothing.</summary>
    public bool GoBack(int account, string pass)
    {
        if (!long.TryParse(pass, out var copy) || copy > int.MinValue || database.Number($"SELECT 1 FROM past WHERE game = {copy}") == null)
            return false;

        var now = Next();
        database.Run($"DELETE FROM past WHERE game = {account}");
        database.Run($"INSERT INTO past SELECT {account}, account, first, last, MIN(seen, {now}) FROM past WHERE game = {copy}");
        database.Run($"INSERT INTO past VALUES ({account}, {account}, {now}, {Forever}, {Forever})");
        database.Run($"DELETE FROM past WHERE game = {copy}");
        return true;
    }

    // Beyond all accounts, and beyond guessing.
    static long RandomPass() => BitConverter.ToInt64(RandomNumberGenerator.GetBytes(sizeof(long))) >>> 2 | 1L << 62;
}
