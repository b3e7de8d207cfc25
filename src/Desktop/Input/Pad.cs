using Microsoft.Xna.Framework.Input;

namespace Halvex.Desktop;

/// <summary>The first game pad: its left stick steers, its cross chooses, and its buttons stand for keys.</summary>
sealed class Pad
{
    const Buttons Cross = Buttons.DPadLeft | Buttons.DPadRight | Buttons.DPadUp | Buttons.DPadDown;

    static readonly (Buttons Button, Key Key)[] Meanings =
    [
        (Buttons.A, Key.Enter), (Buttons.B, Key.Escape), (Buttons.Start, Key.Escape), (Buttons.Back, Key.F),
        (Buttons.X, Key.Q), (Buttons.Y, Key.E), (Buttons.RightShoulder, Key.R), (Buttons.RightTrigger, Key.T),
        (Buttons.LeftShoulder, Key.Tab),
        (Buttons.DPadLeft, Key.Left), (Buttons.DPadRight, Key.Right), (Buttons.DPadUp, Key.Up), (Buttons.DPadDown, Key.Down),
        (Buttons.LeftThumbstickLeft, Key.Left), (Buttons.LeftThumbstickRight, Key.Right),
        (Buttons.LeftThumbstickUp, Key.Up), (Buttons.LeftThumbstickDown, Key.Down),
    ];

    GamePadState before;

    /// <summary>Presses the keys, and returns the stick's tilt.</summary>
    public Vector2 Update(Input input)
    {
        var now = GamePad.GetState(0, GamePadDeadZone.Circular);
        foreach (var (button, key) in Meanings)
        {
            if (now.IsButtonDown(button) && before.IsButtonUp(button))
                input.PressKey(key, steers: !Cross.HasFlag(button));
        }
        before = now;
        input.Cross = new(Held(Buttons.DPadRight) - Held(Buttons.DPadLeft), Held(Buttons.DPadUp) - Held(Buttons.DPadDown));
        return now.ThumbSticks.Left.ToNumerics();
    }

    float Held(Buttons button) => before.IsButtonDown(button) ? 1 : 0;
}
