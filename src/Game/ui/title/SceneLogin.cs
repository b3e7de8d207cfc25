namespace Halvex;

/// <summary>A login scene that changes with the time of day. Nothing in the game uses it.</summary>
public class SceneLogin : Component
{
    static readonly int[] Hours = [7, 8, 10, 12, 13, 15, 17, 18, 20];

    public readonly List<SceneObject> listobj = [];

    /// <summary>Which of the scene's pictures belongs to that hour: the first, for an hour that has none.</summary>
    public static int GetTime(int hour) => Math.Max(0, Array.IndexOf(Hours, hour));

    public void Clear() => listobj.ForEach(it => it.Destroy());
}
