using System.Reflection;

namespace Halvex.Tests;

/// <summary>Marks a static method that takes a <see cref="Playtest"/> to something worth seeing, and asks for its picture.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MomentAttribute : Attribute;

/// <summary>The steps to something worth seeing. The same steps run as a test, into pictures, and in the window.</summary>
public sealed record Moment(string Name, Action<Playtest> Steps)
{
    /// <summary>Each is named "Class.Method", without the class's ending "Moments".</summary>
    public static IReadOnlyList<Moment> All { get; } =
    [
        .. from type in typeof(Moment).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           where method.IsDefined(typeof(MomentAttribute))
           orderby type.Name
           select new Moment($"{type.Name.Replace("Moments", "")}.{method.Name}", method.CreateDelegate<Action<Playtest>>()),
    ];
}
