using System.Security.Cryptography;
using System.Text.Json;

namespace Halvex.Backend;

/// <summary>Each player's last upload. Whoever has its code may fetch it: that is how a game moves to another device.</summary>
sealed class CloudSaves(Database database)
{
    /// <summary>In characters: several times what a player saves who has everything.</summary>
    public const int LongestSave = 1 << 20;

    // Players copy the code by hand, so no two of its letters look alike.
    const string Letters = "23456789abcdefghjkmnpqrstuvwxyz";
    const int CodeLength = 16;

    /// <summary>Gives the new code, which replaces the old one; null when the content is no save.</summary>
    public string? Store(int account, string content)
    {
        if (content.Length > LongestSave || !IsSave(content))
            return null;
        var code = RandomNumberGenerator.GetString(Letters, CodeLength);
        database.Run($"REPLACE INTO save (account, code, content) VALUES ({account}, {Accounts.Hash(code)}, {content})");
        return code;
    }

    public string? Find(string code) => database.Text($"SELECT content FROM save WHERE code = {Accounts.Hash(code.Trim().ToLowerInvariant())}");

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
