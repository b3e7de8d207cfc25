using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>The native window: it paces the world's frames, shows them, plays their sound and hands in the player's input.</summary>
public class Window : Xna.Game
{
    // After a stall the game goes on where it was, and does not race to catch up.
    const int MostFramesAtOnce = 6;

    readonly Xna.GraphicsDeviceManager graphics;
    readonly Speakers speakers = new();
    readonly Hands hands;
    readonly Action<Vector2> start;
    readonly Action frame;
    double framesDue;

    /// <param name="start">Starts the world, once the window is there; it is told the window's size.</param>
    /// <param name="frame">Runs one frame.</param>
    public Window(Action<Vector2> start, Action frame)
    {
        (this.start, this.frame, hands) = (start, frame, new(ToggleFullScreen));
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var size = World.Canvas.Size * View.Into(new(default, new Vector2(screen.Width, screen.Height) * 0.88f)).Scale;
        graphics = new(this)
        {
            PreferredBackBufferWidth = (int)MathF.Round(size.X),
            PreferredBackBufferHeight = (int)size.Y,
            PreferredDepthStencilFormat = DepthFormat.None,
            GraphicsProfile = GraphicsProfile.HiDef,
            HardwareModeSwitch = false,
        };
        (IsFixedTimeStep, IsMouseVisible, InactiveSleepTime, Window.AllowUserResizing) = (false, true, TimeSpan.Zero, true);
    }

    public Painter Painter { get; private set; }

    Rect Pixels => new(Vector2.Zero, new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight));

    protected override void BeginRun()
    {
        Window.Title = "飞剑三分 · Halvex";
        Sdl.SetMinimumSize(Window.Handle, 256, 456);
        Sdl.Listen();
        Painter = new(GraphicsDevice);
        start(Pixels.Size);
        ChangeScreen();
        World.Audio.Played += speakers.Play;
    }

    protected override void Update(Xna.GameTime time)
    {
        if (Pixels.Size != World.Device.ScreenSize)
            ChangeScreen();
        hands.Update(View.Into(Pixels), IsActive);

        var frames = TakeFrames(time.ElapsedGameTime.TotalSeconds * Clock.FramesPerSecond);
        for (var i = 0; i < frames; i++)
            frame();
        speakers.Update(World.Audio.Music, (float)time.ElapsedGameTime.TotalSeconds);

        if (World.HasQuit)
            Exit();
        if (frames == 0)
        {
            SuppressDraw();
            Thread.Sleep(1);
        }
    }

    protected override void Draw(Xna.GameTime time)
    {
        GraphicsDevice.Clear(Xna.Color.Black);
        if (!Pixels.IsEmpty)
            Painter.Paint(Pixels);
    }

    protected override void EndRun() => speakers.Dispose();

    // The canvas needs no telling: it is fitted anew for every picture.
    void ChangeScreen()
    {
        var size = World.Device.ScreenSize = Pixels.Size;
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

    void ToggleFullScreen() => graphics.ToggleFullScreen();
}
