namespace Halvex.Forge.Art.Drawing;

/// <summary>The two typefaces: an upright hand for reading, a brush for titles and numbers that shout.</summary>
sealed class Lettering(string bodyFile, string brushFile)
{
    readonly SKTypeface body = Open(bodyFile), brush = Open(brushFile);
    readonly SKFont known = new(Open(brushFile));

    static SKTypeface Open(string file) =>
        SKTypeface.FromFile(file) ?? throw new FileNotFoundException("No typeface could be read from this file.", file);

    public float Width(string text, float size, bool brushed = false) => Runs(text, size, brushed).Sum(run => run.Width);

    public void Write(SKCanvas canvas, string text, float x, float y, float size, SKColor colour,
        SKTextAlign align = SKTextAlign.Left, bool brushed = false, SKColor? edge = null)
    {
        var runs = Runs(text, size, brushed);
        var width = runs.Sum(run => run.Width);
        var start = align switch { SKTextAlign.Center => x - width / 2, SKTextAlign.Right => x - width, _ => x };
        foreach (var pass in edge is null ? new[] { false } : [true, false])
        {
            var at = start;
            foreach (var run in runs)
            {
                // As outlines, so that a sketch holds these letters and not the whole typeface.
                using var letters = run.Font.GetTextPath(run.Text, new SKPoint(at, y));
                canvas.DrawPath(letters, pass ? Paints.Line(1.5f + size * .085f, edge!.Value) : Paints.Fill(colour));
                at += run.Width;
            }
        }
    }

    /// <summary>One character below the other, as on a scroll or a seal.</summary>
    public void WriteDown(SKCanvas canvas, string text, float x, float y, float size,
        SKColor colour, bool brushed = true, SKColor? edge = null)
    {
        foreach (var letter in text)
        {
            Write(canvas, letter.ToString(), x, y, size, colour, SKTextAlign.Center, brushed, edge);
            y += size * 1.04f;
        }
    }

    sealed record Run(string Text, SKFont Font, float Width);

    /// <summary>The brush face lacks rare characters; those are written with the body face.</summary>
    List<Run> Runs(string text, float size, bool brushed)
    {
        var runs = new List<Run>();
        var start = 0;
        for (var i = 1; i <= text.Length; i++)
        {
            if (i < text.Length && Face(text[i], brushed) == Face(text[start], brushed)) continue;
            var font = new SKFont(Face(text[start], brushed), size) { Edging = SKFontEdging.Antialias, Subpixel = true };
            var part = text[start..i];
            runs.Add(new(part, font, font.MeasureText(part)));
            start = i;
        }
        return runs;
    }

    SKTypeface Face(char letter, bool brushed) => brushed && known.ContainsGlyph(letter) ? brush : body;
}
