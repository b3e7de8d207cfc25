namespace Halvex.Workshop;

/// <summary>A scene of several documents, one for each tab. Only the chosen one exists, so only that one runs and logs.</summary>
public class Pages : Component
{
    // Bound by name from the document in assets/scenes.
    public Tabs tabs;
    public SceneObject sheet;

    SceneObject? page;

    protected override void OnCreate()
    {
        tabs.Init(Turn);
        Turn();
    }

    // A tab is named after its document.
    void Turn()
    {
        page?.Destroy();
        page = Documents.Create(tabs.Leaves[tabs.Index].sceneObject.name, sheet);
    }
}
