namespace Halvex;

// The result of a floor of the tower.
public partial class PlayerGameResultManager
{
    // Bound by name from the document in assets/scenes.
    public SceneObject BackToTower;

    Action? nextFloor;

    static ClimbTowerManager Tower => Game.Menu.stageManager.climbTowerManager;

    /// <summary><paramref name="losedesc"/> is the floor's condition, or empty when the heroes fell or were called back.</summary>
    public void ShowClimbTowerPlane(Wintype wintype, string losedesc, Action? nextFloor)
    {
        this.nextFloor = nextFloor;
        var cleared = Tower.playerClimbTowerInfo.climbtowerid;
        Open(Occasion.Tower, wintype, $"黄天之塔 · 第{cleared + 1}层");
        ClimbLoseText.text = losedesc != "" ? $"没做到：{losedesc}" : Game.GetPlayerlist().Count > 0 ? "先收兵。" : "全军覆没。";
        if (wintype == Wintype.Win)
            ShowClimbTowerReward(cleared);
        else if (!OfferStep(Tower.Progress.Team.HeroesIn(Game.playermanager)))
            ClimbLoseText.text += Tower.EquipTips.Any() ? "\n神兵还能再打一打，整队时就能去。" : "\n练一练再来，塔又不会跑。";
    }

    void ShowClimbTowerReward(int cleared)
    {
        Grant(Tower.GetClimbFinishReward(), title[3]);
        if (nextFloor == null || Tower.Progress.IsAtTop || Role.viplevel < 1 || Role.vipInfo.autoclimb < 1 || Role.vipInfo.climbfloor >= cleared)
            return;
        _autotime = CountdownSeconds;
        StartCountdown(NextClimbTowerRemain);
    }

    void AutoOpenClimbTowerFightPlane()
    {
        if (Close())
            nextFloor?.Invoke();
    }

    void ReturnToTower()
    {
        Hide();
        Game.Menu.stageManager.Show();
        Tower.Show();
        Tower.climbTowerFightManager.Show();
    }
}
