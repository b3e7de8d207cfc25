/*
 * Plays archery runs from the menu to the result screen and checks how they end, revive, repeat
 * from a seed and leave the clock and music behind. The base class has the main menu open before a
 * test body begins. The tests then drive the game by clicks, steering and simulated seconds, and
 * read the state of the battle through Run. FallAmong brings a run to its end in a crowd, and
 * SeededRun records 3600 frames as text for comparison.
 */
using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

public class RunScenarios : SkirmishTest
{
    bool ShowsResult => game.Shown<ArrowResultUIManager>().Any();

    [Fact]
    public void A_first_run_from_the_menu_to_research()
    {
        var (role, bot) = (game.Manager.Role, new ArcheryBot(game));
        HalvexGameSettingInfo.soundeffects = true;
        var run = bot.Play();

        Assert.InRange(run.Stage, 20, 45);
        Assert.InRange(run.Choices, 3, 9);
        // Each stage passed must have paid at least 7 gold: a run that ends in stage 20 needs 133.
        Assert.Equal((run.Stage, true, true), (role.maxstageid, run.Gold >= 7 * (run.Stage - 1), run.Experience > 0));
        game.Run(3);
        Assert.Contains($"{run.Kills}", string.Join(" ", game.Texts));
        Assert.Superset(new HashSet<string> { "sword-launch", "hit", "critical", "enemy-death", "level-up" }, game.Heard.ToHashSet());

        game.GoHome();
        bot.SpendGold();
        game.StartRun();
        Assert.True(Run.Arrowatk > game.Manager.gamedata.getArrowInfo((int)Line.ArrowAtk).basevalue + 115);
    }

    [Fact]
    public void The_first_minute_is_lively()
    {
        game.StartRun();
        game.RunUntil(() => Run.KillEnemy > 0, seconds: 8);
        game.RunUntil(() => game.CanClick("card_1"), seconds: 10);
    }

    [Fact]
    public void The_same_seed_gives_the_same_run_whatever_went_before_and_whether_it_is_drawn()
    {
        var first = SeededRun(eachFrame: () => { });
        Run.GiveUp();
        game.GoHome();

        // A wild run that is broken off with everything in the air.
        var wild = new Skirmish(game, stage: 50);
        game.GiveCards(10, 21013, 21024, 21025, 21003, 21011, 21047, 21004);
        wild.Surround(80);
        game.Steer(new(1, 1));
        game.Run(5);
        Run.RecoverGame();
        game.QuitRun();
        game.GoHome();

        Assert.Equal(first, SeededRun(eachFrame: () =>
        {
            World.Root.Arrange();
            // These extra draws, like the layout above, must leave the chances of the run itself
            // untouched.
            Chance.Looks.Range(0, 9);
        }));
    }

    [Fact]
    public void A_revive_gives_full_life_and_twenty_safe_seconds_and_comes_only_once()
    {
        var fight = Unarmed(stage: 40);
        FallAmong(fight);
        game.Run(1);
        game.Answer("recover_btn");
        game.RunUntil(() => !Run.finish);
        // Stops half a second short of the twenty, while the crowd still cannot hurt him.
        game.Run(19.5f);
        Assert.Equal(Run.TowerHpMax, Run.TowerHp);

        // Nothing is answered here, so the second fall must lead to the result by itself.
        game.RunUntil(() => ShowsResult);
    }

    [Fact]
    public void To_quit_while_he_falls_ends_the_run_once()
    {
        FallAmong(Unarmed(stage: 40));
        game.QuitRun();
        game.GoHome();
        game.StartRun();
        // A hold left over from the fall would freeze the new run.
        Assert.False(World.Clock.IsHeld);
    }

    [Fact]
    public void A_revive_does_not_set_the_clock_back()
    {
        Unarmed();
        Run._fighttime = 0.1f;
        game.RunUntil(() => Run.finish);
        // The revive leaves the time run out, so the result must follow within 2 seconds.
        game.Answer("recover_btn");
        game.RunUntil(() => ShowsResult, seconds: 2);
    }

    [Fact]
    public void An_endless_run_has_no_clock()
    {
        HalvexGameSettingInfo.endless = 1;
        Unarmed().RunAlone(1);
        Assert.Equal(720, Run._fighttime);
    }

    [Theory]
    [InlineData("give up")]
    [InlineData("quit")]
    [InlineData("clock")]
    [InlineData("menu in the intro")]
    [InlineData("menu in a choice")]
    public void Every_way_out_restores_time_and_music(string way)
    {
        HalvexGameSettingInfo.music = true;
        game.Click("fight_btn");
        World.Clock.Speed = 2;
        Assert.Equal((2, "archery"), (World.Clock.Scale, World.Audio.Music));
        // Half a second is still inside the intro, 3 seconds are past it.
        game.Run(way == "menu in the intro" ? 0.5f : 3);

        if (way == "quit")
            game.QuitRun();
        if (way == "menu in a choice")
            game.ReachNextLevel();
        // The value not under test is kept: the clock case cuts the time to 0.1 and leaves the
        // life, the other puts the life far below zero and leaves the time.
        if (way is "give up" or "clock")
        {
            (Run.TowerHp, Run._fighttime) = way == "clock" ? (Run.TowerHp, 0.1f) : (-1e6f, Run._fighttime);
            game.RunUntil(() => game.CanClick("finish_btn"));
            game.Answer("finish_btn");
        }
        if (ShowsResult)
            game.GoHome();
        else
            game.Manager.Menu.OpenMainUI();

        game.Run(3);
        Assert.Equal((1, "main", true), (World.Clock.Scale, World.Audio.Music, Run.finish));
        // A new run must also count down from 720 again, which a clock left held would prevent.
        game.StartRun();
        game.RunUntil(() => Run._fighttime < 719);
    }

    [Fact]
    public void A_run_that_continues_from_no_stage_begins_at_the_first()
    {
        HalvexGameSettingInfo.stagecontinue = true;
        game.StartRun();
        Assert.Equal((1, 1), (Run.stage, Run.finishstage));
    }

    [Fact]
    public void Steady_play_allocates_nothing()
    {
        var fight = new Skirmish(game, stage: 10);
        fight.Train(Line.TowerHp, 1000);
        game.GiveCards(10, 21013, 21018, 21019, 21020, 21021);
        for (var i = 0; i < 20; i++)
            fight.Dummy(150 + 8 * i, 90 * (i % 5 - 2));
        World.Audio.EffectsOn = () => false;
        // These frames are a warm-up whose count is dropped, so that the pools have grown before
        // the 600 that are measured.
        FramesThatAllocate(3600);
        Assert.InRange(FramesThatAllocate(600), 0, 6);  // a pool may still grow

        // Counts frames, not bytes: a frame counts once however much it allocates, and only this
        // thread's allocations are seen.
        static int FramesThatAllocate(int frames) => Enumerable.Range(0, frames).Count(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            World.Frame();
            World.Root.Arrange();
            return GC.GetAllocatedBytesForCurrentThread() > before;
        });
    }

    void FallAmong(Skirmish fight)
    {
        fight.Surround(20);
        game.RunUntil(() => Run.finish, seconds: 20);
    }

    /// <summary>
    /// Seed, steering and starting stage are fixed before StartRun, since they could otherwise
    /// carry over from earlier play and part the two runs.
    /// </summary>
    List<string> SeededRun(Action eachFrame)
    {
        HalvexGameSettingInfo.stagecontinue = false;
        Chance.Seed(7);
        game.Steer(default);
        game.StartRun();
        Run.SetFightPlayerArrowLevel((int)Line.TowerHpReq, 100);
        Run.RefreshArrowInfo((int)Line.TowerHpReq);

        var seen = new List<string>();
        for (var frame = 0; frame < 60 * 60; frame++)
        {
            game.Steer(Field.Direction(frame / 3f) * 0.5f);
            if (World.Clock.IsHeld)
                game.TakeCard();
            game.Frame();
            eachFrame();
            // Every sixtieth frame gives a line, 60 in all, so the first differing line tells
            // about when two runs part.
            if (frame % 60 == 0)
                seen.Add($"{Run.stage} {Run.KillEnemy} {Run.TowerHp} {Run.Mana} {Run.ArrowExp} {Run.HighestEnemy()?.Place}");
        }
        return seen;
    }
}
