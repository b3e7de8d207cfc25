using Halvex.Net;

namespace Halvex.Backend;

/// <summary>One faction's boat: who rows it, what slows or speeds it, and how far it has come. Times are seconds of the race.</summary>
sealed class Boat(int group, int villagers, int cheers)
{
    public const int MostArrows = 10;
    const int Track = 1200, PirateGap = 300, PirateHp = 100, MostCheers = 10, MostRowers = 50, ItemLasts = 10;

    // What a crew takes off a pirate each second. Unless a player has just fought, it is given what his battles would add.
    const int CrewDamage = 2, VillagerDamage = 9, BattleCountsFor = 5;

    // Until when each of those that count at a time slows the boat. Whatever else is shot waits its turn.
    readonly int[] arrowsUntil = new int[MostArrows];
    int whipUntil, fireUntil, shieldUntil, battleUntil, pirateHp, nextPirate = PirateGap;

    public int Group => group;
    public HashSet<int> Players { get; } = [];
    public double Distance { get; private set; }
    public bool IsBlocked => pirateHp > 0;

    /// <summary>With its fraction, to decide a close finish. Null = still under way.</summary>
    public double? Arrival { get; private set; }

    int Rowers => villagers + Players.Count;
    double FreeSpeed => 2.0 * (1 + 0.1 * cheers + 0.01 * (Math.Min(Rowers, MostRowers) / 2));

    // With the pirates that still lie in its way.
    double TimeLeft => (Track - Distance) / FreeSpeed + SecondsFor(pirateHp) + (Track - nextPirate) / PirateGap * SecondsFor(PirateHp);

    /// <summary>Another one of this item would add nothing yet. Arrows add up.</summary>
    public bool IsUnder(DeedKind item, int now) =>
        now < item switch { DeedKind.Whip => whipUntil, DeedKind.Fire => fireUntil, DeedKind.Shield => shieldUntil, _ => 0 };

    public void Cheer() => cheers = Math.Min(cheers + 1, MostCheers);

    public void Battle(int damage, int now)
    {
        HitPirate(damage);
        battleUntil = now + BattleCountsFor;
    }

    public void Take(DeedKind item, int count, int now)
    {
        switch (item)
        {
            case DeedKind.Whip: whipUntil = now + ItemLasts; break;
            case DeedKind.Fire: fireUntil = now + ItemLasts; break;
            case DeedKind.Shield: shieldUntil = now + ItemLasts; break;
            case DeedKind.Arrow: Shoot(count, now); break;
        }
    }

    /// <summary>Rows for the second that begins now.</summary>
    public void Row(int now)
    {
        if (IsBlocked)
            HitPirate(now < battleUntil ? CrewDamage : VillagerDamage);
        else if (Arrival == null)
            Advance(now);
    }

    /// <summary>Its time is what it took, or, while under way, what it would still need undisturbed.</summary>
    public QNDLL.LongBoatInfo Describe(int now) => new(
        idx: group, group, Speed(now), quickcount: cheers, playercount: Rowers, (int)Distance, type: 0,
        enemyhp: pirateHp, enemyhpmax: PirateHp, time: (long)(Arrival ?? TimeLeft));

    static int SecondsFor(int pirateHp) => (pirateHp + VillagerDamage - 1) / VillagerDamage;

    void Shoot(int count, int now)
    {
        for (; count > 0; count--)
        {
            var next = Array.IndexOf(arrowsUntil, arrowsUntil.Min());
            arrowsUntil[next] = Math.Max(arrowsUntil[next], now) + ItemLasts;
        }
    }

    void HitPirate(int damage) => pirateHp = Math.Max(0, pirateHp - damage);

    void Advance(int now)
    {
        var (speed, left) = (Speed(now), nextPirate - Distance);
        Distance = Math.Min(Distance + speed, nextPirate);
        if (Distance == Track)
            Arrival = now + left / speed;
        else if (Distance == nextPirate)
            (pirateHp, nextPirate) = (PirateHp, nextPirate + PirateGap);
    }

    double Speed(int now)
    {
        var harm = 0.015 * arrowsUntil.Count(until => now < until) + (now < fireUntil ? 0.4 : 0);
        return FreeSpeed * (1 + (now < whipUntil ? 0.2 : 0) - (now < shieldUntil ? 0 : harm));
    }
}
