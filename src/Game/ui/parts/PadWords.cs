namespace Halvex;

/// <summary>A text that has other words for whoever plays with a pad.</summary>
public class PadWords : Component
{
    public string padText;

    string? keyText;

    protected override void OnFrame()
    {
        var text = sceneObject.Get<Text>();
        keyText ??= text.text;
        text.text = World.Input.PadSigns == null ? keyText : padText;
    }
}
