/*
 * Lets the player arm fields by click or key, writing straight into the list of the run. Show
 * starts from an empty list, while Restart keeps the one it finds and whirls at once. Both ways
 * end in HideSelect, whose whirl shrinks the wheel, hides the window and then calls finish, which
 * the opener has to set beforehand. While the whirl runs, clicks and keys change nothing.
 */
namespace Halvex;

/// <summary>Arms the fields of the wheel. It closes with a whirl, after which the pointer is placed.</summary>
public class RouletteSelectManager : ManagerBase, IKeyHandler
{
    const float WhirlDegrees = 1800, WhirlSeconds = 1, FieldDegrees = 360f / RouletteRun.Fields;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public RouletteWedge[] Selects;
    public SceneObject SelectBg, cursorMark, captions;
    public Text count, demand;

    /// <summary>Called once, when the whirl has ended.</summary>
    public Action? finish;

    Tween tweener;

    // Whoever closes it with nothing armed keeps these.
    List<int> armedBefore = [];

    // The wedge that the keys are on. Without one, Enter finishes.
    int? cursor;

    bool roulettetype => tweener.IsRunning;

    static RouletteRun Run => Game.Menu.rouletteManager.Run;

    protected override void OnCreate()
    {
        btns.OnClick(_ => HideSelect());
        // The key is turned back by as much as its wedge is turned, so it stays upright. With
        // eight fields, index 2 gives -90 and +90 degrees.
        foreach (var (index, wedge) in Selects.Index())
        {
            (wedge.sceneObject.rotation, wedge.key.rotation) = (-FieldDegrees * index, FieldDegrees * index);
            wedge.sceneObject.OnClick(_ => Toggle(index));
        }
    }

    public override void Show()
    {
        Open();
        // Only after Open, which copies the list into armedBefore.
        RouletteClear();
        Refresh();
    }

    /// <summary>Whirls again, with the same fields armed.</summary>
    public void Restart()
    {
        if (roulettetype)
            return;
        Open();
        HideSelect();
    }

    protected override void OnHidden() => tweener.Kill();

    public void RouletteClear() => Run.selectlist.Clear();

    public int GetListCount() => Run.selectlist.Count;

    public void HideSelect()
    {
        if (roulettetype)
            return;
        if (GetListCount() == 0)
        {
            Run.selectlist.AddRange(armedBefore);
            Refresh();
        }
        cursorMark.active = captions.active = false;
        World.Audio.Play("wheel-tick");
        tweener = SelectBg.Animate(WhirlSeconds, Whirl).Eased(Ease.In).Then(() =>
        {
            // Taken out before it is called, so it runs once, and the callback is free to set
            // another.
            var done = finish;
            finish = null;
            Hide();
            done?.Invoke();
        });
    }

    public bool OnKey(Key key)
    {
        // Keys are swallowed during the whirl, so they do not reach anything else.
        if (roulettetype)
            return true;
        switch (key)
        {
            // Wraps round: of eight wedges, 7 is followed by 0. With no cursor the sum is null,
            // and the keys start at wedge 0.
            case Key.Right or Key.Tab: cursor = (cursor + 1) % Selects.Length ?? 0; break;
            case Key.Left or Key.BackTab: cursor = (cursor + Selects.Length - 1) % Selects.Length ?? 0; break;
            case Key.Up: cursor ??= 0; break;
            case Key.Down: cursor = null; break;
            case Key.Enter or Key.Space when cursor is { } wedge: Input.Click(Selects[wedge].sceneObject); break;
            case >= Key.One and <= Key.Eight: Input.Click(Selects[key - Key.One].sceneObject); break;
            default: return false;
        }
        Refresh();
        return true;
    }

    void Open()
    {
        base.Show();
        (armedBefore, cursor) = ([.. Run.selectlist], World.Input.ByKeys ? 0 : null);
        captions.active = true;
        // Undoes the last whirl, which left the wheel at a scale of 0.
        Whirl(0);
        Refresh();
    }

    /// <summary>
    /// Over the share from 0 to 1 it makes five full turns while shrinking to nothing.
    /// </summary>
    void Whirl(float share) => (SelectBg.rotation, SelectBg.scale) = (WhirlDegrees * share, new(1 - share));

    void Toggle(int index)
    {
        if (!roulettetype && !Game.alertManager.Refuses(Run.Toggle(index)))
            Refresh();
    }

    void Refresh()
    {
        foreach (var (index, wedge) in Selects.Index())
            wedge.armed.active = Run.CheckIndex(index);
        (cursorMark.active, cursorMark.rotation) = (cursor != null, -FieldDegrees * cursor ?? 0);
        (count.text, count.color) = ($"{GetListCount()}", Palette.Get(Run.HasTooFewArmed ? "flame" : "gold-light"));
        demand.text = $"{Run.Turn.name}：至少选{Run.Turn.limitmin}条大道，至多{RouletteRun.MostArmed}条";
    }
}
