using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Halvex.Engine;

/// <summary>Makes scene objects from the documents in assets/scenes; docs/scenes.md tells how they are written.</summary>
public static class Documents
{
    /// <summary>The attribute in which a root keeps the name of its document, wherever it is used. No member can be called so.</summary>
    internal const string Origin = "root-of";

    static readonly Dictionary<string, Type> ComponentTypes = [];
    static readonly Dictionary<string, XElement> Expanded = [];
    static Dictionary<string, string>? files;

    static Documents() => UseScriptsOf(typeof(Component).Assembly);

    /// <summary>Every document but the skins, by its file's name. Folders only keep them tidy.</summary>
    public static IEnumerable<string> Names => Files.Keys.Where(name => name != Skins.Document).Order();

    static Dictionary<string, string> Files => files ??= Directory
        .EnumerateFiles(Assets.PathOf("scenes"), "*.xml", SearchOption.AllDirectories)
        .ToDictionary(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>Lets documents name the components of an assembly, each by its bare name after the prefix. No two may share a name.</summary>
    public static void UseScriptsOf(Assembly assembly, string prefix = "")
    {
        foreach (var type in assembly.GetExportedTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract))
        {
            if (!ComponentTypes.TryAdd(prefix + type.Name, type) && ComponentTypes[prefix + type.Name] is var other && other != type)
                throw new InvalidOperationException($"Documents could not tell {type} from {other}.");
        }
    }

    /// <summary>Builds a document under a parent. Of a path such as "Prefab/Enchant/enchantprefab" only the last word counts.</summary>
    public static SceneObject Create(string path, SceneObject parent) => Builder.Build(Get(Path.GetFileName(path)), parent);

    public static T Create<T>(string path, SceneObject parent) where T : Component => Create(path, parent).Get<T>();

    /// <summary>Builds a document that is given as an element.</summary>
    public static SceneObject Create(XElement document, SceneObject parent) => Builder.Build(Expander.Expand(document, "inline"), parent);

    /// <summary>Another one of something that a document made, as the document describes it and under the same name.</summary>
    public static SceneObject Copy(SceneObject template, SceneObject? parent = null) =>
        Builder.Build(template.Source ?? throw new ArgumentException($"{template} is from no document."), parent ?? template.parent!, isCopy: true);

    public static T Copy<T>(T template, SceneObject? parent = null) where T : Component => Copy(template.sceneObject, parent).Get<T>();

    /// <summary>The documents whose root this is: several, where one is only a use of another.</summary>
    public static string[] RootedAt(SceneObject it) => Values.Words((string?)it.Source?.Attribute(Origin) ?? "");

    /// <summary>The next one to ask for a document gets it fresh from its file.</summary>
    public static void Forget()
    {
        files = null;
        Expanded.Clear();
        Skins.Forget();
    }

    internal static Type? ComponentType(string name) => ComponentTypes.GetValueOrDefault(name);

    /// <summary>The document's root, with skins, repeats and other documents written out.</summary>
    internal static XElement Get(string name)
    {
        if (Expanded.TryGetValue(name, out var known))
            return known;

        Expanded[name] = new("Group");  // what a document gets that uses itself
        var root = Read(name);
        root.SetAttributeValue("name", (string?)root.Attribute("name") ?? name);
        root = Expander.Expand(root, name);
        root.SetAttributeValue(Origin, $"{(string?)root.Attribute(Origin)} {name}");
        return Expanded[name] = root;
    }

    internal static XElement Read(string name)
    {
        try
        {
            return XElement.Load(Files[name]);
        }
        catch (Exception error) when (error is XmlException or IOException or KeyNotFoundException)
        {
            Log.Error($"The document {name} can't be read: {error.Message}");
            return new("Group");
        }
    }
}
