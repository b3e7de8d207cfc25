using Halvex.Desktop;

namespace Halvex.Tests;

/// <summary>What the game hears of mouse and keyboard.</summary>
public sealed class HandsTests : IDisposable
{
    readonly Playtest game = new(scene: _ => { });
    readonly Hands hands = new(toggleFullScreen: () => { });

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_fingers_on_a_touchpad_turn_no_wheel_before_a_whole_notch()
    {
        List<float> heard = [];
        World.Input.Wheeled += heard.Add;
        foreach (var notches in (int[])[0, 0, -1, 0])
            Tell(new() { Kind = Sdl.Kind.MouseWheel, WheelY = notches });
        Assert.Equal([130], heard);
    }

    [Theory]
    [InlineData('q', 0, 1)]
    [InlineData('q', 0x400, 0)]     // with Command
    [InlineData('v', 0x400, 1)]
    public void The_system_answers_command_and_a_letter_but_for_copy_and_paste(int letter, int modifiers, int keystrokes)
    {
        Tell(new() { Kind = Sdl.Kind.KeyDown, KeyCode = letter, Modifiers = (ushort)modifiers });
        Assert.Equal(keystrokes, World.Input.Keystrokes);
    }

    void Tell(Sdl.Event what)
    {
        Sdl.Events.Enqueue(what);
        hands.Update(View.Into(new(default, World.Canvas.Size)), focused: false);
    }
}
