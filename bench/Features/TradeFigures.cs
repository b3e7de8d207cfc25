namespace Halvex.Bench;

/// <summary>The odds of the recruiting hall, the frames of the shop, and offers on a line that breaks.</summary>
static class TradeFigures
{
    const int Cards = 100_000, TenHeroes = 102, MaChao = 16, ZhangFei = 5, Offers = 200, Fortune = 10_000_000;

    public static void Measure()
    {
        MeasureOdds();
        MeasureFrames();
        MeasureBrokenLines();
        foreach (var stage in new[] { 28, 49, 92 })
            Figure.Print($"the pot after three runs to stage {stage}", 3 * RunResult.GiftOf(stage, 1, 100), "diamonds", "40 to 140");
    }

    static void MeasureOdds()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var drawn = Draw(game);
        var lucky = drawn.Index().Where(card => card.Item.IsRare).Select(card => card.Index).ToList();
        Figure.Print("国士 among the hall's cards", 100.0 * drawn.Count(prize => prize.Quality == 5) / Cards, "%", "2.7");
        Figure.Print("上将", 100.0 * drawn.Count(prize => prize.Quality == 4) / Cards, "%", "11.5");
        Figure.Print("the longest run without either", lucky.Zip(lucky.Skip(1), (one, next) => next - one - 1).Max(), "cards", "below 50");

        foreach (var (slot, hero, aim) in new[] { (0, MaChao, "44"), (1, ZhangFei, "37") })
        {
            game.Manager.Menu.recruitManager.Wishes.Wish(slot, hero);
            var generals = Draw(game).FindAll(prize => prize.Quality == 4);
            var share = 100.0 * generals.Count(prize => prize.Item.GetItemID() == hero) / generals.Count;
            Figure.Print($"a wished hero among the 上将, of {slot + 1}", share, "%", aim);
        }
    }

    static List<Prize> Draw(Playtest game) =>
        [.. Enumerable.Repeat(game.Manager.gamedata.getLotteryBasicInfo(TenHeroes), Cards / 10)
            .SelectMany(lottery => new RecruitDraw(game.Manager.Holdings).Draw(lottery).Prizes)];

    static void MeasureFrames()
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Give("20010x1000");
        var menu = game.Manager.Menu;

        // The frame of the click, and those of the four seconds after it.
        static double Slowest(Action click) => FrameTimer.Slowest(240, click, FrameTimer.Drawn);

        (string What, Action Click)[] steps =
        [
            ("opening the shop", menu.shopManager.Show),
            ("its black market", () => game.Click("blackmarket_btn")),
            ("its catalogue", () => game.Click("valuable_btn")),
            ("opening the hall", () => { menu.OpenMainUI(); menu.recruitManager.Show(); }),
            ("dealing ten cards", () => menu.recruitManager.recruitResultManager.UpdateUIPostion(TenHeroes)),
            ("turning them", () => menu.recruitManager.recruitResultManager.OpenAll()),
        ];
        var rounds = Enumerable.Range(0, 6).Select(_ =>
        {
            menu.OpenMainUI();
            return steps.Select(step => Slowest(step.Click)).ToList();
        }).ToList();
        foreach (var (index, step) in steps.Index())
            Figure.Print($"slowest frame, {step.What}", rounds.Skip(1).Select(round => round[index]).Median(), "ms", "below 16");
    }

    static void MeasureBrokenLines()
    {
        using var game = new Playtest().Ready();
        game.GoOnline();
        game.Give($"20002x{Fortune}");
        game.OpenAuction();
        var (panel, net, data) = (game.Manager.Menu.biddingManager, game.Manager.netMgr, game.Manager.sceneMgr.hxdata);
        var (lost, twice, chance) = (0, 0, new Chance(1));

        for (var offer = 0; offer < Offers; offer++)
        {
            var lot = data.hXDataBid.GetBidList().First(lot => !lot.HasBid);
            var (gold, known, buyout) = (game.Manager.Role.gold, data.hXDataMail.GetMailListId(), chance.Range(0, 2) == 0);
            panel.Bidder.playerBidInfo.bidtype = 0;
            if (chance.Range(0, 3) == 0)
                net.Service!.StopSocket();
            panel.Bidder.Offer(lot, buyout);
            Thread.SpinWait(chance.Range(0, 20_000));
            net.Close();

            game.Wait(chance.OneOf([0, Util.Hour, 2 * Util.Day]));
            Reconnect();
            game.Wait(Util.Hour);
            Reconnect();

            // He has the goods for the price, or his gold again.
            var post = data.hXDataMail.GetMailList().Where(mail => !known.Contains(mail.mailId)).ToList();
            var price = buyout ? lot.BuyOut : lot.NextBid;
            var back = post.Sum(mail => mail.itemList[0].id == ItemConfig.goldid ? mail.itemList[0].num : price);
            var balance = game.Manager.Role.gold + back - gold;
            (lost, twice) = (lost + (balance < 0 ? 1 : 0), twice + (balance > 0 ? 1 : 0));
        }
        Figure.Print($"of {Offers} offers on a breaking line, lost", lost, "", "0");
        Figure.Print("paid out twice", twice, "", "0");

        void Reconnect()
        {
            net.Close();
            game.Frame();
            data.hXDataBid.SaveBidList([]);
            net.Connect();
            game.Await(() => panel.Bidder.UnderWay == null && data.hXDataBid.GetBidList().Count > 0);
        }
    }
}
