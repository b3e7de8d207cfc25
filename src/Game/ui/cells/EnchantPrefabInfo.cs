namespace Halvex;

/// <summary>The cell that shows an item.</summary>
public class EnchantPrefabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject Select;
    public Text Count;

    public void UpdateUI(int itemid, int count, int needcount, bool weapon) => Count.text = $"{count}";
}
