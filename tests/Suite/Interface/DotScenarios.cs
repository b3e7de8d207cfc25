namespace Halvex.Tests;

public sealed class DotScenarios
{
    [Theory]
    [InlineData("shop_btn", typeof(Spending))]
    [InlineData("bag_btn", typeof(GearRounds))]
    [InlineData("hero_btn", typeof(HeroRounds))]
    [InlineData("worldmap_btn", typeof(MapRounds))]
    [InlineData("climbtower_btn", typeof(TowerRounds))]
    [InlineData("abyss_btn", typeof(TowerRounds))]
    public void A_dot_leads_to_what_waits_and_goes_out_when_it_is_done(string door, Type rounds)
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        game.MusterForTower(level: 20, cleared: 52);
        game.Calendar.Advance(TimeSpan.FromHours(2));
        Assert.True(game.IsCalledTo(door));

        ((ICareerStep)Activator.CreateInstance(rounds)!).Take(game);

        Assert.False(game.IsCalledTo(door));
    }

    [Fact]
    public void The_tower_calls_again_after_two_hours_and_a_closed_door_never()
    {
        using var game = new Playtest();
        game.EnterMenu();
        Assert.False(game.IsCalledTo("climbtower_btn"));
        game.ReachLevel(5);
        Assert.True(game.IsCalledTo("climbtower_btn"));

        game.Tower.Progress.SetFloor(1);
        Assert.False(game.IsCalledTo("climbtower_btn"));
        game.Calendar.Advance(TimeSpan.FromHours(2));
        Assert.True(game.IsCalledTo("climbtower_btn"));
    }
}
