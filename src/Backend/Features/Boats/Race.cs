using Halvex.Net;

namespace Halvex.Backend;

enum RaceState { Wait, Move, Finish }

/// <summary>The uses of an item are numbered by its id.</summary>
enum DeedKind { Join, Cheer, Battle, Fall, Run, Arrow = 20091, Whip = 20092, Fire = 20093, Shield = 20094 }

/// <summary>Something done to a boat: by a player, or with account 0 by the villagers who row in it.</summary>
sealed record Deed(int Account, DeedKind Kind, int Group, int Amount = 0)
{
    public bool IsThrow => Kind is DeedKind.Arrow or DeedKind.Fire;
}

/// <summary>One long-boat race: boarding, rowing, the result. The same number and the same deeds give the same race.</summary>
sealed class Race
{
    const int PlayersPeace = 40, MostDeedsASecond = 5;

    readonly Random chance;
    readonly HashSet<int> cheered = [], fallen = [];
    readonly List<Deed> thisSecond = [];
    int nextThrow, peaceUntil;

    public Race(long number)
    {
        (Number, chance) = (number, new((int)number));
        Boats = [.. Enumerable.Range(1, 4).Select(group => new Boat(group, villagers: chance.Next(20, 46), cheers: chance.Next(5, 9)))];
    }

    public long Number { get; }
    public Boat[] Boats { get; }

    /// <summary>Since the starting signal; negative during the boarding.</summary>
    public int Second { get; private set; } = -RaceTimetable.Boarding;

    public RaceState State => Second < 0 ? RaceState.Wait : Boats.All(boat => boat.Arrival != null) ? RaceState.Finish : RaceState.Move;
    public Boat Winner => Boats.MinBy(boat => boat.Arrival)!;

    public Boat? BoatOf(int account) => Boats.FirstOrDefault(boat => boat.Players.Contains(account));

    /// <summary>Times are whole seconds, so a boat that came in just behind another is told a second later.</summary>
    public QNDLL.LongBoatInfo[] Describe()
    {
        var (told, last) = (Array.ConvertAll(Boats, boat => boat.Describe(Math.Max(0, Second))), 0L);
        foreach (var place in Boats.Where(boat => boat.Arrival != null).OrderBy(boat => boat.Arrival).Select(boat => boat.Group - 1))
            told[place] = told[place] with { time = last = Math.Max(told[place].time, last + 1) };
        return told;
    }

    /// <summary>Gives what the villagers threw in the last of these seconds.</summary>
    public Deed? RunTo(int second)
    {
        Deed? thrown = null;
        while (Second < second && State != RaceState.Finish)
        {
            if (State == RaceState.Move)
                Array.ForEach(Boats, boat => boat.Row(Second));
            thisSecond.Clear();
            if (++Second == 0)
                Start();
            thrown = State == RaceState.Move && Second == nextThrow ? VillagersThrow() : null;
        }
        return thrown;
    }

    public bool Allows(Deed deed)
    {
        var earlier = thisSecond.FindAll(other => other.Account == deed.Account);
        if (deed.Group is < 1 or > 4 || State == RaceState.Finish || earlier.Count >= MostDeedsASecond)
            return false;

        var (target, own) = (Boats[deed.Group - 1], BoatOf(deed.Account));
        var isRightBoat = deed.IsThrow ? target != own : own == null || target == own;
        return isRightBoat && deed.Kind switch
        {
            DeedKind.Join => own == null,
            DeedKind.Cheer => !cheered.Contains(deed.Account),
            DeedKind.Run => fallen.Contains(deed.Account),
            DeedKind.Battle or DeedKind.Fall =>
                target.IsBlocked && !fallen.Contains(deed.Account) && earlier.All(other => other.Kind != deed.Kind),
            _ when target.IsUnder(deed.Kind, Second) => false,
            _ => State == RaceState.Move && target.Arrival == null && deed.Amount >= 1 && deed.Amount <= (deed.Kind == DeedKind.Arrow ? Boat.MostArrows : 1),
        };
    }

    public void Apply(Deed deed)
    {
        var boat = Boats[deed.Group - 1];
        thisSecond.Add(deed);

        // The game lets a player who never joined act for the own faction's boat: that is joining, too.
        if (!deed.IsThrow)
            boat.Players.Add(deed.Account);
        switch (deed.Kind)
        {
            case DeedKind.Cheer: cheered.Add(deed.Account); boat.Cheer(); break;
            case DeedKind.Battle: boat.Battle(deed.Amount, Second); break;
            case DeedKind.Fall: fallen.Add(deed.Account); break;
            case DeedKind.Run: fallen.Remove(deed.Account); break;
            case >= DeedKind.Arrow: boat.Take(deed.Kind, deed.Amount, Second); break;
        }
    }

    // A boat without players gets the cheer that its player would have given.
    void Start()
    {
        foreach (var boat in Boats.Where(boat => boat.Players.Count == 0))
            boat.Cheer();
        PlanThrow();
    }

    void PlanThrow() => nextThrow = Second + chance.Next(20, 31);

    // Mostly at the boat in front; players are left in peace for a while after each hit.
    Deed? VillagersThrow()
    {
        PlanThrow();
        var targets = Boats.Where(boat => boat.Arrival == null && (boat.Players.Count == 0 || Second >= peaceUntil))
            .OrderByDescending(boat => boat.Distance).ToList();
        if (targets is [] || Boats.All(boat => boat.Players.Count > 0))
            return null;

        var target = targets[chance.Next(3) > 0 ? 0 : chance.Next(targets.Count)];
        if (target.Players.Count > 0)
            peaceUntil = Second + PlayersPeace;
        var deed = chance.Next(3) > 0 ? new Deed(0, DeedKind.Arrow, target.Group, chance.Next(1, 11)) : new(0, DeedKind.Fire, target.Group, 1);
        Apply(deed);
        return deed;
    }
}
