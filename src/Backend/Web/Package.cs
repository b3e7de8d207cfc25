using System.IO.Compression;

namespace Halvex.Backend;

/// <summary>The files that the game may download: those of one folder, and those in its configuration archive.</summary>
sealed class Package(string folder)
{
    const string Archive = "vzconfigs.zip";

    /// <summary>Null when there is no such file, or the name is more than a bare file name.</summary>
    public byte[]? Read(string name)
    {
        if (name is [] or ['.', ..] || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.'))
            return null;
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? File.ReadAllBytes(path) : Unpack(name);
    }

    byte[]? Unpack(string name)
    {
        var path = Path.Combine(folder, Archive);
        if (!File.Exists(path))
            return null;

        using var archive = ZipFile.OpenRead(path);
        if (archive.GetEntry(name) is not { } entry)
            return null;
        using var stream = entry.Open();
        var bytes = new byte[entry.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
