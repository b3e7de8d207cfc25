using Halvex.Workshop;

namespace Halvex.Tests;

public sealed class DemoTests : IDisposable
{
    readonly Playtest game = new(scene: _ => { });

    public void Dispose() => game.Dispose();

    static AStarManager.NodeItem[,] Board(int columns, int rows)
    {
        var nodes = new AStarManager.NodeItem[columns, rows];
        for (var i = 0; i < nodes.Length; i++)
            nodes[i % columns, i / columns] = new(i % columns, i / columns, 0, wall: false);
        return nodes;
    }

    [Fact]
    public void A_search_starts_at_no_cost_whatever_came_before()
    {
        var nodes = Board(101, 1);
        var search = new PathSearch<AStarManager.NodeItem>(nodes, FindPath.LongestPath);
        Assert.Equal(Enumerable.Range(1, 99), search.FindingPath(nodes[0, 0], nodes[99, 0]).Path.Select(node => node.x));
        Assert.Equal(2, search.FindingPath(nodes[99, 0], nodes[97, 0]).Path.Count);
        Assert.Equal(6, search.looktime);
        Assert.Empty(search.FindingPath(nodes[0, 0], nodes[100, 0]).Path);
    }

    [Fact]
    public void A_range_is_measured_as_if_there_were_no_walls()
    {
        var nodes = Board(7, 7);
        Assert.Equal(13, new MovementRange(nodes, nodes[2, 2], 2).listopen.Distinct().Count());
        nodes[3, 2].isWall = true;
        Assert.Contains(nodes[6, 2], new MovementRange(nodes, nodes[2, 2], 4).listopen);
        Assert.Equal(2, nodes[4, 2].movestep);
    }

    [Fact]
    public void The_pool_hands_out_the_oldest_and_takes_each_back_once()
    {
        var pool = ObjectPool.GetInstance();
        var (first, second) = (pool.GetObj("Bullet"), pool.GetObj("Bullet"));
        second.Get<BulletManager>().After(1, () => pool.RecycleObj(second));
        foreach (var bullet in new[] { second, first, second })
            pool.RecycleObj(bullet);

        Assert.Equal([second, first], new[] { pool.GetObj("Bullet"), pool.GetObj("Bullet") });
        Assert.DoesNotContain(pool.GetObj("Bullet"), new[] { first, second });
        game.Run(2);
        Assert.True(second.active);
    }

    [Fact]
    public void Without_an_enemy_a_shot_follows_the_weapon_and_ends_a_second_beyond_the_border()
    {
        game.OpenScene("knight");
        var knight = game.Find<KnightPlayerManager>();
        (knight.Enemy, knight.Weapon.rotation) = (null, -90);
        knight.rigidbody2D.PutAt(new(20, -260));
        knight.CreateBullet();
        var bullet = game.Shown<BulletManager>().Single().sceneObject;
        game.RunUntil(() => !bullet.active);
        Assert.Equal(20, bullet.position.X, tolerance: 0.1);
        Assert.Equal(-316 - 150, bullet.position.Y, tolerance: 3);
    }

    [Theory]
    [InlineData(0, -1, 90)]
    [InlineData(0, 1, -90)]
    [InlineData(1, 0, -180)]
    [InlineData(-1, -1, 45)]
    public void Aiming_counts_from_the_left(float x, float y, float degrees) => Assert.Equal(degrees, CustomEditorTest.VectorAngle(new(x, y)), tolerance: 0.001);

    [Fact]
    public void A_test_host_in_the_settings_takes_the_place_of_the_stand_ins()
    {
        game.OpenScene("checks");
        var port = game.Backend.Addresses.WebPort;
        File.WriteAllText(WorkshopFiles.Own("servers.json"), $$"""{"testHost":"localhost","testPort":{{port}}}""");
        game.Click("SocketTest");
        game.Click("HttpTest");
        game.Click("WeaponShow");
        game.Await(() => game.Sees("{\"result\":"));
        Assert.Equal(["localhost:22000", $"localhost:{port}"], game.Logged.Where(line => line.StartsWith("localhost")));
    }

    [Fact]
    public void The_rows_cover_the_view_after_any_move_and_never_pass_the_ends()
    {
        var window = new RowWindow(1000, 5);
        Assert.Equal([6], window.Follow(1.99f, downward: true));
        Assert.Equal([0], window.Follow(0, downward: false));
        Assert.Equal(Enumerable.Range(6, 994), window.Follow(2000, downward: true));
        Assert.Equal([993, 992], window.Follow(992.5f, downward: false));
        Assert.Equal(0, window.Follow(-9, downward: false).Last());
    }
}
