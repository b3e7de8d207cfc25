using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using Halvex;
using Halvex.Backend;
using Halvex.Desktop;
using Halvex.Net;

// The one argument, if there is one, is the folder for the saved game.
var folder = Directory.CreateDirectory(args is [var given] ? given : Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Halvex")).FullName;

try
{
    using var log = LogFile.Open(folder);
    Play();
    return 0;
}
catch (Exception error)
    when (error is IOException or SocketException or UnauthorizedAccessException or JsonException or Xna.Graphics.NoSuitableGraphicsDeviceException)
{
    Console.Error.WriteLine(error.Message);
    Sdl.ShowMessage("Halvex can't start.\n\n" + error.Message);
    return 1;
}

void Play()
{
    var seed = RandomNumberGenerator.GetInt32(int.MaxValue);
    Chance.Seed(seed);
    Log.Info($"Seed {seed}");

    // While the window opens, other threads get ready what the first frame needs.
    var configured = ServerAddresses.Load(Path.Combine(folder, "servers.json"));
    var starting = Task.Run(() => configured == null ? LocalBackend.Start(folder, Assets.PathOf("package"), log: Log.Error) : null);
    Task.Run(SpriteBank.ReadAll);

    // Asked to end from outside, the game saves first, as when its window is closed.
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);

    using var window = new Window(Start, World.Frame);
    try
    {
        window.Run();
    }
    finally
    {
        World.Stop();
        starting.GetAwaiter().GetResult()?.Dispose();
    }

    void Start(Vector2 size) => World.Start(
        new() { DataFolder = folder, ScreenSize = size, ReadClipboard = Sdl.ReadClipboard, WriteClipboard = Sdl.WriteClipboard },
        new(Path.Combine(folder, "progress.json")),
        root => HalvexManager.Build(root, configured ?? starting.GetAwaiter().GetResult()!.Addresses));
}

static void Quit(PosixSignalContext signal)
{
    signal.Cancel = !World.HasQuit;     // the second signal is obeyed at once
    World.Quit();
}
