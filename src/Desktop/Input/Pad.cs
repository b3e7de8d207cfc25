using Microsoft.Xna.Framework.Input;

namespace Halvex.Desktop;

/// <summary>The first game pad: its left stick steers, its right one turns pages, its cross chooses, and its buttons stand for keys.</summary>
sealed class Pad
{
    const Buttons Cross = Buttons.DPadLeft | Buttons.DPadRight | Buttons.DPadUp | Buttons.DPadDown;

    // Shares of their full way: from the first on, stick and trigger count as pressed; below the second, the stick is at rest again.
    const float Pressed = 0.6f, AtRest = 0.3f;

    static readonly (Buttons Button, Key Key)[] Meanings =
    [
        (Buttons.A, Key.Enter), (Buttons.B, Key.Escape), (Buttons.Start, Key.Escape), (Buttons.Back, Key.F),
        (Buttons.X, Key.Q), (Buttons.Y, Key.E), (Buttons.RightShoulder, Key.R), (Buttons.RightTrigger, Key.T),
        (Buttons.LeftShoulder, Key.Tab),
        (Buttons.DPadLeft, Key.Left), (Buttons.DPadRight, Key.Right), (Buttons.DPadUp, Key.Up), (Buttons.DPadDown, Key.Down),
    ];

    // Nobody needs to be told of the cross and A.
    static readonly Dictionary<Key, string> Signs = new()
    {
        [Key.Escape] = "B",
        [Key.Q] = "X",
        [Key.E] = "Y",
        [Key.R] = "RB",
        [Key.T] = "RT",
        [Key.F] = "Back",
    };

    GamePadState before;
    bool isPushed, isTurned;

    /// <summary>Presses the keys, and returns the stick's tilt.</summary>
    public Vector2 Update(Input input, GamePadState now)
    {
        // Without power it leaves its player as helpless as another window does.
        if (before.IsConnected && !now.IsConnected && input.PadSigns != null)
            World.Device.IsPlayerAway = true;
        foreach (var (button, key) in Meanings)
        {
            if (IsDown(now, button) && !IsDown(before, button))
                Press(input, key, steers: !Cross.HasFlag(button));
        }
        before = now;
        input.Cross = new(Held(Buttons.DPadRight) - Held(Buttons.DPadLeft), Held(Buttons.DPadUp) - Held(Buttons.DPadDown));

        var tilt = now.ThumbSticks.Left.ToNumerics();
        if (Push(tilt, ref isPushed) is { } way)
            Press(input, way);
        if (Push(now.ThumbSticks.Right.ToNumerics(), ref isTurned) is { } leaf)
            Press(input, leaf switch { Key.Up => Key.PageUp, Key.Down => Key.PageDown, Key.Left => Key.Home, _ => Key.End });
        return tilt;
    }

    // Only this is a sign of its player: not every trigger comes quite to rest.
    static void Press(Input input, Key key, bool steers = true)
    {
        (input.PadSigns, World.Device.IsPlayerAway) = (Signs, false);
        input.PressKey(key, steers);
    }

    // The direction in which a stick has just been pushed. No thumb pushes quite straight.
    static Key? Push(Vector2 tilt, ref bool pushed)
    {
        var before = pushed;
        pushed = tilt.Length() >= (before ? AtRest : Pressed);
        return !pushed || before ? null
            : Math.Abs(tilt.X) > Math.Abs(tilt.Y) ? tilt.X < 0 ? Key.Left : Key.Right : tilt.Y < 0 ? Key.Down : Key.Up;
    }

    // A finger that only rests on the trigger casts no spell.
    static bool IsDown(GamePadState pad, Buttons button) => button == Buttons.RightTrigger ? pad.Triggers.Right >= Pressed : pad.IsButtonDown(button);

    float Held(Buttons button) => before.IsButtonDown(button) ? 1 : 0;
}
