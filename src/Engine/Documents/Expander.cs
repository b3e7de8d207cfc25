/*
 * Turns an element as written into the one to build: it copies the element, merges its skins or a
 * used document beneath it, then treats its children alike. Expand and ExpandChildren call each
 * other down the tree, with Repeat multiplying siblings in between. Dress and Overlay do the
 * merging, in which the element's own attributes win. They work on copies, so the source and the
 * stored skins stay unchanged.
 */
using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>Writes out what a document only names: its skins, its repeats and the other documents that it uses.</summary>
static class Expander
{
    public const string Lazy = "lazy";

    const string DefaultSkin = "default";

    /// <summary>The children of such an element stay as they are written until it is built.</summary>
    public static bool IsLazy(XElement element) => (string?)element.Attribute(Lazy) == "true";

    public static XElement Expand(XElement source, string document)
    {
        var element = new XElement(source);
        if (element.Name == "Use")
        {
            var used = new XElement(Documents.Get(Take(element, "document") ?? ""));
            if (Take(element, Lazy) != null)
                Log.Error($"{document}: a document says for itself whether it is lazy.");
            // Asks the used document alone, since a lazy attribute on the Use has just been taken
            // off.
            if (!IsLazy(used))
                element.ReplaceNodes(ExpandChildren(element, document));
            return Overlay(used, element);
        }

        // A skin may bring a skin attribute of its own through Dress; the loop then applies that
        // one beneath, until none is left.
        while (Take(element, "skin") is { } name)
        {
            if (Skins.Current.Find(element.Name, name) is { } skin)
                element = Dress(element, skin);
            else
                Log.Error($"{document}: there is no skin \"{name}\" for a {element.Name}.");
        }
        // Comes after the named skins, so that their attributes win over the default ones.
        if (Skins.Current.Find(element.Name, DefaultSkin) is { } plain)
            element = Dress(element, plain);

        // Must follow the dressing, because a skin can add children or make the element lazy.
        if (!IsLazy(element))
            element.ReplaceNodes(ExpandChildren(element, document));
        return element;
    }

    public static List<XElement> ExpandChildren(XElement parent, string document) =>
        [.. parent.Elements().SelectMany(Repeat).Select(child => Expand(child, document))];

    // count="3" gives three, in which {n} is 1, 2 and 3.
    static IEnumerable<XElement> Repeat(XElement element)
    {
        // A count of 0 drops the element, and one that is no whole number leaves it single.
        if (!int.TryParse((string?)element.Attribute("count"), out var count))
            return [element];
        return Enumerable.Range(1, count).Select(number =>
        {
            var copy = new XElement(element);
            Take(copy, "count");
            foreach (var attribute in copy.DescendantsAndSelf().Attributes())
                attribute.Value = attribute.Value.Replace("{n}", $"{number}");
            return copy;
        });
    }

    /// <summary>The skin, with its {blanks} filled from the element's attributes and the rest of the element laid over it.</summary>
    static XElement Dress(XElement element, XElement skin)
    {
        var (dressed, used) = (new XElement(skin), new HashSet<string>());
        foreach (var attribute in dressed.DescendantsAndSelf().Attributes().ToList())
        {
            var (text, open) = (attribute.Value, attribute.Value.IndexOf('{'));
            // Only the first pair of braces in a value is read, and {n} is left for Repeat.
            if (open < 0 || text.IndexOf('}', open) is not (> 0 and var close) || text[(open + 1)..close] is not (not "n" and var blank))
                continue;

            used.Add(blank);
            // With item="Sword", "Buy {item}" becomes "Buy Sword"; the skin's own item attribute
            // is the fallback.
            var given = (string?)element.Attribute(blank) ?? (string?)skin.Attribute(blank);
            if (attribute.Name == "if" && given == null)
                attribute.Parent!.Remove();
            else if (attribute.Name == "if" || given == null)
                attribute.Remove();
            else
                attribute.Value = text[..open] + given + text[(close + 1)..];
        }

        // Filled blanks were arguments, and would otherwise end up as attributes of the result.
        foreach (var blank in used)
        {
            Take(element, blank);
            Take(dressed, blank);
        }
        return Overlay(dressed, element);
    }

    static XElement Overlay(XElement below, XElement above)
    {
        foreach (var attribute in above.Attributes())
        {
            // A field "a" below and "b" above give "a b"; other attributes are replaced.
            var adds = attribute.Name.LocalName is "field" or "script" && below.Attribute(attribute.Name) != null;
            below.SetAttributeValue(attribute.Name, adds ? $"{below.Attribute(attribute.Name)!.Value} {attribute.Value}" : attribute.Value);
        }

        if (below.Descendants("Children").FirstOrDefault() is { } slot)
            slot.ReplaceWith(above.Elements());
        else
            below.Add(above.Elements());
        return below;
    }

    static string? Take(XElement element, string attribute)
    {
        var value = (string?)element.Attribute(attribute);
        element.SetAttributeValue(attribute, null);
        return value;
    }
}
