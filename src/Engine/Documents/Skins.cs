/*
 * Loads the skins document on the first use of Current and keeps it until Forget is called.
 * Expander finds its skins here, and Palette its colours. Where a key occurs twice, the later
 * entry wins.
 */
using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>The document that says once how things look: named colours, and named elements that others start from.</summary>
sealed class Skins
{
    public const string Document = "skins";

    static Skins? current;

    readonly Dictionary<(XName Element, string Name), XElement> skins = [];

    Skins()
    {
        foreach (var element in Documents.Read(Document).Elements())
        {
            var name = (string?)element.Attribute("name") ?? "";
            // Taken off because Dress would otherwise copy it onto the elements that use the skin.
            element.SetAttributeValue("name", null);
            if (element.Name != "Color")
                skins[(element.Name, name)] = element;
            else if (Color.TryParse((string?)element.Attribute("value"), out var color))
                Colors[name] = color;
            else
                Log.Error($"{Document}: the colour \"{name}\" has no value like #RRGGBB.");
        }
    }

    public static Skins Current => current ??= new();

    /// <summary>
    /// Ignores case, unlike the names of skins.
    /// </summary>
    public Dictionary<string, Color> Colors { get; } = new(StringComparer.OrdinalIgnoreCase);

    public static void Forget() => current = null;

    public XElement? Find(XName element, string name) => skins.GetValueOrDefault((element, name));
}
