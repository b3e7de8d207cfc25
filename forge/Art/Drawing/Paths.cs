namespace Halvex.Forge.Art.Drawing;

/// <summary>Simple outlines, and new outlines made from others.</summary>
static class Paths
{
    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException("Not a path: " + data);

    public static SKPath Circle(float x, float y, float radius) => Build(p => p.AddCircle(x, y, radius));

    public static SKPath Rounded(SKRect box, float radius) => Build(p => p.AddRoundRect(box, radius, radius));

    public static SKPath Polygon(SKPoint[] points, bool closed = true) => Build(p => p.AddPoly(points, closed));

    /// <summary>A rounded, irregular spot. Flat below 1 makes it wider than high.</summary>
    public static SKPath Blot(float x, float y, float radius, float flat, Random chance)
    {
        const int corners = 9;
        var points = Enumerable.Range(0, corners).Select(i =>
        {
            var away = radius * (.72f + .28f * chance.NextSingle());
            var angle = i * MathF.Tau / corners;
            return new SKPoint(x + MathF.Cos(angle) * away, y + MathF.Sin(angle) * away * flat);
        }).ToArray();
        return Smooth(points);
    }

    /// <summary>A closed curve through the middles of the sides of a polygon.</summary>
    public static SKPath Smooth(SKPoint[] corners) => Build(p =>
    {
        SKPoint Middle(int i) =>
            new((corners[i].X + corners[(i + 1) % corners.Length].X) / 2, (corners[i].Y + corners[(i + 1) % corners.Length].Y) / 2);
        p.MoveTo(Middle(corners.Length - 1));
        for (var i = 0; i < corners.Length; i++) p.QuadTo(corners[i], Middle(i));
        p.Close();
    });

    public static SKPath Build(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    /// <summary>The outline of a brush stroke along the path: thin at both ends, full in between.</summary>
    public static SKPath Tapered(SKPath path, float width, float start, float end) => Build(body =>
    {
        using var measure = new SKPathMeasure(path);
        do
        {
            if (measure.Length <= 0) continue;
            var steps = Math.Clamp((int)measure.Length / 2, 16, 80);
            var left = new SKPoint[steps + 1];
            var right = new SKPoint[steps + 1];
            for (var i = 0; i <= steps; i++)
            {
                var share = i / (float)steps;
                measure.GetPositionAndTangent(measure.Length * share, out var at, out var along);
                var rise = MathF.Sin(share * MathF.PI);
                var half = width / 2 * ((share < .5f ? start : end) * (1 - rise) + rise);
                left[i] = new(at.X - along.Y * half, at.Y + along.X * half);
                right[steps - i] = new(at.X + along.Y * half, at.Y - along.X * half);
            }
            body.AddPoly([.. left, .. right], true);
        } while (measure.NextContour());
    });

    /// <summary>The path with every point moved. Each piece is cut into short lines, so that it bends and corners stay sharp.</summary>
    public static SKPath Moved(SKPath path, Func<SKPoint, SKPoint> move) => Build(moved =>
    {
        const int cuts = 10;
        moved.FillType = path.FillType;
        var p = new SKPoint[4];
        using var pieces = path.CreateRawIterator();
        for (var verb = pieces.Next(p); verb != SKPathVerb.Done; verb = pieces.Next(p))
        {
            if (verb == SKPathVerb.Move) moved.MoveTo(move(p[0]));
            else if (verb == SKPathVerb.Close) moved.Close();
            else
                for (var i = 1; i <= cuts; i++)
                    moved.LineTo(move(PointOn(verb, p, i / (float)cuts, verb == SKPathVerb.Conic ? pieces.ConicWeight() : 1)));
        }
    });

    static SKPoint PointOn(SKPathVerb verb, SKPoint[] p, float t, float weight)
    {
        var s = 1 - t;
        if (verb == SKPathVerb.Line) return new(s * p[0].X + t * p[1].X, s * p[0].Y + t * p[1].Y);
        if (verb == SKPathVerb.Cubic)
        {
            float a = s * s * s, b = 3 * s * s * t, c = 3 * s * t * t, d = t * t * t;
            return new(a * p[0].X + b * p[1].X + c * p[2].X + d * p[3].X, a * p[0].Y + b * p[1].Y + c * p[2].Y + d * p[3].Y);
        }
        float first = s * s, middle = 2 * s * t * weight, last = t * t, all = first + middle + last;
        return new((first * p[0].X + middle * p[1].X + last * p[2].X) / all, (first * p[0].Y + middle * p[1].Y + last * p[2].Y) / all);
    }
}
