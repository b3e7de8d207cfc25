namespace Halvex;

/// <summary>What follows an advertisement, watched or skipped: it is counted, and the feature that asked for it pays.</summary>
[KnowsPanels]
public sealed class AdPayout(HalvexManager game)
{
    public const string RewardMessage = "|onReward";

    /// <summary>The reward that is being granted skips its advertisement.</summary>
    public bool onusecard;

    // The bonus for a click has been paid for this advertisement.
    bool onadclickreward;

    MainUIManager Menu => game.Menu;

    int ClickBonus => game.Role.vipInfo.clickcount;

    /// <summary>The second part says what happened: "onReward" or "onADClicked". Every message counts as an advertisement.</summary>
    public void Receive(string message)
    {
        Log.Info(message);
        Menu.aDManager.CloseLoading();
        var happened = message.Split('|') is [_, var second, ..] ? second : "";
        if (happened.Contains("onReward") && !CheckAdHandler())
            return;

        if (game.admode == 0)
            game.PlayerPrefsSetInt("admode", game.admode = 1);
        Menu.shopManager.AddAdCount();
        if (happened.Contains("onADClicked") && !onadclickreward)
            PayClickBonus();
        else if (happened.Contains("onReward"))
            Grant(game.adType);
    }

    /// <summary>Grants the reward without its advertisement.</summary>
    public void Skip()
    {
        onusecard = true;
        Receive(RewardMessage);
    }

    /// <summary>The diamonds for a click that has not been paid yet. They join a reward, once.</summary>
    public List<PlayerItemInfo> TakeClickBonus()
    {
        var isDue = game.onadclick && ClickBonus > 0;
        game.onadclick = false;
        return isDue ? [new(ItemConfig.jwewlid, ClickBonus)] : [];
    }

    /// <summary>Whether a feature has entered a reward for <see cref="HalvexManager.adType"/>. If none has, the request is dropped.</summary>
    public bool CheckAdHandler()
    {
        if (game.adRewards.ContainsKey(game.adType))
            return true;
        Log.Error($"Nothing grants the advertisement reward {game.adType}.");
        onusecard = false;
        Menu.aDManager.Hide();
        return false;
    }

    void PayClickBonus()
    {
        (game.onadclick, onadclickreward) = (false, true);
        game.Role.AddDiamond(ClickBonus);
    }

    void Grant(AdType kind)
    {
        Log.Info($"onReward {kind}");
        onadclickreward = false;
        game.Holdings.Report(HalvexTaskManager.TaskType.ADReward, 1);

        if (kind == AdType.StageReward)
        {
            if (!onusecard)
                Menu.shopManager.ConsumeStageCard();
            Menu.shopManager.AddStageCount();
        }

        // A reward that is shown on the advertisement panel opens it again.
        Menu.aDManager.Hide();
        game.adRewards[kind]();
        if (!onusecard)
            game.Holdings.Report(ActivityFinishType.AdReward, 1);
        onusecard = false;
    }
}
