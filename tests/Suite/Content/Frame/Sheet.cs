using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Halvex.Tests.Content;

/// <summary>A table, or some of its rows, and the words in which rules about it are told. No rule stops the next one.</summary>
/// <remarks>A column is named in a complaint as it is written in the rule.</remarks>
public sealed partial class Sheet<T>(Inspection inspection, string title, IReadOnlyList<Row<T>> rows)
    : Ids(title, rows.Select(row => row.Key)), IEnumerable<T>
{
    const string Column = "column";

    readonly ILookup<int, T> byKey = rows.ToLookup(row => row.Key, row => row.Record);

    /// <summary>The row of a key; a blank record when there is none, of which some other rule complains.</summary>
    public T this[int key] => byKey.Contains(key) ? byKey[key].First() : (T)RecordJson.Blank(typeof(T));

    /// <summary>All rows of a key, in a table that groups its rows.</summary>
    public IEnumerable<T> Group(int key) => byKey[key];

    /// <summary>Some of the rows, to tell rules about or, under a name such as "active cards", to point at.</summary>
    public Sheet<T> Those(Func<T, bool> chosen, string? name = null) =>
        new(inspection, name is null ? Title : $"the {name} of {Title}", [.. rows.Where(row => chosen(row.Record))]);

    /// <summary>The game asks for these rows by number.</summary>
    public Sheet<T> Needs(params int[] keys) => Covers(keys, Keys.Contains);

    /// <summary>There is a row for each of the wanted values of some columns.</summary>
    public Sheet<T> Covers<TKey>(Func<T, TKey> column, IEnumerable<TKey> wanted, [CallerArgumentExpression(Column)] string name = "") =>
        Covers(wanted, this.Select(column).ToHashSet().Contains, Plain(name) + " ");

    /// <summary>A rule about the table as a whole.</summary>
    public Sheet<T> Holds(bool holds, string rule)
    {
        if (!holds)
            inspection.Complain(Title, rule);
        return this;
    }

    /// <summary>A rule about every row.</summary>
    public Sheet<T> Each(Func<T, bool> holds, string rule) => Tell(record => holds(record) ? [] : [rule]);

    public Sheet<T> Within(Func<T, double> column, double least, double most, [CallerArgumentExpression(Column)] string name = "") =>
        Tell(record => column(record) is var value && value >= least && value <= most
            ? []
            : [$"{Plain(name)} is {value}, but must be {least} to {most}"]);

    /// <summary>For the columns in which a forgotten member, which reads as 0, does harm.</summary>
    public Sheet<T> Positive(Func<T, double[]> column, [CallerArgumentExpression(Column)] string name = "") =>
        Each(record => column(record).All(value => value > 0), $"{Plain(name)} must be above 0");

    public Sheet<T> Written(Func<T, string?[]> column, [CallerArgumentExpression(Column)] string name = "") =>
        Each(record => !column(record).Any(string.IsNullOrWhiteSpace), $"{Plain(name)} must not be empty");

    public Sheet<T> Unique<TKey>(Func<T, TKey> column, [CallerArgumentExpression(Column)] string name = "")
    {
        var seen = new HashSet<TKey>();
        return Tell(record => seen.Add(column(record)) ? [] : [$"{Plain(name)} {column(record)} stands in an earlier row too"]);
    }

    public Sheet<T> Refers(Func<T, int> column, Ids target, [CallerArgumentExpression(Column)] string name = "") =>
        Refers(record => [column(record)], target, name);

    public Sheet<T> Refers(Func<T, int[]> column, Ids target, [CallerArgumentExpression(Column)] string name = "") =>
        Tell(record => column(record).Where(id => !target.Has(id)).Select(id => $"{Plain(name)} names {id}, which is not in {target.Title}"));

    /// <summary>A text that is empty or lists ids, such as "3,17,20".</summary>
    public Sheet<T> Lists(Func<T, string?> column, Ids target, char separator = ',', [CallerArgumentExpression(Column)] string name = "") =>
        Each(record => string.Join(separator, In(column(record), separator)) == (column(record) ?? ""),
                $"{Plain(name)} must be numbers with one \"{separator}\" between them, and nothing else")
            .Refers(record => In(column(record), separator), target, name);

    /// <summary>Pairs of an item and its count. A pair of zeros is an empty place.</summary>
    public Sheet<T> Pays(Func<T, (int Item, int Count)[]> pairs, Ids items) =>
        Tell(record => pairs(record)
            .Where(pair => pair != (0, 0) && !(items.Has(pair.Item) && pair.Count > 0))
            .Select(pair => $"item {pair.Item}, count {pair.Count}: the item must be in {items.Title}, and the count above 0"));

    /// <summary>A text into which the game fills so many values: {0}, {1} and so on.</summary>
    public Sheet<T> Formats(Func<T, string?> column, Func<T, int> values, [CallerArgumentExpression(Column)] string name = "") =>
        Tell(record => Placeholder().Matches(column(record) ?? "")
            .Where(place => !int.TryParse(place.Groups[1].Value, out var number) || number >= values(record))
            .Select(place => $"{Plain(name)} holds {place}, for which the game has no value"));

    public Sheet<T> Dated(Func<T, string?> start, Func<T, string?> end) =>
        Each(record => Date(start(record)) <= Date(end(record)), "start and end read yyyy/MM/dd HH:mm:ss, and the start comes first");

    /// <summary>A rule that finds its own words: the complaints about one row.</summary>
    public Sheet<T> Tell(Func<T, IEnumerable<string>> complaints)
    {
        foreach (var row in rows)
            foreach (var words in complaints(row.Record))
                inspection.Complain(row.Place, words);
        return this;
    }

    public IEnumerator<T> GetEnumerator() => rows.Select(row => row.Record).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    Sheet<T> Covers<TKey>(IEnumerable<TKey> wanted, Func<TKey, bool> present, string of = "")
    {
        foreach (var key in wanted)
            Holds(present(key), $"the game needs a row for {of}{key}");
        return this;
    }

    static DateTime? Date(string? text) =>
        DateTime.TryParseExact(text, "yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : null;

    /// <summary>"hero => [hero.skin1, hero.skin2]" becomes "skin1, skin2".</summary>
    static string Plain(string lambda) =>
        lambda.Split(" => ", 2) is [var record, var body] ? Regex.Replace(body.Trim('[', ']'), $@"\b{record}\.", "") : lambda;

    [GeneratedRegex(@"\{([^{}]*)\}|[{}]")]
    private static partial Regex Placeholder();
}
