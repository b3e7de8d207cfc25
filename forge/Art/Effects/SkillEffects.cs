using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Effects.Strokes;

namespace Halvex.Forge.Art.Effects;

/// <summary>The skills of both battles. On the grid each covers one square, and repeats over an area side by side.</summary>
static class SkillEffects
{
    const int Units = 16;

    delegate void Moment(Brush b, float t);

    static readonly (string Name, int Frames, Moment Draw)[] Effects =
    [
        ("fx_cut", 4, Cut), ("fx_stab", 4, Stab), ("fx_shot", 4, Shot), ("fx_smash", 4, Smash), ("fx_spark", 4, Spark),
        ("fx_sweep", 5, Sweep), ("fx_charge", 5, Charge), ("fx_volley", 5, Volley), ("fx_swords", 6, Swords), ("fx_bolt", 5, Thunder),
        ("fx_fire", 6, Fire), ("fx_ice", 5, Ice), ("fx_wave", 5, Wave), ("fx_gust", 5, Gust), ("fx_poison", 5, Poison),
        ("fx_heal", 6, Heal), ("fx_bless", 6, Bless), ("fx_ward", 5, Ward), ("fx_rage", 6, Rage), ("fx_drum", 5, Drum),
        ("fx_charm", 5, Charm), ("fx_curse", 5, Curse), ("fx_rest", 5, Rest), ("fx_death", 5, Death),
    ];

    public static IEnumerable<Sprite> All() => Effects.SelectMany(effect => Enumerable.Range(0, effect.Frames).Select(i =>
        new Sprite($"{effect.Name}_{i + 1}", Units, Units, c =>
        {
            c.Translate(Units / 2f, Units / 2f);
            c.Scale(Units / 114f);
            effect.Draw(new Brush(c) { Weight = 1.1f }, (i + .5f) / effect.Frames);
        })
        { Density = 10 }));

    static void Cut(Brush b, float t)
    {
        if (t < .3f) Slash(b, "M30 -36 C16 -22 4 -10 -4 -2", 10, GoldLight);
        else if (t < .8f) Slash(b, "M38 -40 C18 -14 -12 16 -42 34", t < .6f ? 20 : 12, GoldLight);
        else Slash(b, "M4 4 C-10 16 -26 28 -44 36", 7, GoldLight, .8f);
        if (t is > .3f and < .8f) Star(b, 2, 2, 22, White, 20);
    }

    static void Stab(Brush b, float t)
    {
        var reach = Ease(t) * 64;
        Slash(b, $"M46 0 L{36 - reach} 0", 16 - t * 7, Sky);
        if (t > .4f) Star(b, -30, 0, 30 - t * 10, GoldLight, t * 60);
    }

    static void Shot(Brush b, float t)
    {
        var x = 40 - t * 74;
        b.Line($"M{x} 0 L{x + 44} 0", 7);
        b.Line($"M{x} 0 L{x + 42} 0", 3, WoodLight);
        b.Shape($"M{x - 12} 0 L{x + 4} -9 L{x + 4} 9 Z", Steel, 3.4f, 2);
        b.Shape($"M{x + 32} 0 L{x + 40} -9 L{x + 52} -9 L{x + 45} 0 L{x + 52} 9 L{x + 40} 9 Z", Cinnabar, 3, 0);
        if (t > .7f) Star(b, x - 8, 0, 24, GoldLight);
    }

    static void Smash(Brush b, float t)
    {
        for (var i = 0; i < 7; i++)
        {
            var at = On(i * .9f + .3f, 12 + t * 30);
            b.At(at.X, at.Y, () => b.Shape("M-7 5 L-3 -7 L8 -3 L5 7 Z", Earth.Light(.2f), 3.2f, 2), i * 50 + t * 90, 1.1f - t * .4f);
        }
        Star(b, 0, 0, 40 * Pulse(t * .8f + .2f), GoldLight, 12);
        Star(b, 0, 0, 22 * Pulse(t * .8f + .2f), White, 50);
    }

    static void Spark(Brush b, float t)
    {
        for (var i = 0; i < 5; i++)
        {
            var at = On(i * 1.256f + t, 14 + t * 26);
            Star(b, at.X, at.Y, 15 * Pulse(t * .7f + .25f), i % 2 == 0 ? GoldLight : White, i * 30);
        }
        Star(b, 0, 0, 30 * Pulse(t), White, t * 90);
    }

    static void Sweep(Brush b, float t)
    {
        void Arc() => Slash(b, "M-38 16 C-44 -14 -18 -42 14 -38 C30 -34 38 -20 40 -8", 17 * Pulse(t * .8f + .2f), Celadon);
        b.Turned(-150 + t * 200, 0, 0, Arc);
    }

    static void Charge(Brush b, float t)
    {
        for (var i = 0; i < 4; i++) Puff(b, 36 - i * 16 - t * 20, 26 - i % 2 * 9, 13 * Pulse(t * .7f + i * .08f + .15f), PaperDark);
        Slash(b, $"M44 -10 C10 -22 {10 - t * 30} -18 {-t * 46} -4", 14, GoldLight);
        Slash(b, $"M44 8 C14 2 {6 - t * 30} 2 {-t * 40} 8", 9, GoldLight);
    }

    static void Volley(Brush b, float t)
    {
        foreach (var (x, late) in new[] { (-28f, 0f), (2f, .12f), (30f, .05f), (-12f, .25f), (18f, .3f) })
        {
            var y = -60 + (t - late) * 100;
            if (y > 34) y = 34;
            b.Line($"M{x} {y} L{x + 9} {y - 34}", 6);
            b.Line($"M{x} {y} L{x + 9} {y - 34}", 2.6f, WoodLight);
            b.Shape($"M{x - 3} {y + 10} L{x - 5} {y - 4} L{x + 6} {y - 1} Z", Steel, 3, 0);
            b.Shape($"M{x + 4} {y - 30} L{x + 10} {y - 44} L{x + 15} {y - 34} Z", Cinnabar, 2.6f, 0);
        }
    }

    static void Swords(Brush b, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            var fall = Math.Clamp(t * 1.8f - i * .25f, 0, 1);
            if (fall <= 0) continue;
            float x = -26 + i * 26, y = -50 + Ease(fall) * (58 + i % 2 * 12);
            b.Stroke($"M{x} {y - 20} L{x} {y - 60}", 8, Sky.Fade(.7f * (1 - t)), 1, .1f);
            b.Shape($"M{x - 5} {y - 20} L{x - 4} {y + 10} L{x} {y + 20} L{x + 4} {y + 10} L{x + 5} {y - 20} Z", Steel, 3.4f, 3);
            b.Shape($"M{x - 11} {y - 25} L{x + 11} {y - 25} L{x + 9} {y - 19} L{x - 9} {y - 19} Z", Gold, 3, 0);
            b.Shape($"M{x - 3} {y - 36} L{x + 3} {y - 36} L{x + 3} {y - 25} L{x - 3} {y - 25} Z", Cinnabar, 2.8f, 0);
            if (fall >= 1) Star(b, x, y + 20, 13 * (1 - t) + 4, GoldLight, 30);
        }
    }

    static void Thunder(Brush b, float t)
    {
        if (t < .8f) Bolt(b, new(10, -50), new(-4, 30), 9 * Pulse(t + .2f) + 2, GoldLight, (int)(t * 10));
        if (t is > .2f and < .9f) Bolt(b, new(-6, -20), new(30, 34), 4, Sky.Light(.4f), (int)(t * 10) + 7);
        Star(b, -4, 30, 32 * Pulse(t), White, t * 80);
        Ring(b, 14 + t * 30, 3, GoldLight.Fade(1 - t), .4f);
    }

    static void Fire(Brush b, float t)
    {
        var high = .6f + .5f * Pulse(t);
        foreach (var (x, y, size, phase) in new[] { (-24f, 26f, 34f, 0f), (24f, 28f, 34f, 2f), (0f, 36f, 48f, 4f) })
            Strokes.Flame(b, x, y, size * high, 7 * MathF.Sin(t * 7 + phase), Palette.Flame.Mix(Cinnabar, .25f), GoldLight);
        for (var i = 0; i < 3; i++) b.Dot(-22 + i * 22, 10 - t * 50 - i % 2 * 8, 3.4f * (1.2f - t), GoldLight, 2);
    }

    static void Ice(Brush b, float t)
    {
        var grow = Ease(t);
        foreach (var (x, turn, size) in new[] { (-24f, -24f, .8f), (24f, 24f, .8f), (-10f, -8f, 1.1f), (12f, 9f, 1f) })
            b.At(x, 40, () =>
            {
                b.Shape("M-10 0 L-8 -34 L0 -62 L9 -36 L10 0 Z", Sky.Light(.2f), 4, 6);
                b.Line("M0 -56 L-2 -6", 2.4f, White);
            }, turn, size * grow);
        if (t > .5f) Star(b, 20, -24, 16 * (1.4f - t), White);
    }

    static void Wave(Brush b, float t)
    {
        b.At(-16 + t * 26, 8, () =>
        {
            b.Shape("M-50 36 C-40 4 -22 -30 8 -34 C34 -36 44 -12 30 0 C30 -12 18 -18 8 -10 C-2 0 4 24 30 36 Z", River.Light(.25f), 4.6f, 8);
            b.Stroke("M-30 26 C-22 0 -8 -18 10 -22 M-12 30 C-10 12 -4 0 4 -6", 4.4f, White);
            foreach (var (x, y) in new[] { (20f, -36f), (36f, -26f), (40f, -8f) }) b.Dot(x, y, 5, White, 2.8f);
        }, scale: .7f + .35f * Pulse(t));
    }

    static void Gust(Brush b, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            var y = -26 + i * 24;
            void Curl() =>
                Slash(b, "M40 6 C18 12 -14 10 -22 -4 C-26 -16 -8 -20 -6 -8 C-5 -2 -12 -1 -13 -5", 8, Celadon, .4f + .6f * Pulse(t));
            b.At(20 - t * 40 + i * 6, y, Curl, 0, .95f);
        }
    }

    static void Poison(Brush b, float t)
    {
        for (var i = 0; i < 5; i++)
        {
            var y = 30 - t * 50 - i % 2 * 16;
            b.Dot(-30 + i * 15, y, (11 - i % 3 * 2) * Pulse(t * .7f + .2f), i % 2 == 0 ? Violet : Leaf, 3.4f, 4);
        }
        Puff(b, 0, 26, 26, Violet.Light(.15f), .85f);
    }

    static void Heal(Brush b, float t)
    {
        b.Canvas.DrawCircle(0, 8, 38, Paints.Round(0, 8, 38, Leaf.Light(.5f).Fade(.75f * Pulse(t)), Leaf.Fade(0)));
        for (var i = 0; i < 4; i++)
            Petal(b, -30 + i * 20, 32 - (t + i * .31f) % 1 * 62, 15, i * 50 + t * 90, i % 2 == 0 ? Emerald : Leaf.Light(.35f));
    }

    static void Bless(Brush b, float t)
    {
        b.Canvas.DrawRect(-26, -50, 52, 90, Paints.Down(-50, 40, GoldLight.Fade(0), GoldLight.Fade(.8f * Pulse(t))));
        b.At(0, 36, () => Ring(b, 34 * Ease(t), 4, Gold, .34f));
        for (var i = 0; i < 3; i++) Star(b, -20 + i * 20, 24 - ((t + i * .37f) % 1) * 66, 11, White);
    }

    /// <summary>A golden bell comes down over the figure.</summary>
    static void Ward(Brush b, float t) => b.At(0, -10 + 12 * Ease(t), () =>
    {
        const string bell = "M0 -36 C-34 -36 -28 14 -42 38 Q-28 34 -21 42 Q0 34 21 42 Q28 34 42 38 C28 14 34 -36 0 -36 Z";
        b.Shape(bell, GoldLight.Fade(.55f), 0, 0);
        b.Line("M-23 -18 Q0 -12 23 -18 M-34 22 Q0 30 34 22", 3, Gold);
        b.Cord(bell + " M-6 -37 C-6 -48 6 -48 6 -37", 3, Amber);
        b.Stroke($"M{-20 + t * 36} -22 Q{-26 + t * 48} 0 {-24 + t * 48} 20", 7, White);
    }, scale: .75f + .25f * Ease(t));

    static void Rage(Brush b, float t)
    {
        for (var i = 0; i < 8; i++)
        {
            var angle = i * .785f;
            SKPoint from = On(angle, 18 + t * 8), to = On(angle, 30 + 16 * Pulse(t));
            b.Stroke($"M{from.X} {from.Y} L{to.X} {to.Y}", 12, Ink, .2f, .1f);
            b.Stroke($"M{from.X} {from.Y} L{to.X} {to.Y}", 7, Palette.Flame, .2f, .1f);
        }
        Strokes.Flame(b, 0, 16, 40 * (.7f + .4f * Pulse(t)), 5 * MathF.Sin(t * 9), Cinnabar, GoldLight);
    }

    static void Drum(Brush b, float t)
    {
        Ring(b, 12 + t * 34, 5 * (1.2f - t), GoldLight.Fade(1.1f - t));
        Ring(b, 6 + t * 22, 4, Cinnabar.Fade(1 - t * .6f));
        b.Dot(0, 0, 17 * (1 + .12f * Pulse(t)), PaperLight, 4, 5);
        b.Dot(0, 0, 6, Cinnabar, 2.6f);
    }

    static void Charm(Brush b, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            float x = -24 + i * 24, y = 22 - t * 34 - i % 2 * 12;
            void Heart() => b.Shape("M0 12 C-20 -2 -12 -18 0 -8 C12 -18 20 -2 0 12 Z", Rose.Mix(Palette.Flame, .4f), 3.4f, 3);
            b.At(x, y, Heart, -10 + i * 10, .9f * Pulse(t * .75f + .2f));
        }
        Petal(b, 30, -20 + t * 20, 9, t * 200, Rose);
        Petal(b, -34, -6 + t * 18, 8, t * 260, Rose);
    }

    static void Curse(Brush b, float t)
    {
        Puff(b, 0, 4, 34 * Pulse(t * .7f + .2f), Plum.Light(.08f), .9f);
        b.Shape("M-16 -6 L-5 0 L-16 5 Z M16 -6 L5 0 L16 5 Z", GoldLight, 2.6f, 0);
        b.Stroke("M-14 15 C-6 10 6 10 14 15", 5, GoldLight);
        for (var i = 0; i < 3; i++)
            b.Stroke($"M{-28 + i * 28} {34 - t * 10} C{-34 + i * 28} 20 {-22 + i * 28} 14 {-28 + i * 28} {4 - t * 10}", 6, Plum);
    }

    static void Rest(Brush b, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            var phase = (t + i * .33f) % 1;
            b.At(-12 + phase * 34, 22 - phase * 54, () =>
            {
                b.Line("M-8 -9 L8 -9 L-8 9 L8 9", 9);
                b.Line("M-8 -9 L8 -9 L-8 9 L8 9", 4, Sky.Light(.4f));
            }, 0, .5f + phase * .7f);
        }
    }

    static void Death(Brush b, float t)
    {
        Puff(b, -14 - t * 12, 20 - t * 16, 22 + t * 8, PaperDark, 1.1f - t);
        Puff(b, 14 + t * 12, 22 - t * 14, 20 + t * 8, PaperDark, 1.1f - t);

        // The soul rises as a cold flame.
        Strokes.Flame(b, 0, 22 - t * 26, 40 - t * 10, 8 * MathF.Sin(t * 7), Sky, White);
    }
}
