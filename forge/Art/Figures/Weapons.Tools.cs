using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

// What scholars, healers and musicians carry instead of arms.
static partial class Weapons
{
    static void FeatherFan(Brush b, SKColor accent)
    {
        for (var i = -3; i <= 3; i++)
            b.Turned(i * 19 - 8, 0, -6, () =>
            {
                b.Shape("M0 -8 C-15 -34 -11 -66 0 -76 C11 -66 15 -34 0 -8 Z", White, 3.4f, 4);
                b.Line("M0 -14 L0 -62", 1.6f, InkSoft.Light(.3f));
                b.Shape("M0 -76 C-7 -70 -9 -62 -9 -56 C-3 -60 3 -60 9 -56 C9 -62 7 -70 0 -76 Z", accent.Mix(Ink, .25f), 0, 0);
            });
        b.Shape("M-4 -10 L4 -10 L4 20 L-4 20 Z", Wood, 3.4f, 2);
        b.Dot(0, -10, 6, accent, 3, 2);
    }

    static void FoldingFan(Brush b, SKColor accent)
    {
        b.Shape("M0 2 L-52 -34 C-40 -64 40 -64 52 -34 Z", PaperLight, 4.4f, 5);
        b.Shape("M0 2 L-24 -14 C-14 -26 14 -26 24 -14 Z", accent, 3, 0);
        b.Line("M0 2 L-34 -46 M0 2 L-14 -54 M0 2 L14 -54 M0 2 L34 -46", 1.8f, InkSoft);
        b.Stroke("M-24 -40 C-10 -50 10 -34 28 -42", 3.4f, InkSoft);
        b.Dot(0, 4, 4, Gold, 2.6f);
    }

    static void Book(Brush b, SKColor accent)
    {
        b.Shape(
            "M0 -10 C-12 -20 -28 -20 -38 -14 L-38 -52 C-28 -58 -12 -58 0 -48 C12 -58 28 -58 38 -52 L38 -14 C28 -20 12 -20 0 -10 Z",
            accent, 4.2f, 0);
        b.Shape(
            "M0 -14 C-10 -24 -24 -24 -33 -19 L-33 -52 C-24 -56 -10 -56 0 -48 C10 -56 24 -56 33 -52 L33 -19 C24 -24 10 -24 0 -14 Z",
            PaperLight, 2.6f, 3);
        b.Line(
            "M0 -48 L0 -14 M-26 -46 L-26 -28 M-18 -47 L-18 -28 M-10 -46 L-10 -26 M10 -46 L10 -26 M18 -47 L18 -28 M26 -46 L26 -28",
            2, InkSoft);
    }

    static void Scroll(Brush b, SKColor accent)
    {
        b.Shape("M-14 -58 L20 -52 L14 26 L-18 20 Z", PaperLight, 4, 4);
        b.Line("M-4 -46 L-8 12 M6 -44 L2 14", 2.2f, InkSoft);
        b.Shape("M-22 -66 L30 -56 L28 -46 L-24 -56 Z M-26 16 L26 26 L24 36 L-28 26 Z", accent, 3.8f, 3);
    }

    static void Flute(Brush b, SKColor accent) => b.Turned(-68, 0, 0, () =>
    {
        b.Shape("M-5 -58 L5 -58 L5 40 L-5 40 Z", accent.Mix(Leaf, .5f), 4, 3);
        for (var i = 0; i < 5; i++) b.Dot(0, -36 + i * 13, 2, Ink);
        b.Stroke("M0 38 C10 50 0 58 8 70", 5, Cinnabar, .5f, .8f);
    });

    static void Pen(Brush b, SKColor accent)
    {
        b.Shape("M-5 -46 L5 -46 L4 30 L-4 30 Z", Wood, 3.8f, 3);
        b.Shape("M-8 -46 L8 -46 C14 -64 8 -80 0 -96 C-8 -80 -14 -64 -8 -46 Z", Ink.Light(.12f), 3.6f, 0);
        b.Shape("M-8 -50 L8 -50 L8 -42 L-8 -42 Z", accent, 3.2f, 2);
    }

    static void Gourd(Brush b, SKColor accent)
    {
        b.Line("M0 -66 C16 -60 14 -30 2 -10", 3, Cinnabar);
        b.Dot(0, 4, 21, accent.Mix(Ochre, .4f), 4.4f, 7);
        b.Dot(0, -28, 14, accent.Mix(Ochre, .4f), 4.4f, 5);
        b.Shape("M-10 -14 C-4 -10 4 -10 10 -14 L10 -8 C4 -4 -4 -4 -10 -8 Z", Cinnabar, 3, 2);
        b.Shape("M-4 -40 L4 -40 L3 -52 L-3 -52 Z", Wood, 3.4f, 2);
    }

    static void Lantern(Brush b, SKColor accent)
    {
        b.Line("M0 0 L-34 -34 M-34 -34 L-34 -20", 4.4f);
        b.Canvas.DrawCircle(-34, 6, 34, Paints.Soft(GoldLight.Fade(.45f), 10));
        b.Shape("M-48 -16 C-62 0 -62 18 -48 32 L-20 32 C-6 18 -6 0 -20 -16 Z", accent, 4.2f, 6);
        b.Stroke("M-40 -14 C-46 2 -46 16 -40 30 M-28 -14 C-22 2 -22 16 -28 30", 2.4f, GoldLight);
        b.Shape("M-46 -22 L-22 -22 L-22 -15 L-46 -15 Z M-46 31 L-22 31 L-22 38 L-46 38 Z", Gold, 3.4f, 2);
    }

    static void Lute(Brush b, SKColor accent) => b.Turned(-38, 0, 0, () =>
    {
        b.Shape("M-5 -24 L-5 -92 L5 -92 L5 -24 Z", Wood, 4, 3);
        b.Shape("M0 -32 C22 -26 34 0 28 22 C20 40 -20 40 -28 22 C-34 0 -22 -26 0 -32 Z", accent.Mix(WoodLight, .6f), 4.6f, 7);
        b.Line("M-3 -90 L-4 24 M0 -90 L0 24 M3 -90 L4 24", 1.4f, GoldLight);
        b.Shape("M-14 22 L14 22 L14 28 L-14 28 Z M-12 -96 L12 -96 L10 -84 L-10 -84 Z", LacquerRed, 3.2f, 2);
    });

    static void Orb(Brush b, SKColor accent)
    {
        b.Canvas.DrawCircle(0, -30, 34, Paints.Soft(accent.Light(.3f).Fade(.6f), 10));
        b.Dot(0, -30, 19, accent.Light(.25f), 4, 7);
        b.Dot(-6, -37, 5, White);
        b.Stroke("M-30 -30 C-26 -54 20 -62 32 -38 C20 -48 -14 -46 -30 -30 Z", 4, accent.Light(.6f));
    }

    static void Whisk(Brush b, SKColor accent)
    {
        b.Stroke("M0 -40 C-22 -50 -40 -30 -38 10", 12, Ink, .5f, .5f);
        b.Stroke("M0 -40 C-14 -44 -30 -24 -28 14", 12, Ink, .5f, .5f);
        b.Stroke("M0 -40 C-22 -50 -40 -30 -38 8", 7, White, .5f, .4f);
        b.Stroke("M0 -40 C-14 -44 -30 -24 -28 12", 7, White, .5f, .4f);
        b.Shape("M-4 -44 L4 -44 L4 26 L-4 26 Z", accent.Mix(Wood, .5f), 3.8f, 3);
    }

    static void Umbrella(Brush b, SKColor accent)
    {
        b.Shape("M-3 -96 L3 -96 L3 34 L-3 34 Z", WoodLight, 3.6f, 2);
        b.Shape(
            "M-70 -92 C-56 -126 -20 -140 0 -142 C20 -140 56 -126 70 -92 " +
            "C56 -100 44 -98 35 -92 C24 -100 10 -100 0 -92 C-10 -100 -24 -100 -35 -92 " +
            "C-44 -98 -56 -100 -70 -92 Z", accent, 4.4f, 7);
        b.Stroke("M0 -140 C-20 -126 -32 -112 -35 -94 M0 -140 L0 -94 M0 -140 C20 -126 32 -112 35 -94", 2.4f, accent.Dark(.4f));
        b.Dot(0, -144, 4, Gold, 2.6f);
    }
}
