namespace Halvex.Engine;

/// <summary>A line that the player types.</summary>
public sealed class TextField : Control
{
    public Text line;
    public SceneObject? hint;
    public int maxLength = 40;
    public bool digitsOnly;
    public Action<string>? onValueChanged;

    /// <summary>It takes the keyboard whenever nothing else has it.</summary>
    public bool eager = true;

    int caret;

    public string text
    {
        get;
        set
        {
            value ??= "";
            caret = value.Length;
            if (value == field)
                return;
            field = value;
            onValueChanged?.Invoke(value);
        }
    } = "";

    /// <summary>What an input method is still putting together.</summary>
    public string Composition { get; set; } = "";

    bool IsEdited => World.Input.Editing == this;

    /// <summary>Takes the keyboard, as after a click.</summary>
    public void Edit() => World.Input.Edit(sceneObject);

    /// <summary>It takes no more than it can show.</summary>
    public void Type(string typed)
    {
        Composition = "";
        var room = line.sceneObject.size.X / Text.SmallestSize - text.Sum(line.font.Advance);
        Replace(caret, caret, new([.. typed.Where(Allows).Take(maxLength - text.Length).TakeWhile(letter => (room -= line.font.Advance(letter)) >= 0)]));
    }

    protected internal override bool OnKey(Key key)
    {
        if (Composition != "")
            return true;    // the input method has the keys

        switch (key)
        {
            case Key.Backspace: Replace(Math.Max(0, caret - 1), caret, ""); return true;
            case Key.Delete: Replace(caret, Math.Min(text.Length, caret + 1), ""); return true;
            case Key.Left or Key.Right: caret = Math.Clamp(caret + (int)key.Direction.X, 0, text.Length); return true;
            case Key.Home or Key.End: caret = key == Key.Home ? 0 : text.Length; return true;
            case Key.Paste: Type(World.Device.ReadClipboard().Trim()); return true;
            case Key.Copy: World.Device.WriteClipboard(text); return true;
            default: return key is not (Key.Escape or Key.Enter or Key.Tab or Key.BackTab or Key.Up or Key.Down);
        }
    }

    protected internal override void OnFrame()
    {
        // Once a message over it has closed, the player types on.
        if (eager && World.Input.Focus == null && Targets.At(sceneObject.WorldRect.Centre) == sceneObject)
            Edit();
        line.text = IsEdited ? text.Insert(caret, Composition) : text;
        hint?.active = line.text == "";
    }

    protected internal override void Draw(in Pen pen)
    {
        if (!IsEdited || World.Clock.RealTime % 1 > 0.6)
            return;
        var before = line.text.Take(caret + Composition.Length).Sum(line.font.Advance) * line.fontSize;
        var left = sceneObject.ToLocal(line.sceneObject.WorldRect.Min).X;
        pen.Fill(Rect.Around(new(left + Math.Min(before, line.Extent.X) + 1, sceneObject.Rect.Centre.Y), new(2, line.fontSize * 1.2f)), line.color);
    }

    // A "<" could begin a tag, wherever the text is shown.
    bool Allows(char letter) => digitsOnly ? char.IsAsciiDigit(letter) : letter != '<' && !char.IsControl(letter) && !char.IsSurrogate(letter);

    void Replace(int from, int to, string with)
    {
        text = text[..from] + with + text[to..];
        caret = Math.Min(from + with.Length, text.Length);
    }
}
