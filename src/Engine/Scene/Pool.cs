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

    /// <summary>All of them, after making as many as it takes to have that number.</summary>
    public IReadOnlyList<T> AtLeast(int count)
    {
        while (all.Count < count)
            all.Add(make());
        return all;
    }

    public void HideAll() => all.ForEach(static it => it.sceneObject.active = false);

    /// <summary>Those that are shown, in the order in which they were made. Some may be taken or hidden on the way.</summary>
    public Enumerator GetEnumerator() => new(all);

    public struct Enumerator(List<T> things)
    {
        int index = -1;

        public readonly T Current => things[index];

        public bool MoveNext()
        {
            while (++index < things.Count)
            {
                if (things[index].sceneObject.active)
                    return true;
            }
            return false;
        }
    }
}
