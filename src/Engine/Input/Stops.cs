namespace Halvex.Engine;

/// <summary>Knows what the ring may stop at, and where it begins. All lists have the topmost first.</summary>
static class Stops
{
    public static bool IsStop(SceneObject it) => !Targets.Fills(it) && (it.Find<Control>()?.focusable ?? it.Find<Stick>() == null);

    public static bool HasKey(SceneObject it, Key key) => it.Find<Control>()?.keys.Contains(key) == true;

    /// <summary>Where a window begins; null where Enter or typing needs no ring.</summary>
    public static SceneObject? FirstOf(List<SceneObject> reachable)
    {
        var (types, obvious) = (reachable.Exists(it => it.Find<TextField>() is { eager: true }), reachable.Find(it => HasKey(it, Key.Enter)));
        return types || obvious != null && !IsStop(obvious) ? null : StartOf(reachable.FindAll(IsStop));
    }

    /// <summary>
    /// The button that Enter clicks anyway, or what counts from one, wherever they lie; else the first thing that the player may have come for.
    /// Where there is none, it is what Enter can do no harm on: a tab, and at last the way out.
    /// </summary>
    public static SceneObject? StartOf(List<SceneObject> stops)
    {
        var inside = stops.FindAll(it => !HasKey(it, Key.Escape) && Neighbours.IsInView(it));
        return stops.Find(it => HasKey(it, Key.Enter)) ?? stops.Find(it => HasKey(it, Key.One))
            ?? inside.FindLast(it => it.Find<Control>() is not { aside: true }) ?? inside.FindLast(it => !IsWary(it))
            ?? stops.Find(it => HasKey(it, Key.Escape)) ?? stops.LastOrDefault();
    }

    /// <summary>A click takes a price at once.</summary>
    public static bool Pays(SceneObject button) => IsWary(button) && !HasKey(button, Key.Escape) && PriceOf(button) != null;

    /// <summary>The price on the button. Else that of a wary one may stand beside it, on no other button; then only its kind counts.</summary>
    public static (int Kind, long Amount)? PriceOf(SceneObject? button)
    {
        if (button == null)
            return null;
        if (button.VisibleTree().Select(PriceAt).FirstOrDefault(price => price != null) is { } own)
            return own;
        var window = Targets.WindowOf(button);
        return IsWary(button) && window.VisibleTree().Where(it => it.FindAbove<Button>() == null && Targets.WindowOf(it) == window)
            .Select(PriceAt).FirstOrDefault(price => price != null) is { } beside ? (beside.Kind, 0) : null;
    }

    public static bool IsWary(SceneObject it) => it.Find<Control>() is { wary: true };

    static (int Kind, long Amount)? PriceAt(SceneObject it) => it.Find<IPriced>()?.Price is { Amount: > 0 } price ? price : null;
}
