namespace Halvex.Engine;

/// <summary>A method of a component that is due at some time. The component keeps it, so starting it again allocates nothing.</summary>
sealed class TimedCall(Action method)
{
    public readonly Action Method = method;
    public bool Pending, Listed, RealTime;
    public double Due;
    public float Period;    // 0 = once

    public double Now => RealTime ? World.Clock.RealTime : World.Clock.Time;

    public void Invoke()
    {
        if (!World.Try(Method))
            Pending = false;
    }
}

/// <summary>Makes the calls that are due, in the order in which they were started.</summary>
sealed class TimedCalls
{
    readonly List<TimedCall> calls = [];

    public void Start(TimedCall call, float delay, float period, bool realTime)
    {
        (call.Pending, call.Period, call.RealTime) = (true, period, realTime);
        call.Due = call.Now + delay;
        if (!call.Listed)
            calls.Add(call);
        call.Listed = true;
    }

    public void Run()
    {
        // A call that another one starts waits for the next frame.
        for (int i = 0, count = calls.Count; i < count; i++)
            CatchUp(calls[i]);
        calls.RemoveAll(static call => !(call.Listed = call.Pending));
    }

    // A repeat shorter than a frame is called once for each period that has passed.
    static void CatchUp(TimedCall call)
    {
        while (call.Pending && call.Due <= call.Now + Clock.Tolerance)
        {
            var repeats = call.Pending = call.Period > 0;
            call.Due += call.Period;
            call.Invoke();
            if (!repeats)
                return;
        }
    }
}
