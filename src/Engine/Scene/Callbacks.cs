using System.Reflection;

namespace Halvex.Engine;

/// <summary>The components that have work in every frame or step, in the order of their creation.</summary>
sealed class Callbacks
{
    static readonly Dictionary<Type, (bool Frame, bool Step)> Wishes = [];

    readonly List<Component?> framed = [], stepped = [];

    public void Add(Component component)
    {
        var type = component.GetType();
        if (!Wishes.TryGetValue(type, out var wishes))
            Wishes[type] = wishes = (Overrides(type, nameof(Component.OnFrame)), Overrides(type, nameof(Component.OnStep)));
        if (wishes.Frame)
            framed.Add(component);
        if (wishes.Step)
            stepped.Add(component);
    }

    public void Frame() => Call(framed, static it => it.OnFrame());

    public void Step() => Call(stepped, static it => it.OnStep());

    static void Call(List<Component?> components, Action<Component> callback)
    {
        var gaps = false;
        for (int i = 0, count = components.Count; i < count; i++)
        {
            var component = components[i]!;
            if (component.sceneObject.visible)
                World.Try(component, callback);
            else if (component.sceneObject.IsDestroyed)
                (components[i], gaps) = (null, true);
        }
        if (gaps)
            components.RemoveAll(static component => component == null);
    }

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
