using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Halvex.Engine;

/// <summary>
/// Records as JSON: public fields under their own names, in the order of declaration.
/// A missing text is "" and a missing list [], both ways; members that name no field are ignored.
/// </summary>
/// <remarks>The framework's serialiser needs longer to prepare a hundred record types than this needs to read them.</remarks>
public static class RecordJson
{
    static readonly ConcurrentDictionary<Type, (FieldInfo Field, byte[] Name)[]> Members = [];

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) => Read<T>(Encoding.UTF8.GetBytes(json));

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(ReadOnlySpan<byte> json) => (T)Read(json, typeof(T));

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static object Read(ReadOnlySpan<byte> json, Type type)
    {
        var reader = new Utf8JsonReader(json);
        try
        {
            reader.Read();
            var record = Read(ref reader, type)!;
            reader.Read();  // throws when anything follows
            return record;
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException)
        {
            throw new JsonException($"{error.Message} (at byte {reader.TokenStartIndex})", error);
        }
    }

    public static string Write<T>(T record)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(bytes, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
            Write(writer, record, typeof(T));
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    static object? Read(ref Utf8JsonReader reader, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => type.IsEnum ? Enum.ToObject(type, reader.GetInt32()) : reader.GetInt32(),
        TypeCode.Int64 => reader.GetInt64(),
        TypeCode.Single => reader.GetSingle(),
        TypeCode.Double => reader.GetDouble(),
        TypeCode.Boolean => reader.GetBoolean(),
        TypeCode.String => reader.GetString() ?? "",
        _ => ItemType(type) is { } item ? ReadList(ref reader, type, item) : ReadRecord(ref reader, type),
    };

    static IList ReadList(ref Utf8JsonReader reader, Type type, Type item)
    {
        if (reader.TokenType == JsonTokenType.Null)
            return EmptyList(type);
        Expect(reader, JsonTokenType.StartArray);

        var list = type.IsArray ? new ArrayList() : EmptyList(type);
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(Read(ref reader, item));
        return list is ArrayList items ? items.ToArray(item) : list;
    }

    static object ReadRecord(ref Utf8JsonReader reader, Type type)
    {
        Expect(reader, JsonTokenType.StartObject);
        var (record, members, next) = (Blank(type), MembersOf(type), 0);
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var found = IndexOf(ref reader, members, next);
            reader.Read();
            if (found < 0)
            {
                reader.Skip();
                continue;
            }
            var field = members[found].Field;
            field.SetValue(record, Read(ref reader, field.FieldType));
            next = found + 1;
        }
        return record;
    }

    // Members mostly come in the order of declaration, so the search starts after the last one found.
    static int IndexOf(ref Utf8JsonReader reader, (FieldInfo, byte[] Name)[] members, int start)
    {
        for (var i = 0; i < members.Length; i++)
        {
            var index = (start + i) % members.Length;
            if (reader.ValueTextEquals(members[index].Name))
                return index;
        }
        return -1;
    }

    /// <summary>A record with empty texts and lists instead of nulls.</summary>
    public static object Blank(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var (field, _) in MembersOf(type))
        {
            var held = field.FieldType;
            if (held == typeof(string))
                field.SetValue(record, "");
            else if (!held.IsPrimitive && !held.IsEnum)
                field.SetValue(record, ItemType(held) != null ? EmptyList(held) : Blank(held));
        }
        return record;
    }

    static void Write(Utf8JsonWriter writer, object? value, Type type)
    {
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.Int32 or TypeCode.Int64: writer.WriteNumberValue(Convert.ToInt64(value)); break;
            case TypeCode.Single: writer.WriteNumberValue((float)value!); break;
            case TypeCode.Double: writer.WriteNumberValue((double)value!); break;
            case TypeCode.Boolean: writer.WriteBooleanValue((bool)value!); break;
            case TypeCode.String: writer.WriteStringValue((string?)value ?? ""); break;
            case TypeCode.Object when ItemType(type) is { } item: WriteList(writer, (IList?)value ?? Array.Empty<object>(), item); break;
            default: WriteRecord(writer, value ?? Blank(type), type); break;
        }
    }

    static void WriteList(Utf8JsonWriter writer, IList list, Type item)
    {
        writer.WriteStartArray();
        foreach (var value in list)
            Write(writer, value, item);
        writer.WriteEndArray();
    }

    static void WriteRecord(Utf8JsonWriter writer, object record, Type type)
    {
        writer.WriteStartObject();
        foreach (var (field, name) in MembersOf(type))
        {
            writer.WritePropertyName(name);
            Write(writer, field.GetValue(record), field.FieldType);
        }
        writer.WriteEndObject();
    }

    static void Expect(in Utf8JsonReader reader, JsonTokenType token)
    {
        if (reader.TokenType != token)
            throw new FormatException($"Expected {token}, found {reader.TokenType}.");
    }

    static (FieldInfo Field, byte[] Name)[] MembersOf(Type type) => Members.GetOrAdd(type, static type =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(field => (field, Encoding.UTF8.GetBytes(field.Name)))]);

    /// <summary>The type of the items of an array or a list; null for any other type.</summary>
    internal static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    static IList EmptyList(Type type) => type.IsArray ? Array.CreateInstanceFromArrayType(type, 0) : (IList)Activator.CreateInstance(type)!;
}
