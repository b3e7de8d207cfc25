using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

// Blades that have a name of their own in the smith's catalogue, and what a peasant brings along.
static partial class Weapons
{
    static void RingHilt(Brush b, SKColor accent)
    {
        b.Dot(0, 23, 10, Gold, 3.6f, 2);
        b.Dot(0, 23, 4, Ink);
        b.Stroke("M6 30 C16 34 8 44 18 54", 6, accent, .6f, .8f);
        b.Shape("M-5 -12 L5 -12 L5 15 L-5 15 Z", LacquerRed, 3.4f, 2);
        b.Line("M-4 -4 L4 0 M-4 4 L4 8", 2, GoldLight);
        b.Shape("M-13 -17 L14 -17 L14 -9 L-13 -9 Z", Gold, 3.6f, 2);
    }

    static void Knife(Brush b, SKColor accent) => b.At(0, -14, () =>
    {
        b.Shape("M-9 -12 C-10 -40 -10 -54 -16 -70 C4 -70 16 -52 12 -12 Z", Iron.Light(.35f), 4.2f, 5);
        b.Shape("M-6 -12 L6 -12 L6 26 L-6 26 Z", Wood, 3.8f, 3);
        b.Line("M-5 -2 L5 2 M-5 7 L5 11 M-5 16 L5 20", 2.4f, accent.Light(.4f));
        b.Shape("M-13 -16 L15 -16 L15 -9 L-13 -9 Z", Iron, 3.4f, 2);
    });

    static void Cleaver(Brush b, SKColor accent)
    {
        b.Shape("M-5 -16 L5 -16 L6 26 C4 30 -4 30 -6 26 Z", Wood, 4, 3);
        b.Shape("M14 -16 L14 -92 C-6 -100 -26 -96 -32 -90 L-28 -24 L-6 -24 L-6 -16 Z", Steel, 4.6f, 7);
        b.Line("M-25 -86 L-21 -30", 2.4f, Iron);
        b.Dot(5, -82, 4.4f, Ink);
        b.Stroke("M4 -70 C-4 -62 2 -54 -6 -46", 3.4f, accent, .6f, .3f);
    }

    /// <summary>Straight in the back, with one edge: the soldier's blade.</summary>
    static void RingSabre(Brush b, SKColor accent)
    {
        b.Shape("M-8 -17 L-8 -94 C-6 -102 0 -108 9 -112 L9 -17 Z", Steel, 4.2f, 5);
        b.Line("M3 -98 L3 -22", 2.2f, Iron.Dark(.15f));
        RingHilt(b, accent);
    }

    /// <summary>Short and heavy, with gold let into its back.</summary>
    static void BroadSabre(Brush b, SKColor accent)
    {
        b.Shape("M-8 -17 C-14 -46 -20 -66 -30 -84 C-16 -98 2 -106 20 -106 C24 -74 20 -44 12 -17 Z", Iron.Light(.3f), 4.6f, 7);
        b.Stroke("M-24 -83 C-14 -64 -8 -44 -4 -22", 3, White, .5f, .3f);
        b.Shape("M12 -96 L12 -82 L4 -82 L4 -96 Z M12 -74 L12 -60 L4 -60 L4 -74 Z M11 -52 L10 -38 L3 -38 L4 -52 Z", GoldLight, 2.4f, 0);
        RingHilt(b, accent);
    }

    /// <summary>Seven stars run up its blade.</summary>
    static void StarSabre(Brush b, SKColor accent)
    {
        b.Shape("M-8 -16 C-10 -48 -16 -78 -34 -104 C-2 -108 20 -78 15 -44 L10 -16 Z", Steel.Light(.3f), 4.4f, 6);
        foreach (var (x, y) in new[] { (1f, -26f), (2.5f, -38f), (2.5f, -50f), (.5f, -62f), (-4f, -73f), (-11f, -83f), (-19f, -93f) })
            b.Dot(x, y, 3.6f, Amber, 2);
        Hilt(b, accent);
        b.Dot(0, -12, 4.4f, Flame, 2.4f);
    }

    /// <summary>A ruler's sword, with a guard like a cloud.</summary>
    static void GreatSword(Brush b, SKColor accent)
    {
        b.Shape("M-9 -16 L-8 -98 L0 -116 L8 -98 L9 -16 Z", Steel.Light(.3f), 4.2f, 6);
        b.Line("M0 -102 L0 -24", 4.4f, Sky);
        b.Stroke("M0 14 C10 22 4 32 12 46", 7, accent, .6f, .8f);
        b.Shape("M-5 -8 L5 -8 L5 14 L-5 14 Z", River, 3.4f, 2);
        b.Dot(0, 16, 6, Gold, 3, 2);
        b.Shape("M0 -24 C8 -18 16 -24 24 -20 C30 -14 24 -4 16 -8 C10 -2 -10 -2 -16 -8 C-24 -4 -30 -14 -24 -20 C-16 -24 -8 -18 0 -24 Z", Gold, 4, 3);
        b.Dot(0, -13, 4.6f, Emerald, 2.4f);
    }

    static void Hoe(Brush b, SKColor accent)
    {
        b.Shape("M-4 -92 L5 -92 L4 36 L-4 36 Z", WoodLight, 4, 3);
        b.Shape("M10 -102 L-20 -102 C-34 -100 -42 -84 -46 -48 L-24 -42 L-14 -46 C-14 -62 -10 -76 10 -78 Z", Iron, 4.6f, 7);
        b.Stroke("M-38 -56 C-34 -78 -28 -92 -14 -95", 3.4f, White.Fade(.7f), .4f, .2f);
        b.Shape("M-7 -99 L9 -99 L9 -80 L-7 -80 Z", accent.Dark(.2f), 3.6f, 2);
    }
}
