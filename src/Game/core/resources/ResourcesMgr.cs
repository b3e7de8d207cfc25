namespace Halvex;

/// <summary>What has been loaded from the package or downloaded, by name.</summary>
public partial class ResourcesMgr(Action<string> trace)
{
    public readonly ResourcesVersion version = new();
    public readonly ResourcesFolder folder = new(World.Device.DataFolder, trace);

    readonly Dictionary<string, IReadOnlyDictionary<string, Sprite>> imageDiclist = [];

    public void CreateResourcesFolder() => folder.CreateFolder();

    /// <summary>The UTF-8 of a table that ships outside the archive; null when there is none.</summary>
    public static byte[]? GetPackagedConfig(string name) =>
        Assets.PathOf($"package/Config/{name}.json") is var path && File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>Stores and caches an image file with all its sprites. One that is none leaves the copy of before where it is.</summary>
    public void SaveImgsNet(string name, byte[]? data)
    {
        if (name == "" || data == null || !ResourcesFolder.IsArchive(data))
            return;
        folder.SaveImg(name, data);
        SaveImgsDic(name);
    }

    /// <summary>Caches the sprites of a stored image file. The first page is its picture.</summary>
    public void SaveImgsDic(string name)
    {
        if (OpenImg(name) is not { Count: > 0 } sprites)
            return;
        imageDiclist[SetOf(name)] = sprites;
        SaveImgDic(name, sprites.Values.First().Page);
    }

    /// <summary>The sprites of an image file, by the file's name up to its first dot.</summary>
    public IReadOnlyDictionary<string, Sprite>? getSpriteList(string name) => imageDiclist.GetValueOrDefault(name);

    public void DeleteConfig(string table) => File.Delete(Path.Combine(folder.GetConfigAddress(), table));

    /// <summary>The versions stay, but without their files they count for nothing: the next start downloads everything.</summary>
    public void DeleteAllResources() => folder.DeleteAll();

    public void DeleteAllADResources() => folder.DeleteAds();

    static string SetOf(string name) => name.Split('.')[0];

    // An image file is a zip of one bank as the forge packs it: "head.ab" holds head.json, head_0.page and so on.
    IReadOnlyDictionary<string, Sprite>? OpenImg(string name)
    {
        var path = Path.Combine(folder.GetImgAddress(), name);
        try
        {
            return new SpriteBank(Path.Combine(ResourcesFolder.UnpackBeside(path), SetOf(name))).ByName;
        }
        catch (InvalidDataException)
        {
            Log.Warning($"ResourcesMgr : < {name} > holds no sprites");
            File.Delete(path);  // so that the next start asks for it again
            return null;
        }
    }
}
