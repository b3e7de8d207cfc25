namespace Halvex.Tests;

// What a player can see and do. Clicks go through the pointer, so a covered button can't be clicked.
public sealed partial class Playtest
{
    /// <summary>After every click and key.</summary>
    public event Action? Acted;

    /// <summary>Every text that is shown, without tags; also those under a popup.</summary>
    public IEnumerable<string> Texts => Shown<Text>().Select(text => text.Plain).Where(text => text != "");

    public bool Sees(string text) => Texts.Any(shown => shown.Contains(text));

    public bool CanClick(string name) => Targets.Reachable().Exists(widget => widget.name == name);

    /// <summary>All components of a kind that are shown, in the order of drawing.</summary>
    public IEnumerable<T> Shown<T>() where T : Component => World.Root.VisibleTree().SelectMany(it => it.Components.OfType<T>());

    /// <summary>The first component of a kind, shown or not.</summary>
    public T Find<T>() where T : Component => World.Root.Tree().SelectMany(it => it.Components.OfType<T>()).First();

    /// <summary>The first object of this name that is shown, or else a hidden one.</summary>
    public SceneObject Named(string name) => World.Root.Tree().Where(it => it.name == name).OrderBy(it => !it.visible).First();

    /// <summary>Clicks the widget of this name, or the nth of several.</summary>
    public void Click(string name, int nth = 0)
    {
        var reachable = Targets.Reachable();
        var widget = reachable.Where(it => it.name == name).Reverse().ElementAtOrDefault(nth);
        Check(widget != null, $"\"{name}\" can be clicked, like {string.Join(", ", reachable.Select(it => it.name).Distinct())}");
        Click(widget!);
    }

    public void Click(SceneObject widget)
    {
        PointAt(widget);
        World.Input.Press();
        World.Input.Release();
        Frame();
        Acted?.Invoke();
    }

    public void PointAt(SceneObject widget)
    {
        World.Root.Arrange();
        widget.parent?.FindAbove<Scroll>()?.Reveal(widget);
        Vector2[] spots = [new(0.5f), new(0.5f, 0.03f), new(0.5f, 0.97f), new(0.03f, 0.5f), new(0.97f, 0.5f)];
        var free = spots.Select(widget.WorldRect.At).Where(spot => Targets.At(spot) == widget).ToList();
        Check(free.Count > 0, $"{widget} is free, but {Targets.At(widget.WorldRect.Centre)?.Path ?? "nothing"} takes the pointer there");
        World.Input.MoveTo(free[0]);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        World.Input.MoveTo(from);
        World.Input.Press();
        for (var frame = 1; frame <= frames; frame++)
        {
            World.Input.MoveTo(Vector2.Lerp(from, to, (float)frame / frames));
            Frame();
        }
        World.Input.Release();
    }

    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            World.Input.PressKey(key);
            Frame();
            Acted?.Invoke();
        }
    }

    /// <summary>On a pad, where the directions are those of the cross.</summary>
    public void PressOnPad(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            World.Input.PressKey(key, steers: false);
            Frame();
        }
    }

    public void Type(string text)
    {
        World.Input.Type(text);
        Frame();
    }

    /// <summary>Holds the stick in a direction from now on.</summary>
    public void Steer(Vector2 direction) => World.Input.Steering = direction;
}
