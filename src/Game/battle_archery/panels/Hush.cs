namespace Halvex;

/// <summary>
/// Keeps a panel that breaks into the fight deaf until the player's fingers have rested for a moment,
/// so that nothing which was meant for the fight answers it.
/// </summary>
public class Hush : Component
{
    const float RestSeconds = 0.5f;

    // Bound by name from the document in assets/scenes.
    public SceneObject cover;
    public SceneObject[]? keyHints;

    /// <summary>False where no choice is at stake: it listens after that moment, also to fingers that go on.</summary>
    public bool waitsForRest = true;

    int keystrokes;

    public void Begin()
    {
        keystrokes = World.Input.Keystrokes;
        Cover(true);
        After(RestSeconds, End, realTime: true);
    }

    protected override void OnShown() => Begin();

    protected override void OnFrame()
    {
        if (waitsForRest && cover.active && keystrokes != World.Input.Keystrokes)
            Begin();
    }

    void End() => Cover(false);

    void Cover(bool covered)
    {
        cover.active = covered;
        foreach (var hint in keyHints ?? [])
            hint.active = !covered;
    }
}
