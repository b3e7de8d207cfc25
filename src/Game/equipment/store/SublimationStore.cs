namespace Halvex;

/// <summary>The level of sublimation, which strengthens all of the player's heroes.</summary>
public sealed class SublimationStore
{
    const string Key = "composelist";

    public ComposeInfo playercomposeInfo { get; private set; } = new();

    public void LoadComposeInfo()
    {
        playercomposeInfo = World.Preferences.GetDocument<ComposeInfo>(Key) ?? new();
        Reach(Math.Max(1, playercomposeInfo.lv), playercomposeInfo.exp);
    }

    public void Reach(int lv, int exp)
    {
        (playercomposeInfo.lv, playercomposeInfo.exp) = (lv, exp);
        SaveComposeInfo();
    }

    void SaveComposeInfo() => World.Preferences.SetDocument(Key, playercomposeInfo);
}

public static partial class HalvexStruct
{
    /// <summary>The saved sublimation.</summary>
    public class ComposeInfo
    {
        public int idx, type, lv, exp;
    }
}
