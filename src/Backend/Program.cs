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
        var address = arguments.ElementAtOrDefault(2) ?? "127.0.0.1";
        if (arguments is not [var dataFolder, var packageFolder, ..] || !IPAddress.TryParse(address, out var at))
        {
            Console.Error.WriteLine("Arguments: DATA_FOLDER PACKAGE_FOLDER [ADDRESS_TO_LISTEN_ON]");
            return 2;
        }
        try
        {
            Serve(at, dataFolder, packageFolder);
            return 0;
        }
        catch (Exception error) when (error is SocketException or JsonException or IOException or ArgumentOutOfRangeException)
        {
            Console.Error.WriteLine($"The backend can't start: {error.Message}");
            return 1;
        }
    }

    static void Serve(IPAddress at, string dataFolder, string packageFolder)
    {
        // A slip in the file is told now, and not at the first login.
        Rewards.Load(dataFolder);

        var settings = ServerAddresses.Load(Path.Combine(dataFolder, "servers.json")) ?? new();
        using var backend = LocalBackend.Start(at, settings, dataFolder, packageFolder);
        Console.WriteLine($"Listening on {at}: web {backend.Addresses.WebPort}, game {backend.Addresses.GamePort}. Ctrl+C stops.");

        var stopped = new TaskCompletionSource();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        stopped.Task.Wait();

        void Stop(PosixSignalContext signal) => signal.Cancel = stopped.TrySetResult();
    }
}
