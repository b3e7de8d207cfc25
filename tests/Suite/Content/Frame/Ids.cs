namespace Halvex.Tests.Content;

/// <summary>What a column may point at: the keys of a table, of some of its rows, or of several tables.</summary>
public class Ids(string title, IEnumerable<int> ids)
{
    readonly HashSet<int> ids = [.. ids];

    /// <summary>Ends the sentence "7 is not in ...".</summary>
    public string Title => title;

    public IReadOnlySet<int> Keys => ids;

    public bool Has(int id) => ids.Contains(id);

    /// <summary>For a column in which 0 means "none".</summary>
    public Ids OrNone => new(title, [0, .. ids]);

    /// <summary>The numbers of a list such as "3,17,20"; what is no number is left out.</summary>
    public static int[] In(string? list, char separator = ',') =>
        [.. (list ?? "").Split(separator).Where(piece => int.TryParse(piece, out _)).Select(int.Parse)];

    /// <summary>The numbers from the first to the last, both included.</summary>
    public static int[] From(int first, int last) => [.. Enumerable.Range(first, last - first + 1)];
}
