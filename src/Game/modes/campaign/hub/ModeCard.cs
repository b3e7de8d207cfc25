namespace Halvex;

/// <summary>A mode on the stage hub. While it is closed, it stands in the shade and tells its level.</summary>
public class ModeCard : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject Lock, scenery;
    public Text Gate;
    public RedDot dot;

    /// <param name="level">The leader's, at which it opens.</param>
    public void Show(int level)
    {
        (Lock.active, Gate.text) = (HalvexManager.instance.Role.level < level, $"{level}级开启");
        var shade = Lock.active ? Palette.Get("ash") : Color.White;
        foreach (var picture in scenery.Tree().Prepend(sceneObject).Select(piece => piece.Find<Image>()))
            picture?.color = shade;
    }
}
