namespace Halvex;

/// <summary>Lit while something waits behind its button. It asks by itself; only what is not saved needs a call of Refresh.</summary>
public class RedDot : LiveDisplay
{
    readonly List<Func<bool>> questions = [];

    public bool IsLit => sceneObject.alpha > 0;

    /// <summary>From now on the dot is also lit while this says yes.</summary>
    public void Ask(Func<bool> waits)
    {
        questions.Add(waits);
        if (sceneObject.visible)
            Refresh();
    }

    public override void Refresh() => sceneObject.alpha = questions.Exists(static waits => waits()) ? 1 : 0;
}
