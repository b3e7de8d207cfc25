/*
 * Lets random players loose on the game, each with a seed that makes up its preparations and its
 * moves. Five kinds of play cover the menus, the campaign, the boss runs, the races and auctions
 * of the server, and the world map; each builds its own Playtest, brings it to a fitting state and
 * sends the monkey back whenever it strays. TellOf adds the panels that a monkey saw to the static
 * Seen. The last test, run in a long hunt, repeats the plays with further seeds until no panel is
 * left unseen.
 */
using Halvex.Net;

namespace Halvex.Tests;

public class MonkeyTests(ITestOutputHelper output)
{
    /// <summary>
    /// 2000 moves at 100 a visit make 20 visits, and 60 turns give each of the five plays 12 seeds.
    /// </summary>
    const int Moves = 2000, MovesOfVisit = 100, FramesToAnswer = 12, MostTurns = 60, SwordRain = 21001;

    /// <summary>Nobody can come upon these in the game.</summary>
    static readonly Type[] Doorless =
    [
        // No button opens them: moments and tests do.
        typeof(HalvexAchievementManager), typeof(HeroSoldierManager), typeof(HeroSoldierCardManager), typeof(StageActivityManager), typeof(ShopAdPlane),

        // No list has such cells.
        typeof(PlayerSelectPrefab), typeof(UC_ScrollItem),

        // The workshop's.
        typeof(CityLinePrefabManager),
    ];

    /// <summary>The kinds of panel that any monkey of this run has seen.</summary>
    static readonly HashSet<Type> Seen = [];

    /// <summary>
    /// Has to be public and static, because xUnit looks it up by the name given in SkipUnless.
    /// </summary>
    public static bool IsLongHunt => LongHunt != null;

    static string? LongHunt => Environment.GetEnvironmentVariable("MONKEYS");

    /// <summary>A beginner and a veteran for every day. For a long hunt: MONKEYS=1-200 dotnet test tests/Suite/Monkeys -c Release</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            // "1-200" gives the ends 1 and 200 and so 200 seeds. A single number such as "7" is
            // both first and last and gives one seed. The smaller number has to come first.
            var ends = Array.ConvertAll((LongHunt ?? "1-2").Split('-'), int.Parse);
            return [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_breaks_nothing(int seed) => Wander(seed);

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_in_the_campaign_breaks_no_battle(int seed) => FightStages(seed);

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_among_bosses_breaks_no_run(int seed) => FightBosses(seed);

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_with_a_server_breaks_neither_race_nor_auction(int seed) => RaceAndBid(seed);

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_on_the_world_map_loses_no_team_and_doubles_no_group(int seed) => Conquer(seed);

    /// <summary>What the tests above have not come upon, further monkeys look for. That can take minutes.</summary>
    [Fact(Skip = "Only a long hunt has the time.", SkipUnless = nameof(IsLongHunt))]
    public void Between_them_they_see_every_panel_that_has_a_door()
    {
        // Found by reflection, so a new kind of panel is demanded here as soon as it exists,
        // unless it is entered in Doorless.
        var panels = typeof(ManagerBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ManagerBase)) && !type.IsAbstract).Except(Doorless).ToList();
        Action<int>[] plays = [Wander, FightStages, FightBosses, RaceAndBid, Conquer];
        // The query is evaluated anew on each turn and so takes in what the last monkey added to
        // Seen. If nothing is missing at the start, no play is run.
        for (var turn = 0; panels.Except(Seen).Any(); turn++)
        {
            // Checked before the play, so the failure names the panels still missing after 60
            // turns.
            Assert.True(turn < MostTurns, $"Nobody has found {string.Join(", ", panels.Except(Seen).Select(panel => panel.Name))}.");
            // All five plays share a seed before it grows, starting at 3 because 1 and 2 belong to
            // the daily tests. Turn 7, for example, is FightBosses with seed 4.
            plays[turn % plays.Length](3 + turn / plays.Length);
        }
    }

    void Wander(int seed)
    {
        // He has found some boxes from which he may choose.
        using var game = new Playtest(seed, Setups.SavedGame([("itemlist", new PlayerItemInfoList { list = [new(20120, 9)] })]));
        // Odd seeds stay beginners and even ones become veterans. Every fourth seed also gets its
        // leader reborn, so the daily 1 and 2 don't reach that.
        if (seed % 2 == 0)
        {
            game.BecomeVeteran();
            game.Manager.Role.lotteryHero = 1000;   // a great hero is long overdue
            game.Manager.Role.Save();
            if (seed % 4 == 0)
            {
                // By chance, hardly a hero would ever be reborn.
                game.ShapeLeader(hero => hero with { star = Breakthrough.TopStar });
                game.OpenLeader();
                game.Click("reborn_btn", nth: 1);
                game.Click("confirm_btn");
            }
        }
        var monkey = new Monkey(game, seed);
        monkey.Play(Moves);
        TellOf(monkey);
    }

    void FightStages(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        game.Manager.Role.AddPower(10_000);

        // One more blow, and his heroes may choose a profession.
        game.Manager.playermanager.GetPlayerList().ForEach(hero => game.Shape(hero.InfoId, it => it with { proexp = 29 }));

        var monkey = new Monkey(game, seed);
        for (var move = 0; move < Moves; move++)
        {
            // Asked before every single move, since any move may end the battle or leave it. The
            // monkey is then sent out to the first stage again, and the first pass starts the
            // first battle the same way.
            if (!game.Manager.IsReady || !game.Manager.IsBattleShown)
            {
                monkey.SetOut();
                // The setting is static and outlives a battle and even a game, so it is put back
                // before each fight.
                HalvexGameSettingInfo.auto = false;
                game.OpenPicker();
                game.StartStage(1);
                game.MarchOut();
            }
            monkey.Play(1);
        }
        TellOf(monkey);
    }

    void FightBosses(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        // The run starts deep, at stage 50, which a team without this research would hardly
        // survive.
        ResearchMoments.Study(game, levels: 1000);
        game.EquipTalents(CardRules.SpellCard, SwordRain);
        game.StartRun(stage: 50);

        var monkey = new Monkey(game, seed);
        for (var move = 0; move < Moves; move++)
        {
            monkey.Play(1);
            // Once the arrows are gone from view the monkey has left the fight and is sent back
            // for its next move.
            if (!game.Manager.Menu.arrowManager.sceneObject.visible)
                monkey.SetOut("fight_btn");
        }
        TellOf(monkey);
    }

    void RaceAndBid(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        game.GoOnline();
        game.MusterForTower(level: 25, cleared: 12);
        game.ReachLevel(25);
        // Each entry is an item id and a count, so 20002x20000 gives 20000 of item 20002.
        game.Give("20002x20000 20091x25 20092x5 20093x5 20094x5");

        var monkey = new Monkey(game, seed);
        for (var visit = 0; visit < Moves / MovesOfVisit; visit++)
        {
            // The boats have just put off.
            game.Wait(RaceTimetable.Every - RaceTimetable.SecondAt(game.Calendar.GetUtcNow().ToUnixTimeSeconds()));
            // Even visits go to the boats and odd ones to the auction, ten of each.
            monkey.SetOut("stage_btn", visit % 2 == 0 ? "longboat_btn" : "bidding_btn");

            // The server takes its own time.
            var told = World.Clock.Frame + FramesToAnswer;
            game.Await(() => World.Clock.Frame >= told);
            for (var move = 0; move < MovesOfVisit; move++)
                monkey.Play(1);
        }
        TellOf(monkey);
    }

    void Conquer(int seed)
    {
        using var game = new Playtest(seed);
        // The remainder spreads the strength: seed 1 gives level 10, seed 2 level 18 and seed 3
        // level 2.
        game.EnterMap(heroes: 20, heroLevel: 2 + 8 * (seed % 3));
        game.Manager.admode = 1;
        game.LeaveFinds();
        // Even seeds already hold three cities. Odd ones begin with a single team formed at
        // Chenliu and have to conquer their first.
        if (seed % 2 == 0)
        {
            game.Rule(MapSteps.Luoyang, MapSteps.Changan, MapSteps.Chenliu);
        }
        else
        {
            game.TapCity(MapSteps.Chenliu);
            game.Click("look_btn");
            game.FormTeam();
        }

        // Whenever it comes home, it is sent back.
        var monkey = new Monkey(game, seed);
        for (var move = 0; move < Moves; move++)
        {
            monkey.Play(1);
            if (!game.MapScreen.sceneObject.visible)
                monkey.SetOut("stage_btn", "worldmap_btn");
            // Map time moves on by 3 at every tenth move, so marches end and battles come while
            // the monkey plays.
            if (move % 10 == 0)
                game.PassOnMap(3);

            var map = game.Conquest;
            // Each team on the march has exactly one report and each report its team. The reports
            // are sorted but the teams are not, so this also demands that the teams are kept in
            // ascending order.
            Assert.Equal(map.Reports.All.Select(it => it.teamidx).Where(id => id >= 1).Order(), map.Teams.All.Where(it => it.type == 1).Select(it => it.teamidx));
            // A team that isn't marching must stand idle in the city it names, and that city must
            // be the player's own unless he has no main city.
            Assert.All(map.Teams.All, team => Assert.True(team.type == 1 || map.Teams.IsIdleIn(team.teamidx, team.cityid) && (map.Cities.IsOwn(team.cityid) || !map.Commander.HasMainCity)));
            Assert.Distinct(map.Teams.listusetuuid);
            // Enemy groups in cities and those in reports are taken together, so a group that
            // marched off without leaving its city would show up twice. Zero marks no group and is
            // left out.
            Assert.Distinct(map.Cities.All.SelectMany(city => city.entmyCityInfo).Concat(map.Reports.All.Select(it => it.enemyInfo)).Select(it => it.cityid).Where(id => id != 0));
        }
        TellOf(monkey);
    }

    /// <summary>
    /// Called after the last move, so a play that fails on the way adds nothing to Seen.
    /// </summary>
    void TellOf(Monkey monkey)
    {
        Seen.UnionWith(monkey.Seen);
        output.WriteLine($"It saw {string.Join(' ', monkey.Seen.Select(panel => panel.Name))}");
    }
}
