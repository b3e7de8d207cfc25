using static Halvex.HalvexTaskManager;
using Goal = Halvex.HalvexStruct.ActivityFinishType;

namespace Halvex.Tests;

/// <summary>Whatever a task or an activity waits for, some feature reports when the player does it.</summary>
public sealed class ReportScenarios : IDisposable
{
    const int GuoJia = 28, SwordRain = 21001, FineHelmet = 51010, Scroll = 30068;

    readonly Playtest game = new();
    readonly HashSet<Enum> moved = [];

    TaskBook Tasks => game.Manager.Menu.taskManager.Book;
    ActivityGoals Goals => game.Manager.Menu.activityManager.Goals;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Play_moves_every_counter_that_the_tables_listen_to()
    {
        game.EnterMenu();
        Moves(GoOnARun, TaskType.PlayCount, TaskType.KillEnemy, TaskType.KillShu, TaskType.KillWei, TaskType.KillWu, TaskType.KillQun,
            TaskType.KillBoss, TaskType.StageMax, TaskType.LeaderLv);
        Moves(DrawTalents, TaskType.UnlockCard, TaskType.LevelUpCard);
        Moves(RaiseATalent, TaskType.LevelUpCard);
        Moves(CastByHand, TaskType.UseSKill);

        game.MusterForTower(level: 20, cleared: 12);
        foreach (var item in game.Manager.gamedata.itemlist.Keys)
            game.Manager.Items.AddItem(item, item == ItemConfig.silverid ? 5_000_000 : 5000);
        game.BackToMenu();
        Moves(() => game.Manager.Menu.AddAitem(GuoJia, 1), Goal.HeroBroken);
        Moves(RaiseLeader, TaskType.ExpUse, Goal.HeroBroken);
        Moves(WinTheChapter, TaskType.FinishStage, TaskType.FinishStageID, TaskType.AllPower, TaskType.AllFinish, Goal.FinishStage);
        Moves(Recruit, TaskType.LotteryHero, TaskType.LotteryEquip);
        Moves(WearAndEnchant, TaskType.Enchant, Goal.EquipUp, Goal.EnchantPart);
        Moves(Smelt, Goal.Decompose, Goal.Sublimation);
        Moves(WorkOnTowerGear, Goal.Strength, Goal.Make, Goal.Refine, Goal.Inscriptions, Goal.Awake);
        Moves(BuildACity, Goal.CityLevel, Goal.CityMainLevel);
        Tasks.ClaimAll(TaskGroup.PlayerLevel, viplevel: 0);     // a finished tier counts no further
        Moves(WatchANotice, TaskType.ADReward, Goal.AdReward);
        Moves(() => Assert.Null(new Honours(game.Manager.Holdings).Buy()), TaskType.CardReward);
        Moves(ComeBackTomorrow, TaskType.Login);

        Assert.Empty(Progress().Keys.Except(moved));
    }

    void Moves(Action play, params Enum[] counters)
    {
        var before = Progress();
        play();
        game.BackToMenu();
        var after = Progress();
        Assert.All(counters, counter => Assert.True(after[counter] > before[counter], $"{counter} stands still"));
        moved.UnionWith(counters);
    }

    // A meal is served by the hour, and waits for nothing.
    Dictionary<Enum, int> Progress() => Tasks.listtaskinfo.Where(row => row.type != TaskBook.Meal)
        .Select(row => (Counter: (Enum)(TaskType)row.typevalue, Value: Tasks[row.taskid].taskvalue + (int)Tasks[row.taskid].taskstatus))
        .Concat(Goals.Rows.Select(row => (Counter: (Enum)(Goal)row.finishtype, Value: Goals[row.idx].finishcount)))
        .AggregateBy(row => row.Counter, 0, (sum, row) => sum + row.Value).ToDictionary();

    void GoOnARun()
    {
        var bot = new ArcheryBot(game);
        (game.Manager.Role.maxstageid, HalvexGameSettingInfo.stagecontinue) = (48, true);
        game.Give($"{ItemConfig.goldid}x100000000");
        bot.SpendGold();
        bot.Play();
        game.GoHome();
    }

    void DrawTalents()
    {
        game.Follow("talent_btn", "lottery10_btn");
        game.Run(4);
        game.Click("confirm_btn");
        game.EquipTalents(SwordRain);
    }

    void RaiseATalent()
    {
        game.Give($"{game.Manager.gamedata.getArrowSkillCardInfo(SwordRain).brokenid}x50 {ItemConfig.jwewlid}x500");
        game.Click("talent_btn");
        TalentMoments.Open(game, SwordRain);
        game.Follow("levelup_btn");
    }

    void CastByHand()
    {
        game.StartRun();
        game.Answer("skill_1");
        game.QuitRun();
        game.GoHome();
    }

    void RaiseLeader()
    {
        game.Receive($"{HeroSteps.LeaderFragment}x500");
        game.OpenLeader();
        game.Follow("levelupmax_btn");
        while (game.Leader.star < 3)
        {
            game.Follow("broken_btn");
            while (game.HeroPanel.changeDialog.sceneObject.active)
            {
                game.Press(Key.Enter);
                game.Run(0.5f);
            }
        }
    }

    // So often that the day's tasks of wins and of stamina are done.
    void WinTheChapter()
    {
        game.Pass(game.Manager.Factions.Chapter.Last - 1);
        var opened = Progress()[Goal.FinishStage];
        game.OpenPicker();
        for (var wins = 0; wins < 20 && Progress()[TaskType.AllFinish] == 0; wins++)
        {
            game.Settle(game.Manager.Factions.Chapter.Last, won: true);
            game.Press(Key.Escape);
        }
        Assert.Equal(opened + 1, Progress()[Goal.FinishStage]);
    }

    void Recruit()
    {
        foreach (var hall in new[] { 0, 1 })
        {
            game.Click("recruit_btn");
            game.Recruit(10, hall);
            game.TurnAllCards();
            game.Decide("confirm_btn");
        }
    }

    void WearAndEnchant()
    {
        var (store, hero) = (game.Manager.Collections.Equipment, game.Manager.playermanager.GetPlayerUUIDList()[1]);
        foreach (var model in new[] { FineHelmet, 53011 })
        {
            var piece = game.GivePiece(model, piece => piece with { star = 4 });
            store.EquipUp(model, piece, hero);
            game.OpenForge(piece, "enchant_btn");
            game.Click("enchantselect_btn");
            game.TapCell(Scroll);
            game.ClickTop("enchant_btn");
            game.Follow("enchantsave_btn");
            game.BackToMenu();
        }
    }

    // Three bars at a time are among the amounts that count.
    void Smelt()
    {
        game.EnterByDrawer("decompose_btn");
        game.Follow("add_btn", "add_btn", "add_btn", "sublimation_btn", "confirm_btn");
        game.Press(Key.Escape);
        game.Follow("change_btn", "sublimation_btn");
    }

    void WorkOnTowerGear()
    {
        game.OpenFloor();
        game.Follow("equip_btn");
        foreach (var (work, times) in new[] { ("make", 3), ("strength", 9), ("refine", 12), ("inscription", 8), ("awake", 1) })
        {
            game.Click($"{work}_btn");
            for (var time = 0; time < times; time++)
                game.Follow($"{work}levelup_btn");
        }
    }

    void BuildACity()
    {
        game.OpenMap();
        game.Rule(MapSteps.Chenliu);
        game.TapCity(MapSteps.Chenliu);
        game.Follow("info_btn", "citylvup_btn", "maincitylvup_btn");
    }

    // One that is skipped with an item counts for the tasks alone.
    void WatchANotice()
    {
        var before = Progress();
        game.Follow("activity_btn", "autoreward_btn");
        Assert.Equal((true, before[Goal.AdReward]), (Progress()[TaskType.ADReward] > before[TaskType.ADReward], Progress()[Goal.AdReward]));
        game.BackToMenu();
        game.Manager.Items.ConsumeItem(ItemConfig.AdSkip, game.Held(ItemConfig.AdSkip));
        game.Follow("song_btn", "addpoint_btn", "confirm_btn");
    }

    void ComeBackTomorrow()
    {
        game.Wait(Util.Day);
        game.Restart();
        game.EnterMenu();
    }
}
