namespace Halvex.Engine;

/// <summary>Things that come and go often. A hidden one is free; a new one is made only when none is.</summary>
public sealed class Pool<T>(Func<T> make) where T : Component
{
    readonly List<T> all = [];

    /// <summary>Shown or not, in the order in which they were made.</summary>
    public IReadOnlyList<T> All => all;

    /// <summary>Shows the first free one. To give it back, hide it.</summary>
    public T Take()
    {
        var thing = all.Find(static it => !it.sceneObject.active);
        if (thing == null)
            all.Add(thing = make());
        thing.sceneObject.active = true;
        return thing;
    }

    public void HideAll() => all.ForEach(static it => it.sceneObject.active = false);
}
