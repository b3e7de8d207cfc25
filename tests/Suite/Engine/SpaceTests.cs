namespace Halvex.Tests;

public sealed class SpaceTests : IDisposable
{
    readonly Playtest game = new(scene: _ => { });
    readonly Space space = new();
    readonly List<Body> touched = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_sensor_meets_all_on_its_way_in_order_however_fast_it_is()
    {
        var (far, near) = (Disc<Body>(900, 0), Disc<Body>(100, 15));
        Disc<Body>(500, 21);
        Sensor().HeadFor(new(1000, 0));
        space.Step();
        Assert.Equal([near, far], touched);
    }

    [Fact]
    public void Only_the_start_of_a_contact_counts()
    {
        var (body, sensor) = (Disc<Body>(0, 0), Sensor());
        Steps(5);
        Assert.Single(touched);

        body.PutAt(new(0, 100));
        space.Step();
        body.PutAt(default);
        Steps(5);
        Assert.Equal(2, touched.Count);

        sensor.PutAt(default);  // used anew
        space.Step();
        Assert.Equal(3, touched.Count);
    }

    [Fact]
    public void What_is_hidden_touches_nothing_more()
    {
        Disc<Body>(50, 0).sceneObject.active = false;
        var first = Disc<Body>(100, 0);
        Disc<Body>(200, 0);
        var sensor = Sensor();
        sensor.onTouch += _ => sensor.sceneObject.active = false;
        sensor.HeadFor(new(300, 0));
        Steps(2);
        Assert.Equal([first], touched);
    }

    [Theory]
    [InlineData(true, 20)]
    [InlineData(false, 0)]
    public void Solid_bodies_part_even_from_the_same_spot(bool solid, float distance)
    {
        var (a, b) = (Disc<Body>(0, 0), Disc<Body>(0, 0));
        b.solid = solid;
        Steps(20);
        Assert.Equal(distance, Vector2.Distance(a.Place, b.Place), 0.01f);
    }

    [Fact]
    public void Who_walks_does_not_push_who_stands()
    {
        var (stander, walker) = (Disc<Body>(0, 0), Disc<Body>(-30, 0));
        walker.velocity = new(100, 0);
        Steps(50);
        Assert.Equal(Vector2.Zero, stander.Place);
        Assert.InRange(walker.Place.X, -20, -17);
    }

    [Fact]
    public void A_body_is_drawn_at_an_even_pace_though_steps_and_frames_differ()
    {
        var body = Disc<Body>(0, 0);
        body.velocity = new(600, 0);
        World.Root.Add<Stepper>().Space = space;
        game.Run(0.1f);
        for (var frame = 7; frame < 30; frame++)
        {
            game.Frame();
            World.Root.Arrange();
            Assert.Equal(10 * frame - 600 * Clock.StepLength, body.sceneObject.position.X, 0.1f);
        }
    }

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            space.Step();
    }

    Sensor Sensor()
    {
        var sensor = Disc<Sensor>(0, 0);
        sensor.onTouch = touched.Add;
        return sensor;
    }

    T Disc<T>(float x, float y) where T : Body, new()
    {
        var body = new SceneObject("disc", World.Root).Add<T>();
        body.radius = 10;
        body.PutAt(new(x, y));
        space.Add(body);
        return body;
    }

    sealed class Stepper : Component
    {
        public Space Space;

        protected override void OnStep() => Space.Step();
    }
}
