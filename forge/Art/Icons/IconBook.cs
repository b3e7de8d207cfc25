using System.Text.Json;
using System.Text.RegularExpressions;
using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Icons;

/// <summary>One piece of an icon: its outline without the holes, and the shape with them.</summary>
sealed record IconPiece(SKPath Outline, SKPath Shape, float Area);

/// <summary>
/// Reads the outlines of the icon set and takes each icon apart. The set draws a thing as separate pieces with
/// gaps between them, so every piece can be painted in a colour of its own.
/// </summary>
sealed partial class IconBook(Dictionary<string, string> bodies)
{
    public const float Size = 512;

    /// <summary>A hole larger than this share of its piece stays open, as in a ring; smaller ones are drawn lines.</summary>
    const float OpenHole = .22f;

    readonly Dictionary<string, IconPiece[]> pieces = [];
    readonly Lock gate = new();

    /// <summary>The icons that the repository holds.</summary>
    public static IconBook Ours() => new(Table.Read("icons").ToDictionary(row => row["name"], row => row["outline"]));

    /// <summary>All icons, from icons.json of the set.</summary>
    public static IconBook WholeSet(string file)
    {
        using var set = JsonDocument.Parse(File.ReadAllBytes(file));
        return new(set.RootElement.GetProperty("icons").EnumerateObject().ToDictionary(
            icon => icon.Name,
            icon => string.Join('|', PathData().Matches(icon.Value.GetProperty("body").GetString()!).Select(path => path.Groups[1]))));
    }

    /// <summary>Makes the icons that were drawn so far the repository's.</summary>
    public void KeepUsed() => File.WriteAllText(
        Path.Combine(Folders.OwnTables, "icons.tsv"),
        "name\toutline\n" + string.Concat(pieces.Keys.Order().Select(name => $"{name}\t{bodies[name]}\n")));

    public bool Has(string name) => bodies.ContainsKey(name);

    public IconPiece[] Pieces(string name)
    {
        lock (gate)
        {
            if (!pieces.TryGetValue(name, out var found)) pieces[name] = found = TakeApart(bodies.Named(name));
            return found;
        }
    }

    static IconPiece[] TakeApart(string body)
    {
        var contours = body.Split('|')
            .SelectMany(Contours)
            .Select(path => (Path: path, Area: SignedArea(path)))
            .Where(c => MathF.Abs(c.Area) > 60)
            .OrderByDescending(c => MathF.Abs(c.Area)).ToList();

        var outlines = new List<(SKPath Path, float Area, List<(SKPath Path, float Area)> Holes)>();
        foreach (var contour in contours)
        {
            var home = outlines.FindLast(o => MathF.Sign(o.Area) != MathF.Sign(contour.Area) && Holds(o.Path, contour.Path));
            if (home.Path is null) outlines.Add((contour.Path, contour.Area, []));
            else home.Holes.Add(contour);
        }
        return outlines.Select(o =>
        {
            var size = MathF.Abs(o.Area);
            var open = o.Holes.Where(h => MathF.Abs(h.Area) > size * OpenHole).Select(h => h.Path);
            return new IconPiece(Without(o.Path, open), Without(o.Path, o.Holes.Select(h => h.Path)), size);
        }).ToArray();
    }

    static SKPath Without(SKPath outline, IEnumerable<SKPath> holes)
    {
        var shape = new SKPath(outline);
        foreach (var hole in holes) shape = shape.Op(hole, SKPathOp.Difference) ?? shape;
        return shape;
    }

    static bool Holds(SKPath outer, SKPath inner)
    {
        using var measure = new SKPathMeasure(inner);
        var inside = 0;
        for (var i = 0; i < 5; i++)
            if (measure.GetPosition(measure.Length * (i + .5f) / 5, out var at) && outer.Contains(at.X, at.Y)) inside++;
        return inside >= 4;
    }

    static IEnumerable<SKPath> Contours(string data)
    {
        using var whole = Paths.Svg(data);
        using var measure = new SKPathMeasure(whole, true);
        do
        {
            if (measure.Length < 12) continue;
            var contour = Paths.Build(p => measure.GetSegment(0, measure.Length, p, true));
            yield return contour;
        } while (measure.NextContour());
    }

    static float SignedArea(SKPath path)
    {
        const int steps = 60;
        using var measure = new SKPathMeasure(path, true);
        var area = 0f;
        measure.GetPosition(0, out var before);
        for (var i = 1; i <= steps; i++)
        {
            measure.GetPosition(measure.Length * i / steps, out var at);
            area += before.X * at.Y - at.X * before.Y;
            before = at;
        }
        return area / 2;
    }

    [GeneratedRegex(" d=\"([^\"]+)\"")]
    private static partial Regex PathData();
}
