using static Halvex.HalvexGameSettingInfo;

namespace Halvex.Tests;

/// <summary>What the screen of the grid battle shows, and what its panels do.</summary>
public sealed class ShowScenarios : IDisposable
{
    readonly Playtest game = new();

    GridView View => game.View;
    Battle Battle => View.Battle;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_same_seed_gives_the_same_fight_however_it_is_shown()
    {
        game.EnterAmongEquals();
        var plain = Fight(pace: 1, closeUp: false, quick: false);
        Assert.Equal(plain, Fight(pace: 4, closeUp: true, quick: false));
        Assert.Equal(plain, Fight(pace: 1, closeUp: false, quick: true));

        string Fight(int pace, bool closeUp, bool quick)
        {
            (auto, speed, fight, game.Manager.QuickFight) = (true, pace, closeUp, quick);
            Chance.Seed(7);
            game.ShowStage(6, difficulty: 2, level: 25, rank: 3);
            game.RunUntil(() => game.Manager.finish, seconds: 600);
            return $"{game.Manager.turn}: {string.Join(' ', game.Manager.Battle!.Units.Select(unit => $"{unit.PlayerFloorManager}={unit.PlayerHP}"))}";
        }
    }

    [Fact]
    public void Whenever_the_battle_waits_the_figures_are_where_and_as_the_units_are()
    {
        game.EnterAmongEquals();
        game.ShowStage(8, difficulty: 2, level: 30, rank: 3);
        for (game.AwaitTurn(); View.IsOpen; game.AwaitTurn())
        {
            Assert.Equal(
                Battle.Units.Select(unit => (unit, View.field.PlaceOf(unit.PlayerFloorManager), unit.PlayerHP)).ToHashSet(),
                game.Shown<UnitFigure>().Where(figure => !figure.HasFallen).Select(figure => (figure.Unit, figure.Place, figure.Life)).ToHashSet());
            game.Press(Key.Q);
            game.Run(2);
            game.Press(Key.Q);
        }
    }

    // One of its enemies heals himself while he is made.
    [Fact]
    public void A_stage_opens_without_a_number()
    {
        game.EnterMenu();
        game.ShowStage(76);
        game.RunUntil(() => game.Sees("玩家回合:1") || game.Shown<PopPrefabManager>().Any());
        Assert.True(game.Sees("玩家回合:1"));
    }

    [Fact]
    public void A_number_stays_over_its_unit_while_the_field_is_zoomed()
    {
        var (hero, enemy) = game.FaceToFace();
        game.Command(hero, "Atk");
        game.RunUntil(() => game.Shown<PopPrefabManager>().Any());
        scale = true;
        View.UpdateMapScale();
        game.Run(0.4f);
        World.Root.Arrange();

        var (number, tile) = (game.Shown<PopPrefabManager>().First(), View.field.AreaOf(enemy.PlayerFloorManager));
        Assert.Equal($"{enemy.PlayerHP - enemy.PlayerHPMax}", number.EnemyDamge!.text);
        Assert.Equal(tile.Centre.X, number.sceneObject.worldPosition.X, tolerance: 1);
        Assert.InRange((number.sceneObject.worldPosition.Y - tile.Centre.Y) / tile.Size.Y, 0.5f, 1.2f);
    }

    [Fact]
    public void On_automatic_only_the_first_turn_waits_for_its_banner()
    {
        game.EnterMenu();
        auto = true;
        game.ShowStage(5, level: 12, rank: 3);
        game.RunUntil(() => game.Sees("玩家回合:1"));
        Assert.True(View.IsBusy && game.Sees("众将自行作战，按“自动”收回指挥"));

        game.RunUntil(() => game.Sees("玩家回合:2"), seconds: 90);
        Assert.False(View.banner.Holds || game.Sees("众将自行作战，按“自动”收回指挥"));
        game.RunUntil(() => !game.Sees("玩家回合:2"), seconds: 2.1f);
    }

    [Fact]
    public void What_fire_takes_of_a_life_is_told()
    {
        var (hero, _) = game.FaceToFace();
        soundeffects = true;
        hero.fightbuffValueInfos.Add(new() { buffid = 1, bufftype = (int)FightBuffType.FireIgnorgeDamage, value = 77, continuetime = 9 });
        View.field.FigureOf(hero)!.SetTemper();
        game.Command(hero, "Atk");
        game.RunUntil(() => game.Shown<PopPrefabManager>().Any(pop => pop.EnemyDamge!.text == "-154"));

        Assert.Contains("skill-04-fire", game.Heard);
    }

    [Fact]
    public void A_close_up_shows_a_hero_with_his_own_head_and_a_soldier_with_that_of_his_trade()
    {
        var (hero, enemy) = game.FaceToFace();
        var soldier = Battle.EnemyList.First(unit => unit.IsSoldier);
        Assert.Equal(["face_90008", "face_90160", $"face_{soldier.PlayerProfession}"], new[] { hero, enemy, soldier }.Select(unit => unit.Head("face")!.name));
        Assert.All(new[] { hero, enemy, soldier }, unit => Assert.Equal(UnitLook.Dyes("attack", 7).Length, unit.Head("face")!.Colours.Length));
    }

    [Fact]
    public void Nothing_of_a_battle_that_was_quit_in_a_burst_shows_in_the_next()
    {
        var (hero, _) = game.FaceToFace();
        (music, hero.PlayerAngry) = (true, hero.PlayerAngryMax);
        game.Press(Key.E);
        game.Command(hero, "Atk");
        Assert.True(game.Sees("青龙偃月"));

        game.Click("menu_btn");
        Assert.False(game.CanClick("Rest"));
        game.Click("Quit");
        game.Click("Confirm");
        Assert.Equal((true, 1, "main"), (game.Manager.finish, World.Clock.Scale, World.Audio.Music));

        game.ShowStage(1);
        game.Frame();
        Assert.False(game.Sees("青龙偃月") || game.Sees("华雄") || game.CanClick("Quit"));
        Assert.Equal((Battle.Units.Count(), 2, "grid"), (game.Shown<UnitFigure>().Count(), World.Clock.Scale, World.Audio.Music));
    }

    [Fact]
    public void The_speed_goes_round_and_is_saved()
    {
        game.FaceToFace();
        foreach (var (pace, word) in new[] { (2, "加速x2"), (3, "加速x3"), (4, "加速x4"), (1, "普通") })
        {
            game.Click("Speed");
            Assert.Equal((pace, pace, true), (World.Clock.Speed, game.Saved.GetInt("speed"), game.Sees(word)));
        }
    }

    [Theory]
    [InlineData("Music", "music")]
    [InlineData("Fight", "fight")]
    public void A_switch_of_the_unit_panel_asks_with_the_marker_at_its_value(string button, string saved)
    {
        game.FaceToFace();
        HalvexGameSettingInfo.music = false;
        game.Press(Key.Escape);
        foreach (var (answer, marked, value) in new[] { ("Confirm", 1, 1), ("Cancel", 0, 0) })
        {
            game.Click(button);
            Assert.Equal(marked, Array.FindIndex(View.gamesetting.ConfirmSelect, marker => marker.visible));
            game.Click(answer);
            Assert.Equal((value, true, true), (game.Saved.GetInt(saved), game.CanClick("Quit"), World.Clock.IsHeld));
        }
    }

    [Fact]
    public void Automatic_skills_are_chosen_for_own_heroes_only_and_show_as_they_are_set()
    {
        var (hero, enemy) = game.FaceToFace();
        var skills = hero.KnownSkills().ConvertAll(skill => skill.id);
        game.Command(hero, "Info");
        foreach (var button in new[] { "Auto", "useskill", $"{skills[0]}", "confirmskill", "Auto", "useskill" })
            game.Click(button);
        Assert.Equal([skills[1]], hero.PlayerAutoSkillList);
        Assert.Equal([false, true], game.Shown<Toggle>().Select(toggle => toggle.isOn));

        game.Press(Key.Escape, Key.Escape);
        game.Command(enemy, "Info");
        Assert.False(game.CanClick("Auto"));
    }

    [Fact]
    public void Rest_all_passes_the_turn()
    {
        game.FaceToFace();
        game.Press(Key.Escape);
        game.Click("Rest");
        game.RunUntil(() => game.Sees("敌人回合:1"), seconds: 8);
    }

    [Fact]
    public void Automatic_play_takes_a_waiting_promotion_away()
    {
        var (hero, _) = game.FaceToFace(rank: 1);
        hero.PlayerEXP = hero.PlayerNextEXP;
        game.Command(hero, "Atk");
        game.AwaitTurn();
        game.Press(Key.Q, Key.Down);

        Assert.False(game.CanClick("confirm_btn"));
        Assert.True(game.Sees($"关羽转职为{hero.PlayerProfessionName}"));
    }

    [Fact]
    public void Skills_sound_by_the_sound_option()
    {
        var (hero, _) = game.FaceToFace();
        (soundeffects, music) = (true, false);
        game.Command(hero, "Atk");
        Assert.Contains("skill-01-thrust", game.Heard);
    }

    [Theory]
    [InlineData(71, "bar_green")]
    [InlineData(70, "bar_gold")]
    [InlineData(30, "bar_gold")]
    [InlineData(29, "bar_red")]
    public void A_badge_colours_life_by_its_share(int percent, string bar)
    {
        var (hero, _) = game.FaceToFace();
        hero.PlayerHPMax = 100;
        View.field.FigureOf(hero)!.SetLife(percent);
        View.UpdateHeadUI(hero);
        Assert.Equal(bar, View.playerhead.hpImage.sprite!.name);
    }

    [Fact]
    public void A_city_fight_tells_of_itself_and_stays_automatic()
    {
        game.EnterMenu();
        var garrison = new MapEnemyAddInfo { level = 17, quality = 3 };
        game.ShowBattle(new CityFight(PlayerCityReportType.PlayerFight, game.Band(2), game.Band(1, skip: 2)) { Place = "许昌", Bonus = _ => garrison });
        game.Press(Key.Q);

        Assert.True(game.Sees("许昌") && game.Sees("张飞") && game.Sees("LV:17") && game.Sees("自动"));
        Assert.False(auto || game.Sees("战功"));
    }

    [Fact]
    public void The_abyss_shows_its_lord_at_level_120()
    {
        game.EnterMenu();
        var abyss = new AbyssInfo { name = "虎牢", heroid = 5, turn = 3 };
        game.ShowBattle(new AbyssFight(abyss, game.Band(2), game.Band(1, skip: 3), default));
        Assert.True(game.Sees("虎牢") && game.Sees("张飞") && game.Sees("LV:120"));
    }

    [Fact]
    public void A_friend_takes_no_command_and_acts_in_a_phase_of_his_own()
    {
        game.EnterMenu();
        var friend = game.ShowBattle(new StageWithFriend(game.Band(2))).FriendList[0];
        game.AwaitTurn();
        game.Command(friend, "Info");
        game.Click("Rest");
        game.RunUntil(() => game.Sees("友军回合:1"));
        Assert.Equal(friend, View.playerhead.Unit);
    }

    [Fact]
    public void A_tip_gathers_lines_until_it_has_closed()
    {
        game.FaceToFace();
        var tips = View.tipManager;
        tips.SetExit("华雄");
        tips.OpenTip();
        game.Run(1.6f);
        tips.SetLocked("官渡");
        tips.OpenTip();
        game.Run(1);
        Assert.True(game.Sees("华雄逃走了!\n关卡官渡未解锁!"));

        game.Run(1);
        Assert.Equal((false, ""), (tips.sceneObject.active, tips.tip.text));
    }

    sealed class StageWithFriend(List<HalvexStruct.PlayerInfo> band) : StageFight(1, 0, band[..1])
    {
        protected override Battle CreateMap(HalvexData tables, ILeader leader)
        {
            var battle = base.CreateMap(tables, leader);
            var beside = battle.Board.Around(battle.Playerlist[0].PlayerFloorManager, 1).First(tile => !tile.Wall);
            battle.Place(new(battle), band[1] with { Type = (int)PlayerType.Friend }, beside);
            return battle;
        }
    }
}
