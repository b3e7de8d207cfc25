namespace Halvex;

/// <summary>What has been loaded from the package or downloaded, by name.</summary>
public class ResourcesMgr(TraceMgr trace)
{
    public readonly ResourcesVersion version = new();
    public readonly ResourcesFolder folder = new(World.Device.DataFolder, trace);

    readonly Dictionary<string, byte[]> configDic = [];
    readonly HashSet<string> configsFromDisk = [];
    readonly Dictionary<string, IReadOnlyDictionary<string, Sprite>> imageDiclist = [];

    // Sounds, videos and objects are opened from their files by whoever uses them.
    readonly Dictionary<(ResourceType, string), string> paths = [];

    public void CreateResourcesFolder() => folder.CreateFolder();

    /// <summary>The UTF-8 of a table that ships outside the archive; null when there is none.</summary>
    public static byte[]? GetPackagedConfig(string name) =>
        Assets.PathOf($"package/Config/{name}.json") is var path && File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>The UTF-8 of a table; null when it was not loaded.</summary>
    public byte[]? GetConfig(string name) => configDic.GetValueOrDefault(name);

    /// <summary>Caches a table, in place of one of that name. Without a name or a text, the cache stays as it is.</summary>
    public void SaveConfigDic(string name, byte[]? text)
    {
        if (name != "" && text != null)
            configDic[name] = text;
    }

    /// <summary>Whether there is nothing left to load for this file.</summary>
    public bool IsHave(LoadingInfo file) => file.fileName == "" || file.type switch
    {
        ResourceType.Config => configDic.ContainsKey(file.fileName),
        ResourceType.Img => imageDiclist.ContainsKey(SetOf(file)),
        _ => paths.ContainsKey((file.type, file.fileName)),
    };

    /// <summary>Forgets everything but the sprites, which their banks hold by now.</summary>
    public void Clear()
    {
        configDic.Clear();
        paths.Clear();
    }

    /// <summary>The sprites of an image file, by the file's name up to its first dot.</summary>
    public IReadOnlyDictionary<string, Sprite>? getSpriteList(string name) => imageDiclist.GetValueOrDefault(name);

    /// <summary>The picture of an image file: its first page, if it has several.</summary>
    public AtlasPage? GetImg(string name) => getSpriteList(name.Split('.')[0])?.Values.FirstOrDefault()?.Page;

    public string? GetAudio(string name) => paths.GetValueOrDefault((ResourceType.Audio, name));
    public string? GetVideoUrl(string name) => paths.GetValueOrDefault((ResourceType.Video, name));
    public string? GetObj(string name) => paths.GetValueOrDefault((ResourceType.Obj, name));

    /// <summary>Whether the table is a copy that an earlier start or the unpacking has left, and that nobody has looked at since.</summary>
    public bool WasOnDisk(string table) => configsFromDisk.Contains(table);

    public void DeleteConfig(string table) => File.Delete(folder.PathOf(new(table, 0, ResourceType.Config)));

    public void LoadingItemFromLocal(LoadingInfo file)
    {
        LoadingItemFromLocalLoadFile(file);
        if (file.type == ResourceType.Config)
            configsFromDisk.Add(file.fileName);
    }

    public void SaveDownload(LoadingInfo file, byte[] bytes)
    {
        SafeFile.Write(folder.PathOf(file), bytes);
        LoadingItemFromLocalLoadFile(file);
        if (folder.Holds(file))
            version.Save(file);
    }

    /// <summary>The versions stay, but without their files they count for nothing: the next start downloads everything.</summary>
    public void DeleteAllResources() => folder.DeleteAll();

    public void DeleteAllADResources()
    {
        folder.DeleteAds();
        HalvexManager.instance.alertManager.ShowAlertType(RtAlertInfo.DeleteAdSucess);
    }

    void LoadingItemFromLocalLoadFile(LoadingInfo file)
    {
        var path = folder.PathOf(file);
        if (file.type == ResourceType.Config)
            SaveConfigDic(file.fileName, File.ReadAllBytes(path));
        else if (file.type == ResourceType.Img)
            LoadSprites(file);
        else
            paths[(file.type, file.fileName)] = path;
    }

    static string SetOf(LoadingInfo file) => file.fileName.Split('.')[0];

    // An image file is a zip of one bank as the forge packs it: "head.ab" holds head.json, head_0.page and so on.
    void LoadSprites(LoadingInfo file)
    {
        var set = SetOf(file);
        try
        {
            imageDiclist[set] = new SpriteBank(Path.Combine(folder.UnpackBeside(file), set)).ByName;
        }
        catch (InvalidDataException)
        {
            Log.Warning($"ResourcesMgr : < {file.fileName} > holds no sprites");
            File.Delete(folder.PathOf(file));   // so that the next start asks for it again
        }
    }
}
