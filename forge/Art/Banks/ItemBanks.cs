using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Curios;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Everything that lies in a cell. Pictures are named after the icons that the world tables name.</summary>
static class ItemBanks
{
    const int Size = 72;

    /// <summary>The thirteen sets of enchantment in the order of their numbers.</summary>
    static readonly string[] Sets =
    [
        "red-sun", "falling-star", "trigrams", "full-moon", "wave", "whirlwind", "sundial",
        "anvil", "thorns", "old-tree", "grey-stone", "ice", "amethyst",
    ];

    /// <summary>Pictures that the rules ask for by a name of their own.</summary>
    static readonly (string Name, string Icon)[] Named =
    [
        ("I_SilverCoin", "silver-cash"), ("I_GoldCoin", "gold-ingot"), ("I_Diamond", "jade-disc"), ("ui_ad", "notice-board"),
        ("item_60", "merit-tablet"), ("item_64", "market-cash"), ("stuff_54", "dark-iron"), ("stuff_55", "ore"),
    ];

    public static Bank Item(Kit kit) => new("Item",
    [
        Frames.Unknown(kit.Letters),
        .. FlyingSwords.All(),
        .. Table.Read("emblems").Select(row => new Sprite(row["name"], Size, Size, c => Emblem(kit, c, row)) { Density = 2.5f }),
        .. Named.Select(named => Painted(named.Name, kit.Curios.Named(named.Icon))),
        .. Pictured(kit, "item").Select(goods => goods with { Name = "item_" + goods.Name }),
        .. Talismans(kit).Select(set => set with { Name = "item_" + set.Name, Aliases = ["stuff_" + set.Name] }),
        .. Models(kit),
        .. Numbered(kit),
        .. Enumerable.Range(0, 4).Select(rank => Medal(kit, rank)),
    ]);

    /// <summary>Shops and some goods ask for a picture by its bare name.</summary>
    public static Bank Equip(Kit kit) => new("Equip",
        [Frames.Unknown(kit.Letters), .. Talismans(kit), .. Pictured(kit, "item").UnionBy(Pictured(kit, "equipinfo"), icon => icon.Name)]);

    static Sprite Painted(string name, Curio curio) => new(name, Size, Size, c => curio.Draw(c, Size));

    /// <summary>Each piece of equipment as it comes from the smith, and after each of its stars.</summary>
    static IEnumerable<Sprite> Models(Kit kit) =>
        from icon in Table.Read("equipinfo").Select(row => row["icon"]).Distinct()
        from grade in Enumerable.Range(1, Finish.Grades)
        select Painted($"iconset_{icon}_{grade}", kit.Curios.Named(icon).At(grade));

    /// <summary>What the game knows by number. A hero's own weapon has one for each of its grades.</summary>
    static IEnumerable<Sprite> Numbered(Kit kit) =>
        from row in Table.Read("gear")
        let grades = row.Number("grades")
        from grade in grades == 0 ? [0] : Enumerable.Range(1, grades)
        select Painted($"iconset_{row.Number("number") + Math.Max(0, grade - 1)}", new Curio(row, kit) { Grade = grade });

    static IEnumerable<Sprite> Talismans(Kit kit) =>
        Sets.Select((icon, i) => new Sprite($"{i + 1}", Size, Size, c => Talisman(kit, c, icon)));

    static IEnumerable<Sprite> Pictured(Kit kit, string table) => Table.Read(table)
        .Select(row => row["icon"]).Distinct().Where(kit.Curios.ContainsKey).Select(icon => Painted(icon, kit.Curios[icon]));

    /// <summary>A skill is an emblem on a round ground in its own colour, so that it is never taken for a thing.</summary>
    static void Emblem(Kit kit, SKCanvas canvas, Row emblem)
    {
        var ground = Palette.Named(emblem["ground"]).Mix(LacquerDeep, .12f);
        canvas.DrawCircle(36, 36, 33, Paints.Round(32, 30, 42, ground.Light(.45f), ground, ground.Dark(.5f)));
        canvas.DrawCircle(36, 36, 33, Paints.Line(5, Ink));
        canvas.DrawCircle(36, 36, 33, Paints.Line(2.2f, Gold));
        canvas.Translate(7, 6);
        new Curio(emblem, kit).Draw(canvas, 58);
    }

    /// <summary>An enchantment: the sign of its set on a yellow paper with a red seal.</summary>
    static void Talisman(Kit kit, SKCanvas canvas, string icon)
    {
        var b = new Brush(canvas) { Weight = .8f };
        b.Shape("M14 8 L58 8 L58 64 L14 64 Z", Hex(0xf0d27a), 4, 4);
        b.Shape("M10 4 L62 4 L62 12 L10 12 Z M10 60 L62 60 L62 68 L10 68 Z", Cinnabar, 3.6f, 2);
        canvas.Translate(15, 15);
        kit.Icon(canvas, icon, 42);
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

    /// <summary>The cards of the powder-keg game. The table writes their names.</summary>
    public static Bank Cards(Kit kit) => new("Kapai",
    [
        Frames.Unknown(kit.Letters),
        new("card_back", 120, 168, c =>
        {
            c.Scale(.6f);
            Interface.Slots.CardBack(c, 280);
        }),
        .. Table.Read("card").Select(row => new Sprite(row["icon"], 120, 168, c =>
        {
            Card(c);
            Texture.Wash(c, 60, 84, 44, kit.Curios.Named(row["icon"]).Colour, row.Number("id"), .4f);
            c.Save();
            c.Translate(20, 44);
            kit.Icon(c, row["icon"], 80);
            c.Restore();
        }) { Aliases = [$"card_{row["id"]}"] }),
    ]);

    static void Card(SKCanvas canvas)
    {
        using var edge = Interface.Shapes.Plaque(new(3, 3, 117, 164), 10);
        Interface.Shapes.Plate(canvas, edge, Paints.Fill(PaperLight), 4);
        using var line = Interface.Shapes.Plaque(new(9, 9, 111, 158), 9);
        canvas.DrawPath(line, Paints.Line(2, Gold));
    }
}
