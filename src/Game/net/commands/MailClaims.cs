namespace Halvex;

/// <summary>
/// The mails whose attachments were asked for and have not arrived. The server hands each out once, so the saved game remembers them:
/// when a reply is lost, the next list shows the mail as claimed, and its goods are taken from there.
/// </summary>
public sealed class MailClaims
{
    public const string Key = "mailclaims";

    public List<int> mailIds = [];

    /// <summary>On disk before the request leaves, for the program may be killed while it is under way.</summary>
    /// <returns>Those that were not open already.</returns>
    public static int[] Open(IEnumerable<int> ids)
    {
        var claims = Load();
        int[] fresh = [.. ids.Except(claims.mailIds)];
        claims.mailIds.AddRange(fresh);
        World.Preferences.SetDocument(Key, claims);
        World.Preferences.Flush();
        return fresh;
    }

    public static void Close(IEnumerable<int> ids)
    {
        foreach (var id in ids)
            Close(id);
    }

    /// <summary>False when the game was not waiting for this mail's attachment.</summary>
    public static bool Close(int id)
    {
        var claims = Load();
        if (!claims.mailIds.Remove(id))
            return false;
        World.Preferences.SetDocument(Key, claims);
        return true;
    }

    static MailClaims Load() => World.Preferences.GetDocument<MailClaims>(Key) ?? new();
}
