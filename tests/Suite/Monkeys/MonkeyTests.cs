using Xunit.Abstractions;

namespace Halvex.Tests;

public class MonkeyTests(ITestOutputHelper output)
{
    const int Moves = 2000, MovesOfVisit = 100, FramesToAnswer = 12;

    /// <summary>A beginner and a veteran for every day. For a long hunt: MONKEYS=1-200 dotnet test tests/Suite/Monkeys -c Release</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            var ends = Array.ConvertAll((Environment.GetEnvironmentVariable("MONKEYS") ?? "1-2").Split('-'), int.Parse);
            return [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_breaks_nothing(int seed)
    {
        using var game = new Playtest(seed);
        if (seed % 2 == 0)
            game.BecomeVeteran();
        var monkey = new Monkey(game, seed);
        monkey.Play(Moves);
        TellOf(monkey);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_among_bosses_leads_to_the_wheel_of_their_prizes(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        ResearchMoments.Study(game, levels: 1000);
        game.StartRun(stage: 50);

        var monkey = new Monkey(game, seed);
        for (var move = 0; move < Moves; move++)
        {
            monkey.Play(1);
            if (!game.Manager.Menu.arrowManager.sceneObject.visible)
                monkey.SetOut("fight_btn");
        }
        TellOf(monkey);
        Assert.Contains(typeof(ArrowLotteryManager), monkey.Seen);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_with_a_server_breaks_neither_race_nor_auction(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        game.GoOnline();
        game.MusterForTower(level: 25, cleared: 12);
        game.ReachLevel(25);
        game.Give("20002x20000 20091x25 20092x5 20093x5 20094x5");

        var monkey = new Monkey(game, seed);
        for (var visit = 0; visit < Moves / MovesOfVisit; visit++)
        {
            monkey.SetOut("stage_btn", visit % 2 == 0 ? "longboat_btn" : "bidding_btn");

            // The server takes its own time.
            var told = World.Clock.Frame + FramesToAnswer;
            game.Await(() => World.Clock.Frame >= told);
            for (var move = 0; move < MovesOfVisit; move++)
                monkey.Play(1);
        }
        TellOf(monkey);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_on_the_world_map_loses_no_team_and_doubles_no_group(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMap(heroes: 20, heroLevel: 2 + 8 * (seed % 3));
        game.Manager.admode = 1;
        game.LeaveFinds();
        if (seed % 2 == 0)
            game.Rule(MapSteps.Luoyang, MapSteps.Changan, MapSteps.Chenliu);

        // Whenever it leaves, it is put back.
        var (monkey, map) = (new Monkey(game, seed), game.Conquest);
        for (var move = 0; move < Moves; move++)
        {
            monkey.Play(1);
            if (!game.MapScreen.sceneObject.active)
                game.MapScreen.Show();
            if (move % 10 == 0)
                game.PassOnMap(3);

            Assert.Equal(map.Reports.All.Select(it => it.teamidx).Where(id => id >= 1).Order(), map.Teams.All.Where(it => it.type == 1).Select(it => it.teamidx));
            Assert.All(map.Teams.All, team => Assert.True(team.type == 1 || map.Teams.IsIdleIn(team.teamidx, team.cityid) && (map.Cities.IsOwn(team.cityid) || !map.Commander.HasMainCity)));
            Assert.Distinct(map.Teams.listusetuuid);
            Assert.Distinct(map.Cities.All.SelectMany(city => city.entmyCityInfo).Concat(map.Reports.All.Select(it => it.enemyInfo)).Select(it => it.cityid).Where(id => id != 0));
        }
        TellOf(monkey);
    }

    void TellOf(Monkey monkey) => output.WriteLine($"It saw {string.Join(' ', monkey.Seen.Select(panel => panel.Name))}");
}
