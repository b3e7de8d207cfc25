namespace Halvex;

/// <summary>A numbered point of a road, as the tools show it.</summary>
public class CityLinePrefabManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Text LineIdx;

    public int lineidx;

    public void UpdateUI() => LineIdx.text = $"{lineidx}";
}
