using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Heroes;

/// <summary>A whole head, from the front or looking aside.</summary>
static class Head
{
    /// <summary>Hair, feathers and cloth that hang behind neck and shoulders.</summary>
    public static void Back(Brush b, Look look, float turn = 0, float sway = 0) =>
        Facing(b, look, turn, () => Headwear.Of(look.Hat).Back?.Invoke(b, look, sway));

    /// <summary>Face, hair and hat. Turn is in radians; below zero the head looks to the left.</summary>
    public static void Front(Brush b, Look look, float turn = 0, float sway = 0) => Facing(b, look, turn, () =>
    {
        Ears(b, look, turn);
        Features.Face(b, look);
        Features.Draw(b, look);
        if (look.Paint == "patch") Patch(b);
        if (!look.Lady) Beards.All.Named(look.Beard)(b, look, sway);
        Headwear.Of(look.Hat).Front(b, look, sway);
    });

    static void Ears(Brush b, Look look, float turn)
    {
        const string ear = "M143 90 C156 82 162 106 145 116 Z";
        b.Shape(ear, look.Skin.Dark(.06f), 4, 3);
        b.Line("M148 95 C152 96 152 104 148 108", 1.8f, look.Skin.Dark(.5f));
        if (turn < -.1f) return;
        using var other = b.Path(ear, mirrored: true);
        b.Shape(other, look.Skin.Dark(.06f), 4, 3);
    }

    static void Patch(Brush b)
    {
        b.Stroke("M54 74 C80 82 112 96 146 120", 5, null, .8f, .8f);
        b.Shape("M108 88 C118 84 134 88 142 96 C144 110 134 116 122 114 C112 112 106 102 108 88 Z", Palette.LacquerDeep, 3, 0);
        b.Stroke("M114 92 C122 90 130 93 135 98", 2, Palette.InkSoft.Light(.2f));
    }

    static void Facing(Brush b, Look look, float turn, Action draw)
    {
        if (look.Headless) return;
        if (turn != 0) b.Bend = Wrap(52, turn);
        draw();
        b.Bend = null;
    }

    /// <summary>
    /// Wraps a front view around a cylinder and turns the cylinder, so that the near half widens and the far
    /// half narrows. What stands out beyond the cylinder only shifts a little.
    /// </summary>
    public static Func<SKPoint, SKPoint> Wrap(float radius, float turn)
    {
        var edge = radius * (1 - MathF.Cos(turn));
        return p =>
        {
            var side = (p.X - Brush.Axis) / radius;
            var x = MathF.Abs(side) < 1
                ? Brush.Axis + radius * MathF.Sin(MathF.Asin(side) + turn)
                : p.X - MathF.Sign(side) * edge;
            return new(x, p.Y);
        };
    }
}
