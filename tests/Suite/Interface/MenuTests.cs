namespace Halvex.Tests;

public class MenuTests
{
    [Theory]
    [InlineData("picturescroll_btn", 29, "需要等级达到30级")]
    [InlineData("record_btn", 34, "需要等级达到35级")]
    [InlineData("pet_btn", 1, "尚未开放")]
    [InlineData("pvp_btn", 40, "尚未开放")]
    public void A_door_that_stays_shut_says_why(string door, int level, string answer)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.level = level;

        if (!game.CanClick(door))
            game.Click("more_btn");
        game.Click(door);

        Assert.True(game.Sees(answer));
    }

    [Theory]
    [InlineData("more_btn", "mission_btn")]
    [InlineData("task_btn")]
    public void Two_ways_lead_to_the_tasks(params string[] way)
    {
        using var game = new Playtest();
        game.EnterMenu();

        game.Follow(way);

        Assert.True(game.CanClick("daily_btn"));
    }

    [Fact]
    public void Back_in_the_menu_the_dots_are_lit_and_harvest_and_pot_come_one_after_the_other()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        var menu = game.Manager.Menu;
        game.Click("stage_btn");
        game.FormCrew();
        game.TowerGear.ShowsTips = true;
        game.Manager.Role.maxstageid = 50;
        foreach (var hero in game.Manager.playermanager.GetPlayerList())
            game.Manager.Items.AddItem(game.Manager.gamedata.getPlayerBaseInfo(hero.InfoId).brokenid, 9999);
        menu.giftRewardManager.AddRewardCount(20);
        game.Wait(2 * Util.Hour);

        game.Click("close_btn");
        foreach (var visitor in new ManagerBase[] { menu.offLineRewardManager, menu.giftRewardManager })
        {
            game.Run(0.5f);
            Assert.Equal([visitor], menu.features.Where(feature => feature.sceneObject.visible));
            game.Press(Key.Escape);
        }

        game.Decide("more_btn");
        Assert.All(["gift_btn", "record_btn", "climbequip_btn", "exchange_btn"], door => Assert.True(menu.Dot(door).IsLit));
    }

    [Fact]
    public void Escape_closes_the_topmost_window_and_no_other()
    {
        using var game = new Playtest();
        game.EnterMenu();
        string[] way = ["info_btn", "changename_btn", "changeconfirm_btn"];
        foreach (var button in way)
            game.Click(button);

        foreach (var button in way.Reverse())
        {
            Assert.False(game.CanClick(button));
            game.Press(Key.Escape);
            Assert.True(game.CanClick(button));
        }
    }

    [Fact]
    public void Escape_leads_from_every_room_back_to_its_door()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        foreach (var way in game.Ways())
        {
            foreach (var door in way)
                game.Click(door);
            game.Run(0.3f);
            game.Press(Key.Escape);
            Assert.True(game.CanClick(way[^1]), way[^1]);
            game.BackToMenu();
        }
    }

    [Theory]
    [InlineData("info_btn", "changename_btn", "changeconfirm_btn")]
    [InlineData("info_btn", "applykey_btn")]
    [InlineData("stage_btn")]
    public void The_keys_go_on_from_the_button_that_led_away(params string[] way)
    {
        using var game = new Playtest();
        game.EnterMenu();
        foreach (var button in way)
        {
            game.Press(Key.Tab);
            World.Input.Focus = Targets.Reachable().Find(it => it.name == button);
            game.Press(Key.Enter);
        }

        foreach (var button in way.Reverse())
        {
            game.Press(Key.Escape);
            Assert.Equal(button, World.Input.Focus?.name);
        }
    }

    /// <summary>A pad has no Tab.</summary>
    [Theory]
    [InlineData]
    [InlineData("more_btn")]
    [InlineData("Icon_btn")]
    [InlineData("powerAdd_btn")]
    [InlineData("info_btn")]
    [InlineData("info_btn", "changename_btn")]
    [InlineData("info_btn", "continue_btn")]
    [InlineData("info_btn", "downloadplayerinfo_btn")]
    [InlineData("info_btn", "restart_btn")]
    public void The_arrows_alone_reach_every_button(params string[] way)
    {
        using var game = new Playtest();
        game.EnterMenu();
        foreach (var button in way)
            game.Click(button);
        game.Run(0.3f);
        game.Press(Key.Down);

        List<SceneObject> reached = [World.Input.Focus!];
        for (var next = 0; next < reached.Count; next++)
        {
            foreach (var arrow in new[] { Key.Up, Key.Down, Key.Left, Key.Right })
            {
                World.Input.Focus = reached[next];
                game.Press(arrow);
                if (!reached.Contains(World.Input.Focus))
                    reached.Add(World.Input.Focus);
            }
        }

        Assert.Empty(Targets.Reachable().Where(it => it.Find<Control>() is { focusable: true, wayOut: false }).Except(reached).Select(it => it.name));
    }

    [Fact]
    public void A_new_player_gets_into_battle_with_Enter_alone()
    {
        using var game = Setups.Started();

        for (var presses = 0; presses < 12 && !game.Manager.Menu.arrowManager.sceneObject.visible; presses++)
        {
            game.Press(Key.Enter);
            game.Run(0.3f);
        }

        Assert.True(game.Manager.Menu.arrowManager.sceneObject.visible);
        Assert.False(game.Manager.Menu.Home.active);
    }
}
