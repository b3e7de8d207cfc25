namespace Halvex;

/// <summary>The top bar of the main menu, and the player's own panel behind it.</summary>
public class MainUIPlayerInfo : ManagerBase
{
    public SceneObject UpdatePlayerinfoPlane;

    public void Init()
    {
        HalvexGameSettingInfo.Load();
        UpdateUI();
        SaveSetting();
    }

    public void SaveSetting() => HalvexGameSettingInfo.Save();

    /// <summary>Call it after a change of money, stamina or experience.</summary>
    public void UpdateUI()
    {
        var role = Game.Role;
        role.level = Game.Menu.GetLevel(role.exp, MainUIManager.ExpType.Lead);
        role.Save();
        Game.Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.LeaderLv, role.level);
    }
}
