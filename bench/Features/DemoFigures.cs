using Halvex.Workshop;

namespace Halvex.Bench;

/// <summary>Whether the workshop's demos stop making objects.</summary>
static class DemoFigures
{
    const int Times = 1000;

    public static void Measure()
    {
        using var game = new Playtest();
        game.OpenScene("knight");
        Print("shots", _ =>
        {
            game.Find<KnightPlayerManager>().CreateBullet();
            game.Run(0.1f);
        });

        game.OpenScene("motion");
        game.Click("UIFirst");
        Print("rows", row => game.Find<Slider>().value = (float)row / Times);
    }

    static void Print(string what, Action<int> step)
    {
        var before = World.Root.Tree().Count();
        for (var i = 1; i <= Times; i++)
        {
            step(i);
            if (i is Times / 10 or Times)
                Figure.Print($"objects made by {i} {what}", World.Root.Tree().Count() - before, "", i == Times ? "no more than before" : "");
        }
    }
}
