using System.Text.Json;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>Each player's last upload. Whoever has its code may fetch it: that is how a game moves to another device.</summary>
sealed class CloudSaves(Database database, Histories histories)
{
    /// <summary>In characters: several times what a player saves who has everything.</summary>
    public const int LongestSave = 1 << 20;

    // Players copy the code by hand, so no two of its letters look alike.
    const string Letters = "23456789abcdefghjkmnpqrstuvwxyz";
    const int CodeLength = 16;

    /// <summary>Gives the code, or null when the content is no save.</summary>
    public string? Store(int account, string secret, string content)
    {
        if (content.Length > LongestSave || !IsSave(content))
            return null;
        var code = CodeOf(secret);
        database.Run($"""
            INSERT INTO save (account, code, content) VALUES ({account}, {Accounts.Hash(code)}, {content})
            ON CONFLICT (account) DO UPDATE SET code = excluded.code, content = excluded.content
            """);
        histories.Keep(account);
        return code;
    }

    /// <summary>The save, and the pass for its mail; null when nobody was told that code.</summary>
    public (string Content, string Pass)? Fetch(string code)
    {
        var hash = Accounts.Hash(code.Trim().ToLowerInvariant());
        var found = database.Rows($"SELECT account, content FROM save WHERE code = {hash} OR former = {hash}", row => (row.GetInt32(0), row.GetString(1)));
        return found is [var (account, content)] ? (content, histories.Lend(account)) : null;
    }

    // An account keeps its code: were there a new one with each upload, a lost answer would leave the player with one that is dead.
    public static string CodeOf(string secret) =>
        string.Concat(Convert.FromHexString(DeviceSecret.For("cloud save", secret)).Take(CodeLength).Select(part => Letters[part % Letters.Length]));

    static bool IsSave(string content)
    {
        try
        {
            using var save = JsonDocument.Parse(content);
            return save.RootElement.GetProperty("clientinfolist").EnumerateArray().All(pair => IsText(pair, "key") && IsText(pair, "value"));
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return false;
        }
    }

    static bool IsText(JsonElement pair, string name) => pair.GetProperty(name).ValueKind == JsonValueKind.String;
}
