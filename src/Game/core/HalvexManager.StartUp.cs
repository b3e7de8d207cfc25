using System.Net.NetworkInformation;
using Halvex.Net;

namespace Halvex;

// From the first frame to a title that answers: boot tables, resource list, download queue, all tables, main menu.
public partial class HalvexManager
{
    const int StartFailureTip = 1;

    /// <summary>Shows the running activity's text, for the title's banner.</summary>
    public void ShowActivity()
    {
        if (gamedata.getActivityInfoIds() is [var first, ..])
            alertManager.ShowContent(gamedata.getActivityInfo(first).desc);
    }

    /// <summary>All that needs no downloaded table. The answers to its requests come on later frames.</summary>
    protected override void OnCreate() => Starting(() =>
    {
        BattleView = gridView;
        (netCallback, cmd) = (new(), new(this));
        web = new(servers, GetDeviceId());
        resourcesMgr = new(traceMgr);
        loadingMgr = new(resourcesMgr, web, traceMgr)
        {
            loadingProgressFun = loadingManager.LoadingProgressFun,
            loadingSuccessFun = loadingSuccessFun,
            loadingFailFun = _ => ShowStartFailure(),
        };
        World.Audio.EffectsOn = () => HalvexGameSettingInfo.soundeffects;
        NetNotify.active = !IsNetworkReachability();

        gameresource.Init();
        traceMgr.Init();
        playerMoneyManager.Init();

        // Before anything that can fail: the answer to the request for an account saves all account values.
        dataMgr.Init();
        sceneMgr.Init();

        resourcesMgr.Init();
        LoadBootTables();
        GetResourceList();

        alertManager.Init();
        priviteManager.Init();
        loadingManager.Init();
    });

    /// <summary>A backend on this machine needs no network.</summary>
    static bool IsNetworkReachability()
    {
        var reachable = servers.Of(WebCall.ResourceList).IsLoopback || NetworkInterface.GetIsNetworkAvailable();
        Log.Info(reachable ? "有网" : "网络链接失效");
        return reachable;
    }

    void LoadBootTables()
    {
        foreach (var file in gamedata.LoadingSelfAwake(ResourcesMgr.GetPackagedConfig))
            resourcesMgr.version.Seed(new(file.name, file.ver, (ResourceType)file.type));
    }

    void loadingSuccessFun() => Starting(() =>
    {
        LoadTables();
        playermanager.Init();
        CheckVersion();
        netMgr.Connect();
    });

    void LoadTables()
    {
        try
        {
            gamedata.Init(resourcesMgr.GetConfig);
        }
        catch (TableException)
        {
            // A damaged copy would count as current for ever. Without it, the restart that the tip asks for fetches a sound one.
            resourcesMgr.DeleteAllResources();
            throw;
        }
        gameresource.AddDownloaded(resourcesMgr);
    }

    void CheckVersion()
    {
        if (gamedata.getVersionInfoIds() is not [var first, ..])
            throw new InvalidDataException("The table \"version\" has no row.");

        var newest = gamedata.getVersionInfo(first);
        if (version >= newest.version)
        {
            OpenGame();
            return;
        }
        alertManager.ShowContent(newest.desc);
        alertManager.OpenUpdateVersion();
        alertManager.upadteVersion = UpadteVersion;
    }

    void UpadteVersion()
    {
        if (channeltype == Channel.Taptap)
            phone.TapUpdate();
        else
            World.Quit();
    }

    void OpenGame()
    {
        admode = PlayerPrefsGetInt("admode", 1);
        mainCityManager.Init();
        Menu.EXPInit();
        mainCityManager.playerEquipManager.ExchangeEquipList();
        playermanager.ExchangeEquipList();
        HeroSelectPlayer.RefreshPlayerList();
        CheckActivity();
        UpdateMusic();
        loadingManager.ShowGameName();
        if (World.Preferences.UnreadableFile is { } kept)
            alertManager.ShowContent($"存档无法读取，只好从头开始。\n旧存档没有删除，留作\n{Path.GetFileName(kept)}");
        IsReady = true;
        Log.Info("The title is ready.");
    }

    void CheckActivity()
    {
        if (gamedata.getActivityInfoIds() is not [var first, ..])
            return;
        var activity = gamedata.getActivityInfo(first);
        if (Util.CheckTime(activity.start, activity.end))
            loadingManager.OpenActivity();
        else
            loadingManager.CloseActivity();
    }

    /// <summary>Whatever goes wrong in these steps, the player is not left before a bar that stands still.</summary>
    void Starting(Action steps)
    {
        try
        {
            steps();
        }
        catch (Exception error)
        {
            Log.Error(error);
            ShowStartFailure();
        }
    }

    void ShowStartFailure() => loadingManager.OpenErrorTips(StartFailureTip);
}
