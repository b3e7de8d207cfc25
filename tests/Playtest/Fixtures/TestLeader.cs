namespace Halvex.Tests;

/// <summary>A player who backs every hero with the same things.</summary>
public sealed class TestLeader : ILeader
{
    public HeroBacking Backing = new();
    public int Experience;

    public long Now => 1000;
    public bool HasDoubleExperience { get; init; }

    public void AddExp(int exp) => Experience += exp;

    public HeroBacking BackingOf(int uuid, int citySlot) => Backing;
}
