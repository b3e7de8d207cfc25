namespace Halvex;

/// <summary>What a boss was worth: coins and orbs burst out of him and dart to the hero. They have counted already, and are only for the eye.</summary>
public class Spoils : FieldPiece
{
    const int Pieces = 30;
    const float OneAfterAnother = 0.08f, BurstSeconds = 0.1f, FlightSeconds = 0.1f, Seconds = OneAfterAnother + BurstSeconds + FlightSeconds;

    public Sprite coin, orb;

    Vector2 source;
    Since burst;

    public void Burst(Vector2 place)
    {
        (source, burst) = (place, Since.Now);
        After(Seconds - FlightSeconds / 2, Arrive);
    }

    protected override void OnHidden()
    {
        CancelAll();
        burst = default;
    }

    protected override void Draw(in Pen pen)
    {
        for (var i = 0; burst.Seconds < Seconds && i < Pieces; i++)
        {
            var seconds = burst.Seconds - OneAfterAnother * i / Pieces;
            var (thrownOut, home) = (Share(seconds, BurstSeconds), Share(seconds - BurstSeconds, FlightSeconds));
            if (thrownOut == 0 || home == 1)
                continue;
            var thrown = source + Field.Direction(137.5f * i) * (90 + 30 * (i % 5)) * Ease.Out.At(thrownOut) + new Vector2(0, 60 * MathF.Sin(MathF.PI * thrownOut));
            var (picture, size) = i % 3 == 0 ? (orb, 1.5f) : (coin, 0.75f);
            pen.Sprite(picture, Rect.Around(Vector2.Lerp(thrown, Run.HeroPosition, Ease.In.At(home)), picture.size * size), Color.White);
        }
    }

    static float Share(float seconds, float of) => Math.Clamp(seconds / of, 0, 1);

    void Arrive()
    {
        Run.sparks.Glint(Run.HeroPosition);
        Run.sparks.Ring(Run.HeroPosition, 130, Run.drama.gold);
        Hear("coin", Run.HeroPosition);
    }
}
