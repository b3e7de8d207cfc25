using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Halvex.Engine;

/// <summary>Breaks a text with colour and size tags into lines of placed letters.</summary>
sealed class TextLayout
{
    // These never begin a line, and those never end one.
    static readonly HashSet<Rune> Closing = [.. "，。、！？；：）》」』】”’…%,.!?;:)".EnumerateRunes()];
    static readonly HashSet<Rune> Opening = [.. "（《「『【“‘(".EnumerateRunes()];

    // The baseline lies this share of the size below the middle of a line.
    const float Baseline = 0.36f;

    public struct Letter
    {
        public Rune Char;
        public Typeface Face;
        public float Size, Width, Stretch;
        public Color? Color;
        public Vector2 Place;   // from the top left of the text to the start of the baseline
        public float LineWidth;
    }

    readonly List<Letter> letters = [];
    readonly Stack<Color?> colors = [];
    readonly Stack<float> sizes = [];

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    public bool ReadsTags { get; set; } = true;

    public Vector2 Size { get; private set; }

    /// <summary>Takes in the text; <paramref name="scale"/> shrinks all its sizes alike.</summary>
    public void Read(ReadOnlySpan<char> text, Typeface face, Typeface figures, float size, float scale)
    {
        letters.Clear();
        colors.Clear();
        sizes.Clear();
        while (!text.IsEmpty)
        {
            Rune.DecodeFromUtf16(text, out var letter, out var length);
            if (ReadsTags && text[0] == '<' && text.IndexOf('>') is > 0 and var end && ReadTag(text[1..end]))
                length = end + 1;
            else if (letter.Value != '\r' && !IsUnseen(letter))
                Add(letter.Value == '\t' ? new(' ') : letter, letter.IsAscii ? figures : face, (sizes.TryPeek(out var tagged) ? tagged : size) * scale);
            text = text[length..];
        }
    }

    /// <summary>Gives figures and Latin letters this share of their width.</summary>
    public void Narrow(float share)
    {
        foreach (ref var letter in Letters)
        {
            if (letter.Char.IsAscii)
                (letter.Width, letter.Stretch) = (letter.Width * share, share);
        }
    }

    /// <summary>Places the letters. The gap between lines is in shares of their size.</summary>
    public void Break(float width, float lineGap)
    {
        var (top, widest) = (0f, 0f);
        var rest = Letters;
        while (!rest.IsEmpty)
        {
            var line = rest[..LineLength(rest, width)];
            rest = rest[line.Length..];

            var (lineWidth, height) = (0f, 0f);
            foreach (ref var letter in line)
                (letter.Place.X, lineWidth, height) = (lineWidth, lineWidth + letter.Width, Math.Max(height, letter.Size));
            foreach (ref var letter in line)
                (letter.Place.Y, letter.LineWidth) = (-top - height * (0.5f + Baseline), lineWidth);

            top += rest.IsEmpty ? height : height * (1 + lineGap);
            widest = Math.Max(widest, lineWidth);
        }
        Size = new(widest, top);
    }

    static int LineLength(ReadOnlySpan<Letter> text, float width)
    {
        var lastBreak = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i].Char.Value == '\n')
                return i + 1;
            if (i > 0 && MayBreak(text[i - 1].Char, text[i].Char))
                lastBreak = i;
            width -= text[i].Width;
            if (width < -0.01f && i > 0)
                return lastBreak > 0 ? lastBreak : i;
        }
        return text.Length;
    }

    static bool MayBreak(Rune before, Rune after) =>
        !Closing.Contains(after) && !Opening.Contains(before) && !(before.Value is > ' ' and <= '~' && after.Value is >= ' ' and <= '~');

    // Other players' names may hold signs that turn the text, or join and adorn their neighbours.
    static bool IsUnseen(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    void Add(Rune letter, Typeface face, float size)
    {
        if (face != Typeface.Reading && !face.Has(letter))
            face = Typeface.Reading;
        var width = letter.Value == '\n' ? 0 : face.Advance(letter) * size;
        colors.TryPeek(out var color);
        letters.Add(new() { Char = letter, Face = face, Size = size, Width = width, Stretch = 1, Color = color });
    }

    // What is no tag stays text.
    bool ReadTag(ReadOnlySpan<char> tag)
    {
        var value = tag[(tag.IndexOf('=') + 1)..].Trim("\"'");
        if (tag.StartsWith("color="))
            colors.Push(Palette.Find(value));
        else if (tag.StartsWith("size=") && float.TryParse(value, out var size))
            sizes.Push(size);
        else if (tag is "/color")
            colors.TryPop(out _);
        else if (tag is "/size")
            sizes.TryPop(out _);
        else
            return false;
        return true;
    }
}
