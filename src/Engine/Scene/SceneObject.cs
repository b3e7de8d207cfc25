using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>A named thing in the scene's tree. What it shows and does is up to its components.</summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];

    public string name;

    public SceneObject(string name, SceneObject? parent)
    {
        this.name = name;
        SetParent(parent);
    }

    public SceneObject? parent { get; private set; }

    /// <summary>Later ones are drawn on top.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own flag; hiding it hides its children too.</summary>
    public bool active
    {
        get;
        set
        {
            if (value)
                Build();
            field = value;
            UpdateVisible();
        }
    } = true;

    /// <summary>It and all its ancestors are active.</summary>
    public bool visible { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The element that it was built from, for making copies.</summary>
    internal XElement? Source { get; set; }

    /// <summary>What is left to do of a lazy element.</summary>
    internal Action? Unbuilt { get; set; }

    public string Path => parent?.parent == null ? name : $"{parent.Path}/{name}";

    internal static SceneObject NewRoot(Vector2 size) => new("World", null) { size = size, visible = true };

    /// <summary>Makes the children of a lazy element and creates its components, as showing it does. Otherwise it does nothing.</summary>
    public void Build()
    {
        var rest = Unbuilt;
        Unbuilt = null;
        rest?.Invoke();
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        component.Create();
        return component;
    }

    /// <summary>The component that must be there.</summary>
    public T Get<T>() where T : class => Find<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    public T? Find<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The component on this object or on the nearest ancestor that has one.</summary>
    public T? FindAbove<T>() where T : class => Find<T>() ?? parent?.FindAbove<T>();

    /// <summary>This object and all below it, in the order of drawing.</summary>
    public IEnumerable<SceneObject> Tree() => children.SelectMany(child => child.Tree()).Prepend(this);

    /// <summary>Those of <see cref="Tree"/> that are shown. It never looks into a hidden panel.</summary>
    public List<SceneObject> VisibleTree()
    {
        List<SceneObject> shown = [];
        Gather(this);
        return shown;

        void Gather(SceneObject it)
        {
            if (!it.visible)
                return;
            shown.Add(it);
            foreach (var child in it.children)
                Gather(child);
        }
    }

    /// <summary>Becomes the parent's topmost child.</summary>
    public void SetParent(SceneObject? newParent)
    {
        parent?.children.Remove(this);
        parent = newParent;
        parent?.children.Add(this);
        Targets.Revision++;
        UpdateVisible();
    }

    public void BringToFront() => SetParent(parent);

    /// <summary>Stable, and quick when little has changed, so it may run every step.</summary>
    public void SortChildren(Comparison<SceneObject> order)
    {
        for (var i = 1; i < children.Count; i++)
        {
            for (var j = i; j > 0 && order(children[j - 1], children[j]) > 0; j--)
                (children[j - 1], children[j]) = (children[j], children[j - 1]);
        }
    }

    /// <summary>Takes it out of the scene for good, with its children, timed calls and tweens.</summary>
    public void Destroy()
    {
        (IsDestroyed, visible) = (true, false);
        while (children.Count > 0)
            children[^1].Destroy();
        foreach (var component in components)
        {
            if (component.IsCreated)
                World.Try(component, static it => it.OnDestroy());
            component.CancelAll();
        }
        this.KillTweens();
        SetParent(null);
    }

    public override string ToString() => Path;

    internal void Attach(Component component)
    {
        component.sceneObject = this;
        components.Add(component);
    }

    void UpdateVisible()
    {
        var now = active && !IsDestroyed && parent is { visible: true };
        if (now == visible)
            return;

        visible = now;
        Targets.Revision++;
        for (var i = 0; i < children.Count; i++)
            children[i].UpdateVisible();
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].IsCreated)
                World.Try(components[i], now ? static it => it.OnShown() : static it => it.OnHidden());
        }
    }
}
