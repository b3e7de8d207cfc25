using static Halvex.HalvexTaskManager;

namespace Halvex;

// The battles on a stage's own field: who goes in, and what comes of it.
public partial class HalvexManager
{
    /// <summary>How many heroes may fight on the stage <see cref="mapid"/>.</summary>
    int HeroCap => Math.Min(gamedata.getMapBaseinfo(mapid).playercount, gameType == GameType.EndLess ? EndlessFight.LargestTeam : int.MaxValue);

    bool AllCanGo => playermanager.GetPlayerCount() <= HeroCap;

    /// <summary>Starts the stage <see cref="mapid"/>. If not all heroes can go, the player first chooses.</summary>
    public void CheckPlayerCount(bool restart)
    {
        if (AllCanGo)
        {
            LoadingMap(restart);
            return;
        }
        (selectplayermanager.restart, selectplayermanager.playermax) = (restart, HeroCap);
        selectplayermanager.Show();
    }

    public void PlayerQuit() => CheckPlayerCount(restart: false);

    /// <summary>Lays the stage <see cref="mapid"/>, as an endless battle if <see cref="gameType"/> says so. A restart is no different.</summary>
    public void LoadingMap(bool restart)
    {
        var team = playermanager.GetSelectPlayerList(AllCanGo ? null : selectplayermanager.SelectList()).Take(HeroCap).ToList();
        var isEndless = gameType == GameType.EndLess;
        try
        {
            if (isEndless)
                OpenBattle(new EndlessFight(mapid, hardtype, team), EndEndless);
            else
                OpenBattle(new StageFight(mapid, hardtype, team), EndStage);
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"Stage {mapid} can't be played. {fault.Message}");
            if (isEndless)
                loadingManager.OpenEndless();
            else
                loadingManager.OpenPanel();
            alertManager.ShowAlertContent("这一关的地图有误，暂时无法出战。");
        }
    }

    void EndStage(BattleOutcome outcome)
    {
        if (outcome.GaveUp)
            LeaveStage();
        else if (outcome.IsWon)
            WinStage((StageFight)outcome.Battle.Mode);
        else
            aDManager.ShowMapReward(mapid, PlayerGameResultManager.Wintype.Lose);
    }

    void WinStage(StageFight fight)
    {
        Log.Info("游戏通关");
        if (Factions.CheckFirstHero() && gamedata.getMapAddRewardInfo(fight.Stage).limitid is not 0 and var gift)
            Menu.giftRewardManager.AddReward(gift);
        Menu.taskManager.AddTaskValue(TaskType.FinishStage, 1);
        Menu.taskManager.AddTaskValue(TaskType.FinishStageID, fight.Stage);
        aDManager.ShowMapReward(fight.Stage, PlayerGameResultManager.Wintype.Win);
        loadingManager.halvexGameProgess.RecordWin(fight.Stage, fight.Difficulty);
    }

    // The leader keeps what he has learnt in a stage that he leaves.
    void LeaveStage()
    {
        Menu.mainUIPlayerInfo.UpdateUI();
        loadingManager.OpenPanel();
    }

    void EndEndless(BattleOutcome outcome) => aDManager.ShowMapReward(mapid, PlayerGameResultManager.Wintype.Lose);
}
