namespace Halvex.Tests;

static class TitleMoments
{
    [Moment]
    public static void Loading(Playtest game)
    {
        game.Saved.SetInt(PriviteManager.Key, 1);
        game.EnterTitle();
        game.Picture("ready", settle: 5);

        // Here it loads too fast to be seen.
        var title = game.Manager.loadingManager;
        title.StartButton.active = title.SelectBG.active = false;
        title.OpenErrorTips(0);
        title.LoadingProgressFun(5, 8);
        title.logoAnimationManager.UpdateUI();
        game.Picture("slow", settle: 5.5f);
        title.OpenErrorTips(1);
        game.Picture("failed", settle: 8);
        title.OpenErrorTips(2);
        title.ShowErrorCause("出错的是 climbtowerequipinscriptionitem，\n细节写在存档文件夹的 log.txt 里。");
        game.Picture("table");
    }

    [Moment]
    public static void Credits(Playtest game)
    {
        game.EnterTitle();
        game.Click("Thanks");
        game.Picture("open");
        game.Press(Key.Escape);
        game.Check(game.CanClick("Start"), "Escape leads back to the title");
    }

    [Moment]
    public static void Prologue(Playtest game)
    {
        game.EnterTitle();
        game.Click("Introduce");
        game.Picture("opening", settle: 1.6f);
        game.RunUntil(() => game.Sees("胸怀大志"));
        game.Picture("page");
        game.RunUntil(() => game.Sees("血与火"), seconds: 60);
        game.RunUntil(() => game.CanClick("Start"));
    }

    [Moment]
    public static void Factions(Playtest game)
    {
        game.EnterTitle();
        game.Click("Start");
        for (var group = 1; group <= 4; group++)
        {
            game.Click($"group_btn_{group}");
            game.Picture($"{group}");
        }
        game.Click("confirm_btn");
        game.Picture("welcomed");
    }
}
