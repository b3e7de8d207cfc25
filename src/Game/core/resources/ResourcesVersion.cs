namespace Halvex;

/// <summary>The version of every local file, kept in the preferences under its kind and name: "CONFIG_stage".</summary>
public class ResourcesVersion
{
    public static bool IsVersionKey(string key) => Enum.GetValues<ResourceType>().Any(type => key.StartsWith(PrefixOf(type)));

    public bool IsCurrent(LoadingInfo file) => World.Preferences.Has(KeyOf(file)) && World.Preferences.GetInt(KeyOf(file)) == file.version;

    public void Save(LoadingInfo file) => World.Preferences.SetInt(KeyOf(file), file.version);

    /// <summary>Notes the version that came with the package, unless the file has one already: it may have been updated since.</summary>
    public void Seed(LoadingInfo file)
    {
        if (Enum.IsDefined(file.type) && !World.Preferences.Has(KeyOf(file)))
            Save(file);
    }

    /// <summary>Empties the preferences: the versions, and the player's whole progress with them.</summary>
    public void Clear() => World.Preferences.All.Keys.ToList().ForEach(World.Preferences.Delete);

    static string PrefixOf(ResourceType type) => $"{type}_".ToUpperInvariant();

    static string KeyOf(LoadingInfo file) => PrefixOf(file.type) + file.fileName;
}
