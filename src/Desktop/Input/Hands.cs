using Microsoft.Xna.Framework.Input;

namespace Halvex.Desktop;

/// <summary>Tells the world what the player does with mouse, finger and keyboard. A finger arrives as the mouse.</summary>
sealed class Hands(Action toggleFullScreen)
{
    const int LeftButton = 1, RightButton = 3, Shift = 0x3, Alt = 0x300, ControlOrCommand = 0xCC0, Command = 0xC00;
    const int Special = 1 << 30, F11 = Special | 68;
    const float UnitsPerNotch = 130;

    static readonly (Keys Real, Key Key)[] Holdable = [(Keys.J, Key.J), (Keys.W, Key.W), (Keys.A, Key.A), (Keys.S, Key.S), (Keys.D, Key.D)];

    readonly Pad pad = new();
    int slot;
    TextField? editing;
    bool overButton;

    public void Update(View view, bool focused)
    {
        var input = World.Input;
        while (Sdl.Events.TryDequeue(out var what))
            Pass(what, view, input);

        input.Steering = input.Cross = Vector2.Zero;
        if (focused)
            input.Steering = pad.Update(input, ReadPad()) + HeldKeys();
        input.Held.Clear();
        foreach (var (real, key) in Holdable)
        {
            if (focused && Keyboard.GetState().IsKeyDown(real))
                input.Held.Add(key);
        }

        if (editing != input.Editing)
        {
            editing?.Composition = "";
            editing = input.Editing;
            Sdl.TakeText(editing == null ? null : view.PixelsOf(editing.sceneObject.WorldRect));
        }
        Sdl.KeepScreenOn(!World.Device.IsPlayerAway);
        if (overButton != input.IsOverButton)
            Mouse.SetCursor((overButton = input.IsOverButton) ? MouseCursor.Hand : MouseCursor.Arrow);
    }

    // One that changes from radio to cable may come back in another slot.
    GamePadState ReadPad()
    {
        var state = GamePad.GetState(slot, GamePadDeadZone.Circular);
        if (!state.IsConnected)
            slot = (slot + 1) % GamePad.MaximumGamePadCount;
        return state;
    }

    void Pass(Sdl.Event what, View view, Input input)
    {
        if (what.Kind is Sdl.Kind.MouseMotion or Sdl.Kind.MouseDown or Sdl.Kind.MouseUp)
            input.MoveTo(view.ToCanvas(new(what.X, what.Y)));

        if (what.Kind is Sdl.Kind.MouseDown or Sdl.Kind.KeyDown)
            input.PadSigns = null;
        if (what.Kind is Sdl.Kind.MouseDown or Sdl.Kind.KeyDown || what is { Kind: Sdl.Kind.Window, Change: Sdl.WindowChange.GotKeys })
            World.Device.IsPlayerAway = false;

        switch (what.Kind)
        {
            case Sdl.Kind.Window when what.Change is Sdl.WindowChange.LostKeys or Sdl.WindowChange.Minimised or Sdl.WindowChange.Hidden:
                World.Device.IsPlayerAway = true;
                break;
            // Windows heeds this only in a window that has the keys, and at the start none has.
            case Sdl.Kind.Window when what.Change is Sdl.WindowChange.GotKeys && editing == null:
                Sdl.TakeText(null);
                break;
            case Sdl.Kind.MouseDown when what.Button == LeftButton: input.Press(); break;
            case Sdl.Kind.MouseUp when what.Button == LeftButton: input.Release(); break;
            case Sdl.Kind.MouseDown when what.Button == RightButton: input.PressRight(); break;
            // Two fingers on a touchpad send many parts of a notch as 0, and each whole one once.
            case Sdl.Kind.MouseWheel when what.WheelY != 0: input.Wheel(-what.WheelY * UnitsPerNotch); break;
            case Sdl.Kind.TextInput: input.Type(what.Text); break;
            case Sdl.Kind.TextEditing: input.Editing?.Composition = what.Text; break;
            case Sdl.Kind.KeyDown: PassKey(what, input); break;
        }
    }

    void PassKey(Sdl.Event what, Input input)
    {
        var (key, first) = (KeyOf(what.KeyCode, what.Modifiers), what.Repeat == 0);
        if (first && (what.KeyCode == F11 || key == Key.Enter && (what.Modifiers & Alt) != 0))
            toggleFullScreen();
        // Only in a text does the system repeat a held key. What holding a direction does elsewhere, the input knows.
        else if (key != null && (first || input.Editing != null && key is Key.Left or Key.Right or Key.Backspace or Key.Delete))
            input.PressKey(key.Value);
    }

    static Key? KeyOf(int code, int modifiers) => code switch
    {
        'c' when (modifiers & ControlOrCommand) != 0 => Key.Copy,
        'v' when (modifiers & ControlOrCommand) != 0 => Key.Paste,
        _ when (modifiers & Command) != 0 => null,      // the system answers Command and Q, which is no Q
        '\t' => (modifiers & Shift) != 0 ? Key.BackTab : Key.Tab,
        '\r' or (Special | 88) => Key.Enter,
        '\e' => Key.Escape,
        '\b' => Key.Backspace,
        ' ' => Key.Space,
        127 => Key.Delete,
        >= '1' and <= '8' => Key.One + (code - '1'),
        'q' => Key.Q,
        'e' => Key.E,
        'r' => Key.R,
        'f' => Key.F,
        't' => Key.T,
        'p' => Key.P,
        'z' => Key.Z,
        'x' => Key.X,
        'c' => Key.C,
        'v' => Key.V,
        'j' => Key.J,
        'w' => Key.W,
        'a' => Key.A,
        's' => Key.S,
        'd' => Key.D,
        Special | 74 => Key.Home,
        Special | 75 => Key.PageUp,
        Special | 77 => Key.End,
        Special | 78 => Key.PageDown,
        Special | 79 => Key.Right,
        Special | 80 => Key.Left,
        Special | 81 => Key.Down,
        Special | 82 => Key.Up,
        _ => null,
    };

    static Vector2 HeldKeys()
    {
        var keys = Keyboard.GetState();
        float Held(Keys arrow, Keys letter) => keys.IsKeyDown(arrow) || keys.IsKeyDown(letter) ? 1 : 0;
        return new(Held(Keys.Right, Keys.D) - Held(Keys.Left, Keys.A), Held(Keys.Up, Keys.W) - Held(Keys.Down, Keys.S));
    }
}
