namespace Halvex;

/// <summary>
/// The first two seconds of a run: the hero comes flying, leaps off his sword, and it splits into a ring from which his own swords return to him.
/// The stage is stamped on the ground, as it is later whenever an hour begins. The sound "run-begins" keeps to these times.
/// </summary>
public class RunOpening : FieldPiece
{
    const float Leaps = 0.6f, Lands = 0.9f, Splits = 1.1f, Stamps = 1.45f, Folds = 1.6f, Ends = 2, StampStays = 1.4f;
    const float RingRadius = 165, HeldSize = 1.7f, RiddenSize = 2.6f, LeapHeight = 120;
    const int Ring = 8;

    static readonly Vector2 Start = new(840, 620), Brink = new(110, 150), Turn = new(-330, 40), OverHead = new(0, 170), Ahead = new(0, 300);
    static readonly Vector2 OnSword = new(0, 52);

    // Bound by name from the document in assets/scenes.
    public SceneObject stamp;
    public Figure stage;
    public Text hour;

    Since begun, stamped;

    /// <summary>His swords stand behind his shoulders.</summary>
    public bool HasHisSwords => begun.Seconds >= Folds;

    public void Begin()
    {
        (begun, stamped) = (Since.Now, default);
        World.Audio.Play("run-begins");
        After(Lands, Land);
        After(Splits, Split);
        After(Stamps, Stamp);
        After(Folds, Fold);
    }

    public void StampStage()
    {
        stamped = Since.Now;
        stamp.position = Run.HeroPosition + Ahead;
        stage.Show(Run.stage);
        hour.text = Run.daylight.Title;
        World.Audio.Play("new-stage");
        for (var side = -1; side <= 1; side += 2)
            Run.sparks.Dust(stamp.position + new Vector2(side * 170, -50), 1.4f);
        Run.screenShake.Shake(6);
    }

    protected override void OnHidden()
    {
        CancelAll();
        (begun, stamped) = (default, default);
    }

    protected override void OnFrame()
    {
        if (begun.Seconds < Leaps && World.Clock.Frame % 3 == 0 && !World.Clock.IsHeld)
            Run.sparks.Dust(Run.HeroPosition + SwordAt(begun.Seconds), 1.5f);
    }

    protected override void Arrange()
    {
        var hero = Run.Player.figure.sceneObject;
        (hero.position, hero.rotation) = HeroAt(begun.Seconds);

        var left = stamped.Left(StampStays);
        (stamp.active, stamp.alpha) = (left > 0, Math.Min(1, 4 * left));
        stamp.scale = new(1 + 1.6f * Ease.In.At(stamped.Left(0.1f)));
    }

    protected override void Draw(in Pen pen)
    {
        var seconds = begun.Seconds;
        if (seconds < Splits)
            DrawSword(pen, 0, SwordAt(seconds), SwordTurnedAt(seconds), RiddenSize, 1);
        else if (seconds < Ends)
            DrawRing(pen, seconds);
    }

    // He somersaults on his way down.
    static (Vector2, float) HeroAt(float seconds)
    {
        if (seconds >= Lands)
            return default;
        if (seconds < Leaps)
            return (SwordAt(seconds) + OnSword, 0);
        var fallen = (seconds - Leaps) / (Lands - Leaps);
        return (Vector2.Lerp(Brink + OnSword, default, fallen) + new Vector2(0, LeapHeight * MathF.Sin(MathF.PI * fallen)), 360 * fallen);
    }

    // Without its rider it sweeps round him and stands over his head.
    static Vector2 SwordAt(float seconds)
    {
        if (seconds < Leaps)
            return Vector2.Lerp(Start, Brink, Ease.Out.At(seconds / Leaps));
        var share = Ease.Out.At(Math.Min(1, (seconds - Leaps) / (Splits - Leaps)));
        return Vector2.Lerp(Vector2.Lerp(Brink, Turn, share), Vector2.Lerp(Turn, OverHead, share), share);
    }

    // The pictures point down.
    static float SwordTurnedAt(float seconds)
    {
        var ridden = Field.Degrees(Brink - Start) + 90;
        return seconds < Leaps ? ridden : float.Lerp(ridden, 540, Ease.InOut.At((seconds - Leaps) / (Splits - Leaps)));
    }

    static (Vector2 Place, float Degrees) RingAt(int sword, float seconds)
    {
        var share = (seconds - Splits) / (Ends - Splits);
        var degrees = 90 + 360f / Ring * sword - 400 * Ease.Out.At(share);
        return (Field.Direction(degrees) * RingRadius * Ease.Overshoot.At(Math.Min(1, 3 * share)), degrees);
    }

    void DrawRing(in Pen pen, float seconds)
    {
        var remains = Math.Min(1, (Ends - seconds) / (Ends - Folds));
        for (var i = 0; i < Ring; i++)
        {
            var (place, degrees) = RingAt(i, seconds);
            if (seconds < Folds || !Run.queue.Holds(i))
                DrawSword(pen, i, place, degrees + 90, HeldSize, remains);
        }
    }

    static void DrawSword(in Pen pen, int swordid, Vector2 place, float degrees, float size, float alpha)
    {
        var picture = SwordLook.PictureOf(swordid % SwordLook.PlainSwords)!;
        var pose = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) * Matrix3x2.CreateTranslation(Run.HeroPosition + place);
        (pen with { ToWorld = pose * pen.ToWorld }).Sprite(picture, Rect.Around(default, picture.size), Color.White.Faded(alpha));
    }

    void Land()
    {
        Run.sparks.Shock(Run.HeroPosition + Puppet.Feet, 2.4f, Run.drama.gold);
        Run.sparks.Dust(Run.HeroPosition + Puppet.Feet, 2);
        Run.screenShake.Shake(9);
    }

    void Split()
    {
        Run.sparks.Ring(Run.HeroPosition, 1.3f * RingRadius, Run.drama.gold);
        Run.sparks.Glint(Run.HeroPosition + OverHead);
    }

    void Stamp()
    {
        StampStage();
        Run.HeraldEnemy();
    }

    // From here on they behave as after any throw.
    void Fold()
    {
        for (var swordid = 0; Run.queue.Holds(swordid); swordid++)
            Run.Player.CallBack(swordid, Run.HeroPosition + RingAt(swordid, Folds).Place);
    }
}
