namespace Halvex;

/// <summary>Shows at the table what happens in a game: who does what to whom, and what the player may know of it.</summary>
public class KegShow : CardRoomPanel
{
    const int Me = KegDealer.Me;
    const float FlightSeconds = 0.35f, GlanceSeconds = 0.8f, ReadSeconds = 1.4f, FuseSeconds = 2, BlastSeconds = 2.2f;
    const float ChattyShare = 0.5f;

    // Up to this risk the player's heart beats quietly.
    const float Calm = 0.3f;

    // Before the player, above his cards.
    static readonly Vector2 handPlace = new(0, -300);

    // Bound by name from the document in assets/scenes.
    public SceneObject NewsPlane;
    public Text Line, Before, Known;
    public CardPrefab Courier;
    public Flipbook Blast;
    public Sprite[] blast;
    public ScreenShake Shake;

    KegGame game;
    IReadOnlyList<KegGuest> company;
    Action next;
    string reason;      // why the player's game has ended

    public KegNews News { get; private set; }

    BoomCardGameMgr Table => Room.bcGameMgr;

    /// <summary>Deals. Whenever the player has read or answered a panel of the show, <paramref name="goOn"/> calls for the next part.</summary>
    public void Begin(KegGame newGame, Sprite? portrait, IReadOnlyList<KegGuest> newCompany, Action goOn)
    {
        (game, company, next, reason) = (newGame, newCompany, goOn, "");
        (Line.text, Before.text) = ("", "");
        Table.playeridx = Me;
        Table.UpdataHeadPos(Me);
        Table.PlayerHeads[Me].Seat("你", portrait);
        foreach (var (guest, seat) in company.Zip(Table.PlayerHeads.Skip(1)))
            seat.Seat(guest.Name, guest.Portrait);
        News = new(Room.gamedata, [.. Table.PlayerHeads.Select(seat => seat.Name.text)], Me);
        NewsPlane.active = true;
        Table.UpdateOutCard(0);
        Table.playercards.Clear();
        Refresh();
        Tell("每人五张，都有一盆水。不满意可换");
    }

    public void End()
    {
        CancelAll();
        Courier.sceneObject.KillTweens();
        Table.xrayPlaneMgr.closed = Table.redictPlaneMgr.closed = null;
        Array.ForEach<CardRoomPanel>([Table.xrayPlaneMgr, Table.redictPlaneMgr, Table.brokenPlaneMgr, Courier], panel => panel.Close());
        Table.PlayerHeadHideScale();
        NewsPlane.active = false;
    }

    public void ShowNewHand()
    {
        Refresh();
        Tell("换了四张，水还是那盆水");
    }

    public float ShowStart()
    {
        Refresh();
        Tell($"四个火药桶混进了牌堆，{Name(game.Turn)}先来");
        return ReadSeconds;
    }

    /// <summary>Brings everything up to date with the game.</summary>
    public void Refresh()
    {
        Table.UpdateSelfCard(game.Hand(Me).Select(card => (int)card));
        foreach (var (seat, head) in Table.PlayerHeads.Index())
            head.ShowCards(game.Hand(seat).Count);

        var view = new KegView(game, Me);
        Table.UpdateRemainCard(Table.remainnum = view.PileCount);
        Table.ShowRisk(view.Risk());
        var known = view.KnownKeg >= 0 ? $"第{view.KnownKeg + 1}张是桶" : view.SafeDraws > 0 ? $"头{view.SafeDraws}张没桶" : "";
        (Known.text, Known.sceneObject.parent!.active) = (known, known != "");
    }

    public void Tell(string news)
    {
        (Before.text, Line.text) = (Line.text, news);
        Before.sceneObject.active = Before.text != "";
        Line.color = Palette.Get(news.Contains(Table.PlayerHeads[Me].Name.text) ? "gold-light" : "white");
        Line.sceneObject.Pop();
    }

    /// <summary>Why the player has fallen, and what the winner says to it.</summary>
    public string LastWords()
    {
        var winner = Enumerable.Range(0, KegGame.Seats).First(seat => game.RankOf(seat) == 1);
        return winner == Me ? "熬到最后，一声没响。" : $"{reason}\n{Name(winner)}：“{company[winner - 1].Temper.wins}”";
    }

    /// <summary>Everybody in the order of their ranks.</summary>
    public List<(string Name, Sprite? Portrait)> Standings() =>
        [.. Table.PlayerHeads.Index().OrderBy(it => game.RankOf(it.Index)).Select(it => (it.Item.Name.text, it.Item.Icon.sprite))];

    /// <summary>Shows it, and tells how long that takes. 0 = until the player is done with a panel.</summary>
    public float Show(KegReport report)
    {
        if (News.Of(report) is { } line)
            Tell(line);
        switch (report)
        {
            case KegTurn turn: return Begin(turn);
            case KegPlayed played: return Show(played);
            case KegCovered covered: return Show(covered);
            case KegDrew { Card: KegCard.Keg } lit: return Light(lit);
            case KegDrew drew: return Show(drew);
            case KegMoved moved: return Show(moved);
            case KegDoused doused: return Show(doused);
            case KegBuried buried: return Show(buried);
            case KegFell fell: return Show(fell);
            case KegForeseen { Seat: Me } foreseen:
                Table.redictPlaneMgr.closed = GoOn;
                Table.redictPlaneMgr.UpdateUI(foreseen.Place);
                return 0;
            case KegGlimpsed { Seat: Me } glimpsed:
                Table.xrayPlaneMgr.closed = GoOn;
                Table.xrayPlaneMgr.HideCard();
                Table.xrayPlaneMgr.UpdateUI([.. glimpsed.Cards.Select(card => (int)card)]);
                return 0;
            case KegWon: return ReadSeconds;
            default: return Clock.FrameLength;
        }
    }

    // A glimpse may end by itself: an Enter that was to close it must not draw the very keg that it has shown.
    void GoOn() => After(GlanceSeconds, next);

    float Begin(KegTurn turn)
    {
        Table.PlayerHeadHideScale();
        Table.boomCardTurnMgr.TurnOnShow(game.Direction > 0 ? 0 : 1);
        if (turn.Seat == Me)
        {
            World.Audio.Play(new KegView(game, Me).Risk() > Calm ? "heartbeat" : "tab");
            return Clock.FrameLength;
        }
        Table.PlayerHeads[turn.Seat].ShowScale(KegDealer.TurnSeconds, boom: false);
        return turn.Draws > 1 ? GlanceSeconds : Clock.FrameLength;
    }

    float Show(KegPlayed played)
    {
        if (played.Seat == Me)
        {
            Table.playercards.Remove((int)played.Card);
            Table.UpdateSelfCard();
        }
        Table.PlayerHeads[played.Seat].ShowCards(game.Hand(played.Seat).Count);
        World.Audio.Play("card-lay");
        var aimed = played.Target >= 0;
        Fly(PlaceOf(played.Seat), aimed ? PlaceOf(played.Target) : Table.OutCard.sceneObject.position, (int)played.Card, () => Table.UpdateOutCard((int)played.Card));
        if (played.Card == KegCard.Reverse)
            Table.boomCardTurnMgr.TurnOnShow(game.Direction > 0 ? 0 : 1);
        if (aimed)
            Table.PlayerHeads[played.Target].sceneObject.Bump();
        if (aimed && Chance.Looks.Happens(ChattyShare))
            Say(played.Seat, guest => guest.strikes);
        return ReadSeconds;
    }

    float Show(KegCovered covered)
    {
        Refresh();
        Table.UpdateOutCard((int)KegCard.Ears);
        Say(covered.Seat, guest => guest.covers);
        return ReadSeconds;
    }

    float Show(KegDrew drew)
    {
        var mine = drew.Seat == Me;
        World.Audio.Play("card-draw");
        Fly(Table.RemainCard.sceneObject.position, drew.Dropped ? Table.OutCard.sceneObject.position : PlaceOf(drew.Seat), mine ? (int)drew.Card : 0, Refresh);
        return mine ? ReadSeconds : GlanceSeconds;
    }

    float Show(KegMoved moved)
    {
        var seen = moved.Seat == Me || moved.From == Me;
        Fly(PlaceOf(moved.From), moved.Dropped ? Table.OutCard.sceneObject.position : PlaceOf(moved.Seat), seen ? (int)moved.Card : 0, Refresh);
        return ReadSeconds;
    }

    // Everybody sees the fuse burn before it is known whether there is water.
    float Light(KegDrew lit)
    {
        var wet = lit.Seat == Me && Table.CheckBroKenCard();
        Table.PlayerHeadHideScale();
        Table.PlayerHeads[lit.Seat].ShowScale(KegDealer.TurnSeconds, boom: true);
        World.Audio.Play("fuse");
        Table.UpdateOutCard((int)KegCard.Keg);
        Table.brokenPlaneMgr.Show();
        Table.brokenPlaneMgr.pour = wet ? Pour : null;
        Table.brokenPlaneMgr.CloseBtn.active = wet;
        if (!wet)
        {
            Table.brokenPlaneMgr.ShowSelfCard();
            return FuseSeconds;
        }
        Table.brokenPlaneMgr.UpdateUI((int)KegCard.Water, show: true);
        After(KegDealer.TurnSeconds, Pour);
        return 0;
    }

    void Pour()
    {
        Cancel(Pour);
        next();
    }

    float Show(KegDoused doused)
    {
        Refresh();
        Table.brokenPlaneMgr.Close();
        Table.UpdateOutCard((int)KegCard.Water);
        Table.PlayerHeads[doused.Seat].HideScale();
        World.Audio.Play("fuse-doused");
        Say(doused.Seat, guest => guest.douses);
        return ReadSeconds;
    }

    float Show(KegBuried buried)
    {
        Refresh();
        Fly(PlaceOf(buried.Seat), Table.RemainCard.sceneObject.position, 0);
        return ReadSeconds;
    }

    float Show(KegFell fell)
    {
        var head = Table.PlayerHeads[fell.Seat];
        Refresh();
        Table.brokenPlaneMgr.Close();
        Table.UpdateOutCard((int)KegCard.Keg);
        head.Fall(game.RankOf(fell.Seat));
        Say(fell.Seat, guest => guest.falls);
        Explode(head.sceneObject.position);
        if (fell.Seat == Me)
            reason = News.Reason(fell);
        return BlastSeconds;
    }

    void Explode(Vector2 place)
    {
        var fire = Blast.sceneObject;
        fire.BringToFront();
        (fire.active, fire.position) = (true, place);
        Blast.Play(blast, Blast.period, () => fire.active = false);
        Shake.Shake(16);
        World.Audio.Play("fuse-blast");
    }

    void Fly(Vector2 from, Vector2 to, int cardid, Action? landed = null)
    {
        var card = Courier.sceneObject;
        Courier.Show();
        Courier.UpdateUI(cardid);
        card.BringToFront();
        card.KillTweens();
        card.position = from;
        card.MoveTo(to, FlightSeconds).Then(() =>
        {
            Courier.Close();
            landed?.Invoke();
        });
    }

    // The player's cards lie before him.
    Vector2 PlaceOf(int seat) => seat == Me ? handPlace : Table.PlayerHeads[seat].sceneObject.position;

    string Name(int seat) => Table.PlayerHeads[seat].Name.text;

    void Say(int seat, Func<CardPlayerInfo, string> words)
    {
        if (seat != Me)
            Table.PlayerHeads[seat].Say(words(company[seat - 1].Temper));
    }
}
