using System.Text.RegularExpressions;

namespace Halvex.Tests;

/// <summary>What can be found wrong with a picture without looking at it.</summary>
public static class Flaws
{
    /// <summary>Buttons may touch by this much, in units.</summary>
    const float Touch = 4;

    public static IEnumerable<string> OnScreen()
    {
        World.Root.Arrange();
        foreach (var (upper, lower) in Overlaps())
            yield return $"{upper} lies on {lower}, and takes its clicks.";
        foreach (var passed in PassedOver())
            yield return $"{passed} at {passed.WorldRect.Centre} is no stop for the arrow keys.";

        var texts = World.Root.VisibleTree().Select(it => it.Find<Text>()).OfType<Text>();
        foreach (var text in texts)
        {
            if (text.Overflows)
                yield return $"{text.sceneObject}: \"{text.Plain}\" does not fit.";
            if (text.Plain != "" && text.LeastSize < Text.SmallestSize)
                yield return $"{text.sceneObject}: \"{text.Plain}\" is {text.LeastSize:0.#} units high, too small for a laptop.";
            if (text.Plain.EnumerateRunes().Any(letter => letter.Value != '\n' && !Typeface.Reading.Has(letter)))
                yield return $"{text.sceneObject}: the font lacks a letter of \"{text.Plain}\".";
            if (text.readsTags && (text.Plain.Contains("{0}") || text.Plain.Contains("<color")))
                yield return $"{text.sceneObject}: \"{text.Plain}\" shows its format.";
            if (Regex.IsMatch(text.Plain, @"\.\d{5}"))
                yield return $"{text.sceneObject}: \"{text.Plain}\" shows what single precision has left over.";
        }
    }

    /// <summary>
    /// Buttons that share a piece of the screen. What a window or its shade covers doesn't count, nor do a button's own children,
    /// nor what is still on its way.
    /// </summary>
    static IEnumerable<(SceneObject Upper, SceneObject Lower)> Overlaps()
    {
        var above = new List<(SceneObject Widget, Rect Area)>();
        foreach (var widget in World.Root.VisibleTree().Where(it => it.blocks || it.Find<Button>() != null).Reverse())
        {
            var area = ShownPart(widget);
            foreach (var (upper, cover) in IsButton(widget) ? above.Where(it => IsButton(it.Widget) && !IsPartOf(it.Widget, widget)) : [])
            {
                var shared = cover.Intersect(area).Inset(new(Touch, Touch, Touch, Touch));
                if (!shared.IsEmpty && !above.Exists(it => !IsButton(it.Widget) && it.Area.Intersect(shared) == shared))
                    yield return (upper, widget);
            }
            above.Add((widget, area));
        }
    }

    /// <summary>
    /// Up and down alone must come by each row, and left and right by each button in it. Into a list that lies beside, left and right may lead first.
    /// The way out has a key of its own. While one is still on its way, nothing is in its place.
    /// </summary>
    static IEnumerable<SceneObject> PassedOver()
    {
        var reachable = Targets.Reachable();
        var stops = reachable.FindAll(it => it.Find<Control>() is { focusable: true });
        if (stops.Count == 0 || stops.Exists(it => it.IsTweened) || reachable.Exists(it => it.FindAbove<IKeyHandler>() is not (null or Pager) || it.Find<Stick>() != null))
            return [];

        var all = ReachedBy([stops[^1]], Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX);
        var lists = all.Where(it => Neighbours.ListOf(it) != null).DistinctBy(Neighbours.ListOf);
        var rows = ReachedBy([stops[^1], .. lists], Vector2.UnitY, -Vector2.UnitY);
        return stops.Where(it => it.Find<Control>() is { wayOut: false } && !(all.Contains(it) && rows.Exists(row => Neighbours.ShareRow(row.WorldRect, it.WorldRect))));

        List<SceneObject> ReachedBy(List<SceneObject> reached, params Vector2[] arrows)
        {
            for (var next = 0; next < reached.Count; next++)
            {
                foreach (var arrow in arrows)
                {
                    if (Neighbours.Next(reached[next], reached[next].WorldRect, arrow, stops) is { } to && !reached.Contains(to))
                        reached.Add(to);
                }
            }
            return reached;
        }
    }

    static bool IsButton(SceneObject it) => it.Find<Button>() is { interactable: true, still: false } && it.Find<IHitShape>() == null && !it.IsTweened;

    static bool IsPartOf(SceneObject it, SceneObject whole) => it.parent is { } parent && (parent == whole || IsPartOf(parent, whole));

    /// <summary>Without what is scrolled or cut off.</summary>
    static Rect ShownPart(SceneObject it)
    {
        var area = it.WorldRect.Intersect(World.Canvas);
        for (var around = it.parent; around != null; around = around.parent)
        {
            if (around.clips)
                area = area.Intersect(around.WorldRect);
        }
        return area;
    }
}
