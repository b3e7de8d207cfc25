using Halvex.Desktop;
using Microsoft.Xna.Framework.Input;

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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_far_end_of_the_longest_lists_takes_few_presses(bool pad)
    {
        game.BecomeVeteran();
        game.Click("song_btn");
        game.Press(Key.Down);
        Assert.InRange(PressesTo(() => World.Input.Focus!.FindAbove<SongRewardPrefabManager>()?.SongLvText.text == "100"), 1, 2);

        game.BackToMenu();
        game.EnterByDrawer("dictionary_btn");
        var pager = game.Shown<Pager>().First();
        Assert.True(pager.Pages > 1);
        Assert.InRange(PressesTo(() => pager.Page == pager.Pages - 1), 1, 2);

        int PressesTo(Func<bool> end)
        {
            var (presses, sticks) = (0, new Pad());
            for (; !end() && presses < 10; presses++)
            {
                if (pad)
                    sticks.Update(World.Input, new(Vector2.Zero, Vector2.UnitX, 0, 0, Buttons.None));
                else
                    World.Input.PressKey(Key.End);
                sticks.Update(World.Input, default);
                game.Frame();
            }
            return presses;
        }
    }

    [Fact]
    public void A_new_player_needs_only_the_pad_from_the_title_to_his_first_victory()
    {
        game.RunUntil(() => game.Manager.IsReady);
        PressUntil(() => game.CanClick("Start"), Key.Enter);
        PressUntil(() => game.CanClick("stage_btn") || game.CanClick("click_btn"), Key.Enter);
        PressUntil(() => game.Manager.Menu.arrowManager.sceneObject.active, Key.Enter);
        game.Run(6);
        PressUntil(() => game.CanClick("continue_btn"), Key.Escape, Key.Left, Key.Enter, Key.Left, Key.Enter);
        PressUntil(() => game.CanClick("stage_btn"), Key.Enter);

        PressUntil(() => World.Input.Focus?.name == "seal_btn", Key.Down);
        PressUntil(() => World.Input.Focus?.name == "stage_btn", Key.Right);
        PressUntil(() => game.Manager.IsBattleShown && game.CanClick("Move"), Key.Enter);
        PressUntil(() => !game.CanClick("Move"), Key.Escape);
        PressUntil(() => HalvexGameSettingInfo.auto, Key.Q);
        game.RunUntil(() => game.CanClick("continue_btn"), seconds: 300);

        void PressUntil(Func<bool> done, params ReadOnlySpan<Key> keys)
        {
            for (var press = 0; !done(); press++)
            {
                game.Check(press < 80, $"the {keys[press % keys.Length]} key leads on");
                game.PressOnPad(keys[press % keys.Length]);
                game.Run(0.5f);
            }
        }
    }

    [Fact]
    public void The_signs_name_the_buttons_that_the_player_has_in_his_hands()
    {
        game.EnterMenu();
        game.Give("20096x3");
        game.BeginRun();
        Assert.Equal(("Q", "E"), Signs());
        new Pad().Update(World.Input, new(Vector2.UnitX, Vector2.Zero, 0, 0, Buttons.None));
        Assert.Equal(("X", "Y"), Signs());
        World.Input.PadSigns = null;
        Assert.Equal(("Q", "E"), Signs());

        (string, string) Signs()
        {
            game.Frame();
            return (SignOn("select_btn"), SignOn("restart_btn"));
        }

        string SignOn(string button) => game.Shown<KeySign>().First(it => it.sceneObject.FindAbove<Control>()?.sceneObject.name == button).face.text;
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
