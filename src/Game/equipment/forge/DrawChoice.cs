namespace Halvex;

/// <summary>
/// What a player may do with a draw: again, keep it, or stay with the old. The red button, which Enter presses, keeps the better of the two,
/// and nobody throws a better one away unasked.
/// </summary>
public class DrawChoice : Component
{
    const int Again = 0, Keep = 1, First = 2, KeepBetter = 3, KeepOld = 4;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;

    bool isBetter;

    public void Init(Action draw, Action keep, Action leave)
    {
        btns[First].OnClick(_ => draw());
        btns[Again].OnClick(_ => Leave(draw));
        btns[Keep].OnClick(_ => keep());
        btns[KeepBetter].OnClick(_ => keep());
        btns[KeepOld].OnClick(_ => leave());
    }

    public void Offer()
    {
        isBetter = false;
        btns.ShowOnly(First);
    }

    /// <summary>Something has been drawn, which may be better than what the piece has.</summary>
    public void Offer(bool better)
    {
        isBetter = better;
        btns.ShowOnly(better ? [Again, KeepBetter] : [Again, Keep, KeepOld]);
    }

    /// <summary>Goes on without the draw, but asks first if it is the better one.</summary>
    public void Leave(Action go)
    {
        if (isBetter)
            HalvexManager.instance.alertManager.ShowWarning("新的比旧的好，真要作废？", "还没换上，走开就没了。", go);
        else
            go();
    }
}
