using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>Turns an expanded document into objects and components. A mistake is logged, and the rest is built.</summary>
sealed class Builder(SceneObject outside)
{
    readonly List<Component> made = [];

    public static SceneObject Build(XElement root, SceneObject parent, bool isCopy = false)
    {
        var builder = new Builder(parent);
        var built = builder.Make(root, parent, bindsItself: !isCopy);
        builder.CreateAll();
        return built;
    }

    SceneObject Make(XElement element, SceneObject parent, bool bindsItself = true)
    {
        var it = new SceneObject((string?)element.Attribute("name") ?? element.Name.LocalName, parent) { Source = element };
        foreach (var name in ComponentNames(element))
            Attempt(it, () => it.Attach(NewComponent(name)));

        Attempt(it, () => Placement.Apply(it, element));
        foreach (var attribute in element.Attributes().Where(attribute => !Placement.Reads(attribute) && attribute.Name.LocalName is not ("script" or "field" or Expander.Lazy or Documents.Origin)))
            Attempt(it, () => Members.Set(it, attribute.Name == "image" ? "sprite" : attribute.Name.LocalName, attribute.Value));

        foreach (var field in bindsItself ? Words(element, "field") : [])
            Attempt(it, () => Members.Bind(it, field, Owners(it)));

        if (!Expander.IsLazy(element))
            Fill(it, element.Elements());
        else if (it.active)
            Fill(it, Expander.ExpandChildren(element, it.name));
        else
            it.Unbuilt = () => BuildLate(it, element);
        return it;
    }

    static void BuildLate(SceneObject it, XElement element)
    {
        var builder = new Builder(it.parent!);
        builder.Fill(it, Expander.ExpandChildren(element, it.name));
        builder.CreateAll();
    }

    void Fill(SceneObject it, IEnumerable<XElement> children)
    {
        foreach (var child in children)
            Make(child, it);
        made.AddRange(it.Components.Where(component => !component.IsCreated));
    }

    void CreateAll() => made.ForEach(component => component.Create());

    /// <summary>Whose field an object may fill: its ancestors' within what is being built, nearest first, and last its own.</summary>
    IEnumerable<Component> Owners(SceneObject it)
    {
        for (var above = it.parent!; above != outside; above = above.parent!)
        {
            foreach (var component in above.Components)
                yield return component;
        }
        foreach (var component in it.Components)
            yield return component;
    }

    // A picture comes first, so that it lies under whatever else the object draws.
    static IEnumerable<string> ComponentNames(XElement element)
    {
        if (element.Attribute("image") != null && element.Name != nameof(Image))
            yield return nameof(Image);
        if (element.Name.LocalName is not ("Group" or "Panel"))
            yield return element.Name.LocalName;
        if (element.Attribute(nameof(Entrance.enters)) != null)
            yield return nameof(Entrance);
        foreach (var script in Words(element, "script"))
            yield return script;
    }

    static Component NewComponent(string name) =>
        (Component)Activator.CreateInstance(Documents.ComponentType(name) ?? throw new FormatException($"there is no component {name}."))!;

    static string[] Words(XElement element, string attribute) => Values.Words((string?)element.Attribute(attribute) ?? "");

    static void Attempt(SceneObject it, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is FormatException or ArgumentException or OverflowException or IOException)
        {
            Log.Error($"{it.Path}: {error.Message}");
        }
    }
}
