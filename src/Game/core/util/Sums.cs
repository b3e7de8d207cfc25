namespace Halvex;

public static class Sums
{
    /// <summary>A sum of numbers that the saved game holds. Somebody may have edited them, so it ends at the largest number instead of throwing.</summary>
    public static int CappedSum<T>(this IEnumerable<T> things, Func<T, int> number) => int.CreateSaturating(things.Sum(thing => (long)number(thing)));
}
