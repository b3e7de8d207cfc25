namespace Halvex;

// The battle on its board: who stands there, who runs it, and what it has to tell.
public sealed partial class Battle
{
    readonly List<ShowHpInfo> maphplist = [];

    /// <summary>What kind of fight it is. A unit that stands alone has none.</summary>
    public BattleMode Mode { get; init; }

    /// <summary>It is not shown.</summary>
    public bool IsQuick { get; set; }

    public Board Board
    {
        get;
        init => halvexpathmanager.SetPath(field = value);
    } = Board.None;

    public HalvexPathManager halvexpathmanager { get; } = new();
    public TargetSearch Search => field ??= new(this);
    public SkillShapes Shapes => field ??= new(this);
    public Marching Marching => field ??= new(this);
    public TurnLoop Loop => field ??= new(this);
    public Referee Referee => field ??= new(this);
    public CastQueue Casts => field ??= new(this);
    public ManualControl Control => field ??= new(this);
    public Promotions Promotions => field ??= new(this);
    public KillPoints Points => field ??= new(this);

    /// <summary>What has happened and is not shown yet.</summary>
    public Queue<BattleReport> Reports { get; } = [];

    /// <summary>The units whose life has changed, and whose links have not yet answered.</summary>
    public List<PlayerInfo> DamageList { get; } = [];

    /// <summary>All that the enemies have taken: the score of the abyss and the boat race.</summary>
    public long EnmeyDefDamage { get; set; }

    /// <summary>The player's heroes fight by themselves.</summary>
    public bool IsAutomatic => IsQuick || Mode.IsAlwaysAutomatic || Leader.PlaysAutomatically;

    public IEnumerable<PlayerInfo> Units => Playerlist.Concat(FriendList).Concat(EnemyList);

    /// <summary>Makes a unit of a record and puts it on a tile. What its stats depend on is given in <paramref name="unit"/> already.</summary>
    public PlayerInfo Place(PlayerInfo unit, HalvexStruct.PlayerInfo record, FloorManager tile)
    {
        unit.UpdateUI(record with { X = tile.PostionX, Y = tile.PostionY });
        ListOf(unit).Add(unit);
        tile.AddPlayerInfo(unit);
        return unit;
    }

    public void PlayerQuit(PlayerInfo unit)
    {
        ListOf(unit).Remove(unit);
        unit.RemovePlayer();
    }

    public void UpdatePlayerAndEnemyFinishInit()
    {
        Playerlist.ForEach(unit => unit.FinishInit());
        EnemyList.ForEach(unit => unit.FinishInit());
    }

    public void UpdateEnemyDistance() => SortByDistance(EnemyList);

    public void UpdateFriendDistance() => SortByDistance(FriendList);

    /// <summary>One of this side has struck, which angers all of it.</summary>
    public void NotifyAtkOrAngryList(PlayerType side) => NotifyDefList(side);

    public void NotifyDefList(PlayerType side)
    {
        foreach (var unit in SideOf(side))
            unit.HeroDef();
    }

    public PlayerInfo? GetPlayerHpMin(PlayerType side) => SideOf(side).MinBy(unit => unit.PlayerHP);

    public void Report(BattleReport report)
    {
        ReportNumbers();
        Reports.Enqueue(report);
    }

    /// <summary>The life of a unit has changed. The number is reported with the others of its cast.</summary>
    public void DamageListAdd(PlayerInfo unit)
    {
        NoteNumber(unit);
        DamageList.Add(unit);
    }

    /// <summary>For the opening, which shows everybody as he is: what happened to him while he was set up has no number.</summary>
    public void ClearMpInfo() => maphplist.Clear();

    /// <summary>Reports the numbers, and lets the links answer them.</summary>
    public void AnswerDamage()
    {
        while (DamageList is [var unit, ..])
        {
            unit.CheckLostLife();
            DamageListRemove(unit);
        }
        ReportNumbers();
    }

    /// <summary>Takes a unit out once. What a hero has learnt so far is saved with it.</summary>
    public void DamageListRemove(PlayerInfo unit)
    {
        DamageList.Remove(unit);
        if (unit.PlayerMoveType == PlayerType.Player)
            Leader.Keep(unit);
    }

    void NoteNumber(PlayerInfo unit) =>
        maphplist.Add(new(unit, unit.PlayerLostHP, Math.Max(0, unit.PlayerHP), unit.PlayerLostHPTecType, unit.PlayerMissHPType));

    // Those that wait, all in one.
    void ReportNumbers()
    {
        if (maphplist.Count > 0)
            Reports.Enqueue(new BattleReport.Hits([.. maphplist]));
        maphplist.Clear();
    }

    IEnumerable<PlayerInfo> SideOf(PlayerType side) => side == PlayerType.Enemy ? EnemyList : Playerlist.Concat(FriendList);

    List<PlayerInfo> ListOf(PlayerInfo unit) =>
        unit.PlayerMoveType switch { PlayerType.Player => Playerlist, PlayerType.Enemy => EnemyList, _ => FriendList };

    static void SortByDistance(List<PlayerInfo> side)
    {
        side.ForEach(unit => unit.GetDistance());
        PlayerInfo[] sorted = [.. side.OrderBy(unit => unit.PlayerDistance)];
        side.Clear();
        side.AddRange(sorted);
    }
}
