namespace Halvex.Tests;

/// <summary>What comes between the player and a run.</summary>
public sealed class InterruptionScenarios : IDisposable
{
    readonly Playtest game = new();

    public InterruptionScenarios() => game.EnterMenu();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_run_waits_for_a_player_who_left_during_its_intro()
    {
        World.Device.IsPlayerAway = true;
        game.StartRun();
        game.Run(5);
        World.Device.IsPlayerAway = false;
        game.Run(5);
        Assert.InRange(game.Battle._fighttime, 719.9f, 720);

        game.Click("close_btn");
        game.Run(1);
        Assert.True(game.Battle._fighttime < 719.5f);
    }

    [Fact]
    public void A_run_stands_behind_an_answer_that_comes_late()
    {
        game.StartRun();
        game.Manager.Menu.biddingManager.OnAnswer((int)RtAlertInfo.BidLimit);
        game.Run(5);
        Assert.InRange(game.Battle._fighttime, 719.9f, 720);
        game.Press(Key.Escape);
        game.Run(1);
        Assert.True(game.Battle._fighttime < 719.5f);
    }

    [Fact]
    public void A_run_that_was_cut_off_is_paid_once_at_the_next_start()
    {
        game.StartRun();
        game.Battle.arrowStageUIManager.LuckStoneValue = 40;
        game.RunUntil(() => game.Battle.stage == 2);

        game.Restart();
        game.EnterMenu();
        game.Run(0.5f);
        Assert.True(game.Sees("都已带回城"));
        Assert.Equal((40, 2), (game.Manager.Role.exp, game.Manager.Role.maxstageid));

        game.Restart();
        game.EnterMenu();
        Assert.Equal(40, game.Manager.Role.exp);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void A_damaged_note_of_a_run_holds_up_no_start(int bosses)
    {
        new RunTally { stage = 60, bosscount = bosses }.Save();
        game.Restart();
        game.EnterMenu();
    }

    [Fact]
    public void The_goods_of_a_bosss_chest_are_his_once_before_the_lights_run()
    {
        int Goods() => game.Manager.Items.GetPlayerItemList().Sum(item => item.itemcount);

        game.StartRun();
        List<int> gains = [];
        for (var boss = 0; boss < 3; boss++)
        {
            var before = Goods();
            game.Battle.arrowLottery.Show();
            gains.Add(Goods() - before);
            game.RunUntil(() => game.CanClick("confirm_btn"), seconds: 10);
            Assert.Equal(before + gains[boss], Goods());
            game.Click("confirm_btn");
        }
        Assert.True(gains.Sum() > 0);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_boss_who_falls_with_the_hero_is_paid_before_the_revive_is_offered(float secondsFrozen)
    {
        game.StartRun();
        var boss = game.FallToBoss();
        Assert.StartsWith($"首领{game.Manager.gamedata.getPlayerBaseInfo(boss.HeroId).name}单挑，每秒掉血", game.Battle.Downfall);
        boss.DamageUpdateDamageUI(100_000_000, arrowcrit: false, secondsFrozen);
        game.RunUntil(() => game.Sees("首领的宝箱"), seconds: 1);
        game.RunUntil(() => game.CanClick("confirm_btn"));
        Assert.False(game.Sees("主公倒下了"));

        game.Click("confirm_btn");
        game.RunUntil(() => game.Sees("主公倒下了"), seconds: 2);
    }
}
