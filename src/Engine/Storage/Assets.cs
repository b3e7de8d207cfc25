namespace Halvex.Engine;

/// <summary>The read-only files that ship with the program.</summary>
public static class Assets
{
    /// <summary>The folder "assets" beside the program, or the nearest one above it when it runs from the sources.</summary>
    public static string Folder => field ??= Find();

    public static string PathOf(string file) => Path.Combine(Folder, file);

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var assets = Path.Combine(folder.FullName, "assets");
            if (Directory.Exists(assets))
                return assets;
        }
        throw new DirectoryNotFoundException($"There is no folder \"assets\" in or above {AppContext.BaseDirectory}.");
    }
}
