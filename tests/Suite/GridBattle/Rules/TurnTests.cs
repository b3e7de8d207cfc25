/*
 * Plays small battles on text maps and compares the transcript of what happened with an expected
 * one. In a map, capitals are the player's heroes, small letters enemies, digits friends, and a
 * slash starts a new row. In a transcript, "[Enemy1]" opens a phase, "A:11 a-" is a skill and whom
 * it hurts, "†" a death and "A." the end of a unit's action. Play returns only what was added
 * since the last call, so each test goes in steps: play until the battle waits, tap or command,
 * then play on.
 */
using static Halvex.Tests.Drill;

namespace Halvex.Tests;

public class TurnTests
{
    /// <summary>
    /// The friends' phase stands between the player's and the enemy's, and shows up only in the row
    /// that has a friend on the map. In the last row nobody can reach anybody, so the units merely
    /// end their actions, and b goes before a because it stands closer to A.
    /// </summary>
    [Theory]
    [InlineData("Aa", "[Player1] A:11 a- A. [Enemy1] a:11 A- a. [Player2]")]
    [InlineData("Aa1", "[Player1] A:11 a- A. [Friend1] 1:11 a- 1. [Enemy1] a:11 A- a. [Player2]")]
    [InlineData("A#b#a", "[Player1] A. [Enemy1] b. a. [Player2]")]    // the nearest first
    public void The_phases_of_a_turn(string field, string expected) => Assert.Equal(expected, Automatic(field).Play(untilTurn: 2));

    /// <summary>
    /// The friend stands behind the wall and outlives both cases, so the second row proves that the
    /// player's side has lost although a friend is still alive.
    /// </summary>
    [Theory]
    [InlineData('a', Wintype.Win)]
    [InlineData('A', Wintype.Lose)]    // a friend doesn't keep it going
    public void A_battle_ends_with_the_last_of_a_side(char weak, Wintype expected)
    {
        var drill = Automatic("Aa#1");
        drill[weak].PlayerHP = 1;

        // The survivor's "A." or "a." must be the very last entry: the one who struck still ends
        // his action, but no further phase opens.
        Assert.EndsWith($"{weak}† {(weak == 'a' ? 'A' : 'a')}.", drill.Play());
        Assert.Equal(expected, drill.Battle.Loop.Result);
        // Holds after a defeat as well as after a victory: the experience is handed to the
        // leader's record either way.
        Assert.Equal(drill['A'].PlayerEXP, drill.Leader.Kept[drill['A']].Experience);
    }

    /// <summary>
    /// Freezing twice must not cost two phases. The enemy phase of turn 1 opens and passes empty,
    /// which also thaws the unit, and in turn 2 it acts again.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_frozen_unit_sits_out_one_phase_however_often_it_was_frozen(int times)
    {
        var drill = Automatic("A#a");
        for (var i = 0; i < times; i++)
            drill['a'].SkillEffect(Frost, drill['A']);

        Assert.Equal("[Player1] A. [Enemy1] [Player2]", drill.Play(untilTurn: 2));
        Assert.False(drill['a'].IsFrozen);
        // Starts with "A." and not with "[Player2]", since the call before had already returned
        // that entry when it stopped there.
        Assert.Equal("A. [Enemy2] a. [Player3]", drill.Play(untilTurn: 3));
    }

    /// <summary>
    /// With a chance of 100 to move again the hero could go on for ever. EndsWith leaves open how
    /// often he repeats, but asks for at least two actions and for an enemy phase after them.
    /// </summary>
    [Fact]
    public void Who_may_always_act_again_only_uses_up_the_phase()
    {
        var drill = Automatic("A#a").Give('A', "gear.MoveAgain=100");

        Assert.EndsWith("A. A. [Enemy1] a. [Player2]", drill.Play(untilTurn: 2));
        Assert.Null(drill.Battle.Loop.Result);
    }

    [Fact]
    public void A_walk_ends_in_a_blow_and_the_battle_waits_for_the_next_hero()
    {
        // Only one enemy can be struck from the square he walks to, so no target has to be picked:
        // the blow follows the walk by itself.
        var drill = Waiting("A..a/B...");

        Assert.Equal(Tap.Selected, drill.Tap('A'));
        drill.Control.LookMovePath();
        Assert.Equal(Tap.Commanded, drill.Tap(2, 1));
        Assert.Equal(Tap.Looked, drill.Tap('B'));  // not before it is shown

        // Both the walk and the blow come out of this one call, which then stops because B has yet
        // to be commanded. A is spent and no longer counts as commandable.
        Assert.Equal("A>2,1 A:11 a- A.", drill.Play());
        Assert.Equal("B", Signs(drill.Battle.Units.Where(drill.Control.CanCommand)));
    }

    /// <summary>
    /// After the walk he stands between a and b, so the battle waits for a target. Picking one or
    /// switching to automatic play gives a blow and 3 experience. Tapping elsewhere, tapping
    /// himself or resting all gives up the blow, ends his action and earns nothing.
    /// </summary>
    [Theory]
    [InlineData("pick", "A:11 a- A. [Enemy1]", 3)]
    [InlineData("tap elsewhere", "A. [Enemy1]", 0)]
    [InlineData("tap himself", "A. [Enemy1]", 0)]
    [InlineData("rest all", "A. [Enemy1]", 0)]
    [InlineData("automatic", "A:11 b- A. [Enemy1]", 3)]
    public void A_hero_who_has_walked_up_to_two_enemies_has_one_choice_left(string choice, string expected, int experience)
    {
        var drill = Waiting("..a/A../..b");
        drill['b'].PlayerHP = 900;
        // Without an attack skill the enemies leave no blows of their own to disturb the expected
        // experience.
        drill['a'].PlayerAtkSkillId = drill['b'].PlayerAtkSkillId = 0;
        drill.Tap('A');
        drill.Control.LookMovePath();
        drill.Tap(2, 1);
        // The transcript has the walk but no "A.", so his action is still open, and just the two
        // enemies in reach are lit.
        Assert.Equal(("A>2,1", "..x/.../..x"), (drill.Play(), drill.Lights));
        drill.Control.LookMovePath();
        // Asking for the walk again must light no "m" square: he has one walk per action.
        Assert.DoesNotContain('m', drill.Lights);

        switch (choice)
        {
            case "pick": drill.Tap('a'); break;
            case "tap elsewhere": drill.Tap(0, 0); break;
            case "tap himself": drill.Tap('A'); break;
            case "rest all": drill.Control.PlayerRest(); break;
            default: drill.Leader.PlaysAutomatically = true; break;
        }

        Assert.StartsWith(expected, drill.Play(untilTurn: 2));
        // Read at the start of turn 2, when his moved flag is down again for the new turn and no
        // marks are left on the board.
        Assert.Equal((experience, false, false), (drill['A'].PlayerEXP, drill['A'].PlayerMoved, drill.Control.HasMarks));
    }

    /// <summary>
    /// B has no enemy next to him, so Attack refuses. A has one on either side, so Attack succeeds
    /// but still needs a target. Tapping B instead drops that attack, and as A has not walked,
    /// nothing is spent: the transcript stays empty and both can be commanded.
    /// </summary>
    [Fact]
    public void A_hero_who_has_not_walked_may_change_his_mind()
    {
        var drill = Waiting("aAb.B");
        drill.Tap('B');
        Assert.False(drill.Control.Attack());
        drill.Tap('A');
        Assert.True(drill.Control.Attack());
        drill.Play();

        Assert.Equal(Tap.Selected, drill.Tap('B'));

        Assert.Equal(("", true, true), (drill.Play(), drill.Control.CanCommand(drill['A']), drill.Control.CanCommand(drill['B'])));
    }

    /// <summary>
    /// The index counts along the hero's skill list, so 0 is skill 12 and 1 is skill 13. Skill 12
    /// reaches two squares and lights the free one and the enemy, but not B, A himself or the wall.
    /// Skill 13 lights the free square, B and A himself, but not the enemy.
    /// </summary>
    [Theory]
    [InlineData(0, "x..x.", 'a', "A:12 a- A.")]
    [InlineData(1, "+++..", 'B', "A:13 B+ A.")]
    public void A_skill_lights_those_whom_it_is_for(int index, string lights, char target, string expected)
    {
        var drill = Waiting(".BAa#");
        drill['A'].skills = "12;13";
        drill.Tap('A');

        drill.Control.SelectSkill(index);
        Assert.Equal(lights, drill.Lights);
        Assert.All(drill.Battle.Board.Tiles, tile => Assert.Equal(tile.Light != TileLight.None && !tile.FloorState, tile.LightingShow));
        drill.Tap(target);

        Assert.Equal(expected, drill.Play());
    }

    [Fact]
    public void Only_who_is_lit_is_a_target()
    {
        var drill = Waiting(".BAa#");
        drill['A'].skills = $"{Spell}";
        // Neither the caster nor his friend is lit for this skill, so a tap on either selects a
        // hero instead of casting. Each round therefore has to select A and the skill anew.
        foreach (var bystander in "AB")
        {
            drill.Tap('A');
            Assert.True(drill.Control.SelectSkill(0));
            Assert.Equal(Tap.Selected, drill.Tap(bystander));
        }
        Assert.Equal(("", true), (drill.Play(), drill.Control.CanCommand(drill['A'])));
    }

    /// <summary>
    /// The enemy is three squares away, beyond the skill. SelectSkill then returns false, lights
    /// nothing and leaves the hero free to be commanded.
    /// </summary>
    [Fact]
    public void A_skill_that_reaches_nobody_is_not_begun()
    {
        var drill = Waiting("BA..a");
        drill['A'].skills = $"{Spell}";
        drill.Tap('A');

        Assert.False(drill.Control.SelectSkill(0));
        Assert.Equal(("", "....."), (drill.Play(), drill.Lights));
        Assert.True(drill.Control.CanCommand(drill['A']));
    }

    /// <summary>
    /// The names follow the order of the unit's list, not that of the table, where 21 comes first.
    /// An id without a row, such as 0 or 404, is passed over.
    /// </summary>
    [Theory]
    [InlineData("0", "")]
    [InlineData("22;404;21", "横扫 劈砍")]
    public void A_unit_names_the_skills_that_there_are(string skills, string names)
    {
        var drill = new Drill("Aa", Strike(21) with { name = "劈砍" }, Strike(22) with { name = "横扫" });
        drill['A'].skills = skills;

        Assert.Equal(names, string.Join(' ', drill['A'].GetSkillNameList()));
    }

    [Fact]
    public void The_direct_tap_lights_walk_and_range_at_once()
    {
        var drill = Waiting("A....a");

        drill.Control.OnButtonClick(drill['A'].PlayerFloorManager);

        // He can walk two squares, so his own and the next two are "m". The one beyond is "x", for
        // he could strike there after walking. The enemy on the last square stays dark.
        Assert.Equal("mmmx..", drill.Lights);
    }

    /// <summary>
    /// Resting all is one command for the whole side, worked off hero by hero. A's full anger adds
    /// its own entries before he is done, while B has only the short form. The loop then waits in
    /// turn 2, so the command holds for one phase and does not turn on automatic play.
    /// </summary>
    [Fact]
    public void All_rest_one_after_the_other_even_in_full_anger()
    {
        var drill = Waiting("AB#a");
        (drill['A'].PlayerAngry, drill['A'].PlayerAngrySkillId) = (1200, Wrath);

        drill.Control.PlayerRest();

        Assert.Equal("A!66 A:83 A+ A!14 A:14 A:65 A. B:65 B+ B. [Enemy1] a. [Player2]", drill.Play());
        Assert.True(drill.Battle.Loop.WaitsForPlayer);
    }

    /// <summary>
    /// The call for the enemy is ignored. For the hero, naming skills afterwards lifts the ban, as
    /// the type goes back to 0. Both are kept by the leader, and under the hero's key alone.
    /// </summary>
    [Fact]
    public void Only_his_own_heroes_take_the_players_choice_of_skills()
    {
        var drill = Waiting("Aa");

        drill.Control.ForbidSkills(drill['a']);
        drill.Control.ForbidSkills(drill['A']);
        Assert.Equal((0, PlayerInfo.NoSkills), (drill['a'].PlayerAutoATKType, drill['A'].PlayerAutoATKType));

        drill.Control.SetAutoSkills(drill['A'], [Spell]);
        Assert.Equal((0, Spell), (drill['A'].PlayerAutoATKType, drill['A'].PlayerAutoSkillList.Single()));
        Assert.Equal([drill['A']], drill.Leader.Kept.Keys);
    }

    /// <summary>
    /// Profession 1 offers 2 and 3. By hand the player's pick counts. Automatic play takes the
    /// hero's own road if it is on offer, as with 3, and else the first offer, so road 9 leads to
    /// 2. "Switched" picks 99, which is not on offer and is ignored, and then lets automatic play
    /// decide.
    /// </summary>
    [Theory]
    [InlineData("by hand", 3, 2)]
    [InlineData("automatic", 3, 3)]    // his own road
    [InlineData("automatic", 9, 2)]
    [InlineData("switched", 3, 3)]
    public void A_promotion_on_the_last_blow_comes_before_the_victory(string how, int road, int expected)
    {
        var drill = Waiting(
            "Aa", new ProfessionInfo { id = 1, zhaungzhi = "2;3", canchange = 1 }, new PlayerBaseInfo { id = 'A', professionid3 = road },
            new ProfessionInfo { id = 2, hp = 70 }, new ProfessionInfo { id = 3, hp = 70 });
        // Set after Waiting has played to the first stop. One blow now kills the enemy, and its
        // experience reaches the 5 needed for the promotion.
        var hero = drill['A'];
        (hero.PlayerProfession, hero.PlayerNextEXP, hero.PlayerHP, drill['a'].PlayerHP) = (1, 5, 9, 1);
        drill.Battle.Points.AddPoint(5);
        Assert.True(drill.Battle.Points.BuyAttack());

        drill.Leader.PlaysAutomatically = how == "automatic";
        if (how != "automatic")
        {
            drill.Tap('A');
            drill.Control.Attack();
            // The last enemy is dead, yet there is no result: the battle stands at "A?" until the
            // promotion is settled.
            Assert.Equal(("A:11 a- a† A?", null), (drill.Play(), drill.Battle.Loop.Result));
            drill.Battle.Promotions.SelectPro(how == "by hand" ? 2 : 99);
            drill.Leader.PlaysAutomatically = how == "switched";
        }

        Assert.EndsWith("A^ A.", drill.Play());
        Assert.Equal((expected, 70, Wintype.Win), (drill.Leader.Kept[hero].Profession, hero.PlayerHP, drill.Battle.Loop.Result));
        // Profession 2 or 3 brings no attack of its own here, so the 5 are just the one purchase
        // made before the promotion.
        Assert.Equal(5, hero.PlayerATK);    // what was bought for him is still there
    }

    [Fact]
    public void Kill_points_buy_strength_at_rising_prices_and_recovery_takes_no_step()
    {
        var drill = Waiting("Aa").Give('A', "AtkAddP=-20");
        var (points, hero) = (drill.Battle.Points, drill['A']);
        points.AddPoint(69);
        hero.PlayerHP = 100;

        Assert.True(points.BuyRecovery() && points.BuyDefence());
        // Twelve tries, ten successes: the price has climbed to 10 while 9 points are left, so the
        // last two are refused and take nothing.
        Assert.Equal(10, Enumerable.Range(0, 12).Count(_ => points.BuyAttack()));

        Assert.Equal((9, 69, 10), (points.point, points.toppoint, points.AttackPrice));
        // Ten purchases of 5 lift the attack from 100 to 150, and the buff of -20 percent takes 30
        // off when it is read. The transcript has "A+" without "A.", so buying recovery does not
        // end his action.
        Assert.Equal((220, 150 - 30, 2, "A+"), (hero.PlayerHP, hero.PlayerATK, hero.PlayerDEF, drill.Play()));
        // The points for a kill change at turns 8, 16 and 20, and from 20 on this kill brings
        // none.
        Assert.Equal([2, 3, 3, 4, 4, 0], new[] { 7, 8, 15, 16, 19, 20 }.Select(KillPoints.ForKillOn));
    }

    /// <summary>
    /// Nothing waits for a command here, so a single Play can run through whole turns.
    /// </summary>
    static Drill Automatic(string field) => new(field) { Leader = { PlaysAutomatically = true } };

    /// <summary>
    /// Plays up to the first stop and drops that part of the transcript, so what a test reads later
    /// starts with its own commands.
    /// </summary>
    static Drill Waiting(string field, params object[] rows)
    {
        var drill = new Drill(field, rows);
        drill.Play();
        return drill;
    }
}
