namespace Halvex;

/// <summary>From a city or a find, an arrow leads to the nearest one in that quarter of the compass. Cities stand in no rows.</summary>
public class MapKeys : Component, IKeyHandler
{
    public bool OnKey(Key key)
    {
        if (key.Direction == default || !World.Input.ByKeys || World.Input.Focus is not { } from || from.FindAbove<MapKeys>() != this)
            return false;

        Vector2 Way(SceneObject to) => to.WorldRect.Centre - from.WorldRect.Centre;
        var next = sceneObject.Tree()
            .Where(to => to.visible && to.Find<Button>() != null && Vector2.Dot(Way(to), key.Direction) > Math.Abs(Vector2.Cross(Way(to), key.Direction)))
            .MinBy(to => Way(to).Length());
        if (next != null)
            sceneObject.FindAbove<Scroll>()!.Reveal(World.Input.Focus = next);
        return next != null;
    }
}
