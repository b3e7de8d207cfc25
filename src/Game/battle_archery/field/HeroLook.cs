namespace Halvex;

/// <summary>All that is seen of the hero: his figure, the swords that are ready and the marks of his buffs.</summary>
public class HeroLook : FieldPiece
{
    const float BetweenFootfalls = 0.24f, ReturnSeconds = 0.5f, ReturnBow = 70;

    // Bound by name from the document in assets/scenes.
    public Puppet figure;
    public SkillAnimationPrefabManager sign;
    public SceneObject Shield, FlyJian, halo, might, haste, guard, fortune, signGlow;
    public SceneObject[] JianProfab;

    readonly Dictionary<int, (Vector2 From, Since Began)> returns = [];
    Since footfall;
    Tally wounds;

    public bool FacesRight => figure.FacesRight;

    public void Dress(int skin)
    {
        figure.Enter(skin);
        (figure.FacesRight, wounds) = (false, default);
        sign.sceneObject.active = false;
        returns.Clear();
    }

    public void Walk(Vector2 tilt)
    {
        UpdatePlayerRotation(tilt.X);
        figure.Pace = Run.skillbuff.AddSpeed > 0 ? 0 : 160 * tilt.Length();
        if (tilt == Vector2.Zero || footfall.Seconds < BetweenFootfalls)
            return;
        footfall = Since.Now;
        Run.sparks.Footfall(Run.HeroPosition + Puppet.Feet, -tilt);
    }

    /// <summary>A sword has done its work, and flies home while it rests.</summary>
    public void CallBack(int swordid, Vector2 from) => returns[swordid] = (from, Since.Now);

    public void ShowSign(Effect effect)
    {
        sign.ShowUI(effect, signGlow.position, width: 120);
        Hear(effect.Sound, Run.HeroPosition, gap: 0.3f);
    }

    public void ShowBlow(int damage, Vector2 from)
    {
        Run.pOPManager.CreateWoundPOPPrefab(damage, ref wounds);
        Run.drama.HeroIsHurt(wounds.Sum / Run.TowerHpMax);

        // Blows are many and small: he flinches once for each number.
        if (wounds.Sum == damage)
            figure.Flinch(Field.Direction(from, Run.HeroPosition) * 5);
    }

    protected override void Arrange()
    {
        var time = (float)(World.Clock.Time % 3600);
        sceneObject.position = Run.HeroPosition;
        (FlyJian.rotation, halo.rotation) = (FacesRight ? 90 : -90, time * 40);
        ShowBuffs(Run.skillbuff);
        UpdateJianPrefab(time);
    }

    void ShowBuffs(ArrowSkillBuff buffs)
    {
        signGlow.active = sign.sceneObject.active;
        Shield.active = buffs.ReflectShield + Run.passivebuff.ReflectShield > 0;
        FlyJian.active = buffs.AddSpeed > 0;
        halo.active = Run.IsInvulnerable;
        might.active = buffs.DamageAdd + buffs.AddAtk + buffs.AllHpToAtk + buffs.AddCrit + buffs.AddTrueDamage + buffs.OneHitKill > 0;
        haste.active = buffs.AddAtkSpeed + buffs.UseSword > 0;
        guard.active = buffs.DefendDeath > 0;
        fortune.active = buffs.AddLuck > 0;
    }

    void UpdatePlayerRotation(float horizontal)
    {
        if (horizontal != 0)
            figure.FacesRight = horizontal > 0;
    }

    // The swords that are not out stand in a fan behind his shoulders.
    void UpdateJianPrefab(float time)
    {
        var count = Run.queue.RemainjianMax;
        for (var swordid = 0; swordid < JianProfab.Length; swordid++)
        {
            var marker = JianProfab[swordid];
            var degrees = count == 1 ? (FacesRight ? 42 : -42) : (swordid - (count - 1) / 2f) * Math.Min(84, 170f / (count - 1));
            (marker.active, marker.rotation) = (Run.opening.HasHisSwords && Run.queue.Holds(swordid), 180 + degrees * 0.6f);
            marker.position = Field.Direction(90 + degrees) * (80 + 4 * MathF.Sin(time * 3 + swordid));
            if (returns.TryGetValue(swordid, out var flight))
                FlyHome(marker, flight.From - Run.HeroPosition, Ease.InOut.At(flight.Began.Left(ReturnSeconds)));
        }
    }

    // In a bow, turning once about itself.
    static void FlyHome(SceneObject sword, Vector2 from, float left)
    {
        sword.position = Vector2.Lerp(sword.position, from, left) + new Vector2(0, ReturnBow * MathF.Sin(MathF.PI * left));
        sword.rotation += 360 * left;
        sword.scale = new(float.Lerp(1, 1.7f, left));
    }
}
