namespace Halvex;

/// <summary>Lit while something waits behind its button. It asks by itself; only what is not saved needs a call of Refresh.</summary>
public class RedDot : LiveDisplay
{
    readonly List<Func<bool>> questions = [];

    /// <summary>Also true of a dot that is not in sight.</summary>
    public bool Calls => questions.Exists(static waits => waits());

    public bool IsLit => sceneObject.alpha > 0;

    /// <summary>From now on the dot is also lit while this says yes.</summary>
    public void Ask(Func<bool> waits)
    {
        questions.Add(waits);
        if (sceneObject.visible)
            Refresh();
    }

    public override void Refresh() => sceneObject.alpha = Calls ? 1 : 0;
}
