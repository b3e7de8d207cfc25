using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What stands on a square of a battlefield. Its foot is 53 units from the left and 12 from the bottom.</summary>
static class Obstacles
{
    public static IEnumerable<Sprite> All()
    {
        (string Name, Action<Brush> Draw)[] things =
        [
            .. Plants.All.Select(plant => (plant.Key, plant.Value)),
            ("house_1", b => House(b, Slate)),
            ("house_2", b => House(b, Earth)),
            ("house_3", b => b.At(0, 0, () => Buildings.All["hut"](b, Ochre), scale: 1.12f)),
            ("tent_1", b => Buildings.All["tent"](b, Slate)),
            ("tent_2", b => Buildings.All["tent"](b, Ochre)),
            ("drum", b => Buildings.All["drum"](b, Cinnabar)),
            ("banner", b => Buildings.All["banner"](b, Cinnabar)),
            ("rack", Rack),
            ("sacks", Sacks),
            ("wheat", b => Crop(b, Saffron.Dark(.08f), Ochre)),
            ("greens", b => Crop(b, Leaf, Jade)),
            ("boat", b => Skiff(b, burns: false)),
            ("fire_boat", b => Skiff(b, burns: true)),
            ("fence_across", FenceAcross),
            ("fence_down", FenceDown),
        ];
        return things.Select(thing => new Sprite(thing.Name, 110, 124, c =>
        {
            c.Translate(53, 112);
            thing.Draw(new Brush(c) { Weight = 1.05f });
        })
        { Density = 1.4f, Aliases = [.. TreesCalled(thing.Name)] });
    }

    /// <summary>The numbers under which the lands know a plant, such as "plain_tree_1".</summary>
    static IEnumerable<string> TreesCalled(string plant) =>
        from land in Land.All from tree in land.Trees.Index() where tree.Item == plant select $"{land.Name}_tree_{tree.Index + 1}";

    static void House(Brush b, SKColor roof) => b.At(0, 0, () => Buildings.All["house"](b, roof), scale: 1.08f);

    static void Rack(Brush b)
    {
        b.Canvas.DrawOval(4, 1, 36, 8, Paints.Fill(Ink.Fade(.28f)));
        foreach (var (x, lean) in new[] { (-20f, -4f), (-4f, 1f), (14f, 5f) })
        {
            b.Cord($"M{x} 0 L{x + lean} -66", 3, Wood);
            b.Shape($"M{x + lean - 5} -64 L{x + lean} -86 L{x + lean + 5} -64 Z", Steel, 3.4f, 2);
            b.Line($"M{x + lean - 5} -61 h10", 4, Cinnabar);
        }
        b.Cord("M-32 -26 H28", 4.4f, WoodLight);
        b.Cord("M-28 0 L-28 -32 M24 0 L24 -32", 4.4f, WoodLight);
    }

    static void Sacks(Brush b)
    {
        b.Canvas.DrawOval(4, 1, 40, 9, Paints.Fill(Ink.Fade(.28f)));
        var (plain, dyed) = (PaperDark, Ochre.Light(.3f));
        foreach (var (x, y, cloth) in new[] { (-20f, 0f, plain), (18f, 0f, dyed), (-1f, -22f, plain), (2f, 4f, dyed) })
        {
            b.Shape($"M{x - 18} {y} C{x - 23} {y - 20} {x - 10} {y - 27} {x - 5} {y - 28} L{x - 7} {y - 36} H{x + 8} L{x + 5} {y - 28} " +
                $"C{x + 14} {y - 26} {x + 23} {y - 18} {x + 18} {y} Z", cloth, 4, 6);
            b.Line($"M{x - 6} {y - 28} H{x + 7}", 4, Cinnabar);
        }
    }

    /// <summary>A row of a field, which goes on to both sides.</summary>
    static void Crop(Brush b, SKColor ears, SKColor stalks)
    {
        b.Canvas.DrawRect(-55, -8, 112, 14, Paints.Fill(Earth.Fade(.45f)));
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 8; i++)
            {
                float x = -50 + i * 14 + row * 5 % 9, y = row * 8 - 12, high = 30 - (i * 5 + row * 2) % 8;
                b.Line($"M{x} {y} Q{x + 1} {y - high * .6f} {x + 3} {y - high}", 3.4f, stalks);
                b.Shape($"M{x + 3} {y - high + 12} C{x - 5} {y - high + 4} {x - 1} {y - high - 9} {x + 4} {y - high - 15} " +
                    $"C{x + 11} {y - high - 7} {x + 12} {y - high + 5} {x + 3} {y - high + 12} Z", row == 1 ? ears.Light(.12f) : ears, 1.8f, 3);
            }
    }

    /// <summary>A fisher's boat, or one that has been set on fire.</summary>
    static void Skiff(Brush b, bool burns)
    {
        b.Stroke("M-54 6 C-30 14 30 14 56 4", 6, White.Fade(.6f));
        b.Cord("M-2 -10 V-88", 3, Wood);
        if (burns)
        {
            b.Shape("M-26 -14 C-38 -44 -14 -50 -16 -76 C2 -66 6 -54 8 -44 C14 -50 16 -58 14 -66 C34 -48 34 -28 26 -14 Z", Flame, 3.8f, 5);
            b.Shape("M-10 -14 C-16 -30 -2 -36 -2 -50 C12 -38 14 -26 10 -14 Z", GoldLight, 0, 0);
        }
        else
        {
            b.Shape("M2 -86 C30 -78 38 -52 32 -26 L2 -22 Z", PaperDark, 3.8f, 5);
            b.Line("M3 -68 L29 -64 M3 -52 L34 -48 M3 -37 L34 -35", 2.4f, Wood);
        }
        b.Shape("M-48 -20 C-30 -8 30 -8 48 -22 C44 -2 30 7 14 8 L-16 8 C-34 6 -44 -4 -48 -20 Z", WoodLight, 4, 6);
    }

    static void FenceAcross(Brush b)
    {
        b.Canvas.DrawRect(-53, -2, 107, 8, Paints.Fill(Ink.Fade(.2f)));
        for (var x = -50; x < 54; x += 20) b.Shape($"M{x - 6} 2 V-38 L{x} -50 L{x + 6} -38 V2 Z", WoodLight, 3.8f, 4);
        foreach (var y in new[] { -30, -11 })
        {
            b.Line($"M-60 {y} H60", 9);
            b.Line($"M-60 {y} H60", 4, Wood);
        }
    }

    static void FenceDown(Brush b)
    {
        b.Canvas.DrawRect(2, -96, 12, 100, Paints.Fill(Ink.Fade(.2f)));
        for (var y = -88; y <= 0; y += 22)
        {
            b.Shape($"M-13 {y} V{y - 13} L-7 {y - 23} L-1 {y - 13} V{y} Z", WoodLight.Dark(.1f), 3.8f, 4);
            b.Shape($"M-1 {y + 5} V{y - 8} L5 {y - 18} L11 {y - 8} V{y + 5} Z", WoodLight, 3.8f, 4);
        }
    }
}
