namespace Halvex.Workshop;

/// <summary>Asks before work is lost. It covers the frame too, so that the keys reach only its answers.</summary>
public class SceneQuestion : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Text tip, answer;

    Action agreed;

    public void Ask(string question, string yes, Action then)
    {
        Show();
        (tip.text, answer.text, agreed) = (question, yes, then);
    }

    protected override void OnCreate() => btns.OnClick(widget =>
    {
        Hide();
        if (widget.name == "confirm_btn")
            agreed();
    });
}
