using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Terrain;

/// <summary>
/// Pictures from which a substance that fills any squares of a map is joined, a quarter of a square each: "corner" where it
/// goes on to neither side, "down" and "across" where it goes on along one, "inner" where only the square between them
/// lacks, and "full". A quarter's name ends in its place: nw, ne, sw or se. The edge keeps to <paramref name="inset"/>,
/// and wavers by <paramref name="wave"/> units in two ways, so that a long one doesn't repeat itself. Corners are bent by
/// the share <paramref name="round"/>.
/// </summary>
sealed class Quarters(float inset, float wave, float round, Action<SKCanvas, SKPath> paint)
{
    const int Square = 80, Half = Square / 2, Beyond = 3 * Half;

    public IEnumerable<Sprite> Of(string name) =>
    [
        .. Four($"{name}_corner", Corner),
        .. Four($"{name}_inner", Inner),
        .. Straight($"{name}_down", Down),
        .. Straight($"{name}_across", Across),
        Piece($"{name}_full", 0, 0, Paths.Build(p => p.AddRect(new(-Beyond, -Beyond, Square + Beyond, Square + Beyond)))),
    ];

    /// <summary>In two ways; one picture bears both names if it doesn't waver.</summary>
    IEnumerable<Sprite> Straight(string name, Action<SKPathBuilder, float> outline) => wave == 0
        ? Four($"{name}_1", p => outline(p, 0)).Select(piece => piece with { Aliases = [piece.Name.Replace("_1_", "_2_")] })
        : [.. Four($"{name}_1", p => outline(p, wave)), .. Four($"{name}_2", p => outline(p, -wave))];

    /// <summary>Every outline is drawn for the upper left quarter, and mirrored for the others.</summary>
    IEnumerable<Sprite> Four(string name, Action<SKPathBuilder> outline) =>
        from place in new[] { (Name: "nw", X: 0, Y: 0), (Name: "ne", X: 1, Y: 0), (Name: "sw", X: 0, Y: 1), (Name: "se", X: 1, Y: 1) }
        select Piece($"{name}_{place.Name}", place.X, place.Y, Mirrored(Paths.Build(outline), place.X, place.Y));

    static SKPath Mirrored(SKPath path, int x, int y)
    {
        path.Transform(SKMatrix.CreateScale(1 - 2 * x, 1 - 2 * y, Half, Half));
        return path;
    }

    Sprite Piece(string name, int x, int y, SKPath region) => new(name, Half, Half, canvas =>
    {
        canvas.Translate(-x * Half, -y * Half);
        paint(canvas, region);
    })
    { Tiles = true, Density = 1.25f };

    void Corner(SKPathBuilder p)
    {
        var bend = inset + (Half - inset) * round;
        p.MoveTo(Beyond, inset);
        p.LineTo(bend, inset);
        p.QuadTo(inset, inset, inset, bend);
        p.LineTo(inset, Beyond);
        p.LineTo(Beyond, Beyond);
        p.Close();
    }

    void Inner(SKPathBuilder p)
    {
        p.MoveTo(-Beyond, inset);
        p.LineTo(0, inset);
        p.QuadTo(inset, inset, inset, 0);
        p.LineTo(inset, -Beyond);
        p.LineTo(Beyond, -Beyond);
        p.LineTo(Beyond, Beyond);
        p.LineTo(-Beyond, Beyond);
        p.Close();
    }

    void Down(SKPathBuilder p, float swing)
    {
        p.MoveTo(Beyond, -Beyond);
        for (var y = -Beyond; y <= Beyond; y += 2)
            p.LineTo(inset + Wave(y, swing), y);
        p.LineTo(Beyond, Beyond);
        p.Close();
    }

    void Across(SKPathBuilder p, float swing)
    {
        p.MoveTo(-Beyond, Beyond);
        for (var x = -Beyond; x <= Beyond; x += 2)
            p.LineTo(x, inset + Wave(x, swing));
        p.LineTo(Beyond, Beyond);
        p.Close();
    }

    /// <summary>Level where two quarters meet.</summary>
    static float Wave(float at, float swing) => swing * MathF.Pow(MathF.Sin(at / Half * MathF.PI), 2);
}
