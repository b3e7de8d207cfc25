using System.Collections.Concurrent;

namespace Halvex.Engine;

/// <summary>
/// Lets <c>async</c> methods go on at the end of a frame, on the game's thread.
/// Each scene has its own, so the routines of a scene that was thrown away never wake.
/// </summary>
sealed class Routines : SynchronizationContext
{
    readonly ConcurrentQueue<Action> posted = [];
    readonly List<(long Frame, Func<bool> Ready, TaskCompletionSource Signal)> sleepers = [];

    public override void Post(SendOrPostCallback callback, object? state) => posted.Enqueue(() => callback(state));

    /// <summary>Completes in the first later frame in which the condition holds.</summary>
    public Task When(Func<bool> ready)
    {
        var signal = new TaskCompletionSource();
        sleepers.Add((World.Clock.Frame, ready, signal));
        return signal.Task;
    }

    public void Run()
    {
        for (var i = 0; i < sleepers.Count; i++)
        {
            var (frame, ready, signal) = sleepers[i];
            if (frame == World.Clock.Frame || !ready())
                continue;
            sleepers.RemoveAt(i--);
            signal.SetResult();
        }

        // The failure of an "async void" method arrives here too.
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var rest); count--)
            World.Try(rest);
    }
}
