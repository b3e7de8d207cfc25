namespace Halvex;

/// <summary>The version of every local file, kept in the preferences under its kind and name: "CONFIG_stage".</summary>
public class ResourcesVersion
{
    const string CONFIG = "CONFIG_", IMG = "IMG_", AUDIO = "AUDIO_", VIDEO = "VIDEO_", OBJ = "OBJ_";

    // In the order of their kinds, which count from 1.
    static readonly string[] Prefixes = [CONFIG, IMG, AUDIO, VIDEO, OBJ];

    public static bool IsVersionKey(string key) => Prefixes.Any(key.StartsWith);

    public bool IsCurrent(LoadingInfo file) => Is(KeyOf(file), file.version);

    public void Save(LoadingInfo file) => Save(KeyOf(file), file.version);

    /// <summary>Notes the version that came with the package, unless the file has one already: it may have been updated since.</summary>
    public void Seed(LoadingInfo file)
    {
        if (Enum.IsDefined(file.type) && !Has(KeyOf(file)))
            Save(file);
    }

    static string KeyOf(LoadingInfo file) => Prefixes[(int)file.type - 1] + file.fileName;

    static void Save(string key, int version) => World.Preferences.SetInt(key, version);

    static bool Has(string key) => World.Preferences.Has(key);

    static bool Is(string key, int version) => Has(key) && World.Preferences.GetInt(key) == version;

    // Nothing in the game calls these.

    // The same for a file of which only the name is known.
    public void SaveConfig(string name, int version) => Save(CONFIG + name, version);
    public void SaveImg(string name, int version) => Save(IMG + name, version);
    public void SaveAudio(string name, int version) => Save(AUDIO + name, version);
    public void SaveVideo(string name, int version) => Save(VIDEO + name, version);
    public void SaveObj(string name, int version) => Save(OBJ + name, version);

    public bool IsConfigVersion(string name, int version) => Is(CONFIG + name, version);
    public bool IsImgVersion(string name, int version) => Is(IMG + name, version);
    public bool IsAudioVersion(string name, int version) => Is(AUDIO + name, version);
    public bool IsVideoVersion(string name, int version) => Is(VIDEO + name, version);
    public bool IsObjVersion(string name, int version) => Is(OBJ + name, version);

    public bool IsHasConfigVersion(string name) => Has(CONFIG + name);
    public bool IsHasImgVersion(string name) => Has(IMG + name);
    public bool IsHasAudioVersion(string name) => Has(AUDIO + name);
    public bool IsHasVideoVersion(string name) => Has(VIDEO + name);
    public bool IsHasObjVersion(string name) => Has(OBJ + name);

    /// <summary>Empties the preferences: the versions, and the player's whole progress with them.</summary>
    public void Clear() => World.Preferences.All.Keys.ToList().ForEach(World.Preferences.Delete);
}
