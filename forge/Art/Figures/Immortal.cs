using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>
/// The leader as a sword immortal: on a flying sword, pointing the way with two fingers. He faces left and the wind comes from there.
/// </summary>
static class Immortal
{
    public static void Draw(SKCanvas canvas, Look look, Pose pose)
    {
        var b = new Brush(canvas);
        canvas.Translate(0, 3 * pose.Breath);
        Mount(b, pose.Sway);
        Streaming(b, look, pose.Breath, pose.Sway);
        b.At(72, 154, () => FarArm(b, look, pose.Sway));
        Body.Legs(b, look);
        Robe(b, look, pose.Sway);
        Figure.HeadAt(canvas, () => Head.Front(b, look, Figure.Turn));
        NearSleeve(b, look, pose.Breath);
    }

    static void Mount(Brush b, float sway)
    {
        b.Stroke($"M{70 + sway * 8} 296 H{190 + sway * 8} M{130 - sway * 8} 306 H{226 - sway * 8}", 7, White.Fade(.85f));
        b.At(112, 272, () => FlyingSwords.Draw(new Brush(b.Canvas) { Weight = .62f }, 1), 90, 1.85f);
    }

    /// <summary>Hair, its ribbon and the ends of the sash.</summary>
    static void Streaming(Brush b, Look look, float rise, float sway)
    {
        float up = rise * 7, far = sway * 7;
        Ribbon(b, $"M104 32 C140 {6 + up} 160 {52 - up} 190 {34 + far} S216 {22 - far} 228 {30 - up}", 9, Flame);
        b.Shape(
            $"M112 50 C150 50 156 {84 + up} 206 {86 + far} C196 {98 + far} 186 100 176 100 " +
            $"C186 112 198 {116 - up} 214 {116 - far} C190 144 140 148 112 130 Z", look.Hair, 4.5f, 0);
        b.Stroke($"M146 84 C156 104 170 {116 + up * .4f} 190 {122 - far * .5f}", 3, look.Hair.Light(.3f));
        Ribbon(b, $"M128 188 C160 {172 - up} 180 {200 + up} 204 {182 - far} S228 {168 + far} 240 {172 + up}", 12, look.Accent.Light(.3f));
    }

    static void Ribbon(Brush b, string way, float width, SKColor colour)
    {
        b.Stroke(way, width + 7, Ink, .7f, .3f);
        b.Stroke(way, width, colour, .6f, .1f);
    }

    static void Robe(Brush b, Look look, float sway)
    {
        var tip = $"{196 + sway * 6} {232 + sway * 7}";
        var robe =
            $"M66 148 C78 138 122 138 134 148 C138 186 156 216 {tip} " +
            "C180 252 150 258 120 255 C96 259 72 258 54 252 C58 220 62 180 66 148 Z";
        b.Shape(robe, look.Cloth, 0, 0);
        b.Inside(robe, () =>
        {
            b.Line($"M{tip} C180 252 150 258 120 255 C96 259 72 258 54 252", 22, look.Accent);
            b.Stroke("M112 198 C120 218 134 234 152 243 M130 200 C142 218 156 228 172 234", 7, Sky.Light(.35f));
        });
        b.Line(robe, 4.8f);
        b.Shape("M72 194 H98 L102 256 C88 259 76 258 64 255 Z", Sky.Light(.3f), 3.6f, 4);
        b.Shape("M108 140 L118 143 L84 184 H70 Z", look.Accent, 3.4f, 0);
        b.Shape("M62 180 C80 187 118 187 139 180 L143 194 C120 201 80 201 61 194 Z", look.Accent.Dark(.25f), 4.2f, 0);
        b.Line($"M84 196 L{88 + sway * 3} 232", 3.4f, Flame);
        b.Dot(86 + sway * 2, 216, 7, Celadon, 3, 2);
        b.Dot(84, 191, 7, Gold, 3, 2);
    }

    static void FarArm(Brush b, Look look, float sway)
    {
        b.At(-44, -4, () =>
        {
            b.Shape("M-7 0 V-24 C-7 -30 0 -30 0 -24 C0 -32 8 -32 8 -25 V0 Z", look.Skin, 3.6f, 0);
            b.Line("M0.5 -24 V-8", 2);
            b.Dot(0, 0, 10, look.Skin, 4, 3);
        }, -72);
        b.Shape($"M6 -10 C-8 -4 -22 -2 -38 -6 C-48 14 -40 42 {-20 + sway * 3} 56 C-4 44 6 24 10 6 Z", look.Cloth.Mix(Sky, .2f), 4.6f, 0);
        b.Stroke($"M-35 -3 C-43 14 -36 38 {-20 + sway * 3} 51", 8, look.Accent, .8f, .3f);
    }

    static void NearSleeve(Brush b, Look look, float rise)
    {
        var tip = $"{172 + rise * 5} {208 - rise * 4}";
        b.Dot(158, 176, 9, look.Skin, 4, 3);
        b.Shape($"M112 148 C124 140 140 152 156 164 C154 182 160 196 {tip} C140 218 110 196 112 148 Z", look.Cloth, 4.6f, 0);
        b.Stroke($"M151 165 C149 182 154 196 {164 + rise * 5} {207 - rise * 4}", 8, look.Accent, .8f, .4f);
        b.Stroke("M121 164 C123 182 131 194 143 201", 6, Sky.Light(.35f));
    }
}
