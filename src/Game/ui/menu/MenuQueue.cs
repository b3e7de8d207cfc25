namespace Halvex;

/// <summary>What wants to show itself on the menu unasked. One comes after another, each when nothing covers the city's gate.</summary>
public class MenuQueue : Component
{
    readonly List<Action> waiting = [];

    public bool IsEmpty => waiting.Count == 0;

    /// <summary>A method waits at most once, in the place of its last call. When its turn comes it may find that it has nothing to show.</summary>
    public void Add(Action visit)
    {
        waiting.Remove(visit);
        waiting.Add(visit);
    }

    public void Remove(Action visit) => waiting.Remove(visit);

    protected override void OnFrame()
    {
        while (waiting.Count > 0 && IsFree())
        {
            var visit = waiting[0];
            waiting.RemoveAt(0);
            visit();
        }
    }

    bool IsFree()
    {
        World.Root.Arrange();
        return Targets.At(sceneObject.WorldRect.Centre) == sceneObject;
    }
}
