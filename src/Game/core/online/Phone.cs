namespace Halvex;

/// <summary>What a phone does for the game, done by a desktop that has no store and no advertisers. It answers at once.</summary>
[KnowsPanels]
public class Phone(HalvexManager game)
{
    const string NoAdvertisement = "暂时没有广告。";

    /// <summary>The account that the game has reported; empty until it does.</summary>
    public string UserId { get; private set; } = "";

    public void TapSetUserID(string id) => UserId = id;

    /// <summary>Everybody is let in, and brings no nickname.</summary>
    public void TapLogin() => game.SdkLogin("Success");

    /// <summary>There is no store to fetch a newer game from: the player has to.</summary>
    public void TapUpdate() => World.Quit();

    public void ShowGromore() => game.SetADReward(AdPayout.RewardMessage);

    /// <summary>The game's own advertisement stands in for the one that pays a reward.</summary>
    public void OpenRewardAD() => game.isReady("1");

    // These two pay nothing, so nothing needs to stand in for them.
    public void OpenSplashAD() => game.SetADFail(NoAdvertisement);
    public void OpenFullAD() => game.SetADFail(NoAdvertisement);

    public void GetClientPlayerinfo()
    {
        foreach (var (key, value) in World.Preferences.All.ToList())
            game.SetClientPlayerinfo($"{key}|{value}");
        game.UpdateClientPlayerinfo();
    }
}
