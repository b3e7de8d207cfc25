using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Heads, costumes and soldiers.</summary>
static class PeopleBanks
{
    /// <summary>The hero who is the player.</summary>
    public const int Leader = 149;

    public static Bank Head(Kit kit) => new("Head",
    [
        Frames.Unknown(kit.Letters),
        .. Table.Read("playerinfo").Select(hero => Face("head_" + hero["iconid"], kit.Hero(hero.Number("id")))),
        .. kit.Troops.Select(troop => Face($"playerselect_icon_{troop.Picture}", troop.Look)),
    ]);

    static Sprite Face(string name, Look look) => new(name, 110, 110, c => Portrait.Draw(c, look, 110));

    /// <summary>
    /// Every costume has a loop of frames and a portrait. Any hero may turn up in one battle, so their frames lie
    /// together before all else, and are no denser than the field needs.
    /// </summary>
    public static Bank Skin(Kit kit)
    {
        (int Number, Look Look)[] heroes = [.. Table.Read("playerinfo").Select(row => (row.Number("skin"), kit.Hero(row.Number("id"))))];
        (int Number, Look Look)[] costumes = [.. Costumes.Heroes(kit)];
        (int Number, Look Look, SKColor Coat)[] riders = [.. Costumes.Riders(kit)];
        return new("Skin",
        [
            Frames.Unknown(kit.Letters),
            .. heroes.SelectMany(hero => Standing(hero.Number, hero.Look, hero.Look.Id == Leader ? 3 : 1.5f)),
            .. costumes.SelectMany(costume => Standing(costume.Number, costume.Look, 2)),
            .. riders.SelectMany(rider => Frames.Idle($"skin_{rider.Number}", (c, pose) => Mounts.Rider(c, rider.Look, rider.Coat, pose))),
            .. heroes.Concat(costumes).Select(costume => Likeness(costume.Number, costume.Look)),
            .. riders.Select(rider => Likeness(rider.Number, rider.Look)),
            .. Costumes.Celestials.SelectMany(keeper => Celestial(keeper.Number, keeper.Look)),
            .. Vehicles(kit),
        ]);
    }

    /// <summary>The same figures three times as large, for the stage of a story. Only the leader and those whom a story reveals breathe.</summary>
    public static Bank Actor(Kit kit)
    {
        var revealed = Table.Read("juqing").Where(line => line.Number("talker") < 0).Select(line => line.Number("info")).Append(Leader).ToHashSet();
        var heroes = Table.Read("playerinfo").Select(row => (Number: row.Number("skin"), Look: kit.Hero(row.Number("id"))));
        return new("Actor",
        [
            Frames.Unknown(kit.Letters),
            .. heroes.SelectMany(hero => Large(hero.Number, hero.Look, revealed.Contains(hero.Look.Id) ? 4 : 1)),
            .. Costumes.Heroes(kit).SelectMany(costume => Large(costume.Number, costume.Look, costume.Look.Id == Leader ? 4 : 1)),
        ]);
    }

    static IEnumerable<Sprite> Large(int number, Look look, int frames) =>
        Frames.Idle($"skin_{number}", (c, pose) => Figure.Draw(c, look, pose), frames).Select(frame =>
            new Sprite(frame.Name, 3 * frame.Width, 3 * frame.Height, c =>
            {
                c.Scale(3);
                frame.Draw(c);
            })
            { Density = 1.25f });

    static IEnumerable<Sprite> Standing(int number, Look look, float density) =>
        Frames.Idle($"skin_{number}", (c, pose) => Figure.Draw(c, look, pose)).Select(frame => frame with { Density = density });

    /// <summary>Costumes are numbered in steps of two: the number after one is its portrait, sold alone.</summary>
    static Sprite Likeness(int number, Look look) => Face($"skin_{number}", look) with { Aliases = [$"skin_{number + 1}"] };

    static IEnumerable<Sprite> Celestial(int number, Look look) => Frames.Idle($"skin_{number}", (c, pose) =>
    {
        Costumes.Halo(c, look);
        Figure.Draw(c, look, pose);
    }).Prepend(Face($"skin_{number}", look));

    static IEnumerable<Sprite> Vehicles(Kit kit)
    {
        var porter = kit.Troops.First(troop => troop.Horse is null).Look;
        Look[] crew = [.. kit.Troops.Select(troop => troop.Look).Where(look => look.Weapon != "flag").Take(6)];
        IEnumerable<Sprite> Carriage(int kind) =>
            Vehicle(Costumes.FirstCarriage + kind * 2, 160, 130, .5f, 62, -12, (c, beat) => Carriages.Draw(c, kind, porter, beat));
        IEnumerable<Sprite> Boat(int kind) =>
            Vehicle(Costumes.FirstBoat + kind * 2, 240, 170, .7f, 16, 46, (c, beat) => Boats.Draw(c, kind, crew, beat));
        return [.. Enumerable.Range(0, Carriages.Kinds).SelectMany(Carriage), .. Enumerable.Range(0, Boats.Kinds).SelectMany(Boat)];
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

    /// <summary>Soldiers on the field face left. What the close-up of a blow needs comes after them, and faces right.</summary>
    public static Bank Idle(Kit kit) => new("Idle",
    [
        Frames.Unknown(kit.Letters),
        .. kit.Troops.SelectMany(troop => Frames.Idle($"idle_{troop.Picture}", troop.Draw)),
        .. StoryPictures.Small(kit),
        .. kit.Troops.Select(troop => new Sprite($"weapon_{troop.Picture}", 120, 48, c => Flying(c, troop.Look))),
        .. kit.Troops.SelectMany(Fighters.Bodies),
        .. Fighters.Heads(kit),
    ])
    { Apart = ["loading_"] };

    /// <summary>What flies across the close-up, pointing right.</summary>
    static void Flying(SKCanvas canvas, Look look)
    {
        canvas.Translate(60, 24);
        canvas.Scale(.52f);
        var b = new Brush(canvas);
        b.Stroke("M-110 0 C-60 -16 0 -14 60 0", 22, Sky.Light(.4f).Fade(.7f), .05f, .6f);
        var grip = Weapons.GripOf(look.Weapon);
        if (grip is Grip.Bow) b.At(20, 0, () => Curios.Armoury.Arrow(b, look.Accent), 90, 1.6f);
        else if (grip is Grip.Low or Grip.High || look.Weapon == "flag") Effects.Strokes.Star(b, 40, 0, 44, look.Accent.Light(.3f), 10);
        else b.At(grip is Grip.Long ? -70 : 0, 0, () => Weapons.Paint(b, look.Weapon == "shield" ? "sabre" : look.Weapon, look.Accent), 90);
    }
}
