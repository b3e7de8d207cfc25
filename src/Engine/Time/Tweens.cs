namespace Halvex.Engine;

/// <summary>Something that a tween can change, as up to four numbers.</summary>
sealed record Channel(Func<object, Vector4> Read, Action<object, Vector4> Write);

/// <summary>The working part of a <see cref="Tween"/>. It is used again and again; its generation tells the uses apart.</summary>
sealed class Motion
{
    public int Generation, Loops;
    public SceneObject? Owner;  // null = at rest
    public Ease Ease;
    public float Elapsed;
    public bool ThereAndBack, RealTime;
    public Action? Completion;

    object subject;
    Channel channel;
    Vector4? from;
    Vector4 to;
    float seconds;

    public void Begin(SceneObject owner, object subject, Channel channel, Vector4 to, float seconds)
    {
        Owner = owner;
        this.subject = subject;
        this.channel = channel;
        from = null;
        this.to = to;
        this.seconds = seconds;
        Ease = Ease.Out;
        Elapsed = 0;
        Loops = 1;
        ThereAndBack = false;
        RealTime = false;
        Completion = null;
    }

    public void Advance()
    {
        Elapsed += RealTime ? Clock.FrameLength : World.Clock.Delta;
        if (Elapsed <= 0)
            return;
        if (seconds <= 0 || Loops != Tween.Forever && Elapsed >= seconds * Loops - Clock.Tolerance)
        {
            Finish();
            return;
        }

        if (Loops == Tween.Forever)
            Elapsed %= 2 * seconds;     // or it would lose its precision over the hours
        var loop = (int)(Elapsed / seconds);
        var share = Elapsed / seconds - loop;
        Show(Ease.At(ThereAndBack && loop % 2 == 1 ? 1 - share : share));
    }

    public void Finish()
    {
        var completion = Completion;
        Show(ThereAndBack && Loops % 2 == 0 ? 0 : 1);
        End();
        completion?.Invoke();
    }

    public void End()
    {
        Generation++;
        Owner = null;
    }

    void Show(float share) => channel.Write(subject, Vector4.Lerp(from ??= channel.Read(subject), to, share));
}

/// <summary>All running tweens.</summary>
sealed class Tweens
{
    readonly List<Motion> running = [];
    readonly Stack<Motion> resting = [];

    public Tween Start(SceneObject owner, object subject, Channel channel, Vector4 to, float seconds)
    {
        var motion = resting.TryPop(out var used) ? used : new();
        motion.Begin(owner, subject, channel, to, seconds);
        running.Add(motion);
        return new(motion);
    }

    public void Kill(SceneObject owner)
    {
        foreach (var motion in running)
        {
            if (motion.Owner == owner)
                motion.End();
        }
    }

    public bool Holds(SceneObject owner) => running.Exists(motion => motion.Owner == owner);

    public void Run()
    {
        // A tween that a completion starts waits for the next frame.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            if (running[i].Owner != null && !World.Try(running[i], static motion => motion.Advance()))
                running[i].End();
        }

        foreach (var motion in running)
        {
            if (motion.Owner == null)
                resting.Push(motion);
        }
        running.RemoveAll(static motion => motion.Owner == null);
    }
}
