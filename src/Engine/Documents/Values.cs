/*
 * Converts attribute text by the type that is wanted. Read picks the conversion and calls itself
 * for the items of an array or list, which ListOf then assembles. Members uses both to fill fields
 * and properties, while Placement calls Vector and Words directly. Text with the wrong count of
 * numbers throws a FormatException.
 */
using System.Collections;

namespace Halvex.Engine;

/// <summary>Reads the text of an attribute as the type of the member that it is for.</summary>
static class Values
{
    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// The first match wins, so the Align case must stand before the enum case: "left" and "top"
    /// become Start, "right" and "bottom" End, and other words go on to Enum.Parse. For a list of
    /// Vector2, "0 0 | 10 5" gives two items.
    /// </summary>
    public static object Read(string text, Type type) => type switch
    {
        _ when type == typeof(string) => text.Replace("\\n", "\n"),
        _ when type == typeof(Vector2) => Vector(text),
        _ when type == typeof(Edges) => Sides(text),
        _ when type == typeof(Color) => Tint(text),
        _ when type == typeof(Sprite) => SpriteBank.At(text) ?? throw new FormatException($"there is no sprite \"{text}\"."),
        _ when type == typeof(Typeface) => Typeface.Named(text),
        _ when type == typeof(Align) && text is "left" or "top" or "right" or "bottom" => text is "left" or "top" ? Align.Start : Align.End,
        { IsEnum: true } => Enum.Parse(type, text, ignoreCase: true),
        { IsPrimitive: true } => Convert.ChangeType(text, type),
        _ when RecordJson.ItemType(type) is { } item => ListOf(type, Items(text).Select(word => Read(word, item))),
        _ => throw new FormatException($"a {type.Name} can't be written as an attribute."),
    };

    /// <summary>An array or a list of the given type.</summary>
    public static object ListOf(Type type, IEnumerable<object?> items)
    {
        // The type must have an item type, which both callers check first. The array is made with
        // exactly that type, so that it fits the field or the list's constructor.
        var array = new ArrayList(items.ToList()).ToArray(RecordJson.ItemType(type)!);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    public static Vector2 Vector(string text) => Numbers(text) switch
    {
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw new FormatException($"\"{text}\" should be one number or two."),
    };

    /// <summary>
    /// Two numbers are horizontal, then vertical: "4 8" gives 4 left and right, 8 top and bottom.
    /// </summary>
    static Edges Sides(string text) => Numbers(text) switch
    {
        [var all] => new(all, all, all, all),
        [var x, var y] => new(x, y, x, y),
        [var left, var top, var right, var bottom] => new(left, top, right, bottom),
        _ => throw new FormatException($"\"{text}\" should be one, two or four numbers."),
    };

    // "ink", or "ink 0.5" for half of it.
    static Color Tint(string text) => Words(text) is [var name, var opacity] ? Palette.Get(name).Faded(float.Parse(opacity)) : Palette.Get(text);

    // Items are words, or stand between bars when they have blanks of their own.
    static string[] Items(string text) => text.Contains('|') ? text.Split('|', StringSplitOptions.TrimEntries) : Words(text);

    static float[] Numbers(string text) => Array.ConvertAll(Words(text), float.Parse);
}
