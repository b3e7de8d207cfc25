namespace Halvex;

/// <summary>How far the player has climbed, with whom, and what that pays. Granting it is up to the caller, in the same frame.</summary>
public sealed class TowerProgress(HalvexData tables)
{
    public const int FloorsInBlock = 5;

    /// <summary>What a quick reward costs. Any other kind is free.</summary>
    public const int ForGold = 0, ForDiamonds = 1, ForAdvertisements = 2;

    const string Key = "playerclimbtower";
    const int UnitSeconds = 5 * Util.Minute;
    const int DefaultQuickRewards = 6, DefaultQuickRuns = 3, QuickRewardsWithoutAdvertisements = 3;

    // The units that one quick reward pays: two hours. So much calls the player to a claim, too.
    const int quicktime = 24;

    const int QuickFromFloor = 50;

    public PlayerClimbTowerInfo Saved { get; private set; } = new();

    public TowerTeam Team { get; private set; } = new([]);

    public int Cleared => Saved.climbtowerid;

    /// <summary>The floor to fight. Guards, name, condition, bonus and reward all belong to it.</summary>
    public int Next => Cleared + 1;

    /// <summary>What the next floor asks for besides a victory.</summary>
    public string Condition => tables.getClimbTowerLimitInfo(tables.getClimbTowerInfo(Next).limit).desc;

    public bool IsAtTop => tables.getClimbTowerInfo(Next).idx == 0;

    /// <summary>Why the next floor can't be fought.</summary>
    public RtAlertInfo? Refusal => IsAtTop ? RtAlertInfo.ClimbTowerTopLimit : Team.Count == 0 ? RtAlertInfo.EmpeyTeamLimit : null;

    public RtAlertInfo? QuickRunRefusal => Refusal ?? (CheckFight() ? null : RtAlertInfo.AutoFightLimit);

    /// <summary>The row by which time is paid.</summary>
    public ClimbTowerRewardInfo Rates => RowOf(Cleared);

    /// <summary>What counts of the time since the last claim.</summary>
    public long IdleSeconds => Math.Clamp(Util.GetTimeStampSecond() - Saved.time, 0, Util.Day);

    public List<PlayerItemInfo> Gathered => IdleSeconds < UnitSeconds ? [] : tables.GetClimbTimeReward(Rates, (int)IdleSeconds / UnitSeconds);

    /// <summary>The first floor is still to be won, or there is something to take that costs nothing.</summary>
    public bool Calls => Cleared == 0 || IsHarvestRipe || IsQuickRewardFree;

    /// <summary>As much has gathered as a quick reward brings.</summary>
    public bool IsHarvestRipe => IdleSeconds >= quicktime * UnitSeconds;

    public bool HasQuickRewards => Cleared >= QuickFromFloor;

    public bool IsQuickRewardFree => HasQuickRewards && CheckClimbQuickReward(hasAdvertisements: true) && QuickPrice.Amount == 0;

    /// <summary>The terms of the day's next quick reward.</summary>
    public ClimbTowerQuickRewardInfo QuickOffer => tables.getClimbTowerQuickRewardInfo(Saved.quickcount);

    /// <summary>In money: 0 for what is free, or takes advertisements.</summary>
    public Price QuickPrice => QuickOffer.pricetype switch
    {
        ForGold => Price.Gold(QuickOffer.count),
        ForDiamonds => Price.Diamonds(QuickOffer.count),
        _ => Price.Gold(0),
    };

    public static bool EndsBlock(int floor) => floor % FloorsInBlock == 0;

    /// <summary>What the enemies of a floor get on top of their stats; also those of the abyss, the boats and the garrisons.</summary>
    public static MapEnemyAddInfo UpdateMapEnemyAddInfo(HalvexData tables, int floor)
    {
        var (steps, caps) = (tables.getClimbTowerEnemyAddInfo(1), tables.getClimbTowerEnemyAddInfo(2));
        return new()
        {
            addhp = Grown(row => row.addhp),
            addatk = Grown(row => row.addatk),
            addint = Grown(row => row.addint),
            adddef = Grown(row => row.adddef),
            addres = Grown(row => row.addres),
            addtechnique = Grown(row => row.addtechnique),
            deftechnique = Grown(row => row.deftechnique),
            techniquedamage = Grown(row => row.techniquedamage),
            damageadd = Grown(row => row.damageadd),
            damageremit = Grown(row => row.damageremit),
            ignoredef = Grown(row => row.ignoredef),
            hit = Grown(row => row.hit),
            miss = Grown(row => row.miss),
            reborn = Grown(row => row.reborn),
        };

        int Grown(Func<ClimbTowerEnemyAddInfo, float> stat) =>
            (int)MathF.Ceiling(stat(caps) == 0 ? stat(steps) * floor : Math.Min(stat(caps), stat(steps) * floor));
    }

    /// <summary>The quick counters turn only here. Advertisements watched towards a reward outlive the day.</summary>
    public void Load(Func<int, bool> ownsHero)
    {
        Saved = World.Preferences.GetDocument<PlayerClimbTowerInfo>(Key) ?? new() { time = Util.GetTimeStampSecond() };
        Saved.climbtowerid = Math.Clamp(Cleared, 0, int.MaxValue - 1);
        if (Util.TurnDay(ref Saved.quicktime))
            Saved.quickcount = Saved.quickfightcount = 0;

        var limits = tables.getClimbTowerQuickRewardInfo(0);
        Saved.quickmax = limits.max != 0 ? limits.max : DefaultQuickRewards;
        Saved.quickfightmax = limits.fightmax != 0 ? limits.fightmax : DefaultQuickRuns;
        Team = new(Saved.list.Where(place => ownsHero(place.herouuid)));
        Save();
    }

    /// <summary>An empty team is not taken: the old one stays.</summary>
    public void SetTeam(TowerTeam team)
    {
        if (team.Count > 0)
            Team = new(team.Places);
        Save();
    }

    public void SetFloor(int cleared)
    {
        Saved.climbtowerid = cleared;
        Save();
    }

    public ClimbTowerRewardInfo RowOf(int floor) => tables.getClimbTowerRewardInfo(floor / FloorsInBlock);

    /// <summary>What a victory pays. The last floor of a block pays something on top.</summary>
    public List<PlayerItemInfo> RewardOf(int floor) => tables.PlayerItemListChange(
        [.. tables.GetClimbFinishReward(RowOf(floor), finish: false), .. EndsBlock(floor) ? tables.GetClimbBlockReward(RowOf(floor)) : []]);

    /// <summary>Takes what has gathered. A unit that has begun runs on; what lies beyond a day is lost.</summary>
    public List<PlayerItemInfo> ClaimGathered()
    {
        var gathered = Gathered;
        Saved.time += Math.Max(0, Util.GetTimeStampSecond() - Saved.time) / UnitSeconds * UnitSeconds;
        Save();
        return gathered;
    }

    public void RestartIdleTime()
    {
        Saved.time = Util.GetTimeStampSecond();
        Save();
    }

    public bool CheckClimbQuickReward(bool hasAdvertisements) =>
        Saved.quickcount < Saved.quickmax && (hasAdvertisements || Saved.quickcount < QuickRewardsWithoutAdvertisements);

    /// <summary>Unlike a claim, it rounds the rare sand up.</summary>
    public List<PlayerItemInfo> TakeQuickReward()
    {
        Saved.quickcount++;
        Save();
        return tables.GetClimbTimeReward(Rates, quicktime, MathF.Ceiling);
    }

    /// <summary>True when it is the last that the quick reward asks for.</summary>
    public bool CountAdvertisement()
    {
        var isPaid = Saved.quickadcount + 1 >= QuickOffer.count;
        Saved.quickadcount = isPaid ? 0 : Saved.quickadcount + 1;
        Save();
        return isPaid;
    }

    /// <summary>Whether a quick run is left today.</summary>
    public bool CheckFight() => Saved.quickfightcount < Saved.quickfightmax;

    public void CountQuickRun()
    {
        Saved.quickfightcount++;
        Save();
    }

    public void Save()
    {
        Saved.list = Team.Places;
        World.Preferences.SetDocument(Key, Saved);
    }
}
