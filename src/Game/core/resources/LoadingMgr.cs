namespace Halvex;

/// <summary>The download queue: loads each listed file from the disk if that copy is current, else from the server.</summary>
public partial class LoadingMgr(ResourcesMgr resources, WebBackend web, Action<string> trace)
{
    const string UnpackedKey = "CONFIG_zip";
    const int configversion = 17;

    public delegate void LoadingSuccess();
    public delegate void LoadingProgress(float progress, float totalProgress);
    public delegate void LoadingFail(string message);

    public LoadingSuccess? loadingSuccessFun;
    public LoadingProgress? loadingProgressFun;
    public LoadingFail? loadingFailFun;

    readonly Queue<LoadingInfo> infoList = [];
    readonly List<LoadingInfo> basicinfoList = [];
    int loadedProgress, totalProgress;
    bool isLoadingItem;

    public void AddLoadingInfo(LoadingInfo info) => infoList.Enqueue(info);

    /// <summary>Names the archive in the package that spares a new installation its downloads.</summary>
    public void AddBasicLoadingInfo(LoadingInfo info) => basicinfoList.Add(info);

    /// <summary>Ends in one of the two callbacks. Only a download takes a frame; local files load at once.</summary>
    public async Task StartLoading()
    {
        var mustUnpack = basicinfoList.Count > 0 && World.Preferences.GetInt(UnpackedKey) != configversion;
        try
        {
            if (mustUnpack)
                LoatBaseConfig(basicinfoList[0]);
            if (mustUnpack || infoList.Count > 0)
                await Loading();
        }
        catch (Exception error)
        {
            LoadingItemFail(error.Message);
            return;
        }
        loadingSuccessFun?.Invoke();
    }

    void LoatBaseConfig(LoadingInfo archive)
    {
        try
        {
            resources.folder.UnpackConfig(archive.GetLocalLoadingPath());
        }
        catch (IOException refusal)
        {
            // The disk is full: the queue fetches each table for this run.
            Log.Warning("LoadingMgr : Not unpacked. " + refusal.Message);
            return;
        }

        // Only now: an unpacking that was cut short starts over.
        World.Preferences.SetInt(UnpackedKey, configversion);
        trace("LoadingMgr : Unpacked " + archive.fileName);
    }

    async Task Loading()
    {
        (loadedProgress, totalProgress) = (0, infoList.Count);
        while (infoList.TryPeek(out var info))
        {
            await LoadingItem(info);
            LoadingItemSuccess();
        }
        trace("LoadingMgr : Loading Success !!!");
        loadingProgressFun?.Invoke(totalProgress, totalProgress);
    }

    async Task LoadingItem(LoadingInfo info)
    {
        if (!Enum.IsDefined(info.type))
            throw new InvalidDataException($"Loading type error < {info.type}>");

        if (!LoadingInfo.IsBareName(info.fileName))
            Log.Warning($"LoadingMgr : Refused the name < {info.fileName} >");
        else if (!resources.folder.Holds(info))
            await LoadingItemFromNet(info, "no file");
        else if (!resources.version.IsCurrent(info))
            await LoadingItemFromNet(info, "error version");
        else
            LoadingItemFromLocal(info);
    }

    void LoadingItemSuccess()
    {
        if (infoList.TryDequeue(out _))
            loadingProgressFun?.Invoke(++loadedProgress, totalProgress);
    }

    void LoadingItemFail(string message)
    {
        message = "LoadingMgr : " + message;
        Log.Warning(message);
        trace("LoadingMgr : End loading !");
        loadingFailFun?.Invoke(message);
    }
}
