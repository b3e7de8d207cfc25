namespace Halvex;

// The ways into the grid battle, and its one way out. Each fight hands its outcome on once, unless it is dropped.
public partial class HalvexManager
{
    public enum GameType { Normal, EndLess, ArenaFight, ClimbTowerFight, CityFight, AbyssFight, LongBoatFight }

    /// <summary>The phases of a turn. Their numbers are not those of the sides.</summary>
    public enum TurnState { Player, Friend, Enemy }

    /// <summary>No grid battle is under way.</summary>
    public bool finish = true;

    /// <summary>Set before a fight is opened, it runs unseen and by itself. Every end clears it.</summary>
    public bool QuickFight;

    /// <summary>Shows all fights but the quick ones.</summary>
    public IBattleView? BattleView;

    readonly StageBattles stages;

    List<int> UsePlayerlist = [];
    BattleRunner? runner;
    Action<BattleOutcome>? handOn;
    UnseenFight? boatFight;

    /// <summary>The battle under way, or else the last one.</summary>
    public Battle? Battle { get; private set; }

    /// <summary>A battle is under way on the screen.</summary>
    public bool IsBattleShown => runner != null && !Battle!.IsQuick;

    /// <summary>The boat's crew fights, whatever else is under way.</summary>
    public bool IsFightingPirate => boatFight != null;

    /// <summary>The heroes who stand; after a battle, its survivors.</summary>
    public List<PlayerInfo> GetPlayerlist() => Battle?.Playerlist ?? [];

    /// <summary>The uuids of all who went into the last city fight.</summary>
    public List<int> GetUsePlayerlist() => UsePlayerlist;

    /// <summary>Starts the stage <see cref="mapid"/>, after the choice of a team if it needs one.</summary>
    public void CheckPlayerCount(bool restart) => stages.Muster(restart);

    /// <summary>The player goes back from the choice of a team.</summary>
    public void TurnBack() => stages.TurnBack();

    /// <summary>Lays the stage <see cref="mapid"/>, as an endless battle if <see cref="gameType"/> says so. A restart is no different.</summary>
    public void LoadingMap(bool restart) => stages.Begin();

    public void OpenClimbTowerFightPlane(TowerFight fight, Action<BattleOutcome> ended) => Start(ClimbTowerFightMap(fight), ended);

    public void OpenAbyssFightFightPlane(AbyssFight fight, Action<BattleOutcome> ended) => Start(AbyssFightMap(fight), ended);

    public void OpenLongBoatFightPlane(LongBoatFight fight, Action<BattleOutcome> ended)
    {
        boatFight = new(LongBoatFightMap(fight), ended);
        Repeat(Clock.FrameLength, AdvanceBoatFight, delay: Clock.FrameLength, realTime: true);
    }

    public void OpenCityFightPlane(CityFight fight, Action<BattleOutcome> ended) => Start(CityFightMap(fight), ended);

    /// <summary>Decides a city fight on the spot, and touches nothing that the player sees.</summary>
    public Wintype OpenSimpleCityFightPlane(CityFight fight) => new InstantFight(SimpleCityFightMap(fight)).SimpleFight();

    /// <summary>The player gives up.</summary>
    public void QuitBattle()
    {
        if (runner != null)
            HandOn(gaveUp: true);
    }

    /// <summary>Ends the battle under way, if there is one, and tells nobody.</summary>
    public void DropBattle()
    {
        (finish, QuickFight) = (true, false);
        if (runner == null)
            return;
        if (Battle!.Loop.Result == null)
            Battle.Loop.End(Wintype.Lose);
        (runner, handOn) = (null, null);
        Cancel(AdvanceBattle);
        if (Battle.IsQuick)
            return;
        BattleView?.Close();
        World.Clock.Speed = 1;
        UpdateMusic();
    }

    /// <summary>Starts a battle of any type, in place of one that still runs.</summary>
    /// <exception cref="InvalidDataException">The tables don't describe a field that can be played.</exception>
    public void OpenBattle(BattleMode mode, Action<BattleOutcome> ended) => Start(SetUp(mode), ended);

    // The fields of the modes, with both teams on them.
    Battle ClimbTowerFightMap(TowerFight fight) => SetUp(fight);
    Battle AbyssFightMap(AbyssFight fight) => SetUp(fight);
    Battle LongBoatFightMap(LongBoatFight fight) => fight.SetUp(gamedata, new Leader(Holdings, keepsHeroes: false));
    Battle SimpleCityFightMap(CityFight fight) => CityFightMap(fight);

    Battle CityFightMap(CityFight fight)
    {
        UsePlayerlist = [.. fight.Team.Select(hero => hero.uuid)];
        return SetUp(fight);
    }

    Battle SetUp(BattleMode mode)
    {
        var isQuick = QuickFight;
        DropBattle();
        gameType = mode.Type;
        turn = 1;
        mapexp = 0;
        levelBefore = Role.level;
        Battle = mode.SetUp(gamedata, new Leader(Holdings, AddMapExp));
        Battle.IsQuick = isQuick;
        return Battle;
    }

    void Start(Battle battle, Action<BattleOutcome> ended)
    {
        (finish, QuickFight) = (false, battle.IsQuick);
        (runner, handOn) = (new(battle, battle.IsQuick ? null : BattleView), ended);
        Repeat(Clock.FrameLength, AdvanceBattle, delay: Clock.FrameLength, realTime: true);
        if (battle.IsQuick)
            return;
        ShowScreen(Screen.Battle);
        World.Clock.Speed = HalvexGameSettingInfo.speed;
        BattleView?.Open(battle);
        UpdateMusic();
    }

    void AdvanceBattle()
    {
        runner!.Advance();
        turn = Battle!.Loop.turn;
        if (runner != null && Battle.Loop.Result != null)
            HandOn(gaveUp: false);
    }

    void AdvanceBoatFight()
    {
        if (!boatFight!.Advance())
            return;
        boatFight = null;
        Cancel(AdvanceBoatFight);
    }

    void HandOn(bool gaveUp)
    {
        var (battle, ended) = (Battle!, handOn!);
        DropBattle();
        if (!battle.IsQuick && battle.Mode.EndsInMenu)
            ShowScreen(Screen.Menu);
        ended(new(battle, battle.Loop.Result!.Value, gaveUp));
    }
}
