namespace Halvex;

/// <summary>Walks the hero with the stick. He stays in the middle of the screen, and takes his circling swords along.</summary>
public class ArrowPlayerMove : FieldPiece
{
    const float HandReach = 100, HandDegreesPerSecond = 900, PickUpUnitsPerStep = 60;

    public Stick stick;
    public Color greyStick;

    /// <summary>Units a second. Inside the field he takes two strides in each frame, and so is twice as fast.</summary>
    public float speed;

    /// <summary>The radius of the formation. Those who strike at the hero stand <see cref="ArrowEnemyPrefabManager.Reach"/> away.</summary>
    public float r = 300;

    readonly List<ArrowPrefabManager> Jianzhen = [];
    ArrowPrefabManager? AsSword;
    float formationAngle, handAngle;

    public Vector2 Place { get; set; }

    /// <summary>The radius within which he picks up orbs.</summary>
    public float PlayerExpCollider { get; private set; }

    /// <summary>The tilt of the stick, while he may walk.</summary>
    public Vector2 Tilt => Run.HeroMayWalk && !World.Clock.IsHeld ? stick.value : Vector2.Zero;

    public void TintStick(bool grey) => stick.background.Get<Image>().color = stick.handle.Get<Image>().color = grey ? greyStick : Color.White;

    /// <summary>Forms the circle anew with so many swords.</summary>
    public void UpdateJianzhenPos(int count)
    {
        Jianzhen.ForEach(static sword => sword.Init());
        Jianzhen.Clear();
        formationAngle = 0;
        for (var i = 0; i < count; i++)
            Jianzhen.Add(Unsheathe(Field.Spoke(i, count) * r, swordid: i, size: 1.5f, radius: 24));
    }

    public void DropSwords()
    {
        UpdateJianzhenPos(0);
        (AsSword, handAngle) = (null, 0);
    }

    /// <summary>Before each physics step.</summary>
    public void SwingSwords()
    {
        formationAngle = (formationAngle + 360 * Clock.StepLength / (6 - 0.25f * Jianzhen.Count)) % 360;
        for (var i = 0; i < Jianzhen.Count; i++)
            Jianzhen[i].sensor.HeadFor(Place + Field.Spoke(i, Jianzhen.Count, formationAngle) * r);
        SwingHandSword();
        UpdateDamage();
    }

    public void UpdateExpCollider() => PlayerExpCollider = Run.Values.ArrowExpRange * PickUpUnitsPerStep;

    // The enemies take a turn for each of his strides, so along the edge of the field both are half as lively.
    protected override void OnFrame()
    {
        if (World.Clock.IsHeld)
            return;

        var stride = Tilt * (1 + Run.skillbuff.AddSpeed / 100f) * speed * World.Clock.Delta;
        for (var strides = Field.IsInside(Place) ? 2 : 1; strides > 0; strides--)
        {
            Place = Field.Clamp(Place + stride);
            Run.UpdateEnemyTarget();
        }
        Run.Player.Walk(Tilt);
    }

    protected override void Arrange() => Run.Content.position = -Place;

    // It sweeps round to where the stick points, and so cuts what stands between.
    void SwingHandSword()
    {
        if (Run.skillbuff.AsSword + Run.passivebuff.AsSword <= 0)
        {
            AsSword?.Init();
            AsSword = null;
            return;
        }

        var most = HandDegreesPerSecond * Clock.StepLength;
        handAngle += Math.Clamp(MathF.IEEERemainder(Field.Degrees(Tilt) - handAngle, 360), -most, most);
        var offset = Field.Direction(handAngle) * HandReach;
        AsSword ??= Unsheathe(offset, SwordLook.Gold, size: 2.2f, radius: 36);
        AsSword.sensor.HeadFor(Place + offset);
    }

    ArrowPrefabManager Unsheathe(Vector2 offset, int swordid, float size, float radius)
    {
        var sword = Run.listarrow.Take().Launch(Place + offset, swordid, damage: 0, seconds: float.PositiveInfinity, size);
        (sword.Icon.circles, sword.sensor.radius) = (true, radius);
        return sword;
    }

    void UpdateDamage()
    {
        foreach (var sword in Jianzhen)
            sword.ArrowDamage = Percent.Up(Run.Values.Attack(Run.passivebuff.SwordArrayDamage));
        AsSword?.ArrowDamage = Percent.Up(Run.Values.Attack(Run.skillbuff.AsSword));
    }
}
