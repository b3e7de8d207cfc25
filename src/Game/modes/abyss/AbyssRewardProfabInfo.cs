namespace Halvex;

/// <summary>A reward of the abyss in the cell of a task. The rewards of the ranks only inform.</summary>
[KnowsPanels]
public static class AbyssRewardProfabInfo
{
    public static void UpdateUI(HalvexTaskProfabInfo cell, TaskInfo row, PlayerTaskInfo task)
    {
        if ((AbyssRewardManager.TaskType)row.type == AbyssRewardManager.TaskType.AbyssRankDesc)
            cell.Show(row, status: null, progress: null);
        else
            cell.Show(row, task.taskstatus, (Math.Min(task.taskvalue, row.needvalue), row.needvalue));
    }

    // Nothing in the game calls this.
    /// <summary>Shows a row as it is before any progress.</summary>
    public static void UpdateUI(HalvexTaskProfabInfo cell, TaskInfo row) => cell.UpdateUI(row);
}
