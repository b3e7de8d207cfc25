/*
 * Turns events of a run into sparks, sounds, shakes and pictures. An event method fires its brief
 * effects at once and, for a picture that lasts, stamps a Since field. Arrange works out scale,
 * turn and alpha afresh from those stamps, so no event method has to animate anything itself.
 * Arrange writes to each bound picture, so they must be there before it first runs.
 */
namespace Halvex;

/// <summary>The great moments of a run, for eye and ear: spells, blasts, the boss, the hero in danger.</summary>
public class Drama : FieldPiece
{
    const float ZhenFaSeconds = 1.1f, WindSeconds = 0.7f, VeilSeconds = 1.2f, DangerBelow = 0.35f, BeatSeconds = 0.9f, GlorySeconds = 0.8f, BossLands = 0.2f;

    // Bound by name from the document in assets/scenes.
    public SceneObject ArrowRangeMask, ZhenFa, wheel, Wind, glory;
    public Image danger;
    public Box veil;

    public Color gold, frost, blood, night;

    Since summoned, blown, veiled, hurt, beaten, fallen;
    float pain;

    public void OpenZhenFa(float steps)
    {
        // Placed once, so it stays where it was opened, while Arrange keeps Wind and the range
        // mask on the hero.
        ZhenFa.position = Run.HeroPosition + Puppet.Feet;
        summoned = Since.Now;
        Run.sparks.Ring(Run.HeroPosition, steps * Field.baseunit, gold);
        Hear("skill-20-summon", Run.HeroPosition);
    }

    public void OpenWind()
    {
        blown = Since.Now;
        Run.screenShake.Shake(5);
        Hear("skill-07-wind", Run.HeroPosition);
    }

    public void Freeze()
    {
        Veil(frost.Faded(0.3f));
        Run.sparks.Ring(Run.HeroPosition, 700, frost);
        Hear("freeze", Run.HeroPosition);
    }

    public void FreezeOne(Vector2 place) => Play(Effect.Ice, place + new Vector2(0, -8), width: 110);

    public void CutDown(Vector2 place)
    {
        Play(Effect.Cut, place, width: 200);
        Play(Effect.Ghost, place + new Vector2(0, 30), width: 120);
    }

    public void SkillSword(Vector2 place, int swordid, float size)
    {
        // A sword for which OfSword gives null gets a shock instead. Size 1 makes the picture 120
        // wide, size 2 makes it 190.
        if (Effect.OfSword(swordid) is { } element)
            Play(element, place, width: 50 + 70 * size);
        else
            Run.sparks.Shock(place, size, gold);
        Run.sparks.Dust(place + Puppet.Feet, 0.6f * size);
        Run.screenShake.Shake(size * size);
        Hear("skill-15-fall", place, gap: 0.15f);
    }

    public void Explode(Vector2 place, float steps)
    {
        Play(Effect.Bomb, place, width: 1.3f * steps * Field.baseunit);
        Run.sparks.Ring(place, steps * Field.baseunit, gold);
        Run.screenShake.Shake(5);
    }

    public void Empower(Effect sign)
    {
        Run.Player.ShowSign(sign);
        Run.sparks.Ring(Run.HeroPosition, 150, gold);
        Run.sparks.Rise(Run.HeroPosition, gold);
    }

    public void LevelUp()
    {
        Run.sparks.Ring(Run.HeroPosition, 320, gold);
        Run.sparks.Rise(Run.HeroPosition, gold);
    }

    public void HeroFalls()
    {
        Veil(night.Faded(0.4f));
        Run.sparks.Ring(Run.HeroPosition, 420, blood);
        Run.screenShake.Shake(16);
        World.Audio.Play("skill-22-burst");
    }

    public void HeroRises()
    {
        Veil(gold.Faded(0.5f));
        Play(Effect.Shine, Run.HeroPosition, width: 380);
        Run.sparks.Ring(Run.HeroPosition, 520, gold);
    }

    /// <param name="share">Of his whole life.</param>
    public void HeroIsHurt(float share)
    {
        // A loss of 2% gives 0.28, and from 5% on the cap holds. The latest wound counts, even
        // after a worse one.
        pain = Math.Min(0.7f, share * 14);
        hurt = Since.Now;
        // Smaller wounds only redden the edges, without a shake or a blow.
        if (share < 0.03f)
            return;
        Run.screenShake.Shake(4);
        World.Audio.Play("skill-02-blow", gap: 0.6f);
    }

    public void BossEnters(Vector2 place)
    {
        Veil(night.Faded(0.55f));
        Play(Effect.Storm, place + new Vector2(0, 150), width: 320);
        Run.screenShake.Shake(14);
    }

    public void BossCasts(Vector2 place, float steps)
    {
        Run.sparks.Ring(place, steps * Field.baseunit, blood);
        World.Audio.Play("skill-16-roar");
    }

    public void BossFalls(Vector2 place)
    {
        // BossBursts takes no argument and reads the place from here after BossLands seconds, so
        // glory must stay put until then.
        glory.position = place;
        fallen = Since.Now;
        Run.sparks.Ring(place, 560, gold);
        Veil(gold.Faded(0.4f));
        Run.screenShake.Shake(20);
        World.Audio.Play("boss-falls");
        After(BossLands, BossBursts);
    }

    // From 0 to 1, while his life runs out.
    static float Peril => Run.IsInvulnerable ? 0 : Math.Clamp(1 - Run.TowerHp / Run.TowerHpMax / DangerBelow, 0, 1);

    protected override void OnFrame()
    {
        // Peril is 0 from 35% of full life upward and while he is invulnerable; below that, a new
        // beat waits until BeatSeconds have passed.
        if (Run.finish || Peril == 0 || beaten.Seconds < BeatSeconds)
            return;
        beaten = Since.Now;
        World.Audio.Play("heartbeat");
    }

    protected override void Arrange()
    {
        ArrowRangeMask.position = Wind.position = Run.HeroPosition;
        ArrowRangeMask.size = new(2 * Run.ArrowRange * Field.baseunit);

        Swell(ZhenFa, summoned.Left(ZhenFaSeconds));
        wheel.rotation = 200 * Ease.Out.At(1 - summoned.Left(ZhenFaSeconds));
        Swell(Wind, blown.Left(WindSeconds));
        Swell(glory, fallen.Left(GlorySeconds));
        veil.sceneObject.alpha = Ease.In.At(veiled.Left(VeilSeconds));

        // The edges of the screen redden with each wound, and beat like a heart when the end is near.
        danger.color = Run.daylight.Danger;
        // The stronger of wound and heartbeat wins; they don't add up. At 17.5% life Peril is 0.5
        // and its root 0.71, of which the beat leaves at least half, 0.35, between strokes.
        danger.sceneObject.alpha = Math.Max(pain * hurt.Left(0.5f), MathF.Sqrt(Peril) * (0.5f + 0.5f * beaten.Left(BeatSeconds)));
    }

    void BossBursts()
    {
        Explode(glory.position, steps: 3);
        Run.spoils.Burst(glory.position);
    }

    static void Play(Effect effect, Vector2 place, float width) => Run.arrowSkillAnimationManager.CreateSkill(place, effect, width);

    /// <summary>
    /// Grows fast, then fades: left 1 gives scale 0, left 0.5 gives 0.875 at full alpha, and below
    /// 0.4 the alpha sinks, to 0.5 at left 0.2.
    /// </summary>
    static void Swell(SceneObject picture, float left) =>
        (picture.scale, picture.alpha) = (new(1 - left * left * left), Math.Min(1, 2.5f * left));

    /// <summary>
    /// There is one veil for all events, so a new one replaces the colour and starts the fade
    /// again.
    /// </summary>
    void Veil(Color color)
    {
        veil.color = color;
        veiled = Since.Now;
    }
}
