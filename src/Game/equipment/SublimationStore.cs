namespace Halvex;

/// <summary>The level of sublimation, which strengthens all of the player's heroes.</summary>
public sealed class SublimationStore(Preferences saves)
{
    const string Key = "composelist";

    public ComposeInfo playercomposeInfo { get; private set; } = new();

    public void Load()
    {
        playercomposeInfo = saves.GetDocument<ComposeInfo>(Key) ?? new();
        playercomposeInfo.lv = Math.Max(1, playercomposeInfo.lv);
        saves.SetDocument(Key, playercomposeInfo);
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved sublimation.</summary>
    public class ComposeInfo
    {
        public int idx, type, lv, exp;
    }
}
