using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>
/// The painted faces of the stage. Colours speak: red is loyal, black upright and rash, white cunning,
/// blue fierce, gold and green not of this world. Drawn inside the outline of the face.
/// </summary>
static class FacePaint
{
    public static void Draw(Brush b, Look look)
    {
        switch (look.Paint)
        {
            case "mask-white": Masked(b, White, Ink, Flame.Fade(.55f)); break;
            case "mask-black": Butterfly(b, Hex(0x2a211e), White, Cinnabar); break;
            case "mask-red": Masked(b, Hex(0xb8341f), Ink, Hex(0x7c1d14)); break;
            case "mask-green": Butterfly(b, Hex(0x2f6b48), GoldLight, Cinnabar); break;
            case "mask-blue": Butterfly(b, Hex(0x2c5f86), White, Cinnabar); break;
            case "mask-purple": Butterfly(b, Hex(0x5d3c72), GoldLight, Flame); break;
            case "mask-gold": Rays(b, Hex(0xd8a530), Cinnabar); break;
            case "lady": Rouge(b); Flower(b, Cinnabar); break;
            case "lady-gold": Rouge(b); Flower(b, Gold); break;
            case "flame": b.Shape("M100 50 C112 62 108 74 100 86 C92 74 88 62 100 50 Z", look.Accent, 2, 0); break;
            case "scar":
                b.Stroke("M126 74 C132 92 134 110 128 126", 3.4f, look.Skin.Mix(Cinnabar, .6f).Dark(.2f));
                b.Line("M123 84 L133 81 M127 112 L137 110 M125 120 L134 120", 1.6f, look.Skin.Mix(Cinnabar, .6f).Dark(.2f));
                break;
            case "tattoo":
                b.Stroke("M122 108 C134 106 142 110 146 118 M120 115 C130 114 138 118 142 126", 4, look.Accent);
                break;
        }
    }

    /// <summary>A whole painted face with drawn eye pits: the schemer and the loyal general.</summary>
    static void Masked(Brush b, SKColor ground, SKColor line, SKColor cheek)
    {
        b.Shape("M46 40 L154 40 L154 124 C140 140 120 132 112 124 C106 118 94 118 88 124 C80 132 60 140 46 124 Z", ground.Fade(.93f), 0, 6);
        b.Pair("M106 101 C112 86 134 82 150 90 C144 110 116 114 106 101 Z", line.Fade(.16f), 0, 0);
        b.Pair("M118 118 C128 110 142 112 146 120 C140 130 124 130 118 118 Z", cheek, 0, 0);
        b.Stroke("M100 54 C97 66 98 78 100 88", 4, line.Fade(.8f));
        b.PairStroke("M106 84 C107 76 106 70 103 64", 2.6f, line.Fade(.7f));
    }

    /// <summary>Wings of colour about the eyes with a light rim, a flame on the brow.</summary>
    static void Butterfly(Brush b, SKColor wing, SKColor rim, SKColor flame)
    {
        b.Pair("M103 96 C108 66 140 62 158 78 L156 112 C134 122 110 116 103 96 Z", rim, 0, 0);
        b.Pair("M105 96 C111 70 140 67 158 82 L156 108 C134 116 113 112 105 96 Z", wing, 0, 0);
        b.Pair("M106 124 C122 116 142 118 154 126 L150 142 C130 142 114 136 106 124 Z", wing.Fade(.88f), 0, 0);
        b.Shape("M100 46 C111 60 109 74 100 88 C91 74 89 60 100 46 Z", rim, 0, 0);
        b.Shape("M100 52 C107 62 106 74 100 83 C94 74 93 62 100 52 Z", flame, 0, 0);
    }

    static void Rays(Brush b, SKColor gold, SKColor cheek)
    {
        b.Shape("M100 44 C114 60 110 78 100 92 C90 78 86 60 100 44 Z", gold, 2, 3);
        b.PairStroke("M108 82 C114 74 118 66 118 56", 5, gold);
        b.Pair("M116 108 C134 102 150 108 152 122 C138 124 122 122 116 108 Z", cheek.Fade(.75f), 0, 0);
        b.PairStroke("M118 116 C130 112 142 114 150 120", 2.2f, gold);
    }

    /// <summary>The rose shadow from brow to cheek that every stage lady wears.</summary>
    static void Rouge(Brush b)
    {
        b.Pair("M106 96 C108 80 130 74 152 78 L152 112 C140 122 118 118 110 108 Z", Rose.Fade(.5f), 0, 0);
        b.Pair("M112 94 C120 82 136 80 152 84 L152 104 C136 108 120 106 112 94 Z", Flame.Fade(.34f), 0, 0);
    }

    static void Flower(Brush b, SKColor colour)
    {
        b.Shape("M100 64 C104 70 104 75 100 80 C96 75 96 70 100 64 Z", colour, 0, 0);
        b.Pair("M102 79 C107 78 109 73 108 69 C104 70 102 74 102 79 Z", colour, 0, 0);
    }
}
