using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;

namespace Halvex.Forge.Art.Figures;

/// <summary>Arms and what they hold. The far arm reaches forward, to the left; the near one lies over the body.</summary>
static class Arms
{
    const float Length = 50;

    public static void Far(Brush b, Look look, Pose pose)
    {
        float back = pose.Back, hit = pose.Hit, breath = pose.Breath;
        switch (Weapons.GripOf(look.Weapon))
        {
            case Grip.Long:
                Hold(b, look, false, 72 - 6 * hit, 152, 48 + 34 * back - 8 * hit,
                    look.Weapon, -9 + breath * 4.5f + 22 * back - 44 * hit, 70 * hit);
                break;
            case Grip.Hand:
                Hold(b, look, false, 72 - 4 * hit, 152, 62 + breath * 4 + 84 * back - 26 * hit,
                    look.Weapon, -34 + breath * 7 + 78 * back - 24 * hit);
                break;
            case Grip.Pair:
                Hold(b, look, false, 72 - 4 * hit, 152, 66 + breath * 3 + 70 * back - 30 * hit,
                    look.Weapon, -40 + breath * 7 + 66 * back - 18 * hit);
                break;
            case Grip.Shield:
                Hold(b, look, false, 72 - 4 * hit, 152, 66 + breath * 3 + 84 * back - 30 * hit,
                    "sabre", -40 + breath * 7 + 78 * back - 18 * hit);
                break;
            case Grip.Bow: Hold(b, look, false, 72, 154, 84, look.Weapon, breath * 3 + 8 * back); break;
            default: Swing(b, look, false, 74, 152, 14); break;
        }
    }

    public static void Near(Brush b, Look look, Pose pose)
    {
        float back = pose.Back, hit = pose.Hit, breath = pose.Breath;
        switch (Weapons.GripOf(look.Weapon))
        {
            case Grip.Pair:
                Hold(b, look, true, 128, 154, -18 - breath * 3 - 30 * back + 96 * hit, look.Weapon, 24 - breath * 7 + 20 * back - 90 * hit);
                break;
            case Grip.Shield: Hold(b, look, true, 118 + 10 * hit, 158, 34 + breath * 2 + 20 * back, look.Weapon, -4 + breath * 2); break;
            case Grip.Bow: Swing(b, look, true, 128 + 8 * back, 156, 74 - 20 * back - 30 * hit); break;
            case Grip.Low:
                Hold(b, look, true, 124, 156, 56 + breath * 3 + 50 * back + 26 * hit, look.Weapon, -62 + breath * 7 + 50 * back);
                break;
            case Grip.High:
                Hold(b, look, true, 124, 156, 64 + breath * 3 + 40 * back + 20 * hit, look.Weapon, -16 + breath * 6 + 24 * back - 24 * hit);
                break;
            default: Swing(b, look, true, 129, 154, -8 + breath * 2 - 20 * back + 30 * hit); break;
        }
    }

    static void Swing(Brush b, Look look, bool near, float x, float y, float angle) => b.At(x, y, () => Body.Arm(b, look, near), angle);

    /// <summary>An arm at an angle from hanging, its weapon tilted from upright; choke is how far the hand has slid up the shaft.</summary>
    static void Hold(Brush b, Look look, bool near, float x, float y, float angle, string weapon, float tilt, float choke = 0)
    {
        var radians = angle * MathF.PI / 180;
        float handX = x - MathF.Sin(radians) * Length, handY = y + MathF.Cos(radians) * Length;
        Swing(b, look, near, x, y, angle);
        b.At(handX, handY, () =>
        {
            b.Canvas.Translate(0, choke);
            Weapons.Paint(b, weapon, look.Accent);
        }, tilt);
        b.Dot(handX, handY, 9, look.Skin, 4, 3);
    }
}
