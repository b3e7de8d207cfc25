namespace Halvex;

/// <summary>What a phone does for the game, done by a desktop that has no store and no advertisers. It answers at once.</summary>
[KnowsPanels]
public class Phone(HalvexManager game)
{
    const string AllRead = "今日的告示都看过了，明日再贴。";

    /// <summary>The account that the game has reported; empty until it does.</summary>
    public string UserId { get; private set; } = "";

    public void TapSetUserID(string id) => UserId = id;

    /// <summary>Everybody is let in, and brings no nickname.</summary>
    public void TapLogin() => game.SdkLogin("Success");

    /// <summary>There is no store to fetch a newer game from: the player has to.</summary>
    public void TapUpdate() => World.Quit();

    public void ShowGromore() => game.SetADReward(AdPayout.RewardMessage);

    // The game's own advertisement stands in for all three kinds, as often as it may open in a day.
    public void OpenSplashAD() => OpenRewardAD();
    public void OpenFullAD() => OpenRewardAD();

    public void OpenRewardAD()
    {
        if (game.Menu.aDManager.CheckSelf())
            game.isReady("1");
        else
            game.SetADFail(AllRead);
    }

    public void GetClientPlayerinfo()
    {
        foreach (var (key, value) in World.Preferences.All.ToList())
            game.SetClientPlayerinfo($"{key}|{value}");
        game.UpdateClientPlayerinfo();
    }
}
