namespace Halvex;

/// <summary>The waiting room, with the price of a seat and the time spent waiting.</summary>
public class BoomCardWaitMgr : CardRoomPanel
{
    const int ShortestWait = 12, LongestWait = 29;
    const float SecondsBetweenGuests = 1.2f;

    const string content = "匹配消耗{0}银币", waitcontent = "00:{0:00}", waittipcontent = "预计消耗{0}秒";

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject readybtn, WaitPlane;
    public Text price, WaitTime, WaitTip, Greeting;
    public Image[] heads;   // the player's own first

    /// <summary>0 to 3.</summary>
    public int HardType;

    Action join, full;
    IReadOnlyList<KegGuest> company;
    int invoketime, seated;

    public void Init(Action onJoin)
    {
        join = onJoin;
        btns.OnClick(OnButtonClick);
    }

    public override void Show()
    {
        base.Show();
        price.text = string.Format(content, KegStake.Of(HardType).Silver);
        (readybtn.active, WaitPlane.active) = (true, false);
        Greeting.text = "";
        Array.ForEach(heads, head => head.sceneObject.active = false);
    }

    public override void Close()
    {
        base.Close();
        readybtn.active = false;
        CancelAll();
    }

    public void UpdateWaitUI()
    {
        WaitPlane.active = true;
        invoketime = 0;
        heads[0].sceneObject.active = true;
        WaitTip.text = string.Format(waittipcontent, Chance.Looks.Range(ShortestWait, LongestWait + 1));
        Repeat(1, TimeAdd);
    }

    /// <summary>One guest after another takes his seat. The game can begin when all are there.</summary>
    public void Expect(Sprite? portrait, IReadOnlyList<KegGuest> guests, Action onFull)
    {
        (company, full, seated) = (guests, onFull, 0);
        heads[0].sprite = portrait;
        UpdateWaitUI();
        Repeat(SecondsBetweenGuests, SeatNext, delay: SecondsBetweenGuests);
    }

    void SeatNext()
    {
        if (seated == company.Count)
        {
            Cancel(SeatNext);
            full();
            return;
        }
        var guest = company[seated++];
        var head = heads[seated];
        head.sprite = guest.Portrait;
        Greeting.text = $"{guest.Name}：“{guest.Temper.sits}”";
        head.sceneObject.Pop();
        World.Audio.Play("tab");
    }

    void TimeAdd() => WaitTime.text = string.Format(waitcontent, invoketime++);

    void OnButtonClick(SceneObject widget)
    {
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
