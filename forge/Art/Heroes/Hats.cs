using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Heroes.Headwear;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Hats of rulers, scholars and common men.</summary>
static class Hats
{
    public static readonly Dictionary<string, Headwear> All = new()
    {
        ["topknot"] = new(Topknot),
        ["lord"] = new(Lord, LongBack),
        ["crown"] = new(Crown),
        ["mian"] = new(Mian),
        ["cap"] = new(Cap, CapTail),
        ["band"] = new(Band, WildBack),
        ["scholar"] = new(Scholar),
        ["gauze"] = new(Gauze, GauzeWings),
        ["turban"] = new(Turban),
        ["bamboo"] = new(Bamboo),
        ["straw"] = new(Straw),
        ["tile"] = new(Tile),
        ["lotus"] = new(Lotus, LongBack),
        ["wild"] = new(Wild, WildBack),
        ["bald"] = new(Bald),
        ["hood"] = new(Hood, HoodBack),
        ["fur"] = new(Fur),
    };

    static void Knot(Brush b, Look look)
    {
        b.Shape("M84 30 C74 12 84 0 100 0 C116 0 126 12 116 30 Z", look.Hair, 4.5f, 0);
        Gloss(b, look, "M90 20 C88 12 92 7 98 5 M110 20 C112 12 108 7 104 6");
    }

    /// <summary>A face ends at the hairline, so a shaven head needs a dome.</summary>
    static void Bald(Brush b, Look look, float sway)
    {
        const string dome = "M52 82 C46 12 154 12 148 82";
        b.Shape(dome + " C134 56 66 56 52 82 Z", look.Skin, 0, 0);
        b.Line(dome, 5.4f);
        b.Stroke("M66 54 C70 44 80 38 92 37", 5, look.Skin.Light(.5f));
        b.Shape("M50 82 C66 62 134 62 150 82 V70 C134 50 66 50 50 70 Z", Cinnabar, 4, 3);
    }

    static void Topknot(Brush b, Look look, float sway)
    {
        Knot(b, look);
        Combed(b, look);
        b.Shape("M84 22 C92 26 108 26 116 22 L117 31 C108 35 92 35 83 31 Z", look.Accent, 3.4f, 3);
        b.Line("M72 20 L128 24", 5);
        b.Line("M73 20 L127 24", 2.2f, GoldLight);
    }

    /// <summary>Long locks at the temples, a jade pin and a gold crown round the knot: the player's own.</summary>
    static void Lord(Brush b, Look look, float sway)
    {
        Topknot(b, look, sway);
        b.Shape("M100 50 C84 52 66 64 60 90 C58 110 60 128 54 144 C44 120 42 84 54 60 Z", look.Hair, 3.6f, 0);
        b.Shape("M100 50 C118 52 136 66 141 92 C143 112 142 132 150 152 C158 122 158 84 146 58 Z", look.Hair, 3.6f, 0);
        b.Stroke("M100 63 V79", 6, Flame);
        b.Line("M68 20 H134", 9);
        b.Line("M68 20 H134", 3.6f, Celadon);
        b.Shape("M84 32 L80 10 L92 16 L100 0 L108 16 L120 10 L116 32 Z", Gold, 3.8f, 3);
    }

    /// <summary>The small gold coronet that holds a lord's topknot.</summary>
    static void Crown(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Cord("M58 24 H142", 3.4f, Celadon);
        b.Dot(144, 24, 5.4f, Cinnabar, 3);
        b.Shape("M76 40 C62 6 80 -10 100 -10 C120 -10 138 6 124 40 Z", Gold, 4.5f, 7);
        b.Line("M84 34 C76 12 80 2 87 -5 M100 20 V-7 M116 34 C124 12 120 2 113 -5", 2.8f, GoldDark);
        b.Shape("M73 33 C88 39 112 39 127 33 L128 44 C112 51 88 51 72 44 Z", LacquerRed, 3.6f, 3);
        b.Shape("M100 14 L113 23 L110 46 H90 L87 23 Z", GoldLight, 3.2f, 3);
        Gem(b, 100, 32, 6, Cinnabar);
    }

    /// <summary>The board with strings of jade beads that an emperor wears.</summary>
    static void Mian(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Shape("M66 52 L66 26 L134 26 L134 52 C112 44 88 44 66 52 Z", LacquerDeep, 4, 0);
        b.Shape("M65 52 C88 43 112 43 135 52 L135 43 C112 34 88 34 65 43 Z", Gold, 3.4f, 3);
        b.Shape("M36 26 L46 8 L154 8 L164 26 Z", LacquerRed, 4.5f, 0);
        b.Shape("M34 25 L166 25 L166 33 L34 33 Z", Gold, 3.8f, 3);
        for (var i = 0; i < 7; i++) Beads(b, 46 + i * 18, 39, 4, i % 2 == 0 ? Celadon : GoldLight, sway, 6.4f);
        b.PairLine("M139 50 L146 126", 2.2f, Cinnabar);
    }

    static void CapTail(Brush b, Look look, float sway) =>
        b.Shape($"M134 60 C156 66 164 {92 + sway * 4} {172 + sway * 6} 122 C158 128 146 124 138 112 Z", look.Cloth.Dark(.2f), 4.5f, 5);

    /// <summary>A general's soft cap with a gold band and a rolled crest.</summary>
    static void Cap(Brush b, Look look, float sway)
    {
        b.Shape("M49 88 C40 32 74 12 102 12 C132 12 160 34 151 88 C142 66 122 58 100 58 C78 58 58 66 49 88 Z", look.Cloth.Dark(.08f), 5, 9);
        b.Stroke("M66 52 C72 36 86 26 100 22 M134 54 C130 38 118 28 106 22", 3, look.Cloth.Dark(.4f));
        b.Shape("M50 82 C62 62 80 54 100 54 C120 54 138 62 150 82 L152 67 C138 48 120 41 100 41 C80 41 62 48 48 67 Z", Gold, 4, 4);
        b.Stroke("M60 64 C72 52 86 48 100 48 C114 48 128 52 140 64", 2.4f, GoldDark);
        b.Shape(
            $"M92 14 C94 -4 114 -14 {134 + sway * 3} -6 C146 0 144 16 130 16 C134 8 126 4 120 8 C114 12 112 18 110 24 Z",
            look.Cloth.Dark(.2f), 4, 4);
        Gem(b, 100, 46, 8, look.Accent);
    }

    static void WildBack(Brush b, Look look, float sway) => b.Shape(
        $"M50 60 C30 80 34 112 {26 + sway * 3} 134 L40 128 L36 152 L52 140 " +
        $"L148 140 L164 152 L160 128 L{174 + sway * 3} 134 C166 112 170 80 150 60 Z", look.Hair, 4.5f, 0);

    static void Band(Brush b, Look look, float sway)
    {
        Knot(b, look);
        Combed(b, look);
        b.Shape("M49 80 C62 60 80 52 100 52 C120 52 138 60 151 80 L152 65 C138 45 120 39 100 39 C80 39 62 45 48 65 Z", look.Accent, 4, 4);
        b.Shape($"M150 66 C162 66 172 74 {182 + sway * 5} 70 C176 82 164 84 152 78 Z", look.Accent, 3.6f, 3);
        b.Shape($"M150 72 C162 80 164 92 {176 + sway * 6} 98 C164 102 152 96 147 82 Z", look.Accent.Dark(.15f), 3.6f, 3);
    }

    static void Wild(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M48 104 C34 60 44 20 76 18 C78 6 96 2 {104 + sway * 2} 8 C124 2 140 12 142 24 " +
            "C164 34 166 72 152 104 C150 90 146 78 140 72 L136 84 L128 64 " +
            $"L118 78 L110 60 L98 76 L90 60 L80 76 L72 64 L64 82 L60 74 C54 82 52 92 48 104 Z", look.Hair, 4.5f, 0);
        Gloss(b, look, "M58 56 C60 40 70 30 82 26 M88 44 C90 30 98 22 108 18 M144 56 C142 42 134 32 122 28");
    }

    /// <summary>A strategist's folded cloth hat.</summary>
    static void Scholar(Brush b, Look look, float sway)
    {
        var cloth = look.Accent.Mix(PaperLight, .62f);
        Combed(b, look);
        b.Shape("M55 60 C48 22 70 -8 100 -10 C130 -8 152 22 145 60 C118 48 82 48 55 60 Z", cloth, 5, 9);
        b.Stroke(
            "M72 52 C66 30 74 8 88 -4 M90 48 C86 28 90 6 97 -6 M110 48 C114 28 110 6 103 -6 M128 52 C134 30 126 8 112 -4",
            3.2f, look.Cloth.Dark(.05f));
        b.Shape("M53 66 C76 50 124 50 147 66 L148 53 C124 38 76 38 52 53 Z", look.Cloth, 4, 4);
        Gem(b, 100, 48, 7, Celadon);
    }

    static void GauzeWings(Brush b, Look look, float sway) => b.Pair(
        $"M140 50 C160 {38 - sway * 2} 186 {38 - sway * 2} 190 48 C186 60 160 62 140 60 Z", LacquerDeep, 4, 0);

    /// <summary>An official's black gauze hat.</summary>
    static void Gauze(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Shape("M66 40 C62 8 78 -4 100 -4 C122 -4 138 8 134 40 Z", Ink.Light(.1f), 4.5f, 0);
        b.Shape("M52 64 C48 30 70 22 100 22 C130 22 152 30 148 64 C124 50 76 50 52 64 Z", Ink.Light(.06f), 4.5f, 0);
        b.Stroke("M64 50 C66 36 78 30 92 28 M78 12 C82 4 90 2 96 2", 3, InkSoft.Light(.25f));
        b.Shape("M52 66 C76 52 124 52 148 66 L148 57 C124 43 76 43 52 57 Z", look.Accent, 3.4f, 3);
        Gem(b, 100, 42, 6, look.Cloth.Light(.2f));
    }

    static void Turban(Brush b, Look look, float sway)
    {
        b.Shape("M46 84 C36 28 72 8 102 8 C134 8 164 30 154 84 C142 64 122 57 100 57 C78 57 58 64 46 84 Z", look.Accent, 5, 9);
        b.Stroke("M50 70 C70 44 106 34 148 46 M56 50 C76 28 108 20 138 30 M60 78 C84 56 118 52 150 66", 3.2f, look.Accent.Dark(.42f));
        b.Shape($"M96 22 C84 6 92 -8 {106 + sway * 2} -8 C118 -8 120 8 110 22 Z", look.Accent, 4.2f, 4);
    }

    static void Bamboo(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Shape("M16 72 C50 44 80 12 100 -14 C120 12 150 44 184 72 C150 88 50 88 16 72 Z", Ochre.Light(.28f), 5, 9);
        b.Stroke(
            "M30 70 C62 46 86 16 98 -4 M62 78 C82 52 94 24 99 0 M100 -6 L100 80 M138 78 C118 52 106 24 101 0 M170 70 C138 46 114 16 102 -4",
            2.4f, Earth);
        b.Stroke("M44 54 C76 66 124 66 156 54 M70 28 C88 36 112 36 130 28", 2.4f, Earth);
        b.PairLine("M140 82 C142 110 130 140 112 154", 2.6f, look.Accent);
    }

    static void Straw(Brush b, Look look, float sway)
    {
        b.Shape("M14 62 C14 30 186 30 186 62 C170 88 30 88 14 62 Z", Saffron, 5, 8);
        b.Stroke("M30 60 C50 78 150 78 170 60", 2.6f, Earth);
        b.Shape("M58 54 C54 -6 146 -6 142 54 C120 66 80 66 58 54 Z", Saffron, 5, 9);
        b.Stroke("M68 28 C88 36 112 36 132 28 M80 16 C94 21 106 21 120 16", 2.6f, Earth);
        b.Shape("M58 54 C80 66 120 66 142 54 V42 C120 53 80 53 58 42 Z", look.Cloth, 3.6f, 3);
    }

    /// <summary>A townsman's hat, ribbed like a tiled roof.</summary>
    static void Tile(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Shape("M40 62 L52 26 L100 -4 L148 26 L160 62 C130 52 70 52 40 62 Z", look.Cloth, 5, 9);
        b.Stroke("M66 24 L60 52 M83 14 L80 50 M100 4 V48 M117 14 L120 50 M134 24 L140 52", 5, look.Cloth.Light(.45f), .6f, .6f);
        b.Shape("M38 68 C70 58 130 58 162 68 L159 54 C130 44 70 44 41 54 Z", PaperDark, 4, 3);
        Gem(b, 100, 53, 7, Celadon);
    }

    static void LongBack(Brush b, Look look, float sway) => b.Shape(
        $"M52 60 C36 100 40 150 {48 + sway * 2} 196 L{152 + sway * 2} 196 C160 150 164 100 148 60 Z", look.Hair, 4.5f, 0);

    /// <summary>The lotus crown of a master of the Way.</summary>
    static void Lotus(Brush b, Look look, float sway)
    {
        Knot(b, look);
        Combed(b, look);
        b.Pair("M100 36 C118 34 134 24 138 6 C126 6 118 10 112 16 C110 6 106 -2 100 -8 Z", look.Accent, 4, 5);
        b.Shape("M100 38 C88 24 88 6 100 -10 C112 6 112 24 100 38 Z", look.Accent.Light(.25f), 4, 5);
        b.Line("M70 30 L130 30", 5);
        b.Line("M71 30 L129 30", 2.2f, GoldLight);
    }

    static void HoodBack(Brush b, Look look, float sway) => b.Shape(
        $"M44 70 C34 120 30 160 {22 + sway * 3} 196 L{178 + sway * 3} 196 C170 160 166 120 156 70 Z", look.Cloth.Dark(.25f), 5, 0);

    static void Hood(Brush b, Look look, float sway)
    {
        b.Shape(
            "M44 118 C30 40 62 4 100 4 C138 4 170 40 156 118 C152 96 148 78 136 66 " +
            "C124 56 112 53 100 53 C88 53 76 56 64 66 C52 78 48 96 44 118 Z", look.Cloth, 5, 9);
        b.Stroke("M60 46 C70 26 84 18 98 16 M142 50 C136 32 124 22 112 18", 3, look.Cloth.Dark(.4f));
        b.Shape(
            "M44 118 C48 96 52 80 64 68 C76 58 88 55 100 55 C112 55 124 58 136 68 C148 80 152 96 156 118 L146 104 C142 88 132 74 122 69 " +
            "C108 63 92 63 78 69 C68 74 58 88 54 104 Z", look.Accent, 3.6f, 3);
    }

    /// <summary>A rider's fur cap from the northern steppe.</summary>
    static void Fur(Brush b, Look look, float sway)
    {
        b.Shape("M56 60 C52 22 74 4 100 -4 C126 4 148 22 144 60 Z", look.Cloth, 5, 8);
        b.Stroke("M100 2 L100 44 M80 14 C72 26 70 38 70 50 M120 14 C128 26 130 38 130 50", 3, look.Accent);
        b.Shape(
            "M40 88 L46 78 L38 70 L48 62 L44 52 L56 50 L58 40 L70 44 L78 36 L86 43 " +
            "L96 36 L104 43 L114 36 L122 44 L132 40 L142 50 L154 52 L152 62 L162 70 " +
            "L154 78 L160 88 L152 118 L146 92 C136 72 118 64 100 64 C82 64 64 72 54 92 L48 118 Z", Earth.Light(.12f), 4.6f, 7);
        Gem(b, 100, 0, 6, Cinnabar);
    }
}
