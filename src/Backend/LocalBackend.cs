using System.Net;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>Every server that the game talks to, in one process and with one database.</summary>
public sealed class LocalBackend : IDisposable
{
    readonly Database database;
    readonly Listener web;

    LocalBackend(string? dataFolder, string packageFolder, TimeProvider time, Action<string> log)
    {
        var (settings, package) = (new ServerAddresses(), new Package(packageFolder));
        database = new(dataFolder == null ? null : Path.Combine(dataFolder, "backend.db"));
        web = new(new(IPAddress.Loopback, 0), new WebServer(settings, package, new(package, database, new(time))).Serve, log);
        Addresses = settings with { WebPort = web.Port, EndlessPort = web.Port, TestPort = web.Port, GamePort = 0 };
    }

    public ServerAddresses Addresses { get; }

    /// <summary>Serves this machine only, on free ports. Without a data folder nothing is kept; the log hears of the backend's own faults.</summary>
    public static LocalBackend Start(string? dataFolder, string packageFolder, TimeProvider? time = null, Action<string>? log = null) =>
        new(dataFolder, packageFolder, time ?? TimeProvider.System, log ?? Console.Error.WriteLine);

    public void Dispose()
    {
        web.Dispose();
        database.Dispose();
    }
}
