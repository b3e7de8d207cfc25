using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>A soldier of one trade, on foot or on horseback.</summary>
sealed record Troop(int Picture, int Trade, Look Look, SKColor? Horse)
{
    /// <summary>Colours of the trades none, attack, assault, support and defence. They keep clear of the factions' colours.</summary>
    public static readonly SKColor[] Colours = [Iron, Hex(0x9c4636), Hex(0x4a5f86), Hex(0x3d7a70), Hex(0x94713a)];

    /// <summary>troops.tsv dresses the trades, one line each.</summary>
    public static IEnumerable<Troop> All()
    {
        var dresses = Table.Read("troops").ToDictionary(row => row.Number("id"));
        foreach (var trade in Table.Read("zhiye").Where(row => dresses.ContainsKey(row.Number("id"))))
        {
            var dress = dresses[trade.Number("id")];
            yield return new(trade.Number("idleicon"), trade.Number("protype"), Dress(trade, dress), Coat(dress["horse"]));
        }
    }

    static Look Dress(Row trade, Row dress)
    {
        int id = trade.Number("id"), type = trade.Number("protype");
        string Pick(params string[] choices) => choices[id % choices.Length];
        var lady = dress["beard"] == "";
        var master = dress["beard"] == "sage";
        return new Look
        {
            Id = id,
            Cloth = Colours[type],
            Accent = new[] { Gold, Cinnabar, Celadon, Ochre, Sky, Leaf }[id % 6],
            Skin = new[] { Hex(0xf2d2ae), Hex(0xe0b088), Hex(0xcf9a6c), Hex(0xf0c8a0) }[id % 4],
            Hair = master ? Hex(0xe8e4dc) : Hex(0x241f1d),
            Old = master,
            Lady = lady,
            Paint = lady ? "lady" : "plain",
            Hat = dress["hat"],
            Beard = dress["beard"],
            Dress = dress["dress"],
            Weapon = dress["weapon"],
            Jaw = lady ? "lady" : Pick("oval", "square", "young", "heavy", "gaunt"),
            Eyes = lady ? "lady-soft" : Pick("fierce", "calm", "narrow", "phoenix", "wide"),
            Brows = lady ? "lady" : master ? "white" : Pick("sword", "thick", "soft"),
            Mouth = lady ? "lady" : Pick("firm", "frown", "smirk", "shout"),
        };
    }

    static SKColor? Coat(string word) => word switch
    {
        "brown" => Earth,
        "white" => White,
        "black" => Ink.Light(.16f),
        "grey" => Iron,
        _ => null,
    };

    public void Draw(SKCanvas canvas, Pose pose)
    {
        if (Horse is { } coat) Mounts.Rider(canvas, Look, coat, pose);
        else Figure.Draw(canvas, Look, pose);
    }
}
