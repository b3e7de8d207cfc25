using System.IO.Compression;

namespace Halvex;

/// <summary>Where unpacked and downloaded files lie: "loading" in the player's data folder, with a folder for each kind.</summary>
public class ResourcesFolder(string dataFolder, TraceMgr trace)
{
    readonly string folder = Path.Combine(dataFolder, "loading");
    readonly string byteFolder = Path.Combine(dataFolder, "DownLoad");

    public string PathOf(LoadingInfo file) => Path.Combine(GetAddress(file.type), file.fileName);

    /// <summary>An empty file is what a loss of power leaves of one that was just written: it counts as none.</summary>
    public bool Holds(LoadingInfo file) => new FileInfo(PathOf(file)) is { Exists: true, Length: > 0 };

    public void CreateFolder()
    {
        foreach (var type in Enum.GetValues<ResourceType>())
            Directory.CreateDirectory(GetAddress(type));
        trace.Log("ResourcesFolder : Create folder finish !");
    }

    /// <summary>Replaces all configuration files by those of an archive.</summary>
    public void UnpackConfig(string archive) => Unpack(archive, GetAddress(ResourceType.Config));

    /// <summary>One file of an archive; null when it has none of that name.</summary>
    public static byte[]? ReadFrom(string archivePath, string name)
    {
        using var archive = ZipFile.OpenRead(archivePath);
        using var entry = archive.GetEntry(name)?.Open();
        using var bytes = new MemoryStream();
        entry?.CopyTo(bytes);
        return entry == null ? null : bytes.ToArray();
    }

    /// <summary>Unpacks a file that is itself an archive, and tells into which folder.</summary>
    public string UnpackBeside(LoadingInfo file)
    {
        var target = PathOf(file) + ".unpacked";
        Unpack(PathOf(file), target);
        return target;
    }

    public void DeleteAll() => Delete(folder);

    public void DeleteAds() => Delete(byteFolder);

    string GetAddress(ResourceType type) => Path.Combine(folder, $"{type}".ToLowerInvariant());

    static void Unpack(string archivePath, string target)
    {
        using var archive = ZipFile.OpenRead(archivePath);
        Delete(target);
        Directory.CreateDirectory(target);

        foreach (var entry in archive.Entries)
        {
            if (LoadingInfo.IsBareName(entry.FullName))
                entry.ExtractToFile(Path.Combine(target, entry.FullName), overwrite: true);
            else
                Log.Warning($"ResourcesFolder : Refused the name < {entry.FullName} >");
        }
    }

    static void Delete(string tree)
    {
        if (Directory.Exists(tree))
            Directory.Delete(tree, recursive: true);
    }
}
