namespace Halvex;

/// <summary>The kinds of file that can be downloaded, by their numbers in the resource list.</summary>
public enum ResourceType { Config = 1, Img, Audio, Video, Obj }

/// <summary>A file that the game wants, in one version.</summary>
public sealed record LoadingInfo(string fileName, int version, ResourceType type)
{
    /// <summary>Names come from outside and become paths: only one that can't lead out of its folder will do.</summary>
    public static bool IsBareName(string name) =>
        name is not ("" or ".") && !name.Contains("..") && !name.Any(letter => letter is '/' or '\\' or ':' || char.IsControl(letter));

    /// <summary>Where it lies, if it ships in the package.</summary>
    public string GetLocalLoadingPath() => Assets.PathOf("package/" + fileName);
}
