using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>
/// The open ground of the archery field, seen from above. It repeats without a seam, and has no ink: that is kept for what moves.
/// </summary>
static class Fields
{
    public const int Size = 512;

    sealed record Ground(SKColor Base, SKColor Patch, SKColor Tuft, string Growth, SKColor Bloom, int Stones);

    static readonly Ground[] Grounds =
    [
        new(Hex(0xb9bd74), Hex(0xa7b064), Hex(0x71843c), "grass", White, 5),
        new(Hex(0xd6bd83), Hex(0xc9ab6c), Hex(0x94793f), "grass", GoldLight, 8),
        new(Hex(0x93ad79), Hex(0x7f9c68), Hex(0x466b43), "leaf", Leaf.Light(.4f), 4),
        new(Hex(0xd2a869), Hex(0xc69556), Hex(0x95592e), "leaf", Flame, 5),
        new(Hex(0xe6e8e3), Hex(0xd3dcdd), Hex(0x93a7ae), "grass", Sky.Light(.5f), 7),
        new(Hex(0x9fb59b), Hex(0x84a39a), Hex(0x4f7468), "ripple", Rose.Light(.3f), 5),
        new(Hex(0xe0b583), Hex(0xd5a270), Hex(0xa86f45), "ripple", Ochre, 9),
        new(Hex(0x8c7d72), Hex(0x7b6b62), Hex(0x4b3d38), "grass", Flame, 10),
        new(Hex(0xbdb5a5), Hex(0xb1a896), Hex(0x857a68), "slab", Jade.Light(.3f), 0),
    ];

    public static int Count => Grounds.Length;

    public static void Draw(SKCanvas canvas, int kind)
    {
        var ground = Grounds[kind];
        var chance = new Random(kind * 31 + 4);
        canvas.DrawRect(0, 0, Size, Size, Paints.Fill(ground.Base));
        if (ground.Growth == "slab") Slabs(canvas, ground, chance);
        else
            foreach (var colour in new[] { ground.Base.Light(.13f), ground.Patch })
                Scatter(canvas, chance, 7, 170, c => Patch(c, colour, chance));
        Texture.Grain(canvas, Size, Size, .3f, kind + 2, .02f);
        Scatter(canvas, chance, 12, 26, c => Pebbles(c, ground, chance));
        Scatter(canvas, chance, ground.Growth == "slab" ? 12 : 46, 30, c => Growth(c, ground, chance));
        if (ground.Growth == "grass") Scatter(canvas, chance, 2, 90, c => Meadow(c, ground, chance));
        Scatter(canvas, chance, 5, 14, c => Bloom(c, ground.Bloom));
        Scatter(canvas, chance, ground.Growth == "slab" ? 1 : 3, 80, c => Drift(c, ground, chance));
        Scatter(canvas, chance, ground.Stones, 30, c => Stone(c, ground, chance));
    }

    /// <summary>Records each thing once, so that its copies beyond the edges are the same.</summary>
    static void Scatter(SKCanvas canvas, Random chance, int count, float reach, Action<SKCanvas> draw)
    {
        for (var i = 0; i < count; i++)
        {
            using var recorder = new SKPictureRecorder();
            draw(recorder.BeginRecording(new(-reach, -reach, reach, reach)));
            using var thing = recorder.EndRecording();
            Texture.Everywhere(canvas, Size, Size, chance.Next(Size), chance.Next(Size), reach, () => canvas.DrawPicture(thing));
        }
    }

    /// <summary>Level dabs of a broad brush, one under the other.</summary>
    static void Patch(SKCanvas canvas, SKColor colour, Random chance)
    {
        var rows = 3 + chance.Next(4);
        for (var row = 0; row < rows; row++)
        {
            float half = (24 + chance.Next(70)) * MathF.Sin((row + .7f) / (rows + .4f) * MathF.PI), x = chance.Next(-30, 30), y = row * 13;
            canvas.DrawLine(x - half, y, x + half, y, Paints.Line(15, colour));
        }
    }

    static void Growth(SKCanvas canvas, Ground ground, Random chance)
    {
        var b = new Brush(canvas);
        canvas.Scale(.7f + chance.NextSingle() * .5f);
        switch (ground.Growth)
        {
            case "ripple":
                b.Stroke("M-22 0 C-12 -6 -4 5 6 0 C12 -5 18 0 24 -2", 3, ground.Tuft.Fade(.6f));
                break;
            case "leaf":
                canvas.RotateDegrees(chance.Next(360));
                b.Shape("M-9 0 C-3 -5 4 -5 10 0 C4 5 -3 5 -9 0 Z", ground.Tuft.Mix(ground.Bloom, chance.NextSingle()).Fade(.75f), 0, 0);
                break;
            default:
                b.Stroke("M-4 3 C-5 -6 -8 -9 -11 -11 M0 3 C0 -7 1 -11 3 -16 M4 3 C6 -4 9 -7 13 -9", 3.2f, ground.Tuft.Fade(.8f), .7f, .05f);
                break;
        }
    }

    /// <summary>High grass, which grows thinner towards its edge.</summary>
    static void Meadow(SKCanvas canvas, Ground ground, Random chance)
    {
        for (var i = 0; i < 34; i++)
        {
            float turn = i * 2.4f, away = MathF.Sqrt(i / 34f) * 64;
            canvas.Save();
            canvas.Translate(MathF.Cos(turn) * away, MathF.Sin(turn) * away * .55f);
            canvas.Scale(.8f);
            Growth(canvas, ground, chance);
            canvas.Restore();
        }
    }

    /// <summary>Flowers that have sown themselves, close together in the middle.</summary>
    static void Drift(SKCanvas canvas, Ground ground, Random chance)
    {
        for (var i = 0; i < 12; i++)
        {
            float turn = chance.NextSingle() * MathF.Tau, away = chance.NextSingle() * 62;
            canvas.Save();
            canvas.Translate(MathF.Cos(turn) * away, MathF.Sin(turn) * away * .6f);
            Bloom(canvas, ground.Bloom);
            canvas.Restore();
        }
    }

    static void Bloom(SKCanvas canvas, SKColor colour)
    {
        for (var i = 0; i < 4; i++) canvas.DrawCircle(MathF.Cos(i * 1.57f) * 3, MathF.Sin(i * 1.57f) * 3, 2.4f, Paints.Fill(colour));
        canvas.DrawCircle(0, 0, 1.7f, Paints.Fill(Gold));
    }

    static void Pebbles(SKCanvas canvas, Ground ground, Random chance)
    {
        for (var i = 0; i < 3; i++)
            canvas.DrawOval(chance.Next(-16, 16), chance.Next(-10, 10),
                2.6f + chance.NextSingle() * 2, 2, Paints.Fill(ground.Tuft.Fade(.45f)));
    }

    static void Stone(SKCanvas canvas, Ground ground, Random chance)
    {
        const string outline = "M-14 4 L-10 -6 L0 -10 L10 -6 L15 4 C6 8 -6 8 -14 4 Z";
        var b = new Brush(canvas);
        canvas.Scale(.6f + chance.NextSingle() * .6f);
        canvas.DrawOval(3, 6, 17, 4, Paints.Fill(ground.Tuft.Fade(.4f)));
        b.Shape(outline, ground.Base.Mix(Steel, .5f), 0, 5);
        b.Line(outline, 1.8f, ground.Tuft);
    }

    /// <summary>Worn paving; the slabs fill the tile exactly.</summary>
    static void Slabs(SKCanvas canvas, Ground ground, Random chance)
    {
        const int side = 64;
        for (var row = 0; row < Size / side; row++)
            for (var column = 0; column < Size / side; column++)
            {
                var x = column * side + row % 2 * side / 2;
                var tone = ground.Base.Mix(ground.Patch, chance.NextSingle() * 1.4f);
                for (var copy = x; copy > -side; copy -= Size)
                {
                    var slab = SKRect.Create(copy + 1.5f, row * side + 1.5f, side - 3, side - 3);
                    canvas.DrawRoundRect(slab, 5, 5, Paints.Fill(tone));
                    canvas.DrawRoundRect(slab, 5, 5, Paints.Line(2.4f, ground.Tuft.Fade(.5f)));
                }
            }
    }
}
