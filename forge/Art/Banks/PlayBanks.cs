using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using Halvex.Forge.Art.Interface;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;
using Mood = Halvex.Forge.Art.Figures.Cat.Mood;

namespace Halvex.Forge.Art.Banks;

/// <summary>Effects, ground, badges and the cat: what moves on a battle field.</summary>
static class PlayBanks
{
    public static Bank Skill(Kit kit) => new("Skill",
        [Frames.Unknown(kit.Letters), Marks.Star, .. Souls(), .. BattleEffects.All(), .. SkillEffects.All(), .. Runners(kit)]);

    /// <summary>The mark of the highest stars: a star with a flame, whose colour wanders as the pictures follow each other.</summary>
    static IEnumerable<Sprite> Souls()
    {
        SKColor[] hues = [Flame, Ochre, Gold, Leaf, Quality[5], Sky, Violet, Rose];
        return hues.Select((hue, i) => new Sprite($"soul_{i}", 32, 64, c =>
        {
            var b = new Brush(c) { Weight = .8f };
            b.Shape(
                "M5 46 C0 34 6 28 6 20 C9 23 10 25 12 26 C11 18 15 12 19 5 C19 15 24 19 23 27 C25 26 26 24 27 22 C31 32 30 40 27 46 Z",
                hue, 3.4f, 3);
            b.At(0, 30, () => Marks.Star.Draw(c), scale: 1.6f);
        })
        { Density = 3 });
    }

    /// <summary>The messenger who announces a turn: 1 to 4 the enemy's, running right; 5 to 8 the player's, running left.</summary>
    static IEnumerable<Sprite> Runners(Kit kit)
    {
        var rider = kit.Troops.First(troop => troop.Horse is not null).Look with { Weapon = "flag" };
        for (var i = 0; i < 8; i++)
        {
            var own = i >= 4;
            var look = rider with { Accent = own ? River.Light(.15f) : Flame, Cloth = own ? Slate : LacquerRed };
            var beat = i % 4 / 4f;
            yield return new($"run_{i + 1}", Frames.Wide, Frames.High, c =>
            {
                if (!own) c.Scale(-1, 1, Frames.Wide / 2f, 0);
                Frames.Figure("", canvas => Mounts.Rider(canvas, look, own ? White : Ink.Light(.16f), new(beat))).Draw(c);
            });
        }
    }

    /// <summary>The order is the number by which maps name a square; the open fields follow the squares.</summary>
    public static Bank Floor() => new("Floor",
    [
        .. Tiles.All(),
        .. Enumerable.Range(0, Fields.Count).Select(Field),
        .. Plants.All.Select(plant => new Sprite("plant_" + plant.Key, 110, 124, c =>
        {
            c.Translate(53, 112);
            plant.Value(new Brush(c));
        })),
        .. Air.All(),
    ]);

    static Sprite Field(int kind) =>
        new($"floor_{10 + kind}", Fields.Size, Fields.Size, c => Fields.Draw(c, kind)) { Tiles = true, Density = 1.5f };

    /// <summary>The cat's frames: 1 to 4 calm, 5 to 8 bored, 9 to 11 hurt, 12 to 15 striking, 16 to 18 falling asleep.</summary>
    public static Bank Pet(Kit kit)
    {
        (Mood Mood, float Beat, float Paw, float Lean, float Sunk)[] frames =
        [
            (Mood.Calm, 0, 0, 0, 0), (Mood.Calm, .25f, 0, 0, 0), (Mood.Calm, .5f, 0, 0, 0), (Mood.Calm, .75f, 0, 0, 0),
            (Mood.Calm, 0, 0, 0, 0), (Mood.Bored, .25f, 0, 0, 0), (Mood.Bored, .5f, .35f, 0, 0), (Mood.Calm, .75f, 0, 0, 0),
            (Mood.Hurt, 0, 0, 8, 0), (Mood.Hurt, 0, 0, 14, 0), (Mood.Hurt, 0, 0, 5, 0),
            (Mood.Angry, 0, .5f, 8, 0), (Mood.Angry, 0, 1, 10, 0), (Mood.Angry, 0, .8f, -8, 0), (Mood.Angry, 0, .3f, -4, 0),
            (Mood.Hurt, 0, 0, 0, .35f), (Mood.Asleep, 0, 0, 0, .75f), (Mood.Asleep, 0, 0, 0, 1),
        ];
        var cat = frames.Select((frame, i) => new Sprite($"cat_{i + 1}", 176, 150, c =>
        {
            c.Scale(.68f);
            c.Translate(12, 18);
            Cat.Draw(c, frame.Mood, frame.Beat, frame.Paw, frame.Lean, frame.Sunk);
        }));
        return new("Pet", [Frames.Unknown(kit.Letters), .. cat]);
    }

    public static Bank Player(Kit kit)
    {
        string[] trades = ["兵", "攻", "突", "辅", "防"];
        return new("Player",
        [
            Frames.Unknown(kit.Letters),
            .. trades.Select((letter, trade) => new Sprite($"Picon_{trade}", 44, 44, c => Badge(kit, c, letter, Troop.Colours[trade]))),
            new("common_icon_energy", 36, 36, c => Strokes.Flame(new Brush(c) { Weight = .8f }, 17, 29, 25, 3, Sky, White)),
            .. Enumerable.Range(0, 4).Select(i => Floating(kit, i + 1, i / 4f)),
            .. kit.Troops.Select(troop => new Sprite($"player_{troop.Picture}", 40, 40, c => Token(c, troop, River))),
            .. kit.Troops.Select(troop => new Sprite($"enemy_{troop.Picture}", 40, 40, c => Token(c, troop, Flame))),
        ])
        { Apart = ["jianxian_"] };
    }

    static Sprite Floating(Kit kit, int frame, float beat) => new($"jianxian_{frame}", 150, 170, c =>
    {
        c.Scale(.5f);
        c.Translate(46, 24);
        Immortal.Draw(c, kit.Hero(PeopleBanks.Leader), new Pose(beat));
    })
    { Density = 4, Aliases = [$"jianxian1_{frame}"] };

    static void Badge(Kit kit, SKCanvas canvas, string letter, SKColor colour)
    {
        using var plate = Paths.Svg("M22 2 L40 11 L40 30 L22 42 L4 30 L4 11 Z");
        canvas.DrawPath(plate, Paints.Down(2, 42, colour.Light(.25f), colour, colour.Dark(.3f)));
        canvas.DrawPath(plate, Paints.Line(3.4f, Ink));
        using var line = Paths.Svg("M22 6 L36.5 13 L36.5 28 L22 38 L7.5 28 L7.5 13 Z");
        canvas.DrawPath(line, Paints.Line(1.2f, GoldLight));
        kit.Letters.Write(canvas, letter, 22, 29, 24, PaperLight, SKTextAlign.Center, true, Ink);
    }

    /// <summary>A playing piece of the map editor.</summary>
    static void Token(SKCanvas canvas, Troop troop, SKColor side)
    {
        canvas.DrawCircle(20, 20, 17, Paints.Fill(Paper));
        canvas.Save();
        using var disc = Paths.Circle(20, 20, 16);
        canvas.ClipPath(disc, antialias: true);
        canvas.Translate(2, 4);
        canvas.Scale(.18f);
        var b = new Brush(canvas);
        Heroes.Head.Back(b, troop.Look, -.36f);
        Bust.Draw(b, troop.Look);
        Heroes.Head.Front(b, troop.Look, -.36f);
        canvas.Restore();
        canvas.DrawCircle(20, 20, 17, Paints.Line(5, Ink));
        canvas.DrawCircle(20, 20, 17, Paints.Line(2.6f, side));
    }
}
