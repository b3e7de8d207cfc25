namespace Halvex;

/// <summary>Makes steps of a direction that is held on keys, stick or cross: one at once, and after a pause one after another.</summary>
public sealed class HeldDirection
{
    const float Pause = 0.3f, Period = 0.09f, LeastTilt = 0.15f;

    Vector2 held;
    double due;

    /// <summary>The step of a key that went down; none if its hold has been noticed first.</summary>
    public Vector2 Press(Vector2 direction)
    {
        if (held != Vector2.Zero)
            return Vector2.Zero;
        (held, due) = (direction, World.Clock.RealTime + Pause);
        return direction;
    }

    /// <summary>The step of this frame, mostly none.</summary>
    public Vector2 Frame(Vector2 tilt)
    {
        var least = Math.Max(LeastTilt, 0.6f * Math.Max(Math.Abs(tilt.X), Math.Abs(tilt.Y)));
        var (before, now) = (held, World.Clock.RealTime);
        held = new(Way(tilt.X), Way(tilt.Y));
        if (held != before)
        {
            due = now + Pause;
            return new(held.X == before.X ? 0 : held.X, held.Y == before.Y ? 0 : held.Y);
        }
        if (now < due)
            return Vector2.Zero;
        due = now + Period;
        return held;

        float Way(float axis) => Math.Abs(axis) >= least ? Math.Sign(axis) : 0;
    }
}
