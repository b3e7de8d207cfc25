/*
 * Walks the routes between the screens by clicks, keys and direct calls, and checks at each stop
 * where the player is and what he has paid. Stamina serves as the trace: it starts at 120, stage 1
 * takes 15 as it is entered, and turning back before the team marches out returns it. Several
 * tests press the same spot in quick succession while the screen beneath it changes. Others
 * restart the game between two steps to see what was saved.
 */
namespace Halvex.Tests;

/// <summary>The ways between title, menu, hub, picker and battle.</summary>
public class RoadScenarios : CampaignTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Keys_or_a_pad_alone_lead_through_a_stage_and_back(bool pad)
    {
        void Press(Key key)
        {
            // Leaves a pause between presses, longer than the 0.15 to 0.2 seconds after which
            // other tests expect a second press to be ignored.
            game.Run(0.35f);
            World.Input.PressKey(key, steers: !pad);
            game.Frame();
        }

        // Down as far as it goes, and then to the right.
        void Seek(Func<SceneObject, bool> wanted)
        {
            for (var i = 0; World.Input.Focus is not { } focus || !wanted(focus); i++)
            {
                // Ends a search that would otherwise run forever: after 8 presses down and 12 to
                // the right it fails and names the place where the focus got stuck.
                Assert.True(i < 20, $"The keys stop at {World.Input.Focus}.");
                Press(i < 8 ? Key.Down : Key.Right);
            }
        }

        Seek(focus => focus.name == "stage_btn");
        // Enter alone passes the hub, the picker and the story. The limit of 40 presses keeps a
        // dead end from hanging the test.
        for (var i = 0; i < 40 && Manager.CurrentScreen != Screen.Battle; i++)
            Press(Key.Enter);
        Seek(focus => focus.Find<PlayerCardManager>() != null);
        Press(Key.Enter);
        Seek(focus => focus.name == "close_btn");
        Press(Key.Enter);
        Assert.Equal((false, 1, 0, 105), (Manager.finish, Manager.mapid, Manager.hardtype, Role.power));

        game.EndBattle(won: true);
        Press(Key.Enter);
        Press(Key.Enter);
        // Two presses on the result lead straight to the next stage, with its difficulties already
        // open.
        Assert.Equal((2, true), (game.Picker.gameid, game.CanClick("hard1")));

        // Each Escape takes back one step: first the choice of difficulty, then the picker.
        Press(Key.Escape);
        Assert.True(InPicker);
        Press(Key.Escape);
        Assert.True(InMenu);
    }

    [Fact]
    public void Enter_alone_leads_a_new_player_from_the_hub_into_battle_with_his_strongest()
    {
        game.Click("stage_btn");
        for (var i = 0; i < 40 && Manager.Battle == null; i++)
        {
            game.Run(0.35f);
            game.Press(Key.Enter);
        }

        var strongest = HeroSelectPlayer.StrongestFirst(Manager.playermanager.GetPlayerList()).Take(3);
        // Both sides are sorted, because only who fights matters and not in which place.
        Assert.Equal(strongest.Select(hero => hero.InfoId).Order(), Manager.GetPlayerlist().Select(unit => unit.PlayerId).Order());
    }

    /// <summary>
    /// Follows the 15 points through each way out. Escape brings 45 back to 60, and a restart
    /// afterwards must not add them again. A restart during the choice returns them as well, so the
    /// debt is kept in the saved data. Once the team has marched out, they are spent.
    /// </summary>
    [Fact]
    public void Who_turns_back_from_the_choice_of_his_team_has_his_stamina_again_and_once_only()
    {
        game.OpenPicker();
        Role.power = 60;
        game.StartStage(1);
        game.HearStory();
        game.Press(Key.Escape);
        Assert.Equal((60, true), (Role.power, game.CanClick("hard1")));
        Restart();
        Assert.Equal(60, Role.power);

        game.StartStage(1);
        Assert.Equal(45, Role.power);
        Restart();
        Assert.Equal(60, Role.power);

        game.StartStage(1);
        game.MarchOut();
        Manager.QuitBattle();
        Assert.Equal((45, true), (Role.power, InPicker));

        // Quitting again and pressing Escape after the battle must not find a refund that is no
        // longer due.
        Manager.PlayerQuit();
        game.Press(Key.Escape);
        Assert.Equal((45, true), (Role.power, game.CanClick("hard1")));

        void Restart()
        {
            game.Restart();
            game.EnterMenu();
            game.OpenPicker();
        }
    }

    /// <summary>
    /// The spot lies where the confirm button of the team choice will appear. Forty taps, 0.2
    /// seconds apart, go on well after the story has ended, and the button must still be there
    /// unpressed at the end.
    /// </summary>
    [Fact]
    public void Who_taps_through_the_story_does_not_tap_through_the_choice_of_his_team()
    {
        game.OpenPicker();
        game.Settle(1, won: true);
        game.Click("continue_btn");
        game.StartStage(2);
        var spot = World.Canvas.At(new(0.7f, 0.06f));
        for (var i = 0; i < 40; i++)
        {
            game.Drag(spot, spot, frames: 0);
            game.Run(0.2f);
        }

        Assert.Equal(Manager.selectplayermanager.confirm.sceneObject, Targets.At(spot));
        Assert.False(game.Sees("战斗结束"));     // the last field is gone
    }

    [Fact]
    public void A_double_click_that_sends_his_team_out_leaves_him_in_command()
    {
        game.OpenPicker();
        game.Settle(1, won: true);
        game.Click("continue_btn");
        game.StartStage(2);
        game.HearStory();
        // A second without taps lets the next press on the confirm button count, unlike in an
        // unbroken run of taps.
        game.Run(1);
        // At this spot the Auto switch of the battle takes the place of the confirm button, so the
        // second click falls on it and must not change the setting.
        var (before, spot) = (HalvexGameSettingInfo.auto, World.Canvas.At(new(0.71f, 0.065f)));
        for (var i = 0; i < 2; i++)
        {
            game.Drag(spot, spot, frames: 0);
            game.Run(0.2f);
        }

        Assert.Equal("Auto", Targets.At(spot)?.name);
        Assert.Equal((true, before), (Manager.IsBattleShown, HalvexGameSettingInfo.auto));
    }

    /// <summary>
    /// The names stand in the order in which they come back into reach. Each must be covered before
    /// its Escape and free after it, so an Escape that closed two layers at once would fail.
    /// </summary>
    [Fact]
    public void Escape_leaves_the_hub_one_step_at_a_time()
    {
        game.Click("stage_btn");
        game.Click("story_btn");
        game.Click("tips_btn_2");
        foreach (var next in new[] { "faction_1", "story_btn", "stage_btn" })
        {
            Assert.False(game.CanClick(next));
            game.Press(Key.Escape);
            Assert.True(game.CanClick(next));
        }
    }

    /// <summary>
    /// One level below the limit the mode refuses and names the level. At exactly that level it
    /// opens, so the comparison includes the limit.
    /// </summary>
    [Theory]
    [InlineData("climbtower_btn", 5)]
    [InlineData("worldmap_btn", 10)]
    [InlineData("abyss_btn", 15)]
    [InlineData("longboat_btn", 20)]
    [InlineData("bidding_btn", 25)]
    public void A_mode_opens_at_exactly_its_level(string mode, int level)
    {
        game.Click("stage_btn");
        Role.level = level - 1;
        game.Click(mode);
        Assert.True(game.Sees($"需要等级达到{level}级") && game.Sees($"{level}级开启"));

        game.Press(Key.Escape);
        Role.level = level;
        game.Click(mode);
        Assert.False(game.Sees("需要等级"));
    }

    /// <summary>
    /// Faction 3 is refused until Join(3) has chosen it. Its chapter then starts at stage 39, after
    /// two chapters of 19.
    /// </summary>
    [Fact]
    public void Only_a_faction_that_was_once_chosen_has_its_chapter()
    {
        game.Pass(9);
        game.OpenPicker(3);
        Assert.True(game.SeesAlert(RtAlertInfo.MapGroupLimit));
        game.Press(Key.Escape);
        game.Click("faction_1");
        // Turns a page first, so that index 0 further down shows the new chapter opening at its
        // own beginning.
        game.Click("btn_next");

        Manager.Factions.opentype = 0;
        Manager.loadingManager.groupSelectManager.Show();
        game.Join(3);
        Assert.Equal((true, 0, 39), (InPicker, game.Picker.index, game.Picker.selectgame[0].mapid));
        Assert.False(Manager.Factions.CheckAddHero());

        game.Click("MainCity");
        game.OpenPicker(1);
        Assert.True(game.Sees("桃园结义") && Manager.Factions.CheckAddHero());
    }

    /// <summary>
    /// Stage 38 is the last of the second chapter and may be reached from the album. Stage 39
    /// belongs to the third, which was never chosen, so the same road ends in an alert.
    /// </summary>
    [Fact]
    public void Three_presses_lead_from_the_wish_for_a_hero_to_the_stage_that_drops_him()
    {
        Manager.loadingManager.groupSelectManager.AddSaveGroup(2);
        game.Pass(37);
        new HeroRounds().Take(game);    // while a scroll waits, the album opens there
        game.Click("seal_btn");
        game.Click(game.Shown<PictureScrollPrefabManager>().First(cell => Manager.gamedata.getPlayerBaseInfo(cell.HeroID).name == "邓艾").sceneObject);
        game.Click("road_1");
        Assert.Equal((38, true), (game.Picker.gameid, game.CanClick("hard1")));

        game.Press(Key.Escape, Key.Escape);
        Assert.True(InMenu);
        Title.OpenStage(39);
        Assert.True(game.SeesAlert(RtAlertInfo.MapGroupLimit));
    }

    [Fact]
    public void The_title_leads_to_the_picker_once_a_faction_is_chosen()
    {
        // Without a saved faction the title has no StartGame button. After Join(2) and a restart
        // it must come from the saved data.
        game.Saved.Delete("groupselectlist");
        game.Restart();
        game.EnterTitle();
        Assert.False(game.CanClick("StartGame"));
        game.Click("Start");
        game.Join(2);

        game.Restart();
        game.EnterTitle();
        game.Click("StartGame");
        Assert.True(InPicker && game.Sees("五色棒") && !Title.TitlePanel.visible);
        game.Click("MainCity");
        Assert.Equal(Screen.Menu, Manager.CurrentScreen);
    }

    [Fact]
    public void The_titles_own_start_plays_the_prologue_and_then_the_story()
    {
        game.Saved.SetInt("Save2", 3);
        Manager.OnReStartClick();
        Assert.True(game.Sees("进度一 第1关") && game.Sees("进度二 第3关") && game.CanClick("Start"));

        Title.OnButtonClick(new("hard3", null));
        game.Click("Skip");
        game.MarchOut();
        // The button hard3 stands for difficulty 2, as the buttons count from one. A start from
        // the title takes no stamina, so the full 120 remain.
        Assert.Equal((1, 2, false, 120), (Manager.mapid, Manager.hardtype, Manager.finish, Role.power));
    }

    [Fact]
    public void The_titles_Close_leads_to_the_menu_and_ForeverGame_takes_the_notice_away()
    {
        Manager.OnReStartClick();
        Title.OpenActivity();
        Title.OnButtonClick(new("ForeverGame", null));
        Assert.False(game.CanClick("Activity"));

        Title.OnButtonClick(new("Close", null));
        Assert.True(InMenu);
    }

    /// <summary>
    /// 50 points pay for three stages at 15 each. The 5 left over can't buy a fourth, which sends
    /// him back to the menu.
    /// </summary>
    [Fact]
    public void A_sensible_player_spends_his_stamina_on_the_chapter()
    {
        var career = new CampaignCareer();
        Role.power = 50;
        career.Take(game);

        Assert.Equal([1, 2, 3], career.Fights.Select(fight => fight.Bout.Stage));
        Assert.True(Manager.CurrentScreen == Screen.Menu && Role.power < 15);
    }

    [Fact]
    public void What_wants_the_menu_waits_from_the_payment_until_the_player_is_back()
    {
        var visited = false;
        game.OpenPicker();
        game.StartStage(1);
        // Registered after the stage was paid for. The visitor must wait through the battle, the
        // result and the picker, and is called only when the menu comes up.
        Manager.Menu.visitors.Add(() => visited = true);
        game.MarchOut();
        game.EndBattle(won: true);
        game.Click("continue_btn");
        Assert.False(visited);

        game.Click("MainCity");
        Assert.True(visited);
    }

    /// <summary>
    /// Leaving after the march keeps the price, 120 - 15 = 105, and without a win stage 2 stays
    /// closed.
    /// </summary>
    [Fact]
    public void A_stage_that_is_left_gives_no_result_and_no_refund()
    {
        game.OpenPicker();
        game.StartStage(1);
        game.MarchOut();
        Manager.QuitBattle();

        Assert.Equal((true, 105, false), (InPicker, Role.power, game.Picker.HardList.IsOpen(2)));
    }

    [Fact]
    public void The_zone_of_the_day_follows_the_weekday()
    {
        while (Util.GetDateTime().DayOfWeek != DayOfWeek.Sunday)
            game.Wait(Util.Day);
        // The list runs from Sunday to Saturday, and each step moves the clock on by a day.
        // Assert.All carries on after a failure, but a failed day skips its Wait, so the first
        // failure is the one to read.
        Assert.All([10, 7, 8, 9, 7, 8, 9], zone =>
        {
            Assert.Equal(zone, StageActivityManager.ShowEquipZone());
            game.Wait(Util.Day);
        });
    }

    [Fact]
    public void The_hubs_map_turns_only_to_pages_that_have_stages_and_mirrors_every_second()
    {
        game.Click("stage_btn");
        game.Click("story_btn");
        var map = Manager.Menu.stageManager.stageMainStoryManager;
        map.Planes.ShowOnly(1);
        game.Click("next_btn");
        // With the starting stages only one page has anything to show, so turning on leads back to
        // index 0.
        Assert.Equal((0, 103), (map.index, map.StagePrefabInfos[0].sceneObject.position.X));

        map.liststageselect.AddRange(Enumerable.Range(1, 7));
        game.Click("next_btn");
        game.Click("next_btn");
        // A mirrored page places its stages at the negated x, here -103 instead of 103.
        Assert.Equal(("2", -103), (map.PageText.text, map.StagePrefabInfos[0].sceneObject.position.X));
    }
}
