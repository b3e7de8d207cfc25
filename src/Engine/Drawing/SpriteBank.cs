using System.Collections.Concurrent;
using System.Text.Json;

namespace Halvex.Engine;

/// <summary>The sprites of one family, as the forge has packed them.</summary>
public sealed class SpriteBank
{
    const int MostPages = 1000;

    static readonly ConcurrentDictionary<string, Lazy<SpriteBank>> Banks = [];

    readonly Dictionary<string, Sprite> byName = [];
    readonly List<Sprite> all = [];

    /// <summary>Reads the files "path.json", "path_0.page" and so on.</summary>
    public SpriteBank(string path)
    {
        try
        {
            var map = RecordJson.Read<Map>(File.ReadAllBytes($"{path}.json"));
            if (map.pages is < 0 or > MostPages)
                throw new InvalidDataException($"No bank has {map.pages} pages.");
            AtlasPage[] pages = [.. Enumerable.Range(0, map.pages).Select(page => new AtlasPage($"{path}_{page}.page"))];
            foreach (var entry in map.sprites)
                Add(entry, pages);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or JsonException or IndexOutOfRangeException)
        {
            Log.Error($"The sprite bank {Path.GetFileName(path)} can't be read: {error.Message}");
        }
    }

    /// <summary>In the forge's order, without aliases. The first stands in for missing names.</summary>
    public IReadOnlyList<Sprite> All => all;

    /// <summary>Every name, aliases too.</summary>
    public IReadOnlyDictionary<string, Sprite> ByName => byName;

    public static SpriteBank Named(string name) => Banks.GetOrAdd(name, static name => new(() => new(Assets.PathOf($"sprites/{name}")))).Value;

    /// <summary>Reads the maps of all banks ahead of need; any thread may.</summary>
    public static void ReadAll() =>
        Parallel.ForEach(Directory.EnumerateFiles(Assets.PathOf("sprites"), "*.json"), file => Named(Path.GetFileNameWithoutExtension(file)));

    /// <summary>The sprite at "Bank/name"; a bare name is one of the bank "Interface".</summary>
    public static Sprite? At(string path) =>
        path.Split('/') is [var bank, var name] ? Named(bank).Find(name) : Named("Interface").Find(path);

    public Sprite? Find(string name) => byName.GetValueOrDefault(name);

    void Add(Entry entry, AtlasPage[] pages)
    {
        var size = new Vector2(entry.size[0], entry.size[1]);
        var sprite = new Sprite
        {
            name = entry.name,
            size = size,
            Page = pages[entry.page],
            Pixels = Rect.From(new(entry.rect[0], entry.rect[1]), new(entry.rect[2], entry.rect[3])),
            Inner = entry.inner is [var x, var y, var width, var height] ? Rect.From(new(x, size.Y - y - height), new(width, height)) : new(default, size),
            Border = entry.border is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default,
            Colours = Array.ConvertAll(entry.colours, Color.Parse),
        };
        all.Add(sprite);
        byName[entry.name] = sprite;
        foreach (var alias in entry.aliases)
            byName[alias] = sprite;
    }

    public sealed class Map
    {
        public int pages;
        public Entry[] sprites;
    }

    public sealed class Entry
    {
        public string name;
        public int page;
        public float[] rect, size, inner, border;
        public string[] aliases, colours;
    }
}
