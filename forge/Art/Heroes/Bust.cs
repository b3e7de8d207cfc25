using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Neck and shoulders under a portrait.</summary>
static class Bust
{
    const string Shoulders = "M8 210 C10 176 40 160 74 152 L126 152 C160 160 190 176 192 210 Z";

    public static readonly Dictionary<string, Action<Brush, Look>> All = new()
    {
        ["robe"] = Robe,
        ["scale"] = Scale,
        ["plate"] = Plate,
        ["lamellar"] = Lamellar,
        ["fur"] = Fur,
        ["court"] = Court,
        ["gown"] = Gown,
        ["shawl"] = Shawl,
        ["bare"] = Bare,
    };

    public static void Draw(Brush b, Look look)
    {
        b.Shape("M82 128 L80 158 C90 172 110 172 120 158 L118 128 Z", look.Skin.Dark(.16f), 4.4f, 0);
        All.Named(look.Dress)(b, look);
    }

    /// <summary>Crossed collars, left over right.</summary>
    static void Collars(Brush b, Look look, SKColor inner)
    {
        b.Shape("M118 150 L128 153 L98 210 L78 210 Z", inner, 4, 0);
        b.Shape("M82 150 L72 153 L104 210 L126 210 Z", inner, 4, 4);
        b.Shape("M72 153 L62 156 L92 210 L104 210 Z", look.Accent, 3.6f, 3);
    }

    static void Robe(Brush b, Look look)
    {
        b.Shape(Shoulders, look.Cloth, 5, 10);
        b.PairStroke("M150 168 C144 180 142 196 144 208", 3.4f, look.Cloth.Dark(.45f));
        Collars(b, look, PaperLight);
    }

    static void Court(Brush b, Look look)
    {
        b.Shape(Shoulders, look.Cloth, 5, 10);
        b.Pair("M134 156 C160 164 184 176 190 200 L160 210 C158 190 150 172 134 156 Z", look.Cloth.Dark(.3f), 4, 4);
        b.PairStroke("M158 176 C168 174 174 182 170 190 C164 194 158 188 162 182", 3.2f, Gold);
        Collars(b, look, White);
        b.PairStroke("M136 164 C132 178 130 192 130 206", 2.6f, Gold);
    }

    static void Mail(Brush b, SKColor colour)
    {
        b.Shape(Shoulders, colour, 5, 8);
        b.Inside(Shoulders, () =>
        {
            for (var row = 0; row < 5; row++)
                for (var i = -1; i < 13; i++)
                {
                    float x = i * 17 + row % 2 * 8.5f, y = 154 + row * 11;
                    b.Canvas.DrawArc(new(x - 8.5f, y - 7, x + 8.5f, y + 9), 8, 164, false, Paints.Line(2.4f, colour.Dark(.5f)));
                    b.Canvas.DrawArc(new(x - 6, y - 7, x + 6, y + 5.5f), 30, 120, false, Paints.Line(1.4f, colour.Light(.35f)));
                }
        });
    }

    static void Scarf(Brush b, Look look)
    {
        b.Shape("M70 150 C84 168 116 168 130 150 L138 160 C120 184 80 184 62 160 Z", look.Accent, 4.2f, 5);
        b.Stroke("M74 162 C88 174 112 174 126 162", 2.4f, look.Accent.Dark(.4f));
    }

    static void Scale(Brush b, Look look)
    {
        Mail(b, look.Cloth);
        Pauldrons(b, Gold);
        Scarf(b, look);
    }

    /// <summary>Shoulder guards in three lames.</summary>
    static void Pauldrons(Brush b, SKColor metal)
    {
        b.Pair("M138 156 C170 152 196 170 202 210 L158 210 C160 188 152 170 138 156 Z", metal, 4.8f, 7);
        b.PairStroke("M150 164 C172 166 186 182 190 202 M156 178 C168 182 176 192 178 206", 3, metal.Dark(.45f));
        foreach (var x in new[] { 40f, 160f }) b.Dot(x, 168, 4, metal.Light(.4f), 2.2f);
    }

    /// <summary>A breastplate with a round mirror, lion heads on the shoulders.</summary>
    static void Plate(Brush b, Look look)
    {
        b.Shape(Shoulders, look.Cloth.Dark(.12f), 5, 8);
        b.Shape("M66 170 C86 182 114 182 134 170 L140 210 L60 210 Z", Gold, 4.4f, 7);
        b.Dot(100, 200, 15, Steel, 4, 6);
        b.Pair("M134 158 C158 146 190 156 196 180 C200 196 192 206 182 210 L158 210 C150 196 152 178 134 158 Z", Gold, 4.8f, 8);
        foreach (var x in new[] { 34f, 166f })
        {
            b.Dot(x - 7, 180, 3.4f, Ink);
            b.Dot(x + 7, 180, 3.4f, Ink);
            b.Shape($"M{x - 8} 190 C{x - 3} 186 {x + 3} 186 {x + 8} 190 C{x + 4} 200 {x - 4} 200 {x - 8} 190 Z", GoldDark, 3, 0);
        }
        b.PairStroke("M150 168 C160 162 174 164 182 172", 3.4f, GoldDark);
        Scarf(b, look);
    }

    static void Lamellar(Brush b, Look look)
    {
        var leather = look.Cloth.Mix(Earth, .35f);
        b.Shape(Shoulders, leather, 5, 8);
        b.Inside(Shoulders, () =>
        {
            for (var row = 0; row < 4; row++)
                for (var i = 0; i < 15; i++)
                {
                    using var leaf = Paths.Rounded(new(i * 14 - 5, 166 + row * 15, i * 14 + 7, 182 + row * 15), 4);
                    b.Shape(leaf, leather.Light(row % 2 * .12f), 2.2f, 2);
                }
        });
        b.Pair("M136 156 C166 154 190 172 196 210 L168 210 C166 188 154 170 136 156 Z", Iron, 4.6f, 7);
        b.PairStroke("M152 166 C170 172 180 188 182 206", 3, Iron.Dark(.4f));
        Scarf(b, look);
    }

    static void Fur(Brush b, Look look)
    {
        b.Shape(Shoulders, look.Cloth, 5, 9);
        Collars(b, look, PaperLight);
        b.Pair(
            "M112 152 L120 144 L128 150 L138 146 L144 154 L156 152 L160 162 L172 162 " +
            "L174 172 L186 176 L186 186 L196 194 L186 204 L176 198 L170 204 " +
            "L160 194 L152 198 L146 186 L136 188 L132 176 L122 176 Z", Earth.Light(.18f), 4.4f, 6);
        b.PairStroke("M130 158 L136 168 M146 162 L150 174 M162 172 L164 184 M176 182 L176 192", 2.8f, Earth.Dark(.35f));
    }

    static void Gown(Brush b, Look look)
    {
        b.Shape("M22 210 C26 178 52 162 80 154 L120 154 C148 162 174 178 178 210 Z", look.Cloth, 4.8f, 9);
        b.Shape(
            "M76 156 C86 178 92 194 100 206 C108 194 114 178 124 156 L118 150 C112 166 106 178 100 186 C94 178 88 166 82 150 Z",
            look.Skin, 3, 0);
        b.Pair("M100 210 L100 198 C112 186 120 170 125 154 L137 158 C132 178 122 196 110 210 Z", look.Accent, 3.8f, 4);
        b.PairStroke("M150 176 C146 188 146 198 148 208", 3, look.Cloth.Dark(.45f));
        b.PairStroke("M158 186 C164 184 168 190 164 195 C160 196 158 192 160 190", 2.6f, look.Accent.Light(.3f));
    }

    static void Shawl(Brush b, Look look)
    {
        Gown(b, look);
        b.Pair("M132 156 C164 160 188 180 192 210 L160 210 C158 190 148 172 132 156 Z", look.Accent.Light(.5f), 4, 6);
        b.PairStroke("M148 166 C166 176 176 192 178 206", 2.4f, look.Accent);
    }

    static void Bare(Brush b, Look look)
    {
        b.Shape(Shoulders, look.Skin, 5, 9);
        b.Stroke("M100 176 L100 208 M64 184 C76 194 90 192 98 186 M136 184 C124 194 110 192 102 186", 3.4f, look.Skin.Dark(.45f));
        b.Shape("M44 164 L62 156 L156 210 L126 210 Z", look.Cloth, 4.4f, 5);
        b.Pair("M160 168 C180 176 190 190 192 210 L172 210 C172 194 168 180 160 168 Z", Earth, 4.4f, 5);
    }
}
