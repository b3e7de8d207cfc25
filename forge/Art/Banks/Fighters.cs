using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;

namespace Halvex.Forge.Art.Banks;

/// <summary>
/// Who meets in the close-up of a blow, in pieces that the game lays over each other: the body and weapon of a profession without
/// its colours, where each colour shows, and the head of whoever it is. So every hero can have every profession.
/// </summary>
static class Fighters
{
    /// <summary>Below a rider is his horse.</summary>
    const int RiderHigh = Banks.Frames.High + 30;

    static readonly Pose[] Blow = [new(Strike: -.5f), new(Strike: -1), new(Strike: .6f), new(Strike: 1)];
    static readonly Pose[] Struck = [new(Strike: -.2f), new(Strike: -.8f), new(Strike: -.4f)];

    public static IEnumerable<Sprite> Bodies(Troop troop) =>
        [.. Frames(troop, $"attack_{troop.Picture}", Blow), .. Frames(troop, $"def_{troop.Picture}", Struck)];

    static IEnumerable<Sprite> Frames(Troop troop, string name, Pose[] poses) => poses.SelectMany((pose, i) =>
    {
        void Body(SKCanvas canvas, SKColor cloth, SKColor accent, SKColor skin)
        {
            var look = troop.Look with { Headless = true, Cloth = cloth, Accent = accent, Skin = skin };
            canvas.Save();
            if (troop.Horse is { } coat) Mounts.Close(canvas, look, coat, pose);
            else Figure.Draw(canvas, look, pose);
            canvas.Restore();
        }
        SKColor none = SKColors.Black, full = SKColors.White;
        var high = troop.Horse is null ? Banks.Frames.High : RiderHigh;
        Sprite Where(string part, SKColor cloth, SKColor accent, SKColor skin) => Piece($"{name}_{part}_{i + 1}", high, c =>
            Dye(c, () => Body(c, none, none, none), () => Body(c, cloth, accent, skin)));
        return new[]
        {
            Piece($"{name}_{i + 1}", high, c => Body(c, none, none, none)),
            Where("cloth", full, none, none), Where("accent", none, full, none), Where("skin", none, none, full),
        };
    });

    /// <summary>White, as solid as the colour is strong: the difference between two pictures, one with it and one without.</summary>
    static void Dye(SKCanvas canvas, Action without, Action with)
    {
        using var solid = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0]);
        canvas.SaveLayer(new SKPaint { ColorFilter = solid });
        canvas.Clear(SKColors.Black);
        with();
        canvas.SaveLayer(new SKPaint { BlendMode = SKBlendMode.Difference });
        canvas.Clear(SKColors.Black);
        without();
        canvas.Restore();
        canvas.Restore();
    }

    public static IEnumerable<Sprite> Heads(Kit kit) =>
    [
        .. kit.Troops.SelectMany(troop => Head(troop.Picture, troop.Look)),
        .. Table.Read("playerinfo").SelectMany(row => Head(row.Number("skin"), kit.Hero(row.Number("id")))),
        .. Costumes.Heroes(kit).SelectMany(costume => Head(costume.Number, costume.Look)),
        .. Costumes.Riders(kit).SelectMany(rider => Head(rider.Number, rider.Look)),
    ];

    /// <summary>What hangs behind the shoulders, and the face with the colours of the whole person.</summary>
    static IEnumerable<Sprite> Head(int number, Look look)
    {
        Sprite Part(string name, Action<Brush> draw) => Piece($"{name}_{number}", Banks.Frames.High, c => Figure.HeadAt(c, () => draw(new(c))));
        if (Headwear.Of(look.Hat).Back != null) yield return Part("hair", b => Heroes.Head.Back(b, look, Figure.Turn));
        yield return Part("face", b => Heroes.Head.Front(b, look, Figure.Turn)) with { Colours = [look.Cloth, look.Accent, look.Skin] };
    }

    /// <summary>All pieces share their upper left corner, and face right.</summary>
    static Sprite Piece(string name, int high, Action<SKCanvas> draw) => new(name, Banks.Frames.Wide, high, c =>
    {
        c.Scale(-1, 1, Banks.Frames.Wide / 2f, 0);
        Banks.Frames.Figure(name, draw).Draw(c);
    })
    { Density = 1.25f };
}
