using System.Reflection;
using System.Runtime;
using System.Runtime.CompilerServices;

namespace Halvex.Desktop;

/// <summary>The runtime's compiler, which turns to a method only when it is first called.</summary>
public static class Compiler
{
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Notes in a file what this start has compiled, and has another thread compile what the last one did:
    /// the window takes a while to open, and most processors have a core to spare.
    /// </summary>
    public static void BeginStart(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    public static void EndStart() => ProfileOptimization.StartProfile(null);

    /// <summary>Has all panels compiled ahead of need: one opens with hundreds of methods that no frame has called yet.</summary>
    public static void Prepare()
    {
        var methods = typeof(HalvexManager).Assembly.GetTypes().Where(IsOfPanel).SelectMany(type => type.GetMembers(Declared)).OfType<MethodBase>();
        foreach (var method in methods.Where(method => method.GetMethodBody() != null && !method.ContainsGenericParameters))
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    // The compiler puts lambdas and routines into types within the panel's.
    static bool IsOfPanel(Type type) => type.IsSubclassOf(typeof(Component)) || type.DeclaringType is { } outer && IsOfPanel(outer);
}
