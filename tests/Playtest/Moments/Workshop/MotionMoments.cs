using Halvex.Workshop;

namespace Halvex.Tests;

public static class MotionMoments
{
    [Moment]
    public static void DragSheathAndHops(Playtest game)
    {
        game.OpenScene("motion");
        var cat = game.Named("cat");
        game.Drag(cat.worldPosition + new Vector2(30), cat.worldPosition + new Vector2(130, -70));
        game.Picture("drag");
        game.Check(Vector2.Distance(cat.position, new(100, -100)) < 0.1f && game.Sees("down"), "the cat hangs where it was taken");

        game.Click("MoveByFill");
        var sheath = game.Find<MoveByFill>();
        foreach (var button in new[] { "WeaponHide", "WeaponLight", "MagicRotate" })
            game.Click(button);
        game.Picture("sheathed", settle: 1.5f);
        game.Check(sheath.weapon.fillAmount == 0.25f && sheath.magicBg.rotation is > 170 and < 200, "only the hilt shows, and the circle turns");
        game.Click("WeaponShow");
        game.Picture("drawn", settle: 1.2f);
        game.Check(sheath.weapon.fillAmount == 1, "the whole sword shows");

        game.Click("Movetest");
        var hopper = game.Find<Movetest>();
        game.Click("GotoStart");
        game.Picture("five", settle: 1.5f);
        game.Check(hopper.own.position == hopper.movepostion[4].position, "it rests on the fifth point");
        for (var round = 0; round < 6; round++)
        {
            game.Check(!game.Sees("Player Stand"), "it goes on");
            game.Click("GotoStart");
            game.Run(1.5f);
        }
        game.Check(game.Sees("Player Stand") && hopper.own.position == hopper.movepostion[0].position, "after thirty hops it stands");
    }

    [Moment]
    public static void ContactsAndPaths(Playtest game)
    {
        game.OpenScene("motion");
        game.Click("movetest1");
        var demo = game.Find<movetest1>();
        game.Click("Move1");
        game.Click("Move2");
        foreach (var (way, seconds) in new[] { (1, 0.8f), (-1, 1.5f) })
        {
            game.Steer(new(way, 0));
            game.Run(seconds);
            game.Check(way < 0 || demo.rb.Place == new Vector2(85, -140), "the wall stops him");
        }
        game.Steer(default);
        game.Picture("physics");
        var told = string.Join(' ', game.Logged.Where(line => line.Contains("碰撞") || line.Contains("接触")).Distinct()).Replace("-", "");
        game.Check(told == "Player开始碰撞 Player正在碰撞 Player结束碰撞 开始接触 接触持续中 接触结束", "wall and pond are reported in turn");
        foreach (var point in demo.movepaths)
            game.RunUntil(() => Vector2.Distance(demo.cube2.position, point.position) < 4, seconds: 5);
        game.RunUntil(() => Vector2.Distance(demo.cube1.position, demo.movepaths[2].position) < 4, seconds: 10);
        game.RunUntil(() => game.Logged.Contains("Enemy1"));
    }

    [Moment]
    public static void CurvesAndRows(Playtest game)
    {
        game.OpenScene("motion");
        game.Click("ArrowMovePath");
        var runner = game.Find<ArrowMovePath>();
        game.Picture("ellipse");
        game.Check(Math.Abs((runner.go.position / runner.vector2).Length() - 1) < 0.001f, "it runs on the ellipse");
        game.Click("circle_btn");
        game.Check(Math.Abs(Vector2.Distance(runner.go.position, runner.vector2) - runner.Circular_R) < 0.1f, "it runs on the circle");
        World.Input.Held.Add(Key.D);
        World.Input.Held.Add(Key.A);
        game.Picture("hyperbola", settle: 1);
        World.Input.Held.Clear();
        var (x, y) = (runner.go.position.X / runner.Hyperbola_a, runner.go.position.Y / runner.Hyperbola_b);
        game.Check(Math.Abs(x * x - y * y - 1) < 0.01f, "D wins over A");

        game.Click("UIFirst");
        game.Picture("first");
        var bar = game.Find<Slider>().sceneObject.WorldRect;
        game.Drag(bar.Centre, bar.Max + new Vector2(20), frames: 1);
        game.Click("before_btn");
        game.Picture("rows");
        game.Check(game.Sees(" Item： 6 数据：00993") && game.Sees("数据：00999") && game.Shown<ScheduleInfoItem>().Count() == 7, "seven rows reach the end");
        game.Click(game.Named("1"));
        game.Check(game.Logged.Count(line => line == "1") == 1, "a row that was filled often is clicked once");
    }
}
