/*
 * Drives whole battles through HalvexManager: the Open methods start tower, city, abyss, boat and
 * instant fights, LoadingMap starts a stage. Apart from the instant fight, they only move on while
 * frames are run, so tests open a fight, run until finish is set, and then look at the screen,
 * speed, music, settings and saved data. Open passes Note as the callback, which gathers each
 * outcome in one list; its length tells whether an outcome came once or not at all. The last test
 * skips the manager and taps at random on a battle it sets up itself.
 */
using GameType = Halvex.HalvexManager.GameType;

namespace Halvex.Tests;

/// <summary>The ways into the grid battle, and what is left when it is over.</summary>
public sealed class BattleEndScenarios : IDisposable
{
    readonly Playtest game = new();
    readonly List<BattleOutcome> outcomes = [];

    /// <summary>
    /// The settings are static and outlive a test, so speed and music are set anew for each case.
    /// UpdateMusic then applies them, before a test remembers which music is playing.
    /// </summary>
    public BattleEndScenarios()
    {
        game.EnterMenu();
        (HalvexGameSettingInfo.speed, HalvexGameSettingInfo.music) = (4, true);
        Game.UpdateMusic();
    }

    HalvexManager Game => game.Manager;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(GameType.ClimbTowerFight, false, false, Screen.Battle)]
    [InlineData(GameType.ClimbTowerFight, false, true, Screen.Battle)]
    [InlineData(GameType.ClimbTowerFight, true, false, Screen.Menu)]
    [InlineData(GameType.CityFight, false, false, Screen.Menu)]
    [InlineData(GameType.CityFight, true, false, Screen.Menu)]
    [InlineData(GameType.AbyssFight, false, false, Screen.Menu)]
    [InlineData(GameType.AbyssFight, false, true, Screen.Menu)]
    public void A_fight_hands_its_outcome_on_once_and_leaves_nothing_behind(GameType type, bool quick, bool quit, Screen after)
    {
        // Automatic play is off for quick fights and city fights, which must come to an end
        // without it. The setting is compared again at the end, as a battle may not change it for
        // good.
        var (music, automatic) = (World.Audio.Music, !quick && type != GameType.CityFight);
        (HalvexGameSettingInfo.auto, Game.QuickFight) = (automatic, quick);

        Open(type);
        game.Frame();
        // A quick fight leaves the menu, its music and the normal speed alone; a shown one takes
        // the screen and the chosen speed of 4.
        Assert.Equal((false, quick ? 1 : 4, quick ? Screen.Menu : Screen.Battle), (Game.finish, (int)World.Clock.Speed, Game.CurrentScreen));
        Assert.Equal(quick, World.Audio.Music == music);
        if (quit)
            Game.QuitBattle();
        game.RunUntil(() => Game.finish, quick ? 2 : 300);
        // The battle is already over, so this must not hand on a second outcome; Single below
        // would throw on two.
        Game.QuitBattle();
        game.Run(3);

        Assert.Equal((quick, quit, !quit), outcomes.Select(outcome => (outcome.Battle.IsQuick, outcome.GaveUp, outcome.IsWon)).Single());
        // Speed is back at 1 although the setting still says 4, and the quick flag is cleared so
        // that it does not reach the next fight.
        Assert.Equal((false, 1, music, after), (Game.QuickFight, (int)World.Clock.Speed, World.Audio.Music, Game.CurrentScreen));
        Assert.Equal(automatic, HalvexGameSettingInfo.auto);
    }

    [Fact]
    public void A_dropped_fight_tells_nobody()
    {
        Game.QuickFight = true;
        Open(GameType.AbyssFight);
        game.Frame();

        // Unlike QuitBattle, which hands on an outcome marked as given up, this ends the fight
        // without calling back.
        Game.DropBattle();
        game.Run(3);

        Assert.Equal((0, true, false), (outcomes.Count, Game.finish, Game.QuickFight));
    }

    [Fact]
    public void A_boat_fight_runs_beside_the_players_own_and_leaves_his_heroes_alone()
    {
        var (team, damage) = (Game.playermanager.GetPlayerList(), 0L);
        // The damage starts at 0, so a positive number later shows that the callback has run.
        Game.OpenLongBoatFightPlane(new(team, default), outcome => damage = outcome.Damage);
        Open(GameType.AbyssFight);
        Assert.Equal((true, true), (Game.IsFightingPirate, Game.IsBattleShown));

        game.RunUntil(() => !Game.IsFightingPirate, 10);
        // The boat fight is over while the abyss fight is still on the screen, so neither ends the
        // other.
        Assert.True(damage > 0 && Game.IsBattleShown);
        Assert.Equal(team.Select(hero => hero.proexp), Game.playermanager.GetPlayerList().Select(hero => hero.proexp));
    }

    [Fact]
    public void An_instant_fight_names_who_went_in_and_who_is_left()
    {
        var team = Game.playermanager.GetPlayerList();

        // The result is returned at once, with no frame run in between.
        var result = Game.OpenSimpleCityFightPlane(new(PlayerCityReportType.PlayerFight, team, game.Band(1)));

        Assert.Equal((Wintype.Win, true, Screen.Menu), (result, Game.finish, Game.CurrentScreen));
        Assert.Equal(team.Select(hero => hero.uuid), Game.GetUsePlayerlist());
        Assert.Equal(Game.GetUsePlayerlist(), Game.GetPlayerlist().Select(hero => hero.UUID));
        // Fallen enemies stay in this list with no life, so that a report can still name them.
        Assert.All(Game.GetEnemyList(), enemy => Assert.Equal(0, enemy.PlayerHP));
    }

    /// <summary>
    /// Plays one fight three times, quickly, at speed 4 and at speed 2 with close-ups, and boils
    /// each end down to a line with the turn, the damage and every unit's tile, life and anger. If
    /// the display drew from the same chance as the rules, the lines would differ.
    /// </summary>
    [Fact]
    public void The_same_seed_gives_the_same_fight_however_it_is_shown()
    {
        (int Speed, bool CloseUp, bool Quick)[] ways = [(4, false, true), (4, false, false), (2, true, false)];
        HalvexGameSettingInfo.auto = true;

        var ends = ways.Select(way =>
        {
            (HalvexGameSettingInfo.speed, HalvexGameSettingInfo.fight, Game.QuickFight) = way;
            // Seeded anew before each fight, since the one before has used up numbers.
            Chance.Seed(7);
            Game.OpenClimbTowerFightPlane(new(1, game.Band(4, level: 20, rank: 3), game.Band(4, level: 20, rank: 3, skip: 4), default), outcomes.Add);
            game.RunUntil(() => Game.finish, 600);
            var units = Game.Battle!.Units.Select(unit => $"{unit.PlayerFloorManager}:{unit.PlayerHP}:{unit.PlayerAngry}");
            return $"{Game.turn} {Game.EnmeyDefDamage} {string.Join(' ', units)}";
        });

        // Select is lazy; ToList is what plays the three fights, each of them once.
        Assert.Single(ends.ToList().Distinct());
    }

    [Fact]
    public void A_stage_that_is_given_up_leaves_the_heroes_their_experience_and_opens_nothing()
    {
        StartStage();
        // The stage is left only after some hero has gained experience, or there would be nothing
        // to keep.
        game.RunUntil(() => Game.GetPlayerlist().Exists(hero => hero.PlayerEXP > 0), 60);
        var (heroes, silver, open) = (Game.GetPlayerlist().ToList(), Game.Role.silver, game.Saved.GetString("hardlist"));

        Game.QuitBattle();
        game.Run(3);

        Assert.Equal((true, Screen.Title, silver, open), (Game.finish, Game.CurrentScreen, Game.Role.silver, game.Saved.GetString("hardlist")));
        // A new start reads the heroes from what was saved, so experience held only by the battle
        // would be missing here.
        game.StartAgain();
        Assert.All(heroes, hero => Assert.Equal(hero.PlayerEXP, Game.playermanager.GetPlayerInfo(hero.UUID).proexp));
    }

    [Theory]
    [InlineData(1, 4, 3)]     // cut to the stage's three places
    [InlineData(1, 2, 2)]
    [InlineData(19, 2, 5)]    // there is room for all five, whatever was chosen last time
    public void Who_goes_into_a_stage(int stage, int chosen, int expected)
    {
        // The choice counts only where places are short: stage 1 has three, so four are cut to
        // three and two stay two.
        Game.selectplayermanager.listselectuuid.AddRange(Game.playermanager.GetPlayerUUIDList().Take(chosen));
        (Game.mapid, Game.hardtype) = (stage, 1);

        Game.LoadingMap(restart: true);

        Assert.Equal((expected, 1), (Game.GetPlayerlist().Count, Game.Battle!.Difficulty));
    }

    [Theory]
    [InlineData(GameType.Normal)]
    [InlineData(GameType.EndLess)]
    public void A_stage_without_enemies_sends_the_player_back_with_a_word(GameType type)
    {
        Game.gameType = type;
        Game.gamedata.mapenemylist.Remove(1);
        // Announced beforehand, because the error is logged while the stage is loading.
        game.ExpectError("Stage 1");

        StartStage();
        game.Run(1);

        Assert.Equal((true, Screen.Title, true), (Game.finish, Game.CurrentScreen, game.Sees("地图有误")));
        // Both kinds end on the title screen, but only the endless one shows its own panel there
        // again.
        Assert.Equal(type == GameType.EndLess, Game.loadingManager.halvexEndLessManager.sceneObject.visible);
        Assert.Single(game.Logged, line => line.Contains("Stage 1"));
    }

    // Whatever he taps and whenever, the battle neither throws nor stands still.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_restless_hand_cannot_stall_a_stage(int seed)
    {
        // The hand has its own seeded chance, so a failing case can be replayed tap by tap without
        // disturbing the battle's numbers.
        var (battle, hand) = (LineUps.SetUp(stage: 9 * seed, difficulty: 2, seed), new Chance(seed));
        var (control, leader) = (battle.Control, (TestLeader)battle.Leader);
        // Each entry looks at the battle when it is called. The first tile is always added to the
        // lit ones, so there is something to pick even when no tile is lit. TakeStep stands twice,
        // which gives the battle itself more chances to move on.
        Action[] moves =
        [
            () => control.OnClickPlayer(hand.OneOf(battle.Playerlist).PlayerFloorManager),
            () => control.OnClickPlayer(hand.OneOf([.. battle.Board.Tiles.Where(tile => tile.Light != TileLight.None), battle.Board.Tiles[0]])),
            () => control.LookMovePath(), () => control.Attack(), () => control.SelectSkill(hand.Range(0, 3)), control.Decline,
            () => battle.Points.BuyRecovery(), () => battle.Promotions.SelectPro(hand.Range(1, 60)),
            () => leader.PlaysAutomatically = hand.Range(0, 20) == 0, battle.Loop.TakeStep, battle.Loop.TakeStep,
        ];

        // Stops once no hero is left, because a tap on a hero needs one to pick.
        for (var i = 0; i < 200_000 && battle.Playerlist.Count > 0 && battle.Loop.Result == null; i++)
        {
            hand.OneOf(moves)();
            // After each move every unit stands on just one tile; one lost, doubled or left
            // without life shows up at once.
            Assert.Equal(battle.Units.Count(), battle.Board.Tiles.Count(tile => tile.playerinfo?.PlayerHP > 0));
        }

        // Whatever state the taps left behind, the battle must still be able to reach a result,
        // with no limit on turns.
        Assert.NotNull(battle.Fought(lastTurn: int.MaxValue).Loop.Result);
    }

    void StartStage()
    {
        (Game.mapid, Game.hardtype, HalvexGameSettingInfo.auto) = (1, 0, true);
        Game.LoadingMap(restart: false);
    }

    void Open(GameType type)
    {
        // Three strong heroes against two enemies, so that a fight which is not given up is won.
        var (team, enemies) = (game.Band(3, level: 60, rank: 3), game.Band(2, skip: 5));
        var abyss = Game.gamedata.getAbyssInfo(1) with { turn = 2 };
        switch (type)
        {
            case GameType.ClimbTowerFight: Game.OpenClimbTowerFightPlane(new(1, team, enemies, default), Note); break;
            case GameType.CityFight: Game.OpenCityFightPlane(new(PlayerCityReportType.PlayerFight, team, enemies), Note); break;
            default: Game.OpenAbyssFightFightPlane(new(abyss, team, enemies, default), Note); break;
        }

        void Note(BattleOutcome outcome)
        {
            // When the outcome arrives, the battle must already count as finished and the quick
            // flag be cleared, so that the receiver may open the next fight.
            Assert.Equal((true, false), (Game.finish, Game.QuickFight));
            outcomes.Add(outcome);
        }
    }
}
