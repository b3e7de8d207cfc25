namespace Halvex;

/// <summary>Motions that follow one another in real time, each from its own second on, and that one tap brings to their end.</summary>
[KnowsPanels]
public sealed class Sequence
{
    const float PopSeconds = 0.24f, CountSeconds = 0.5f, TurnSeconds = 0.16f;

    readonly List<Tween> tweens = [];

    /// <summary><paramref name="show"/> is given 0 at once, and later the share that is done.</summary>
    public Tween Add(SceneObject actor, float start, float seconds, Action<float> show)
    {
        show(0);
        tweens.Add(actor.Animate(seconds, show).Delayed(start).InRealTime());
        return tweens[^1];
    }

    /// <summary>Springs into view from a smaller size, or is stamped down from a larger one.</summary>
    public Tween Pop(SceneObject actor, float start, float from = 0.6f) =>
        Add(actor, start, PopSeconds, share => (actor.alpha, actor.scale) = (Math.Min(1, 2 * share), new(float.Lerp(from, 1, share))))
            .Eased(from < 1 ? Ease.Overshoot : Ease.In);

    public Tween Count(Figure figure, float start, long to) =>
        Add(figure.sceneObject, start, CountSeconds, share => figure.Show((long)Math.Round((double)to * share)));

    /// <summary>A card narrows to a line, and widens again with its other side up.</summary>
    public Tween TurnOver(SceneObject card, float start, SceneObject back, SceneObject front)
    {
        front.awaited = true;
        return Add(card, start, TurnSeconds, share =>
        {
            card.scale.X = Math.Abs(1 - 2 * share);
            (back.active, front.active) = (share < 0.5f, share >= 0.5f);
        }).Eased(Ease.Linear);
    }

    public void At(SceneObject actor, float second, Action step) => Add(actor, second, 0, static _ => { }).Then(step);

    /// <summary>Jumps to the end. False when it was there already.</summary>
    public bool Finish()
    {
        var running = tweens.FindAll(tween => tween.IsRunning);
        tweens.Clear();
        running.ForEach(tween => tween.Finish());
        return running.Count > 0;
    }
}
