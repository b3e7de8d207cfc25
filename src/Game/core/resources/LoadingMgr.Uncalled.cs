namespace Halvex;

// Nothing in the game calls these.
public partial class LoadingMgr
{
    public bool isCheckSize { get; private set; }

    /// <summary>Takes an entry from a file anywhere; an image is then a single page without sprites. It ends the queue's first entry.</summary>
    public void LoadingItemFromLocalLoadFile(LoadingInfo info, string path)
    {
        if (path == "")
        {
            LoadingItemFail("local load file error !");
            return;
        }
        if (info.IsImg)
            resources.SaveImgDic(info.fileName, new(path));
        else
            Cache(info, path);
        LoadingItemSuccess();
    }

    /// <summary>The same for a video, of which only a clip is kept.</summary>
    public void LoadingItemFromLocalVideoClip(LoadingInfo info, string path)
    {
        if (path == "")
        {
            LoadingItemFail("local video clip error !");
            return;
        }
        if (info.IsVideo && videoType == VIDEO_TYPE.CLIP)
            Cache(info, path);
        LoadingItemSuccess();
    }

    /// <summary>Whether the file is waiting or loaded already, in whatever version.</summary>
    public bool IsHaveLoadingInfo(LoadingInfo info) =>
        infoList.Any(waiting => waiting with { version = info.version } == info) || IsLoaded(info);

    /// <summary>Only remembered: files are told apart by their versions, never by their sizes.</summary>
    public void SetIsCheckSize(bool check) => isCheckSize = check;

    public void Clear() => infoList.Clear();

    /// <summary>Reports how far the running download is. Without it, the bar moves on with each finished file.</summary>
    public void Run()
    {
        if (!isLoadingItem)
            return;
        var itemProgress = web.Arrived;
        loadingProgressFun?.Invoke(itemProgress + loadedProgress, totalProgress);
    }
}
