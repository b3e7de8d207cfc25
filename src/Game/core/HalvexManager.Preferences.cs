using Halvex.Net;

namespace Halvex;

// The preferences, and the names by which this device is known.
public partial class HalvexManager
{
    public const string ACCOUNT_QUICK = "ACCOUNT_QUICK", ACCOUNT_NAME = "ACCOUNT_NAME", DEVICE_ID = "DEVICE_ID", SERVERS_ID = "SERVERS_ID", FIRST_SERVER = "FIRST_SERVER";

    public string PlayerPrefsGetString(string key) => World.Preferences.GetString(key);
    public int PlayerPrefsGetInt(string key, int absent) => World.Preferences.GetInt(key, absent);

    public void PlayerPrefsSetString(string key, string value) => World.Preferences.SetString(key, value);
    public void PlayerPrefsSetInt(string key, int value) => World.Preferences.SetInt(key, value);

    /// <summary>The account of a login without a platform.</summary>
    public string GetQuick() => MadeOnce(ACCOUNT_QUICK, () => $"HX{Util.GetDateTime():HHmmss}{Chance.Rules.Range(10000000, 99999999)}");

    /// <summary>The player's name on the endless board. Until they choose one it does begin with "HX" twice.</summary>
    public string GetQuickName() => MadeOnce(ACCOUNT_NAME, () => ("HX" + GetQuick()).PadRight(8)[..8]);

    public void SetQuickName(string name) => PlayerPrefsSetString(ACCOUNT_NAME, name);

    /// <summary>
    /// A secret: whoever has it is this player to the server. Each configured server has one of its own, so that nobody who runs one
    /// can be this player on another.
    /// </summary>
    public string GetDeviceId()
    {
        // The game once had a single secret. The first configured server that such a game meets goes on by it, for it may hold the player's mail.
        if (!World.Preferences.Has(SERVERS_ID))
        {
            if (!World.Preferences.Has(DEVICE_ID))
                PlayerPrefsSetString(FIRST_SERVER, "");
            PlayerPrefsSetString(SERVERS_ID, DeviceSecret.Create());
        }
        return servers.Source == null || MadeOnce(FIRST_SERVER, () => servers.Host).Equals(servers.Host, StringComparison.OrdinalIgnoreCase)
            ? MadeOnce(DEVICE_ID, DeviceSecret.Create)
            : DeviceSecret.For(servers.Host, PlayerPrefsGetString(SERVERS_ID));
    }

    /// <summary>Notes the furthest story stage begun in this run.</summary>
    public void SaveStoryid(int id)
    {
        if (CheckStoryid(id))
            PlayerPrefsSetInt("storyid", storyid = id);
    }

    public bool CheckStoryid(int id) => storyid < id;

    /// <summary>0 for a player who has never begun one.</summary>
    public int GetStoryid() => PlayerPrefsGetInt("storyid", 0);

    string MadeOnce(string key, Func<string> make)
    {
        if (!World.Preferences.Has(key))
            PlayerPrefsSetString(key, make());
        return PlayerPrefsGetString(key);
    }
}
