namespace Halvex;

/// <summary>Leads a game at the card table: it lets the computer players think, has the table show what happens, and asks the player.</summary>
public class KegDealer : CardRoomPanel
{
    /// <summary>The player's seat.</summary>
    public const int Me = 0;

    public const int TurnSeconds = 20;

    const int ChangeSeconds = 15, AudibleSeconds = 5;
    const float ThoughtSeconds = 0.8f, ReadSeconds = 2;

    // Bound by name from the document in assets/scenes.
    public KegShow Stage;
    public EarsPlaneMgr earsPlaneMgr;
    public Button PlayBtn;
    public Bar Fuse;
    public Text FuseText;

    KegHouse house;
    KegGame? game;
    KegPlayer[] others;

    // What the player has to answer just now, and what is to be done with the seat that he chooses.
    KegQuestion? asked;
    (KegCard Card, Action<int> Choose)? aim;
    Action<KegCard>? give;
    int secondsLeft;

    BoomCardGameMgr Table => Room.bcGameMgr;

    public void Deal(KegHouse host, IReadOnlyList<KegGuest> company, float attention)
    {
        house = host;
        game = new(Room.gamedata.getCardDeck(), Chance.Rules);
        others = [.. company.Select(guest => new KegPlayer(guest.Temper, attention, Chance.Rules))];
        for (var seat = Me + 1; seat < KegGame.Seats; seat++)
        {
            if (KegPlayer.WantsChange(new(game, seat)))
                game.ChangeHand(seat);
        }
        Stage.Begin(game, host.Portrait, company, Next);
        Table.changettime = ChangeSeconds;
        (Table.Change.active, Table.Keep.active) = (true, true);
        Table.Repeat(1, Table.UpdateChangeTip);
        After(ChangeSeconds + 1, Begin);
    }

    /// <summary>Whatever is going on at the table ends without a result.</summary>
    public void Stop()
    {
        if (game == null)
            return;
        CancelAll();
        EndOffer();
        PutAway();
        (game, asked) = (null, null);
        Stage.End();
        house.Settle(rank: 0);
    }

    /// <summary>Steps back from a choice; else leaves the table, for which the stake is the price.</summary>
    public void Leave()
    {
        if (game == null)
            Room.Show();
        else if (aim != null || Table.playcardtype == BoomCardGameMgr.PlayCardType.Give)
            Ask();
        else
            house.AskToLeave(Room.Show);
    }

    /// <summary>The offer of a new hand ends with its first use, and the game begins.</summary>
    public void ChangeHand()
    {
        if (game == null || !IsPending(Begin))
            return;
        game.ChangeHand(Me);
        Table.Keep.active = false;
        Stage.ShowNewHand();
        After(ReadSeconds, Begin);
    }

    public void Draw()
    {
        if (asked == KegQuestion.Turn)
            Answer(default);
    }

    public void Play(int cardid)
    {
        var card = (KegCard)cardid;
        if (asked != KegQuestion.Turn || !game!.CanPlay(card))
            return;
        if (game.Targets(card).Any())
            Aim(card, target => PlayAt(card, target));
        else if (card == KegCard.Rebury)
            AskPlace(place => Answer(new(card, Place: place)), pull: false, back: Ask);
        else
            Answer(new(card));
    }

    /// <summary>The player has clicked a seat.</summary>
    public void Choose(int seat)
    {
        if (aim is var (card, choose) && game!.Targets(card).Contains(seat))
        {
            aim = null;
            Table.PlayerHeadShowSelect(false, false);
            choose(seat);
        }
    }

    /// <summary>The player has clicked the card that he gives away.</summary>
    public void Give(int cardid) => give?.Invoke((KegCard)cardid);

    /// <summary>Another card is lifted, or none.</summary>
    public void ShowChoice()
    {
        if (game != null)
            PlayBtn.interactable = asked == KegQuestion.Turn && game.CanPlay((KegCard)Table.Chosen);
    }

    /// <summary>The hands are as they are, and the kegs go into the pile.</summary>
    public void Begin()
    {
        EndOffer();
        game!.Begin(Chance.Rules.Range(0, KegGame.Seats));
        After(Stage.ShowStart(), Next);
    }

    // The others play on without a player who is at another window, until it is his turn.
    protected override void OnFrame()
    {
        if (World.Device.IsPlayerAway && asked != null)
            World.Clock.Hold(this);
        else
            World.Clock.Release(this);
    }

    protected override void OnHidden() => World.Clock.Release(this);

    void EndOffer()
    {
        Cancel(Begin);
        Table.Cancel(Table.UpdateChangeTip);
        Table.Change.active = Table.Keep.active = false;
    }

    // One thing after another: what has happened is shown before anybody moves.
    void Next()
    {
        if (!sceneObject.visible)
        {
            After(ThoughtSeconds, Next);
            return;
        }
        if (game!.Reports.TryDequeue(out var report))
        {
            // A panel that the player has to read or to answer calls for the next itself.
            if (Stage.Show(report) is > 0 and var seconds)
                After(seconds, report is KegFell { Seat: Me } or KegWon ? Finish : Next);
        }
        else if (game.Asked == Me)
        {
            asked = game.Question;
            Ask();
        }
        else
        {
            After(ThoughtSeconds, Think);
        }
    }

    void Think()
    {
        game!.Answer(others[game.Asked - 1].Choose(new(game, game.Asked)));
        Next();
    }

    void Ask()
    {
        PutAway();
        Stage.Refresh();
        Fuse.sceneObject.active = true;
        if (!IsPending(TimeOut))
            LightFuse();
        switch (asked)
        {
            case KegQuestion.Turn:
                Table.Draw.active = true;

                // Enter draws, unless the player is among his cards.
                if (World.Input.Focus?.Find<CardPrefab>() == null)
                    World.Input.Ring.Forget();
                Stage.Tell(game!.DrawsLeft > 1 ? $"轮到你：打牌随意，还得摸{game.DrawsLeft}张" : "轮到你：打牌随意，摸牌收尾");
                ShowChoice();
                break;
            case KegQuestion.Ears:
                var (from, card) = game!.Threat;
                earsPlaneMgr.Ask(card, Stage.News.Line(card, from, Me), covers => Answer(new(covers ? KegCard.Ears : KegCard.None)));
                break;
            case KegQuestion.Place:
                AskPlace(place => Answer(new(Place: place)), Table.CheckPullDownCard(), back: null);
                break;
        }
    }

    void AskPlace(Action<int?> placed, bool pull, Action? back)
    {
        (Table.boomPlaneMgr.placed, Table.boomPlaneMgr.back) = (placed, back);
        Table.boomPlaneMgr.pulled = () =>
        {
            Table.boomPlaneMgr.ClosePullDown();
            Aim(KegCard.PullDown, target => Answer(new(KegCard.PullDown, target)));
        };
        if (pull)
            Table.ShowBoomPlane();
        else
            Table.boomPlaneMgr.OpenPullDown();
        Table.boomPlaneMgr.ShowPlaces([.. game!.Drawers().Take(Table.boomPlaneMgr.PullDownBtns.Length).Select(seat => Table.PlayerHeads[seat].Name.text)]);
    }

    void Aim(KegCard card, Action<int> choose)
    {
        aim = (card, choose);
        var targets = game!.Targets(card).ToList();
        if (targets is [var only])
        {
            Choose(only);
            return;
        }
        Table.PlayerHeadShowSelect(true, false);
        if (World.Input.ByKeys)
            World.Input.Focus = Table.PlayerHeads[targets[0]].SelectPlane;
        Stage.Tell($"{Stage.News.CardName(card)}对谁用？点他的头像");
    }

    void PlayAt(KegCard card, int target)
    {
        if (card != KegCard.Gift)
        {
            Answer(new(card, target));
            return;
        }
        give = given => Answer(new(card, target, given));
        Table.playcardtype = BoomCardGameMgr.PlayCardType.Give;
        Table.givePlaneMgr.back = Ask;
        Table.givePlaneMgr.Show();
    }

    void Answer(KegMove move)
    {
        if (!game!.Answer(move))
        {
            Ask();
            return;
        }
        asked = null;
        Cancel(TimeOut);
        Cancel(Tick);
        PutAway();
        Next();
    }

    // Who lets his clock run out draws, hears everything, and buries kegs anywhere.
    void TimeOut()
    {
        if (!sceneObject.visible)
        {
            LightFuse();
            return;
        }
        Stage.Tell("时辰到，不等你了");
        Answer(default);
    }

    // The player's own clock, once round his head and once under the panels that ask him.
    void LightFuse()
    {
        Table.PlayerHeads[Me].ShowScale(TurnSeconds, boom: asked == KegQuestion.Place);
        After(TurnSeconds, TimeOut);
        Fuse.fill.sceneObject.KillTweens();
        (Fuse.value, secondsLeft) = (1, TurnSeconds);
        Fuse.fill.FillTo(0, TurnSeconds).Eased(Ease.Linear);
        Repeat(1, Tick);
    }

    void Tick()
    {
        FuseText.text = $"还有{secondsLeft}秒";
        if (secondsLeft-- <= AudibleSeconds)
            World.Audio.Play("wheel-tick");
    }

    void PutAway()
    {
        aim = null;
        Table.playcardtype = BoomCardGameMgr.PlayCardType.Draw;
        Table.Draw.active = Fuse.sceneObject.active = false;
        Table.PlayerHeadShowSelect(false, false);
        Array.ForEach<CardRoomPanel>([earsPlaneMgr, Table.boomPlaneMgr, Table.givePlaneMgr], panel => panel.Close());
    }

    // The others play on without the player, who wants to know how it ended, but not to wait for it.
    void Finish()
    {
        while (game!.Question != KegQuestion.Over)
            game.Answer(others[game.Asked - 1].Choose(new(game, game.Asked)));
        var rank = game.RankOf(Me);
        game = null;
        Stage.End();
        Room.bcResultMgr.ShowRank(rank, house.Settle(rank), Stage.LastWords(), Stage.Standings());
    }
}
