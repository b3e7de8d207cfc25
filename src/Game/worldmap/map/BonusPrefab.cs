namespace Halvex;

/// <summary>The place of a find on the map.</summary>
public class BonusPrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject Tip;
    public int bonusid;
}
