using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Icons;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Everything that lies in a cell. Pictures are named after the icons that the world tables name.</summary>
static class ItemBanks
{
    const int Size = 72;

    /// <summary>The thirteen sets of enchantment in the order of their numbers.</summary>
    static readonly string[] Sets =
        ["sun", "falling-star", "magic-hat", "moon", "big-wave", "wind-slap", "pocket-watch", "metal-scales", "thorny-vine", "oak", "stone-pile", "snowflake-1", "crystal-cluster"];

    /// <summary>Pictures that the rules ask for by a name of their own.</summary>
    static readonly (string Name, string Icon)[] Named =
    [
        ("I_SilverCoin", "coins"), ("I_GoldCoin", "two-coins"), ("I_Diamond", "gems"), ("item_60", "star-medal"), ("item_64", "token"),
        ("ui_ad", "hanging-sign"), ("stuff_54", "metal-bar"), ("stuff_55", "ore"),
    ];

    public static Bank Item(Kit kit)
    {
        var sprites = new Dictionary<string, Sprite> { ["unknown"] = Frames.Unknown(kit.Letters) };
        void Add(Sprite sprite) => sprites.TryAdd(sprite.Name, sprite);

        foreach (var sword in FlyingSwords.All()) Add(sword);
        foreach (var (name, icon) in Named) Add(Painted(kit, name, icon, Dyes.Of(icon, 1)));
        for (var set = 1; set <= Sets.Length; set++)
        {
            var icon = Sets[set - 1];
            Add(new($"item_{set}", Size, Size, c => Talisman(kit, c, icon)) { Aliases = [$"stuff_{set}"] });
        }
        for (var rank = 0; rank < 4; rank++) Add(Medal(kit, rank));
        foreach (var (icon, quality) in Goods(kit)) Add(Painted(kit, "item_" + icon, icon, Dyes.Of(icon, quality)));
        foreach (var (icon, part, quality) in Gear(kit)) Add(Painted(kit, "iconset_" + icon, icon, Dyes.Equipment(part, quality)));
        foreach (var row in Table.Read("gear"))
            Add(Painted(kit, "iconset_" + row["number"], row["icon"], Dyes.Equipment(row.Number("part"), row.Number("quality"))));
        foreach (var row in Table.Read("emblems")) Add(new("skillicon_" + row["number"], Size, Size, c => Emblem(kit, c, row["icon"])));
        return new("Item", [.. sprites.Values]);
    }

    /// <summary>Shops and some goods ask for a picture by its bare name.</summary>
    public static Bank Equip(Kit kit) => new("Equip",
    [
        Frames.Unknown(kit.Letters),
        .. Goods(kit).Select(goods => Painted(kit, goods.Icon, goods.Icon, Dyes.Of(goods.Icon, goods.Quality))),
        .. Gear(kit).Where(gear => Goods(kit).All(goods => goods.Icon != gear.Icon)).Select(gear => Painted(kit, gear.Icon, gear.Icon, Dyes.Equipment(gear.Slot, gear.Quality))),
    ]);

    static Sprite Painted(Kit kit, string name, string icon, SKColor[] colours) =>
        new(name, Size, Size, c => IconPainter.Paint(c, kit.Icons.Pieces(icon), colours, Size));

    static IEnumerable<(string Icon, int Quality)> Goods(Kit kit) =>
        Pictured(kit, "item").Select(row => (row["icon"], row.Number("quality")));

    static IEnumerable<(string Icon, int Slot, int Quality)> Gear(Kit kit) =>
        Pictured(kit, "equipinfo").Select(row => (row["icon"], row.Number("part"), row.Number("quality")));

    static IEnumerable<Row> Pictured(Kit kit, string table) =>
        Table.Read(table).Where(row => kit.Icons.Has(row["icon"])).DistinctBy(row => row["icon"]);

    /// <summary>A skill is an emblem on a round ground in its own colour, so that it is never taken for a thing.</summary>
    static void Emblem(Kit kit, SKCanvas canvas, string icon)
    {
        var hue = Dyes.Sign(icon);
        var ground = hue.Mix(LacquerDeep, .42f);
        canvas.DrawCircle(36, 36, 33, Paints.Round(28, 24, 46, ground.Light(.35f), ground, ground.Dark(.5f)));
        canvas.DrawCircle(36, 36, 33, Paints.Line(5, Ink));
        canvas.DrawCircle(36, 36, 33, Paints.Line(2.2f, Gold));
        canvas.Translate(11, 10);
        IconPainter.Paint(canvas, kit.Icons.Pieces(icon), [hue.Light(.62f), GoldLight, White, hue.Light(.25f)], 50);
    }

    /// <summary>An enchantment: the sign of its set on a yellow paper with a red seal.</summary>
    static void Talisman(Kit kit, SKCanvas canvas, string icon)
    {
        var b = new Brush(canvas) { Weight = .8f };
        b.Shape("M14 8 L58 8 L58 64 L14 64 Z", Hex(0xf0d27a), 4, 4);
        b.Shape("M10 4 L62 4 L62 12 L10 12 Z M10 60 L62 60 L62 68 L10 68 Z", Cinnabar, 3.6f, 2);
        b.Line("M19 16 L53 16 M19 56 L53 56", 1.6f, Cinnabar);
        canvas.Translate(17, 17);
        IconPainter.Paint(canvas, kit.Icons.Pieces(icon), Dyes.Of(icon, 1), 38);
    }

    static Sprite Medal(Kit kit, int rank) => new($"rank_{rank}", 56, 56, c =>
    {
        var metal = new[] { Quality[5], Gold, Iron.Light(.3f), Ochre.Dark(.1f) }[rank];
        var b = new Brush(c);
        b.Shape("M14 30 L6 52 L17 47 L22 55 L28 38 Z M42 30 L50 52 L39 47 L34 55 L28 38 Z", Cinnabar, 3, 3);
        b.Dot(28, 22, 20, metal, 3.4f, 5);
        b.Canvas.DrawCircle(28, 22, 14.5f, Paints.Line(1.8f, metal.Light(.6f)));
        kit.Letters.Write(c, rank == 0 ? "冠" : rank.ToString(), 28, 31, 25, White, SKTextAlign.Center, true, Ink);
    });

    /// <summary>The cards of the powder-keg game.</summary>
    public static Bank Cards(Kit kit) => new("Kapai",
    [
        new("card_back", 120, 168, c =>
        {
            Card(c, LacquerRed);
            Interface.Shapes.Cloud(c, 58, 62, .9f, Gold, 3.4f);
            Interface.Shapes.Cloud(c, 62, 112, .9f, Gold, 3.4f);
        }),
        .. Table.Read("card").Select(row => new Sprite(row["icon"], 120, 168, c =>
        {
            Card(c, PaperLight);
            Texture.Wash(c, 60, 66, 44, Dyes.Of(row["icon"], 2)[0], row.Number("id"), .4f);
            c.Save();
            c.Translate(20, 26);
            IconPainter.Paint(c, kit.Icons.Pieces(row["icon"]), Dyes.Of(row["icon"], 2), 80);
            c.Restore();
            kit.Letters.Write(c, row["name"], 60, 140, row["name"].Length > 3 ? 25 : 30, Ink, SKTextAlign.Center, true);
        }) { Aliases = [$"card_{row["id"]}"] }),
    ]);

    static void Card(SKCanvas canvas, SKColor colour)
    {
        using var edge = Interface.Shapes.Plaque(new(3, 3, 117, 164), 10);
        Interface.Shapes.Plate(canvas, edge, Paints.Fill(colour), 4);
        using var line = Interface.Shapes.Plaque(new(9, 9, 111, 158), 9);
        canvas.DrawPath(line, Paints.Line(2, Gold));
    }
}
