namespace Halvex;

/// <summary>One rung of an activity's ladder: its reward, and the points towards it.</summary>
public class ActivityRung : Component
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo item;
    public Text title, RewardNeedPoint;
    public Bar bar;

    public void Show(LimitActivityTotalInfo row, ActivityLadder ladder)
    {
        var rung = ladder[row.idx];
        var richer = ladder.IsInTime(row, Util.GetTimeStampSecond());
        sceneObject.active = true;
        item.ShowReward(richer ? new(row.itemid3, 0) : new(row.itemid1, row.itemnum1));
        title.text = $"积分第{row.totalidx}阶{(richer ? " · 限时加赏" : "")}";
        (RewardNeedPoint.text, bar.value) = ($"{rung.totalpoint}/{rung.needpoint}", (float)rung.totalpoint / rung.needpoint);
    }
}
