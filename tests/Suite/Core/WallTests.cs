using System.Text.RegularExpressions;
using Mono.Cecil;

namespace Halvex.Tests;

/// <summary>
/// A class of the game is a widget, a part of <see cref="HalvexManager"/>, marked with <see cref="KnowsPanelsAttribute"/>, or a rule.
/// This reads the built game and finds each rule that names one of the others. Their enums are free to all.
/// </summary>
public sealed partial class WallTests : IDisposable
{
    readonly DefaultAssemblyResolver neighbours = new();
    readonly ModuleDefinition game;

    public WallTests()
    {
        neighbours.AddSearchDirectory(AppContext.BaseDirectory);
        game = ModuleDefinition.ReadModule(typeof(HalvexManager).Assembly.Location, new() { AssemblyResolver = neighbours });
    }

    public void Dispose()
    {
        game.Dispose();
        neighbours.Dispose();
    }

    [Fact]
    public void No_rule_names_a_panel()
    {
        var faults = string.Join("\n", Faults().Distinct().Order());
        Assert.True(faults == "", faults);
    }

    IEnumerable<string> Faults() =>
        from rule in game.GetTypes()
        where !IsSeen(rule)
        from name in rule.Fields.Where(field => !field.Name.StartsWith("<>")).Select(field => new Name(Written(field), field.FieldType)).Concat(rule.Methods.SelectMany(NamesIn))
        from panel in PartsOf(name.Type).Where(IsSeen)
        select $"{Outermost(rule).Name}.{name.Place} names {panel.Name}{(panel == name.Type ? name.Member : "")}: {Instead(panel.Name)}";

    static string Instead(string panel) => panel switch
    {
        nameof(HalvexManager) => "take the Holdings, and leave the rest to the panel that calls.",
        nameof(AlertManager) => "answer with an RtAlertInfo, which the panel shows.",
        _ => "answer what has happened, and let the panel act on that.",
    };

    static IEnumerable<Name> NamesIn(MethodDefinition method)
    {
        var place = Written(method);
        foreach (var type in method.Parameters.Select(parameter => parameter.ParameterType).Append(method.ReturnType))
            yield return new(place, type);
        foreach (var operand in method.HasBody ? method.Body.Instructions.Select(step => step.Operand) : [])
        {
            if (operand is TypeReference type)
                yield return new(place, type);
            else if (operand is MemberReference member)
                yield return new(place, member.DeclaringType, "." + Accessor().Replace(member.Name, ""));
            if (operand is GenericInstanceMethod generic)
            {
                foreach (var argument in generic.GenericArguments)
                    yield return new(place, argument);
            }
        }
    }

    /// <summary>The name as the source has it, also of what the compiler has made of a lambda or an async method.</summary>
    static string Written(MemberReference member)
    {
        for (var it = member; it != null; it = it.DeclaringType)
        {
            if (Made().Match(it.Name) is { Success: true } made)
                return made.Groups[1].Value;
        }
        return Accessor().Replace(member.Name, "");
    }

    static IEnumerable<TypeReference> PartsOf(TypeReference type) => type switch
    {
        GenericInstanceType generic => generic.GenericArguments.SelectMany(PartsOf).Append(generic.ElementType),
        TypeSpecification made => PartsOf(made.ElementType),
        _ => [type],
    };

    static bool IsSeen(TypeReference name)
    {
        if (name.IsGenericParameter || name.Resolve() is not { IsEnum: false } type)
            return false;
        for (var it = type; it != null; it = it.BaseType?.Resolve())
        {
            if (it.Name is nameof(Component) or nameof(SceneObject))
                return true;
        }
        return type.CustomAttributes.Any(mark => mark.AttributeType.Name == nameof(KnowsPanelsAttribute))
            || type.DeclaringType is { } outer && IsSeen(outer);
    }

    static TypeDefinition Outermost(TypeDefinition type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    [GeneratedRegex(@"^<(\w+)>")]
    private static partial Regex Made();

    [GeneratedRegex("^(get|set)_")]
    private static partial Regex Accessor();

    /// <summary>In a rule's member, the name of a type or of a member that it has.</summary>
    readonly record struct Name(string Place, TypeReference Type, string Member = "");
}
