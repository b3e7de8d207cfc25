namespace Halvex;

// The session with the game server. It lasts as long as the scene.
public partial class HalvexManager
{
    public static CommandMgr cmd;
    public static NetCallbackMgr netCallback;

    public readonly NetMgr netMgr;

    // Whether the account id comes from this run's server.
    bool isAccountTold;

    public void LoginSuccess()
    {
        World.Preferences.Delete(CloudSave.PassKey);
        PlayerPrefsSetString(CloudSave.SessionKey, cmd.game.Session);
        cmd.game.MailList();
        Menu.biddingManager.OnLogin();
        Menu.longBoatManager.OnLogin();

        // Bids name their bidder by account id, and the stored one may be from another server.
        if (!isAccountTold)
            GetAccountid();
    }

    public void OnDisabled() => netMgr.Close();

    protected override void OnFrame() => netMgr.Run((float)World.Clock.Time);

    protected override void OnDestroy() => OnDisabled();
}
