namespace Halvex;

/// <summary>The panel that holds the archery battle. However it is left, time and music are as they were before it.</summary>
public class ArrowManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public AutoRotation autoRotation;
    public Music fightmusic;
    public string[] pieces;         // of the field, and of a boss
    public string[] soundeffect;    // one of them for each sword that leaves

    public void Init() => autoRotation.Init();

    /// <summary>Counts one more game, and starts it.</summary>
    public void Fight()
    {
        Game.Holdings.Report(HalvexTaskManager.TaskType.PlayCount, 1);
        Show();
        autoRotation.GameStart();
    }

    protected override void OnHidden() => autoRotation.LeaveField();
}
