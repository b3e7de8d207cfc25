namespace Halvex;

// The caches, each with the same four operations. Whoever uses a sound, a clip or an object opens its bytes himself.
public partial class ResourcesMgr
{
    readonly Dictionary<string, byte[]> configDic = [], audioDic = [], videoClipDic = [], objDic = [];
    readonly Dictionary<string, AtlasPage> imgDic = [];
    readonly Dictionary<string, Uri> videoUrlDic = [];

    // Into the file's folder and the cache.
    public void SaveConfigNet(string name, byte[]? data) => Save(folder.SaveConfig, configDic, name, data, data);
    public void SaveAudioNet(string name, byte[]? data) => Save(folder.SaveAudio, audioDic, name, data, data);
    public void SaveVideoUrlNet(string name, byte[]? data, Uri? url) => Save(folder.SaveVideo, videoUrlDic, name, data, url);
    public void SaveVideoClipNet(string name, byte[]? data) => Save(folder.SaveVideo, videoClipDic, name, data, data);
    public void SaveObjNet(string name, byte[]? data) => Save(folder.SaveObj, objDic, name, data, data);

    // Into the cache, in place of what has that name.
    public void SaveConfigDic(string name, byte[]? text) => Save(configDic, name, text);
    public void SaveImgDic(string name, AtlasPage? picture) => Save(imgDic, name, picture);
    public void SaveAudioDic(string name, byte[]? sound) => Save(audioDic, name, sound);
    public void SaveVideoUrlDic(string name, Uri? url) => Save(videoUrlDic, name, url);
    public void SaveVideoClipDic(string name, byte[]? clip) => Save(videoClipDic, name, clip);
    public void SaveObjDic(string name, byte[]? template) => Save(objDic, name, template);

    /// <summary>The UTF-8 of a table; null when it was not loaded.</summary>
    public byte[]? GetConfig(string name) => configDic.GetValueOrDefault(name);

    public bool IsHaveConfig(string name) => IsHave(configDic, name);
    public bool IsHaveImg(string name) => IsHave(imgDic, name);
    public bool IsHaveAudio(string name) => IsHave(audioDic, name);
    public bool IsHaveVideoUrl(string name) => IsHave(videoUrlDic, name);
    public bool IsHaveVideoClip(string name) => IsHave(videoClipDic, name);
    public bool IsHaveObj(string name) => IsHave(objDic, name);

    static void Save<T>(Action<string, byte[]> store, Dictionary<string, T> cache, string name, byte[]? data, T? content) where T : class
    {
        if (name == "" || data == null || content == null)
            return;
        store(name, data);
        Save(cache, name, content);
    }

    static void Save<T>(Dictionary<string, T> cache, string name, T? content) where T : class
    {
        if (name != "" && content != null)
            cache[name] = content;
    }

    // There is nothing left to load for a file without a name.
    static bool IsHave<T>(Dictionary<string, T> cache, string name) => name == "" || cache.ContainsKey(name);

    // Nothing in the game calls these.

    public void SaveImgNet(string name, byte[]? data, AtlasPage? picture) => Save(folder.SaveImg, imgDic, name, data, picture);
    public AtlasPage? GetImg(string name) => imgDic.GetValueOrDefault(name);
    public byte[]? GetAudio(string name) => audioDic.GetValueOrDefault(name);
    public Uri? GetVideoUrl(string name) => videoUrlDic.GetValueOrDefault(name);
    public byte[]? GetVideoClip(string name) => videoClipDic.GetValueOrDefault(name);
    public byte[]? GetObj(string name) => objDic.GetValueOrDefault(name);

    /// <summary>Forgets all but the clips, and the sprites, which their banks hold by now.</summary>
    public void Clear()
    {
        configDic.Clear();
        imgDic.Clear();
        audioDic.Clear();
        videoUrlDic.Clear();
        objDic.Clear();
    }
}
