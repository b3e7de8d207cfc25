using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Heroes;

/// <summary>
/// Turns the rows of the hero table into looks. The table names colours and the broad kind of hat, beard and face;
/// looks.tsv beside this file refines single heroes; the rest follows from trade, age and number.
/// </summary>
static class Recipes
{
    public static List<Look> Read(string heroes, string refined)
    {
        var details = new Table(refined).Rows.ToDictionary(row => row.Number("id"));
        return [.. new Table(heroes).Rows.Select(row => Read(row, details.GetValueOrDefault(row.Number("id"))))];
    }

    static Look Read(Table.Row hero, Table.Row details)
    {
        var id = hero.Number("id");
        string Pick(string column, params string[] choices) =>
            details.Table is not null && details[column] != "" ? details[column] : choices[id % choices.Length];

        var lady = hero["face"].StartsWith("lady") || hero.Number("female") == 1;
        var scholar = hero.Number("basicpro") >= 40;
        var hair = Colour(hero["hair"], Hex(0x241f1d));
        var old = hair.Red > 0x80 && Math.Abs(hair.Red - hair.Blue) < 0x28;
        return new Look
        {
            Id = id,
            Group = hero.Number("group"),
            Cloth = Faction[hero.Number("group")],
            Skin = Skin(hero),
            Hair = hair,
            Accent = Colour(hero["accent"], Gold),
            Lady = lady,
            Old = old,
            Paint = hero["face"],
            Hat = Pick("hat", Hats(hero["hat"], lady)),
            Beard = Pick("beard", hero["beard"]),
            Weapon = Pick("weapon", Arms(hero["weapon"])),
            Jaw = lady ? Pick("jaw", "lady", "lady-round", "lady-fine") : Pick("jaw", "oval", "square", "young", "long", "heavy", "gaunt"),
            Eyes = lady ? Pick("eyes", "lady", "lady-soft", "lady-sharp") : Pick("eyes", "calm", "fierce", "narrow", "phoenix"),
            Brows = lady ? Pick("brows", "lady", "lady-sharp") : old ? "white" : Pick("brows", "sword", "thick", "soft"),
            Mouth = lady ? Pick("mouth", "lady", "lady-smile") : Pick("mouth", "firm", "smirk", "frown", "smile"),
            Nose = Pick("nose", "straight", "hooked", "straight", "broad"),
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
    static SKColor Skin(Table.Row hero)
    {
        var skin = Colour(hero["skintone"], Hex(0xf3dcc0));
        return hero["face"] == "mask-black" ? skin.Mix(Hex(0xe0a878), .7f) : skin;
    }

    static string[] Hats(string word, bool lady) => (word, lady) switch
    {
        ("bun", true) => ["bun", "braid", "pins", "loops"],
        ("phoenix", _) => ["phoenix", "flower", "cloud"],
        ("hood", true) => ["veil"],
        ("none", true) => ["fringe"],
        (_, true) => ["tail", "tiara"],
        ("bun", _) => ["topknot"],
        ("none", _) => ["wild", "bald"],
        _ => [word],
    };

    static string Arms(string word) => word == "blades" ? "twin-swords" : word;

    static SKColor Colour(string text, SKColor otherwise) => SKColor.TryParse(text, out var colour) ? colour : otherwise;
}
