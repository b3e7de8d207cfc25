namespace Halvex.Engine;

public static class Curves
{
    /// <summary>A smooth line through the points, as so many straight pieces between each two. The first point is left out.</summary>
    public static IEnumerable<Vector2> CatmullRom(IReadOnlyList<Vector2> points, int resolution)
    {
        for (var i = 0; i < points.Count - 1; i++)
        {
            var (a, b, c, d) = (points[Math.Max(i - 1, 0)], points[i], points[i + 1], points[Math.Min(i + 2, points.Count - 1)]);
            for (var piece = 1; piece <= resolution; piece++)
            {
                var t = (float)piece / resolution;
                yield return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
            }
        }
    }
}
