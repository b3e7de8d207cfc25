namespace Halvex;

/// <summary>A person on the field, who hops, lunges, flinches and falls. The object's middle is that of his body.</summary>
public class Puppet : FieldPiece
{
    /// <summary>From the middle of a body to the ground.</summary>
    public static readonly Vector2 Feet = new(0, -46);

    /// <summary>How high he is thrown when he falls.</summary>
    public const float FallHop = 18;

    const float FramesPerSecond = 4, EnterSeconds = 0.25f, FlinchSeconds = 0.2f, FlashSeconds = 0.07f, LungeSeconds = 0.24f;

    static readonly Dictionary<int, string> FrameNames = [];

    /// <summary>In shares of his picture's own.</summary>
    public float height = 1;

    /// <summary>A hit shows him in this colour for an instant, as a flat shape or dyed.</summary>
    public Color flashColor;
    public Blend flashBlend;

    /// <summary>How much of that colour is seen.</summary>
    public float glare = 1;

    public Color inkColor;

    /// <summary>A line around him; clear for none.</summary>
    public Color outlineColor;
    public float outlineWidth = 3;

    /// <summary>White leaves him as he is.</summary>
    public Color dye = Color.White;

    Sprite[] frames = [];
    Since entered, flinched, lunged, fell;
    Vector2 recoil, thrust, fallWay;
    float phase, fallSeconds, fallHop, lungeSeconds;

    /// <summary>The pictures face left.</summary>
    public bool FacesRight { get; set; }

    /// <summary>Units a second.</summary>
    public float Pace { get; set; }

    /// <summary>He does not even breathe.</summary>
    public bool Stands { get; set; }

    public Sprite? Sprite => frames.Length == 0 ? null : frames[Stands ? 0 : (int)(Time * FramesPerSecond) % frames.Length];

    public bool HasEntered => entered.Seconds >= EnterSeconds;

    float Time => entered.Seconds + phase;

    /// <summary>Without a skin he is a plain soldier of the first profession.</summary>
    public void Enter(int skin) => Enter(skin == 0 ? Game.gameresource.Idle.Frames("idle_1_") : FramesOf(skin));

    public void Enter(Sprite[] idle)
    {
        (frames, phase) = (idle, Chance.Looks.Range(0f, 1f));
        Rise();
    }

    public void Rise() => (entered, flinched, lunged, fallSeconds) = (Since.Now, default, default, 0);

    public void Flinch(Vector2 way) => (recoil, flinched) = (way, Since.Now);

    public void Lunge(Vector2 direction, float seconds = LungeSeconds)
    {
        (thrust, lungeSeconds) = (direction * 24, seconds);
        lunged = Since.Now;
    }

    /// <summary>He is thrown over, turns to ink and fades.</summary>
    public void Fall(Vector2 direction, float seconds, float hop = FallHop)
    {
        (fallWay, fallSeconds, fallHop) = (direction * 44, seconds, hop);
        fell = Since.Now;
    }

    protected override void Draw(in Pen pen)
    {
        if (Sprite is not { } sprite)
            return;

        var fallen = fallSeconds > 0 ? 1 - fell.Left(fallSeconds) : 0;
        var posed = pen with { ToWorld = Pose(fallen) * pen.ToWorld };
        var area = Rect.From(new(-sprite.size.X / 2, -8), sprite.size);
        var remains = 1 - Ease.In.At(fallen);
        for (var i = 0; outlineColor.A > 0 && fallen == 0 && i < 8; i++)
            posed.Moved(Field.Spoke(i, 8) * outlineWidth).Sprite(sprite, area, outlineColor, Blend.Flat);

        posed.Sprite(sprite, area, dye.Faded(remains));
        if (flinched.Seconds < FlashSeconds)
            posed.Sprite(sprite, area, flashColor.Faded(glare), flashBlend);
        else if (fallen > 0)
            posed.Sprite(sprite, area, inkColor.Faded(Math.Min(1, 3 * fallen) * remains), Blend.Flat);
    }

    static Sprite[] FramesOf(int skin)
    {
        var idle = Game.gamedata.getSkinInfo(skin).idle;
        if (!FrameNames.TryGetValue(idle, out var name))
            FrameNames[idle] = name = $"skin_{idle}_";
        return Game.gameresource.Skin.Frames(name);
    }

    // He turns, stretches and squashes about his feet.
    Matrix3x2 Pose(float fallen)
    {
        var stride = Pace > 0 ? MathF.Sin(Time * (Pace > 200 ? 17 : 11)) : 0;
        var (flinch, lunge, thrown) = (Ease.In.At(flinched.Left(FlinchSeconds)), Swing(1 - lunged.Left(lungeSeconds)), Ease.Out.At(fallen));

        var grown = Ease.Overshoot.At(1 - entered.Left(EnterSeconds)) * height;
        var scale = new Vector2((FacesRight ? -1 : 1) * (1 + 0.1f * flinch), 1 - 0.1f * flinch) * grown;
        var shift = recoil * flinch + thrust * lunge;
        var lean = 0.07f * stride - 0.009f * shift.X - Math.Sign(fallWay.X) * 1.1f * thrown;
        var hop = 8 * Math.Abs(stride) + fallHop * MathF.Sin(MathF.PI * thrown);
        return Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(lean)
            * Matrix3x2.CreateTranslation(Feet + shift + fallWay * thrown + new Vector2(0, hop));

        // Quickly out, slowly back.
        static float Swing(float share) => share < 0.25f ? share * 4 : (1 - share) / 0.75f;
    }
}
