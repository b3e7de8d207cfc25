using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>The native window: it paces the world's frames, shows them, plays their sound and hands in the player's input.</summary>
public class Window : Xna.Game
{
    // After a stall the game goes on where it was, and does not race to catch up.
    const int MostFramesAtOnce = 6;

    // A window that nobody sees wakes only for so many frames at a time.
    const int UnseenFramesAtOnce = 4;

    // So long at most the last picture stands in for one that is half painted. For the first one there is none, and a cold disk is slow.
    const long PatienceMilliseconds = 1000, PatienceAtFirst = 6000;

    static readonly Vector2 SmallestSize = new(256, 456), TitleBar = new(0, 40);

    readonly Xna.GraphicsDeviceManager graphics;
    readonly Speakers speakers = new();
    readonly Hands hands;
    readonly Action start, frame;
    double framesDue;
    long? patienceEnds;
    bool isNew, isSeen;

    /// <param name="start">Starts the world, or waits until it is there. Called when the window has opened.</param>
    /// <param name="frame">Runs one frame.</param>
    /// <param name="shape">As the player left it; without one, the window is nearly as high as the screen.</param>
    public Window(Action start, Action frame, WindowShape? shape = null)
    {
        Allocator.Tune();
        (this.start, this.frame, hands) = (start, frame, new(ToggleFullScreen));
        var room = Sdl.Desktop;
        var size = Vector2.Round(shape == null
            ? World.Canvas.Size * View.Into(new(default, room * 0.92f)).Scale
            : Vector2.Clamp(new(shape.Width, shape.Height), SmallestSize, room - TitleBar));
        Shape = new((int)size.X, (int)size.Y, shape is { FullScreen: true });
        graphics = new(this)
        {
            PreferredBackBufferWidth = Shape.Width,
            PreferredBackBufferHeight = Shape.Height,
            PreferredDepthStencilFormat = DepthFormat.None,
            GraphicsProfile = GraphicsProfile.HiDef,
            HardwareModeSwitch = false,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.AllowUserResizing = true;
    }

    /// <summary>Answers the window's close button. The window stays until the world quits.</summary>
    public Action OnClose { get; init; } = World.Quit;

    public Painter Painter { get; private set; }

    public WindowShape Shape { get; private set; }

    public Rect Pixels => new(Vector2.Zero, new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight));

    /// <summary>The canvas as a PNG of so many pixels.</summary>
    public byte[] Capture(Vector2 size)
    {
        using var picture = new RenderTarget2D(GraphicsDevice, (int)size.X, (int)size.Y);
        GraphicsDevice.SetRenderTarget(picture);
        GraphicsDevice.Clear(Xna.Color.Black);
        Painter.PaintWhole(new(default, size));
        GraphicsDevice.SetRenderTarget(null);

        using var png = new MemoryStream();
        picture.SaveAsPng(png, picture.Width, picture.Height);
        return png.ToArray();
    }

    protected override void BeginRun()
    {
        Window.Title = "飞剑三分 · Halvex";
        Sdl.SetMinimumSize(Window.Handle, (int)SmallestSize.X, (int)SmallestSize.Y);
        Sdl.Listen();
        if (Shape.FullScreen)
            graphics.ToggleFullScreen();
        Painter = new(GraphicsDevice);

        // Some drivers give the surface the window's size only after its first picture.
        GraphicsDevice.Clear(Xna.Color.Black);
        GraphicsDevice.Present();
        start();
        ChangeScreen();
        World.Audio.Played += speakers.Play;
    }

    protected override void Update(Xna.GameTime time)
    {
        if (Pixels.Size != World.Device.ScreenSize)
            ChangeScreen();
        hands.Update(View.Into(Pixels), IsActive);

        // The first picture is drawn as soon as there is a scene. Its pages are then read while the game goes on starting.
        var frames = patienceEnds == null ? 1 : TakeFrames(time.ElapsedGameTime.TotalSeconds * Clock.FramesPerSecond);
        for (var i = 0; i < frames; i++)
            frame();
        speakers.Update(World.Audio.Music);

        if (World.HasQuit)
            Exit();
        else if (patienceEnds != null && Sdl.IsOutOfSight(Window.Handle))
            Rest(UnseenFramesAtOnce);
        else if (frames == 0)
            Rest(1);
    }

    protected override void Draw(Xna.GameTime time)
    {
        // What is not shown anyway needs no painting.
        if (Painter.IsHalfPainted && Environment.TickCount64 < patienceEnds && !Painter.FetchPages())
            return;
        GraphicsDevice.Clear(Xna.Color.Black);
        isNew = Pixels.IsEmpty || Painter.PaintNews(Pixels);
    }

    protected override void OnExiting(object sender, Xna.ExitingEventArgs exit)
    {
        if (!World.HasQuit)
            OnClose();
        exit.Cancel = !World.HasQuit;
    }

    protected override void EndDraw()
    {
        var now = Environment.TickCount64;
        patienceEnds ??= now + PatienceAtFirst;
        if (!Painter.IsHalfPainted)
            patienceEnds = now + PatienceMilliseconds;
        if (!isNew || Painter.IsHalfPainted && now <= patienceEnds)
            return;
        base.EndDraw();
        if (!isSeen)
            Log.Info("The first picture is shown.");
        isSeen = true;
    }

    protected override void EndRun()
    {
        Painter.Finish();
        speakers.Dispose();
    }

    // Paints nothing, and sleeps until TakeFrames rounds up to so many. On a fast monitor, pictures then stand for even times.
    void Rest(int frames)
    {
        SuppressDraw();
        Thread.Sleep(TimeSpan.FromSeconds((frames - 0.4 - framesDue) * Clock.FrameLength));
    }

    // The canvas needs no telling: it is fitted anew for every picture.
    void ChangeScreen()
    {
        var size = World.Device.ScreenSize = Pixels.Size;
        if (!Shape.FullScreen && !Sdl.IsSizedByDesktop(Window.Handle, size))
            Shape = new((int)size.X, (int)size.Y, FullScreen: false);
        Log.Info($"Screen {size.X} {size.Y} {World.Canvas.Size.Y / World.Canvas.Size.X / (size.Y / size.X)}");
    }

    // A monitor that runs at about our pace gets exactly one frame for each of its own, or motion would stutter.
    int TakeFrames(double passed)
    {
        framesDue = Math.Min(framesDue + (Math.Abs(passed - 1) < 0.04 ? 1 : passed), MostFramesAtOnce);
        var frames = (int)Math.Round(framesDue);
        framesDue -= frames;
        return frames;
    }

    void ToggleFullScreen()
    {
        Shape = Shape with { FullScreen = !Shape.FullScreen };
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = (Shape.Width, Shape.Height);
        graphics.ToggleFullScreen();
    }
}
