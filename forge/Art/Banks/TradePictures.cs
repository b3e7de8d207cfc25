using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Interface;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The places where the player spends: market, recruiting hall and auction, and what they sell.</summary>
static class TradePictures
{
    static readonly SKColor Day = Hex(0xa9c4c4), Dusk = Hex(0xd6a27e), Night = Hex(0x566080), Street = Hex(0xd6bd83);

    public static Bank Bank(Kit kit) => new("Trade",
    [
        Frames.Unknown(kit.Letters),
        Banner(kit, "recruit_hall", 560, 290, Hall),
        Banner(kit, "recruit_furnace", 560, 290, Furnace),
        Banner(kit, "recruit_wishes", 560, 290, WishingTrees),
        .. Frames.Idle("smith", (c, pose) => Figure.Draw(c, kit.Hero(31) with { Weapon = "hammers" }, pose)).Select(frame => frame with { Density = 2.5f }),
        .. Enumerable.Range(0, 6).Select(i => new Sprite($"smoke_{i + 1}", 80, 130, c => Smoke(new(c), i / 6f))),
        .. Enumerable.Range(0, 4).Select(i => new Sprite($"fire_{i + 1}", 80, 84, c => Fire(new(c), i / 4f))),
        Banner(kit, "market", 440, 140, s => Market(s, kit)),
        Banner(kit, "auction", 560, 330, s => Auction(s, kit)),
        new("recruit_back", 200, 328, c =>
            Slots.CardBack(c, 328, b => kit.Letters.Write(b.Canvas, "贤", 100, 189, 74, GoldLight, SKTextAlign.Center, true))),
        new("pot", 320, 280, c => Pot(c, kit)),
        .. Enumerable.Range(1, 4).Select(rows => new Sprite($"gold_heap_{rows}", 170, 130, c => Heap(c, kit, rows))),
        .. Table.Read("vip").Select((rank, step) => new Sprite($"honour_{rank.Number("id")}", 170, 170, c => Honour(c, kit, step))),
    ]);

    /// <summary>The lower part of a scene, as wide as the banner, in a frame of ink.</summary>
    static Sprite Banner(Kit kit, string name, int width, int height, Action<Stage> draw) => new(name, width, height, c =>
    {
        using var frame = Paths.Rounded(new(2, 2, width - 2, height - 2), 12);
        var scale = (float)width / Stage.Width;
        c.Save();
        c.ClipPath(frame, antialias: true);
        c.Translate(0, height - (Stage.Height - 14) * scale);
        c.Scale(scale);
        draw(new Stage(kit, c));
        c.Restore();
        c.DrawPath(frame, Paints.Line(4, Ink));
    })
    { Density = 1.5f };

    /// <summary>Between the name of the place and the note beside it.</summary>
    static readonly SKPoint Sun = new(167, 92);

    // The heroes who wait in the hall, the smith and his fire are the game's to move.

    static void Hall(Stage s)
    {
        s.Set(Day, Street, 8, clouds: false, sun: Sun);
        s.Prop("palace", 240, 214, 1.35f, 3);
        s.Prop("plum", 452, 226, 1.1f);
    }

    static void Furnace(Stage s)
    {
        s.Set(Dusk, Hex(0x9c8468), 8, clouds: false, sun: Sun);
        s.Prop("house", 84, 214, 1.3f, 2);
        s.Thing("furnace", 246, 244, 140);
        s.Thing("weapon-rack", 420, 244, 110);
        s.Thing("anvil", 70, 254, 62);
        s.Thing("refined-iron", 338, 250, 52);
    }

    /// <summary>Puffs that rise one behind the other, grow and fade.</summary>
    static void Smoke(Brush b, float beat)
    {
        for (var puff = 2; puff >= 0; puff--)
        {
            var share = (puff + beat) / 3;
            Strokes.Puff(b, 36 + 10 * MathF.Sin(4 * share), 116 - 92 * share, 9 + 13 * share, PaperDark.Mix(Slate, .3f), .75f * (1 - share));
        }
    }

    static void Fire(Brush b, float beat)
    {
        foreach (var (x, size) in new[] { (24, 42), (56, 46), (40, 62) })
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (beat + x / 50f));
            Strokes.Flame(b, x, 70, size * (1 + .08f * cos), 6 * sin, Flame, GoldLight);
        }
    }

    static void WishingTrees(Stage s)
    {
        s.Set(Night, Hex(0x7d8a5e), 8, night: true, sun: Sun);
        s.Prop("plum", 50, 262, 1.15f);
        s.Prop("plum", 434, 264, 1.25f);
        s.Thing("red-lantern", 48, 292, 50);
        s.Thing("great-incense", 432, 296, 56);
    }

    static void Market(Stage s, Kit kit)
    {
        s.Set(Day, Street, 3);
        s.Prop("house", 300, 246, 1, 3);
        s.Thing("wine-jar", 268, 296, 46);
        s.Thing("gold-chest", 330, 298, 66);
        s.Person(PictureBanks.Pedlar(kit), 416, 140, false, y: 304);
    }

    static void Auction(Stage s, Kit kit)
    {
        s.Set(Dusk, Street, 5);
        s.Prop("palace", 240, 226, 1.5f, 4);
        s.Thing("war-drum", 96, 288, 100);
        s.Thing("empty-chest", 384, 290, 90);
        s.Person(PictureBanks.Pedlar(kit), 240, 150, false);
    }

    static void Pot(SKCanvas canvas, Kit kit)
    {
        var b = new Brush(canvas);
        canvas.DrawOval(162, 264, 120, 13, Paints.Fill(Ink.Fade(.3f)));
        b.Shape("M84 226 L72 264 L106 264 L116 236 Z M236 226 L248 264 L214 264 L204 236 Z", GoldDark, 5, 3);
        foreach (var (x, y) in new[] { (160, 44), (118, 72), (202, 72), (160, 92), (78, 104), (242, 104), (124, 116), (198, 116) })
            Curio(canvas, kit, (x + y) % 3 == 0 ? "gold-ingot" : "jade-disc", x, y, 88);
        b.Shape("M34 144 C26 214 86 248 160 248 C234 248 294 214 286 144 Z", Gold, 5.5f, 14);
        b.Line("M52 186 C110 204 210 204 268 186", 3, GoldDark);
        b.Shape("M20 130 Q160 146 300 130 Q310 144 298 156 Q160 172 22 156 Q10 144 20 130 Z", GoldLight, 5.5f, 5);
        b.Shape("M160 160 L204 202 L160 244 L116 202 Z", Cinnabar, 4.6f, 4);
        kit.Letters.Write(canvas, "宝", 160, 218, 46, GoldLight, SKTextAlign.Center, true);
    }

    /// <summary>Ingots, stacked from the top row down.</summary>
    static void Heap(SKCanvas canvas, Kit kit, int rows)
    {
        var size = 104 - 13f * rows;
        canvas.DrawOval(86, 116, 30 + 12 * rows, 9, Paints.Fill(Ink.Fade(.25f)));
        for (var row = 1; row <= rows; row++)
        {
            for (var i = 0; i < row; i++)
                Curio(canvas, kit, "gold-ingot", 85 + (i - (row - 1) / 2f) * size * .7f, 116 - size * (.28f + (rows - row) * .42f), size);
        }
    }

    // Each rank has a finer hat.
    static void Honour(SKCanvas canvas, Kit kit, int step)
    {
        string[] hats = ["ochre-bamboo-hat", "violet-winged-hat", "plumed-crown", "cinnabar-mian-hat"];
        var b = new Brush(canvas);
        b.Dot(85, 85, 79, step == 0 ? PaperEdge : Gold, 5);
        b.Dot(85, 85, 68, step == 0 ? PaperDark : Quality[Math.Min(5, step + 2)].Light(.4f), 3);
        Curio(canvas, kit, hats[Math.Min(step, hats.Length - 1)], 85, 83, 116);
    }

    static void Curio(SKCanvas canvas, Kit kit, string name, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x - size / 2, y - size / 2);
        kit.Icon(canvas, name, size);
        canvas.Restore();
    }
}
