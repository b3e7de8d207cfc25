using System.Text.Json;

namespace Halvex;

/// <summary>A copy of the preferences as pairs of texts, which takes a game to another device.</summary>
public static class CloudSave
{
    /// <summary>Came with a copy, and lies in the restored game until the server has seen it.</summary>
    public const string PassKey = "mailpass";

    /// <summary>The last session with the game server; "" when nobody knows.</summary>
    public const string SessionKey = "session";

    static readonly string[] OfThisDevice =
    [
        HalvexManager.DEVICE_ID, HalvexManager.SERVERS_ID, HalvexManager.FIRST_SERVER, "Accountid", "ClientUUID", PassKey, SessionKey,
    ];

    /// <summary>What the server is shown, so that the mail fits this game.</summary>
    public static string Pass => World.Preferences.GetString(World.Preferences.Has(PassKey) ? PassKey : SessionKey);

    /// <summary>Who this device is, and which files it has, neither leaves it nor is replaced by a copy.</summary>
    public static bool Travels(string key) => !OfThisDevice.Contains(key) && !ResourcesVersion.IsVersionKey(key);

    public static string Write(IEnumerable<ClientInfo> pairs) => RecordJson.Write(new ClientInfoList { clientinfolist = [.. pairs] });

    /// <summary>
    /// Puts the copy in the place of all that travels, and keeps the replaced game in a file.
    /// False, and nothing changes, when the text is no copy, the copy is empty, or that file can't be written.
    /// </summary>
    public static bool Restore(string copy, Preferences preferences)
    {
        if (Read(copy) is not [_, ..] pairs || !preferences.KeepAsReplaced())
            return false;

        var replaced = preferences.All.Where(entry => Travels(entry.Key)).ToDictionary();
        foreach (var key in replaced.Keys)
            preferences.Delete(key);
        foreach (var pair in pairs)
            Restore(pair, replaced.GetValueOrDefault(pair.key), preferences);
        return true;
    }

    static ClientInfo[] Read(string copy)
    {
        try
        {
            return [.. RecordJson.Read<ClientInfoList>(copy).clientinfolist.Where(pair => pair.key != "" && Travels(pair.key))];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    // The copy knows no kinds: a value takes the kind that its key had here, and a new key the kind that it looks like.
    static void Restore(ClientInfo pair, object? before, Preferences preferences)
    {
        switch (before)
        {
            case float when float.TryParse(pair.value, out var real): preferences.SetFloat(pair.key, real); break;
            case int or null when int.TryParse(pair.value, out var whole): preferences.SetInt(pair.key, whole); break;
            default: preferences.SetString(pair.key, pair.value); break;
        }
    }
}
