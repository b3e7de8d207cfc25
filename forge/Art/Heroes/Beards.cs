using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

static class Beards
{
    public static readonly Dictionary<string, Layer> All = new()
    {
        ["none"] = (_, _, _) => { },
        ["goatee"] = Goatee,
        ["long"] = Long,
        ["bushy"] = Bushy,
        ["thin"] = Thin,
        ["full"] = Full,
        ["moustache"] = (b, look, _) => Moustache(b, look, 134),
        ["short"] = Short,
        ["fork"] = Fork,
        ["sage"] = Sage,
        ["whiskers"] = Whiskers,
    };

    static SKColor Tone(Look look) => look.Hair;

    static void Strands(Brush b, Look look, string lines) => b.Stroke(lines, 2.4f, look.Hair.Light(.34f));

    /// <summary>Both wings of a moustache, ending at the given height.</summary>
    static void Moustache(Brush b, Look look, float tip) =>
        b.Pair(
            $"M99 126 C108 122 122 125 134 {tip} C136 {tip + 4} 138 {tip + 6} 142 {tip + 5} " +
            $"C134 {tip + 13} 124 {tip + 4} 116 134 C110 131 104 131 99 132 " +
            $"Z", Tone(look), 1.4f, 0);

    static void Goatee(Brush b, Look look, float sway)
    {
        Moustache(b, look, 134);
        b.Shape($"M90 142 C96 147 104 147 110 142 C114 158 107 174 {101 + sway * 3} 188 C93 174 86 158 90 142 Z", Tone(look), 2, 0);
        Strands(b, look, $"M97 148 C97 160 99 168 {100 + sway * 2} 178 M104 148 C105 156 104 162 103 168");
    }

    static void Short(Brush b, Look look, float sway)
    {
        Moustache(b, look, 134);
        b.Shape(
            "M62 118 C70 136 84 140 90 140 C96 146 104 146 110 140 " +
            "C116 140 130 136 138 118 C140 140 124 160 100 162 C76 160 60 140 62 118 Z", Tone(look), 2.6f, 0);
        Strands(b, look, "M76 138 C82 148 88 152 94 154 M124 138 C118 148 112 152 106 154");
    }

    static void Thin(Brush b, Look look, float sway)
    {
        b.Pair($"M100 127 C112 123 128 130 {134 + sway} 164 C126 146 114 134 101 133 Z", Tone(look), 1, 0);
        b.Shape($"M93 144 C97 147 103 147 107 144 C110 168 106 188 {100 + sway * 4} 208 C92 188 90 166 93 144 Z", Tone(look), 1.6f, 0);
        Strands(b, look, $"M98 152 C98 168 99 182 {100 + sway * 3} 194");
    }

    /// <summary>The famous beard that reaches the chest.</summary>
    static void Long(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M64 112 C68 126 80 124 90 126 C96 129 104 129 110 126 C120 124 132 126 136 112 C146 146 136 190 {116 + sway * 5} 216 " +
            $"C{108 + sway * 6} 222 {92 + sway * 6} 222 {86 + sway * 5} 216 C64 190 54 146 64 112 Z", Tone(look), 4, 0);
        b.Shape("M86 135 C95 140 105 140 114 135 C105 131 95 131 86 135 Z", look.Skin.Mix(Cinnabar, .5f), 2, 0);
        Strands(b, look,
            $"M76 140 C74 164 80 190 {88 + sway * 4} 206 M88 146 C86 170 90 192 {95 + sway * 5} 210 " +
            $"M100 148 C100 172 100 194 {100 + sway * 5} 212 " +
            $"M112 146 C114 170 110 192 {106 + sway * 5} 210 M124 140 C126 164 120 190 {112 + sway * 4} 206");
    }

    static void Bushy(Brush b, Look look, float sway)
    {
        const int tips = 13;
        using var beard = Paths.Build(p =>
        {
            p.MoveTo(52, 96);
            for (var i = 0; i <= tips * 2; i++)
            {
                var angle = MathF.PI * (1.02f - 1.04f * i / (tips * 2));
                var reach = i % 2 == 0 ? 52 : 70 + 4 * MathF.Sin(i * 1.7f);
                p.LineTo(100 + MathF.Cos(angle) * reach + sway * (i % 2), 112 + MathF.Sin(angle) * reach * .9f);
            }
            p.LineTo(148, 96);
            p.QuadTo(142, 120, 124, 123);
            p.QuadTo(100, 118, 76, 123);
            p.QuadTo(58, 120, 52, 96);
            p.Close();
        });
        b.Shape(beard, Tone(look), 3.6f, 0);
        Strands(b, look, "M64 126 L56 140 M74 138 L68 154 M88 146 L85 164 M112 146 L115 164 M126 138 L132 154 M136 126 L144 140");
        b.Shape("M84 133 C94 138 106 138 116 133 C114 145 86 145 84 133 Z", LacquerRed, 2.4f, 0);
        b.Shape("M88 135 C96 138 104 138 112 135 L110 138 L90 138 Z", White, 0, 0);
    }

    static void Full(Brush b, Look look, float sway)
    {
        b.Shape(
            "M58 104 C62 126 82 128 92 126 C98 129 102 129 108 126 C118 128 138 126 142 104 " +
            $"C148 140 132 174 {101 + sway * 2} 186 C68 174 52 140 58 104 Z", Tone(look), 3.4f, 0);
        b.Shape("M87 135 C95 139 105 139 113 135 C105 132 95 132 87 135 Z", look.Skin.Mix(Cinnabar, .5f), 2, 0);
        Strands(b, look,
            "M70 132 C74 148 82 160 90 168 M84 144 C88 158 92 166 97 174 " +
            "M130 132 C126 148 118 160 110 168 M116 144 C112 158 108 166 103 174");
    }

    static void Fork(Brush b, Look look, float sway)
    {
        Moustache(b, look, 128);
        b.Shape(
            $"M70 122 C78 140 90 142 100 142 C110 142 122 140 130 122 C134 150 126 176 {120 + sway * 3} 196 C112 184 106 172 100 162 " +
            $"C94 172 88 184 {80 + sway * 3} 196 C74 176 66 150 70 122 Z", Tone(look), 3, 0);
        Strands(b, look, "M84 146 C82 160 82 172 82 182 M116 146 C118 160 118 172 118 182");
    }

    /// <summary>The white flood of an old master.</summary>
    static void Sage(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M66 116 C72 132 84 140 100 140 C116 140 128 132 134 116 C144 148 130 184 {108 + sway * 6} 224 " +
            $"C{100 + sway * 6} 228 {96 + sway * 6} 220 92 212 C70 184 56 148 66 116 Z", Tone(look), 3.4f, 5);
        Moustache(b, look, 146);
        b.Stroke(
            $"M84 148 C82 170 88 192 {98 + sway * 5} 210 M100 150 C100 172 102 194 {103 + sway * 5} 212 " +
            $"M116 148 C118 168 114 186 {108 + sway * 5} 202", 2.4f, look.Hair.Dark(.3f));
    }

    static void Whiskers(Brush b, Look look, float sway)
    {
        b.Pair("M146 92 C154 112 150 136 134 148 C130 140 136 128 134 118 C142 112 144 102 146 92 Z", Tone(look), 2, 0);
        Moustache(b, look, 130);
    }
}
