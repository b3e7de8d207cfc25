namespace Halvex;

/// <summary>A window on an activity's ladder that shows one rung. The arrows roll the next one in, and their dots tell where one waits.</summary>
public class ActivityStrip : LiveDisplay
{
    /// <summary>The way the rungs move: down brings the next higher one.</summary>
    public enum MoveType { Up = 1, Down }

    const float RollSeconds = 1, Travel = 130;

    // Bound by name from the document in assets/scenes.
    public ActivityRung Reward, NextReward;
    public Button higher, lower, claim;
    public RedDot higherTip, lowerTip;
    public SceneObject[] TotalReardPlanes;  // by the rung's status
    public SceneObject timeLimit;
    public Countdown ReamainTime;

    List<LimitActivityTotalInfo> selecttotallist = [];
    ActivityLadder ladder;
    int index;  // of the rung shown, from 0
    Tween roll;

    public void Init(ActivityLadder shown, Action<LimitActivityTotalInfo> pay)
    {
        ladder = shown;
        higher.onClick = () => MoveReward(MoveType.Down);
        lower.onClick = () => MoveReward(MoveType.Up);
        claim.onClick = () => pay(selecttotallist[index]);
        higherTip.Ask(() => selecttotallist.Skip(index + 1).Any(ladder.IsClaimable));
        lowerTip.Ask(() => selecttotallist.Take(index).Any(ladder.IsClaimable));
    }

    /// <summary>Shows the next rung, or at the top the last one.</summary>
    public void Show(ActivityType activity)
    {
        roll.Finish();
        selecttotallist = ladder.RungsOf(activity);
        index = Math.Min(selecttotallist.Count - 1, selecttotallist.Count(rung => ladder[rung.idx].finishtype == ActivityStatus.Claimed));
        UpdateTotalActivityUI();
    }

    public override void Refresh()
    {
        if (!roll.IsRunning)
            UpdateTotalActivityUI();
    }

    protected override void OnHidden() => roll.Finish();

    void MoveReward(MoveType move)
    {
        roll.Finish();
        var step = move == MoveType.Down ? 1 : -1;
        var nextindex = index + step;
        if (nextindex < 0 || nextindex >= selecttotallist.Count)
            return;

        index = nextindex;
        NextReward.Show(selecttotallist[index], ladder);
        TotalReardPlanes.ShowOnly();
        Place(0);
        roll = sceneObject.Animate(RollSeconds, Place).InRealTime().Then(UpdateTotalActivityUI);

        void Place(float share) =>
            (Reward.sceneObject.position.Y, NextReward.sceneObject.position.Y) = (-step * share * Travel, step * (1 - share) * Travel);
    }

    void UpdateTotalActivityUI()
    {
        if (selecttotallist is [])
            return;
        var rung = selecttotallist[index];
        Reward.Show(rung, ladder);
        (Reward.sceneObject.position.Y, NextReward.sceneObject.active) = (0, false);
        TotalReardPlanes.ShowOnly((int)ladder[rung.idx].finishtype);
        higher.sceneObject.alpha = index < selecttotallist.Count - 1 ? 1 : 0.35f;
        lower.sceneObject.alpha = index > 0 ? 1 : 0.35f;
        higherTip.Refresh();
        lowerTip.Refresh();
        UpdateRemainTime();
    }

    void UpdateRemainTime()
    {
        var limited = selecttotallist.FindLast(rung => rung.timelimit != 0 && ladder[rung.idx].finishtype != ActivityStatus.Claimed);
        var end = ladder[limited.idx].limittime;
        timeLimit.active = ladder.IsInTime(limited, Util.GetTimeStampSecond());
        if (!timeLimit.active)
            return;
        ReamainTime.Run(() => $"第{limited.totalidx}阶加赏 还剩{Util.GetActivityRemain(end)}");
        After(end - Util.GetTimeStampSecond() + 1, Refresh, realTime: true);
    }
}
