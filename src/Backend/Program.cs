using System.CommandLine;
using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text.Json;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>The backend alone, for several players.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        Terminal.Outlive();
        var data = CommandLine.Folder("data", "The folder for the database, servers.json and rewards.");
        var package = CommandLine.Folder("package", "The folder of the files that the game downloads: assets/package.", mustExist: true);
        var address = new Argument<string>("address") { Description = "The address to listen on.", DefaultValueFactory = _ => "127.0.0.1" };
        address.Validators.Add(result =>
        {
            if (result.Tokens is [{ Value: var text }] && !IPAddress.TryParse(text, out _))
                result.AddError($"{text} is no IP address.");
        });

        return new RootCommand("The backend of Halvex, for several players.") { data, package, address }.Run(arguments, given =>
            Start(IPAddress.Parse(given.GetRequiredValue(address)), given.GetRequiredValue(data), given.GetRequiredValue(package)));
    }

    static int Start(IPAddress at, string dataFolder, string packageFolder)
    {
        try
        {
            Serve(at, dataFolder, packageFolder);
            return 0;
        }
        catch (Exception error) when (error is SocketException or JsonException or IOException or UnauthorizedAccessException or DbException)
        {
            Console.Error.WriteLine($"The backend can't start: {error.Message}");
            return 1;
        }
    }

    static void Serve(IPAddress at, string dataFolder, string packageFolder)
    {
        var settings = ServerAddresses.Load(Path.Combine(dataFolder, "servers.json")) ?? new();
        using var backend = LocalBackend.Start(at, settings, dataFolder, packageFolder);
        backend.Try();
        Console.WriteLine($"Listening on {at}: web {backend.Addresses.WebPort}, game {backend.Addresses.GamePort}. Ctrl+C stops.");

        var stopped = new TaskCompletionSource();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        stopped.Task.Wait();

        void Stop(PosixSignalContext signal) => signal.Cancel = stopped.TrySetResult();
    }
}
