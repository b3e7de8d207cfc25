namespace Halvex;

// What the phone tells the game. Each message is one text, whose parts are divided by "|".
public partial class HalvexManager
{
    /// <summary>What each kind of advertisement grants. A feature enters its own kinds when it is initialised.</summary>
    public readonly Dictionary<AdType, Action> adRewards = [];

    /// <summary>What the next advertisement is for; set by whoever asks for one.</summary>
    public AdType adType;

    /// <summary>The last advertisement was clicked, and the next reward brings the bonus for it. One that has paid at the click leaves this unset.</summary>
    public bool onadclick;

    public int admode { get => Holdings.admode; set => Holdings.admode = value; }

    /// <summary>"Error", or parts of which the second is the player's nickname on the platform.</summary>
    public void SdkLogin(string answer)
    {
        loadingManager.ErrorTips.active = answer == "Error";
        if (answer == "Error")
            return;

        loadingManager.HideLoginButton();
        if (channeltype != Channel.Taptap)
            return;
        if (Role.nickname == "" && answer.Split('|') is [_, var nickname, ..])
        {
            Role.nickname = nickname;
            Role.Save();
        }
        loadingManager.ClickStartGame();
    }

    public void SetClientPlayerinfo(string message) => cloud.Collect(message);

    public void UpdateClientPlayerinfo() => cloud.ClientUpdatePlayerInfo();

    /// <summary>"1" = it is the turn of the game's own advertisement.</summary>
    public void isReady(string own)
    {
        if (own == "1")
            Menu.aDManager.OpenSelfAd();
        else
            phone.ShowGromore();
    }

    public void SetADFail(string text)
    {
        Menu.aDManager.CloseLoading();
        alertManager.ShowContent(text);
    }

    public void SetADReward(string message) => adPayout.Receive(message);

    public void UseItemAdReward() => adPayout.Skip();

    public void CheckAdReady() => UseItemAdReward();
}
