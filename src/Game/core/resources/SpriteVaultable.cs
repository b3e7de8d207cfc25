namespace Halvex;

/// <summary>A family of sprites by name. A name that it lacks gives its first sprite.</summary>
public class SpriteVaultable(string bank)
{
    public readonly Dictionary<string, Sprite> nameSpriteDir = [];

    readonly Dictionary<string, Sprite[]> animations = [];

    public IReadOnlyList<Sprite> list => SpriteBank.Named(bank).All;

    public Sprite? baserpite => list.Count > 0 ? list[0] : null;

    public void Init()
    {
        nameSpriteDir.Clear();
        AddImage(SpriteBank.Named(bank).ByName);
    }

    public void AddImage(IReadOnlyDictionary<string, Sprite> sprites)
    {
        animations.Clear();
        foreach (var (name, sprite) in sprites)
            nameSpriteDir[name] = sprite;
    }

    public Sprite? LoadImage(string? name)
    {
        if (name != null && nameSpriteDir.TryGetValue(name, out var sprite))
            return sprite;
        Log.Warning("LoadImage " + name);
        return baserpite;
    }

    /// <summary>The frames "prefix1", "prefix2" and so on, as far as they go.</summary>
    public Sprite[] Frames(string prefix)
    {
        if (animations.TryGetValue(prefix, out var known))
            return known;
        var frames = new List<Sprite>();
        while (nameSpriteDir.TryGetValue(prefix + (frames.Count + 1), out var frame))
            frames.Add(frame);
        return animations[prefix] = [.. frames];
    }
}
