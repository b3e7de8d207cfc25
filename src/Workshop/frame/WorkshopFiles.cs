using System.IO.Compression;

namespace Halvex.Workshop;

/// <summary>What the scenes read of the shipped files, and where they keep their own.</summary>
public static class WorkshopFiles
{
    static readonly Lazy<HalvexData> Loaded = new(() => HalvexData.Of(TableTexts()));

    /// <summary>The design tables as they ship, read at first use. Nobody may change them.</summary>
    public static HalvexData Tables => Loaded.Value;

    /// <summary>The UTF-8 of each shipped table by its name, straight from the package.</summary>
    public static Func<string, byte[]?> TableTexts()
    {
        using var archive = ZipFile.OpenRead(Assets.PathOf("package/vzconfigs.zip"));
        var archived = archive.Entries.ToDictionary(entry => entry.Name, entry =>
        {
            var bytes = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
            return bytes;
        });
        return name => archived.GetValueOrDefault(name) ?? ResourcesMgr.GetPackagedConfig(name);
    }

    /// <summary>A file of assets/workshop, which is only read.</summary>
    public static string Shipped(string file) => Assets.PathOf(Path.Combine(WorkshopScene.Folder, file));

    /// <summary>A file in the workshop's folder. The folders on its way are made.</summary>
    public static string Own(string file)
    {
        var path = Path.Combine(World.Device.DataFolder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    public static bool IsOfDisk(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Moves a damaged file to the first free name like "stage.xml.unreadable1", and gives that name.</summary>
    public static string SetAside(string path)
    {
        var aside = Preferences.FreeName($"{path}.unreadable", Path.Exists);
        File.Move(path, aside);
        return Path.GetFileName(aside);
    }
}
