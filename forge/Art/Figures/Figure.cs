using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>What a body does in one frame.</summary>
/// <param name="Beat">Place in the breathing cycle, 0 to 1.</param>
/// <param name="Strike">−1 drawn back for a blow, 0 at rest, 1 the blow lands.</param>
/// <param name="Lean">Degrees; above zero the body falls back.</param>
readonly record struct Pose(float Beat = 0, float Strike = 0, float Lean = 0)
{
    public float Breath => MathF.Sin(Beat * MathF.Tau);
    public float Sway => MathF.Cos(Beat * MathF.Tau);
    public float Back => MathF.Max(0, -Strike);
    public float Hit => MathF.Max(0, Strike);
}

/// <summary>
/// A standing person who faces left. Feet at (100, 262); the picture reaches from −42 to 230 across and from −48 to 272 down.
/// </summary>
static class Figure
{
    public const float Ground = 262;
    public const float Turn = -.42f;

    public static void Draw(SKCanvas canvas, Look look, float beat = 0) => Draw(canvas, look, new Pose(beat));

    public static void Draw(SKCanvas canvas, Look look, Pose pose)
    {
        var b = new Brush(canvas);
        canvas.DrawOval(102, Ground, 62, 10, Paints.Fill(Ink.Fade(.3f)));
        canvas.Save();
        canvas.RotateDegrees(pose.Lean + pose.Sway, 100, Ground);
        canvas.Scale(1 - .012f * pose.Breath, 1 + .016f * pose.Breath, 100, Ground);

        // The chest rises first and the head rides on it, which reads as breathing even in four frames.
        var lift = -1.2f * pose.Breath;
        Above(canvas, lift * 1.4f, () => HeadAt(canvas, () => Head.Back(b, look, Turn, pose.Sway)));
        Body.Cloak(b, look, pose.Sway);
        Above(canvas, lift, () => Arms.Far(b, look, pose));
        Body.Legs(b, look);
        Above(canvas, lift * .6f, () => Turned(b, () => Body.Torso(b, look, pose.Sway)));
        Above(canvas, lift * 1.4f, () => HeadAt(canvas, () => Head.Front(b, look, Turn, pose.Sway)));
        Above(canvas, lift, () => Arms.Near(b, look, pose));
        canvas.Restore();
    }

    /// <summary>The same person without legs, for a saddle or a bench; the seat is at a height of 215.</summary>
    public static void Seated(SKCanvas canvas, Look look, Pose pose)
    {
        var b = new Brush(canvas);
        HeadAt(canvas, () => Head.Back(b, look, Turn, pose.Sway));
        Body.Cloak(b, look, pose.Sway);
        Arms.Far(b, look, pose);
        canvas.Save();
        canvas.ClipRect(new(0, 0, 220, 222));
        Turned(b, () => Body.Torso(b, look, 0));
        canvas.Restore();
        Body.BentLeg(b, look);
        HeadAt(canvas, () => Head.Front(b, look, Turn, pose.Sway));
        Arms.Near(b, look, pose);
    }

    static void Above(SKCanvas canvas, float lift, Action draw)
    {
        canvas.Save();
        canvas.Translate(0, lift);
        draw();
        canvas.Restore();
    }

    public static void HeadAt(SKCanvas canvas, Action draw)
    {
        canvas.Save();
        canvas.Translate(8, 16);
        canvas.Scale(.86f);
        draw();
        canvas.Restore();
    }

    static void Turned(Brush b, Action draw)
    {
        b.Bend = Head.Wrap(46, Turn);
        draw();
        b.Bend = null;
    }
}
