namespace Halvex;

// What the phone tells the game. Each message is one text, whose parts are divided by "|".
public partial class HalvexManager
{
    public const string RewardMessage = "|onReward";

    /// <summary>What each kind of advertisement grants. A feature enters its own kinds when it is initialised.</summary>
    public readonly Dictionary<AdType, Action> adRewards = [];

    /// <summary>What the next advertisement is for; set by whoever asks for one.</summary>
    public AdType adType;

    /// <summary>1 = the game offers advertisements, 0 = it keeps them out of sight.</summary>
    public int admode;

    /// <summary>The reward that is being granted skips its advertisement.</summary>
    public bool onusecard;

    // The bonus for a click has been paid for this advertisement.
    bool onadclickreward;

    public void SetVersion(string code)
    {
        Log.Info(code);
        if (int.TryParse(code, out var number))
            version = number;
    }

    public void SetChannel(string channel)
    {
        channeltype = channel.Contains("taptap") ? Channel.Taptap : channel.Contains("haoyou") ? Channel.Haoyou : Channel.Nothing;
        loadingManager.SetChannel();
    }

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

    /// <summary>One preference for the cloud save: its key and its value, which may itself hold a "|".</summary>
    public void SetClientPlayerinfo(string message)
    {
        if (message.Split('|', 2) is [not "Total" and var key, var value] && CloudSave.Travels(key))
            ClientPlayinfo.TryAdd(key, new(key, value));
    }

    public void UpdateClientPlayerinfo() => ClientUpdatePlayerInfo();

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

    /// <summary>The second part says what happened: "onReward" or "onADClicked". Every message counts as an advertisement.</summary>
    public void SetADReward(string message)
    {
        Log.Info(message);
        Menu.aDManager.CloseLoading();
        var happened = message.Split('|') is [_, var second, ..] ? second : "";
        if (happened.Contains("onReward") && !CheckAdHandler())
            return;

        if (admode == 0)
            PlayerPrefsSetInt("admode", admode = 1);
        Menu.shopManager.AddAdCount();
        if (happened.Contains("onADClicked") && !onadclickreward)
            PayClickBonus();
        else if (happened.Contains("onReward"))
            GrantAdReward();
    }

    /// <summary>Grants the reward without its advertisement.</summary>
    public void UseItemAdReward()
    {
        onusecard = true;
        SetADReward(RewardMessage);
    }

    public void CheckAdReady() => UseItemAdReward();

    /// <summary>Whether a feature has entered a reward for <see cref="adType"/>. If none has, the request is dropped.</summary>
    public bool CheckAdHandler()
    {
        if (adRewards.ContainsKey(adType))
            return true;
        Log.Error($"Nothing grants the advertisement reward {adType}.");
        onusecard = false;
        Menu.aDManager.Hide();
        return false;
    }

    void PayClickBonus()
    {
        onadclickreward = true;
        Role.AddDiamond(gamedata.getVipInfo(Role.viplevel).clickcount);
    }

    void GrantAdReward()
    {
        Log.Info($"onReward {adType}");
        onadclickreward = false;
        Menu.taskManager.AddTaskValue(HalvexTaskManager.TaskType.ADReward, 1);

        if (adType == AdType.StageReward)
        {
            Menu.shopManager.ConsumeStageCard();
            Menu.shopManager.AddStageCount();
        }

        // A reward that is shown on the advertisement panel opens it again.
        Menu.aDManager.Hide();
        adRewards[adType]();
        if (!onusecard)
            Menu.activityManager.AddActivityType(ActivityFinishType.AdReward, 1);
        onusecard = false;
    }
}
