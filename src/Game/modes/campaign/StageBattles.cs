using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>The battles on the field of the stage <see cref="HalvexManager.mapid"/>: who goes in, and what comes of it.</summary>
[KnowsPanels]
public sealed class StageBattles(HalvexManager game)
{
    bool IsEndless => game.gameType == HalvexManager.GameType.EndLess;

    int HeroCap => Math.Min(game.gamedata.getMapBaseinfo(game.mapid).playercount, IsEndless ? EndlessFight.LargestTeam : int.MaxValue);

    bool AllCanGo => game.playermanager.GetPlayerCount() <= HeroCap;

    /// <summary>If not all heroes can go, the player first chooses.</summary>
    public void Muster(bool restart)
    {
        if (AllCanGo)
        {
            Begin();
            return;
        }
        var choice = game.selectplayermanager;
        (choice.restart, choice.playermax) = (restart, HeroCap);
        choice.Show();

        // The field of the last battle would shine through while the page comes in.
        game.gridView.sceneObject.active = false;
    }

    /// <summary>From the choice of a team back to that of a difficulty.</summary>
    public void TurnBack()
    {
        var title = game.loadingManager;
        if (IsEndless)
        {
            title.OpenEndless();
            title.halvexEndLessManager.halvexGameEndlessProgess.ShowDifficulties(game.mapid);
            return;
        }
        title.halvexGameProgess.ReturnPrice();
        title.OpenPanel();
        title.halvexGameProgess.ShowDifficulties(game.mapid);
    }

    public void Begin()
    {
        var team = game.playermanager.GetSelectPlayerList(AllCanGo ? null : game.selectplayermanager.SelectList()).Take(HeroCap).ToList();
        try
        {
            if (IsEndless)
                game.OpenBattle(new EndlessFight(game.mapid, game.hardtype, team), _ => ShowDefeat());
            else
                game.OpenBattle(new StageFight(game.mapid, game.hardtype, team), EndStage);
            game.loadingManager.halvexGameProgess.KeepPrice();
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"Stage {game.mapid} can't be played. {fault.Message}");
            TurnBack();
            game.alertManager.ShowAlertType(RtAlertInfo.BrokenStage);
        }
    }

    void EndStage(BattleOutcome outcome)
    {
        if (outcome.GaveUp)
            LeaveStage();
        else if (outcome.IsWon)
            WinStage((StageFight)outcome.Battle.Mode);
        else
            ShowDefeat();
    }

    void WinStage(StageFight fight)
    {
        Log.Info("游戏通关");
        if (game.Factions.CheckFirstHero() && game.gamedata.getMapAddRewardInfo(fight.Stage).limitid is not 0 and var gift)
            game.Menu.giftRewardManager.AddReward(gift);
        game.Holdings.Report(TaskType.FinishStage, 1);
        game.Holdings.Report(TaskType.FinishStageID, fight.Stage);
        game.aDManager.ShowMapReward(fight.Stage, PlayerGameResultManager.Wintype.Win);
        game.loadingManager.halvexGameProgess.RecordWin(fight.Stage, fight.Difficulty);
    }

    // The leader keeps what he has learnt in a stage that he leaves.
    void LeaveStage()
    {
        game.Menu.mainUIPlayerInfo.UpdateUI();
        game.loadingManager.OpenPanel();
    }

    void ShowDefeat() => game.aDManager.ShowMapReward(game.mapid, PlayerGameResultManager.Wintype.Lose);
}
