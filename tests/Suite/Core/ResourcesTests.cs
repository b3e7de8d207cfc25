namespace Halvex.Tests;

public sealed class ResourcesTests : IDisposable
{
    readonly Playtest game = new();

    HalvexManager Manager => game.Manager;
    ResourcesMgr Resources => Manager.resourcesMgr;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_kind_of_file_is_stored_in_its_folder_and_cached_by_name()
    {
        game.Ready();
        var it = Resources;
        var page = new AtlasPage("page");
        (string Folder, Action<string, byte[]?> Store, Action<string> Cache, Func<string, object?> Get, Func<string, bool> Has)[] kinds =
        [
            ("config", it.SaveConfigNet, name => it.SaveConfigDic(name, [2]), it.GetConfig, it.IsHaveConfig),
            ("img", (name, data) => it.SaveImgNet(name, data, page), name => it.SaveImgDic(name, page), it.GetImg, it.IsHaveImg),
            ("audio", it.SaveAudioNet, name => it.SaveAudioDic(name, [2]), it.GetAudio, it.IsHaveAudio),
            ("video", (name, data) => it.SaveVideoUrlNet(name, data, new("file:///1")), name => it.SaveVideoUrlDic(name, new("file:///2")), it.GetVideoUrl, it.IsHaveVideoUrl),
            ("video", it.SaveVideoClipNet, name => it.SaveVideoClipDic(name, [2]), it.GetVideoClip, it.IsHaveVideoClip),
            ("obj", it.SaveObjNet, name => it.SaveObjDic(name, [2]), it.GetObj, it.IsHaveObj),
        ];

        foreach (var (folder, store, cache, get, has) in kinds)
        {
            var file = Path.Combine(game.DataFolder, "loading", folder, "thing");
            store("thing", null);
            store("", [1]);
            Assert.Equal((false, true, false), (has("thing"), has(""), File.Exists(file)));

            store("thing", [1]);
            var stored = get("thing");
            cache("thing");
            Assert.Equal([1], File.ReadAllBytes(file));
            Assert.True(has("thing") && stored != null && (folder == "img" || !Equals(stored, get("thing"))));
            File.Delete(file);
        }

        it.Clear();
        Assert.Equal([false, false, false, false, true, false], kinds.Select(kind => kind.Has("thing")));
    }

    [Fact]
    public void A_version_belongs_to_a_kind_and_a_name()
    {
        var it = Resources.version;
        (string Key, Action<string, int> Save, Func<string, int, bool> Is, Func<string, bool> Has)[] kinds =
        [
            ("CONFIG_x", it.SaveConfig, it.IsConfigVersion, it.IsHasConfigVersion),
            ("IMG_x", it.SaveImg, it.IsImgVersion, it.IsHasImgVersion),
            ("AUDIO_x", it.SaveAudio, it.IsAudioVersion, it.IsHasAudioVersion),
            ("VIDEO_x", it.SaveVideo, it.IsVideoVersion, it.IsHasVideoVersion),
            ("OBJ_x", it.SaveObj, it.IsObjVersion, it.IsHasObjVersion),
        ];

        foreach (var (key, save, isVersion, has) in kinds)
        {
            Assert.False(has("x") || isVersion("x", 0));
            save("x", 3);
            Assert.Equal((3, true, true, false), (game.Saved.GetInt(key), has("x"), isVersion("x", 3), isVersion("x", 5)));
        }
    }

    [Fact]
    public void A_cleared_queue_waits_for_nothing()
    {
        var (queue, horn) = (game.Ready().Manager.loadingMgr, new LoadingInfo("horn", 1, LoadingDef.TYPE_AUDIO));
        queue.AddLoadingInfo(horn);
        Assert.True(queue.IsHaveLoadingInfo(horn));

        queue.Clear();

        Assert.False(queue.IsHaveLoadingInfo(horn));
    }

    [Fact]
    public void A_file_from_elsewhere_ends_the_first_entry()
    {
        var queue = game.Ready().Manager.loadingMgr;
        var path = Path.Combine(game.DataFolder, "elsewhere");
        File.WriteAllBytes(path, [5]);
        List<(float, float)> progress = [];
        List<string> failures = [];
        (queue.loadingProgressFun, queue.loadingFailFun) = ((done, total) => progress.Add((done, total)), failures.Add);
        LoadingInfo horn = new("horn", 1, LoadingDef.TYPE_AUDIO), film = new("film", 1, LoadingDef.TYPE_VIDEO), face = new("face", 1, LoadingDef.TYPE_IMG);
        Array.ForEach([horn, film, face], queue.AddLoadingInfo);

        queue.LoadingItemFromLocalLoadFile(horn, "");
        queue.LoadingItemFromLocalVideoClip(film, "");
        Assert.Empty(progress);
        Assert.Equal(["LoadingMgr : local load file error !", "LoadingMgr : local video clip error !"], failures);

        queue.LoadingItemFromLocalLoadFile(horn, path);
        queue.LoadingItemFromLocalVideoClip(film, path);
        Assert.Null(Resources.GetVideoClip("film"));
        queue.videoType = VIDEO_TYPE.CLIP;
        queue.LoadingItemFromLocalVideoClip(film, path);
        queue.LoadingItemFromLocalLoadFile(face, path);

        Assert.Equal([5], Resources.GetAudio("horn")!);
        Assert.Equal([5], Resources.GetVideoClip("film")!);
        Assert.Equal((path, 3, true), (Resources.GetImg("face")!.File, progress.Count, queue.IsHaveLoadingInfo(film)));
    }
}
