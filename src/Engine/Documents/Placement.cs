/*
 * Turns the attributes at, size, anchor and pivot into the layout members of a scene object. Apply
 * works in a fixed order, because an anchor also sets the pivot, which an explicit one then
 * overrides, and the stretch, which limits the fit. Numbers are read by Values, and an unknown
 * anchor word throws a FormatException.
 */
using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>Reads the attributes that say where an object is and how large.</summary>
static class Placement
{
    public static bool Reads(XAttribute attribute) => attribute.Name.LocalName is "at" or "size" or "anchor" or "pivot";

    public static void Apply(SceneObject it, XElement element)
    {
        if ((string?)element.Attribute("anchor") is { } anchor)
            (it.anchor, it.pivot, it.stretch) = (Point(anchor), Point(anchor), Stretch(anchor));
        if ((string?)element.Attribute("pivot") is { } pivot)
            it.pivot = Point(pivot);
        if ((string?)element.Attribute("at") is { } at)
            it.position = Values.Vector(at);

        // What has no size takes that of its content.
        var size = (string?)element.Attribute("size") ?? "auto";
        var lengths = Values.Words(size);
        // "auto 40" gives (0, 40) here and a fit along X below. A lone "auto" is both first and
        // last word, so it fits both axes, less any stretched one.
        it.size = Values.Vector(size.Replace("auto", "0"));
        it.fit = ((lengths[0] == "auto" ? Axes.X : 0) | (lengths[^1] == "auto" ? Axes.Y : 0)) & ~it.stretch;
    }

    static Axes Stretch(string anchor) => anchor switch
    {
        "fill" => Axes.Both,
        "fill-x" or "fill-top" or "fill-bottom" => Axes.X,
        "fill-y" or "fill-left" or "fill-right" => Axes.Y,
        _ => Axes.None,
    };

    // "top-left", "fill-bottom", "center", or two shares.
    static Vector2 Point(string text) => text.Contains(' ') ? Values.Vector(text) : text.Split('-').Aggregate(new Vector2(0.5f), (point, word) => word switch
    {
        "left" => point with { X = 0 },
        "right" => point with { X = 1 },
        "bottom" => point with { Y = 0 },
        "top" => point with { Y = 1 },
        "center" or "fill" or "x" or "y" => point,
        _ => throw new FormatException($"\"{text}\" is no anchor or pivot."),
    });
}
