/*
 * Lets the card room be worked by hand: each order is a button that calls straight into the table
 * and its panels. OnCreate prepares and shows the room, then copies one template button per order.
 * A click runs ClearTable before the order itself, so an order need not open the table or close
 * what the last one popped up. The seat and the card count outlive a click, which is how repeated
 * clicks walk on.
 */
namespace Halvex.Workshop;

/// <summary>The card room, over a strip of buttons that does what a server would.</summary>
public class CardScene : Component
{
    /// <summary>
    /// With these numbers the "remain" order counts 20, 17, 14, 11, 8, 5, 2 and then starts again
    /// at 20.
    /// </summary>
    const int TurnSeconds = 20, ChangeSeconds = 5, FullPile = 20, CardsPerDraw = 3;

    // Bound by name from the document in assets/scenes.
    public MainCityGamePlayerManager room;
    public Button enter, template;

    int seat, played;

    BoomCardGameMgr Table => room.bcGameMgr;

    (string Name, string Label, Action Send)[] Orders =>
    [
        ("start", "开局", () => Table.UpdateRemainCard(Table.remainnum = FullPile)),
        ("clock", "计时", () => NextSeat(boom: false)),
        ("warning", "警报", () => NextSeat(boom: true)),
        ("targets", "目标", () => Table.PlayerHeadShowSelect(!Table.PlayerHeads[1].select, self: false)),
        ("remain", "余牌", () => Table.UpdateRemainCard(Table.remainnum = Table.remainnum > CardsPerDraw ? Table.remainnum - CardsPerDraw : FullPile)),
        ("last", "出牌", PlayNextCard),
        ("change", "换牌", OfferChange),
        ("draw", "摸牌", () => Table.Draw.active = !Table.Draw.active),
        ("give", "送牌", Give),
        ("bomb", "埋桶", () => Table.ShowBoomPlane()),
        ("pulldown", "位置", () => Table.boomPlaneMgr.OpenPullDown()),
        ("defuse", "浇水", Defuse),
        ("watch", "旁观", Watch),
        ("xray", "透视", Xray),
        ("predict", "预言", () => Table.redictPlaneMgr.UpdateUI(2)),
        ("left", "左转", () => Table.boomCardTurnMgr.OnButtonClick()),
        ("right", "右转", () => Table.boomCardTurnMgr.TurnOnShow(0)),
        ("result", "结算", () => ShowResult()),
        ("picture", "截图", () => ShowResult().Share()),
        ("boast", "战报", () => ShowResult().ShareText(1)),
    ];

    protected override void OnCreate()
    {
        var pictures = new HalvexResources().Kapai;
        pictures.Init();
        room.Init(WorkshopFiles.Tables, pictures, () => room.bcWaitMgr.UpdateWaitUI());
        room.Show();
        enter.onClick = room.Show;

        foreach (var (name, label, send) in Orders)
        {
            var button = Documents.Copy(template);
            (button.sceneObject.name, button.sceneObject.active, button.face!.Children[0].Get<Text>().text) = (name, true, label);
            // The loop variables are new in each pass, so every button keeps its own order.
            button.onClick = () =>
            {
                ClearTable();
                send();
            };
        }
    }

    // Every order finds the table open, and nothing lying on it.
    void ClearTable()
    {
        if (!Table.sceneObject.visible)
            room.GameStart();
        // Table.Draw and Table.Change are not in this list; the "draw" order toggles the former
        // and needs its state from the click before.
        CardRoomPanel[] popups = [Table.boomPlaneMgr, Table.brokenPlaneMgr, Table.givePlaneMgr, Table.xrayPlaneMgr, Table.redictPlaneMgr, room.bcResultMgr];
        foreach (var popup in popups.Where(popup => popup.sceneObject.active))
            popup.Close();
    }

    void NextSeat(bool boom)
    {
        Table.PlayerHeadHideScale();
        // The step comes before the use, so with four heads the seats light up as 1, 2, 3, 0.
        seat = (seat + 1) % Table.PlayerHeads.Length;
        Table.PlayerHeads[seat].ShowScale(TurnSeconds, boom);
    }

    /// <summary>
    /// The count only grows and the remainder folds it: with five cards the sixth click plays the
    /// first again. The list must not be empty, since its count is the divisor.
    /// </summary>
    void PlayNextCard() => Table.UpdateOutCard(room.gamedata.cardlist.Keys.ElementAt(played++ % room.gamedata.cardlist.Count));

    void OfferChange()
    {
        (Table.changettime, Table.Change.active) = (ChangeSeconds, true);
        // The seconds are set before the repeating starts, so the tip counts from 5 and not from
        // what an earlier offer left.
        Table.Repeat(1, Table.UpdateChangeTip);
    }

    void Give()
    {
        Table.playcardtype = BoomCardGameMgr.PlayCardType.Give;
        Table.givePlaneMgr.Show();
    }

    void Defuse()
    {
        // Both checks are only logged; the panel opens whatever they return.
        Log.Info($"CheckBroKenCard {Table.CheckBroKenCard()}, CheckHandCard {Table.CheckHandCard()}");
        Table.brokenPlaneMgr.Show();
        Table.brokenPlaneMgr.UpdateUI(BoomCardGameMgr.brokenid, show: true);
    }

    void Watch()
    {
        Table.brokenPlaneMgr.Show();
        Table.brokenPlaneMgr.ShowSelfCard();
    }

    void Xray()
    {
        Table.xrayPlaneMgr.HideCard();
        Table.xrayPlaneMgr.UpdateUI([BoomCardGameMgr.pulldownid, BoomCardGameMgr.brokenid, BoomCardGameMgr.boomid]);
    }

    /// <summary>
    /// Returns the panel already shown, so that "picture" and "boast" can share from it in one
    /// expression.
    /// </summary>
    BoomCardResultMgr ShowResult()
    {
        room.bcResultMgr.Show();
        return room.bcResultMgr;
    }
}
