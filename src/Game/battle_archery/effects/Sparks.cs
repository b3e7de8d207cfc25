namespace Halvex;

/// <summary>Sparks, dust and rings: small things that fly, grow and fade. The newest take the places of the oldest.</summary>
public class Sparks : Component
{
    public Sprite spark, puff, streak, glow;
    public Color plain, critical, dust, light;

    // What the bars leave free on each side of the hero.
    static readonly Vector2 Sight = new(290, 420);

    // So many a second flash in full.
    const float BrightHits = 8;

    readonly Mote[] motes = new Mote[384];
    int next;
    float hits;
    double hitWhen;

    static Chance Whim => Chance.Looks;

    /// <summary>
    /// How much of the next hit's flash is seen. A crowd that flashes more than three times a second can bring on a fit:
    /// the more were hit within about a second, the paler it is.
    /// </summary>
    public float Glare()
    {
        var now = World.Clock.RealTime;
        (hits, hitWhen) = (hits * (float)Math.Exp(hitWhen - now) + 1, now);
        return Math.Min(1, BrightHits / hits);
    }

    public void Hit(Vector2 place, Vector2 direction, bool isCritical, float glare = 1)
    {
        var (size, color) = isCritical ? (1.6f, critical) : (1, plain);
        for (var i = 0; i < (isCritical ? 6 : 3); i++)
            Streak(place, Field.Degrees(direction) + Whim.Range(-70f, 70f), Whim.Range(50f, 90f) * size, 0.24f, color.Faded(glare));
        Add(new(spark, place, 0.15f, Color.White.Faded(glare)) { From = 1.5f * size, To = 0.5f * size, Degrees = Whim.Range(0f, 90f) });
    }

    public void Dust(Vector2 ground, float size)
    {
        for (var side = -1; side <= 1; side++)
            Add(new(puff, ground, 0.4f, dust) { Way = new Vector2(side * 36, Whim.Range(4f, 18f)) * size, From = 0.35f * size, To = 0.7f * size });
    }

    public void Footfall(Vector2 ground, Vector2 backward) =>
        Add(new(puff, ground, 0.4f, dust) { Way = backward * 14 + new Vector2(0, 8), From = 0.2f, To = 0.45f });

    /// <summary>Somebody comes from there, and is still out of sight.</summary>
    public void Approach(Vector2 centre, Vector2 way)
    {
        var (edge, side) = (centre + way * Math.Min(Sight.X / Math.Abs(way.X), Sight.Y / Math.Abs(way.Y)), new Vector2(-way.Y, way.X));
        for (var i = 0; i < 10; i++)
        {
            Add(new(puff, edge + side * Whim.Range(-90f, 90f), Whim.Range(0.6f, 1.5f), dust)
            {
                Way = Whim.Range(0f, 60f) * -way + new Vector2(0, 30),
                From = 0.5f,
                To = Whim.Range(1f, 1.7f),
            });
        }
    }

    public void Glint(Vector2 place) => Add(new(glow, place, 0.25f, light) { From = 0.5f, To = 1.1f, Blend = Blend.Light });

    public void Ring(Vector2 centre, float radius, Color color) => Add(new(null, centre, 0.4f, color) { From = 0.2f * radius, To = radius });

    /// <summary>Something heavy has hit the ground.</summary>
    public void Shock(Vector2 place, float size, Color color)
    {
        Ring(place, 48 * size, color);
        for (var i = 0; i < 5; i++)
            Streak(place, 30 + 30 * i, Whim.Range(50f, 80f) * size, 0.3f, color);
    }

    /// <summary>Streaks that rise around a person.</summary>
    public void Rise(Vector2 place, Color color)
    {
        for (var i = 0; i < 10; i++)
            Streak(place + new Vector2(-54 + 12 * i, Whim.Range(-40f, 10f)), 90, Whim.Range(80f, 150f), Whim.Range(0.4f, 0.7f), color);
    }

    protected override void OnHidden() => Array.Clear(motes);

    protected override void Draw(in Pen pen)
    {
        foreach (ref var mote in motes.AsSpan())
        {
            if (mote.Born.Seconds < mote.Seconds)
                mote.Draw(pen, mote.Born.Seconds / mote.Seconds);
        }
    }

    void Streak(Vector2 start, float degrees, float length, float seconds, Color color) => Add(new(streak, start, seconds, color)
    {
        Way = Field.Direction(degrees) * length,
        From = 0.6f,
        To = 0.25f,
        Degrees = degrees - 90,
        Blend = Blend.Flat,
    });

    void Add(Mote mote) => motes[next = (next + 1) % motes.Length] = mote with { Born = Since.Now };

    /// <summary>Its size goes from one value to the other. Without a picture it is a ring, and its size the radius.</summary>
    record struct Mote(Sprite? Picture, Vector2 Start, float Seconds, Color Color)
    {
        const int RingParts = 60;

        public Since Born;
        public Vector2 Way;
        public float From, To, Degrees;
        public Blend Blend;

        public readonly void Draw(in Pen pen, float age)
        {
            var gone = Ease.Out.At(age);
            var pose = Matrix3x2.CreateScale(float.Lerp(From, To, gone)) * Matrix3x2.CreateRotation(float.DegreesToRadians(Degrees))
                * Matrix3x2.CreateTranslation(Start + Way * gone);
            var posed = pen with { ToWorld = pose * pen.ToWorld };
            if (Picture != null)
                posed.Sprite(Picture, Rect.Around(Vector2.Zero, Picture.size), Color.Faded(1 - age * age * age), Blend);
            else
                DrawRing(posed, inner: float.Lerp(0.84f, 1, gone));
        }

        readonly void DrawRing(in Pen pen, float inner)
        {
            for (var i = 0; i < RingParts; i++)
            {
                var (a, b) = (Field.Spoke(i, RingParts), Field.Spoke(i + 1, RingParts));
                pen.Quad(null, [new(a, default), new(b, default), new(b * inner, default), new(a * inner, default)], Color.Faded(0.8f));
            }
        }
    }
}
