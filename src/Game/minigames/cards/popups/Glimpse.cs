namespace Halvex;

/// <summary>A look at the pile, which ends after five seconds or with its button.</summary>
public abstract class Glimpse : CardRoomPanel
{
    const float Seconds = 5;

    // Bound by name from the document in assets/scenes.
    public SceneObject Btn;

    /// <summary>Called once, when the player has seen enough.</summary>
    public Action? closed;

    public void Init() => Btn.OnClick(_ => Close());

    public override void Close()
    {
        CancelAll();
        base.Close();
        var then = closed;
        closed = null;
        then?.Invoke();
    }

    protected void ShowBriefly()
    {
        Show();
        World.Input.Ring.Forget();
        After(Seconds, Close);
    }
}
