using System.Net;
using System.Net.Sockets;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>Every server that the game talks to, in one process and with one database.</summary>
public sealed class LocalBackend : IDisposable
{
    static readonly ServerAddresses FreePorts = new() { WebPort = 0, EndlessPort = 0, TestPort = 0, GamePort = 0 };

    readonly Stack<Action> shutdown = [];

    LocalBackend(IPAddress at, ServerAddresses settings, string? dataFolder, string packageFolder, TimeProvider time, Action<string> log)
    {
        var (realm, package) = (new Realm(dataFolder, time), new Package(packageFolder));
        var (web, game) = (new WebServer(settings, package, new(package, realm)), new GameServer(realm));
        shutdown.Push(realm.Database.Dispose);

        // The web's services share a listener where they share a port.
        var webPorts = new[] { settings.WebPort, settings.EndlessPort, settings.TestPort }.Distinct()
            .ToDictionary(port => port, port => Listen(port, web.Serve));
        Addresses = settings with
        {
            WebPort = webPorts[settings.WebPort],
            EndlessPort = webPorts[settings.EndlessPort],
            TestPort = webPorts[settings.TestPort],
            GamePort = Listen(settings.GamePort, game.Serve),
        };

        var timer = time.CreateTimer(_ => Tick(), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
        shutdown.Push(() => timer.DisposeAsync().AsTask().Wait());

        int Listen(int port, Func<Stream, CancellationToken, Task> serve)
        {
            var listener = new Listener(new(at, port), serve, log);
            shutdown.Push(listener.Dispose);
            return listener.Port;
        }

        void Tick()
        {
            try
            {
                game.Tick();
            }
            catch (Exception error)
            {
                log(error.ToString());
            }
        }
    }

    public ServerAddresses Addresses { get; }

    /// <summary>Serves this machine only, on free ports. Without a data folder nothing is kept; the log hears of the backend's own faults.</summary>
    public static LocalBackend Start(string? dataFolder, string packageFolder, TimeProvider? time = null, Action<string>? log = null) =>
        new(IPAddress.Loopback, FreePorts, dataFolder, packageFolder, time ?? TimeProvider.System, log ?? Console.Error.WriteLine);

    /// <summary>Serves whoever can reach that address, on the ports of the settings.</summary>
    /// <exception cref="SocketException">A port is taken.</exception>
    public static LocalBackend Start(IPAddress at, ServerAddresses settings, string dataFolder, string packageFolder) =>
        new(at, settings, dataFolder, packageFolder, TimeProvider.System, Console.Error.WriteLine);

    public void Dispose()
    {
        while (shutdown.TryPop(out var stop))
            stop();
    }
}
