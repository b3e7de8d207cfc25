namespace Halvex.Engine;

/// <summary>The named colours of the skins document. A name may itself look like a colour: that is how a glaring one in a text is toned down.</summary>
public static class Palette
{
    public static Color Get(string name) => Find(name) ?? throw new FormatException($"\"{name}\" is no colour.");

    public static Color? Find(ReadOnlySpan<char> name) =>
        Skins.Current.Colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var color) || Color.TryParse(name, out color) ? color : null;
}
