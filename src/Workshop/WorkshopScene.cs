namespace Halvex.Workshop;

/// <summary>A tool, a prototype or a demo that opens by name, beside the game.</summary>
/// <param name="Name">What follows --scene.</param>
/// <param name="Document">What stands in the frame.</param>
/// <param name="Title">Over the scene.</param>
/// <param name="Keys">One line under it.</param>
/// <param name="About">Its line in --help.</param>
public sealed record WorkshopScene(string Name, string Document, string Title, string Keys, string About)
{
    /// <summary>Inside the save folder: the scenes' files, their log and their lock.</summary>
    public const string Folder = "workshop";

    public static IReadOnlyList<WorkshopScene> All { get; } =
    [
        new("editor", "MapEditor", "地图编辑器", "Q 吸取图块　R 写回单位", "the stage map editor"),

        // Prototypes and demos.
    ];

    public static WorkshopScene? Named(string? name) => All.FirstOrDefault(scene => scene.Name == name);

    /// <summary>Documents call the workshop's components "Workshop.Name", so that none can take the place of the game's.</summary>
    public static void UseScripts()
    {
        Documents.UseScriptsOf(typeof(HalvexManager).Assembly);
        Documents.UseScriptsOf(typeof(WorkshopScene).Assembly, "Workshop.");
    }

    public void Build(SceneObject root)
    {
        UseScripts();
        Documents.Create<SceneFrame>(nameof(SceneFrame), root).Open(this);
    }
}
