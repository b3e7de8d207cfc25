namespace Halvex;

/// <summary>What every panel does with its widgets.</summary>
[KnowsPanels]
public static class Widgets
{
    public static void OnClick(this SceneObject widget, EventTriggerListener.VoidDelegate handler) => EventTriggerListener.Get(widget).onClick = handler;

    /// <summary>One handler for several widgets, which it tells apart by name. The log names each that is clicked.</summary>
    public static void OnClick(this IEnumerable<SceneObject> widgets, EventTriggerListener.VoidDelegate handler)
    {
        foreach (var widget in widgets)
            widget.OnClick(LogAndHandle);

        void LogAndHandle(SceneObject widget)
        {
            Log.Info(widget.name);
            handler(widget);
        }
    }

    /// <summary>A tap on one of these cells tells what its item is.</summary>
    public static void DescribeOnClick(this IEnumerable<EnchantPrefabInfo> cells, bool needed = false)
    {
        foreach (var cell in cells)
            cell.DescribeOnClick(needed);
    }

    /// <summary>Shows the widgets at these places and hides the others.</summary>
    public static void ShowOnly(this IReadOnlyList<SceneObject> widgets, params ReadOnlySpan<int> places)
    {
        for (var i = 0; i < widgets.Count; i++)
            widgets[i].active = places.Contains(i);
    }

    /// <summary>Shows a cell for each of the things, as far as the cells go, and hides the rest.</summary>
    public static void Fill<TCell, TThing>(this IEnumerable<TCell> cells, IReadOnlyList<TThing> things, Action<TCell, TThing> show)
        where TCell : Component
    {
        foreach (var (index, cell) in cells.Index())
        {
            cell.sceneObject.active = index < things.Count;
            if (index < things.Count)
                show(cell, things[index]);
        }
    }

    /// <summary>The same, with as many cells as it takes.</summary>
    public static void Fill<TCell, TThing>(this Pool<TCell> cells, IReadOnlyList<TThing> things, Action<TCell, TThing> show)
        where TCell : Component => cells.AtLeast(things.Count).Fill(things, show);

    /// <summary>Shows the picture in an image that fills its parent but for one of two margins.</summary>
    public static void ShowIn(this Look look, Image image, float portraitMargin, float margin)
    {
        var air = look.IsPortrait ? portraitMargin : margin;
        (image.sprite, image.sceneObject.margin) = (look.Picture, new(air, air, air, air));
    }

    /// <summary>Shows the empty places behind a list that has entries but does not fill them. A longer one would scroll past them.</summary>
    public static void ShowBehind(this SceneObject places, int entries) => places.active = entries > 0 && entries <= places.Children.Count;

    /// <summary>Draws the eye to something that has changed.</summary>
    public static void Bump(this SceneObject widget)
    {
        widget.KillTweens();
        widget.scale = new(1.25f);
        widget.ScaleTo(1, 0.25f).InRealTime();
    }

    /// <summary>Swells to this scale and back for ever, also while the clock is held.</summary>
    public static void Throb(this SceneObject widget, float peak) =>
        widget.ScaleTo(peak, 0.25f).Eased(Ease.Linear).Looped(thereAndBack: true).InRealTime();

    /// <summary>Lets a reward or a mark spring into view, also while the clock is held.</summary>
    public static Tween Pop(this SceneObject widget, float delay = 0)
    {
        widget.KillTweens();
        (widget.active, widget.alpha, widget.scale) = (true, 0, new(0.6f));
        widget.FadeTo(1, 0.1f).Delayed(delay).InRealTime();
        return widget.ScaleTo(1, 0.22f).Eased(Ease.Overshoot).Delayed(delay).InRealTime();
    }
}
