/*
 * Turns a message body into an object and back by reflection over the constructor of its type.
 * Read and Write get a Form, a pair of functions, from FormOf, which builds it on first use from
 * the forms of the fields and keeps it in Forms. No names or types go over the wire, so both ends
 * must declare the same fields in the same order. Length and id are handled before: Catalogue
 * reads them, Message writes them.
 */
using System.Collections.Concurrent;
using Halvex.Net.DavirEROVI;

namespace Halvex.Net.GameProtocolClient;

/// <summary>
/// Reads and writes messages and records as they are declared: field after field, a number at the width of its type,
/// an array behind a 16-bit count, and a single record behind a byte that is 1 when it is there.
/// </summary>
static class Wire
{
    sealed record Form(Func<OutStream, object?> Read, Action<InStream, object?> Write);

    static readonly ConcurrentDictionary<Type, Form> Forms = new()
    {
        [typeof(sbyte)] = Plain(from => from.ReadSByte(), (to, value) => to.WriteSByte(value)),
        [typeof(short)] = Plain(from => from.ReadShort(), (to, value) => to.WriteShort(value)),
        [typeof(int)] = Plain(from => from.ReadInt(), (to, value) => to.WriteInt(value)),
        [typeof(long)] = Plain(from => from.ReadLong(), (to, value) => to.WriteLong(value)),
        [typeof(bool)] = Plain(from => from.ReadBool(), (to, value) => to.WriteBool(value)),
        [typeof(double)] = Plain(from => from.ReadDouble(), (to, value) => to.WriteDouble(value)),
        [typeof(string)] = Plain(from => from.ReadString(), (to, value) => to.WriteString(value)),
    };

    public static object Read(OutStream from, Type type) => FormOf(type).Read(from)!;

    public static void Write(InStream to, object record) => FormOf(record.GetType()).Write(to, record);

    /// <summary>
    /// Building a form calls back into this dictionary for the field and element types, which works
    /// because GetOrAdd runs its factory outside the locks. Two threads may build the same form,
    /// and one is kept. A record that contained itself would never finish.
    /// </summary>
    static Form FormOf(Type type) => Forms.GetOrAdd(type, static type => type.IsArray ? List(type.GetElementType()!) : Record(type));

    static Form Plain<T>(Func<OutStream, T> read, Action<InStream, T> write) => new(from => read(from), (to, value) => write(to, (T)value!));

    static Form Record(Type type)
    {
        var constructor = type.GetConstructors().Single();
        // The parameters fix the order on the wire, and each needs a property of the same name for
        // writing.
        var fields = Array.ConvertAll(constructor.GetParameters(), field => (type.GetProperty(field.Name!)!, Form: Field(field.ParameterType)));
        // ConvertAll goes through the fields in order, as it must, since each read moves the frame
        // on.
        return new(from => constructor.Invoke(Array.ConvertAll(fields, field => field.Form.Read(from))), Write);

        void Write(InStream to, object? record)
        {
            foreach (var (property, form) in fields)
                form.Write(to, property.GetValue(record));
        }
    }

    /// <summary>
    /// The presence byte belongs to a field, not to the record's form, so the items of an array go
    /// without it.
    /// </summary>
    static Form Field(Type type) => type.DeclaringType == typeof(QNDLL) ? Optional(FormOf(type)) : FormOf(type);

    static Form Optional(Form record)
    {
        return new(from => from.ReadBool() ? record.Read(from) : null, Write);

        void Write(InStream to, object? value)
        {
            to.WriteBool(value != null);
            if (value != null)
                record.Write(to, value);
        }
    }

    static Form List(Type itemType)
    {
        var item = FormOf(itemType);
        return new(Read, Write);

        Array Read(OutStream from)
        {
            // Every item takes a byte at least, so a false count is found out before memory is spent on it.
            var count = from.ReadShort();
            from.checkUnderflow(count);

            var items = Array.CreateInstance(itemType, count);
            for (var i = 0; i < count; i++)
                items.SetValue(item.Read(from), i);
            return items;
        }

        void Write(InStream to, object? value)
        {
            // A null array goes out as count 0, so the reader gets an empty one, not null.
            var items = (Array?)value ?? Array.Empty<object>();
            // More than 32,767 items throw an OverflowException here instead of wrapping to a
            // false count.
            to.WriteShort(checked((short)items.Length));
            foreach (var each in items)
                item.Write(to, each);
        }
    }
}
