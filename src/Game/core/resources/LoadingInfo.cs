using Halvex.Net;

namespace Halvex;

/// <summary>A file that the game wants, in one version.</summary>
public sealed record LoadingInfo(string fileName, int version, LoadingDef type)
{
    const string localaddress = "package/";

    public bool IsConfig => type == LoadingDef.TYPE_CONFIG;

    /// <summary>Names come from outside and become paths: only one that can't lead out of its folder will do.</summary>
    public static bool IsBareName(string name) =>
        name is not ("" or ".") && !name.Contains("..") && !name.Any(letter => letter is '/' or '\\' or ':' || char.IsControl(letter));

    public Uri GetLoadingPath(ServerAddresses servers) => servers.OfFile(fileName);

    /// <summary>Where it lies, if it ships in the package.</summary>
    public string GetLocalLoadingPath() => Assets.PathOf(localaddress + fileName);

    // Nothing in the game calls these.

    public bool IsImg => type == LoadingDef.TYPE_IMG;
    public bool IsAudio => type == LoadingDef.TYPE_AUDIO;
    public bool IsVideo => type == LoadingDef.TYPE_VIDEO;
    public bool IsObj => type == LoadingDef.TYPE_OBJ;
}
