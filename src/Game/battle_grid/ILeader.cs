namespace Halvex;

/// <summary>The player, as a combat unit sees him.</summary>
public interface ILeader
{
    /// <summary>Unix seconds.</summary>
    long Now { get; }

    bool HasDoubleExperience { get; }

    /// <summary>He lets his heroes fight by themselves.</summary>
    bool PlaysAutomatically { get; }

    void AddExp(int exp);

    /// <summary>Saves a hero's experience, profession and choice of skills.</summary>
    void Keep(PlayerInfo hero);

    /// <summary>Draws the coins of a fallen unit. Where they aren't <paramref name="paid"/>, the luck is spent all the same.</summary>
    (int Silver, int Gold) Loot(bool paid);

    /// <summary>In a city fight a hero borrows the tower equipment of his <paramref name="citySlot"/>; otherwise that is -1.</summary>
    HeroBacking BackingOf(int uuid, int citySlot);
}

/// <summary>All that the player owns and that strengthens one hero.</summary>
public sealed record HeroBacking
{
    /// <summary>His record in the roster; all zero when he is not in it.</summary>
    public HalvexStruct.PlayerInfo Hero { get; init; }

    public IReadOnlyList<EquipInfo> Worn { get; init; } = [];
    public Predicate<int> OwnsHero { get; init; } = _ => false;
    public int SublimationLevel { get; init; }
    public PlayerPictureScrollAddInfo Album { get; init; }
    public PlayerRecordAddInfo Records { get; init; }
    public PlayerClimbEquipAddInfo TowerMastery { get; init; }
    public PlayerClimbEquipAddInfo TowerSlot { get; init; }
}
