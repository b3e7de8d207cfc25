namespace Halvex;

/// <summary>What a sword does after a hit: it is gone, it flies on, or it flies on for a few more and grows heavier.</summary>
public enum SwordMode { Single, Piercing, Chaining }

/// <summary>A sword in the air, or a fire or tornado: whatever hurts the enemies that it touches.</summary>
public class ArrowPrefabManager : FieldPiece
{
    const float BeyondHero = 200, BeyondEnemyPerStep = 100;

    // Bound by name from the document in assets/scenes.
    public Sensor sensor;
    public SwordLook Icon;

    public int ArrowDamage;
    public SwordMode type;
    public int ArrowCount;          // hits left after the next, when it chains
    public bool ArrowCrit;
    public float ArrowFrozen;       // an enemy that it hits is slow for so long
    public bool AddRemainCount;     // it is one of the queue, and goes back there
    public bool Shuttles;           // a link sword: out through an enemy, back through the hero

    int sworidid;
    float autotime;                 // seconds until it is put away
    bool self;                      // its next flight goes to the hero
    (Vector2 Goal, float Delay, float Seconds) flight;

    /// <summary>Starts a new life as a piercing sword that stands still.</summary>
    public ArrowPrefabManager Launch(Vector2 place, int swordid, int damage, float seconds, float size = 1)
    {
        ArrowDamage = damage;
        type = SwordMode.Piercing;
        ArrowCount = 0;
        ArrowCrit = false;
        ArrowFrozen = 0;
        AddRemainCount = false;
        Shuttles = false;
        self = false;
        sworidid = swordid;
        flight = default;
        DoMoveTime(seconds);
        sensor.PutAt(place);
        (sensor.velocity, sensor.radius) = (Vector2.Zero, 12 * size);
        Icon.UpdateUI(swordid, size);
        return this;
    }

    /// <summary>It is put away after so many seconds.</summary>
    public void DoMoveTime(float time) => autotime = time;

    /// <summary>Flies straight there, and stays.</summary>
    public void FlyTo(Vector2 goal, float seconds, float delay = 0) => flight = (goal, delay, seconds);

    /// <summary>Puts it away.</summary>
    public void Init()
    {
        sceneObject.active = false;
        if (AddRemainCount)
        {
            Run.AddJianCount(sworidid);
            Run.Player.CallBack(sworidid, from: sensor.Place);
        }
        AddRemainCount = false;
    }

    /// <summary>Before each physics step.</summary>
    public void Steer()
    {
        if (autotime < Clock.StepLength / 2)
        {
            Init();
            return;
        }

        autotime -= Clock.StepLength;
        if (Shuttles && flight.Seconds <= 0)
            LinkSwordFindEnemy();
        if (flight.Delay > 0)
            flight.Delay -= Clock.StepLength;
        else if (flight != default)
            Fly();
    }

    protected override void OnCreate() => sensor.onTouch = body => Hit(body.sceneObject.Get<ArrowEnemyPrefabManager>());

    void Fly()
    {
        sensor.HeadFor(flight.Goal, Math.Max(Clock.StepLength, flight.Seconds));
        flight.Seconds -= Clock.StepLength;
    }

    void LinkSwordFindEnemy()
    {
        if ((self ? Run.HeroPosition : Run.HighestEnemy()?.Place) is not { } through)
            return;
        var beyond = Field.Direction(sensor.Place, through) * (self ? BeyondHero : Run.ArrowRange * BeyondEnemyPerStep);
        FlyTo(through + beyond, Run.Values.FlightSeconds(Field.Steps(sensor.Place, through), atLeast: 1));
        self = !self;
    }

    // The fallen take no damage, but they stop a sword all the same.
    void Hit(ArrowEnemyPrefabManager enemy)
    {
        if (enemy.IsTarget)
        {
            if (type == SwordMode.Chaining)
                Run.arrowSkillAnimationManager.CreateSkill(enemy.Place, Effect.Slash, width: 140);
            enemy.DamageUpdateUI(this);
        }

        if (type == SwordMode.Chaining)
            ArrowDamage += Percent.Up(ArrowDamage * 0.5f);
        if (type != SwordMode.Piercing && --ArrowCount < 0)
            Init();
    }
}
