namespace Halvex.Engine;

/// <summary>Finds what the player can point at.</summary>
public static class Targets
{
    /// <summary>The topmost object at a point of the canvas that answers to the pointer or blocks it.</summary>
    public static SceneObject? At(Vector2 point) => At(World.Root, point);

    /// <summary>Everything that answers to the pointer and is not covered, topmost first. What is scrolled out of view counts.</summary>
    public static List<SceneObject> Reachable() => Uncovered().FindAll(Answers);

    /// <summary>The same, with what only blocks or is switched off.</summary>
    internal static List<SceneObject> Uncovered()
    {
        World.Root.Arrange();
        var (uncovered, covers) = (new List<SceneObject>(), new List<Rect>());
        foreach (var target in World.Root.VisibleTree().Where(IsTarget).Reverse())
        {
            var (area, view) = (target.WorldRect, target.parent?.FindAbove<Scroll>()?.sceneObject.WorldRect);
            var spot = view is var (min, max) ? Vector2.Clamp(area.Centre, min, max) : area.Centre;

            // A shade stays reachable under the smaller window that lies on it.
            var covered = covers.Exists(cover => cover.Contains(spot) && cover.Area >= area.Area * 0.99f);
            if (!covered && World.Canvas.Contains(spot))
                uncovered.Add(target);
            if (view == null && target.Find<IHitShape>() == null)
                covers.Add(area);
        }
        return uncovered;
    }

    internal static bool Answers(SceneObject target) => target.Find<IPointerHandler>() != null && target.Find<Control>() is not { interactable: false };

    static bool IsTarget(SceneObject it) => it.blocks || it.Find<IPointerHandler>() != null;

    static SceneObject? At(SceneObject it, Vector2 point)
    {
        if (!it.active || it.clips && !Covers(it, point))
            return null;
        for (var i = it.Children.Count - 1; i >= 0; i--)
        {
            if (At(it.Children[i], point) is { } above)
                return above;
        }
        return IsTarget(it) && Covers(it, point) && it.Find<IHitShape>()?.Contains(it.ToLocal(point)) != false ? it : null;
    }

    static bool Covers(SceneObject it, Vector2 point) => it.Rect.Contains(it.ToLocal(point));
}
