using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Heads, costumes and soldiers.</summary>
static class PeopleBanks
{
    public static Bank Head(Kit kit) => new("Head",
    [
        Frames.Unknown(kit.Letters),
        .. Table.Read("playerinfo").Select(hero => Face("head_" + hero["iconid"], kit.Hero(hero.Number("id")))),
        .. kit.Troops.Select(troop => Face($"playerselect_icon_{troop.Picture}", troop.Look)),
    ]);

    static Sprite Face(string name, Look look) => new(name, 110, 110, c => Portrait.Draw(c, look, 110));

    /// <summary>
    /// Every costume has a portrait and a loop of frames. Costumes are numbered in steps of two: the odd number after
    /// one is its portrait alone. A hero's first costume is also found under the number of the hero.
    /// </summary>
    public static Bank Skin(Kit kit)
    {
        var sprites = new List<Sprite> { Frames.Unknown(kit.Letters) };
        foreach (var row in Table.Read("playerinfo"))
            sprites.AddRange(Costume(row.Number("skin"), kit.Hero(row.Number("id")), hero: row.Number("id")));
        foreach (var (number, look) in Costumes.Heroes(kit))
            sprites.AddRange(Costume(number, look));
        foreach (var (number, look) in Costumes.Celestials)
            sprites.AddRange([Face($"skin_{number}", look), .. Frames.Idle($"skin_{number}", (c, pose) =>
            {
                Costumes.Halo(c, look);
                Figures.Figure.Draw(c, look, pose);
            })]);
        foreach (var (number, look, coat) in Costumes.Riders(kit))
            sprites.AddRange([Alone(number, look), .. Frames.Idle($"skin_{number}", (c, pose) => Mounts.Rider(c, look, coat, pose))]);

        var porter = kit.Troops.First(troop => troop.Horse is null).Look;
        for (var kind = 0; kind < Carriages.Kinds; kind++)
        {
            var k = kind;
            sprites.AddRange(Vehicle(Costumes.FirstCarriage + k * 2, 160, 130, .56f, 46, -38, (c, beat) =>
                Carriages.Draw(c, k, porter, beat)));
        }
        Look[] crew = [.. kit.Troops.Where(troop => troop.Look.Weapon != "flag").Take(6).Select(troop => troop.Look)];
        for (var kind = 0; kind < Boats.Kinds; kind++)
        {
            var k = kind;
            sprites.AddRange(Vehicle(Costumes.FirstBoat + k * 2, 240, 170, .7f, 16, 46, (c, beat) => Boats.Draw(c, k, crew, beat)));
        }
        return new("Skin", sprites);
    }

    static Sprite Alone(int number, Look look) => Face($"skin_{number}", look) with { Aliases = [$"skin_{number + 1}"] };

    static IEnumerable<Sprite> Costume(int number, Look look, int hero = 0)
    {
        string[] Also(string ending) => hero > 0 ? [$"skin_{hero}{ending}"] : [];
        var face = Alone(number, look);
        return
        [
            face with { Aliases = [.. face.Aliases, .. Also("")] },
            .. Frames.Idle($"skin_{number}", (c, pose) => Figures.Figure.Draw(c, look, pose))
                .Select((frame, i) => frame with { Aliases = Also($"_{i + 1}") }),
        ];
    }

    static IEnumerable<Sprite> Vehicle(int number, int wide, int high, float scale, float x, float y, Action<SKCanvas, float> draw)
    {
        Sprite Frame(string name, float beat) => new(name, wide, high, c =>
        {
            c.Scale(scale);
            c.Translate(x, y);
            draw(c, beat);
        });
        return [Frame($"skin_{number}", 0), .. Enumerable.Range(0, 4).Select(i => Frame($"skin_{number}_{i + 1}", i / 4f))];
    }

    /// <summary>Soldiers stand facing left. In the close-up of a blow the game wants them facing right.</summary>
    public static Bank Idle(Kit kit)
    {
        var sprites = new List<Sprite> { Frames.Unknown(kit.Letters) };
        foreach (var troop in kit.Troops)
        {
            var n = troop.Picture;
            sprites.AddRange(Frames.Idle($"idle_{n}", troop.Draw));
            Pose[] blow = [new(.1f, -.5f, 3), new(.2f, -1, 6), new(.3f, .6f, -6), new(.3f, 1, -9)];
            sprites.AddRange(blow.Select((pose, i) => Frames.Blow($"attack_{n}_{i + 1}", c => troop.Draw(c, pose))));
            Pose[] struck = [new(0), new(.5f, -.2f, 13), new(.75f, 0, 5)];
            sprites.AddRange(struck.Select((pose, i) => Frames.Blow($"def_{n}_{i + 1}", c => troop.Draw(c, pose))));
            sprites.Add(new($"weapon_{n}", 120, 48, c => Flying(c, troop.Look)));
        }
        sprites.AddRange(StoryPictures.Small(kit));
        return new("Idle", sprites);
    }

    /// <summary>What flies across the close-up, pointing right.</summary>
    static void Flying(SKCanvas canvas, Look look)
    {
        canvas.Translate(60, 24);
        canvas.Scale(.52f);
        var b = new Brush(canvas);
        b.Stroke("M-110 0 C-60 -16 0 -14 60 0", 22, Sky.Light(.4f).Fade(.7f), .05f, .6f);
        var grip = Weapons.GripOf(look.Weapon);
        if (grip is Grip.Low or Grip.High or Grip.Bow) Effects.Strokes.Star(b, 40, 0, 44, look.Accent.Light(.3f), 10);
        else b.At(grip is Grip.Long ? -70 : 0, 0, () => Weapons.Paint(b, look.Weapon == "shield" ? "sabre" : look.Weapon, look.Accent), 90);
    }
}
