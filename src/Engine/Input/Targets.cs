namespace Halvex.Engine;

/// <summary>Finds what the player can point at.</summary>
public static class Targets
{
    /// <summary>Grows whenever something comes or goes, or begins or ceases to answer, so that one can tell when to look again.</summary>
    internal static long Revision { get; set; }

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

    /// <summary>The window or screen that it is part of: what fills the canvas, and lets nothing through.</summary>
    internal static SceneObject WindowOf(SceneObject it) => Fills(it) && (it.blocks || it.parent == null) ? it : WindowOf(it.parent!);

    internal static SceneObject TopWindow() => TopWindowIn(World.Root) ?? World.Root;

    /// <summary>The least part of a window that comes and goes as a whole.</summary>
    internal static SceneObject PageOf(SceneObject it) => it.parent == null || Fills(it.parent) ? it.parent ?? it : PageOf(it.parent);

    internal static bool Answers(SceneObject target) => target.Find<IPointerHandler>() != null && target.Find<Control>() is not { interactable: false };

    internal static bool Fills(SceneObject it) => it.parent == null || it.stretch == Axes.Both && it.size == World.Canvas.Size;

    static SceneObject? TopWindowIn(SceneObject it)
    {
        for (var i = it.Children.Count - 1; i >= 0; i--)
        {
            if (it.Children[i] is { active: true } above && Fills(above) && TopWindowIn(above) is { } window)
                return window;
        }
        return it.blocks ? it : null;
    }

    static bool IsTarget(SceneObject it) => it.blocks || it.Find<IPointerHandler>() != null;

    static SceneObject? At(SceneObject it, Vector2 point)
    {
        // A button shrinks under the finger, but a click at its edge counts.
        if (it.Find<Button>() is { Shrink: < 1 and var shrink })
            point = Vector2.Lerp(it.worldPosition, point, shrink);
        if (!it.active || it.clips && !Covers(it, point))
            return null;
        for (var i = it.Children.Count - 1; i >= 0; i--)
        {
            if (At(it.Children[i], point) is { } above)
                return above;
        }
        return IsTarget(it) && (it.Find<IHitShape>()?.Contains(it.ToLocal(point)) ?? (Covers(it, point) || IsNamedAt(it, point))) ? it : null;
    }

    // The name that stands below a sign is part of it.
    static bool IsNamedAt(SceneObject it, Vector2 point)
    {
        if (it.Find<Button>() == null)
            return false;
        for (var i = 0; i < it.Children.Count; i++)
        {
            if (it.Children[i] is { active: true } part && part.Find<Text>() != null && Covers(part, point))
                return true;
        }
        return false;
    }

    static bool Covers(SceneObject it, Vector2 point) => it.Rect.Contains(it.ToLocal(point));
}
