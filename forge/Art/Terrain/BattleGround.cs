using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What the fields of the grid battle are laid of. The game joins it on the open ground of <see cref="Fields"/>.</summary>
static class BattleGround
{
    public static readonly SKColor Stone = Iron.Mix(PaperEdge, .4f);

    public static Bank Bank() => new("Ground",
    [
        .. Obstacles.All(),
        .. Leftovers.All(),
        .. new Quarters(9, 0, .2f, (c, region) => Deck(c, region, across: false)).Of("deck_down"),
        .. new Quarters(9, 0, .2f, (c, region) => Deck(c, region, across: true)).Of("deck_across"),
        .. new Quarters(0, 0, 0, (c, region) => Rampart(c, region, Stone.Light(.22f))).Of("wall"),
        .. new Quarters(0, 0, 0, (c, region) => Rampart(c, region, Hex(0xe4eae8))).Of("snow_wall"),
        .. Land.All.SelectMany(land => new[]
        {
            new Quarters(14, 2.6f, .95f, (c, region) => Track(c, region, land)).Of(land.Name + "_track"),
            new Quarters(8, 3.4f, .95f, (c, region) => Water(c, region, land)).Of(land.Name + "_water"),
            Undergrowth.Of(land),
        }.SelectMany(pictures => pictures)),
    ]);

    static void Track(SKCanvas canvas, SKPath region, Land land)
    {
        var edge = land.Path.Dark(.4f);
        canvas.DrawPath(region, Paints.Line(13, edge.Fade(.16f)));
        canvas.DrawPath(region, Paints.Line(6, edge.Fade(.45f)));
        canvas.DrawPath(region, Paints.Fill(land.Path));
    }

    static void Water(SKCanvas canvas, SKPath region, Land land)
    {
        canvas.DrawPath(region, Paints.Line(15, land.Path.Dark(.42f)));
        canvas.DrawPath(region, Paints.Line(11, land.Path));
        canvas.DrawPath(region, Paints.Fill(land.Water));
        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawPath(region, Paints.Line(22, land.Water.Light(.28f)));
        canvas.DrawPath(region, Paints.Line(6, land.Water.Dark(.5f)));
        canvas.Restore();
    }

    /// <summary>Planks, with a rail wherever one would fall into the water.</summary>
    static void Deck(SKCanvas canvas, SKPath region, bool across)
    {
        canvas.Save();
        canvas.Translate(0, 8);
        canvas.DrawPath(region, Paints.Fill(Ink.Fade(.3f)));
        canvas.Restore();

        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawColor(Wood.Dark(.3f));
        for (var plank = 0; plank < 8; plank++)
        {
            var wood = Paints.Fill(WoodLight.Light(plank % 3 * .07f));
            canvas.DrawRect(across ? SKRect.Create(plank * 10 + .8f, 0, 8.4f, 80) : SKRect.Create(0, plank * 10 + .8f, 80, 8.4f), wood);
        }
        canvas.Restore();
        canvas.DrawPath(region, Paints.Line(11, Ink));
        canvas.DrawPath(region, Paints.Line(5, Cinnabar));
    }

    /// <summary>A wall seen from the front: the way on its top, merlons round it, and the bricks below.</summary>
    static void Rampart(SKCanvas canvas, SKPath region, SKColor top)
    {
        const int front = 27;
        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawColor(Stone.Dark(.14f));
        for (var row = 0; row < 3; row++)
            for (var x = row % 2 * 10 - 10; x < 80; x += 20)
                canvas.DrawRoundRect(SKRect.Create(x + 1, 53 + row * 9 + 1, 18, 7), 1.5f, 1.5f, Paints.Fill(Stone.Light((x + row * 7) % 3 * .05f)));
        canvas.DrawPath(region, Paints.Line(7, Ink));

        using var way = new SKPath(region);
        way.Offset(0, -front);
        canvas.ClipPath(way, antialias: true);
        canvas.DrawColor(top);
        for (var x = 0; x <= 80; x += 40) canvas.DrawLine(x, 0, x, 80, Paints.Line(1.6f, Stone.Dark(.2f).Fade(.4f)));
        foreach (var rim in new[] { region, way })
        {
            canvas.DrawPath(rim, Paints.Line(21, Stone.Dark(.55f)));
            var merlons = Paints.Line(17, Stone.Light(.35f).Mix(top, .5f));
            merlons.StrokeCap = SKStrokeCap.Butt;
            merlons.PathEffect = SKPathEffect.CreateDash([14, 6], -3);
            canvas.DrawPath(rim, merlons);
            canvas.DrawPath(rim, Paints.Line(5, Ink));
        }
        canvas.Restore();
    }
}
