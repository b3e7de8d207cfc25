namespace Halvex.Tests;

public class GuideTests
{
    [Fact]
    public void A_new_player_is_sent_to_fight_until_he_has_gone_and_never_twice()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Return(game);
        Assert.True(Guide(game).sceneObject.active);

        game.Click("lit_btn");
        Assert.True(game.Manager.Menu.arrowManager.sceneObject.active);
        Return(game);
        Assert.False(Guide(game).sceneObject.active);
    }

    [Fact]
    public void A_guide_that_was_cut_short_waits_for_its_own_screen()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Finish(game);
        game.Click("info_btn");
        var first = Guide(game).DescText.text;
        game.Click("click_btn");

        Return(game);
        Assert.False(Guide(game).sceneObject.active);
        game.Click("info_btn");
        Assert.True(game.Sees(first));

        Finish(game);
        game.Click("settingclose_btn");
        game.Click("info_btn");
        Assert.False(Guide(game).sceneObject.active);
    }

    [Fact]
    public void The_click_that_ends_a_guide_on_its_lit_button_works_that_button()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Finish(game);
        game.Click("talent_btn");
        game.Run(0.3f);

        for (var row = 0; row < 3; row++)
        {
            Assert.Equal(10, game.Manager.Items.GetPlayerItemCount(ItemConfig.TalentTicket));
            game.Click("lit_btn");
        }
        Assert.Equal(0, game.Manager.Items.GetPlayerItemCount(ItemConfig.TalentTicket));
    }

    [Fact]
    public void A_guide_that_ends_on_more_than_a_button_still_leaves_the_ring_on_one()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Finish(game);
        game.Click("hero_btn");
        Finish(game);
        game.Press(Key.Tab);
        World.Input.Focus = GuideManager.WidgetsOf(new() { name = "hero_149" })[0];
        game.Press(Key.Enter);
        Finish(game);
        game.Run(0.3f);

        Assert.False(Guide(game).sceneObject.visible);
        Assert.Contains(World.Input.Focus, Targets.Reachable());
    }

    [Fact]
    public void The_scrolls_light_their_own_tabs_also_over_the_page_of_the_heroes()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Finish(game);
        game.Click("hero_btn");
        Finish(game);
        game.Click("album_btn");
        game.Run(0.5f);

        var tabs = game.Find<PictureScrollManager>().tabs.sceneObject.WorldRect;
        Assert.True(Guide(game).GuideClickBtn.WorldRect.Contains(tabs.Centre));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(4, false)]
    [InlineData(1, true)]
    public void Every_row_lights_its_widget_under_any_flag_and_for_a_latecomer(int group, bool veteran)
    {
        using var game = new Playtest();
        if (veteran)
            game.BecomeVeteran();
        else
            game.BeginAs(group);

        Guide(game).guidelist.Clear();
        Guide(game).playerGuideInfo = new();
        Guide(game).Show();

        GuideMoments.Tour(game);
    }

    [Fact]
    public void Whoever_comes_home_without_gold_hears_nothing_of_shops()
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        Finish(game);
        game.StartRun();
        game.QuitRun();
        game.GoHome();
        game.Run(1);
        Assert.False(Guide(game).sceneObject.active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_to_the_stages_is_shown_only_to_whoever_has_not_found_it(bool hasFound)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.AddGold(1000);
        var lesson = game.Manager.gamedata.guidelist.Rows.First(row => row.name == "stage_btn").guidetype;
        Guide(game).guidelist.Remove(lesson);
        if (hasFound)
        {
            game.OpenPicker();
            game.StartStage(1);
        }

        game.Manager.Menu.Teach();
        Assert.Equal(!hasFound, Guide(game).sceneObject.active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_to_the_talents_is_shown_only_to_whoever_has_not_found_it(bool hasFound)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.AddGold(1000);
        var way = game.Manager.gamedata.guidelist.Rows.First(row => row.name == "talent_btn");
        Guide(game).guidelist.Remove(way.guidetype);
        if (!hasFound)
            Guide(game).guidelist.Remove(game.Manager.gamedata.getGuideInfo(way.guide).guidetype);

        game.Manager.Menu.Teach();
        game.Click("click_btn");
        Assert.Equal(!hasFound, game.Sees(way.desc));
        Assert.True(Guide(game).HasRun(way.idx) == hasFound);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_gold_is_explained_before_the_pot_calls(bool isCutOff)
    {
        using var game = new Playtest();
        game.EnterMenu(guided: true);
        game.Click("lit_btn");
        game.RunUntil(() => !game.Battle.finish);
        game.Manager.Role.AddGold(1000);
        game.Manager.Menu.giftRewardManager.AddRewardCount(20);

        game.QuitRun();
        if (isCutOff)
        {
            Return(game);
        }
        else
        {
            game.Answer("continue_btn");
            game.Click("skip_btn");
        }
        game.Run(0.5f);
        var pot = game.Manager.Menu.giftRewardManager;
        Assert.Equal((true, false), (Guide(game).sceneObject.active, pot.sceneObject.active));

        // It would stand before the door that has just been lit.
        Finish(game);
        game.Run(0.5f);
        Assert.False(pot.sceneObject.active);

        game.Manager.Menu.OpenMainUI();
        game.Run(0.5f);
        Assert.True(pot.sceneObject.active);
    }

    [Fact]
    public void Without_its_table_the_guide_darkens_nothing()
    {
        using var game = Setups.Started();
        game.Rewrite("guide");

        Return(game);

        Assert.True(game.CanClick("fight_btn"));
    }

    static GuideManager Guide(Playtest game) => game.Manager.Menu.guideManager;

    static void Return(Playtest game)
    {
        game.Restart();
        game.EnterMenu(guided: true);
    }

    static void Finish(Playtest game)
    {
        for (var rows = 0; rows < 10 && Guide(game).sceneObject.active; rows++)
            game.Press(Key.Escape);
    }
}
