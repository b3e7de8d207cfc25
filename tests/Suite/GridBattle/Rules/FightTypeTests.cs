/*
 * Sets up fights of several modes, plays most of them to an end by machine, and checks the result,
 * the turn it fell on and the state that is left. A test builds a mode from teams that name only
 * professions. SetUp then seeds the chance, joins the shared rows with the test's own and gives
 * the mode a leader who plays automatically. Fought runs the battle, and the assertions read its
 * loop, units and points. Posts run out the clock, while giants show a quick kill. The last three
 * tests use the shipped data instead of the small tables.
 */
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

/// <summary>How each type of fight is set up, and when it is over.</summary>
public class FightTypeTests
{
    // The professions: posts and rocks neither walk nor strike, a giant kills with every blow and hardly feels any.
    const int Post = 1, Giant = 2, Rock = 3, Road = 144, Tree = 183;

    // Four rows, with a tree on cell 1.
    static readonly string Floor = string.Join(',', Enumerable.Range(0, 64).Select(cell => cell == 1 ? Tree : Road));

    /// <summary>
    /// Expected values further down are worked out from these numbers, so a change here moves them:
    /// the abyss lord's attack and defence are averages of the post's and the giant's, for example.
    /// </summary>
    static readonly (string, object[])[] Rows =
    [
        ("zhiye",
        [
            new ProfessionInfo { id = Post, hp = 100, atk = 10, idleicon = 5 },
            new ProfessionInfo { id = Giant, hp = 700, atk = 500, def = 300, range = 16, atkskillid = 11 },
            new ProfessionInfo { id = Rock, hp = 9000 },
        ]),
        ("jineng", [Drill.Strike(11)]),
    ];

    [Theory]
    [InlineData(0, 0, Giant, Wintype.Win)]
    [InlineData(0, 0, Post, Wintype.Lose)]
    [InlineData(1, 0, Post, Wintype.Win)]      // at turn 31, with the guards alive
    [InlineData(1, -1, Giant, Wintype.Lose)]
    [InlineData(2, 90, Post, Wintype.Win)]
    [InlineData(2, 91, Post, Wintype.Lose)]
    [InlineData(3, 1, Giant, Wintype.Win)]
    [InlineData(3, 30, Post, Wintype.Lose)]
    [InlineData(9, 0, Post, Wintype.Win)]
    public void The_condition_of_a_floor_decides(int type, int value, int hero, Wintype expected)
    {
        // Two keys lead to the condition: floor 4 is the row with idx 4, and its limit of 2 picks
        // the row with index 2, which carries the type and value under test.
        var battle = SetUp(
            new TowerFight(4, Team(hero), Team(Post), default),
            ("climbtowerinfo", [new ClimbTowerInfo { idx = 4, limit = 2 }]),
            ("climbtowerlimit", [new ClimbTowerLimitInfo { index = 2, type = type, value = value }]));
        // A post is left with 90 of its 100 life, which is what parts the two rows of type 2: a
        // value of 90 is still met, 91 is not.
        battle.Playerlist[0].PlayerHP -= 10;

        // The tuple is evaluated from left to right, so the fight is over before the turn is read.
        // A giant settles it in turn 1; posts last until the counter passes thirty.
        Assert.Equal((expected, hero == Giant ? 1 : 31), (battle.Fought().Loop.Result, battle.Loop.turn));
    }

    [Fact]
    public void The_fixed_map_fills_from_its_corners()
    {
        // Nine heroes are one more than a row of eight holds, so key 8 shows where the second row
        // begins.
        var battle = SetUp(new ArenaFight(Team([.. Enumerable.Repeat(Post, 9)])));

        // Key k stands at x = 7 - k % 8 and y = k / 8. Key 8 therefore gives 7,1, and key 63 of
        // the other side gives 0,7 by the same sum.
        Assert.Equal(["7,0", "6,0", "7,1"], new[] { 0, 1, 8 }.Select(key => PlaceOf(battle, key)));
        Assert.Equal(["0,7", "1,7", "0,6"], new[] { 63, 62, 55 }.Select(key => PlaceOf(battle, key)));
    }

    [Theory]
    [InlineData(PlayerCityReportType.PlayerFight, Wintype.Lose, 0, 15)]
    [InlineData(PlayerCityReportType.EnemyFight, Wintype.Win, 15, 0)]
    [InlineData(PlayerCityReportType.TransportDamage, Wintype.Lose, 0, 0)]
    public void A_city_helps_its_defenders_who_win_by_holding_out(PlayerCityReportType type, Wintype expected, int heroBonus, int enemyBonus)
    {
        // The city row is found by its idx of 3, equal to MainCityLevel, and its damage of 15 is
        // the bonus that the defending side should receive.
        var battle = SetUp(
            new CityFight(type, Team(Post), Team(Post)) { MainCityLevel = 3 },
            ("cityinfo", [new WorldMapMainCityInfo { idx = 3, damage = 15 }])).Fought();

        Assert.Equal((expected, 31), (battle.Loop.Result, battle.Loop.turn));
        // The bonus lands on the enemies when the player attacks, on the heroes when the enemy
        // does, and on nobody for a transport.
        Assert.Equal((heroBonus, enemyBonus), (battle.Playerlist[0].PlayerDamageAdd, battle.EnemyList[0].PlayerDamageAdd));
    }

    /// <summary>
    /// Giants need several blows for each other, since 700 life faces an attack of 500 against a
    /// defence of 300. The first strike decides between equals, and a second giant outweighs it.
    /// </summary>
    [Theory]
    [InlineData(new int[0], new[] { Post }, Wintype.Lose)]
    [InlineData(new[] { Post }, new int[0], Wintype.Win)]
    [InlineData(new[] { Rock }, new[] { Rock }, Wintype.Lose)]     // after thirty bouts
    [InlineData(new[] { Giant }, new[] { Giant }, Wintype.Win)]    // the heroes strike first
    [InlineData(new[] { Giant }, new[] { Giant, Giant }, Wintype.Lose)]
    public void The_instant_fight(int[] heroes, int[] enemies, Wintype expected) =>
        Assert.Equal(expected, new InstantFight(SetUp(new CityFight(default, Team(heroes), Team(enemies)))).SimpleFight());

    [Fact]
    public void The_abyss_matches_the_average_hero_and_counts_the_damage_that_its_lord_never_feels()
    {
        var battle = SetUp(new AbyssFight(new() { turn = 5 }, Team(Giant, Post), Team(Post), default)).Fought();
        var lord = battle.EnemyList.Single();

        // Attack is (500 + 10) / 2 = 255 and defence (300 + 0) / 2 = 150, but life stays at the
        // post's own 100. It is still whole after five turns, and the counter stands on 6.
        Assert.Equal((255, 150, 100, 6), (lord.PlayerATK, lord.PlayerDEF, lord.PlayerHP, battle.Loop.turn));
        // One blow of the giant is worth 500 - 150 + 20 = 370, give or take five percent, so 351
        // to 389, and it falls once in each of the five turns.
        Assert.InRange(battle.EnmeyDefDamage, 5 * 351, 5 * 389);

        // The damage is counted in a long but the score is an int, so a huge total must stop at
        // the int's maximum and not wrap round to a negative number.
        battle.EnmeyDefDamage = long.MaxValue;
        Assert.Equal(int.MaxValue, new BattleOutcome(battle, default, false).AbyssScore);
    }

    [Fact]
    public void A_boat_fight_lasts_ten_turns() => Assert.Equal(11, SetUp(new LongBoatFight(Team(Post), default)).Fought().Loop.turn);

    [Fact]
    public void Cells_run_down_the_columns_from_the_top()
    {
        // Two heroes take the places 5 and 0, and the third place stays empty. Of the other units
        // only those of difficulty 2 on side 1 or 2 appear, which leaves out cells 10 and 11.
        var battle = SetUp(new StageFight(1, 2, Team(Post, Post)), Stage(heroes: "5,0,9", (7, 2, 1), (8, 2, 2), (10, 2, 0), (11, 1, 1)));

        // With four rows, cell c lies at x = c / 4 and y = 3 - c % 4. The tree on cell 1 is thus
        // the wall at 0,2, and cell 5 is 1,2.
        Assert.Equal((16, 4, true), (battle.Board.line, battle.Board.row, battle.Board.Nodelist[0, 2].Wall));
        // Units lists the heroes first, then the friend from cell 8, then the enemy from cell 7,
        // whatever their order in the table.
        Assert.Equal(["1,2", "0,3", "2,3", "1,0"], battle.Units.Select(unit => $"{unit.PlayerFloorManager}"));
        Assert.Equal((25, PlayerState.End), (battle.EnemyList[0].PlayerDEF, battle.FriendList[0].PlayerActionState));
    }

    /// <summary>
    /// Refusal comes while the battle is set up, before a step is taken. Cells run from 0 to 63, so
    /// 64 is just outside the board.
    /// </summary>
    [Theory]
    [InlineData(2, "5,6", 7)]    // no such stage
    [InlineData(1, "5", 7)]      // too few places
    [InlineData(1, "5,x", 7)]
    [InlineData(1, "5,6", 6)]    // two on one cell
    [InlineData(1, "5,6", 64)]
    public void A_broken_stage_is_refused(int stage, string heroes, int enemy) =>
        Assert.Throws<InvalidDataException>(() => SetUp(new StageFight(stage, 0, Team(Post, Post)), Stage(heroes, (enemy, 0, 1))));

    [Fact]
    public void The_endless_battle_sends_one_more_each_turn_and_strengthens_all()
    {
        var battle = SetUp(new EndlessFight(1, 0, Team(Post)), Stage("5", (7, 0, 1))).Fought(lastTurn: 3);

        // The enemy of the stage keeps its cell number as key, while newcomers get 10000 plus a
        // running number, so the two kinds can't collide here.
        Assert.Equal([7, 10001, 10002, 10003], battle.EnemyList.Select(enemy => enemy.KeyID).Order());
        // Newcomers have the same totals as the enemy that was there from the start, so a late
        // arrival isn't weaker.
        Assert.All(battle.EnemyList, enemy => Assert.Equal((14, 2, 108), (enemy.PlayerATK, enemy.PlayerDEF, enemy.PlayerHPMax)));
        EndlessFight.PlayerStrengthen(battle, new() { atk = 3 });
        Assert.Equal(13, battle.Playerlist[0].PlayerATK);
    }

    [Fact]
    public void The_endless_battle_is_never_won_and_teaches_nothing()
    {
        // The giant clears the field at once, yet the battle goes on, so lastTurn has to stop it
        // and the result is still null.
        var battle = SetUp(new EndlessFight(1, 0, Team(Giant)), Stage("5", (7, 0, 1))).Fought(lastTurn: 5);

        Assert.Equal((null, 10, 0), (battle.Loop.Result, battle.Points.toppoint, battle.Playerlist[0].PlayerEXP));
    }

    [Fact]
    public void The_stage_document_names_the_first_hero() =>
        Assert.Equal((100, 149, 1), ShippedTables.Data.LoadBasePlayer().Select(hero => (hero.uuid, hero.InfoId, hero.master)).Single());

    /// <summary>
    /// A failure names the stage that was left without a result, because the search runs over stage
    /// numbers and not over battles.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Every_line_up_is_fought_to_an_end(int difficulty) => Assert.DoesNotContain(
        Enumerable.Range(1, LineUps.Stages), stage => LineUps.SetUp(stage, difficulty, seed: 1).Fought().Loop.Result == null);

    [Fact]
    public void Whatever_two_teams_wear_their_fight_ends_with_only_the_living_on_the_board()
    {
        var (tables, lots) = (ShippedTables.Data, new Chance(1));
        List<int> effects = [.. tables.equipbufflist.Keys];
        // Two seeds go to each stage: 0 and 1 play stage 1, 2 and 3 play stage 2, and so on.
        for (var seed = 0; seed < 2 * LineUps.Stages; seed++)
        {
            // The gear comes from one run of lots that goes on through the whole loop, so a
            // failing seed can't be replayed alone without the draws before it.
            EquipInfo[] worn = [.. Enumerable.Range(0, 12).Select(_ => new EquipInfo { buffid = lots.OneOf(effects), level = 100 })];
            var fight = new LongBoatFight(LineUps.TeamFor(1 + seed / 2, 4, seed), new() { level = 90, quality = 5, star = 11 });
            Chance.Seed(seed);

            var battle = fight.SetUp(tables, new TestLeader { PlaysAutomatically = true, Backing = new() { Worn = worn } }).Fought();

            Assert.NotNull(battle.Loop.Result);
            // The link is checked in both directions: a unit knows its tile, and that tile must
            // still hold the same unit.
            Assert.All(battle.Units, unit => Assert.True(unit.PlayerHP > 0 && unit.PlayerFloorManager.playerinfo == unit));
        }
    }

    static Battle SetUp(BattleMode mode, params (string, object[])[] more)
    {
        // Seeding comes before the mode sets up its map, so that anything drawn during setup is
        // repeatable too.
        Chance.Seed(1);
        return mode.SetUp(SmallTables.Of([.. Rows, .. more]), new TestLeader { PlaysAutomatically = true });
    }

    static List<Hero> Team(params int[] professions) => [.. professions.Select(profession => new Hero { ProfessionID = profession })];

    static string PlaceOf(Battle battle, int key) => $"{battle.Units.Single(unit => unit.KeyID == key).PlayerFloorManager}";

    /// <summary>
    /// Describes stage 1 with a board of 64 cells. The numbers in heroes are cells, handed out in
    /// the order of the team, and the other units are posts.
    /// </summary>
    static (string, object[])[] Stage(string heroes, params (int Cell, int Difficulty, int Side)[] others) =>
    [
        ("map", [new MapBase { mapidx = 1, enemylist = "5" }]),
        ("map_base", [new MapTileBase { mapid = 1, rule = 64, playerpos = heroes, path = Floor }]),
        ("map_enemy", [.. others.Select(unit =>
            (object)new MapEnemyPlayerInfo { mapid = 1, postion = unit.Cell, hardtype = unit.Difficulty, type = unit.Side, proid = Post })]),
    ];
}
