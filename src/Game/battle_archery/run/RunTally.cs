namespace Halvex;

/// <summary>
/// What a run has earned besides its gold, up to its last whole stage. It is paid when the run ends,
/// or at the next start if the window was closed or the power failed before.
/// </summary>
public sealed class RunTally
{
    const string Key = "openrun";

    public int stage, finishstage, bosscount;
    public float luckstones;

    /// <summary>Of a run that was cut off; null when the last one has ended. A damaged one with more bosses than stages would hold up every start.</summary>
    public static RunTally? Left() => World.Preferences.GetDocument<RunTally>(Key) is { bosscount: >= 0 } run && run.bosscount <= run.stage ? run : null;

    public static void Clear() => World.Preferences.Delete(Key);

    public void Save() => World.Preferences.SetDocument(Key, this);
}
