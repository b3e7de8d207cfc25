namespace Halvex.Engine;

/// <summary>Something that a scene object shows or does.</summary>
public abstract class Component
{
    List<TimedCall>? calls;

    public SceneObject sceneObject { get; internal set; }

    internal bool IsCreated { get; private set; }

    /// <summary>Once, when its document is built and bound; in a lazy element, just before that is first shown. Children come first.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Whenever the object comes into view, by its own flag or by an ancestor's.</summary>
    protected internal virtual void OnShown() { }

    protected internal virtual void OnHidden() { }

    /// <summary>Every frame while visible, also while the clock is held.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Every physics step while visible.</summary>
    protected internal virtual void OnStep() { }

    /// <summary>The object is destroyed: by hand, by a reload, or because the program ends.</summary>
    protected internal virtual void OnDestroy() { }

    /// <summary>Sizes and places things before they are drawn or pointed at. Children come before their parent.</summary>
    protected internal virtual void Arrange() { }

    /// <summary>Draws below the object's children, in the object's own units.</summary>
    protected internal virtual void Draw(in Pen pen) { }

    /// <summary>
    /// Calls the method once, after a delay. A method is pending at most once: starting it again replaces the earlier start.
    /// Timed calls go on while the object is hidden; one that throws is logged and ends.
    /// </summary>
    public void After(float delay, Action method, bool realTime = false) => World.TimedCalls.Start(CallOf(method), delay, 0, realTime);

    /// <summary>Calls the method every period: first after the delay or, without one, right now.</summary>
    public void Repeat(float period, Action method, float delay = 0, bool realTime = false)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(period);
        var call = CallOf(method);
        World.TimedCalls.Start(call, delay > 0 ? delay : period, period, realTime);
        if (delay <= 0)
            call.Invoke();
    }

    public bool IsPending(Action method) => Find(method) is { Pending: true };

    public void Cancel(Action method) => Find(method)?.Pending = false;

    public void CancelAll() => calls?.ForEach(static call => call.Pending = false);

    internal void Create()
    {
        World.Callbacks.Add(this);
        World.Try(this, static it => it.OnCreate());
        IsCreated = true;
        if (sceneObject.visible)
            World.Try(this, static it => it.OnShown());
    }

    TimedCall? Find(Action method)
    {
        for (var i = 0; i < calls?.Count; i++)
        {
            if (calls[i].Method == method)
                return calls[i];
        }
        return null;
    }

    TimedCall CallOf(Action method)
    {
        if (Find(method) is { } known)
            return known;
        (calls ??= []).Add(new(method));
        return calls[^1];
    }
}
