using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>A scene is a ground with people and things set on it.</summary>
sealed class Stage(Kit kit, SKCanvas canvas)
{
    public const int Width = 480, Height = 320;

    /// <summary>Where people in front stand.</summary>
    const int Floor = 292;

    public SKCanvas Canvas => canvas;

    public void Set(SKColor sky, SKColor land, int seed, bool night = false, bool clouds = true, SKPoint? sun = null)
    {
        Landscape.Sky(canvas, Width, Height, sky, sky.Light(.55f), land.Light(.4f));
        var (x, y) = sun is { } place ? (place.X, place.Y) : (90 + seed * 37 % 320, 66);
        Landscape.Sun(canvas, x, y, 26, night ? GoldLight : Flame);
        var haze = sky.Mix(Teal, .3f);
        if (clouds && !night) Landscape.Clouds(canvas, 130 + seed * 37 % 320, 88, .5f, PaperLight);
        Landscape.Peaks(canvas, 236, haze.Light(.15f), seed, (170 + seed * 23 % 60, 56, 110), (310, 50, 90));
        Landscape.Peaks(canvas, 246, haze.Dark(.08f), seed + 1, (30, 76, 190), (456, 70, 160));
        canvas.DrawRect(0, 196, Width, Height - 196, Paints.Down(196, Height, land.Dark(.06f), land));
        var chance = new Random(seed);
        for (var i = 0; i < 5; i++)
        {
            using var patch = Paths.Blot(chance.Next(Width), 214 + chance.Next(90), 50 + chance.Next(40), .3f, chance);
            canvas.DrawPath(patch, Paints.Fill(land.Light(.16f).Fade(.7f)));
        }
        for (var i = 0; i < 18; i++) Landscape.Tuft(canvas, chance.Next(Width), 212 + i * 6, .5f + i / 30f, land);
    }

    public void Prop(string name, float x, float y, float scale, int owner = 0)
    {
        var b = new Brush(canvas) { Weight = scale > 1 ? MathF.Pow(scale, -.6f) : 1 };
        b.At(x, y, () =>
        {
            if (Plants.All.TryGetValue(name, out var plant)) plant(b);
            else Buildings.All[name](b, owner > 0 ? Faction[owner] : Slate);
        }, 0, scale);
    }

    public void Thing(string icon, float x, float y, float size)
    {
        canvas.DrawOval(x + 3, y, size * .42f, size * .09f, Paints.Fill(Ink.Fade(.3f)));
        canvas.Save();
        canvas.Translate(x - size / 2, y - size * .94f);
        kit.Icon(canvas, icon, size);
        canvas.Restore();
    }

    public void Person(int hero, float x, float height = 150, bool flip = false, string? holds = null, float lean = 0, float y = Floor) =>
        Person(kit.Hero(hero), x, height, flip, holds, lean, y);

    public void Person(Look look, float x, float height, bool flip, string? holds = null, float lean = 0, float y = Floor)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale((flip ? -1 : 1) * height / 250, height / 250);
        canvas.Translate(-100, -Figure.Ground);
        Figure.Draw(canvas, look with { Weapon = holds ?? look.Weapon }, new Pose(.2f, 0, lean));
        canvas.Restore();
    }

    public void Rider(int hero, float x, float height, SKColor coat, float beat)
    {
        canvas.Save();
        canvas.Translate(x, Floor);
        canvas.Scale(height / 250);
        canvas.Translate(-100, -Figure.Ground);
        Mounts.Rider(canvas, kit.Hero(hero), coat, new(beat));
        canvas.Restore();
    }

    /// <summary>A peach of more than reasonable size.</summary>
    public void Peach(float x, float y, float size, float turn)
    {
        canvas.DrawOval(x, y + size * .5f, size * .55f, size * .1f, Paints.Fill(Ink.Fade(.3f)));
        var b = new Brush(canvas);
        b.At(x, y, () =>
        {
            b.Shape(
                "M0 -46 C30 -60 58 -28 50 8 C44 38 18 50 0 50 C-18 50 -44 38 -50 8 C-58 -28 -30 -60 0 -46 Z",
                Rose.Mix(Flame, .25f), 4.8f, 10);
            b.Stroke("M0 -46 C-12 -20 -12 10 -4 34", 5, Flame, .8f, .1f);
            b.Shape("M0 -46 C8 -70 34 -76 48 -66 C38 -50 18 -44 0 -46 Z", Jade.Light(.2f), 4.2f, 4);
            b.Shape("M-34 -20 C-30 -32 -18 -36 -12 -32 C-20 -28 -28 -20 -30 -8 Z", White.Fade(.6f), 0, 0);
        }, turn, size / 100);
    }
}
