using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Effects.Strokes;

namespace Halvex.Forge.Art.Effects;

/// <summary>Larger effects of the archery field, the boats, the wheel and the pet. Drawn about (0, 0), 100 units across.</summary>
static class BattleEffects
{
    delegate void Moment(Brush b, float t);

    static readonly (string Name, int Frames, int Wide, int High, Moment Draw)[] Effects =
    [
        ("warp", 6, 48, 48, WarpFlame),
        ("Tornado", 6, 40, 52, Tornado),
        ("w5_whipRange", 8, 220, 220, WindRing),
        ("arc_Bomb", 7, 120, 120, Bomb),
        ("com_airSlash", 5, 140, 140, AirSlash),
        ("Heal1Back", 6, 100, 100, (b, t) => Aura(b, t, Palette.Flame, GoldLight)),
        ("Heal0Back", 6, 100, 100, (b, t) => Aura(b, t, River.Light(.2f), Sky.Light(.4f))),
        ("Consume2", 6, 100, 100, Haste),
        ("Consume0", 6, 100, 100, Mend),
        ("boss_aura", 6, 150, 150, Menace),
        ("elec_thunderblack", 6, 200, 320, Judgement),
        ("elec_thunderBust", 2, 200, 200, Crackle),
        ("Shine4", 6, 240, 240, Shine),
        ("fire_punch", 6, 180, 180, Punch),
        ("com_Stab", 5, 140, 140, Lash),
        ("hunter_fireArrow", 4, 56, 24, FireArrow),
        ("fire_firefall", 4, 40, 56, FireFall),
    ];

    public static IEnumerable<Sprite> All() => Effects.SelectMany(effect => Enumerable.Range(0, effect.Frames).Select(i =>
        new Sprite($"{effect.Name}_{i + 1}", effect.Wide, effect.High, c =>
        {
            c.Translate(effect.Wide / 2f, effect.High / 2f);
            c.Scale(Math.Min(effect.Wide, effect.High) / 108f);
            effect.Draw(new Brush(c) { Weight = effect.Wide < 60 ? .7f : .55f }, (i + .5f) / effect.Frames);
        })
        { Density = effect.Wide < 60 ? 5 : 1.5f }));

    static void WarpFlame(Brush b, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            var swing = MathF.Sin(t * MathF.Tau + i * 2);
            Strokes.Flame(b, -25 + i * 21, 34 - i % 2 * 4, 46 + 10 * swing, 9 * swing, i == 1 ? Palette.Flame : Cinnabar, GoldLight);
        }
        for (var i = 0; i < 4; i++)
        {
            var rise = (t + i * .27f) % 1;
            b.Dot(-28 + i * 19, 20 - rise * 66, 4 * (1 - rise) + 1, GoldLight, 2.4f);
        }
    }

    /// <summary>A whirlwind: a swaying funnel, and gusts that run round it.</summary>
    static void Tornado(Brush b, float t)
    {
        SKRect Round(float level)
        {
            float wide = 5 + level * level * .7f + level * 3.4f, x = 6 * MathF.Sin(t * MathF.Tau + level), y = 54 - level * 18;
            return new(x - wide, y - wide * .3f, x + wide, y + wide * .3f);
        }
        for (var level = 0; level < 7; level++)
        {
            var box = Round(Math.Min(level, 5.7f));
            b.Shape(
                $"M{box.Left} {box.MidY} Q{box.MidX} {box.Top - 9} {box.Right} {box.MidY} " +
                $"C{box.Right - 3} {box.Bottom + 14} {box.Left + 3} {box.Bottom + 14} {box.Left} {box.MidY} Z",
                Celadon.Light(.15f + level % 2 * .4f), 3.4f, 5);
            using var gust = Paths.Build(p => p.AddArc(box, (t * 360 + level * 70) % 120 - 20, 100));
            b.Stroke(gust, 6, White);
        }
        b.Canvas.DrawOval(SKRect.Inflate(Round(5.7f), -14, -8), Paints.Fill(Teal.Light(.25f)));
        for (var i = 0; i < 3; i++)
        {
            var at = On(t * MathF.Tau + i * 2.1f, 42);
            Petal(b, at.X, 36 - i * 32 + at.Y * .2f, 6, t * 360 + i * 90, Leaf);
        }
    }

    /// <summary>Three gusts, which one round of frames carries each to the place of the next. They let the field show through.</summary>
    static void WindRing(Brush b, float t)
    {
        b.Canvas.DrawCircle(0, 0, 50, Paints.Round(0, 0, 50, Celadon.Fade(0), Celadon.Fade(0), Celadon.Fade(.4f), Celadon.Fade(0)));
        for (var arm = 0; arm < 3; arm++)
            b.Turned((t + arm) * 120, 0, 0, () =>
            {
                const string gust = "M-8 -47 C18 -50 44 -30 45 -2 C45 10 32 12 31 3 C31 -2 37 -3 38 1";
                b.Stroke(gust, 11, Teal.Fade(.75f), .05f, .15f);
                b.Stroke(gust, 7.5f, White, .02f, .1f);
                b.Stroke("M-18 -30 C0 -42 22 -34 30 -16", 4.5f, White.Fade(.8f));
                Petal(b, 38, 27, 3, t * 360, Leaf.Light(.2f));
            });
    }

    static void Bomb(Brush b, float t)
    {
        var size = Ease(Math.Min(1, t * 1.6f));
        if (t < .7f)
        {
            Burst(b, 0, 0, 52 * size, Palette.Flame, GoldLight, t);
            b.Dot(0, 0, 17 * size, White);
        }
        for (var i = 0; i < 6; i++)
        {
            var at = On(i * 1.047f + .4f, 18 + t * 24);
            if (t > .36f) Puff(b, at.X, at.Y, 18 * Pulse(t * .8f), i % 2 == 0 ? PaperDark : Earth.Light(.4f), 1.5f - t);
        }
    }

    static void AirSlash(Brush b, float t)
    {
        var open = Pulse(t * .8f + .15f);
        b.Turned(-20 + t * 40, 0, 0, () => Slash(b, "M-40 30 C-44 -10 -10 -44 40 -36", 26 * open, Sky));
        b.Turned(14 - t * 30, 0, 0, () => Slash(b, "M-30 38 C-24 6 4 -18 42 -16", 13 * open, White));
        Star(b, 20 - t * 30, -26 + t * 20, 20 * open, White, t * 60);
    }

    /// <summary>Light that rises about a unit's feet while it is stronger than usual.</summary>
    static void Aura(Brush b, float t, SKColor colour, SKColor light)
    {
        b.At(0, 36, () =>
        {
            b.Canvas.DrawOval(0, 0, 40, 13, Paints.Fill(colour.Fade(.4f)));
            Ring(b, 40, 4, colour, .32f);
            Ring(b, 30 - t * 8, 2.4f, light, .32f);
        });
        for (var i = 0; i < 5; i++)
        {
            var rise = (t + i * .2f) % 1;
            float x = -36 + i * 18, y = 34 - rise * 66;
            b.Stroke($"M{x} {y + 12} L{x} {y - 12}", 12 * (1 - rise) + 7, Ink, .3f, .05f);
            b.Stroke($"M{x} {y + 11} L{x} {y - 10}", 11 * (1 - rise) + 3, colour.Light(.25f), .3f, .05f);
        }
    }

    /// <summary>The ring of fire in which a leader stands; he is drawn over it.</summary>
    static void Menace(Brush b, float t)
    {
        b.At(0, 34, () => b.Canvas.DrawOval(0, 0, 40, 14, Paints.Fill(LacquerRed.Fade(.5f))));
        for (var i = 0; i < 9; i++)
        {
            var at = On(MathF.PI + i * MathF.PI / 8, 28);
            var lick = MathF.Sin(t * MathF.Tau + i * 1.7f);
            Strokes.Flame(b, at.X, 40 + at.Y * .34f, 34 + 8 * lick, 5 * lick, i % 2 == 0 ? Palette.Flame : Cinnabar, GoldLight);
        }
    }

    static void Haste(Brush b, float t)
    {
        Aura(b, t, Leaf, White);
        for (var i = 0; i < 2; i++)
        {
            var side = i * 2 - 1;
            var y = 16 - ((t + i * .5f) % 1) * 44;
            b.At(side * 30, y, () => b.Shape("M0 -10 L11 4 L4 4 L4 12 L-4 12 L-4 4 L-11 4 Z", GoldLight, 3, 0));
        }
    }

    static void Mend(Brush b, float t)
    {
        b.At(0, 36, () => Ring(b, 22 + t * 20, 4, Jade.Light(.35f).Fade(1.1f - t), .32f));
        for (var i = 0; i < 6; i++)
        {
            var rise = (t + i * .17f) % 1;
            Petal(b, -34 + i * 13.6f, 30 - rise * 66, 10 * Pulse(rise * .8f + .2f), i * 60 + t * 120, i % 2 == 0 ? Leaf.Light(.25f) : Rose);
        }
    }

    static void Judgement(Brush b, float t)
    {
        Puff(b, -22, -62, 24, Plum.Light(.1f));
        Puff(b, 20, -63, 25, Plum);
        Puff(b, 0, -55, 25, Plum.Light(.2f));
        if (t > .16f && t < .9f) Bolt(b, new(0, -44), new(-6, 62), 13 * Pulse(t) + 3, GoldLight, (int)(t * 12));
        if (t > .3f && t < .8f) Bolt(b, new(6, -40), new(34, 44), 5, Violet.Light(.5f), (int)(t * 12) + 5);
        if (t > .3f) b.At(-6, 66, () =>
        {
            Ring(b, 20 + t * 26, 4, GoldLight.Fade(1.2f - t), .34f);
            Star(b, 0, 0, 34 * Pulse(t), White, t * 60);
        });
    }

    static void Crackle(Brush b, float t)
    {
        for (var i = 0; i < 5; i++)
            Bolt(b, On(i * 1.256f + t, 14), On(i * 1.256f + t * 1.6f, 48), 4, i % 2 == 0 ? Sky.Light(.3f) : GoldLight, i + (int)(t * 20));
        Ring(b, 16, 4, Sky.Light(.5f));
    }

    static void Shine(Brush b, float t)
    {
        for (var i = 0; i < 12; i++) b.Turned(i * 30 + t * 30, 0, 0, () =>
            b.Canvas.DrawPath(Paths.Svg($"M0 0 L{(i % 2 == 0 ? -7 : -4)} -52 L{(i % 2 == 0 ? 7 : 4)} -52 Z"),
                Paints.Round(0, 0, 52, GoldLight, GoldLight.Fade(.5f), GoldLight.Fade(0))));
        for (var i = 0; i < 6; i++)
        {
            var at = On(i * 1.047f + t * 2, 22 + 18 * ((t + i * .16f) % 1));
            Star(b, at.X, at.Y, 11 * Pulse((t + i * .16f) % 1), i % 2 == 0 ? White : GoldLight, i * 20);
        }
    }

    static void Punch(Brush b, float t)
    {
        if (t < .5f)
            for (var i = 0; i < 3; i++)
                Strokes.Flame(b, 16 - t * 60 + i * 12, 10 + i * 8 - i * i * 4, 46 - i * 8, -16, Palette.Flame, GoldLight);
        else
        {
            Burst(b, -14, 0, 46 * Pulse(t), Palette.Flame, GoldLight, t);
            for (var i = 0; i < 6; i++)
            {
                var at = On(i * 1.047f, 20 + t * 28);
                b.Dot(at.X - 14, at.Y, 6 * (1.3f - t), Gold, 3);
            }
        }
    }

    static void Lash(Brush b, float t)
    {
        var thrown = Ease(t);
        var way = $"M44 34 C20 {40 - thrown * 70} {10 - thrown * 20} {-34 + thrown * 20} {-44 * thrown} {10 - thrown * 24}";
        b.Stroke(way, 13, Ink, .8f, .3f);
        b.Stroke(way, 7.4f, Ochre, .8f, .2f);
        if (t > .5f) Star(b, -44 * thrown, 10 - thrown * 24, 28 * Pulse(t), GoldLight, 15);
    }

    static void FireArrow(Brush b, float t)
    {
        var lick = 16 * MathF.Sin(t * MathF.Tau);
        b.Line("M-60 0 L112 0", 15);
        b.Line("M-60 0 L110 0", 8, WoodLight);
        b.Shape("M92 0 L106 -22 L124 -22 L112 0 L124 22 L106 22 Z", Cinnabar, 5, 0);
        b.Shape(
            $"M-98 0 C-78 -34 -30 -44 {34 + lick} {-26 + lick * .3f} " +
            $"C8 -16 6 -8 {50 - lick} 2 C10 8 12 18 {30 + lick} 30 C-20 42 -78 32 -98 0 Z", Palette.Flame, 7, 6);
        b.Shape($"M-84 0 C-66 -18 -36 -22 {-6 + lick * .4f} -10 C-16 0 -16 6 -4 12 C-36 20 -66 16 -84 0 Z", GoldLight, 0, 0);
    }

    static void FireFall(Brush b, float t)
    {
        Strokes.Flame(b, 0, 46, 92, 12 * MathF.Sin(t * MathF.Tau), Palette.Flame, GoldLight);
        b.Dot(0, 42, 19, Earth.Dark(.2f), 4.4f, 6);
        b.Stroke("M-9 36 L1 44 L10 38", 5, GoldLight);
    }
}
