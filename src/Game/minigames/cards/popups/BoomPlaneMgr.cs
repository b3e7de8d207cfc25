namespace Halvex;

/// <summary>Asks where in the pile the keg shall go.</summary>
public class BoomPlaneMgr : CardRoomPanel
{
    const string boomselectcontent = "第{0}张";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, BoomBtn, PullDownBtns;
    public SceneObject BoomPlane, BoomCard, PullDownPlane;
    public Text[] Places;

    /// <summary>Is told the place from the top of the pile; null is anywhere.</summary>
    public Action<int?>? placed;

    /// <summary>The player would rather pull somebody down with the keg.</summary>
    public Action? pulled;

    /// <summary>The player closes the panel without a choice. Where he must choose, that is anywhere.</summary>
    public Action? back;

    int remainnum => Room.bcGameMgr.remainnum;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        PullDownBtns.OnClick(OnPullButtonClick);
        BoomCard.Throb(2.5f);
    }

    public void Show(bool pull)
    {
        Show();
        World.Input.Ring.Forget();
        (BoomPlane.active, PullDownPlane.active, BoomBtn[0].active) = (true, false, pull);
    }

    public override void Close()
    {
        base.Close();
        (BoomPlane.active, PullDownPlane.active, BoomBtn[0].active) = (false, false, true);
    }

    public void OpenPullDown()
    {
        Show(pull: false);
        ShowPlaces([]);
    }

    /// <summary>Offers the first places of the pile one by one, beside the other choices, and names who is to draw there.</summary>
    public void ShowPlaces(IReadOnlyList<string> drawers)
    {
        PullDownPlane.active = true;
        foreach (var (index, place) in Places.Index())
            place.text = string.Format(boomselectcontent, index + 1) + (index < drawers.Count ? $"\n{drawers[index]}" : "");
        foreach (var (index, button) in PullDownBtns.Index())
            button.active = index < remainnum;
    }

    public void ClosePullDown() => Close();

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "pulldown_btn": pulled?.Invoke(); break;
            case "bottom_btn": PutAt(KegMove.Bottom); break;
            case "close_btn" when back != null:
                ClosePullDown();
                back();
                break;
            case "random_btn" or "close_btn": PutAt(null); break;
        }
    }

    void OnPullButtonClick(SceneObject widget) => PutAt(int.Parse(widget.name.Split('_')[2]) - 1);

    void PutAt(int? place)
    {
        ClosePullDown();
        placed?.Invoke(place);
    }
}
