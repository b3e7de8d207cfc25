using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>How a weapon is carried.</summary>
enum Grip { Long, Hand, Pair, Bow, Shield, Low, High }

/// <summary>Weapons and tools. The hand is at (0, 0) and the weapon points up.</summary>
static partial class Weapons
{
    delegate void Draw(Brush b, SKColor accent);

    static readonly Dictionary<string, (Grip Grip, Draw? Draw)> All = new()
    {
        ["spear"] = (Grip.Long, Spear),
        ["glaive"] = (Grip.Long, Glaive),
        ["halberd"] = (Grip.Long, Halberd),
        ["snake-spear"] = (Grip.Long, SnakeSpear),
        ["trident"] = (Grip.Long, Trident),
        ["poleaxe"] = (Grip.Long, Poleaxe),
        ["staff"] = (Grip.Long, Staff),
        ["flag"] = (Grip.Long, Flag),
        ["oar"] = (Grip.Long, Oar),
        ["sword"] = (Grip.Hand, Sword),
        ["sabre"] = (Grip.Hand, Sabre),
        ["knife"] = (Grip.Hand, Knife),
        ["cleaver"] = (Grip.Hand, Cleaver),
        ["ring-sabre"] = (Grip.Hand, RingSabre),
        ["broad-sabre"] = (Grip.Hand, BroadSabre),
        ["star-sabre"] = (Grip.Hand, StarSabre),
        ["great-sword"] = (Grip.Hand, GreatSword),
        ["hoe"] = (Grip.Hand, Hoe),
        ["axe"] = (Grip.Hand, Axe),
        ["mace"] = (Grip.Hand, Mace),
        ["rod"] = (Grip.Hand, Rod),
        ["whip"] = (Grip.Hand, Whip),
        ["twin-swords"] = (Grip.Pair, Sword),
        ["twin-halberds"] = (Grip.Pair, ShortHalberd),
        ["hammers"] = (Grip.Pair, Hammer),
        ["twin-axes"] = (Grip.Pair, Axe),
        ["rings"] = (Grip.Pair, Ring),
        ["shield"] = (Grip.Shield, Shield),
        ["bow"] = (Grip.Bow, Bow),
        ["crossbow"] = (Grip.Bow, Crossbow),
        ["fan"] = (Grip.Low, FeatherFan),
        ["folding-fan"] = (Grip.Low, FoldingFan),
        ["book"] = (Grip.Low, Book),
        ["scroll"] = (Grip.Low, Scroll),
        ["flute"] = (Grip.High, Flute),
        ["brush"] = (Grip.Low, Pen),
        ["gourd"] = (Grip.Low, Gourd),
        ["lantern"] = (Grip.High, Lantern),
        ["lute"] = (Grip.High, Lute),
        ["orb"] = (Grip.High, Orb),
        ["whisk"] = (Grip.High, Whisk),
        ["umbrella"] = (Grip.High, Umbrella),
        ["none"] = (Grip.High, null),
    };

    public static Grip GripOf(string name) => All.Named(name).Grip;

    public static void Paint(Brush b, string name, SKColor accent) => All.Named(name).Draw?.Invoke(b, accent);

    static void Shaft(Brush b, float top = -112, float bottom = 78, SKColor? colour = null)
    {
        b.Shape($"M-4 {top} L4 {top} L4 {bottom} L-4 {bottom} Z", colour ?? Wood, 4, 3);
        b.Shape($"M-5 {bottom - 4} L5 {bottom - 4} L0 {bottom + 12} Z", Iron, 3.4f, 2);
    }

    static void Tassel(Brush b, float y, SKColor colour) =>
        b.Shape(
            $"M-12 {y} C-16 {y + 14} -12 {y + 26} -6 {y + 22} C-4 {y + 30} 4 {y + 30} 6 {y + 22} C12 {y + 26} 16 {y + 14} 12 {y} Z",
            colour, 3.6f, 4);

    static void Spear(Brush b, SKColor accent)
    {
        Shaft(b);
        Tassel(b, -112, accent);
        b.Shape("M0 -166 C12 -146 14 -132 8 -112 L-8 -112 C-14 -132 -12 -146 0 -166 Z", Steel, 4, 5);
        b.Line("M0 -156 L0 -118", 2, Iron.Dark(.2f));
    }

    static void Glaive(Brush b, SKColor accent)
    {
        Shaft(b);
        b.Shape("M-8 -100 C-14 -128 -16 -160 -34 -184 C-2 -184 24 -158 22 -124 C22 -112 16 -104 10 -100 Z", Steel, 4.4f, 6);
        b.Stroke("M-22 -176 C0 -166 12 -146 12 -122", 2.6f, Iron.Dark(.15f));
        b.Shape("M20 -136 C30 -138 34 -148 30 -156 C26 -150 22 -148 18 -148 Z", Steel, 3.4f, 2);
        b.Shape("M-12 -102 L14 -102 L12 -90 L-10 -90 Z", Gold, 3.8f, 3);
        Tassel(b, -90, accent);
    }

    static void Crescent(Brush b, float side) =>
        b.Shape(
            $"M{side * 8} -110 L{side * 8} -134 C{side * 22} -134 {side * 26} -146 {side * 24} -158 " +
            $"C{side * 38} -142 {side * 38} -104 {side * 24} -88 " +
            $"C{side * 26} -100 {side * 22} -110 {side * 8} -110 Z", Steel, 4, 4);

    static void Halberd(Brush b, SKColor accent)
    {
        Shaft(b);
        Crescent(b, -1);
        Crescent(b, 1);
        b.Shape("M0 -182 C11 -162 12 -144 7 -122 L-7 -122 C-12 -144 -11 -162 0 -182 Z", Steel, 4, 5);
        b.Shape("M-9 -124 L9 -124 L8 -104 L-8 -104 Z", Gold, 3.8f, 3);
        Tassel(b, -104, accent);
    }

    static void ShortHalberd(Brush b, SKColor accent)
    {
        b.Shape("M-4 -66 L4 -66 L4 34 L-4 34 Z", Wood, 4, 3);
        b.Shape("M-4 -62 L-4 -44 C-18 -44 -22 -52 -22 -64 C-34 -50 -30 -28 -14 -26 L-4 -28 Z", Steel, 4, 4);
        b.Shape("M0 -96 C10 -82 10 -70 6 -60 L-6 -60 C-10 -70 -10 -82 0 -96 Z", Steel, 4, 4);
        Tassel(b, -28, accent);
    }

    static void SnakeSpear(Brush b, SKColor accent)
    {
        Shaft(b, colour: LacquerRed);
        b.Shape(
            "M0 -188 C14 -176 2 -166 12 -156 C20 -146 4 -138 12 -126 C16 -118 12 -110 8 -106 L-8 -106 C-14 -114 -4 -122 -10 -130 " +
            "C-20 -140 -4 -148 -12 -158 C-18 -168 -6 -174 0 -188 Z", Steel, 4.2f, 4);
        Tassel(b, -108, accent);
    }

    static void Trident(Brush b, SKColor accent)
    {
        Shaft(b);
        b.Shape("M-5 -112 L-5 -172 L0 -184 L5 -172 L5 -112 Z", Steel, 4, 3);
        b.Shape(
            "M-4 -112 C-26 -114 -28 -136 -22 -166 L-14 -152 C-16 -136 -12 -126 0 -126 " +
            "C12 -126 16 -136 14 -152 L22 -166 C28 -136 26 -114 4 -112 Z", Steel, 4, 4);
        Tassel(b, -110, accent);
    }

    static void Poleaxe(Brush b, SKColor accent)
    {
        Shaft(b, -150);
        b.Shape("M-4 -144 C-20 -146 -34 -158 -40 -168 C-52 -140 -48 -112 -32 -94 C-26 -106 -16 -114 -4 -114 Z", Steel, 4.4f, 6);
        b.Stroke("M-40 -158 C-46 -138 -42 -118 -32 -102", 2.4f, Iron.Dark(.15f));
        b.Shape("M4 -138 L22 -130 L4 -120 Z", Steel, 3.8f, 3);
        Tassel(b, -112, accent);
    }

    static void Staff(Brush b, SKColor accent)
    {
        Shaft(b, -128, 84, accent.Mix(Wood, .6f));
        b.Shape("M-8 -126 L8 -126 L8 -112 L-8 -112 Z M-7 60 L7 60 L7 74 L-7 74 Z", Gold, 3.6f, 3);
        b.Shape(
            "M0 -172 C20 -164 22 -140 0 -126 C-22 -140 -20 -164 0 -172 Z M0 -160 C-10 -154 -10 -144 0 -138 C10 -144 10 -154 0 -160 Z",
            Gold, 4, 4);
        b.Dot(0, -149, 5, accent, 2.6f, 2);
    }

    static void Flag(Brush b, SKColor accent)
    {
        Shaft(b, -168);
        b.Shape("M4 -164 C24 -172 40 -150 66 -162 L58 -128 L68 -102 C44 -92 24 -112 4 -104 Z", accent, 4.4f, 7);
        b.Stroke("M14 -152 C28 -156 40 -142 54 -148 M14 -114 C28 -118 40 -104 54 -110", 2.6f, GoldLight);
        b.Dot(0, -172, 6, Gold, 3, 3);
    }

    static void Oar(Brush b, SKColor accent)
    {
        Shaft(b, -96);
        b.Shape("M-7 -92 C-18 -120 -16 -150 0 -164 C16 -150 18 -120 7 -92 Z", WoodLight, 4.2f, 5);
        b.Line("M-13 -132 L13 -132", 5, accent);
    }

    static void Hilt(Brush b, SKColor accent, bool tassel = true)
    {
        if (tassel) b.Stroke("M0 14 C10 22 4 32 12 44", 6, accent, .6f, .8f);
        b.Shape("M-4 -10 L4 -10 L4 12 L-4 12 Z", LacquerRed, 3.4f, 2);
        b.Dot(0, 14, 5, Gold, 3, 2);
        b.Shape("M-16 -10 C-10 -18 10 -18 16 -10 C10 -6 -10 -6 -16 -10 Z", Gold, 3.6f, 3);
    }

    static void Sword(Brush b, SKColor accent)
    {
        b.Shape("M-7 -14 L-6.5 -92 L0 -108 L6.5 -92 L7 -14 Z", Steel, 4, 5);
        b.Line("M0 -98 L0 -18", 2, Iron.Dark(.15f));
        Hilt(b, accent);
    }

    static void Sabre(Brush b, SKColor accent)
    {
        b.Shape("M-6 -14 C-8 -48 -14 -76 -30 -100 C-2 -104 16 -76 12 -44 L8 -14 Z", Steel, 4.2f, 5);
        b.Stroke("M-18 -96 C-2 -80 4 -52 2 -20", 2.2f, Iron.Dark(.15f));
        Hilt(b, accent);
    }

    static void Axe(Brush b, SKColor accent)
    {
        b.Shape("M-4 -76 L4 -76 L4 26 L-4 26 Z", Wood, 4, 3);
        b.Shape("M-4 -72 C-18 -72 -28 -82 -32 -90 C-44 -66 -40 -38 -26 -24 C-22 -34 -14 -42 -4 -42 Z", Steel, 4.4f, 6);
        b.Shape("M4 -66 L16 -58 L4 -48 Z", Steel, 3.6f, 2);
        b.Shape("M-6 -78 L6 -78 L6 -70 L-6 -70 Z M-6 16 L6 16 L6 26 L-6 26 Z", accent, 3.2f, 2);
    }

    static void Mace(Brush b, SKColor accent)
    {
        b.Shape("M-4 -50 L4 -50 L4 26 L-4 26 Z", Wood, 4, 3);
        b.Shape("M-12 -50 C-18 -64 -18 -88 0 -100 C18 -88 18 -64 12 -50 Z", Iron, 4.4f, 6);
        foreach (var (x, y) in new[] { (-16f, -62f), (-17f, -78f), (16f, -62f), (17f, -78f), (0f, -66f), (0f, -84f) })
            b.Dot(x, y, 4, Steel, 2.6f, 2);
        b.Dot(0, 28, 5, accent, 3, 2);
    }

    static void Rod(Brush b, SKColor accent)
    {
        b.Shape("M-6 -12 L-5 -104 L0 -112 L5 -104 L6 -12 Z", Slate.Light(.2f), 4, 4);
        b.Line("M-6 -30 L6 -30 M-6 -46 L6 -46 M-6 -62 L6 -62 M-5 -78 L5 -78 M-5 -94 L5 -94", 3, Gold);
        Hilt(b, accent);
    }

    static void Whip(Brush b, SKColor accent)
    {
        b.Line("M0 -8 C-10 -60 -60 -50 -56 -86 C-52 -112 -20 -104 -28 -82", 8.5f);
        b.Line("M0 -8 C-10 -60 -60 -50 -56 -86 C-52 -112 -20 -104 -28 -82", 4.4f, accent);
        Hilt(b, accent, false);
    }

    static void Hammer(Brush b, SKColor accent)
    {
        b.Shape("M-4 -48 L4 -48 L4 24 L-4 24 Z", Wood, 4, 3);
        b.Dot(0, -66, 24, Iron, 4.6f, 8);
        b.Shape("M-24 -70 C-8 -62 8 -62 24 -70 L24 -60 C8 -52 -8 -52 -24 -60 Z", Gold, 3.4f, 3);
        b.Dot(0, -66, 6, accent, 2.6f, 2);
    }

    static void Ring(Brush b, SKColor accent)
    {
        b.Canvas.DrawCircle(0, -22, 25, Paints.Line(14, Ink));
        b.Canvas.DrawCircle(0, -22, 25, Paints.Line(7, Gold));
        void Spike() => b.Shape("M-5 0 L0 -12 L5 0 Z", Steel, 3, 0);
        foreach (var angle in new[] { 200f, 250f, 290f, 340f })
            b.At(MathF.Cos(angle * .01745f) * 32, -22 + MathF.Sin(angle * .01745f) * 32, Spike, angle + 90);
        b.Line("M0 4 L8 26", 4, accent);
    }

    static void Shield(Brush b, SKColor accent)
    {
        b.Shape("M-30 -44 C-12 -52 12 -52 30 -44 C34 -8 26 30 0 50 C-26 30 -34 -8 -30 -44 Z", accent, 4.8f, 9);
        b.Line("M-22 -36 C-8 -42 8 -42 22 -36 C25 -8 18 22 0 38 C-18 22 -25 -8 -22 -36 Z", 2.8f, GoldLight);
        b.Dot(0, -6, 12, Gold, 4, 5);
        b.Dot(-5, -10, 2.4f, Ink);
        b.Dot(5, -10, 2.4f, Ink);
        b.Stroke("M-6 -1 C-2 2 2 2 6 -1", 2.6f, Ink, .6f, .6f);
    }

    static void Bow(Brush b, SKColor accent)
    {
        const string limbs = "M14 -74 C6 -76 4 -66 -4 -54 C-20 -30 -12 -12 -6 0 C-12 12 -20 30 -4 54 C4 66 6 76 14 74";
        b.Line("M14 -74 L14 74", 2);
        b.Line(limbs, 12);
        b.Line(limbs, 6.4f, accent.Mix(Wood, .5f));
        b.Shape("M-13 -12 L-1 -12 L-1 12 L-13 12 Z", LacquerRed, 3, 2);
        b.Line("M-30 0 L52 0", 5.4f);
        b.Line("M-28 0 L50 0", 2.4f, WoodLight);
        b.Shape("M-44 0 L-28 -7 L-28 7 Z", Steel, 3, 2);
        b.Shape("M40 0 L48 -8 L58 -8 L52 0 L58 8 L48 8 Z", White, 2.6f, 0);
    }

    static void Crossbow(Brush b, SKColor accent)
    {
        b.Line("M-30 -44 C-44 -18 -44 18 -30 44", 12);
        b.Line("M-30 -44 C-44 -18 -44 18 -30 44", 6.4f, Iron);
        b.Line("M-30 -44 L6 0 L-30 44", 2);
        b.Shape("M-50 -6 L40 -6 L48 8 L30 8 L26 2 L-50 4 Z", Wood, 4, 4);
        b.Line("M-58 -9 L4 -9", 4, Steel);
        b.Shape("M0 4 L8 4 L10 16 L2 16 Z", accent, 3, 2);
    }
}
