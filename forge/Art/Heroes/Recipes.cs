using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>How the heroes look: as their line in looks.tsv says, and where it is silent as fits their trade, age and number.</summary>
static class Recipes
{
    static readonly string[] Noses = ["straight", "hooked", "straight", "broad"];

    public static IEnumerable<Look> Heroes()
    {
        var lines = Table.Read("looks").ToDictionary(line => line.Number("id"));
        return Table.Read("playerinfo").Select(hero => Read(hero, lines.GetValueOrDefault(hero.Number("id"))));
    }

    static Look Read(Row hero, Row? line)
    {
        var id = hero.Number("id");
        string Pick(string column, params string[] choices) => line?[column] is { Length: > 0 } word ? word : choices[id % choices.Length];

        var lady = hero.Number("female") == 1;
        var paint = Pick("paint", lady ? "lady" : "plain");
        var scholar = hero.Number("basicpro") >= 40;
        var hair = SKColor.Parse(Pick("hair", "241f1d"));
        var old = hair.Red > 0x80 && Math.Abs(hair.Red - hair.Blue) < 0x28;
        return new Look
        {
            Id = id,
            Group = hero.Number("group"),
            Cloth = SKColor.Parse(Pick("cloth", Faction[hero.Number("group")].ToString())),
            Skin = Skin(SKColor.Parse(Pick("skin", "f3dcc0")), paint),
            Hair = hair,
            Accent = SKColor.Parse(Pick("accent", "d9a83c")),
            Lady = lady,
            Old = old,
            Paint = paint,
            Hat = lady ? Pick("hat", "bun", "braid", "pins", "loops") : Pick("hat", "topknot", "band", "cap"),
            Beard = Pick("beard", "none", "thin", "short"),
            Weapon = Pick("weapon", scholar ? "fan" : "spear"),
            Jaw = lady ? Pick("jaw", "lady", "lady-round", "lady-fine") : Pick("jaw", "oval", "square", "young", "long", "heavy", "gaunt"),
            Eyes = lady ? Pick("eyes", "lady", "lady-soft", "lady-sharp") : Pick("eyes", "calm", "fierce", "narrow", "phoenix"),
            Brows = lady ? Pick("brows", "lady", "lady-sharp") : old ? "white" : Pick("brows", "sword", "thick", "soft"),
            Mouth = lady ? Pick("mouth", "lady", "lady-smile") : Pick("mouth", "firm", "smirk", "frown", "smile"),
            Nose = Noses[id % Noses.Length],
            Dress = Pick("dress", (lady, scholar) switch
            {
                (true, true) => ["gown", "shawl"],
                (true, false) => ["scale", "lamellar"],
                (false, true) => ["robe", "court"],
                _ => ["scale", "plate", "lamellar"],
            }),
        };
    }

    /// <summary>A face painted black needs lighter skin under the paint, or it turns into one dark spot.</summary>
    static SKColor Skin(SKColor skin, string paint) => paint == "mask-black" ? skin.Mix(Hex(0xe0a878), .7f) : skin;
}
