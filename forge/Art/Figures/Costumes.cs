using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>Costumes that belong to no hero: riders of the map, boats, and the two who keep the wheel of trials.</summary>
static class Costumes
{
    public const int FirstBoat = 90223, FirstRider = 98001, FirstCarriage = 98011;

    static readonly Look Thunder = new()
    {
        Id = 91151,
        Skin = Hex(0x6f8fb4),
        Hair = Hex(0xb4402a),
        Cloth = Slate,
        Accent = GoldLight,
        Paint = "mask-blue",
        Hat = "wild",
        Beard = "fork",
        Jaw = "heavy",
        Eyes = "wide",
        Brows = "bushy",
        Mouth = "shout",
        Dress = "bare",
        Weapon = "hammers",
    };

    static readonly Look Lightning = new()
    {
        Id = 91152,
        Skin = Hex(0xf8e4d6),
        Hair = Hex(0x4a3a78),
        Cloth = Violet,
        Accent = Sky,
        Lady = true,
        Paint = "lady-gold",
        Hat = "loops",
        Jaw = "lady-fine",
        Eyes = "lady-sharp",
        Brows = "lady-sharp",
        Mouth = "lady-smile",
        Dress = "shawl",
        Weapon = "rings",
    };

    public static readonly (int Number, Look Look)[] Celestials = [(91151, Thunder), (91152, Lightning)];

    /// <summary>A wreath of drums behind the keepers of the wheel.</summary>
    public static void Halo(SKCanvas canvas, Look look)
    {
        var b = new Brush(canvas);
        canvas.DrawCircle(100, 128, 96, Paints.Line(9, Ink));
        canvas.DrawCircle(100, 128, 96, Paints.Line(4, Gold));
        for (var i = 0; i < 8; i++)
        {
            float x = 100 + 96 * MathF.Cos(i * .785f - .39f), y = 128 + 96 * MathF.Sin(i * .785f - .39f);
            b.Dot(x, y, 18, Cinnabar, 4.4f, 5);
            b.Dot(x, y, 11, PaperLight, 3, 3);
            b.Stroke($"M{x - 3} {y - 6} L{x + 2} {y} L{x - 2} {y + 1} L{x + 3} {y + 7}", 3.4f, look.Accent.Dark(.2f), .8f, .6f);
        }
    }

    /// <summary>Four ranks of riders, and the general whose costume leads every march.</summary>
    public static IEnumerable<(int Number, Look Look, SKColor Coat)> Riders(Kit kit)
    {
        SKColor[] coats = [Earth, Ink.Light(.16f), White, Cinnabar.Dark(.35f)];
        int[] trades = [3, 19, 20, 18];
        for (var i = 0; i < trades.Length; i++)
            if (kit.Troops.FirstOrDefault(troop => troop.Picture == trades[i]) is { } troop)
                yield return (FirstRider + i * 2, troop.Look, coats[i]);
        yield return (90213, kit.Hero(16), White);
    }

    /// <summary>New clothes for heroes, as costumes.tsv describes them.</summary>
    public static IEnumerable<(int Number, Look Look)> Heroes(Kit kit) => Table.Read("costumes").Select(row =>
    {
        var hero = kit.Hero(row.Number("heroid"));
        return (row.Number("id"), hero with
        {
            Hat = row["hat"],
            Beard = row["beard"],
            Dress = row["dress"],
            Weapon = row["weapon"],
            Cloth = SKColor.Parse(row["cloth"]),
            Accent = SKColor.Parse(row["accent"]),
        });
    });
}
