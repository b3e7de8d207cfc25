using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Small painted scenes: how it all began, boxes on the map, notices in the street.</summary>
static class StoryPictures
{
    static Sprite Scene(Kit kit, string name, Action<Stage> draw) => new(name, Stage.Width, Stage.Height, c =>
    {
        c.ClipRect(new(0, 0, Stage.Width, Stage.Height));
        draw(new Stage(kit, c));
    })
    { Density = 1.5f };

    /// <summary>One picture for each line of the opening tale.</summary>
    public static IEnumerable<Sprite> Intro(Kit kit)
    {
        SKColor street = Hex(0xd6bd83), sky = Hex(0x9dbcc0), meadow = Hex(0xb4b36c);
        Action<Stage>[] tale =
        [
            s =>
            {
                s.Set(sky, street, 3);
                s.Prop("house", 380, 226, 1.7f, 1);
                s.Prop("willow", 60, 240, 1.3f);
                s.Thing("ochre-shoes", 132, 286, 50);
                s.Thing("saffron-shoes", 176, 308, 54);
                s.Thing("shoe-board", 60, 298, 84);
                s.Person(3, 262, holds: "none");
            },
            s =>
            {
                s.Set(sky, meadow, 4);
                s.Prop("house", 110, 222, 1.5f, 1);
                s.Person(4, 178, 168, true, "book");
                foreach (var (x, id) in new[] { (288f, 24), (348, 58), (408, 25) }) s.Person(id, x, 84, false, "none");
            },
            s =>
            {
                s.Set(sky, street, 6);
                s.Prop("house", 90, 222, 1.5f);
                s.Prop("hut", 400, 226, 1.5f);
                s.Person(5, 240, 176, false, "none");
                s.Thing("wine-jar", 120, 300, 60);
                s.Person(2, 380, 100, true, "none", 14);
                s.Person(91, 434, 100, true, "none", 16);
            },
            s =>
            {
                s.Set(sky, street, 7);
                s.Prop("house", 400, 222, 1.5f);
                s.Peach(118, 216, 150, -24);
                s.Person(5, 340, 168, false, "none", -14);
            },
            s =>
            {
                s.Set(sky, meadow, 8);
                s.Prop("plum", 60, 236, 1.4f);
                s.Peach(220, 214, 150, 10);
                s.Person(3, 110, 148, true, "none", -12);
                s.Person(4, 366, 166, false, "none", -12);
            },
            s =>
            {
                s.Set(sky, meadow, 9);
                s.Prop("plum", 430, 240, 1.5f);
                s.Peach(240, 246, 92, 40);
                s.Person(3, 130, 140, true, "none");
                s.Person(5, 240, 156, false, "gourd", 0, 216);
                s.Person(4, 350, 158, false, "none");
            },
            s =>
            {
                s.Set(Hex(0xc4cfc4), meadow, 10);
                s.Prop("plum", 60, 230, 1.6f);
                s.Prop("plum", 424, 232, 1.6f);
                s.Thing("great-incense", 240, 252, 70);
                s.Person(4, 130, 158, true, "none");
                s.Person(3, 240, 146, false, "none", 0, 306);
                s.Person(5, 352, 158, false, "none");
            },
            s =>
            {
                s.Set(Hex(0xd98a5c), Hex(0xa8804e), 11);
                s.Prop("banner", 440, 250, 1.1f, 1);
                s.Rider(5, 380, 168, Ink.Light(.16f), .1f);
                s.Rider(4, 244, 176, Cinnabar.Dark(.3f), .4f);
                s.Rider(3, 104, 164, White, .7f);
            },
        ];
        return tale.Select((draw, i) => Scene(kit, $"intro_{i + 1}", draw));
    }

    /// <summary>What lies at the twelve marked places of the map.</summary>
    public static IEnumerable<Sprite> Finds(Kit kit)
    {
        SKColor day = Hex(0xa9c4c4), dusk = Hex(0xd6a27e), night = Hex(0x566080);
        SKColor meadow = Hex(0xb4b36c), earth = Hex(0xd0b07a), ash = Hex(0x8c7d72);
        (SKColor Sky, SKColor Land, Action<Stage> Draw)[] finds =
        [
            (day, meadow, s =>
            {
                s.Prop("plum", 240, 290, 2.3f);
                s.Thing("sprout", 330, 292, 80);
            }),
            (day, meadow, s =>
            {
                s.Prop("bamboo", 70, 250, 1.5f);
                s.Prop("hut", 250, 276, 2.4f);
                s.Prop("bamboo", 420, 270, 1.6f);
            }),
            (day, earth, s =>
            {
                s.Prop("boulder", 130, 270, 2);
                s.Prop("boulder", 360, 280, 2.3f);
                s.Thing("stele", 246, 296, 90);
            }),
            (dusk, earth, s =>
            {
                s.Prop("house", 110, 230, 1.5f, 2);
                s.Thing("weapon-rack", 280, 292, 150);
            }),
            (dusk, ash, s =>
            {
                s.Prop("camp", 100, 226, 1, 2);
                s.Thing("dig-hole", 250, 300, 170);
                s.Thing("wine-jar", 380, 296, 60);
            }),
            (day, meadow, s =>
            {
                s.Prop("willow", 70, 244, 1.4f);
                s.Thing("stone-bridge", 260, 296, 190);
            }),
            (dusk, earth, s =>
            {
                s.Prop("gate", 110, 226, 1.2f, 3);
                s.Thing("well", 280, 294, 150);
            }),
            (dusk, ash, s =>
            {
                s.Prop("boulder", 170, 288, 2.6f);
                s.Thing("flame", 330, 294, 96);
            }),
            (night, ash, s =>
            {
                foreach (var x in new[] { 70, 170, 290, 410 }) s.Prop("bare", x, 270 + x % 3 * 8, 1.5f);
                s.Thing("flame", 236, 296, 70);
            }),
            (night, earth, s =>
            {
                s.Prop("banner", 110, 276, 1.5f, 4);
                s.Prop("banner", 370, 276, 1.5f, 4);
                s.Thing("great-incense", 240, 290, 130);
            }),
            (dusk, meadow, s =>
            {
                s.Prop("palace", 240, 262, 2, 4);
                s.Prop("plum", 420, 288, 1.4f);
            }),
            (dusk, earth, s =>
            {
                s.Prop("gate", 240, 276, 2.5f, 4);
                s.Thing("rope-coil", 400, 296, 76);
            }),
        ];
        return finds.Select((find, i) => Scene(kit, $"bonus_{i + 1}", s =>
        {
            s.Set(find.Sky, find.Land, i + 20, find.Sky == night);
            find.Draw(s);
        }));
    }

    /// <summary>The street's own notices, one for each row of the table.</summary>
    public static IEnumerable<Sprite> Notices(Kit kit)
    {
        string[] wares = ["saffron-shoes", "buns", "bamboo-slips", "rations", "elixir", "wood-chest"];
        int[] keepers = [3, 5, 4, 138, 73, 31];
        return Table.Read("selfad").Select((row, i) => Scene(kit, row["image"], s =>
        {
            s.Set(Hex(0xd9c49a), Hex(0xc9a873), i + 40);
            s.Prop("house", 380, 232, 1.8f, 1 + i % 4);
            s.Thing(wares[i % wares.Length], 110, 290, 130);
            s.Person(keepers[i % keepers.Length], 250, 170, false, "none");
            var b = new Brush(s.Canvas);
            b.Shape("M60 20 L420 20 L420 74 L60 74 Z", Lacquer, 4.4f, 4);
            b.Line("M68 28 L412 28 L412 66 L68 66 Z", 2, Gold);
            kit.Letters.Write(s.Canvas, row["name"], 240, 62, 40, GoldLight, SKTextAlign.Center, true);
        }));
    }

    /// <summary>Pictures of the idle bank that show no soldier: waiting, saving, choosing a trade, and four last scenes.</summary>
    public static IEnumerable<Sprite> Small(Kit kit)
    {
        for (var i = 0; i < 4; i++)
        {
            var beat = i / 4f;
            yield return Frames.Figure($"loading_idle_{i + 1}", c => Figure.Draw(c, kit.Hero(PeopleBanks.Leader), new Pose(beat, 0, i % 2 == 0 ? -9 : -3)));
            yield return Frames.Figure($"save_{i + 1}", c => Figure.Draw(c, kit.Hero(38), new Pose(beat, i % 2 == 0 ? .2f : -.1f)));
        }
        for (var places = 1; places <= 3; places++)
        {
            var n = places;
            yield return new($"pro_select_{n}", 560, 300, c => Pedestals(c, n)) { Density = 1.5f };
        }
        var last = Intro(kit).ToArray();
        for (var i = 0; i < 4; i++) yield return last[i + 4] with { Name = $"end_{i + 1}" };
    }

    static void Pedestals(SKCanvas canvas, int count)
    {
        var b = new Brush(canvas);
        b.Shape("M14 20 L546 20 L546 280 L14 280 Z", PaperLight, 5, 8);
        b.Shape("M4 10 L556 10 L556 30 L4 30 Z M4 270 L556 270 L556 290 L4 290 Z", Cinnabar, 4.6f, 3);
        Texture.Wash(canvas, 280, 150, 120, Teal, count, .16f);
        for (var i = 0; i < count; i++)
        {
            var x = 280 + (i - (count - 1) / 2f) * 170;
            canvas.DrawOval(x, 238, 70, 17, Paints.Fill(PaperDark));
            canvas.DrawOval(x, 238, 70, 17, Paints.Line(4, Ink));
            canvas.DrawOval(x, 237, 60, 12, Paints.Line(1.8f, Gold));
        }
    }
}
