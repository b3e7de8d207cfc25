namespace Halvex;

/// <summary>The waiting room, with the price of a seat and the time spent waiting.</summary>
public class BoomCardWaitMgr : CardRoomPanel
{
    const int Stake = 12, ShortestWait = 12, LongestWait = 29;

    const string content = "匹配消耗{0}银币", waitcontent = "00:{0:00}", waittipcontent = "预计消耗{0}秒";

    static readonly int[] bets = [1, 2, 8, 20];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject readybtn, WaitPlane;
    public Text price, WaitTime, WaitTip;

    /// <summary>0 to 3.</summary>
    public int HardType;

    Action join;
    int invoketime;

    public void Init(Action onJoin)
    {
        join = onJoin;
        btns.OnClick(OnButtonClick);
    }

    public override void Show()
    {
        base.Show();
        price.text = string.Format(content, bets[HardType] * Stake);
        (readybtn.active, WaitPlane.active) = (true, false);
    }

    public override void Close()
    {
        base.Close();
        readybtn.active = false;
        CancelAll();
    }

    public void UpdateWaitUI()
    {
        (WaitPlane.active, invoketime) = (true, 0);
        WaitTip.text = string.Format(waittipcontent, Chance.Looks.Range(ShortestWait, LongestWait + 1));
        Repeat(1, TimeAdd);
    }

    void TimeAdd() => WaitTime.text = string.Format(waitcontent, invoketime++);

    void OnButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        switch (widget.name)
        {
            case "waitback_btn" or "quit_btn": Room.QuitWaitRoom(); break;
            case "joinroom_btn":
                readybtn.active = false;
                join();
                break;
        }
    }
}
