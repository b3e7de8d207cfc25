namespace Halvex.Engine;

/// <summary>A seedable source of chance.</summary>
public sealed class Chance(int seed)
{
    /// <summary>Decides everything that the rules leave to luck.</summary>
    public static Chance Rules { get; private set; } = new(0);

    /// <summary>For sparks, shakes and the choice of a sound, so that a new effect never changes a seeded run.</summary>
    public static Chance Looks { get; private set; } = new(0);

    readonly Random random = new(seed);

    public static void Seed(int seed) => (Rules, Looks) = (new(seed), new(seed));

    /// <summary>From <paramref name="min"/> up to, not including, <paramref name="end"/>. An empty range gives its lower bound.</summary>
    public int Range(int min, int end) => end > min ? random.Next(min, end) : min;

    public float Range(float min, float max) => min + (max - min) * random.NextSingle();

    public bool Happens(float share) => random.NextSingle() < share;

    public T OneOf<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>From the last place down, each changes with one at or before it.</summary>
    public void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
