using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

// What battles, items and the other modes ask of the tower, whether or not it was ever opened.
public partial class ClimbTowerManager
{
    public TowerProgress Progress => Game.Holdings.Tower;

    public TowerTips EquipTips { get; } = new(Game.Holdings);

    public PlayerClimbTowerInfo playerClimbTowerInfo => Progress.Saved;

    public void LoadPlayerClimbTowerInfo() => Progress.Load(uuid => Game.playermanager.GetPlayerInfo(uuid).InfoId != 0);

    /// <summary>A copy of the team, to be edited.</summary>
    public TowerTeam GetPlayerClimbTowerHeroInfoList() => new(Progress.Team.Places);

    /// <summary>The bonus of a slot's equipment moves to its new hero at once.</summary>
    public void SetPlayerClimbTowerHeroInfoList(TowerTeam team)
    {
        var before = Progress.Team.Places;
        Progress.SetTeam(team);
        Rate([.. before, .. team.Places]);
    }

    public int GetPlayerClimbTowerHeroCount() => Progress.Team.Count;

    public List<Hero> getPlayerClimbTowerList() => Progress.Team.HeroesIn(Game.playermanager);

    public List<Hero> getClimbTowerEnemyList() => Lineup.Enemies(Game.gamedata.GetClimbTowerHeroInfos(Progress.Next));

    public List<PlayerClimbTowerHeroInfo> GetPlayerClimbTowerHeroInfos() => Lineup.Of(getPlayerClimbTowerList());

    public MapEnemyAddInfo GetMapEnemyAddInfo() => TowerProgress.UpdateMapEnemyAddInfo(Game.gamedata, Progress.Next);

    /// <summary>The one way to win a floor: moves on, offers its gift, and tells what it pays. Granting that is up to the caller.</summary>
    public List<PlayerItemInfo> GetClimbFinishReward()
    {
        var floor = Progress.Next;
        Progress.SetFloor(floor);
        Game.Menu.giftRewardManager.AddReward(Progress.RowOf(floor).limitreward);
        return Progress.RewardOf(floor);
    }

    /// <summary>Fights the next floor on the screen, or tells the player why not.</summary>
    public void FightFloor() => StartFloor(quick: false, outcome => Game.aDManager.ShowClimbTowerReward(
        outcome.IsWon ? PlayerGameResultManager.Wintype.Win : PlayerGameResultManager.Wintype.Lose, outcome.LimitText, FightFloor));

    /// <summary>The one way to start a floor. False when it was refused, and the player told why.</summary>
    public bool StartFloor(bool quick, Action<BattleOutcome> ended)
    {
        if (Game.alertManager.Refuses(Progress.Refusal))
            return false;
        Game.QuickFight = quick;
        Game.OpenClimbTowerFightPlane(CreateClimbTowerFightMap(), ended);
        return true;
    }

    public void GetClimbTimeReward() => Game.Menu.Present(Progress.ClaimGathered());

    public void GetClimbQuickReward() => Game.Menu.Present([.. Progress.TakeQuickReward(), .. Game.adPayout.TakeClickBonus()]);

    TowerFight CreateClimbTowerFightMap() => new(Progress.Next, getPlayerClimbTowerList(), getClimbTowerEnemyList(), GetMapEnemyAddInfo());

    void ClimbQuickAdReward()
    {
        if (Progress.CountAdvertisement())
            GetClimbQuickReward();
    }

    // Who has left the dialog before the advertisement paid keeps his run.
    void ClimbTowerQuickFight()
    {
        if (sceneObject.visible && climbTowerFightManager.sceneObject.active)
            climbTowerFightManager.autoManager.Run();
    }

    static void Rate(PlayerHeroIndexInfo[] places) => Array.ForEach(places, place => Game.Heroes.Rate(place.herouuid));

    // Nothing in the game calls this.
    public void SavePlayerClimbTowerInfo() => Progress.Save();
}
