namespace Halvex.Engine;

/// <summary>A change that has been started. Once it has ended, or was never started, the handle does nothing.</summary>
public readonly struct Tween
{
    public const int Forever = -1;

    readonly Motion? motion;
    readonly int generation;

    internal Tween(Motion motion) => (this.motion, generation) = (motion, motion.Generation);

    Motion? Live => motion?.Generation == generation ? motion : null;

    public bool IsRunning => Live != null;

    public Tween Eased(Ease ease)
    {
        Live?.Ease = ease;
        return this;
    }

    /// <summary>Waits first; the change starts from the value that it finds then.</summary>
    public Tween Delayed(float seconds)
    {
        Live?.Elapsed = -seconds;
        return this;
    }

    /// <summary>Runs so many times, or <see cref="Forever"/>. There and back, each way counts as one.</summary>
    public Tween Looped(int times = Forever, bool thereAndBack = false)
    {
        Live?.Loops = times;
        Live?.ThereAndBack = thereAndBack;
        return this;
    }

    /// <summary>Runs at its own pace, also while the clock is held.</summary>
    public Tween InRealTime()
    {
        Live?.RealTime = true;
        return this;
    }

    /// <summary>Called after the last loop; never when the tween is killed.</summary>
    public Tween Then(Action completion)
    {
        Live?.Completion = completion;
        return this;
    }

    /// <summary>Stops where it is, without completion.</summary>
    public void Kill() => Live?.End();

    /// <summary>Jumps to the end, with completion.</summary>
    public void Finish() => Live?.Finish();
}
