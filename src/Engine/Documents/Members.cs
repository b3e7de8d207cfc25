using System.Collections;
using System.Reflection;

namespace Halvex.Engine;

/// <summary>Fills the public members of objects and components by name.</summary>
public static class Members
{
    static readonly Dictionary<(Type, string), MemberInfo?> Known = [];

    /// <summary>The fields of a component that a document should have filled and has not. One that may stay empty is declared nullable.</summary>
    public static IEnumerable<string> Unbound(Component component) =>
        from field in component.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        where IsBindable(field.FieldType) && new NullabilityInfoContext().Create(field).ReadState != NullabilityState.Nullable
        where field.GetValue(component) is not { } value || value is IEnumerable items && items.Cast<object?>().Contains(null)
        select $"{component.GetType().Name}.{field.Name}";

    /// <summary>Sets the member of the object itself or, failing that, of the last of its components that has it.</summary>
    internal static void Set(SceneObject it, string name, string text)
    {
        foreach (var owner in it.Components.Reverse().Prepend<object>(it))
        {
            switch (Find(owner, name))
            {
                case FieldInfo field when !IsBindable(field.FieldType):
                    field.SetValue(owner, Values.Read(text, field.FieldType));
                    return;
                case PropertyInfo { CanWrite: true } property:
                    property.SetValue(owner, Values.Read(text, property.PropertyType));
                    return;
            }
        }
        throw new FormatException($"nothing here has a \"{name}\".");
    }

    /// <summary>Puts the object, or the component that is asked for, into "field", onto the end of "list" or at "list[3]".</summary>
    internal static void Bind(SceneObject it, string target, IEnumerable<Component> owners)
    {
        var parts = target.Split('[', ']');
        var (owner, field) = owners.Select(owner => (owner, field: Find(owner, parts[0]) as FieldInfo))
            .FirstOrDefault(found => found.field != null && IsBindable(found.field.FieldType));
        if (field == null)
            throw new FormatException($"no script above it has a field \"{parts[0]}\".");

        if (RecordJson.ItemType(field.FieldType) is not { } itemType)
        {
            field.SetValue(owner, As(it, field.FieldType));
            return;
        }

        var items = (field.GetValue(owner) as IEnumerable)?.Cast<object?>().ToList() ?? [];
        var index = parts.Length > 1 ? int.Parse(parts[1]) : items.Count;
        items.AddRange(new object?[Math.Max(0, index + 1 - items.Count)]);
        items[index] = items[index] == null ? As(it, itemType) : throw new FormatException($"{target} is taken.");
        field.SetValue(owner, Values.ListOf(field.FieldType, items));
    }

    static object As(SceneObject it, Type type) => type == typeof(SceneObject)
        ? it
        : it.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"its field wants a {type.Name}, and it has none.");

    static bool IsBindable(Type type) =>
        (RecordJson.ItemType(type) ?? type) is var held && (held == typeof(SceneObject) || held.IsAssignableTo(typeof(Component)));

    static MemberInfo? Find(object owner, string name)
    {
        var key = (owner.GetType(), name);
        if (!Known.TryGetValue(key, out var member))
            Known[key] = member = owner.GetType().GetMember(name, BindingFlags.Public | BindingFlags.Instance).FirstOrDefault();
        return member;
    }
}
