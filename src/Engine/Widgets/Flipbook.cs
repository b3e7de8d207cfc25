namespace Halvex.Engine;

/// <summary>Shows frames one after another in the object's image, while the object is visible.</summary>
public sealed class Flipbook : Component
{
    public Sprite[] frames = [];

    /// <summary>Seconds of each frame.</summary>
    public float period = 0.25f;

    public bool realTime;

    Action? ended;
    float elapsed;

    /// <summary>Shows the first frame at once. With <paramref name="then"/> it plays once and calls that; without, it loops.</summary>
    public void Play(Sprite[] newFrames, float newPeriod, Action? then = null)
    {
        frames = newFrames;
        period = newPeriod;
        ended = then;
        elapsed = 0;
        ShowFrame();
    }

    /// <summary>The frame that is shown stays.</summary>
    public void Stop() => (frames, ended) = ([], null);

    protected override void OnCreate() => ShowFrame();

    protected internal override void OnFrame()
    {
        elapsed += realTime ? Clock.FrameLength : World.Clock.Delta;
        if (elapsed >= frames.Length * period && ended is { } then)
        {
            Stop();
            then();
        }

        // All turn together, for the sake of quiet scenes: those are painted in every second frame.
        if (World.Clock.Frame % 2 == 0)
            ShowFrame();
    }

    // Each frame may lie on a page of its own, and a figure would blink while that is read.
    protected internal override void Draw(in Pen pen)
    {
        if (frames.Length > 1)
            pen.Canvas.Expect(frames[(FrameNow + 1) % frames.Length].Page);
    }

    int FrameNow => Math.Min(frames.Length - 1, (int)(elapsed / period));

    void ShowFrame()
    {
        if (frames.Length == 0)
            return;
        elapsed %= frames.Length * period;
        sceneObject.Get<Image>().sprite = frames[FrameNow];
    }
}
