namespace Halvex.Tests;

/// <summary>The display of the archery battle, and the panels that stop it.</summary>
public static class RunPanelMoments
{
    const int Vip = 501;

    [Moment]
    public static void Display(Playtest game)
    {
        Begin(game);
        game.Picture("bare", settle: 1);
        game.QuitRun();
        game.GoHome();

        game.EquipTalents(21005, 21001, 21025, 21007, 21022);
        game.StartRun();
        game.Battle.LuckValue = 12;
        game.Press(Key.Q);
        game.Picture("skills", settle: 2);

        game.Press(Key.Z, Key.One);
        game.Picture("drawer", settle: 0.3f);
    }

    [Moment]
    public static void DisplayOfAVeteran(Playtest game)
    {
        game.EnterMenu();
        ResearchMoments.Study(game, levels: 400);
        game.EquipTalents(21005, 21010, 21012, 21007, 21022);
        game.StartRun(stage: 188);
        game.Battle.LuckValue = 987_654;
        game.Click("arrow_btn");
        game.Battle.arrowUIManager.arrowStoneUIManager.Show(heroid: 71);
        game.Picture("boss", settle: 1);
    }

    [Moment]
    public static void Choice(Playtest game)
    {
        Begin(game);
        game.ReachNextLevel();
        game.Picture("dealing", settle: 0.25f);
        game.Picture("first");
        game.Click("card_1");
        game.Film("taken", seconds: 1);

        (game.Manager.Role.viplevel, game.Manager.Role.diamond) = (Vip, 100);
        game.GiveCards(5, 21001, 21024, 21017);
        game.GiveCards(8, 21022, 21034, 21028, 21013);
        game.ReachNextLevel();
        game.Run(0.6f);
        game.PointAt(game.Battle.fightSkillManager.PlayerCardManagers[1].sceneObject);
        game.Picture("composition");
    }

    [Moment]
    public static void EveryCardFitsTheChoice(Playtest game)
    {
        Begin(game);
        game.ReachNextLevel();
        game.Run(0.6f);
        var (slots, cards) = (game.Battle.fightSkillManager.PlayerCardManagers, game.Manager.gamedata.arrowskillcardinfolist.Rows);
        foreach (var card in cards)
        {
            slots[0].Show(card, CardHand.TopLevel, isNew: true);
            World.Root.Arrange();
            var room = slots[0].partners.text == "" ? slots[0].partners.sceneObject.WorldRect.Min : slots[0].partners.sceneObject.WorldRect.Max;
            game.Check(slots[0].figures.sceneObject.WorldRect.Min.Y >= room.Y, $"{card.name} fits its card");
        }
        var longest = cards.OrderByDescending(card => (card.desc + card.FiguresAt(1) + game.Manager.gamedata.ComposeDesc(card)).Length);
        foreach (var (slot, card) in slots.Zip(longest))
            slot.Show(card, CardHand.TopLevel, isNew: false);
        game.Picture("longest");
    }

    [Moment]
    public static void Wheel(Playtest game)
    {
        Begin(game, stage: 50);
        game.GiveCards(8, 21001, 21013);
        for (var boss = 1; boss <= 3; boss++)
        {
            game.Battle.arrowLottery.Show();
            if (boss == 1)
                game.Picture("turning", settle: 1.5f);
            game.Answer("lottery_btn");
            game.Picture($"won_{boss}", settle: 1.5f);
            game.Click("confirm_btn");
        }
    }

    [Moment]
    public static void Pause(Playtest game)
    {
        Begin(game);
        game.GiveCards(4, 21001, 21024, 21017, 21022, 21034);
        game.Press(Key.Escape);
        game.Picture("cards");
        game.Click("held_card");
        game.Picture("described");
    }

    [Moment]
    public static void FallAndResult(Playtest game)
    {
        Begin(game);
        game.RunUntil(() =>
        {
            if (game.CanClick("card_1"))
                game.TakeCard();
            return game.CanClick("finish_btn");
        }, seconds: 720);
        game.Picture("fallen");
        game.Answer("finish_btn");
        game.Picture("counting", settle: 0.7f);
        game.Picture("result", settle: 2.5f);
        game.Click("continue_btn");
        game.Picture("sword");
        game.Picture("rack", settle: 1.8f);
    }

    [Moment]
    public static void TimeIsUp(Playtest game)
    {
        Begin(game);
        game.Battle._fighttime = 0.1f;
        game.RunUntil(() => game.CanClick("finish_btn"));
        game.Picture("offer");
    }

    [Moment]
    public static void EmptyAndRichResults(Playtest game)
    {
        Begin(game, stage: 200);
        game.Battle._fighttime = 0;
        game.Picture("late");
        game.Answer("finish_btn");
        game.Picture("empty", settle: 2);
        game.GoHome();

        game.StartRun();
        for (var boss = 0; boss < 3; boss++)
            game.Battle.Waves.CountBossDeath();
        game.Battle.arrowStageUIManager.UpdateStoneUI(87_654);
        game.Manager.Role.AddGold(123_456);
        game.FallToBoss();
        game.Run(1);
        game.Answer("finish_btn");
        game.Picture("rich", settle: 6);
    }

    static void Begin(Playtest game, int stage = 1)
    {
        game.EnterMenu();
        game.StartRun(stage);
    }
}
