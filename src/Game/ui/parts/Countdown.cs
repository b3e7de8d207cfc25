namespace Halvex;

/// <summary>A text that is written anew every second while it shows.</summary>
public class Countdown : Component
{
    Func<string>? words;

    /// <summary><paramref name="text"/> is asked at once, and then every second.</summary>
    public void Run(Func<string> text)
    {
        words = text;
        if (sceneObject.visible)
            OnShown();
    }

    protected override void OnShown()
    {
        if (words != null)
            Repeat(1, Write, realTime: true);
    }

    protected override void OnHidden() => Cancel(Write);

    void Write() => sceneObject.Get<Text>().text = words!();
}
