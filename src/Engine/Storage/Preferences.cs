using System.Text.Json;

namespace Halvex.Engine;

/// <summary>
/// The player's whole progress: integers, floats and texts by key. They live in memory;
/// the file follows soon after a change, and always holds the state between two frames.
/// </summary>
public sealed class Preferences
{
    readonly OrderedDictionary<string, object> values = [];
    readonly Dictionary<string, (Delegate Document, Func<Delegate, string> Write)> dueDocuments = [];
    readonly List<string> setAside = [], takenBack = [];
    readonly PreferencesFile? file;
    Task writing = Task.CompletedTask;
    volatile bool changed;
    bool isSealed;

    /// <param name="path">The file; null keeps everything in memory.</param>
    public Preferences(string? path = null)
    {
        if (path != null)
            Load(file = new(path));
    }

    /// <summary>Where the file was kept because it could not be read; null when it could.</summary>
    public string? UnreadableFile => file?.Unreadable;

    /// <summary>Though that file is damaged, some of it could be read.</summary>
    public bool IsLegible => file is { IsLegible: true };

    /// <summary>The file is gone or can't be read, and the game goes on from its last good start.</summary>
    public bool FellBack => file is { FellBack: true };

    /// <summary>When the last good start was.</summary>
    public DateTime LastGoodDate => file?.LastGood?.Date ?? default;

    /// <summary>The file of the latest game that another has replaced in this run.</summary>
    public string? ReplacedFile => file?.Replaced;

    /// <summary>What is still to be noted when the state between two frames is about to be saved.</summary>
    public Action? Saving { get; set; }

    /// <summary>What changes although nobody plays. For that alone, no file is written over that another program has brought.</summary>
    public string[] IdleKeys { get; set; } = [];

    /// <summary>Why the disk refuses the game; null while it doesn't.</summary>
    public string? SaveFailure => file?.Failure;

    /// <summary>The keys whose values were of no use in this run. Each value is kept beside its key, as "key.unreadable1".</summary>
    public IReadOnlyList<string> SetAside => setAside;

    /// <summary>Those of them which have the value of the last good start now.</summary>
    public IReadOnlyList<string> TakenBack => takenBack;

    /// <summary>Grows with every change, so that a display can tell when to look again.</summary>
    public long Revision { get; private set; }

    /// <summary>Every key with its int, float or string, oldest first.</summary>
    public IReadOnlyDictionary<string, object> All => Values;

    public bool Has(string key) => values.ContainsKey(key) || dueDocuments.ContainsKey(key);

    public int GetInt(string key, int absent = 0) => Get(key, absent);
    public float GetFloat(string key, float absent = 0) => Get(key, absent);

    public string GetString(string key, string absent = "")
    {
        MakeDueDocuments();
        return Get(key, absent);
    }

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, float.IsFinite(value) ? value : 0f);
    public void SetString(string key, string? value) => Set(key, value ?? "");

    public void Delete(string key)
    {
        if (!isSealed && Values.Remove(key))
            (changed, Revision) = (true, Revision + 1);
    }

    /// <summary>
    /// A saved document, or null when there is none. One that can't be read is kept beside its key, and counts as none
    /// unless the last good start had a sound one.
    /// </summary>
    public T? GetDocument<T>(string key) where T : class
    {
        var text = GetString(key);
        if (text == "")
            return null;
        if (Read<T>(text) is { } document)
            return document;

        KeepAside(key, text);
        if (LastGood(key) is string earlier && Read<T>(earlier) is { } sound)
        {
            TakeBack(key);
            return sound;
        }
        Delete(key);
        return null;
    }

    public void SetDocument<T>(string key, T document) => SetString(key, RecordJson.Write(document));

    /// <summary>Sets a large or busy document: however often it changes, it is made only when it is read or goes to disk.</summary>
    public void KeepDocument<T>(string key, Func<T> document)
    {
        if (isSealed)
            return;

        // Without a closure: in a battle, every kill changes a document.
        dueDocuments[key] = (document, static it => RecordJson.Write(((Func<T>)it)()));
        Revision++;
    }

    /// <summary>Has the present state kept to fall back on. Whatever was amiss with it has been taken from the former copy by now.</summary>
    public void KeepAsLastGood()
    {
        if (file == null)
            return;
        KeyValuePair<string, object>[] snapshot = [.. Values];
        writing = writing.ContinueWith(_ => file.WriteLastGood(snapshot), TaskScheduler.Default);
    }

    /// <summary>Keeps the present state in a file of its own, before another game takes its place. False when the disk refuses.</summary>
    public bool KeepAsReplaced()
    {
        writing.Wait();
        return file == null || file.WriteReplaced([.. Values]);
    }

    /// <summary>The file of a game that another program has put in the place of this one while it ran. Each is named once.</summary>
    public string? TakeForeign() => file != null && file.Foreign.TryDequeue(out var kept) ? kept : null;

    /// <summary>Puts everything on disk, and takes no more changes from this scene.</summary>
    public void Seal()
    {
        MakeDueDocuments();
        isSealed = true;
        TrySave();
    }

    internal void Unseal() => isSealed = false;

    /// <summary>Begins to write what has changed on another thread, unless that is still busy.</summary>
    public void WriteBehind()
    {
        if (!writing.IsCompleted)
            return;
        if (file != null)
            MakeDueDocuments();
        if (!changed)
            return;
        Saving?.Invoke();
        changed = false;
        if (file != null)
            writing = WriteAside([.. values]);

        // A method of its own, or every call would pay for the closure.
        Task WriteAside(KeyValuePair<string, object>[] snapshot) => Task.Run(() =>
        {
            if (!file.Write(snapshot, IdleKeys))
                changed = true;
        });
    }

    /// <summary>Writes the game, changed or not. False when the disk refuses: what a server would now do for good, the game could forget.</summary>
    public bool TrySave()
    {
        writing.Wait();
        Saving?.Invoke();
        changed = file != null && !file.Write([.. Values], IdleKeys, isForced: true);
        return !changed;
    }

    /// <summary>Returns when all changes are on disk.</summary>
    public void Flush()
    {
        writing.Wait();
        WriteBehind();
        writing.Wait();
    }

    OrderedDictionary<string, object> Values
    {
        get
        {
            MakeDueDocuments();
            return values;
        }
    }

    // A key of another kind reads like an absent one, and its value is set aside when the key is written.
    T Get<T>(string key, T absent)
    {
        var value = values.GetValueOrDefault(key);
        if (value is not (null or T) && LastGood(key) is T)
        {
            KeepAside(key, $"{value}");
            value = TakeBack(key);
        }
        return value is T known ? known : absent;
    }

    void MakeDueDocuments()
    {
        foreach (var (key, (document, write)) in dueDocuments)
            Set(key, write(document));
    }

    void Set(string key, object value)
    {
        dueDocuments.Remove(key);
        var old = values.GetValueOrDefault(key);
        if (isSealed || value.Equals(old))
            return;
        if (old != null && old.GetType() != value.GetType())
            KeepAside(key, $"{old}");
        values[key] = value;
        (changed, Revision) = (true, Revision + 1);
    }

    void Load(PreferencesFile from)
    {
        var entries = from.Read();
        foreach (var (key, value) in entries.Where(entry => entry.Value is not PreferencesFile.Strange))
            values[key] = value;
        foreach (var (key, value) in entries)
        {
            if (value is not PreferencesFile.Strange strange)
                continue;
            KeepAside(key, strange.Json);
            TakeBack(key);
        }
        changed |= from.Unreadable != null || from.FellBack;
    }

    static T? Read<T>(string text) where T : class
    {
        try
        {
            return RecordJson.Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    object? LastGood(string key) => file?.LastGood?.Values.GetValueOrDefault(key);

    object? TakeBack(string key)
    {
        if (isSealed || LastGood(key) is not { } value)
            return null;
        values[key] = value;
        takenBack.Add(key);
        (changed, Revision) = (true, Revision + 1);
        return value;
    }

    void KeepAside(string key, string value)
    {
        var beside = FreeName($"{key}.unreadable", Has);
        Log.Warning($"The value of \"{key}\" ({value.Length} characters) can't be read; it is kept as \"{beside}\".");
        Set(beside, value);
        setAside.Add(key);
    }

    /// <summary>The first of "stem1", "stem2" and so on that is still free.</summary>
    public static string FreeName(string stem, Func<string, bool> taken) =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => $"{stem}{number}").First(candidate => !taken(candidate));
}
