using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;

namespace Halvex.Forge.Package;

/// <summary>
/// Makes everything through which the design tables reach the game, from one reading of them, so that nothing can disagree:
/// the boot tables, the archive of the others, its versions for the game ("verinfo") and the same versions for the backend.
/// </summary>
public static class TablePackage
{
    const int Configuration = 1;

    // Read from the package only. The title's lines ("loading") are needed as early, but can also be updated.
    static readonly string[] BootOnly =
    [
        "arrowinfo", "arrowgold", "arrowcardinfo", "arrowcarditeminfo", "arrowenemyinfo", "arrowfightbuffinfo", "arrowspellinfo",
        "roulettetalent", "rouletteequip", "roulettelevel", "rouletteskillinfo", "roulettebuffinfo", "rouletteexp", "arrowcomposecardinfo",
    ];

    public static void Make(string tableFolder, string packageFolder)
    {
        var tables = Read(tableFolder);
        var archived = tables.Where(table => !BootOnly.Contains(table.Name)).ToList();
        var rows = archived.Select((table, i) => new { idx = i + 1, name = table.Name, type = Configuration, ver = table.Version }).ToList();

        if (Directory.Exists(packageFolder))
            Directory.Delete(packageFolder, recursive: true);
        var bootFolder = Directory.CreateDirectory(Path.Combine(packageFolder, "Config")).FullName;

        foreach (var table in tables.Where(table => BootOnly.Contains(table.Name) || table.Name == "loading"))
            File.WriteAllBytes(Path.Combine(bootFolder, table.Name + ".json"), table.Bytes);
        File.WriteAllText(Path.Combine(bootFolder, "verinfo.json"), JsonSerializer.Serialize(new { Data = rows, Name = "verinfo" }));
        WriteArchive(Path.Combine(packageFolder, "vzconfigs.zip"), archived);

        // Last, because the build takes this file as the sign that all are made.
        File.WriteAllText(Path.Combine(packageFolder, "resources.json"), JsonSerializer.Serialize(new { resourceslist = rows }));
    }

    static List<Table> Read(string folder) =>
    [
        .. Directory.EnumerateFiles(folder)
            .Where(file => Path.GetExtension(file) is ".json" or ".xml")
            .Order(StringComparer.Ordinal)
            .Select(file => new Table(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file))),
    ];

    static void WriteArchive(string path, List<Table> tables)
    {
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var table in tables)
        {
            using var entry = archive.CreateEntry(table.Name, CompressionLevel.Fastest).Open();
            entry.Write(table.Bytes);
        }
    }

    sealed record Table(string Name, byte[] Bytes)
    {
        /// <summary>Follows from the content: after any edit, an existing installation finds its copy out of date.</summary>
        public int Version => BitConverter.ToInt32(SHA256.HashData(Bytes)) & int.MaxValue;
    }
}
