namespace Halvex.Workshop;

/// <summary>Two buttons that decide what a third one does, and bars that fill by themselves.</summary>
public class ButtonTest : Component
{
    const float StepSeconds = 2;
    const int Step = 10, Full = 100;

    // Bound by name from the document in assets/scenes.
    public Button button1, button2, buttonTest;
    public Bar[] radial, bar;
    public Text percent;

    int count;

    protected override void OnCreate()
    {
        Repeat(StepSeconds, AddTime);
        (button1.onClick, button2.onClick) = (button1Click, button2Click);
    }

    void button1Click() => buttonTest.onClick = buttonTestClick1;

    void button2Click() => buttonTest.onClick = buttonTestClick2;

    static void buttonTestClick1() => Log.Info("test1");

    void buttonTestClick2() => Log.Info(buttonTest.sceneObject.name);

    void AddTime()
    {
        count = (count + Step) % Full;
        percent.text = $"{count}";
        foreach (var widget in radial.Concat(bar))
            widget.value = (float)count / Full;
    }
}
