using Halvex.Desktop;
using Microsoft.Xna.Framework.Input;

namespace Halvex.Tests;

/// <summary>What the game hears of a pad, frame by frame.</summary>
public sealed class PadStateTests : IDisposable
{
    readonly Playtest game = new(scene: root => new SceneObject("ear", root) { size = World.Canvas.Size, blocks = true }.Add<Ear>());
    readonly Pad pad = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void However_slanting_and_shaky_a_push_of_the_stick_is_one_step()
    {
        foreach (var (x, y) in new[] { (0.2f, 0.3f), (0.4f, 0.8f), (0.75f, 0.7f), (0.4f, 0.9f), (0.1f, 0.1f), (-0.9f, -0.4f) })
            Tell(x, y);
        Assert.Equal([Key.Up, Key.Left], game.Find<Ear>().Heard);
    }

    [Fact]
    public void A_finger_may_rest_on_the_trigger()
    {
        Tell(trigger: 0.2f);
        Tell(trigger: 0.9f);
        Tell(trigger: 1);
        Assert.Equal([Key.T], game.Find<Ear>().Heard);
    }

    [Fact]
    public void A_pad_that_is_lost_leaves_its_player_away_until_he_presses_something()
    {
        Tell(x: 1);
        pad.Update(World.Input, default);
        Assert.True(World.Device.IsPlayerAway);
        Tell(trigger: 1);
        Assert.False(World.Device.IsPlayerAway);
    }

    [Fact]
    public void A_trigger_that_never_quite_rests_is_no_sign_of_a_player()
    {
        pad.Update(World.Input, new(default, default, 0.01f, 0, Buttons.LeftTrigger));
        Assert.Null(World.Input.PadSigns);
    }

    void Tell(float x = 0, float y = 0, float trigger = 0) => pad.Update(World.Input, new(new(x, y), default, 0, trigger, Buttons.None));

    sealed class Ear : Component, IKeyHandler
    {
        public List<Key> Heard { get; } = [];

        public bool OnKey(Key key)
        {
            Heard.Add(key);
            return true;
        }
    }
}
