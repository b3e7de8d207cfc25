using GameType = Halvex.HalvexManager.GameType;

namespace Halvex;

/// <summary>The fight in which a unit stands, as far as its rules look. Left as it is made, it is a normal fight without teams.</summary>
public sealed partial class Battle(HalvexData tables, ILeader leader)
{
    public HalvexData Tables => tables;
    public ILeader Leader => leader;

    public GameType Type { get; init; }

    /// <summary>From 0.</summary>
    public int Difficulty { get; init; }

    /// <summary>What the difficulty adds to the defence of every enemy.</summary>
    public int EnemyDefence { get; init; }

    /// <summary>The enemies' bonus in the tower, the abyss and the boat race; in a city fight it depends on the city's level.</summary>
    public Func<int, MapEnemyAddInfo> ModeBonus { get; set; } = _ => default;

    public AbyssInfo Abyss { get; set; }

    /// <summary>The wounded of earlier city fights, and the seconds from no life to full life.</summary>
    public IReadOnlyList<CityRecoverInfo> Wounded { get; set; } = [];
    public int RecoverSeconds { get; set; } = 120;

    public List<PlayerInfo> Playerlist { get; } = [];
    public List<PlayerInfo> EnemyList { get; } = [];
    public List<PlayerInfo> FriendList { get; } = [];

    /// <summary>The player's living unit of that hero. Friends are never found.</summary>
    public PlayerInfo? GetPlayerInfo(int heroid) => Living(Playerlist, heroid);

    public PlayerInfo? GetEnemyInfo(int heroid) => Living(EnemyList, heroid);

    public IReadOnlyList<PlayerInfo> TeamOf(PlayerType side) =>
        side switch { PlayerType.Player => Playerlist, PlayerType.Enemy => EnemyList, _ => [] };

    public IReadOnlyList<PlayerInfo> TeamAgainst(PlayerType side) =>
        side switch { PlayerType.Player => EnemyList, PlayerType.Enemy => Playerlist, _ => [] };

    /// <summary>Null in the fights that have no bonus of their own.</summary>
    public MapEnemyAddInfo? BonusFor(int cityLevel) => Type switch
    {
        GameType.Normal => tables.getMapEnemyAddInfo(Difficulty + 1),
        GameType.EndLess or GameType.ArenaFight => null,
        _ => ModeBonus(cityLevel),
    };

    /// <summary>The percentage of his life with which a hero of the player begins.</summary>
    public int HealthOf(int uuid)
    {
        var wound = Wounded.FirstOrDefault(hero => hero.herouuid == uuid);
        if (Type != GameType.CityFight || wound.herouuid == 0)
            return 100;
        var rested = Math.Clamp(leader.Now - wound.recovertime, 0, RecoverSeconds);
        return Math.Min(100, wound.recovervalue + Percent.Up(rested * 100f / RecoverSeconds));
    }

    static PlayerInfo? Living(List<PlayerInfo> team, int heroid) =>
        heroid == 0 ? null : team.FindLast(unit => unit.PlayerId == heroid && unit.PlayerHP > 0);
}
