namespace Halvex.Forge.Art;

/// <summary>Where the forge reads and writes, in the repository in which it was built.</summary>
static class Folders
{
    static readonly string Root = FindRoot(new(AppContext.BaseDirectory));

    public static readonly string
        Fonts = Path.Combine(Root, "assets", "fonts"),
        Sprites = Path.Combine(Root, "assets", "sprites"),
        DesignTables = Path.Combine(Root, "assets", "tables"),
        OwnTables = Path.Combine(Root, "forge", "Art", "Tables");

    static string FindRoot(DirectoryInfo folder) => File.Exists(Path.Combine(folder.FullName, "Halvex.slnx"))
        ? folder.FullName
        : FindRoot(folder.Parent ?? throw new DirectoryNotFoundException("The forge runs only inside the repository."));
}
