namespace Halvex.Engine;

/// <summary>The one running scene, and all that serves it. Everything here belongs to the thread that started it.</summary>
public static class World
{
    /// <summary>The canvas in units. Its middle is (0, 0), and y grows upward.</summary>
    public static readonly Rect Canvas = Rect.Around(Vector2.Zero, new(640, 1140));

    const int FramesBetweenSaves = 15;

    static SynchronizationContext? outerContext;
    static Action<SceneObject> populate;
    static bool reloading;

    public static Device Device { get; private set; }
    public static Preferences Preferences { get; private set; }
    public static Audio Audio { get; private set; }
    public static bool HasQuit { get; private set; }

    // These begin anew with the scene.
    public static SceneObject Root { get; private set; }
    public static Clock Clock { get; private set; }
    public static Input Input { get; private set; }
    internal static Callbacks Callbacks { get; private set; }
    internal static TimedCalls TimedCalls { get; private set; }
    internal static Tweens Tweens { get; private set; }
    internal static Routines Routines { get; private set; }

    /// <summary>What is seen beside the canvas in a wider window: a picture that goes on sideways, and its dye. Places set it while they are drawn.</summary>
    public static (Sprite? Picture, Color Dye) Surround { get; set; }

    /// <param name="device">The machine, real or make-believe.</param>
    /// <param name="preferences">The saved game.</param>
    /// <param name="scene">Builds the scene under the root: now, and after every reload.</param>
    public static void Start(Device device, Preferences preferences, Action<SceneObject> scene)
    {
        Device = device;
        Preferences = preferences;
        Audio = new();
        HasQuit = false;
        (populate, outerContext) = (scene, SynchronizationContext.Current);
        Load();
    }

    /// <summary>A sixtieth of a second.</summary>
    public static void Frame()
    {
        if (HasQuit)
            return;

        // A test runner may have put its own context in since the last frame.
        SynchronizationContext.SetSynchronizationContext(Routines);
        Clock.Advance();
        Input.Frame();
        while (Clock.TakeStep())
            Callbacks.Step();
        Callbacks.Frame();
        TimedCalls.Run();
        Tweens.Run();
        Routines.Run();

        if (reloading)
        {
            Root.Destroy();
            Load();
        }
        if (Clock.Frame % FramesBetweenSaves == 0)
            Preferences.WriteBehind();
    }

    /// <summary>At the end of this frame, throws the scene away and builds it again. Only the preferences and files last.</summary>
    public static void ReloadScene() => reloading = true;

    /// <summary>No frame follows this one.</summary>
    public static void Quit() => HasQuit = true;

    /// <summary>Ends the scene, if there is one, and returns when the game is saved.</summary>
    public static void Stop()
    {
        Root?.Destroy();
        Preferences?.Flush();
        SynchronizationContext.SetSynchronizationContext(outerContext);
    }

    public static void Draw(ICanvas canvas)
    {
        Root.Arrange();
        Root.Draw(new(canvas, Matrix3x2.Identity, 1), Canvas);
    }

    /// <summary>For a routine: goes on in the next frame.</summary>
    public static Task NextFrame() => Routines.When(() => true);

    /// <summary>For a routine: goes on after so many seconds of game time.</summary>
    public static Task Seconds(float seconds)
    {
        var due = Clock.Time + seconds;
        return Routines.When(() => Clock.Time >= due - Clock.Tolerance);
    }

    /// <summary>For a routine: goes on with the outcome of work outside the game's thread, never in the frame that asked.</summary>
    public static async Task<T> Reply<T>(Task<T> work)
    {
        await Routines.When(() => work.IsCompleted || Device.WaitsForReplies && Task.WaitAny(work) == 0);
        return await work;
    }

    /// <summary>Calls into the game. What throws is logged, and the frame goes on.</summary>
    internal static bool Try<T>(T subject, Action<T> call)
    {
        try
        {
            call(subject);
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error);
            return false;
        }
    }

    internal static bool Try(Action call) => Try(call, static call => call());

    static void Load()
    {
        reloading = false;
        Clock = new();
        Input = new();
        Callbacks = new();
        TimedCalls = new();
        Tweens = new();
        Routines = new();
        SynchronizationContext.SetSynchronizationContext(Routines);
        (Audio.Music, Surround) = (null, default);
        Preferences.Unseal();
        Root = SceneObject.NewRoot(Canvas.Size);
        populate(Root);
    }
}
