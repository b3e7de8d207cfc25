using System.IO.Compression;

namespace Halvex;

/// <summary>Where unpacked and downloaded files lie: "loading" in the player's data folder, with a folder for each kind.</summary>
public class ResourcesFolder(string dataFolder, Action<string> trace)
{
    // A sound archive holds hardly more than it weighs, for its pages are packed already.
    const int LargestContent = 64 << 20;

    readonly string folder = Path.Combine(dataFolder, "loading");
    readonly string byteFolder = Path.Combine(dataFolder, "DownLoad");

    public string GetConfigAddress() => Path.Combine(folder, "config");
    public string GetAudioAddress() => Path.Combine(folder, "audio");
    public string GetVideoAddress() => Path.Combine(folder, "video");
    public string GetImgAddress() => Path.Combine(folder, "img");
    public string GetObjAddress() => Path.Combine(folder, "obj");

    public string PathOf(LoadingInfo file) => Path.Combine(GetAddress(file.type), file.fileName);

    /// <summary>An empty file is what a loss of power leaves of one that was just written: it counts as none.</summary>
    public bool Holds(LoadingInfo file) => new FileInfo(PathOf(file)) is { Exists: true, Length: > 0 };

    public void CreateFolder()
    {
        foreach (var type in Enum.GetValues<LoadingDef>())
            Directory.CreateDirectory(GetAddress(type));
        trace("ResourcesFolder : Create folder finish !");
    }

    // Each replaces a file of that name. Without a name or bytes, nothing is written.
    public void SaveConfig(string name, byte[]? data) => Save(GetConfigAddress(), name, data);
    public void SaveImg(string name, byte[]? data) => Save(GetImgAddress(), name, data);
    public void SaveAudio(string name, byte[]? data) => Save(GetAudioAddress(), name, data);
    public void SaveVideo(string name, byte[]? data) => Save(GetVideoAddress(), name, data);
    public void SaveObj(string name, byte[]? data) => Save(GetObjAddress(), name, data);

    /// <summary>Replaces all configuration files by those of an archive.</summary>
    public void UnpackConfig(string archive) => Unpack(archive, GetConfigAddress());

    public static bool IsArchive(byte[] data)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(data));
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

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
    public static string UnpackBeside(string file)
    {
        var target = file + ".unpacked";
        Unpack(file, target);
        return target;
    }

    public void DeleteAll() => Delete(folder);

    public void DeleteAds() => Delete(byteFolder);

    string GetAddress(LoadingDef type) => type switch
    {
        LoadingDef.TYPE_CONFIG => GetConfigAddress(),
        LoadingDef.TYPE_IMG => GetImgAddress(),
        LoadingDef.TYPE_AUDIO => GetAudioAddress(),
        LoadingDef.TYPE_VIDEO => GetVideoAddress(),
        LoadingDef.TYPE_OBJ => GetObjAddress(),
        _ => folder,
    };

    static void Save(string folder, string name, byte[]? data)
    {
        if (name != "" && data != null)
            SafeFile.Write(Path.Combine(folder, name), data);
    }

    static void Unpack(string archivePath, string target)
    {
        using var archive = ZipFile.OpenRead(archivePath);
        Empty(target);
        try
        {
            Extract(archive, target);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Empty(target);  // rather no file than half of one
            throw;
        }
    }

    static void Extract(ZipArchive archive, string target)
    {
        var room = LargestContent;
        foreach (var entry in archive.Entries)
        {
            if (!LoadingInfo.IsBareName(entry.FullName))
            {
                Log.Warning($"ResourcesFolder : Refused the name < {entry.FullName} >");
                continue;
            }
            using var packed = entry.Open();
            using var file = File.Create(Path.Combine(target, entry.FullName));
            room -= Copy(packed, file, room);
        }
    }

    // What an archive says of its sizes need not be true.
    static int Copy(Stream from, Stream to, int room)
    {
        var (piece, copied) = (new byte[1 << 16], 0);
        while (from.Read(piece) is > 0 and var length)
        {
            if ((copied += length) > room)
                throw new InvalidDataException($"An archive holds more than {LargestContent} bytes.");
            to.Write(piece, 0, length);
        }
        return copied;
    }

    static void Empty(string folder)
    {
        Delete(folder);
        Directory.CreateDirectory(folder);
    }

    static void Delete(string tree)
    {
        if (Directory.Exists(tree))
            Directory.Delete(tree, recursive: true);
    }
}
