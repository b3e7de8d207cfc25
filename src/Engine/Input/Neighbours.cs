namespace Halvex.Engine;

/// <summary>Finds where an arrow key leads. All distances are from edge to edge.</summary>
public static class Neighbours
{
    // What lies nearly on the same spot is no way ahead, and what nearly touches a row is not in it.
    const float LeastWay = 8, LeastOverlap = 4;

    public static Scroll? ListOf(SceneObject it) => it.parent?.FindAbove<Scroll>();

    /// <summary>It isn't scrolled away.</summary>
    public static bool IsInView(SceneObject it) => ListOf(it) is not { } list || list.sceneObject.WorldRect.Contains(it.WorldRect.Centre);

    /// <summary>They overlap in height, by more than half of the lower one.</summary>
    public static bool ShareRow(Rect one, Rect other) => Overlap(one, other) > Math.Min(one.Size.Y, other.Size.Y) / 2;

    /// <summary>
    /// Left and right go to what overlaps in height, if only as part of a list; up and down to the nearest row ahead.
    /// Null where nothing lies that way. The area is where the button is or, if it is used up, was.
    /// </summary>
    public static SceneObject? Next(SceneObject from, Rect area, Vector2 direction, List<SceneObject> all)
    {
        // A list comes first, to its end: its next row may be out of view.
        var lists = all.ToLookup(ListOf);
        var list = ListOf(from);
        if (list != null && Nearest(area, direction, lists[list].Select(to => (to, to.WorldRect))) is { } inList)
            return inList;

        var shown = list == null ? area : InView(area, list);
        var others = lists.Where(it => it.Key != list || list == null).SelectMany(Shown).Where(to => to.Button.Find<Control>() is not { wayOut: true }).ToList();
        return Nearest(shown, direction, others)
            ?? others.Where(to => direction.X != 0 && IsAhead(to.Area, shown, direction) && AreBeside(from, to.Button))
                .OrderBy(to => Vector2.Distance(to.Area.Centre, shown.Centre)).FirstOrDefault().Button;
    }

    // Each is in a part of its own, and the one part lies beside the other.
    static bool AreBeside(SceneObject from, SceneObject to)
    {
        var whole = from.parent;
        while (whole != null && !IsIn(whole, to))
            whole = whole.parent;
        if (whole == null)
            return false;
        var (one, other) = (PartOf(whole, from).WorldRect, PartOf(whole, to).WorldRect);
        return Overlap(one, other) > LeastOverlap && Gap(one, other).X > 0;

        static bool IsIn(SceneObject whole, SceneObject it) => it.parent is { } above && (above == whole || IsIn(whole, above));
        static SceneObject PartOf(SceneObject whole, SceneObject it) => it.parent == whole ? it : PartOf(whole, it.parent!);
    }

    static SceneObject? Nearest(Rect area, Vector2 direction, IEnumerable<(SceneObject Button, Rect Area)> all)
    {
        var ahead = all.Where(to => IsAhead(to.Area, area, direction) && (direction.X != 0 ? Overlap(to.Area, area) > LeastOverlap : !ShareRow(to.Area, area))).ToList();
        if (ahead.Count == 0)
            return null;
        if (direction.Y != 0)
        {
            // What still overlaps in height lies beside rather than ahead.
            if (ahead.Exists(to => Overlap(to.Area, area) <= LeastOverlap))
                ahead.RemoveAll(to => Overlap(to.Area, area) > LeastOverlap);
            var next = ahead.MinBy(to => Gap(to.Area, area).Y).Area;
            ahead.RemoveAll(to => !ShareRow(to.Area, next));
        }
        return ahead.MinBy(to => (Gap(to.Area, area).X, Vector2.Distance(to.Area.Centre, area.Centre))).Button;
    }

    // Of another list, what is in view; if that is mere text, all that it holds, as if it lay at the edge.
    static IEnumerable<(SceneObject Button, Rect Area)> Shown(IGrouping<Scroll?, SceneObject> buttons)
    {
        var all = buttons.Select(it => (Button: it, Area: it.WorldRect)).ToList();
        if (buttons.Key is not { } list)
            return all;
        var view = list.sceneObject.WorldRect;
        var inView = all.FindAll(it => view.Contains(it.Area.Centre)).ConvertAll(it => (it.Button, it.Area.Intersect(view)));
        return inView.Count > 0 ? inView : all.Select(it => (it.Button, InView(it.Area, list)));
    }

    static bool IsAhead(Rect to, Rect from, Vector2 direction) => Vector2.Dot(to.Centre - from.Centre, direction) > LeastWay;

    static float Overlap(Rect one, Rect other) => one.Intersect(other).Size.Y;

    static Vector2 Gap(Rect one, Rect other) => Vector2.Max(Vector2.Zero, Vector2.Max(one.Min - other.Max, other.Min - one.Max));

    // Moved just far enough, as the list would.
    static Rect InView(Rect area, Scroll list)
    {
        var view = list.sceneObject.WorldRect;
        var by = Vector2.Max(Vector2.Zero, view.Min - area.Min) - Vector2.Max(Vector2.Zero, area.Max - view.Max);
        return new(area.Min + by, area.Max + by);
    }
}
