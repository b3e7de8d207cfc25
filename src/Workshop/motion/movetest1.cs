/*
 * Runs a small test scene of motions that go on side by side. OnCreate starts the looping circle
 * and puts both cubes at the start of the round; the buttons then send cube1 or cube2 along it
 * through Follow. OnStep turns the stick into the player's velocity and updates contacts, which
 * was given Report to log touches. OnFrame steers the enemies towards the player and turns cube2
 * by comparing its position with lastOfCube2.
 */
namespace Halvex.Workshop;

/// <summary>A player whom the stick drives and enemies chase, a circle that tilts and grows, and two things that follow a path.</summary>
public class movetest1 : Component
{
    const float CircleSeconds = 2, Tilt = 60, Growth = 3, StraightSeconds = 10, CurvedSeconds = 5;
    const int Resolution = 10;

    // A body that rests against another is parted from it only up to a hair.
    const float Skin = 1;

    // Bound by name from the document in assets/scenes.
    public SceneObject cube1, cube2, zhen, ControlJian;
    public SceneObject[] movepaths, btns;
    public Body rb;
    public Body[] Enemys;
    public Arena arena;
    public Stick stick;

    public float EnemySpeed, speed;

    readonly Contacts contacts;
    Vector2 lastOfCube2;

    public movetest1() => contacts = new(Report);

    SceneObject Player => rb.sceneObject;

    /// <summary>The round through the points, which ends where it begins.</summary>
    List<Vector2> Round => [movepaths[^1].position, .. movepaths.Select(point => point.position)];

    protected override void OnCreate()
    {
        // A button with any name but Move1 runs Move2.
        btns.OnClick(button => (button.name == "Move1" ? (Action)Move1 : Move2)());
        zhen.Animate(CircleSeconds, share =>
        {
            zhen.Children[0].rotation = 360 * share;
            // The cosine flattens the height as the circle tilts. Halfway the scale is 2 by 2 *
            // cos 30°, about 1.73; at the end it is 3 by 1.5.
            zhen.scale = float.Lerp(1, Growth, share) * new Vector2(1, MathF.Cos(float.DegreesToRadians(Tilt * share)));
        }).Eased(Ease.Linear).Looped();
        // lastOfCube2 starts level with cube2, so OnFrame does not turn the cube before it has
        // moved.
        cube1.position = cube2.position = lastOfCube2 = Round[0];
    }

    protected override void OnStep()
    {
        rb.velocity = stick.value * speed * Clock.StepLength;
        ControlJian.rotation = Field.Degrees(stick.value) + 90;
        contacts.Update(arena, Player, rb.Place, rb.radius + Skin);
    }

    protected override void OnFrame()
    {
        // Normalizing a zero vector gives NaN, so an enemy exactly on the player gets zero
        // velocity instead.
        foreach (var enemy in Enemys)
            enemy.velocity = enemy.Place == rb.Place ? Vector2.Zero : Vector2.Normalize(rb.Place - enemy.Place) * World.Clock.Delta * EnemySpeed;
        // Without movement there is no direction to take, so a resting cube2 keeps its last
        // heading.
        if (cube2.position != lastOfCube2)
            (cube2.rotation, lastOfCube2) = (Field.Degrees(cube2.position - lastOfCube2), cube2.position);
    }

    /// <summary>
    /// For points A, B, C the round is C, A, B, C. Follow has already put cube1 on the first C, so
    /// only A, B, C are left to walk.
    /// </summary>
    void Move1() => Follow(cube1, Round.Skip(1), StraightSeconds).Eased(Ease.Out);

    void Move2() => Follow(cube2, Curves.CatmullRom(Round, Resolution), CurvedSeconds);

    Tween Follow(SceneObject it, IEnumerable<Vector2> path, float seconds)
    {
        // The earlier loop must end first, or a second press would leave two tweens moving the
        // same object.
        it.KillTweens();
        it.position = Round[0];
        return it.MoveAlong(path, seconds).Looped();
    }

    void Report(ContactPhase phase, Collider other)
    {
        Log.Info((other.isTrigger, phase) switch
        {
            (false, ContactPhase.Begins) => Player.name + "-------开始碰撞------------",
            (false, ContactPhase.Continues) => Player.name + "------正在碰撞-------------",
            (false, _) => Player.name + "------结束碰撞-------------",
            (true, ContactPhase.Begins) => "开始接触",
            (true, ContactPhase.Continues) => "接触持续中",
            (true, _) => "接触结束",
        });
        Log.Info(other.sceneObject.name);
    }
}
