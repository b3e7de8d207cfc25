using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>One piece of a head; sway (−1 to 1) moves what hangs or waves.</summary>
delegate void Layer(Brush b, Look look, float sway);

/// <summary>Hair and hat of a head: what lies behind the face and what lies before it.</summary>
sealed record Headwear(Layer Front, Layer? Back = null)
{
    static readonly Dictionary<string, Headwear> All = Hats.All.Concat(Helmets.All).Concat(Hairdos.All).ToDictionary();

    public static Headwear Of(string name) => All.Named(name);

    /// <summary>Combed-back hair of a man, down to the temples.</summary>
    public static void Combed(Brush b, Look look)
    {
        b.Shape(
            "M51 96 C42 38 74 24 100 24 C126 24 158 38 149 96 C146 92 145 84 142 78 " +
            "C134 62 118 56 100 55 C82 56 66 62 58 78 C55 84 54 92 51 96 Z", look.Hair, 4.5f, 0);
        Gloss(b, look, "M64 62 C66 46 76 36 88 32 M78 55 C82 44 88 38 96 34 M136 62 C134 46 124 36 112 32 M122 55 C118 44 112 38 104 34");
    }

    public static void Gloss(Brush b, Look look, string strands) => b.Stroke(strands, 2.6f, look.Hair.Light(.3f));

    public static void Gem(Brush b, float x, float y, float size, SKColor colour)
    {
        b.Dot(x, y, size, colour, 2.2f, size * .4f);
        b.Dot(x - size * .3f, y - size * .35f, size * .28f, White);
    }

    /// <summary>A tassel or string of beads hanging from a point.</summary>
    public static void Beads(Brush b, float x, float y, int count, SKColor colour, float sway, float gap = 7)
    {
        for (var i = 0; i < count; i++) b.Dot(x + sway * i * .8f, y + i * gap, gap * .42f, i == count - 1 ? Cinnabar : colour, 1.6f);
    }
}
