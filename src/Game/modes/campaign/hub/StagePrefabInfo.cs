namespace Halvex;

/// <summary>A stage on the hub's own map.</summary>
public class StagePrefabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public Text ChapterID;
    public SceneObject Star, StageStar;

    public int StageId;

    // Nothing in the game calls this.
    /// <summary>For 0 the node stays as it is.</summary>
    public void UpdateUI(int stageid)
    {
        StageId = stageid;
        if (stageid != 0)
            (sceneObject.active, Star.active, StageStar.active, ChapterID.text) = (true, true, false, $"{stageid}");
    }
}
