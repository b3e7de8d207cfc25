using System.Net.NetworkInformation;
using Halvex.Net;

namespace Halvex;

// From the first frame to a title that answers: boot tables, resource list, download queue, all tables, main menu.
public partial class HalvexManager
{
    const int StartFailureTip = 1, TableFailureTip = 2;

    /// <summary>A backend on this machine needs none.</summary>
    static bool HasNetwork => servers.AreLocal || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Shows the running activity's text, for the title's banner.</summary>
    public void ShowActivity()
    {
        if (gamedata.getActivityInfoIds() is [var first, ..])
            alertManager.ShowContent(gamedata.getActivityInfo(first).desc);
    }

    /// <summary>All that needs no downloaded table. The answers to its requests come on later frames.</summary>
    protected override void OnCreate() => Starting(() =>
    {
        SavedTimes.Follow();
        CloudCourier.RecallSession();
        World.Preferences.IdleKeys = [SavedTimes.Key, "Power", "PowerTime", "playerofflinereward", "playerlongboatlist", CloudSave.SessionKey];
        BattleView = gridView;
        web = new(servers, GetDeviceId());
        resourcesMgr = new(traceMgr.Log);
        loadingMgr = new(resourcesMgr, web, traceMgr.Log)
        {
            loadingProgressFun = loadingManager.LoadingProgressFun,
            loadingSuccessFun = loadingSuccessFun,
            loadingFailFun = _ => ShowStartFailure(),
        };
        World.Audio.EffectsOn = () => HalvexGameSettingInfo.soundeffects;
        NetNotify.active = !HasNetwork;
        Log.Info(NetNotify.active ? "网络链接失效" : "有网");
        IsNetworkReachability();

        gameresource.Init();
        selectplayermanager.Init();
        traceMgr.Init();
        playerMoneyManager.Init();

        // Before anything that can fail: the answer to the request for an account saves all account values.
        dataMgr.Init();
        Introduce(dataMgr.hxDataRole);
        sceneMgr.Init();
        Introduce(Role);

        resourcesMgr.CreateResourcesFolder();
        LoadBootTables();
        GetResourceList();

        alertManager.Init();
        priviteManager.Init();
        loadingManager.Init();
    });

    void Introduce(HXDataRole role)
    {
        if (role.accountid == 0)
            GetAccountid();
        else
            phone.TapSetUserID($"{role.accountid}");
    }

    /// <summary>Notes the kind of network in the log.</summary>
    static bool IsNetworkReachability()
    {
        var reachable = HasNetwork;
        Log.Info(!reachable ? "当前没有联网，请您先联网后再进行操作！"
            : !servers.AreLocal && IsOnMobileData() ? "当前使用的是移动网络，是否继续更新？"
            : "当前使用的是：WiFi，请放心更新！");
        return reachable;
    }

    static bool IsOnMobileData() => NetworkInterface.GetAllNetworkInterfaces().Any(line =>
        line is { OperationalStatus: OperationalStatus.Up, NetworkInterfaceType: NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2 });

    void LoadBootTables()
    {
        foreach (var file in gamedata.LoadingSelfAwake(ResourcesMgr.GetPackagedConfig))
            resourcesMgr.version.Seed(new(file.name, file.ver, (LoadingDef)file.type));
    }

    void loadingSuccessFun() => Starting(() =>
    {
        if (!LoadTables())
            return;
        playermanager.Init();
        Starting(CheckVersion);
        netMgr.Connect();
    });

    bool LoadTables()
    {
        try
        {
            gamedata.Init(resourcesMgr.GetConfig);
        }
        catch (TableException error) when (loadingMgr.WasOnDisk(error.Table))
        {
            // A damaged copy would count as current for ever. Without it, the start fetches a sound one.
            Log.Warning(error.Message);
            resourcesMgr.DeleteConfig(error.Table);
            World.ReloadScene();
            return false;
        }
        gameresource.LoadSprite(resourcesMgr);
        return true;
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
        loadingManager.halvexGameProgess.ReturnPrice();
        Menu.EXPInit();
        mainCityManager.playerEquipManager.ExchangeEquipList();

        // The package's table may not know everybody yet.
        if (!loadingMgr.HasStandIn)
            TellOfRetired(playermanager.ExchangeEquipList());
        CheckActivity();
        HeroSelectPlayer.RefreshPlayerList();
        UpdateMusic();
        loadingManager.ShowGameName();
        World.Preferences.KeepAsLastGood();
        IsReady = true;
        Log.Info("The title is ready.");
    }

    void TellOfRetired(List<HalvexStruct.PlayerInfo> heroes)
    {
        if (heroes.Count == 0)
            return;
        var names = heroes.Select(hero => gamedata.getPlayerBaseInfo(hero.InfoId).name).Where(name => !string.IsNullOrEmpty(name)).ToList();
        var (ticket, tickets) = (gamedata.getItemInfo(ItemConfig.RecruitTicket).name, HalvexPlayerManager.TicketsForRetired * heroes.Count);
        alertManager.ShowContent($"{heroes.Count} 位武将解甲归田，留下{ticket} × {tickets}。\n{string.Join("、", names)}\n此前的存档留作 {Path.GetFileName(World.Preferences.ReplacedFile)}，\n就在存档文件夹里。");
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
        catch (TableException error)
        {
            Log.Error(error);
            ShowStartFailure($"出错的是 {error.Table}，\n细节写在存档文件夹的 log.txt 里。", TableFailureTip);
        }
        catch (Exception error)
        {
            Log.Error(error);
            ShowStartFailure();
        }
    }

    void ShowStartFailure(string cause = "原因写在存档文件夹的 log.txt 里。", int tip = StartFailureTip)
    {
        loadingManager.OpenErrorTips(tip);
        loadingManager.ShowErrorCause(cause);
    }

    void ShowServerFailure()
    {
        if (servers.Source is { } file)
            ShowStartFailure($"服务器 {servers.Of(WebCall.ResourceList).Authority} 没有正常应答。\n这个地址来自存档文件夹的 {Path.GetFileName(file)}，\n删去它即可单机游玩。");
        else
            ShowStartFailure();
    }
}
