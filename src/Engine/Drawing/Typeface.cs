using System.Collections.Concurrent;
using System.IO.MemoryMappedFiles;
using System.Text;
using static StbTrueTypeSharp.StbTrueType;

namespace Halvex.Engine;

/// <summary>How much of each pixel a letter covers, row by row from the top. Left and top are measured from the start of its baseline, y downward.</summary>
public readonly record struct LetterShape(byte[] Coverage, int Left, int Top, int Width, int Height);

/// <summary>A font file. Its measures don't depend on a window, so texts break alike everywhere.</summary>
public sealed unsafe class Typeface
{
    static readonly ConcurrentDictionary<string, Typeface> Faces = [];

    readonly Dictionary<Rune, float> advances = [];
    readonly stbtt_fontinfo font = new();

    // Mapped for good: of thousands of letters, only those that are used take memory.
    readonly MemoryMappedViewAccessor outlines;

    Typeface(string name)
    {
        var path = Assets.PathOf($"fonts/{name}.ttf");
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
            throw new FileNotFoundException($"The font {path} is missing.");

        using var file = MemoryMappedFile.CreateFromFile(File.OpenRead(path), null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: false);
        outlines = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        if (stbtt_InitFont(font, (byte*)outlines.SafeMemoryMappedViewHandle.DangerousGetHandle(), 0) == 0)
            throw new IOException($"The font {path} is damaged.");
    }

    /// <summary>The face of every text that names no other, and of every letter that the other lacks.</summary>
    public static Typeface Reading => field ??= Named("Reading");

    public static Typeface Named(string name) => Faces.GetOrAdd(name, static name => new(name));

    public bool Has(Rune letter) => stbtt_FindGlyphIndex(font, letter.Value) != 0;

    /// <summary>The text without what can't be seen.</summary>
    public string Legible(string text) => string.Concat(text.EnumerateRunes().Where(Has));

    /// <summary>The width of a letter at size 1.</summary>
    public float Advance(Rune letter)
    {
        if (advances.TryGetValue(letter, out var known))
            return known;
        int advance, bearing;
        stbtt_GetCodepointHMetrics(font, letter.Value, &advance, &bearing);
        return advances[letter] = advance * stbtt_ScaleForMappingEmToPixels(font, 1);
    }

    /// <summary>Draws a letter so many pixels in size, with an empty rim around it.</summary>
    public LetterShape Shape(Rune letter, float pixels, int rim)
    {
        var scale = stbtt_ScaleForMappingEmToPixels(font, pixels);
        int left, top, right, bottom;
        stbtt_GetCodepointBitmapBox(font, letter.Value, scale, scale, &left, &top, &right, &bottom);

        var (width, height) = (right - left + 2 * rim, bottom - top + 2 * rim);
        var coverage = new byte[width * height];
        fixed (byte* start = coverage)
            stbtt_MakeCodepointBitmap(font, start + rim * width + rim, right - left, bottom - top, width, scale, scale, letter.Value);
        return new(coverage, left - rim, top - rim, width, height);
    }
}
