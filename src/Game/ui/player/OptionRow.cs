namespace Halvex;

/// <summary>A line of the settings: what the option is called, and the word for how it stands.</summary>
public class OptionRow : Component
{
    public Text word;
    public Image mark;

    /// <param name="words">For off and for on.</param>
    /// <param name="on">How the option stands.</param>
    public void Show(string[] words, bool on) => (word.text, mark.sprite) = (words[on ? 1 : 0], SpriteBank.At(on ? "switch_on" : "switch_off"));
}
