using System.Reflection;

namespace Halvex;

/// <summary>The rows of one design table by their key, in the order of its file.</summary>
/// <param name="key">The field that is the key, unless that is the first one.</param>
public sealed class Table<T>(string? key = null) : Table(typeof(T), key) where T : new()
{
    /// <summary>A missing key gives the blank record.</summary>
    public T this[int key] => (T)rows.GetValueOrDefault(key, Blank);

    public IEnumerable<T> Rows => rows.Values.Cast<T>();

    /// <summary>The first row that matches, or the blank record.</summary>
    public T Find(Func<T, bool> matches) => Rows.FirstOrDefault(matches, (T)Blank);

    /// <summary>Adds a row, or puts it in the place of the one with its key.</summary>
    internal void Replace(T row) => rows[KeyOf(row!)] = row!;
}

/// <summary>
/// What tables of all record types share. Rows are kept boxed: typed dictionaries would each have to be compiled
/// at start-up, which takes longer than reading them.
/// </summary>
public abstract class Table(Type rowType, string? key)
{
    protected readonly Dictionary<int, object> rows = [];
    readonly FieldInfo keyField = key == null ? rowType.GetFields()[0] : rowType.GetField(key)!;

    /// <summary>Every number is 0, every text and list empty.</summary>
    protected object Blank => field ??= RecordJson.Blank(rowType);

    public Type RowType => rowType;
    public int Count => rows.Count;
    public IEnumerable<int> Keys => rows.Keys;

    public bool Contains(int key) => rows.ContainsKey(key);

    internal void Add(object row)
    {
        if (!rows.TryAdd(KeyOf(row), row))
            throw new InvalidDataException($"Two rows have the {keyField.Name} {KeyOf(row)}.");
    }

    protected int KeyOf(object row) => (int)keyField.GetValue(row)!;
}
