using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>Body and dress below the head, drawn from the front; ground at a height of 262, shoulders at 148.</summary>
static class Body
{
    public static bool Armoured(Look look) => look.Dress is "scale" or "plate" or "lamellar";

    public static bool Robed(Look look) => look.Dress is "robe" or "court" or "gown" or "shawl";

    static SKColor Metal(Look look) => look.Dress switch { "plate" => Gold, "lamellar" => Iron, _ => Gold };

    /// <summary>Cloak or ribbons that trail behind.</summary>
    public static void Cloak(Brush b, Look look, float sway)
    {
        if (Armoured(look))
        {
            b.Shape(
                $"M74 148 C66 180 70 222 84 248 C104 258 {140 + sway * 5} 260 {174 + sway * 7} 246 C{176 + sway * 4} 206 162 170 132 146 Z",
                look.Accent, 4.8f, 0);
            b.Stroke(
                $"M128 164 C144 186 {152 + sway * 4} 208 {155 + sway * 6} 244 M116 176 C124 196 {130 + sway * 3} 216 {130 + sway * 5} 248",
                3.2f, look.Accent.Dark(.4f));
        }
        else if (look.Lady)
        {
            const string silk = "M132 158 C170 160 188 190";
            b.Stroke($"{silk} {176 + sway * 6} 214 C{168 + sway * 6} 228 {180 + sway * 8} 238 {192 + sway * 8} 240", 15, Ink, .5f, .4f);
            b.Stroke($"{silk} {176 + sway * 6} 214 C{168 + sway * 6} 228 {180 + sway * 8} 238 {192 + sway * 8} 240",
                9, look.Accent.Light(.35f), .5f, .3f);
        }
    }

    public static void Legs(Brush b, Look look)
    {
        if (Robed(look))
        {
            b.Shape(
                "M74 246 L98 246 L98 264 L60 264 C60 255 70 254 74 246 Z M108 246 L132 246 L132 264 L94 264 C96 255 104 254 108 246 Z",
                LacquerDeep.Light(.06f), 4.4f, 0);
            return;
        }
        var cloth = look.Dress == "bare" ? look.Cloth.Dark(.2f) : Ink.Light(.14f);
        b.Shape("M68 206 L98 206 L94 246 L72 246 Z M104 206 L136 206 L132 246 L108 246 Z", cloth, 4.4f, 4);
        foreach (var x in new[] { 0f, 36f })
        {
            b.Shape(
                $"M{69 + x} 230 L{97 + x} 230 L{97 + x} 264 L{56 + x} 264 C{54 + x} 253 {65 + x} 251 {70 + x} 244 Z",
                Lacquer.Light(.06f), 4.6f, 4);
            b.Line($"M{70 + x} 236 L{96 + x} 236", 3.4f, Metal(look));
        }
    }

    /// <summary>The near leg of someone who sits.</summary>
    public static void BentLeg(Brush b, Look look)
    {
        b.Shape("M72 232 L98 232 L98 272 L56 272 C54 261 66 260 72 252 Z", Lacquer.Light(.06f), 4.8f, 4);
        b.Line("M73 239 L97 239", 3.6f, Metal(look));
        b.Shape(
            "M86 194 L142 192 C150 214 130 232 100 236 L70 236 C64 220 70 202 86 194 Z", look.Cloth.Dark(Robed(look) ? 0 : .1f), 4.8f, 7);
        b.Stroke("M92 208 C104 214 120 212 134 204", 3.4f, look.Cloth.Dark(.5f));
    }

    public static void Torso(Brush b, Look look, float sway)
    {
        if (Armoured(look)) Armour(b, look);
        else if (look.Lady) Gown(b, look, sway);
        else if (look.Dress == "bare") Bare(b, look);
        else Robe(b, look, sway);
    }

    static void Armour(Brush b, Look look)
    {
        var metal = Metal(look);
        b.Shape("M84 186 L116 186 L120 240 C106 246 94 246 80 240 Z", look.Accent, 4.4f, 5);
        b.Line("M86 232 L114 232 M88 200 L112 200", 2.6f, GoldLight);
        const string tasset = "M104 186 L138 184 C146 200 152 216 154 232 C140 240 124 240 112 236 Z";
        b.Pair(tasset, look.Cloth, 4.8f, 6);
        b.PairStroke(
            "M108 200 C122 204 136 202 146 198 M110 214 C126 218 140 216 151 212 M112 227 C128 231 142 229 153 225",
            2.8f, look.Cloth.Dark(.45f));
        const string chest = "M62 148 C74 138 126 138 138 148 C142 160 141 176 137 190 L63 190 C59 176 58 160 62 148 Z";
        b.Shape(chest, look.Cloth, 4.8f, 7);
        b.Inside(chest, () => Scales(b, look.Cloth));
        if (look.Dress != "scale")
        {
            b.Pair("M103 156 C114 150 130 152 134 162 C134 176 122 184 108 180 C104 174 103 164 103 156 Z", metal, 4, 5);
            b.PairStroke("M110 164 C118 160 126 162 128 168", 2.6f, metal.Dark(.45f));
        }
        else b.Dot(100, 164, 12, Steel, 4, 5);
        b.Shape("M60 182 C80 190 120 190 140 182 L141 194 C120 202 80 202 59 194 Z", Lacquer, 4.2f, 0);
        b.Shape("M88 182 C96 179 104 179 112 182 C115 190 112 198 100 200 C88 198 85 190 88 182 Z", Gold, 3.8f, 4);
        b.Dot(100, 190, 4, Cinnabar, 2);
    }

    static void Scales(Brush b, SKColor cloth)
    {
        for (var row = 0; row < 5; row++)
            for (var i = 0; i < 9; i++)
            {
                float x = 60 + i * 11 + row % 2 * 5.5f, y = 146 + row * 10;
                b.Stroke($"M{x - 5} {y} C{x - 4} {y + 8} {x + 4} {y + 8} {x + 5} {y}", 2.6f, cloth.Dark(.48f), .6f, .6f);
            }
    }

    static void Robe(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M62 148 C74 138 126 138 138 148 C144 180 {152 + sway * 2} 216 {158 + sway * 3} 253 " +
            $"C122 261 78 261 {44 + sway} 253 C47 220 56 180 62 148 Z", look.Cloth, 4.8f, 8);
        b.Shape($"M86 192 L114 192 L{121 + sway * 2} 256 C106 259 94 259 {79 + sway} 256 Z", look.Cloth.Light(.62f), 4, 4);
        b.PairStroke("M130 200 C136 216 139 234 139 250", 3, look.Cloth.Dark(.45f));
        Collar(b, look);
        b.Shape("M60 180 C80 187 120 187 140 180 L142 194 C120 201 80 201 58 194 Z", look.Accent, 4.2f, 4);
        b.Shape("M90 184 L110 184 L110 196 L90 196 Z", Celadon, 3.4f, 3);
        b.Line($"M100 196 L{100 + sway * 3} 222", 3, Cinnabar);
        b.Dot(100 + sway * 3, 225, 5, Celadon, 2.8f, 2);
        if (look.Dress != "court") return;
        b.PairStroke("M146 232 C136 234 132 242 138 248 C144 250 148 244 144 240", 2.8f, Gold);
        b.PairStroke("M52 247 C74 253 92 254 100 254", 3, Gold);
    }

    static void Collar(Brush b, Look look)
    {
        b.Shape("M112 140 L122 142 L92 184 L80 184 Z", White, 3.4f, 0);
        b.Shape("M88 140 L78 142 L104 184 L120 184 Z", White, 3.4f, 3);
        b.Shape("M78 142 L69 145 L94 184 L106 184 Z", look.Accent.Dark(.1f), 3.2f, 2);
    }

    static void Gown(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M68 148 C78 140 122 140 132 148 C134 162 130 174 126 182 C142 204 {152 + sway * 2} 226 {160 + sway * 4} 257 " +
            $"C122 264 78 264 {40 + sway * 2} 257 C46 232 58 204 74 182 C70 174 66 162 68 148 Z", look.Cloth, 4.8f, 8);
        b.Shape(
            $"M84 190 L116 190 C122 210 {128 + sway * 2} 230 {131 + sway * 3} 260 " +
            $"C110 263 90 263 {69 + sway * 2} 260 C71 236 78 210 84 190 Z", look.Accent.Light(.55f), 4, 5);
        b.Stroke(
            $"M94 200 C90 216 88 232 {86 + sway * 2} 257 M106 200 C110 216 112 232 {114 + sway * 3} 257",
            2.4f, look.Accent.Mix(InkSoft, .2f));
        b.Shape("M82 142 C90 156 96 162 100 166 C104 162 110 156 118 142 Z", look.Skin, 2.6f, 0);
        b.Pair("M118 140 L128 143 C122 160 112 174 100 184 L100 170 C108 162 114 152 118 140 Z", look.Accent, 3.4f, 3);
        b.Shape("M70 176 C88 183 112 183 130 176 L133 192 C112 199 88 199 67 192 Z", look.Accent, 4.2f, 4);
        b.Shape(
            $"M100 188 C112 200 110 220 {108 + sway * 3} 236 L{98 + sway * 3} 236 C98 220 96 204 92 192 Z",
            look.Accent.Light(.25f), 3.2f, 3);
        b.Dot(100, 186, 6, GoldLight, 3, 2);
    }

    static void Bare(Brush b, Look look)
    {
        b.Shape("M76 186 L124 186 L132 226 L68 226 Z", look.Cloth, 4.6f, 6);
        b.Shape("M64 148 C76 138 124 138 136 148 C140 164 138 178 134 190 L66 190 C62 178 60 164 64 148 Z", look.Skin, 4.8f, 7);
        b.Stroke("M100 152 L100 182 M74 164 C84 172 92 172 98 168 M126 164 C116 172 108 172 102 168", 3, look.Skin.Dark(.45f));
        b.Shape("M64 150 L76 142 L138 182 L134 192 L124 192 Z", look.Accent, 4, 4);
        b.Shape("M62 182 C82 189 118 189 138 182 L139 195 C118 202 82 202 61 195 Z", Lacquer, 4.2f, 0);
        b.Dot(100, 192, 8, Gold, 3.6f, 3);
    }

    /// <summary>An arm that hangs down from the shoulder at (0, 0); the hand is 50 below.</summary>
    public static void Arm(Brush b, Look look, bool near)
    {
        b.Dot(0, 50, 9, look.Skin, 4.2f, 3);
        Sleeve(b, look, near);
    }

    public static void Sleeve(Brush b, Look look, bool near)
    {
        if (Robed(look))
        {
            var sleeve = near ? look.Cloth : look.Cloth.Dark(.2f);
            b.Shape("M-12 -8 C-16 10 -22 28 -24 44 C-10 54 10 54 22 44 C20 26 16 8 12 -8 C6 -14 -6 -14 -12 -8 Z", sleeve, 4.6f, 6);
            b.Shape("M-25 38 C-10 47 10 47 22.5 38 L23 46 C10 56 -10 56 -25 46 Z", look.Accent, 3.6f, 3);
            return;
        }
        var cloth = look.Dress == "bare" ? look.Skin : look.Cloth.Dark(near ? .12f : .3f);
        b.Shape("M-11 -6 C-14 8 -13 24 -10 38 L10 38 C13 24 14 8 11 -6 C6 -12 -6 -12 -11 -6 Z", cloth, 4.6f, 5);
        b.Shape("M-11 26 L11 26 L9 45 L-9 45 Z", near ? Metal(look) : Metal(look).Dark(.2f), 4, 4);
        if (!near || !Armoured(look)) return;
        b.Shape("M-19 -4 C-18 -22 18 -22 20 -4 C22 8 18 18 14 22 C4 16 -6 16 -15 22 C-19 16 -21 6 -19 -4 Z", Metal(look), 4.6f, 6);
        b.Stroke("M-16 6 C-6 0 8 0 17 6 M-13 -8 C-4 -13 6 -13 14 -8", 2.8f, Metal(look).Dark(.45f));
    }
}
