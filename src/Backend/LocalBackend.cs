using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>Every server that the game talks to, in one process and with one database.</summary>
public sealed class LocalBackend : IDisposable
{
    static readonly ServerAddresses FreePorts = new() { WebPort = 0, EndlessPort = 0, TestPort = 0, GamePort = 0 };
    static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    readonly Action<string> log;
    readonly Realm realm;
    readonly GameServer game;
    readonly Listener socket;
    readonly WebPorts web;
    readonly ITimer timer;
    string? lastFault;

    LocalBackend(IPAddress at, ServerAddresses settings, string? dataFolder, string packageFolder, TimeProvider time, Action<string> log)
    {
        this.log = log;
        realm = new(dataFolder, time, log);
        game = new(realm);
        socket = new(new(at, settings.GamePort), game.Serve, Report);

        var package = new Package(packageFolder);
        web = new(at, [settings.WebPort, settings.EndlessPort, settings.TestPort], new(settings, package, new(package, realm), Report));
        Addresses = settings with
        {
            WebPort = web[settings.WebPort],
            EndlessPort = web[settings.EndlessPort],
            TestPort = web[settings.TestPort],
            GamePort = socket.Port,
        };
        timer = time.CreateTimer(_ => Tick(), null, Second, Second);
    }

    public ServerAddresses Addresses { get; }

    /// <summary>Serves this machine only, on free ports. Without a data folder nothing is kept. The log gets our own faults.</summary>
    public static LocalBackend Start(string? dataFolder, string packageFolder, TimeProvider? time = null, Action<string>? log = null) =>
        new(IPAddress.Loopback, FreePorts, dataFolder, packageFolder, time ?? TimeProvider.System, log ?? Console.Error.WriteLine);

    /// <summary>Serves whoever can reach that address, on the ports of the settings.</summary>
    /// <exception cref="SocketException">The socket's port is taken.</exception>
    /// <exception cref="IOException">A port of the web is taken.</exception>
    public static LocalBackend Start(IPAddress at, ServerAddresses settings, string dataFolder, string packageFolder) =>
        new(at, settings, dataFolder, packageFolder, TimeProvider.System, Console.Error.WriteLine);

    /// <summary>Tries whether the database can be written, which otherwise waits for the first player.</summary>
    /// <exception cref="IOException">The folder can't be written.</exception>
    /// <exception cref="DbException">The disk is full, or the file is not the backend's.</exception>
    public void Try() => realm.Database.Transact(realm.Histories.Next);

    public void Dispose()
    {
        timer.DisposeAsync().AsTask().Wait();
        web.Dispose();
        socket.Dispose();
        realm.Database.Dispose();
    }

    // An error on the timer's thread would end the process, and the game with it.
    void Tick()
    {
        try
        {
            game.Tick();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    // A fault that lasts, such as a full disk, is told once and not every second.
    void Report(Exception fault)
    {
        if (Interlocked.Exchange(ref lastFault, fault.Message) != fault.Message)
            log(fault.ToString());
    }
}
