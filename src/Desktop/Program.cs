using System.CommandLine;
using System.Data.Common;
using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using Halvex;
using Halvex.Backend;
using Halvex.Desktop;
using Halvex.Net;
using Halvex.Workshop;

// On Windows, a program with a window is in no terminal until it joins that of its parent.
const int Parent = -1;
if (OperatingSystem.IsWindows())
    AttachConsole(Parent);
Terminal.Outlive();

// The environment can undo "InvariantGlobalization", and where one writes decimal commas, every document would be misread.
CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

var saves = CommandLine.Folder("folder", "Where the game is saved.");
saves.DefaultValueFactory = _ =>
    Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Halvex");

var scenes = new Option<string>("--scene") { HelpName = "NAME", Description = "Opens a scene of the workshop, not the game." };
scenes.Validators.Add(result =>
{
    if (result.Tokens is [{ Value: var name }] && WorkshopScene.Named(name) == null)
        result.AddError($"There is no scene {name}.");
});

return new RootCommand("Halvex: flying swords among Wei, Shu, Wu and Qun.") { saves, scenes }.Run(
    args,
    given => Run(Path.GetFullPath(given.GetRequiredValue(saves)), WorkshopScene.Named(given.GetValue(scenes))),
    "Scenes:\n" + string.Concat(WorkshopScene.All.Select(scene => $"  {scene.Name,-8}{scene.About}\n")));

[DllImport("kernel32")]
static extern int AttachConsole(int process);

static int Run(string saves, WorkshopScene? scene)
{
    var folder = scene == null ? saves : Path.Combine(saves, WorkshopScene.Folder);
    try
    {
        using var log = LogFile.Open(folder);
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
        {
            Log.Error($"{crash.ExceptionObject}");
            Fail("Halvex has crashed.", $"The reason is in {Path.Combine(folder, "log.txt")}.");
        };
        Play(folder, scene);
    }
    catch (Xna.Graphics.NoSuitableGraphicsDeviceException)
    {
        return Fail("Halvex can't run.", Sdl.LacksLibrary
            ? Sdl.HowToInstall
            : "It needs OpenGL 3, which a newer driver for the graphics card may bring.");
    }
    catch (Exception error) when (error is IOException or SocketException or UnauthorizedAccessException or JsonException or DbException
        or PlatformNotSupportedException)
    {
        return Fail("Halvex can't run.", error.Message);
    }
    return World.Preferences.SaveFailure is { } cause ? Fail("The latest progress could not be saved.", cause) : 0;
}

static int Fail(string what, string cause)
{
    Console.Error.WriteLine($"{what} {cause}");
    Sdl.ShowMessage($"{what}\n\n{cause}");
    return 1;
}

static void Play(string folder, WorkshopScene? scene)
{
    Compiler.BeginStart(folder);
    var seed = RandomNumberGenerator.GetInt32(int.MaxValue);
    Chance.Seed(seed);
    Log.Info($"Seed {seed}");

    // Without its fonts the game could not even say what is wrong.
    Typeface.Named("Reading");
    Typeface.Named("Brush");

    // While the window opens, other threads get ready what the first frame needs: the whole scene too.
    Window? window = null;
    var configured = ServerAddresses.Load(Path.Combine(folder, "servers.json"));
    var backend = Task.Run(() => configured == null && scene == null ? LocalBackend.Start(folder, Assets.PathOf("package"), log: Log.Error) : null);
    Task.Run(SpriteBank.ReadAll);
    var world = Task.Run(() => World.Start(
        new()
        {
            DataFolder = folder,
            ReadClipboard = Sdl.ReadClipboard,
            WriteClipboard = Sdl.WriteClipboard,
            Capture = size => window!.Capture(size),
            Browse = Sdl.Browse,
        },
        new(scene == null ? Path.Combine(folder, "progress.json") : null),
        scene == null ? BuildGame : scene.Build));

    // The start itself needs the processor; then the player looks at the title.
    Task.Delay(TimeSpan.FromSeconds(2)).ContinueWith(_ =>
    {
        Compiler.EndStart();
        Compiler.Prepare();

        // The start leaves some megabytes behind, and the title hardly ever has reason to collect them.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    });

    // Asked to end from outside, the game saves first, as when its window is closed.
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);

    try
    {
        var shapeFile = Path.Combine(folder, "window.json");
        using var opened = window = new(world.GetAwaiter().GetResult, World.Frame, WindowShape.Load(shapeFile))
        {
            OnClose = scene == null ? World.Quit : SceneFrame.Exit,
        };
        if (!Sdl.HasDisplay)
            throw new PlatformNotSupportedException(Sdl.LacksLibrary ? Sdl.HowToInstall : "There is no display to open a window on.");
        window.Run();
        window.Shape.Save(shapeFile);
    }
    finally
    {
        Task.WaitAny(world);
        World.Stop();
        backend.GetAwaiter().GetResult()?.Dispose();
    }

    void BuildGame(SceneObject root) => HalvexManager.Build(root, configured ?? backend.GetAwaiter().GetResult()!.Addresses);
}

static void Quit(PosixSignalContext signal)
{
    signal.Cancel = !World.HasQuit;     // the second signal is obeyed at once
    World.Quit();
}
