/*
 * Checks the one alert window that AlertManager reuses for questions, item actions, tips and
 * rewards. Each test enters the menu, sets the callbacks it needs, shows some content and answers
 * it by button, key or tap. Because the same window serves them in turn, much of what is checked
 * is what must not be carried over: used callbacks, earlier rewards, old text and a held clock.
 * Revealed counts the reward cells that can be seen at the moment.
 */
namespace Halvex.Tests;

public sealed class AlertTests : IDisposable
{
    readonly Playtest game = new();

    public AlertTests() => game.EnterMenu();

    AlertManager Alert => game.Manager.alertManager;

    /// <summary>
    /// A reward that is still fading in from alpha 0 does not count, which lets the tests follow
    /// the cells as they appear.
    /// </summary>
    int Revealed => Alert.sceneObject.Tree().Count(it => it.visible && it.alpha > 0 && it.Find<EnchantPrefabInfo>() != null);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_confirmation_runs_its_callback_once_and_what_that_shows_stays()
    {
        var runs = 0;
        // The callback opens the same window again, so closing it after the callback has run would
        // wipe out the new text.
        Alert.confirm = () => Alert.ShowContent($"第{++runs}次");
        Alert.ShowConfirmContent("当真？");
        game.Click("confirm_btn");
        Assert.True(game.Sees("第1次"));

        // The callback is not set again, and it must be gone after its first use: a second run
        // would raise runs to 2 and leave the window open.
        Alert.ShowConfirmContent("当真？");
        game.Decide("confirm_btn");
        Assert.Equal((1, false), (runs, Alert.sceneObject.active));
    }

    [Theory]
    [InlineData("setup_btn")]
    [InlineData("sell_btn")]
    [InlineData("unload_btn")]
    [InlineData("use_btn")]
    public void Each_button_runs_its_own_callback(string button)
    {
        List<string> ran = [];
        (Alert.setup, Alert.itemsell) = (() => ran.Add("setup_btn"), () => ran.Add("sell_btn"));
        (Alert.unload, Alert.itemUSE) = (() => ran.Add("unload_btn"), () => ran.Add("use_btn"));
        var piece = game.Manager.gamedata.equiplist.Rows.First();
        if (button == "use_btn")
            Alert.ShowItemUse(ItemConfig.Rations);
        else if (button == "unload_btn")
            Alert.ShowEquipUnload(piece);
        else
            Alert.ShowEquipSetUp(piece);

        game.Click(button);
        Assert.Equal([button], ran);
        Assert.False(Alert.sceneObject.active);

        // The sell button is offered only while a sell callback is waiting. Selling has used it
        // up, but answering with one of the other buttons leaves it in place.
        Alert.ShowEquipSetUp(piece);
        Assert.Equal(button != "sell_btn", game.CanClick("sell_btn"));
    }

    [Theory]
    [InlineData(Key.Escape, false)]
    [InlineData(Key.Enter, true)]
    public void Keys_answer_a_question_and_let_the_clock_go(Key key, bool confirms)
    {
        var confirmed = false;
        Alert.confirm = () => confirmed = true;
        Alert.ShowConfirmContent("当真？");
        Alert.HoldClock();

        game.Press(key);

        Assert.Equal((confirms, false, false), (confirmed, Alert.sceneObject.active, World.Clock.IsHeld));
    }

    [Fact]
    public void Rewards_appear_one_by_one_while_the_clock_is_held_and_leave_none_behind()
    {
        World.Clock.Hold(this);
        // Ten entries of nine kinds, as 30016 occurs twice, make nine cells. They must appear even
        // though the clock is held.
        Alert.ShowAitemListDesc([.. Enumerable.Range(0, 9).Select(kind => new PlayerItemInfo(30016 + kind, 1)), new(30016, 1)]);
        game.Frame();
        Assert.Equal(1, Revealed);
        game.Run(2);
        Assert.Equal(9, Revealed);

        Alert.ShowAitemListDesc(ItemConfig.silverid, 1);
        game.Run(2);
        Assert.Equal(1, Revealed);
    }

    [Fact]
    public void A_hand_that_goes_on_tapping_does_not_close_the_rewards_unseen()
    {
        // The pointer rests where a menu button lies, like a hand still tapping there when the
        // rewards pop up. A tap after 0.4 seconds is ignored, and one that comes LingerSeconds
        // later closes the window.
        game.PointAt(game.Named("sign_btn"));
        Alert.ShowAitemListDesc(ItemConfig.goldid, 3);
        void Tap(float seconds)
        {
            game.Run(seconds);
            World.Input.Press();
            World.Input.Release();
        }

        Tap(0.4f);
        Assert.True(Alert.sceneObject.active);
        Tap(AlertManager.LingerSeconds);
        Assert.False(Alert.sceneObject.active);

        Alert.ShowAitemListDesc(ItemConfig.goldid, 3);
        // The waiting time holds only for stray taps; the close button works at once.
        game.Click("close_btn");
        Assert.False(Alert.sceneObject.active);
    }

    [Fact]
    public void Closing_the_description_of_a_reward_leads_back_to_the_rewards()
    {
        game.Manager.Role.gold = 77;
        Alert.ShowAitemListDesc(ItemConfig.goldid, 3);
        game.Run(1);

        // A description opened from a reward tells only how many are owned. The same item shown by
        // ShowAitemDesc also names the needed amount, 3.
        game.Click("enchantprefab");
        Assert.True(game.Sees("当前拥有该道具77") && !game.Sees("需要"));
        // The first Escape goes back one step to the reward, which is visible at once; the second
        // closes the window.
        game.Press(Key.Escape);
        Assert.Equal(1, Revealed);
        game.Press(Key.Escape);
        Assert.False(Alert.sceneObject.active);

        Alert.ShowAitemDesc(ItemConfig.goldid, 3);
        Assert.True(game.Sees("需要道具数量3 当前拥有该道具77"));
    }

    [Fact]
    public void No_rewards_show_nothing_and_an_unknown_number_an_empty_tip()
    {
        Alert.ShowAitemListDesc([]);
        Assert.False(Alert.sceneObject.active);

        Alert.ShowContent("上一条");
        // There is no text for 133, and the tip must become empty instead of keeping the previous
        // message.
        Alert.ShowAlertContent(133);
        Assert.Equal((true, ""), (Alert.sceneObject.active, Alert.tip.text));
    }
}
