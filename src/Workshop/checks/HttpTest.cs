/*
 * Sends one form on a button click and logs the reply, using the test host if servers.json names
 * one and otherwise a local backend that lives as long as the page.
 */
using Halvex.Backend;
using Halvex.Net;

namespace Halvex.Workshop;

/// <summary>Posts a form to the test host, or to a backend of its own that keeps nothing.</summary>
public class HttpTest : Check
{
    public int ID, fromid, port;

    LocalBackend? ownBackend;
    WebBackend web;

    protected override void OnCreate()
    {
        base.OnCreate();
        var servers = TestServers() ?? (ownBackend = LocalBackend.Start(null, Assets.PathOf("package"), World.Device.Time, Log.Error)).Addresses;
        port = ownBackend == null ? servers.TestPort : servers.WebPort;
        // GiftCode belongs to the main service, which is addressed by Host and WebPort, so the
        // test host and port are put there.
        web = new(servers with { Host = servers.TestHost ?? servers.Host, WebPort = port }, Guid.NewGuid().ToString("N"));
        Log.Info($"{web.Servers.Host}:{port}");
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ownBackend?.Dispose();
    }

    protected override void OnButtonClick(SceneObject button)
    {
        if (button.name == "WeaponShow")
            check();
    }

    /// <summary>
    /// Nobody awaits this; a null reply leaves only the first line in the log.
    /// </summary>
    async void check()
    {
        Log.Info("CheckLogin");
        if (await web.Post(WebCall.GiftCode, ("to_user_id", ID), ("from_user_id", fromid)) is { } reply)
            Log.Info(reply);
    }
}
