namespace Halvex;

/// <summary>Sparks, dust and rings: small pictures that fly, grow and fade. The newest take the places of the oldest.</summary>
public class Sparks : Component
{
    public Sprite spark, puff, streak, ring, glow;
    public Color plain, critical, dust, light;

    readonly Mote[] motes = new Mote[384];
    int next;

    static Chance Whim => Chance.Looks;

    public void Hit(Vector2 place, Vector2 direction, bool isCritical)
    {
        var (size, color) = isCritical ? (1.9f, critical) : (1.1f, plain);
        Add(new(spark, place, 0.15f, Color.White) { From = new(0.7f * size), To = new(1.3f * size), Degrees = Whim.Range(0f, 90f) });
        for (var i = 0; i < (isCritical ? 6 : 3); i++)
        {
            var degrees = Field.Degrees(direction) + Whim.Range(-60f, 60f);
            var way = Field.Direction(degrees) * Whim.Range(50f, 80f) * size;
            Add(new(streak, place, 0.22f, color) { Way = way, From = new(0.5f, 0.4f), To = new(0.3f, 0.1f), Degrees = degrees - 90 });
        }
    }

    public void Dust(Vector2 ground, float size)
    {
        for (var side = -1; side <= 1; side++)
        {
            var way = new Vector2(side * 36, Whim.Range(4f, 18f)) * size;
            Add(new(puff, ground, 0.45f, dust) { Way = way, From = new(0.35f * size), To = new(0.8f * size) });
        }
    }

    public void Footfall(Vector2 ground, Vector2 backward) =>
        Add(new(puff, ground, 0.4f, dust) { Way = backward * 14 + new Vector2(0, 8), From = new(0.2f), To = new(0.5f) });

    public void Glint(Vector2 place) => Add(new(glow, place, 0.25f, light) { From = new(0.5f), To = new(1.1f) });

    public void Ring(Vector2 centre, float radius, Color color) =>
        Add(new(ring, centre, 0.45f, color) { From = new(0.4f * radius / ring.size.X), To = new(2 * radius / ring.size.X) });

    /// <summary>Streaks that rise around a person.</summary>
    public void Rise(Vector2 place, Color color)
    {
        for (var i = 0; i < 10; i++)
        {
            var start = place + new Vector2(-54 + 12 * i, Whim.Range(-50f, 0f));
            Add(new(streak, start, Whim.Range(0.4f, 0.7f), color) { Way = new(0, Whim.Range(80f, 150f)), From = new(0.5f), To = new(0.3f) });
        }
    }

    protected override void Draw(in Pen pen)
    {
        foreach (ref var mote in motes.AsSpan())
        {
            if (mote.Picture != null && mote.Born.Left(mote.Seconds) is > 0 and var left)
                mote.Draw(pen, 1 - left);
        }
    }

    void Add(Mote mote)
    {
        mote.Born.Restart();
        motes[next = (next + 1) % motes.Length] = mote;
    }

    record struct Mote(Sprite? Picture, Vector2 Start, float Seconds, Color Color)
    {
        public Since Born;
        public Vector2 Way, From, To;
        public float Degrees;

        public readonly void Draw(in Pen pen, float age)
        {
            var gone = Ease.Out.At(age);
            var pose = Matrix3x2.CreateScale(Vector2.Lerp(From, To, gone)) * Matrix3x2.CreateRotation(float.DegreesToRadians(Degrees))
                * Matrix3x2.CreateTranslation(Start + Way * gone);
            var posed = pen with { ToWorld = pose * pen.ToWorld };
            posed.Sprite(Picture!, Rect.Around(Vector2.Zero, Picture!.size), Color.Faded(1 - Ease.In.At(age)));
        }
    }
}
