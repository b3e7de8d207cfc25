namespace Halvex.Tests;

/// <summary>The one player who uses every feature.</summary>
public sealed class Career(Playtest game)
{
    readonly ICareerStep[] steps =
        [new DailyRounds(), new Spending(), new HeroRounds(), new GearRounds(), new CampaignCareer(), new MapRounds(), new TowerRounds(), new WheelRounds(), new BoatRounds()];

    /// <summary>From the menu through all features, and back.</summary>
    public void Visit()
    {
        foreach (var step in steps)
            step.Take(game);
    }
}
