namespace Halvex.Tests;

public sealed class RunPanelScenarios : IDisposable
{
    const int Vip = 501, Drums = 21005, Rain = 21001, LastStand = 21044;

    readonly Playtest game = new();

    public RunPanelScenarios() => game.EnterMenu();

    AutoRotation Battle => game.Battle;
    FightSkillManager Choice => Battle.fightSkillManager;
    HXDataRole Role => game.Manager.Role;
    int Casts => game.Logged.Count(line => line.StartsWith("AddSkill "));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("fall", "finish_btn")]
    [InlineData("clock", "finish_btn")]
    [InlineData("clock", "recover_btn")]
    [InlineData("", "pause_btn quit_btn confirm_btn")]
    [InlineData("intro", "pause_btn quit_btn confirm_btn")]
    [InlineData("fall", "recover_btn pause_btn quit_btn confirm_btn")]
    public void Every_way_out_leads_through_the_result_to_a_living_menu(string end, string clicks)
    {
        (Role.viplevel, HalvexGameSettingInfo.speed, HalvexGameSettingInfo.music) = (Vip, 2, true);
        game.Click("fight_btn");
        game.Run(end == "intro" ? 0.3f : 1.2f);
        if (end == "fall")
            Battle.FinishGame();
        if (end == "clock")
            Battle._fighttime = 0.01f;
        game.Frame();

        foreach (var button in clicks.Split(' '))
            game.Answer(button);
        game.Run(3);
        game.GoHome();
        game.Run(3);
        Assert.Equal((1f, "main", true, true), (World.Clock.Scale, World.Audio.Music, Battle.finish, game.CanClick("fight_btn")));

        game.StartRun();
        Assert.Equal((2f, true), (World.Clock.Scale, game.CanClick("pause_btn")));
    }

    [Theory]
    [InlineData(300, false)]
    [InlineData(0, true)]
    public void Enter_revives_a_fallen_hero_and_ends_a_run_whose_time_is_up(float secondsLeft, bool ends)
    {
        game.StartRun();
        Battle._fighttime = secondsLeft;
        Battle.FinishGame();
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(0.2f);
        Assert.Equal(ends, Battle.arrowUIManager.arrowResultUIManager.sceneObject.active);
    }

    [Theory]
    [InlineData("finish_btn")]
    [InlineData("recover_btn")]
    public void The_result_of_a_run_that_the_clock_has_ended_names_the_way_on(string answer)
    {
        game.StartRun();
        Battle._fighttime = 0.01f;
        game.Frame();
        game.Answer(answer);
        game.Run(3);
        Assert.True(game.Sees("鸣金收兵") && game.Sees("时间选“无尽”"));
    }

    [Fact]
    public void The_result_is_saved_before_it_is_left()
    {
        Role.viplevel = Vip;
        game.StartRun();
        while (Battle.stage < 20)
            Battle.Waves.Advance();
        Battle.arrowStageUIManager.UpdateStoneUI(57.9f);
        game.QuitRun();

        game.StartAgain();
        var menu = game.Manager.Menu;
        Assert.Equal((20, 63), (Role.maxstageid, Role.exp));
        Assert.Equal(63, menu.GetItemExp(game.Manager.Items.ChoiceItemList((AItem.ItemValueType)3)));
        Assert.InRange(menu.giftRewardManager.playerGiftRewardInfo.itemcount, 10, 11);
    }

    [Theory]
    [InlineData(6, 1, 105, 0)]
    [InlineData(7, 1, 95, 4)]
    [InlineData(200, 1, 95, 95)]
    [InlineData(200, 194, 105, 105)]
    [InlineData(200, 195, 105, 0)]
    public void Gift_of_a_run(int stage, int start, int percent, int gift) => Assert.Equal(gift, RunResult.GiftOf(stage, start, percent));

    [Fact]
    public void The_leaders_experience_ends_at_the_top_level()
    {
        var top = game.Manager.Menu.RowOfLevel(HXDataRole.TopLevel);
        Role.exp = top.leadtotal - 1;
        game.StartRun();
        Battle.arrowStageUIManager.UpdateStoneUI(500);
        game.QuitRun();
        game.Run(2);
        Assert.Equal((top.leadtotal, 1f), (Role.exp, Battle.arrowUIManager.arrowResultUIManager.ExpSlider.value));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_boss_and_a_level_in_one_instant_give_the_wheel_and_then_one_choice(bool bossFirst)
    {
        game.StartRun(stage: 50);
        if (bossFirst)
            Battle.arrowLottery.Show();
        game.ReachNextLevel();
        if (!bossFirst)
            Battle.arrowLottery.Show();

        var time = World.Clock.Time;
        Assert.False(game.Sees("择一技"));
        game.RunUntil(() => game.CanClick("confirm_btn"), seconds: 10);
        game.Click("confirm_btn");
        game.Run(2);
        Assert.Equal(time, World.Clock.Time);

        game.TakeCard();
        game.Run(0.5f);
        Assert.Equal((2, false, false), (Battle.ArrowLevel, Choice.select, World.Clock.IsHeld));
    }

    [Fact]
    public void Escape_stops_the_fight_also_while_the_chosen_card_still_flies()
    {
        game.StartRun();
        game.ReachNextLevel();
        game.RunUntil(() => game.CanClick("card_1"));
        game.Press(Key.One, Key.Escape);
        game.Run(1);
        Assert.Equal((true, false, 1), (game.CanClick("quit_btn"), Choice.select, game.Hand.skilllist.Count + game.Hand.passivelist.Count));

        game.Press(Key.Escape);
        Assert.False(World.Clock.IsHeld);
    }

    [Fact]
    public void The_wheel_grants_what_is_lit_and_takes_turns_with_one_three_and_five_lights()
    {
        int Worth() => game.Hand.skilllist.Values.Concat(game.Hand.passivelist.Values).Sum(card => card.level);

        game.StartRun(stage: 50);
        game.GiveCards(1, Rain, Drums, 21028);
        List<int> gains = [];
        for (var boss = 0; boss < 3; boss++)
        {
            var before = Worth();
            Battle.arrowLottery.Show();
            game.Answer("lottery_btn");
            Assert.False(game.CanClick("confirm_btn"));     // before he has seen the prizes
            game.Run(8);
            gains.Add(Worth() - before);
            game.Press(Key.Escape);
        }
        Assert.Equal([1, 3, 5], gains.Order());
    }

    [Fact]
    public void A_hand_that_cannot_grow_is_healed_and_the_battle_goes_on()
    {
        game.StartRun();
        game.GiveCards(10, 21005, 21006, 21007, 21008, 21010, 21012, 21004, 21013, 21018, 21019, 21021, 21022);
        Battle.TowerHp = 100;
        game.ReachNextLevel();
        Assert.Equal((false, false), (Choice.select, World.Clock.IsHeld));
        Assert.Equal(100 + MathF.Ceiling(Battle.TowerHpMax * 0.3f), Battle.TowerHp);
    }

    [Fact]
    public void The_bar_of_the_last_level_is_full()
    {
        game.StartRun();
        while (Battle.RougeExp != 0)
        {
            game.ReachNextLevel();
            Choice.Close();
        }
        game.Frame();
        Assert.Equal(1, Battle.arrowUIManager.LevelExpText.value);
    }

    [Theory]
    [InlineData(Key.Three)]
    [InlineData(Key.Five, Key.Six, Key.Seven, Key.One, Key.Four)]
    [InlineData(Key.Right, Key.Enter)]
    public void Keys_that_are_mashed_in_the_fight_take_no_card(params Key[] keys)
    {
        game.StartRun();
        game.ReachNextLevel();
        var third = Choice.PlayerCardManagers[2].SkillId;
        foreach (var key in Enumerable.Repeat(keys, 4).SelectMany(round => round))
        {
            game.Run(0.2f);
            game.Press(key);
        }
        game.Run(0.6f);
        game.Press(Key.Escape, Key.P);
        Assert.Equal((true, false), (Choice.select, game.Sees("暂歇")));

        game.Press(Key.Three);
        game.Run(0.6f);
        Assert.Equal((1, false), (game.Hand.LevelOf(third), World.Clock.IsHeld));
    }

    [Fact]
    public void A_pause_that_comes_too_late_throws_neither_revive_nor_result_away()
    {
        game.StartRun();
        Battle.FinishGame();
        game.Run(0.2f);
        game.Press(Key.Escape);
        game.Answer("recover_btn");
        Assert.False(Battle.finish);

        Battle.FinishGame();
        game.Run(0.2f);
        game.Press(Key.Escape);
        Assert.True(game.Sees("鸣金收兵"));
    }

    [Fact]
    public void Enter_ends_a_pause_even_if_the_keys_gave_up_the_last_run()
    {
        game.StartRun();
        game.Press(Key.Escape, Key.Left, Key.Left, Key.Enter);
        for (var press = 0; press < 3; press++)
        {
            game.Run(1);
            game.Press(Key.Enter);
        }
        game.RunUntil(() => !Battle.finish);

        game.Press(Key.Escape, Key.Enter);
        Assert.Equal((false, false), (Battle.finish, World.Clock.IsHeld));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(Vip, 5)]
    public void All_three_cards_can_be_taken_a_few_times_in_a_run(int viplevel, int times)
    {
        Role.viplevel = viplevel;
        game.StartRun();
        for (var time = 1; time <= times; time++)
        {
            game.ReachNextLevel();
            game.Answer("all_btn");
            game.RunUntil(() => !World.Clock.IsHeld, seconds: 1);
            Assert.True(game.Hand.skilllist.Count + game.Hand.passivelist.Count >= 3);
        }
        game.ReachNextLevel();
        game.Run(1);
        game.Press(Key.Four);
        game.Run(1);
        Assert.True(World.Clock.IsHeld);
    }

    [Fact]
    public void Time_waits_until_the_chosen_card_has_reached_the_hero_or_the_player_taps_again()
    {
        game.StartRun();
        foreach (var hurries in new[] { false, true })
        {
            game.ReachNextLevel();
            game.Answer("card_2");
            game.Run(0.2f);
            Assert.True(World.Clock.IsHeld);
            if (hurries)
                game.Press(Key.One);
            else
                game.Run(0.5f);
            Assert.False(World.Clock.IsHeld);
        }
        Assert.Equal(2, game.Hand.skilllist.Values.Concat(game.Hand.passivelist.Values).Sum(card => card.level));
    }

    [Theory]
    [InlineData(0, 100, 0, 100)]
    [InlineData(Vip, 100, 3, 60)]
    [InlineData(Vip, 39, 2, 19)]
    [InlineData(Vip, 0, 1, 0)]
    public void Refreshes_are_for_nobles_and_the_first_is_free(int vip, int diamonds, int refreshes, int diamondsLeft)
    {
        (Role.viplevel, Role.diamond) = (vip, diamonds);
        game.StartRun();
        game.ReachNextLevel();
        var clicks = 0;
        for (; Choice.Refreshbtns.visible && clicks < 9; clicks++)
            game.Answer("refresh_btn");
        Assert.Equal((refreshes, diamondsLeft), (clicks, Role.diamond));
    }

    [Fact]
    public void Double_speed_is_for_nobles_and_its_refusal_only_pauses()
    {
        game.StartRun();
        game.Click("speed_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.VipLevelLimit) && World.Clock.IsHeld);
        game.Click("cancel_btn");
        Assert.Equal(1, World.Clock.Scale);

        Role.viplevel = Vip;
        game.Press(Key.V, Key.Escape, Key.Escape);
        Assert.Equal((2f, 2, true), (World.Clock.Scale, game.Saved.GetInt("speed"), game.Sees("2X")));
        game.Press(Key.V);
        Assert.Equal(1, World.Clock.Scale);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(Vip, 2)]
    public void A_run_takes_no_more_of_the_grid_battles_speed_than_it_allows(int viplevel, int expected)
    {
        (Role.viplevel, HalvexGameSettingInfo.speed) = (viplevel, 4);
        game.StartRun();

        Assert.Equal((expected, true, 4), ((int)World.Clock.Speed, game.Sees($"{expected}X"), HalvexGameSettingInfo.speed));
    }

    [Fact]
    public void Music_that_is_switched_on_in_the_pause_is_the_battles()
    {
        HalvexGameSettingInfo.music = false;
        game.StartRun();
        game.Click("pause_btn");
        game.Click("music_btn");
        Assert.Equal(("archery", 1), (World.Audio.Music, game.Saved.GetInt("music")));
    }

    [Theory]
    [InlineData(25, 0, 25)]
    [InlineData(25.5f, 1, 0.5f)]
    [InlineData(126, 2, 1)]
    public void Luck_above_the_price_buys_levels_for_this_run(float luck, int levels, float luckLeft)
    {
        game.StartRun();
        var life = Battle.TowerHpMax;
        Battle.LuckValue = luck;
        game.Press(Key.X, Key.One, Key.One, Key.One);
        Assert.Equal(luckLeft, Battle.LuckValue);
        Assert.Equal(levels * 0.12f, Battle.TowerHpMax / life - 1, 0.04f);  // each is felt
        Assert.Equal(0, game.Manager.Collections.Research.GetPlayerArrowInfo(7).level);
    }

    [Fact]
    public void A_pad_buys_levels_and_sets_the_speed_while_its_stick_only_steers()
    {
        Role.viplevel = Vip;
        game.StartRun();
        Battle.LuckValue = 26;
        game.Press(Key.Left, Key.Up);
        Assert.Null(World.Input.Ring.Area);

        game.PressOnPad(Key.Right, Key.Enter, Key.Up, Key.Enter, Key.Enter);
        Assert.Equal((UIPlaneType.Tower, 1f), (Battle.arrowUIManager.upgrades.UIPlaneType, Battle.LuckValue));
        game.PressOnPad(Key.Up, Key.Left, Key.Enter);
        Assert.Equal(2, World.Clock.Scale);
    }

    [Fact]
    public void Every_active_card_can_be_cast_for_its_mana()
    {
        game.StartRun(stage: 10);
        game.Run(3);
        foreach (var card in game.Manager.gamedata.arrowskillcardinfolist.Rows.Where(card => card.IsActive))
        {
            Choice.Close();
            Hold(card.id);
            (Battle.Mana, Battle.TowerHp) = (Battle.ManaMax, Battle.TowerHpMax);
            Battle.arrowUIManager.StartRun();
            game.Frame();
            Assert.Equal(Battle.ManaMax - card.mana, Battle.Mana, tolerance: 2);
            Assert.Contains($"AddSkill {card.name} 6", game.Logged);
            Assert.Equal(card.bufflist != "", game.Shown<ArrowSpellIconPrefabManager>().Any(badge => badge.ArrowInfoIdx == card.id));
        }
    }

    [Theory]
    [InlineData(Drums, 1, 0, "法力不足")]
    [InlineData(LastStand, 0.2f, 1, "生命值低于:")]
    public void A_card_that_cannot_be_cast_says_why_and_costs_nothing(int card, float life, float mana, string reason)
    {
        game.StartRun();
        Hold(card);
        (Battle.TowerHp, Battle.Mana) = (Battle.TowerHpMax * life, Battle.ManaMax * mana);
        game.Frame();
        Assert.Equal((true, 0), (game.Sees(reason), Casts));
        Assert.True(Battle.Mana >= Battle.ManaMax * mana);
    }

    [Fact]
    public void Only_a_talent_is_cast_by_hand_at_its_own_level_once_in_its_cooldown_and_never_in_a_pause()
    {
        game.EquipTalents(Drums);
        game.StartRun();
        game.Press(Key.Escape);
        game.GiveCards(1, Drums, Rain);
        game.Logged.Clear();
        game.Press(Key.Q);
        Assert.Equal(0, Casts);

        Battle.Mana = Battle.ManaMax;
        World.Input.PressKey(Key.Escape);
        Array.ForEach([Key.Q, Key.Q, Key.E], key => World.Input.PressKey(key));
        Assert.EndsWith(" 1", game.Logged.Single(line => line.StartsWith("AddSkill ")));
        Assert.Single(game.Shown<ArrowSpellIconPrefabManager>());

        game.GiveCards(1, Rain);
        Assert.Single(game.Shown<ArrowSpellIconPrefabManager>());
    }

    [Fact]
    public void A_talent_that_is_composed_loses_its_button_and_the_others_keep_theirs()
    {
        var recipe = game.Manager.gamedata.arrowcardcomposeinfolist.Rows.First(it => it.composeid1 == Rain);
        game.EquipTalents(Rain, Drums);
        game.StartRun();
        game.GiveCards(1, Rain, Rain, Rain, Rain, recipe.composeid2, recipe.targetid);
        Assert.Equal(["skill_2"], game.Shown<ArrowSkillPrefabManager>().Select(slot => slot.sceneObject.name));
    }

    [Fact]
    public void Spells_come_only_with_their_card()
    {
        game.StartRun();
        game.Frame();
        Assert.False(game.Sees("通天箓 ："));
        game.GiveCards(1, CardRules.SpellCard);
        game.Run(1);
        Assert.Single(game.Texts, text => text.StartsWith("通天箓 ："));
        Assert.False(game.CanClick("spell_btn"));
    }

    [Theory]
    [InlineData("spell_btn", true)]
    [InlineData("discard_btn", false)]
    public void The_talent_for_spells_holds_one_ready_and_the_next_a_minute_later(string button, bool cast)
    {
        const int Cheer = 31001;
        Chance.Seed(1);
        game.EquipTalents(CardRules.SpellCard);
        var fight = new Skirmish(game);
        var cell = Battle.arrowUIManager.ArrowSpellPrefabs[0];
        fight.RunAlone(9);      // the first spell that came by itself wears off
        cell.UpdateArrowSpellUI(Cheer);
        game.Click(button);
        Assert.Equal(cast, game.Shown<ArrowSpellIconPrefabManager>().Any(badge => badge.ArrowInfoIdx == Cheer));

        fight.RunAlone(58.5f);
        game.Press(Key.T);
        Assert.Equal((0, "刷新中", "1秒"), (cell.ArrowInfoIdx, cell.NameText!.text, cell.DescText.text));
        fight.RunAlone(1);
        Assert.NotEqual(0, cell.ArrowInfoIdx);
    }

    [Fact]
    public void No_spell_is_awaited_behind_the_menu()
    {
        game.EquipTalents(CardRules.SpellCard);
        game.StartRun();
        var cell = Battle.arrowUIManager.ArrowSpellPrefabs[0];
        cell.Refresh();
        game.QuitRun();
        game.GoHome();

        var left = cell.DescText.text;
        game.Run(3);

        Assert.Equal(left, cell.DescText.text);
    }

    [Fact]
    public void Every_spell_fits_its_button_at_the_top_level()
    {
        var talents = game.Manager.Collections.Talents;
        game.EquipTalents(CardRules.SpellCard);
        while (talents.NextLevel(CardRules.SpellCard).next != 0)
            talents.Raise(CardRules.SpellCard);
        game.StartRun();
        game.Frame();
        Assert.True(game.CanClick("spell_btn"));

        Assert.All(game.Manager.gamedata.arrowspellcardinfolist.Keys, spell =>
        {
            Battle.arrowUIManager.ArrowSpellPrefabs[0].UpdateArrowSpellUI(spell);
            Assert.Empty(Flaws.OnScreen());
        });
    }

    [Fact]
    public void The_display_allocates_nothing_while_its_figures_change()
    {
        ResearchMoments.Study(game, levels: 100);
        game.EquipTalents(Drums, Rain);
        game.StartRun();
        Battle.LuckValue = 20_000;
        game.Press(Key.Q, Key.Z);
        game.Run(0.5f);
        World.Clock.Hold(this);

        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 100; frame++)
            {
                (Battle.TowerHp, Battle.LuckValue, Battle._fighttime) = (Battle.TowerHp - 70, Battle.LuckValue + 99, Battle._fighttime - 1);
                World.Frame();
                Battle.arrowUIManager.sceneObject.Arrange();
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Allocated();
        Assert.Equal(0, Allocated());
    }

    [Fact]
    public void Six_runs_fill_the_sword_rack()
    {
        for (var run = 1; run <= 7; run++)
        {
            game.StartRun();
            game.QuitRun();
            game.Answer("continue_btn");
            Assert.Equal(run <= 6, game.Sees("得剑一口"));
            game.RunUntil(() => game.CanClick("fight_btn"), seconds: 4);
        }
        Assert.Equal(6, game.Saved.GetInt("ArrowUnlock"));
    }

    [Fact]
    public void Whatever_is_clicked_the_clock_stands_exactly_while_a_panel_is_open()
    {
        ResearchMoments.Study(game, levels: 300);
        (Role.viplevel, Role.diamond) = (Vip, 500);
        var monkey = new Chance(1);
        string[] everyPanel = ["card-pick", "wheel-won", "victory"];
        for (var clicks = 0; clicks < 600 || everyPanel.Except(game.Heard).Any(); clicks++)
        {
            Assert.True(clicks < 5000, $"never heard {string.Join(", ", everyPanel.Except(game.Heard))}");
            if (game.CanClick("more_btn"))
                game.StartRun(stage: 50);
            else if (game.Manager.Menu.Home.active)
                game.Press(Key.Escape);
            foreach (var enemy in Battle.listenemy.All.Where(enemy => enemy.IsTarget))
                enemy.Reflect(int.MaxValue);

            var widgets = Targets.Reachable().FindAll(it => Targets.At(it.WorldRect.Centre) == it);
            if (widgets.Count > 0)
                game.Click(monkey.OneOf(widgets.FindAll(it => it.name != "quit_btn" || clicks > 400)));
            game.Run(monkey.Range(0f, 0.6f));
            Assert.Equal(game.Shown<BattlePanel>().Any(), World.Clock.IsHeld);
        }
    }

    void Hold(int card)
    {
        game.Hand.Begin([new(card, 6)]);
        Battle.arrowUIManager.RefreshFightSkill();
    }
}
