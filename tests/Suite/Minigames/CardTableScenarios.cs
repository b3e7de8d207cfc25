/*
 * Plays the card table scene as a player would, through clicks, drags and passing time, and reads
 * back positions, texts and button states. xUnit builds a new instance for each case, so the
 * constructor opens the scene, clicks start and finds the table anew, and Dispose ends that game.
 * Slot reads the scene object behind a card in selfcard, and Span uses it to get the left and
 * right ends of the row. Tests of clocks and animations move time on with game.Run.
 */
namespace Halvex.Tests;

public sealed class CardTableScenarios : IDisposable
{
    readonly Playtest game = new();
    readonly BoomCardGameMgr table;

    public CardTableScenarios()
    {
        game.OpenScene("cards");
        game.Click("start");
        table = game.Find<BoomCardGameMgr>();
    }

    (float, float) Span => (Slot(0).position.X, Slot(table.playercards.Count - 1).position.X);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_click_lifts_a_card_and_the_next_puts_it_back()
    {
        Assert.Equal((-240, 240), Span);
        game.Click("card_3");
        // Lifting one card spreads the row by 120 at both ends, raises that card by 15 and
        // enlarges it to 1.2; the second click must undo all three.
        Assert.Equal(((-360f, 360f), -345f, 1.2f), (Span, Slot(3).position.Y, Slot(3).scale.X));
        game.Click("card_3");
        Assert.Equal(((-240f, 240f), -360f, 1f), (Span, Slot(3).position.Y, Slot(3).scale.X));
    }

    [Fact]
    public void A_dragged_card_follows_the_pointer_returns_and_is_not_clicked()
    {
        game.Click("give");
        game.PointAt(Slot(10));
        World.Input.Press();
        World.Input.MoveTo(new(90, 5));
        Assert.True(Vector2.Distance(new(90, 5), Slot(10).worldPosition) < 0.01f);
        World.Input.Release();
        // A release that counted as a click would leave the card lifted at -345 instead of its
        // resting height of -360.
        Assert.Equal((11, new Vector2(240, -360)), (table.playercards.Count, Slot(10).position));
    }

    [Fact]
    public void A_card_that_is_given_is_gone_for_good_and_with_it_its_choice()
    {
        game.Click("give");
        game.Click("card_1");
        game.Click("card_1");
        game.Click("quit_btn");
        game.Click("bomb");
        Assert.Equal((10, false, false), (table.playercards.Count, table.CheckPullDownCard(), game.CanClick("pulldown_btn")));
    }

    [Fact]
    public void Seat_one_sits_in_front_and_its_clock_runs_twenty_seconds()
    {
        var seat = table.PlayerHeads[1];
        Assert.Equal((new Vector2(-221, -112), new Vector2(218, 279)), (seat.sceneObject.position, table.PlayerHeads[0].sceneObject.position));
        seat.ShowScale(20, boom: false);
        // 0.995 is 19.9 / 20, so a tenth of a second has already been counted off when ShowScale
        // returns. The next 19.8 seconds lead to 19.9, where the plane is still enlarged, and the
        // last 0.2 pass the end.
        Assert.Equal(0.995f, seat.OutPlane.fillAmount, 0.0001f);
        game.Run(19.8f);
        Assert.Equal(1.5f, seat.ScalePlane.scale.X);
        game.Run(0.2f);
        Assert.Equal((1f, 0f), (seat.ScalePlane.scale.X, seat.OutPlane.fillAmount));
    }

    /// <summary>
    /// The rows fit four bombs in the pile: 4 / 20 is 20 %, 4 / 9 is 44.4 % rounded up to 45 %, and
    /// 4 / 2 is capped at 100 %. The places follow the count up to six.
    /// </summary>
    [Theory]
    [InlineData(20, "20%", 6)]
    [InlineData(9, "45%", 6)]
    [InlineData(2, "100%", 2)]
    [InlineData(0, "100%", 0)]
    public void The_pile_decides_the_risk_and_the_places(int count, string risk, int places)
    {
        // The assignment inside the call keeps the field and the displayed count equal.
        table.UpdateRemainCard(table.remainnum = count);
        game.Click("pulldown");
        Assert.Equal((risk, places), (table.Percent.text, table.boomPlaneMgr.PullDownBtns.Count(button => button.visible)));
    }

    /// <summary>
    /// Button names count from 1 and places from 0, so pull_btn_3 reports 2; a random place is
    /// reported as null.
    /// </summary>
    [Theory]
    [InlineData("pull_btn_3", 2)]
    [InlineData("bottom_btn", KegMove.Bottom)]
    [InlineData("random_btn", null)]
    public void The_bomb_goes_where_the_player_says(string button, int? place)
    {
        List<int?> placed = [];
        table.boomPlaneMgr.placed = placed.Add;
        game.Click("pulldown");
        game.Click(button);
        Assert.Equal([place], placed);
        Assert.False(game.CanClick("pull_btn_1"));
    }

    [Theory]
    [InlineData("left", 1)]
    [InlineData("right", -1)]
    public void Only_the_latest_turn_runs(string order, int sign)
    {
        game.Click("left");
        game.Click("right");
        game.Click(order);
        var ring = table.boomCardTurnMgr.TurnOnPlane;
        // Read after the third click, so the half turn is measured from the start of the latest
        // order.
        var before = ring.rotation;
        game.Run(2.5f);
        Assert.Equal(180 * sign, ring.rotation - before, 2f);
    }

    [Fact]
    public void A_glimpse_lasts_five_seconds_from_its_latest_opening()
    {
        game.Click("predict");
        game.Run(3);
        game.Click("close_btn");
        // Opened again after three seconds, the glimpse is still there at six, when the first
        // opening's five seconds are over.
        table.redictPlaneMgr.Show();
        game.Run(3);
        Assert.True(game.Sees("是惊喜"));
        game.Click("predict");
        game.Run(5.1f);
        Assert.False(game.Sees("是惊喜"));
    }

    [Fact]
    public void One_picture_is_shared_at_a_time_and_a_refusing_disk_is_told()
    {
        var (result, file) = (table.boomCardResultMgr, Path.Combine(game.WorkshopFolder, "screenshot.png"));
        game.Click("result");
        World.Device.IsPlayerAway = true;
        game.Click("share_btn");
        game.Run(1);
        Assert.True(game.Sees(file) && result.CanvasShareObj.active);

        File.Delete(file);
        // The file was deleted while the first share was still open, so its absence below shows
        // that this click wrote no second picture.
        game.Click("share_btn");
        World.Device.IsPlayerAway = false;
        game.Run(1);
        Assert.False(File.Exists(file) || result.CanvasShareObj.active);

        // A directory under the picture's own name makes writing the file fail.
        Directory.CreateDirectory(file);
        game.Click("picture");
        Assert.True(game.Sees("截图没能保存"));
    }

    SceneObject Slot(int index) => table.selfcard[index].sceneObject;
}
