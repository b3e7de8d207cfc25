namespace Halvex;

/// <summary>Asks where in the pile the bomb shall go. Nobody is told the answer.</summary>
public class BoomPlaneMgr : CardRoomPanel
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, BoomBtn, PullDownBtns;
    public SceneObject BoomPlane, BoomCard, PullDownPlane;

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
        PullDownPlane.active = true;
        foreach (var (index, button) in PullDownBtns.Index())
            button.active = index < remainnum;
    }

    public void ClosePullDown() => Close();

    void OnButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        switch (widget.name)
        {
            case "bottom_btn": Close(); break;
            case "close_btn": ClosePullDown(); break;
            case "random_btn": PutAt(Chance.Looks.Range(0, remainnum)); break;
        }
    }

    void OnPullButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        PutAt(int.Parse(widget.name.Split('_')[2]));
    }

    void PutAt(int position)
    {
        Log.Info($"{position}");
        Close();
    }
}
