using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The storm with its wheel, and the river with what happens on it.</summary>
static class MinigamePictures
{
    const int Width = Scenes.Width, BuoysWidth = 748, WheelRadius = 290, FieldRadius = 262, HubRadius = 84;

    // With the clock from the top. The bits of a trigram are its lines from the hub outward; 1 is unbroken.
    static readonly (string Name, int Lines)[] Trigrams =
        [("乾", 0b111), ("巽", 0b110), ("坎", 0b010), ("艮", 0b100), ("坤", 0b000), ("震", 0b001), ("离", 0b101), ("兑", 0b011)];

    public static Bank Bank(Kit kit) => new("Minigames",
    [
        Frames.Unknown(kit.Letters),
        new("storm", Width, Scenes.Height, c => Storm(new(kit, c))) { Density = 1.25f },
        new("thundercloud", 340, 210, c => Thundercloud(new(c))),
        new("wheel", 2 * WheelRadius, 2 * WheelRadius, c => Wheel(c, kit)) { Density = 1.5f },
        new("wedge", 212, 270, c => Wedge(c, b => Armed(b, kit))),
        new("wedge_rim", 212, 270, c => Wedge(c, b => b.Cord(Field, 5, Flame))),
        new("river", Width, 720, Stream) { Density = 1.25f },
        new("buoys", BuoysWidth, 12, c => Buoys(new(c))),
        new("finish", 20, 480, c => FinishLine(new(c))),
        .. Enumerable.Range(0, 4).Select(frame => new Sprite($"bow_{frame + 1}", 64, 48, c => BowWave(new(c), frame / 4f))),
        .. Enumerable.Range(0, 4).Select(frame => new Sprite($"pirate_{frame + 1}", 144, 120, c => Pirate(c, kit, frame / 4f))),
        new("shield", 190, 130, c => Shield(c, kit)),
        new("swimmer", 220, 130, c => Swimmer(c, kit)),
    ]);

    /// <summary>The topmost field, seen from the wheel's middle.</summary>
    static string Field
    {
        get
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 8);
            return $"M{-sin * HubRadius} {-cos * HubRadius} L{-sin * FieldRadius} {-cos * FieldRadius} " +
                $"A{FieldRadius} {FieldRadius} 0 0 1 {sin * FieldRadius} {-cos * FieldRadius} L{sin * HubRadius} {-cos * HubRadius} " +
                $"A{HubRadius} {HubRadius} 0 0 0 {-sin * HubRadius} {-cos * HubRadius} Z";
        }
    }

    static void Storm(Stage s)
    {
        var (canvas, b) = (s.Canvas, new Brush(s.Canvas));
        Landscape.Sky(canvas, Width, Scenes.Height, Slate.Dark(.6f), Slate.Mix(Plum, .5f), Slate.Light(.4f), Slate.Dark(.3f));
        Landscape.Peaks(canvas, 860, Slate.Light(.12f), 3, (150, 70, 290), (500, 76, 330));
        Landscape.Peaks(canvas, 960, Slate.Dark(.2f), 6, (10, 90, 400), (640, 90, 370));
        foreach (var (x, y, scale, light) in new[]
        {
            (90, 170, 2.2f, 0f), (540, 190, 2.3f, .04f), (320, 140, 2.4f, .08f), (130, 330, 1.7f, .14f), (520, 360, 1.6f, .18f),
        })
            Landscape.Clouds(canvas, x, y, scale, Slate.Mix(Plum, .3f).Light(light));

        var chance = new Random(4);
        for (var i = 0; i < 70; i++)
            b.Stroke($"M{chance.Next(Width + 40)} {chance.Next(330, 800)} l-12 40", 2.2f, Sky.Fade(.3f));

        b.Shape("M176 736 L196 800 L182 850 L214 930 L196 1150 L452 1150 L430 920 L458 846 L444 796 L466 736 Z", Slate.Light(.1f), 5, 26);
        b.Stroke("M240 780 l10 50 l-8 40 M384 786 l-8 44 l12 36", 5, Ink.Fade(.6f));
        b.Shape("M170 730 C170 690 470 690 470 730 C470 780 170 780 170 730 Z", Iron, 5, 8);
        canvas.DrawOval(320, 731, 104, 20, Paints.Line(3, GoldLight.Fade(.8f)));
        s.Thing("great-incense", 208, 736, 54);
        Landscape.Clouds(canvas, 110, 820, 1.5f, Iron.Light(.3f));
        Landscape.Clouds(canvas, 540, 800, 1.4f, Iron.Light(.3f));
    }

    static void Thundercloud(Brush b)
    {
        foreach (var (x, y, radius, light) in new[]
        {
            (250, 76, 52, 0f), (80, 88, 50, 0f), (166, 66, 58, .06f), (284, 122, 46, .1f), (52, 134, 42, .08f), (212, 130, 56, .18f), (126, 138, 56, .14f),
        })
            Effects.Strokes.Puff(b, x, y, radius, Plum.Light(light));
    }

    static void Wheel(SKCanvas canvas, Kit kit)
    {
        var b = new Brush(canvas);
        canvas.Translate(WheelRadius, WheelRadius);
        b.Dot(0, 0, WheelRadius - 5, LacquerRed, 6);
        foreach (var (index, (name, lines)) in Trigrams.Index())
        {
            b.Turned(45 * index, 0, 0, () =>
            {
                b.Shape(Field, index % 2 == 0 ? PaperLight : PaperDark, 4, 0);
                kit.Letters.Write(canvas, name, 0, -196, 54, Ink, SKTextAlign.Center, brushed: true);
                for (var line = 0; line < 3; line++)
                {
                    var y = -128 - 19 * line;
                    b.Line((lines >> line & 1) == 1 ? $"M-30 {y} H30" : $"M-30 {y} H-10 M10 {y} H30", 9, Teal);
                }
                b.Turned(22.5f, 0, 0, () => b.Dot(0, -274, 7, Gold, 2.6f));
            });
        }
        b.Dot(0, 0, HubRadius, Gold, 5);
        b.Dot(0, 0, HubRadius - 11, Lacquer, 3);
    }

    /// <summary>The wheel's middle is at the bottom of the picture.</summary>
    static void Wedge(SKCanvas canvas, Action<Brush> draw)
    {
        canvas.Translate(106, 270);
        draw(new(canvas));
    }

    static void Armed(Brush b, Kit kit)
    {
        b.Shape(Field, Violet.Dark(.2f), 4, 8);
        b.At(-52, -240, () => kit.Icon(b.Canvas, "bolt", 104));
    }

    /// <summary>What stays where it is while the boats get on; banks, lilies and buoys pass by.</summary>
    static void Stream(SKCanvas canvas)
    {
        const int shore = 240, bottom = 720;
        var water = Teal.Mix(Sky, .45f);
        Landscape.Sky(canvas, Width, bottom, Sky, PaperLight, PaperLight, PaperLight);
        Landscape.Sun(canvas, 560, 140, 30, Flame);
        Landscape.Peaks(canvas, shore + 20, Celadon.Mix(Teal, .35f), 4, (60, 60, 160), (250, 50, 110), (430, 54, 120), (620, 60, 150));
        canvas.DrawRect(0, shore, Width, bottom - shore, Paints.Fill(Celadon));
        canvas.DrawRect(0, shore, Width, bottom - shore, Paints.Down(shore, bottom, water.Light(.7f).Fade(.5f), water.Light(.25f), water));
        new Brush(canvas).Shape($"M-10 {shore - 18} H650 V{shore + 6} H-10 Z", Leaf, 3, 4);
    }

    /// <summary>The line between two lanes, with a buoy every 44 units, white and gold in turn.</summary>
    static void Buoys(Brush b)
    {
        for (var buoy = 0; buoy < BuoysWidth / 44; buoy++)
            b.Dot(22 + 44 * buoy, 6, 3.8f, buoy % 2 == 0 ? PaperLight : Gold, 1.6f);
    }

    static void FinishLine(Brush b)
    {
        for (var y = 10; y < 470; y += 20)
            b.Dot(10, y, 7, y / 20 % 2 == 0 ? Cinnabar : PaperLight, 2.2f);
    }

    /// <summary>The water that a boat throws up before it, on its way to the right.</summary>
    static void BowWave(Brush b, float beat)
    {
        var rise = 3 * MathF.Sin(beat * MathF.Tau);
        b.Shape($"M2 40 C16 38 26 30 {30 + rise} {14 - rise} C{40 + rise} 22 40 34 30 41 Z", Sky.Light(.5f), 2.4f, 0);
        b.Shape($"M10 42 C24 40 38 36 {46 + rise} {25 - rise} C{54 + rise} 32 50 40 40 43 Z", White, 2.4f, 0);
        b.Dot(38 + 12 * beat, 14 - 8 * MathF.Sin(beat * MathF.PI), 2.8f, White);
        b.Dot(50 + 8 * beat, 24 - 6 * MathF.Sin(beat * MathF.PI), 2.2f, White);
    }

    static void Pirate(SKCanvas canvas, Kit kit, float beat)
    {
        Look[] crew = [kit.Hero(22), kit.Hero(31), kit.Hero(46)];
        var (b, wave) = (new Brush(canvas), 5 * MathF.Sin(beat * MathF.Tau));
        canvas.Translate(2, 32);
        canvas.Scale(.44f);
        b.Shape("M200 100 V-60 H208 V100 Z", Wood, 5, 3);
        b.Shape($"M208 -58 Q250 {-68 + wave} 306 -54 L288 -30 L308 -10 L288 10 L304 36 Q250 {24 + wave} 208 36 Z", Lacquer, 5, 6);
        kit.Letters.Write(canvas, "贼", 250, 14, 70, PaperLight, SKTextAlign.Center, brushed: true);
        Boats.Draw(canvas, 2, crew, beat);
    }

    static void Shield(SKCanvas canvas, Kit kit)
    {
        const string dome = "M8 116 C8 -28 182 -28 182 116 Q95 132 8 116 Z";
        var b = new Brush(canvas);
        b.Shape(dome, GoldLight.Fade(.3f), 0, 0);
        b.Line(dome, 4, GoldLight);
        foreach (var x in new[] { 22, 74, 126 })
            b.At(x, 80, () => kit.Icon(canvas, "rattan-shield", 44));
    }

    static void Swimmer(SKCanvas canvas, Kit kit)
    {
        var b = new Brush(canvas);
        canvas.Save();
        canvas.ClipRect(new(0, 0, 220, 108));
        new Stage(kit, canvas).Person(kit.Troops[0].Look, 110, 170, flip: true, holds: "none", y: 160);
        canvas.Restore();
        b.Shape("M8 108 Q30 84 56 100 T110 100 T164 100 T212 104 Q200 126 110 126 Q24 126 8 108 Z", Sky, 4, 5);
        b.Stroke("M44 84 Q34 66 20 64 M176 84 Q186 64 202 62", 7, White);
    }
}
