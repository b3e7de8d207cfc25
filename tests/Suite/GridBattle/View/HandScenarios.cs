namespace Halvex.Tests;

/// <summary>The grid battle in the player's hands: pointer, keys and pad.</summary>
public sealed class HandScenarios : IDisposable
{
    readonly Playtest game = new();

    GridView View => game.View;
    Battle Battle => View.Battle;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_is_won_with_the_pointer_alone(bool near)
    {
        game.EnterMenu();
        HalvexGameSettingInfo.scale = near;
        game.ShowStage(1, level: 8);
        PlayOut(() =>
        {
            if (Battle.Control.HasMarks)
            {
                game.TapTile(Battle.Board.Tiles.Where(tile => tile.Light != TileLight.None).MinBy(StepsToEnemy)!);
                return;
            }
            var hero = Battle.Playerlist.First(Battle.Control.CanCommand);
            game.Command(hero, StepsToEnemy(hero.PlayerFloorManager) <= hero.PlayerAtkAction ? "Atk" : "Move");
        });

        int StepsToEnemy(FloorManager tile) => Battle.EnemyList.Min(enemy => HalvexPathManager.getDistanceNodes(tile, enemy.PlayerFloorManager));
    }

    // The cursor waits on the next hero, and the menu on what he would do.
    [Fact]
    public void A_stage_is_won_with_tab_and_enter_alone()
    {
        game.EnterMenu();
        game.ShowStage(1, level: 8);
        PlayOut(() => game.Press(Battle.Control.HasMarks ? [Key.Tab, Key.Enter] : [Key.Enter, Key.Enter]));
    }

    [Theory]
    [InlineData(true, Key.R)]
    [InlineData(true, Key.F)]
    [InlineData(false, Key.Tab)]
    public void The_field_has_a_cursor_and_no_ring_beside_it(bool afterLesson, Key before)
    {
        game.EnterMenu();
        game.Press(Key.Tab);
        if (afterLesson)
            game.Manager.guideManager.guidelist.Clear();
        game.ShowStage(1);
        game.Press(before);
        game.AwaitTurn();
        if (!afterLesson)
            game.Manager.alertManager.ShowContent("且慢");
        game.Run(0.5f);
        Assert.False(game.CanClick("Auto"));

        for (var presses = 0; presses < 4; presses++)
        {
            game.Press(game.CanClick("Auto") ? [] : [Key.Enter]);
            game.Run(0.5f);
        }
        Assert.True(game.CanClick("Auto"));
        Assert.Null(World.Input.Ring.Area);
    }

    [Fact]
    public void Escape_goes_back_one_step_at_a_time_and_then_shows_the_unit_panel()
    {
        var (hero, enemy) = game.FaceToFace();
        game.Press(Key.Tab, Key.Enter, Key.Down, Key.Enter, Key.Enter);
        Assert.Equal(enemy.PlayerFloorManager, View.hand.Cursor);

        Assert.Equal(["marks", "skills", "commands", "", "panel", ""], Enumerable.Range(0, 6).Select(_ => OpenBeforeEscape()));
        Assert.True(Battle.Control.CanCommand(hero));

        string OpenBeforeEscape()
        {
            var open = Battle.Control.HasMarks ? "marks" : View.gameselect.SkillSelectBG.visible ? "skills"
                : game.CanClick("Move") ? "commands" : game.CanClick("Quit") ? "panel" : "";
            game.Press(Key.Escape);
            return open;
        }
    }

    [Fact]
    public void Escape_opens_the_page_of_whom_the_cursor_shows_and_Enter_does_not_retreat()
    {
        var (_, enemy) = game.FaceToFace();
        View.hand.Go(enemy.PlayerFloorManager);
        game.Press(Key.Escape);
        Assert.Equal(enemy.PlayerName, View.gamesetting.PlayerName.text);

        game.Click("Quit");
        game.Press(Key.Enter);
        Assert.True(View.IsOpen && game.CanClick("Quit"));
    }

    [Fact]
    public void Escape_opens_no_page_of_a_hero_who_has_just_fallen()
    {
        var (hero, _) = game.FaceToFace();
        hero.fightbuffValueInfos.Add(new() { buffid = 1, bufftype = (int)FightBuffType.TurnFinishDamage, value = 9999, continuetime = 9 });
        game.Command(hero, "Rest");
        game.RunUntil(() => View.field.FigureOf(hero) == null);
        game.Press(Key.Escape);

        Assert.Contains(View.gamesetting.PlayerName.text, Battle.Playerlist.Select(unit => unit.PlayerName));
    }

    [Theory]
    [InlineData("arrow")]
    [InlineData("letter")]
    [InlineData("cross")]
    public void A_held_direction_steps_once_and_after_a_pause_repeats(string means)
    {
        game.FaceToFace();
        var start = View.hand.Cursor.PostionY;
        if (means != "letter")
            World.Input.PressKey(Key.Up, steers: means == "arrow");
        (World.Input.Steering, World.Input.Cross) = means == "cross" ? (default, Vector2.UnitY) : (Vector2.UnitY, default(Vector2));
        game.Run(0.25f);
        Assert.Equal(start + 1, View.hand.Cursor.PostionY);

        game.Run(3);
        Assert.Equal(Battle.Board.row - 1, View.hand.Cursor.PostionY);
        Assert.True(View.camera.sceneObject.WorldRect.Contains(View.field.AreaOf(View.hand.Cursor).Max));
    }

    [Fact]
    public void The_menu_rolls_open_and_shut_and_obeys_nobody_while_it_shuts()
    {
        game.FaceToFace();
        var menu = View.gameselect;
        game.Press(Key.Enter);
        var opening = Shown(after: 0.05f);
        var hidden = menu.btns[^1].WorldRect.Centre;
        game.Drag(hidden, hidden, frames: 0);
        Assert.True(menu.IsOpen);

        var open = Shown(after: 0.25f);
        game.Press(Key.Escape);

        Assert.False(menu.IsOpen || game.CanClick("Move"));
        Assert.InRange(opening, 1, open - 1);
        Assert.InRange(Shown(after: 0.05f), 1, open - 1);
        Assert.Equal((0, false), (Shown(after: 0.25f), menu.sceneObject.lingers));

        float Shown(float after)
        {
            game.Run(after);
            World.Root.Arrange();
            return menu.SelectMask.size.Y;
        }
    }

    [Fact]
    public void One_press_beside_the_field_lets_all_rest_and_only_in_the_own_turn()
    {
        var (hero, _) = game.FaceToFace();
        game.Click("RestAll");
        Assert.False(Battle.Control.CanCommand(hero) || View.halvexOptionManager.restAll.interactable);
        game.AwaitTurn();
        game.Frame();
        Assert.True(Battle.Control.CanCommand(hero) && View.halvexOptionManager.restAll.interactable);
    }

    [Fact]
    public void Enter_after_a_click_on_a_hero_strikes_wherever_the_menu_stood_last()
    {
        var (hero, _) = game.FaceToFace();
        var (mask, rest) = (View.gameselect.SelectMask, View.gameselect.btns.Single(command => command.name == "Rest"));
        game.TapTile(hero.PlayerFloorManager);
        World.Root.Arrange();
        var (size, last) = (mask.size, rest.WorldRect.Centre);
        game.Press(Key.Escape);
        game.Run(1);
        (mask.size, mask.position) = (size, mask.position + View.field.AreaOf(hero.PlayerFloorManager).Centre - last);

        game.TapTile(hero.PlayerFloorManager);
        game.Press(Key.Enter);

        Assert.Equal("Atk", game.Logged.Last(line => View.gameselect.btns.Any(command => command.name == line)));
    }

    [Theory]
    [InlineData("wheel")]
    [InlineData("key")]
    public void One_gesture_shows_the_whole_field_and_another_the_heroes(string means)
    {
        game.FaceToFace();
        Assert.InRange(HeroHeight(), 80, 130);
        Turn(by: 130);
        Assert.All(Battle.Board.Tiles, tile => Assert.True(View.camera.sceneObject.WorldRect.Contains(View.field.AreaOf(tile).Centre)));
        Turn(by: -130);
        Assert.InRange(HeroHeight(), 80, 130);

        void Turn(float by)
        {
            World.Input.MoveTo(View.camera.sceneObject.WorldRect.Centre);
            if (means == "wheel")
                World.Input.Wheel(by);
            else
                game.Press(Key.T);
            game.Run(1);
        }

        float HeroHeight()
        {
            var puppet = View.field.FigureOf(Battle.Playerlist[0])!.PlayerIcon;
            return puppet.Sprite!.size.Y * puppet.height * View.field.sceneObject.scale.Y;
        }
    }

    [Fact]
    public void A_tap_on_a_tile_that_is_hinted_at_lights_the_reach_and_walks_nowhere()
    {
        game.EnterMenu();
        var hero = game.ShowStage(1).Playerlist[0];
        game.AwaitTurn();
        game.TapTile(hero.PlayerFloorManager);
        game.TapTile(Battle.Board.Around(hero.PlayerFloorManager, 2).First(View.field.IsInReach));

        Assert.True(Battle.Control.HasMarks && Battle.Control.CanCommand(hero));
        Assert.Null(Battle.Board.Tiles.FirstOrDefault(View.field.IsInReach));
    }

    [Fact]
    public void A_tap_on_a_face_means_its_owner_also_when_somebody_stands_behind()
    {
        var (hero, enemy) = game.FaceToFace();
        enemy.RemovePlayer();
        Battle.Board.At(hero.PlayerFloorManager.PostionX, hero.PlayerFloorManager.PostionY - 1)!.AddPlayerInfo(enemy);

        Assert.Equal((enemy, hero), (UnitAt(0.65f), UnitAt(1)));

        // Whoever alone waits for a tap gets it, with all that is seen of him.
        hero.PlayerFloorManager.GetType(FloorManager.TargetMark, toHelp: true);
        Assert.Equal(hero, UnitAt(0.65f));
        hero.PlayerFloorManager.GetType(FloorManager.Unmarked);
        enemy.PlayerFloorManager.GetType(FloorManager.TargetMark);
        Assert.Equal((enemy, hero), (UnitAt(0.94f), UnitAt(1)));

        PlayerInfo? UnitAt(float tilesUp)
        {
            var area = View.field.AreaOf(enemy.PlayerFloorManager);
            return View.field.TileAt(area.Centre + new Vector2(0, tilesUp * area.Size.Y))?.playerinfo;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_badge_of_whom_he_struck_leaves_if_it_hides_a_hero_who_waits(bool hides)
    {
        var (hero, enemy) = game.FaceToFace();
        var (badge, last) = (View.enemyhead.sceneObject, Battle.Playerlist.Last(Battle.Control.CanCommand));
        game.Command(hero, "Rest");
        View.UpdateHeadUI(enemy);
        if (hides)
        {
            last.RemovePlayer();
            Battle.Board.Tiles.Where(tile => tile is { Wall: false, FloorState: true })
                .MinBy(tile => Vector2.Distance(View.field.AreaOf(tile).Centre, badge.WorldRect.Centre))!.AddPlayerInfo(last);
        }
        game.AwaitTurn();

        Assert.Equal(!hides, badge.visible);
    }

    [Fact]
    public void Escape_costs_no_blow_that_a_hero_has_walked_for()
    {
        var (hero, _) = game.FaceToFace();
        game.Command(hero, "Move");
        var goal = Battle.Board.Tiles.First(tile => tile.Light == TileLight.Move);
        foreach (var enemy in Battle.EnemyList.Take(2))
        {
            enemy.RemovePlayer();
            Battle.Board.Around(goal, 1).Last(tile => !tile.Wall && tile.FloorState).AddPlayerInfo(enemy);
        }
        game.TapTile(goal);
        game.AwaitTurn();

        game.Press(Key.Tab, Key.Tab);
        var second = View.hand.Cursor;
        game.Press(Key.Escape);
        game.Run(1);

        Assert.True(Battle.Control.MustPick && game.Sees("打哪一个？\n点别处，就不出手了"));
        Assert.Equal(second, View.hand.Cursor);
    }

    [Fact]
    public void Escape_leads_to_his_commands_whatever_another_hero_has_aimed()
    {
        var (hero, _) = game.FaceToFace();
        game.Command(hero, "Skill");
        game.Press(Key.Enter);
        game.Press(Key.Escape, Key.Escape, Key.Escape);

        game.TapTile(Battle.Playerlist[0].PlayerFloorManager);
        game.TapTile(Battle.Board.Tiles.First(View.field.IsInReach));
        game.Press(Key.Escape);
        game.Run(0.3f);

        Assert.True(game.CanClick("Rest"));
    }

    [Fact]
    public void Dragging_scrolls_and_is_no_tap()
    {
        var (hero, _) = game.FaceToFace();
        var from = View.field.AreaOf(hero.PlayerFloorManager).Centre;
        game.Drag(from, from + new Vector2(100, -60));

        Assert.False(View.gameselect.IsOpen);
        Assert.InRange(Vector2.Distance(View.field.AreaOf(hero.PlayerFloorManager).Centre, from + new Vector2(100, -60)), 0, 15);
    }

    [Fact]
    public void A_drag_over_the_whole_field_sends_nobody_anywhere()
    {
        var (hero, _) = game.FaceToFace();
        game.Press(Key.T);
        game.Command(hero, "Move");
        game.Drag(default, View.field.AreaOf(Battle.Board.Tiles.First(tile => tile.Light == TileLight.Move)).Centre);
        game.Run(1);

        Assert.True(Battle.Control.HasMarks && Battle.Control.CanCommand(hero));
    }

    [Fact]
    public void A_tap_ends_the_banner_and_commands_nobody()
    {
        game.EnterMenu();
        game.ShowStage(1);
        game.RunUntil(() => game.Sees("玩家回合:1"));
        var spot = View.field.AreaOf(Battle.Playerlist[0].PlayerFloorManager).Centre;
        game.Drag(spot, spot, frames: 0);
        game.Run(0.1f);

        Assert.True(Battle.Loop.WaitsForPlayer);
        Assert.False(game.Sees("玩家回合:1") || View.gameselect.IsOpen);
    }

    [Fact]
    public void A_double_click_on_a_command_gives_no_second_order()
    {
        game.EnterMenu();
        game.ShowStage(1);
        game.AwaitTurn();
        game.TapTile(Battle.Playerlist[0].PlayerFloorManager);

        game.Click("Move");
        game.Run(0.1f);
        game.Drag(World.Input.Pointer, World.Input.Pointer, frames: 0);

        Assert.True(Battle.Control.HasMarks && Battle.Control.CanCommand(Battle.Playerlist[0]));
    }

    [Fact]
    public void An_opponent_and_a_hero_who_has_acted_offer_their_details_alone()
    {
        var (hero, enemy) = game.FaceToFace();
        game.Command(hero, "Rest");
        game.AwaitTurn();
        Assert.True(View.field.FigureOf(hero)!.acted.active);

        foreach (var unit in new[] { hero, enemy })
        {
            game.Press(View.gameselect.IsOpen ? [Key.Escape] : []);
            game.TapTile(unit.PlayerFloorManager);
            Assert.Equal(["Info"], View.gameselect.btns.Where(command => command.visible).Select(command => command.name));
        }
    }

    [Theory]
    [InlineData("Atk", "周围无可攻击对象")]
    [InlineData("Skill", "刘备暂无技能可使用!")]
    public void A_command_that_can_do_nothing_says_why_and_costs_no_turn(string command, string tip)
    {
        game.EnterMenu();
        game.ShowStage(1);
        game.AwaitTurn();
        game.Command(Battle.Playerlist[0], command);

        Assert.True(game.Sees(tip));
        Assert.True(Battle.Control.CanCommand(Battle.Playerlist[0]));
    }

    [Fact]
    public void A_skill_that_reaches_nobody_says_so_and_leaves_the_list_open()
    {
        game.EnterMenu();
        var hero = game.ShowStage(5, level: 12, rank: 3).Playerlist[1];
        game.AwaitTurn();
        game.Command(hero, "Skill");
        game.Press(Key.Enter);

        Assert.True(game.Sees("周围无可攻击对象") && View.gameselect.SkillSelectBG.visible);
        Assert.True(Battle.Control.CanCommand(hero));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_taps_and_keys_never_bring_the_battle_to_a_stand(int seed)
    {
        var (chance, keys) = (new Chance(seed), Enum.GetValues<Key>());
        game.EnterMenu();
        for (var move = 0; move < 2500; move++)
        {
            if (!game.Manager.IsBattleShown)
                game.ShowStage(chance.Range(1, 20), level: 15, rank: chance.Range(1, 4)).Playerlist.ForEach(hero => hero.PlayerEXP = hero.PlayerNextEXP - 9);
            var tiles = Battle.Board.Tiles.Where(tile => tile.Light != TileLight.None || !tile.FloorState).ToList();
            var spot = (chance.Range(0, 2) == 0 ? chance.OneOf(Targets.Reachable()).WorldRect : View.field.AreaOf(chance.OneOf(tiles))).Centre;
            if (chance.Range(0, 2) == 0)
                game.Drag(spot, spot, frames: 0);
            else
                game.Press(chance.OneOf([Key.Enter, Key.Enter, Key.Tab, Key.Escape, chance.OneOf(keys), chance.OneOf(keys)]));
            game.Run(chance.Range(0f, 0.4f));
            Assert.Empty(Flaws.OnScreen());
        }

        View.gamesetting.Hide();
        HalvexGameSettingInfo.auto = true;
        game.RunUntil(() => game.Manager.finish, seconds: 900);
    }

    void PlayOut(Action command)
    {
        for (var commands = 0; commands < 200 && View.IsOpen; commands++)
        {
            game.AwaitTurn();
            if (Battle.Loop.WaitsForPlayer)
                command();
        }
        Assert.Equal(Wintype.Win, Battle.Loop.Result);
    }
}
