using System.Text;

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
    public void Edit() => World.Input.Focus = sceneObject;

    /// <summary>It takes no more than it can show.</summary>
    public void Type(string typed)
    {
        Composition = "";
        var (letters, room) = (maxLength - text.Length, line.sceneObject.size.X / Text.SmallestSize - WidthOf(text));
        Replace(caret, caret, string.Concat(typed.EnumerateRunes().Where(Allows)
            .TakeWhile(letter => (letters -= letter.Utf16SequenceLength) >= 0 && (room -= line.font.Advance(letter)) >= 0)));
    }

    protected internal override bool OnKey(Key key)
    {
        if (Composition != "")
            return true;    // the input method has the keys

        switch (key)
        {
            case Key.Backspace: Replace(Beside(-1), caret, ""); return true;
            case Key.Delete: Replace(caret, Beside(1), ""); return true;
            case Key.Left or Key.Right: caret = Beside((int)key.Direction.X); return true;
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
        var before = WidthOf(text[..caret] + Composition) * line.fontSize;
        var left = sceneObject.ToLocal(line.sceneObject.WorldRect.Min).X;
        pen.Fill(Rect.Around(new(left + Math.Min(before, line.Extent.X) + 1, sceneObject.Rect.Centre.Y), new(2, line.fontSize * 1.2f)), line.color);
    }

    // A "<" could begin a tag, wherever the text is shown.
    bool Allows(Rune letter) => digitsOnly ? letter.Value is >= '0' and <= '9' : letter.Value != '<' && line.font.Has(letter);

    float WidthOf(string letters) => letters.EnumerateRunes().Sum(line.font.Advance);

    // One letter from the caret. The rarest take two places.
    int Beside(int step)
    {
        var place = Math.Clamp(caret + step, 0, text.Length);
        return place < text.Length && char.IsLowSurrogate(text[place]) ? place + step : place;
    }

    void Replace(int from, int to, string with)
    {
        text = text[..from] + with + text[to..];
        caret = Math.Min(from + with.Length, text.Length);
    }
}
