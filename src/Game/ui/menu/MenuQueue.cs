namespace Halvex;

/// <summary>What wants to show itself on the menu unasked. One comes after another, each when nothing covers the city's gate.</summary>
public class MenuQueue : Component
{
    readonly Queue<Action> waiting = [];

    /// <summary>A method waits at most once. When its turn comes it may find that it has nothing to show.</summary>
    public void Add(Action visit)
    {
        if (!waiting.Contains(visit))
            waiting.Enqueue(visit);
    }

    protected override void OnFrame()
    {
        while (waiting.Count > 0 && IsFree())
            waiting.Dequeue()();
    }

    bool IsFree()
    {
        World.Root.Arrange();
        return Targets.At(sceneObject.WorldRect.Centre) == sceneObject;
    }
}
