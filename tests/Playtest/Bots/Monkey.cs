using Kind = (System.Type?, string);

namespace Halvex.Tests;

/// <summary>
/// A player without a plan: it clicks, types, drags and waits at random, and starts the game again when it has quit. Only its curiosity leads it.
/// After every move it checks what must hold on any screen, and now and then that there is a way home.
/// </summary>
public sealed class Monkey(Playtest game, int seed)
{
    const int MovesOfOuting = 40, TriesToGetHome = 120;

    static readonly Key[] Keys = Enum.GetValues<Key>();
    static readonly string[] Words = ["草船借箭", "空城弹琴", "飞鸽传书", "子龙", " ", "WWWWWWWWWWWW", "<color=red>"];

    // Somebody may set the computer's clock meanwhile.
    static readonly TimeSpan[] Sleeps = [TimeSpan.FromHours(1), TimeSpan.FromDays(1), TimeSpan.FromDays(12)];

    // Whoever took these as often as the others would never get far.
    static readonly string[] Rare = ["quit_btn", "delres_btn", "restart_btn", "finish_btn"];

    readonly Chance chance = new(seed);
    readonly List<string> trail = [];

    // What was in reach after a click on such a thing.
    readonly Dictionary<Kind, Kind[]> known = [];

    readonly Queue<string[]> ways = [];

    /// <summary>The kinds of panel that it has seen.</summary>
    public HashSet<Type> Seen { get; } = [];

    bool InBattle => game.Manager.Menu.arrowManager.sceneObject.visible;

    bool IsHome => game.CanClick("more_btn");

    public void Play(int moves)
    {
        try
        {
            for (var move = 1; move <= moves; move++)
            {
                Move();
                Inspect();
                if (move % MovesOfOuting == 0)
                    SetOut(NextWay());
            }
        }
        catch (PlaytestException failure)
        {
            throw new PlaytestException($"{failure.Message}\nAfter {trail.Count} moves, the last being: {string.Join(", ", trail.TakeLast(20))}");
        }
    }

    void Move()
    {
        if (World.Input.Editing != null && chance.Range(0, 3) == 0)
            Do("type", () => game.Type(chance.OneOf(Words)));
        switch (chance.Range(0, 100))
        {
            case < 50: ClickSomething(); break;
            case < 54: Tap(Anywhere()); break;
            case < 56: Do("drag", () => game.Drag(Anywhere(), Anywhere())); break;
            case < 58: Do("wheel", () => World.Input.Wheel(chance.Range(-600, 600))); break;
            case < 63: Steer(); break;
            case < 72: Press(chance.OneOf(Keys)); break;
            case < 80: Press(chance.OneOf([Key.Escape, Key.Enter, Key.Tab])); break;
            case < 85 when InBattle: FightOn(); break;
            case < 85 when game.Manager.IsBattleShown: Command(); break;
            case < 88: Do("hurry", Hurry); break;
            case < 90: Do("hold", Hold); break;
            case < 98: Do("wait", () => game.Run(chance.Range(0f, 1))); break;
            case < 99: Do("sleep", () => game.Calendar.Advance(chance.Range(-30, 30) * chance.OneOf(Sleeps))); break;
            default: Do("leave", () => game.Restart()); break;
        }
    }

    void ClickSomething()
    {
        if ((NextStep() ?? Anything()) is not { } target)
            return;

        // One click in five is a double click.
        var clicks = chance.Range(0, 5) == 0 ? 2 : 1;
        target.parent?.FindAbove<Scroll>()?.Reveal(target);
        var spot = target.WorldRect.Centre;
        while (clicks-- > 0)
            Tap(spot);
        game.Run(0.3f);
        known[KindOf(target)] = [.. Targets.Reachable().Select(KindOf)];
    }

    // It is curious: while there is something that it has not tried yet, it takes the shortest way there that it knows.
    SceneObject? NextStep()
    {
        var choice = Targets.Reachable();
        chance.Shuffle(choice);
        var steps = new Queue<(Kind To, SceneObject First)>(choice.Select(widget => (KindOf(widget), widget)));
        for (HashSet<Kind> passed = []; steps.TryDequeue(out var step);)
        {
            if (!known.TryGetValue(step.To, out var beyond))
                return step.First;
            foreach (var next in beyond.Where(passed.Add))
                steps.Enqueue((next, step.First));
        }
        return null;
    }

    SceneObject? Anything()
    {
        var choice = Targets.Reachable().FindAll(widget => !Rare.Contains(widget.name));
        return choice.Count > 0 ? chance.OneOf(choice) : null;
    }

    // The rows of a list are alike, and differ in their numbers. A button of another panel is another one, though it has the same name.
    static Kind KindOf(SceneObject widget) => (widget.FindAbove<ManagerBase>()?.GetType(), widget.name.TrimEnd([.. "0123456789"]));

    // Several clicks and keys within one frame: whatever the first of them closes is still on the screen for the others.
    void Hurry()
    {
        for (var inputs = 3; inputs > 0; inputs--)
        {
            if (Targets.Reachable() is { Count: > 0 } choice && chance.Range(0, 2) == 0)
            {
                var spot = chance.OneOf(choice).WorldRect.Centre;
                game.Drag(spot, spot, frames: 0);
            }
            else
            {
                World.Input.PressKey(chance.OneOf([Key.Escape, Key.Enter, chance.OneOf(Keys)]));
            }
        }
    }

    // The panel under the finger may close before that is lifted.
    void Hold()
    {
        World.Input.MoveTo(Anywhere());
        World.Input.Press();
        World.Input.MoveTo(Anywhere());
        game.Frame();
        World.Input.PressKey(chance.OneOf([Key.Escape, Key.Enter, chance.OneOf(Keys)]));
        game.Run(chance.Range(0f, 0.5f));
        World.Input.MoveTo(Anywhere());
        World.Input.Release();
    }

    // Bosses, their prizes and defeat come only to whoever stays a while.
    void FightOn()
    {
        if (game.CanClick("quit_btn"))
            Press(Key.Escape);
        for (var seconds = chance.Range(0, 60); seconds > 0 && InBattle && (!World.Clock.IsHeld || game.CanClick("card_1")); seconds--)
        {
            Steer();
            Press(Key.One);
            game.Run(1);
        }
    }

    // The keys alone lead a hero to an enemy.
    void Command()
    {
        for (var presses = chance.Range(0, 30); presses > 0 && game.Manager.IsBattleShown; presses--)
        {
            Press(chance.OneOf([Key.Enter, Key.Enter, Key.Tab]));
            game.Run(0.5f);
        }
    }

    void Steer() => Do("steer", () => game.Steer(new(chance.Range(-1, 2), chance.Range(-1, 2))));

    void Tap(Vector2 spot) => Do(Targets.At(spot)?.name ?? "nothing", () => game.Drag(spot, spot, frames: 0));

    void Press(Key key) => Do($"{key}", () => World.Input.PressKey(key));

    void Do(string name, Action move)
    {
        Seen.UnionWith(game.Shown<ManagerBase>().Select(panel => panel.GetType()));
        trail.Add(name);
        move();
        game.Frame();
        if (World.HasQuit)
            game.Restart();
    }

    void Inspect()
    {
        string[] flaws = [.. Flaws.OnScreen()];
        if (flaws.Length > 0)
        {
            // What slides by is judged where it comes to rest.
            game.Run(1);
            flaws = [.. Flaws.OnScreen()];
        }
        game.Check(flaws.Length == 0, $"the screen has no flaws, but:\n{string.Join("\n", flaws)}\n");
        game.Check(!IsHome || World.Clock.Scale == 1, "time goes at its own pace in the menu");
        game.Check(!World.Clock.IsHeld || !Targets.Reachable().Exists(widget => widget.Find<Stick>() != null), "an open field does not stand still");
    }

    /// <summary>From wherever it is, through the menu. Where something comes between, it stays.</summary>
    public void SetOut(params string[] way)
    {
        GoHome();
        foreach (var door in way.TakeWhile(game.CanClick))
            Do(door, () => game.Click(door));
    }

    // Through every door once, and then all over again: by chance alone it would seldom find those that lie behind doors.
    string[] NextWay()
    {
        if (ways.Count == 0)
        {
            var all = game.Ways();
            chance.Shuffle(all);
            all.ForEach(ways.Enqueue);
        }
        return ways.Dequeue();
    }

    /// <summary>With keys alone, but for giving up a battle or the mountain. From the choice of a team, the only way leads through one.</summary>
    void GoHome()
    {
        for (var tries = 0; !IsHome; tries++)
        {
            game.Check(tries < TriesToGetHome, "there is a way back to the menu");
            World.Input.Focus = null;
            if (InBattle && Array.Find(["confirm_btn", .. Rare], game.CanClick) is { } surrender)
                Do(surrender, () => game.Click(surrender));
            else if (game.Manager.IsBattleShown && Array.Find(["Confirm", "Quit"], game.CanClick) is { } retreat)
                Do(retreat, () => game.Click(retreat));
            else if (game.Manager.Menu.rouletteManager.sceneObject.visible && game.Manager.alertManager.sceneObject.visible && game.CanClick("confirm_btn"))
                Do("go down", () => game.Click("confirm_btn"));
            else if (game.Manager.selectplayermanager.sceneObject.visible && game.CanClick("all_btn"))
                Do("team", MarchOut);
            else if (game.Story.sceneObject.visible)
                Press(Key.Enter);   // a story that is new can't be skipped
            else
                Press(chance.OneOf([Key.Escape, Key.Escape, Key.Enter, Key.One]));

            // A panel that breaks into a fight listens only once the fingers have rested.
            game.Run(InBattle ? 0.6f : 0.25f);
            Inspect();
        }
    }

    void MarchOut()
    {
        game.Click("all_btn");
        game.ChooseTeam();
    }

    Vector2 Anywhere() => World.Canvas.At(new(chance.Range(0f, 1), chance.Range(0f, 1)));
}
