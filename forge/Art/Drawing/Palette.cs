namespace Halvex.Forge.Art.Drawing;

/// <summary>Every colour of the game. Drawings take their colours from here, and mix them; they never invent one.</summary>
static class Palette
{
    public static readonly SKColor
        Ink = Hex(0x1d1714), InkSoft = Hex(0x4a3b32),
        Paper = Hex(0xf0e2c6), PaperLight = Hex(0xf9f1df), PaperDark = Hex(0xd8c39a), PaperEdge = Hex(0xb99c6b),
        Lacquer = Hex(0x2e211a), LacquerDeep = Hex(0x1b120d), LacquerRed = Hex(0x6e211b), Wood = Hex(0x7a4a24), WoodLight = Hex(0xa9713d),
        Gold = Hex(0xd9a83c), GoldLight = Hex(0xf6dc8b), GoldDark = Hex(0x8f6420),
        Cinnabar = Hex(0xb23a2e), Flame = Hex(0xe2604a), Rose = Hex(0xe8927c),
        Jade = Hex(0x3f7d4e), Leaf = Hex(0x8aa24a), Teal = Hex(0x2f5d5a), Celadon = Hex(0x9cc5b0),
        River = Hex(0x2f5d8a), Sky = Hex(0x7fb6cf), Violet = Hex(0x7a5aa0), Plum = Hex(0x5b3a63),
        Steel = Hex(0xd7dde2), Iron = Hex(0x8d97a0), Slate = Hex(0x42506b), Ochre = Hex(0xc08a3e), Earth = Hex(0x8a5a3a),
        Emerald = Hex(0x5cc49a), Saffron = Hex(0xf0d27a), Amber = Hex(0xf0bc42),
        White = Hex(0xfffaf0);

    /// <summary>Faction colours in the order none, Shu, Wei, Wu, Qun, wild.</summary>
    public static readonly SKColor[] Faction = [Hex(0x8a7d6a), Jade, River, Cinnabar, Violet, Earth];

    /// <summary>Quality colours 0 to 5: plain, fine, rare, legend, peerless, divine.</summary>
    public static readonly SKColor[] Quality = [Hex(0xb9ad97), Hex(0x4b90b8), Hex(0x56995a), Hex(0x9a5fb0), Hex(0xdc8a2c), Hex(0x24a79d)];

    /// <summary>The colour that a table calls by its name here, or the colour of a quality by its number.</summary>
    public static SKColor Named(string name) => int.TryParse(name, out var quality)
        ? Quality[quality]
        : typeof(Palette).GetField(name)?.GetValue(null) as SKColor? ?? throw new KeyNotFoundException($"No colour is called \"{name}\".");

    public static SKColor Hex(uint rgb, byte alpha = 255) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, alpha);

    public static SKColor Mix(this SKColor a, SKColor b, float share) => new(
        Blend(a.Red, b.Red, share), Blend(a.Green, b.Green, share), Blend(a.Blue, b.Blue, share), a.Alpha);

    /// <summary>Towards ink, which keeps shadows warm; black would grey them.</summary>
    public static SKColor Dark(this SKColor c, float share) => c.Mix(Hex(0x24141a), share);

    public static SKColor Light(this SKColor c, float share) => c.Mix(White, share);

    public static SKColor Fade(this SKColor c, float opacity) => c.WithAlpha((byte)Math.Clamp(c.Alpha * opacity, 0, 255));

    static byte Blend(byte a, byte b, float share) => (byte)Math.Clamp(a + (b - a) * share, 0, 255);
}
