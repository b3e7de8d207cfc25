namespace Halvex;

/// <summary>What the conquest needs of the rest of the game.</summary>
public interface IConqueror
{
    long Now { get; }
    Chance Chance { get; }

    /// <summary>The last floor that he has cleared.</summary>
    int TowerFloor { get; }

    /// <summary>A grid battle is under way, and the map stands still.</summary>
    bool IsFighting { get; }

    /// <summary>Notices are on, and with them what only they bring.</summary>
    bool TakesNotices { get; }

    bool Holds(Price price);

    /// <summary>Takes all of it or nothing.</summary>
    bool Take(Price price);

    /// <summary>Fights a report out, now or in a later frame. A fight that is dropped tells nobody, and is asked for again.</summary>
    void CreatePlayerCityFight(CityReportInfo report, Action<CityFightResult> ended);
}

/// <summary>How a city fight has ended: who went into it, and with what percentage of their life the survivors stand.</summary>
public sealed record CityFightResult(Wintype Wintype, IReadOnlyList<int> Entered, IReadOnlyList<(int Uuid, int Life)> Survivors);
