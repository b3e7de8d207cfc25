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
    public Text verdict;

    OutfitChange change;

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
        (change, verdict.text) = (default, "");
        btns.ShowOnly(First);
    }

    /// <summary>Something has been drawn, and this is what it would change for the wearer.</summary>
    public void Offer(OutfitChange drawn)
    {
        change = drawn;
        var effects = (change.Grown, change.Shrunk) switch
        {
            (0, 0) => "",
            (var more, 0) => $"，效果增{more}种",
            (0, var less) => $"，效果减{less}种",
            var (more, less) => $"，效果增{more}种减{less}种",
        };
        (verdict.text, verdict.color) = ($"换上新的：战力{change.FightValue:+0;-0;不变}{effects}", Palette.Get(change.Loses ? "cinnabar" : "jade"));
        btns.ShowOnly(change is { Gains: true, Loses: false } ? [Again, KeepBetter] : [Again, Keep, KeepOld]);
    }

    /// <summary>Goes on without the draw, but asks first if there is something to gain by it.</summary>
    public void Leave(Action go)
    {
        if (change.Gains)
            HalvexManager.instance.alertManager.ShowWarning(change.Loses ? "新的有得有失，真要作废？" : "新的比旧的好，真要作废？", "还没换上，走开就没了。", go);
        else
            go();
    }
}
