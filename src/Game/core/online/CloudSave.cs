using System.Text.Json;

namespace Halvex;

/// <summary>A copy of the preferences as pairs of texts, which takes a game to another device.</summary>
public static class CloudSave
{
    /// <summary>Who this device is, and which files it has, neither leaves it nor is replaced by a copy.</summary>
    public static bool Travels(string key) =>
        key is not (HalvexManager.DEVICE_ID or "Accountid" or "ClientUUID" or MailClaims.Key) && !ResourcesVersion.IsVersionKey(key);

    public static string Write(IEnumerable<ClientInfo> pairs) => RecordJson.Write(new ClientInfoList { clientinfolist = [.. pairs] });

    /// <summary>False, and nothing is written, when the text is no copy.</summary>
    public static bool Restore(string copy, Preferences preferences)
    {
        try
        {
            foreach (var pair in RecordJson.Read<ClientInfoList>(copy).clientinfolist.Where(pair => Travels(pair.key)))
                Restore(pair, preferences);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    // The copy knows no kinds: a value takes the kind that its key has here, and a new key the kind that it looks like.
    static void Restore(ClientInfo pair, Preferences preferences)
    {
        switch (preferences.All.GetValueOrDefault(pair.key))
        {
            case float when float.TryParse(pair.value, out var real): preferences.SetFloat(pair.key, real); break;
            case int or null when int.TryParse(pair.value, out var whole): preferences.SetInt(pair.key, whole); break;
            default: preferences.SetString(pair.key, pair.value); break;
        }
    }
}
