using System.Security.Cryptography;
using System.Text;

namespace Halvex.Backend;

/// <summary>Knows the players apart by their device's secret, of which it keeps only a hash.</summary>
sealed class Accounts(Database database, Histories histories)
{
    const int FirstId = 100001;

    /// <summary>The account of this device; a device not seen before gets a new one.</summary>
    public int Open(string secret)
    {
        var hash = Hash(secret);
        if (database.Number($"SELECT id FROM account WHERE secret = {hash}") is { } known)
            return known;

        var account = database.Number($"INSERT INTO account SELECT IFNULL(MAX(id) + 1, {FirstId}), {hash} FROM account RETURNING id")!.Value;
        histories.Begin(account);
        return account;
    }

    /// <summary>True once for each account and occasion.</summary>
    public bool IsFirstTime(int account, string occasion) => database.Run($"INSERT OR IGNORE INTO given VALUES ({account}, {occasion})") == 1;

    // Secrets are long and random, so a plain hash is enough.
    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
