using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The customers of the workshop's shop, and its few props.</summary>
static class WorkshopPictures
{
    const int Looks = 64;

    static readonly string[] Hats = ["topknot", "bun", "cap", "scholar", "loops", "turban", "gauze", "flower", "crown", "pins", "tile", "cloud"];
    static readonly SKColor[] Cloths = [Jade, Rose, River, Ochre, Violet, Earth, Cinnabar, Sky];

    public static Bank Shop(Kit kit) => new("ResourcesSpriteshop",
    [
        Frames.Unknown(kit.Letters),
        .. Hats.Index().SelectMany(hat => Customer(hat.Index, Dressed(kit, hat.Item, Cloths[hat.Index % Cloths.Length]))),
        new("table", 104, 64, c => Table(new(c))),
        new("sword", 40, 136, c => Sword(new(c) { Weight = .5f })) { Density = 4 },
        new("sheath", 40, 116, c => Sheath(new(c) { Weight = .5f })) { Density = 4 },
    ]);

    static Look Dressed(Kit kit, string hat, SKColor cloth)
    {
        var lady = Hairdos.All.ContainsKey(hat);
        var faces = kit.Heroes.Where(hero => hero.Lady == lady && hero.Paint is "plain" or "lady").ToList();
        return faces[^(1 + Array.IndexOf(Hats, hat) % faces.Count)] with { Hat = hat, Cloth = cloth, Dress = lady ? "gown" : "robe" };
    }

    /// <summary>Three frames each of walking up, right, left and down. Looks are numbered 10 to 17, 20 to 27 and so on, and share the few people.</summary>
    static IEnumerable<Sprite> Customer(int person, Look look)
    {
        Action<SKCanvas, Look, int>[] ways = [Walker.Up, Right, Walker.Left, Walker.Down];
        var numbers = Enumerable.Range(0, Looks).Where(i => i % Hats.Length == person).Select(i => i % 8 + i / 8 * 10 + 10).ToList();
        for (var frame = 0; frame < 3 * ways.Length; frame++)
        {
            var (walk, step) = (ways[frame / 3], frame % 3 - 1);
            string[] names = [.. numbers.Select(number => $"Npc_{number}_{frame}")];
            yield return Frames.Figure(names[0], c => walk(c, look, step)) with { Aliases = names[1..], Density = 1.5f };
        }
    }

    static void Right(SKCanvas canvas, Look look, int step)
    {
        canvas.Scale(-1, 1, Brush.Axis, 0);
        Walker.Left(canvas, look, step);
    }

    static void Table(Brush b)
    {
        b.Shape("M12 20 h11 V60 h-11 Z M81 20 h11 V60 h-11 Z", Wood, 3, 3);
        b.Shape("M10 4 H94 L101 22 V31 H3 V22 Z", WoodLight, 3.4f, 4);
        b.Shape("M32 4 H72 L75 22 V46 L52 52 L29 46 V22 Z", Cinnabar, 3, 3);
        b.Line("M34 41 L52 46 L70 41", 2, GoldLight);
    }

    /// <summary>Hilt up, to sink into its sheath.</summary>
    static void Sword(Brush b)
    {
        b.Shape("M14 32 H26 V120 L20 134 L14 120 Z", Steel, 3.6f, 3);
        b.Line("M20 36 V120", 1.6f, Iron);
        b.Shape("M16.5 8 h7 V28 h-7 Z", Cinnabar, 3.6f, 2);
        b.Shape("M4 25 Q20 29 36 25 Q34 34 20 34 Q6 34 4 25 Z", Gold, 3.6f, 2);
        b.Dot(20, 7, 5, Gold, 3.6f, 2);
    }

    static void Sheath(Brush b)
    {
        b.Shape("M10 2 H30 V100 Q30 110 20 114 Q10 110 10 100 Z", LacquerRed, 3.6f, 3);
        b.Shape("M8 2 H32 V11 H8 Z M9 44 H31 V50 H9 Z M10 96 H30 Q31 110 20 114 Q9 110 10 96 Z", Gold, 3.2f, 2);
    }
}
