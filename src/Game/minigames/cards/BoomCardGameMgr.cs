namespace Halvex;

/// <summary>The card table: five seats, the pile and the player's hand. It knows no rules of play; those are the <see cref="KegDealer"/>'s.</summary>
public class BoomCardGameMgr : CardRoomPanel
{
    public const int boomid = (int)KegCard.Keg, pulldownid = (int)KegCard.PullDown, brokenid = (int)KegCard.Water;

    const int boomnum = 4, StartingCards = 11, normalx = 48, clicklx = 72, limity = 15, HandY = -360;
    const float scale = 1.2f;
    const string content = "剩{0}张", changecontent = "更换({0})";

    // How far from the middle a chosen card is still seen whole.
    const float HandReach = 256;

    // Where a card may be dropped to play it.
    static readonly Rect dropArea = Rect.From(new(50, -60), new(80, 130));

    // The first is the player's own place.
    static readonly Vector2[] headpos = [new(-221, -112), new(-218, 267), new(-77, 339), new(61, 339), new(218, 279)];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public PlayerCardPrefab[] PlayerHeads;
    public CardPrefab[] selfcard;
    public CardPrefab OutCard, RemainCard;
    public SceneObject Hand, TipPlane, Change, Keep;
    public KegDealer Dealer;
    public new SceneObject Draw;
    public Text Tip, Percent, ChangeTip;
    public Bar PercentSlider;
    public BoomPlaneMgr boomPlaneMgr;
    public BoomCardTurnMgr boomCardTurnMgr;
    public XrayPlaneMgr xrayPlaneMgr;
    public RredictPlaneMgr redictPlaneMgr;
    public BrokenPlaneMgr brokenPlaneMgr;
    public GivePlaneMgr givePlaneMgr;
    public BoomCardResultMgr boomCardResultMgr;

    /// <summary>The hand, in the order in which the player sees it.</summary>
    public readonly List<int> playercards = [];

    public PlayCardType playcardtype;
    public int remainnum, playeridx, changettime;

    /// <summary>A clicked card tells what it does.</summary>
    public bool tipshow;

    bool _drag;
    int index = -1;

    public enum RoomState { Ready, ChangeHand, Wait, Play, Finish }

    public enum PlayCardType { Draw, PullDown, AskFor, Give, Thinkback, Throw, Exchange, ChangeHand, Broken }

    /// <summary>The card that the player has lifted; 0 = none.</summary>
    public int Chosen => index >= 0 && selfcard[index].sceneObject is { active: true, scale.X: > 1 } ? selfcard[index]._cardid : 0;

    public static int getHeadPos(int idx) => idx < 0 && idx > -headpos.Length ? idx + headpos.Length : idx;

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        playercards.AddRange(Enumerable.Range(boomid, StartingCards));
        foreach (var (index, slot) in selfcard.Index())
        {
            slot.sceneObject.name = $"card_{index}";
            slot.sceneObject.OnClick(_ => OnCardClick(index));
            (slot.onDrag, slot.onEndDrag) = (OnCardDrag, OnEndDrag);
        }

        boomPlaneMgr.Init();
        boomCardTurnMgr.HideAll();
        xrayPlaneMgr.Init();
        redictPlaneMgr.Init();
        brokenPlaneMgr.Init();
        givePlaneMgr.Init();
        foreach (var (seat, head) in PlayerHeads.Index())
        {
            head.Init();
            head.SelectPlane.OnClick(_ => Dealer.Choose(seat));
        }
        UpdataHeadPos(1);
        PercentSlider.value = 0;
        UpdateOutCard(0);
        UpdateSelfCard();
    }

    public override void Show()
    {
        base.Show();
        Draw.active = false;
        boomCardResultMgr.Close();
        boomCardTurnMgr.Close();
        brokenPlaneMgr.Close();
    }

    public override void Close()
    {
        base.Close();
        Draw.active = false;
        boomCardTurnMgr.Close();
        Dealer.Stop();
    }

    /// <summary>Seats everybody so that this seat is in front.</summary>
    public void UpdataHeadPos(int idx)
    {
        foreach (var (index, seat) in PlayerHeads.Index())
            seat.sceneObject.position = headpos[getHeadPos(index - idx)];
    }

    public void UpdateSelfCard()
    {
        HideSelfCard();
        selfcard.Fill(playercards, (slot, cardid) => slot.UpdateUI(cardid));
        Spread(normalx);
        (Hand.position.X, TipPlane.active) = (0, false);
        Dealer.ShowChoice();
    }

    /// <summary>Takes over what has come and gone. What stays keeps its place, and a card that is being read stays lifted.</summary>
    public void UpdateSelfCard(IEnumerable<int> cards)
    {
        var come = cards.ToList();
        var gone = playercards.RemoveAll(card => !come.Remove(card));
        playercards.AddRange(come);
        if (gone + come.Count > 0)
            UpdateSelfCard();
    }

    public void HideSelfCard() => Array.ForEach(selfcard, slot => slot.sceneObject.active = false);

    /// <summary>Spreads the hand and lifts a card. Spread, the hand is wider than the screen, so it slides to keep that card in view.</summary>
    public void UpdateClickCardPostion(int index)
    {
        Spread(clicklx);
        var card = selfcard[index].sceneObject;
        (card.scale, card.position.Y) = (new(scale), HandY + limity);
        card.BringToFront();
        Hand.position.X = Math.Clamp(card.position.X, -HandReach, HandReach) - card.position.X;
    }

    /// <summary>One second of the offer to change the hand.</summary>
    public void UpdateChangeTip()
    {
        ChangeTip.text = string.Format(changecontent, changettime);
        if (--changettime >= 0)
            return;
        Cancel(UpdateChangeTip);
        Change.active = false;
    }

    public void UpdateRemainCard(int count)
    {
        RemainCard.Name.text = string.Format(content, count);
        ShowRisk((float)boomnum / count);
    }

    /// <summary>How likely the next card is a keg.</summary>
    public void ShowRisk(float share)
    {
        PercentSlider.value = share;
        Percent.text = $"{MathF.Ceiling(PercentSlider.value * 100)}%";
    }

    public void UpdateOutCard(int cardid) => OutCard.UpdateUI(cardid);

    public void PlayerHeadShowSelect(bool select, bool self)
    {
        Array.ForEach(PlayerHeads, seat => seat.ShowSelect(select));
        PlayerHeads[playeridx].ShowSelect(self);
    }

    public void PlayerHeadHideScale() => Array.ForEach(PlayerHeads, seat => seat.HideScale());

    public bool CheckPullDownCard() => playercards.Contains(pulldownid);

    public bool CheckBroKenCard() => playercards.Contains(brokenid);

    public bool CheckHandCard() => false;

    public void ShowBoomPlane() => boomPlaneMgr.Show(CheckPullDownCard());

    void Spread(int spacing)
    {
        foreach (var (index, slot) in selfcard.Index())
        {
            (slot.sceneObject.scale, slot.sceneObject.position) = (Vector2.One, new(spacing * (index - playercards.Count / 2), HandY));
            slot.sceneObject.BringToFront();
        }
    }

    void OnCardClick(int clicked)
    {
        index = clicked;
        var slot = selfcard[clicked];
        if (_drag || slot._cardid == 0)
            return;

        if (playcardtype == PlayCardType.Give)
        {
            var given = slot._cardid;
            playercards.Remove(given);
            playcardtype = PlayCardType.Draw;
            UpdateSelfCard();
            Dealer.Give(given);
            return;
        }

        // By keys, a second Enter is quicker than the way to the button.
        var lifted = slot.sceneObject.scale.X > 1;
        if (lifted && World.Input.ByKeys && Dealer.PlayBtn.interactable)
        {
            Dealer.Play(slot._cardid);
            return;
        }

        (Tip.text, TipPlane.active) = (Room.gamedata.getCardInfo(slot._cardid).desc, tipshow);
        if (lifted)
            UpdateSelfCard();
        else
            UpdateClickCardPostion(index);
        Dealer.ShowChoice();
    }

    void OnCardDrag(SceneObject slot)
    {
        if (!_drag)
            slot.BringToFront();
        (_drag, slot.worldPosition) = (true, World.Input.Pointer);
    }

    // Wherever it is let go, the card returns to the hand. From the table's middle it is played, if it can be.
    void OnEndDrag(SceneObject slot)
    {
        var (dropped, card) = (dropArea.Contains(slot.position), slot.Get<CardPrefab>()._cardid);
        Log.Info($"({slot.position.X:0.0}, {slot.position.Y:0.0})");
        _drag = false;
        UpdateSelfCard();
        if (dropped && playcardtype != PlayCardType.Give)
            Dealer.Play(card);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "gift":
                playercards.Sort();
                UpdateSelfCard();
                break;
            case "change_btn":
                Change.active = false;
                Dealer.ChangeHand();
                break;
            case "keep_btn": Dealer.Begin(); break;
            case "draw_btn": Dealer.Draw(); break;
            case "play_btn": Dealer.Play(Chosen); break;
            case "quit_btn": Dealer.Leave(); break;
        }
    }
}
