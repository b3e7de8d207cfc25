using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Halvex.Tests;

/// <summary>Marks a static method that takes a <see cref="Playtest"/> to something worth seeing, and asks for its picture.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MomentAttribute([CallerFilePath] string file = "") : Attribute
{
    /// <summary>The folder that the moment lies in, which names the tests that play it.</summary>
    public string Area => Path.GetFileName(Path.GetDirectoryName(file)) ?? "";
}

/// <summary>The steps to something worth seeing. The same steps run as a test, into pictures, and in the window.</summary>
public sealed record Moment(string Name, Action<Playtest> Steps, string Area = "")
{
    /// <summary>Each is named "Class.Method", without the class's ending "Moments".</summary>
    public static IReadOnlyList<Moment> All { get; } =
    [
        .. from type in typeof(Moment).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
           from mark in method.GetCustomAttributes<MomentAttribute>()
           orderby type.Name
           select new Moment($"{type.Name.Replace("Moments", "")}.{method.Name}", method.CreateDelegate<Action<Playtest>>(), mark.Area),
    ];

    /// <summary>One document on paper as it is written, in front of a game that is ready.</summary>
    public static Moment OfDocument(string name) => new("Document", game =>
    {
        game.EnterMenu();
        var paper = Documents.Create(XElement.Parse("""<Panel image="paper" mode="tile" blocks="true"/>"""), World.Root);
        if (name != nameof(HalvexManager))
            Documents.Create(name, paper).active = true;
        game.Run(0.5f);
        game.Camera?.Invoke(name);
    });
}
