namespace Halvex.Tests;

/// <summary>A player who backs every hero with the same things.</summary>
public sealed class TestLeader : ILeader
{
    public HeroBacking Backing = new();
    public int Experience;
    public readonly Dictionary<PlayerInfo, (int Profession, int Experience)> Kept = [];

    public long Now => 1000;
    public bool HasDoubleExperience { get; init; }
    public bool BacksRosterOnly { get; init; }
    public bool PlaysAutomatically { get; set; }

    public void AddExp(int exp) => Experience += exp;

    public void Keep(PlayerInfo hero) => Kept[hero] = (hero.PlayerProfession, hero.PlayerEXP);

    public (int Silver, int Gold) Loot(bool paid) => paid ? (4, 1) : default;

    public HeroBacking BackingOf(int uuid, int citySlot) => BacksRosterOnly && uuid == 0 ? new() : Backing;
}
