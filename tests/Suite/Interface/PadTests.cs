namespace Halvex.Tests;

public sealed class PadTests : IDisposable
{
    static readonly Key[] Cross = [Key.Up, Key.Down, Key.Left, Key.Right];

    readonly Playtest game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_cross_leads_to_every_button_of_every_room()
    {
        game.BecomeVeteran();
        List<string> unreached = [];
        foreach (var way in game.Ways())
        {
            foreach (var door in way)
                game.Click(door);
            game.Run(0.3f);
            unreached.AddRange(Unreached().Select(button => $"{way[^1]}: {button.name}"));
            game.BackToMenu();
        }
        Assert.Empty(unreached);
    }

    // From the button that the first press chooses, every way that there is.
    List<SceneObject> Unreached()
    {
        HashSet<SceneObject> reached = [];
        Queue<SceneObject> next = [];
        Step(null, Key.Down);
        while (next.TryDequeue(out var from))
        {
            foreach (var key in Cross)
                Step(from, key);
        }
        return Targets.Reachable().FindAll(it => it.Find<Control>() is { focusable: true, keys: [] } && !reached.Contains(it));

        void Step(SceneObject? from, Key key)
        {
            World.Input.Focus = from;
            from?.parent?.FindAbove<Scroll>()?.Reveal(from);
            game.PressOnPad(key);
            if (World.Input.Focus is { } to && reached.Add(to))
                next.Enqueue(to);
        }
    }
}
