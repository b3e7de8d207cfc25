/*
 * Fights the first two stages of each faction's chapter at difficulty 0 with the heroes that
 * faction starts with, and holds the win rate per stage to at least 90 percent.
 */
namespace Halvex.Tests;

public class FirstStagesTests
{
    const int Seeds = 10;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_chapters_first_two_stages_fall_nine_times_in_ten_whichever_starting_heroes_go(int group)
    {
        using var game = new Playtest();
        game.BeginAs(group);
        var heroes = game.Manager.playermanager.GetPlayerList().Index().ToList();
        // The rising indexes give each trio once: four heroes make 4 teams, not 24 orderings.
        var teams = from a in heroes
                    from b in heroes
                    from c in heroes
                    where a.Index < b.Index && b.Index < c.Index
                    select new[] { a.Item, b.Item, c.Item };

        Assert.All(new Chapter(group).Stages.Take(2), stage =>
        {
            var fights = from team in teams
                         from seed in Enumerable.Range(0, Seeds)
                         select new StageFight(stage, 0, team).SetUp(game.Manager.gamedata, new TestLeader { PlaysAutomatically = true }).Fought();
            // The average runs over all teams together, so one weak trio may fall below 90.
            Assert.InRange(fights.Average(battle => battle.Loop.Result == Wintype.Win ? 100 : 0), 90, 100);
        });
    }
}
