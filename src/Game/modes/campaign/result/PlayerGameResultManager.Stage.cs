namespace Halvex;

// The result of a stage or an endless run: its reward, the double, and the same stage once more.
public partial class PlayerGameResultManager
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] StageOnly, Stars;
    public SceneObject DoubleButton, Score;
    public PriceTag[] RestartPrice;
    public Text DifficultyName, AdCountText;
    public Figure Turns, Points;

    Bout bout;

    public void ShowResultPlane(Wintype wintype, int mapid)
    {
        bout = new(mapid, Game.hardtype);
        var place = $"{bout.StageName} · {bout.DifficultyName}";
        if (Game.gameType == HalvexManager.GameType.EndLess)
        {
            Open(Occasion.Endless, Wintype.Lose, place);
            ShowScore();
            return;
        }

        Open(Occasion.Stage, wintype, wintype == Wintype.Win ? bout.StageName : place);
        DifficultyName.text = bout.DifficultyName;
        Stars.ShowOnly([.. Enumerable.Range(0, Stars.Length).Where(star => star <= bout.Difficulty)]);
        Array.ForEach(RestartPrice, tag => tag.Show(bout.Price));
        if (wintype == Wintype.Win)
            ShowItem(1);
        else if (Game.Battle?.Mode is StageFight fight)
            ShowDefeat(fight);
    }

    /// <summary>The advertisement has been watched: the same rewards once more.</summary>
    public void ShowDoubleItem()
    {
        if (!sceneObject.active || !ResultWinPlane.active || !DoubleButton.active)
            return;
        DoubleButton.active = false;
        StopCountdown();
        var bonus = Game.adPayout.TakeClickBonus();
        Game.Menu.AddAitem([.. additemlist, .. bonus]);
        ShowRewards([.. additemlist.SelectMany(reward => new[] { reward, reward }), .. bonus], title[1]);
        World.Audio.Play("reward");
    }

    /// <summary>Fights the same stage again with the same team, and without its story.</summary>
    public void AutoRestart()
    {
        if (!Close() || !PayAgain())
            return;
        Game.ShowScreen(Screen.Battle);
        Game.LoadingMap(restart: false);
    }

    // Who can't is back before the stages.
    bool PayAgain()
    {
        if (!Game.Holdings.Affords(bout.Price) && Role.autobuypower > 0)
            Game.Menu.mainUIPlayerInfo.BuyPower();
        if (Game.loadingManager.halvexGameProgess.Pay(bout))
            return true;
        Game.loadingManager.OpenPanel();
        return false;
    }

    /// <summary>Draws the stage's lottery so many times, and adds the heroes' experience.</summary>
    void ShowItem(int draws)
    {
        List<PlayerItemInfo> drawn = [];
        for (var i = 0; i < draws; i++)
            drawn.AddRange(new RewardDraw(Game.Holdings).Roll(bout.Lottery, ref Role.lotteryStage));
        drawn.AddRange(Game.Menu.GetMapHeroExpItems(bout.Experience(Game.mapexp, Role.viplevel > 0 ? Role.vipInfo.addexp : 0)));
        Game.mapexp = 0;
        Grant(drawn, title[draws > 1 ? 1 : 0]);

        var shop = Game.Menu.shopManager;
        var isAllowed = shop.CheckStagecount();
        AdCountText.text = isAllowed && shop.stagecount >= shop.getStageTotal() ? "用券" : $"{shop.stagecount}/{shop.getStageTotal()}";
        AdCountText.color = Palette.Get(isAllowed ? "paper-light" : "flame");
        UpdateToggleUI();
        if (Role.continuefight > 0)
            StartCountdown(NextRestartRemain);
    }

    static void AskForDouble()
    {
        if (Game.Menu.shopManager.CheckStagecount())
            Game.Menu.shopManager.OpenAd(AdType.StageReward);
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.AdLimit);
    }

    void ShowScore()
    {
        var toppoint = Game.Battle?.Points.toppoint ?? 0;
        Turns.Show(Game.turn);
        Points.Show(toppoint);
        if (toppoint > 0)
            _ = Game.UpdateRankList(toppoint);
    }
}
