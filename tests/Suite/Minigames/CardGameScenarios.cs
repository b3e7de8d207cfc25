namespace Halvex.Tests;

public sealed class CardGameScenarios : IDisposable
{
    const int Purse = 1000, Stake = 24;

    readonly Playtest game = new();

    public CardGameScenarios()
    {
        game.EnterMenu();
        game.Manager.Role.silver = Purse;
    }

    int Silver => game.Manager.Role.silver;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_stake_is_taken_when_everybody_sits_and_the_rank_decides_what_comes_back()
    {
        game.EnterByDrawer("city_btn");
        foreach (var button in new[] { "play_btn", "btn_room1", "btn_hard2", "joinroom_btn" })
            game.Click(button);
        game.Run(3);
        game.Click("quit_btn");
        game.Run(10);
        Assert.Equal((Purse, true), (Silver, game.CanClick("btn_hard2")));

        game.Click("btn_hard2");
        game.Click("joinroom_btn");
        game.RunUntil(() => game.CanClick("change_btn"));
        Assert.Equal(Purse - Stake, Silver);
        game.PlayCards();
        var rank = Enumerable.Range(1, 5).Single(place => game.Find<BoomCardResultMgr>().RankTitle.text == $"第{place}名");
        Assert.Equal(Purse - Stake + KegStake.Of(1).Pays(rank), Silver);

        game.Click("share_btn");
        game.Run(1);
        Assert.StartsWith($"我已经获得了第{rank}名!", game.Copied.Single());
    }

    [Fact]
    public void Who_leaves_is_asked_first_and_pays()
    {
        game.SitDown(difficulty: 2);
        game.Press(Key.Escape);
        game.Run(30);
        game.Click("cancel_btn");
        game.RunUntil(() => game.CanClick("draw_btn") || game.CanClick("broken_btn"), 60);
        game.Press(Key.Escape);
        game.Click("confirm_btn");
        Assert.Equal((Purse - Stake, true), (Silver, game.CanClick("btn_room1")));
        game.Restart();
        game.EnterMenu();
        Assert.Equal(Purse - Stake, Silver);
    }

    [Fact]
    public void A_game_that_was_cut_off_gives_the_stake_back_once()
    {
        game.SitDown(difficulty: 2);
        game.Restart();
        game.EnterMenu();
        game.Check(game.Sees($"押下的{Stake}银币退给你了"), "he is told");
        game.Restart();
        game.EnterMenu();
        Assert.Equal(Purse, Silver);
    }

    [Fact]
    public void Who_is_short_of_silver_does_not_sit_down()
    {
        game.Manager.Role.silver = Stake - 1;
        game.EnterByDrawer("city_btn");
        foreach (var button in new[] { "play_btn", "btn_room1", "btn_hard2", "joinroom_btn" })
            game.Click(button);
        game.Press(Key.Escape);
        Assert.True(game.CanClick("joinroom_btn"));
    }

    [Fact]
    public void A_clock_that_runs_out_draws_and_a_card_can_be_dragged_to_the_table()
    {
        game.SitDown(difficulty: 1);
        var table = game.Find<BoomCardGameMgr>();
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        var before = table.remainnum;
        game.Run(KegDealer.TurnSeconds - 1);
        Assert.True(game.CanClick("draw_btn"));
        game.Run(3);
        Assert.True(!game.CanClick("draw_btn") && table.remainnum < before);
    }

    [Fact]
    public void The_table_waits_for_a_player_who_is_at_another_window()
    {
        game.SitDown(difficulty: 1);
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        World.Device.IsPlayerAway = true;
        game.Run(5 * Util.Minute);
        World.Device.IsPlayerAway = false;
        game.Run(KegDealer.TurnSeconds - 1);
        Assert.True(game.CanClick("draw_btn"));
    }

    [Fact]
    public void A_card_stays_lifted_while_the_others_play()
    {
        game.SitDown(difficulty: 1);
        game.Click("keep_btn");
        game.Click("card_1");
        game.Run(5);
        Assert.NotEqual(0, game.Find<BoomCardGameMgr>().Chosen);
    }

    [Fact]
    public void An_Enter_that_comes_too_late_to_close_a_glimpse_draws_no_card()
    {
        game.SitDown(difficulty: 1);
        var table = game.Find<BoomCardGameMgr>();
        while (!table.playercards.Contains((int)KegCard.Foresee))
        {
            game.Press(Key.Escape);
            game.Decide("confirm_btn");
            game.Click("btn_room1");
            game.SitDown(difficulty: 1);
        }
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        game.Click($"card_{table.playercards.IndexOf((int)KegCard.Foresee)}");
        game.Click("play_btn");
        game.RunUntil(() => game.Sees("是惊喜"));
        game.RunUntil(() => !game.Sees("是惊喜"));
        game.Run(0.1f);
        game.Press(Key.Enter);
        game.Run(1);
        Assert.True(game.CanClick("draw_btn"));
    }

    [Fact]
    public void A_card_is_played_where_it_is_dropped_on_the_table()
    {
        game.SitDown(difficulty: 1);
        var table = game.Find<BoomCardGameMgr>();
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        game.Drag(Playable(table).worldPosition, table.OutCard.sceneObject.worldPosition);
        game.Frame();
        Assert.True(game.CanClick("aim_btn") || !game.CanClick("draw_btn"));
    }

    [Fact]
    public void A_card_is_not_played_while_he_is_asked_which_to_give_away()
    {
        game.SitDown(difficulty: 1);
        var table = game.Find<BoomCardGameMgr>();
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        table.playcardtype = BoomCardGameMgr.PlayCardType.Give;
        game.Drag(Playable(table).worldPosition, table.OutCard.sceneObject.worldPosition);
        game.Frame();
        Assert.True(game.CanClick("draw_btn") && !game.CanClick("aim_btn"));
    }

    [Fact]
    public void A_second_Enter_plays_the_lifted_card_and_answers_what_is_asked_meanwhile()
    {
        game.SitDown(difficulty: 1);
        var table = game.Find<BoomCardGameMgr>();
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        game.Press(Key.Down);
        World.Input.Focus = Playable(table);
        game.Press(Key.Enter);
        table.brokenPlaneMgr.Show();
        table.brokenPlaneMgr.UpdateUI((int)KegCard.Water, show: true);
        game.Run(1);
        game.Press(Key.Enter);
        Assert.Equal((false, true), (game.CanClick("broken_btn"), table.Chosen != 0));

        World.Input.Focus = Playable(table);
        game.Press(Key.Enter);
        Assert.True(game.CanClick("aim_btn") || !game.CanClick("draw_btn"));
    }

    [Fact]
    public void Enter_alone_plays_a_game_to_its_end()
    {
        game.SitDown(difficulty: 1);
        for (var seconds = 0; !game.CanClick("again_btn"); seconds++)
        {
            Assert.True(seconds < 300);
            var isMyTurn = game.CanClick("draw_btn");
            game.PressOnPad(Key.Enter);
            Assert.False(isMyTurn && game.CanClick("draw_btn"));
            game.Run(1);
        }
    }

    [Fact]
    public void Arrows_reach_the_cards_and_the_buttons_above_them()
    {
        game.SitDown(difficulty: 1);
        game.Press(Key.Enter, Key.Down);
        game.RunUntil(() => game.CanClick("draw_btn"), 60);
        game.Press(Key.Enter);
        Assert.NotEqual(0, game.Find<BoomCardGameMgr>().Chosen);
        game.Press(Key.Up, Key.Enter);
        Assert.True(game.CanClick("aim_btn") || !game.CanClick("draw_btn"));
    }

    static SceneObject Playable(BoomCardGameMgr table) =>
        table.selfcard.First(it => it._cardid is not ((int)KegCard.Water or (int)KegCard.Ears)).sceneObject;
}
