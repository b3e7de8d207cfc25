namespace Halvex;

// One entry of the queue: where its file comes from, and what is kept of it.
public partial class LoadingMgr
{
    readonly HashSet<string> configsFromDisk = [];

    public VIDEO_TYPE videoType = VIDEO_TYPE.URL;

    /// <summary>Whether the table is a copy that an earlier start or the unpacking has left, and that nobody has looked at since.</summary>
    public bool WasOnDisk(string table) => configsFromDisk.Contains(table);

    /// <summary>Whether the package's copy of a table serves, as the server's could not be had.</summary>
    public bool HasStandIn { get; private set; }

    async Task LoadingItemFromNet(LoadingInfo info, string reason)
    {
        trace($"LoadingMgr : Loading net < {info.fileName} > {reason}");
        var address = info.GetLoadingPath(web.Servers);
        isLoadingItem = true;
        var bytes = await web.Download(address);
        isLoadingItem = false;
        if (bytes != null && (!info.IsConfig || HalvexData.CanRead(info.fileName, bytes)))
        {
            trace("LoadingMgr : Loading net success : " + address);
            StoreOrKeep(info, bytes);
            return;
        }

        // The package's own copy serves for this run. It is not stored, so the next start asks again.
        resources.SaveConfigDic(info.fileName, PackagedCopy(info) ?? throw new IOException("Loading net fail : " + address));
        HasStandIn = true;
        Log.Warning($"LoadingMgr : Took < {info.fileName} > from the package");
    }

    void LoadingItemFromLocal(LoadingInfo info)
    {
        Cache(info, resources.folder.PathOf(info));
        if (info.IsConfig)
            configsFromDisk.Add(info.fileName);
    }

    // A table that the disk refuses serves for this run, like the package's.
    void StoreOrKeep(LoadingInfo info, byte[] data)
    {
        try
        {
            Store(info, data);
        }
        catch (Exception refusal) when (info.IsConfig && refusal is (IOException or UnauthorizedAccessException))
        {
            trace($"LoadingMgr : Not stored < {info.fileName} > {refusal.Message}");
            resources.SaveConfigDic(info.fileName, data);
        }
    }

    void Store(LoadingInfo info, byte[] data)
    {
        var name = info.fileName;
        switch (info.type)
        {
            case LoadingDef.TYPE_CONFIG: resources.SaveConfigNet(name, data); break;
            case LoadingDef.TYPE_IMG: resources.SaveImgsNet(name, data); break;
            case LoadingDef.TYPE_AUDIO: resources.SaveAudioNet(name, data); break;
            case LoadingDef.TYPE_VIDEO when videoType == VIDEO_TYPE.CLIP: resources.SaveVideoClipNet(name, data); break;
            case LoadingDef.TYPE_VIDEO: resources.SaveVideoUrlNet(name, data, new(resources.folder.PathOf(info))); break;
            case LoadingDef.TYPE_OBJ: resources.SaveObjNet(name, data); break;
        }
        if (IsLoaded(info))
            resources.version.Save(info);
    }

    void Cache(LoadingInfo info, string path)
    {
        var name = info.fileName;
        switch (info.type)
        {
            case LoadingDef.TYPE_CONFIG: resources.SaveConfigDic(name, File.ReadAllBytes(path)); break;
            case LoadingDef.TYPE_IMG: resources.SaveImgsDic(name); break;
            case LoadingDef.TYPE_AUDIO: resources.SaveAudioDic(name, File.ReadAllBytes(path)); break;
            case LoadingDef.TYPE_VIDEO when videoType == VIDEO_TYPE.CLIP: resources.SaveVideoClipDic(name, File.ReadAllBytes(path)); break;
            case LoadingDef.TYPE_VIDEO: resources.SaveVideoUrlDic(name, new(path)); break;
            case LoadingDef.TYPE_OBJ: resources.SaveObjDic(name, File.ReadAllBytes(path)); break;
        }
    }

    bool IsLoaded(LoadingInfo info) => info.type switch
    {
        LoadingDef.TYPE_CONFIG => resources.IsHaveConfig(info.fileName),
        LoadingDef.TYPE_IMG => resources.IsHaveImg(info.fileName),
        LoadingDef.TYPE_AUDIO => resources.IsHaveAudio(info.fileName),
        LoadingDef.TYPE_VIDEO when videoType == VIDEO_TYPE.CLIP => resources.IsHaveVideoClip(info.fileName),
        LoadingDef.TYPE_VIDEO => resources.IsHaveVideoUrl(info.fileName),
        LoadingDef.TYPE_OBJ => resources.IsHaveObj(info.fileName),
        _ => false,
    };

    byte[]? PackagedCopy(LoadingInfo info) =>
        info.IsConfig && basicinfoList is [var archive, ..] ? ResourcesFolder.ReadFrom(archive.GetLocalLoadingPath(), info.fileName) : null;
}
