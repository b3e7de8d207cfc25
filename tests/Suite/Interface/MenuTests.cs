namespace Halvex.Tests;

public class MenuTests
{
    [Theory]
    [InlineData("picturescroll_btn", 29, "需要等级达到30级")]
    [InlineData("picturescroll_btn", 30, "尚未开放")]
    [InlineData("record_btn", 34, "需要等级达到35级")]
    [InlineData("seal_btn", 1, "尚未开放")]
    [InlineData("goldAdd_btn", 1, "尚未开放")]
    public void A_door_that_stays_shut_says_why(string door, int level, string answer)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.Manager.Role.level = level;

        if (!game.CanClick(door))
            game.Click("more_btn");
        game.Click(door);

        Assert.True(game.Sees(answer));
    }

    [Fact]
    public void Escape_closes_the_topmost_window_and_no_other()
    {
        using var game = new Playtest();
        game.EnterMenu();
        string[] way = ["info_btn", "changename_btn", "changeconfirm_btn"];
        foreach (var button in way)
            game.Click(button);

        foreach (var button in way.Reverse())
        {
            Assert.False(game.CanClick(button));
            game.Press(Key.Escape);
            Assert.True(game.CanClick(button));
        }
    }

    [Fact]
    public void A_new_player_gets_into_battle_with_Enter_alone()
    {
        using var game = Setups.Started();

        for (var presses = 0; presses < 12 && !game.Manager.Menu.arrowManager.sceneObject.visible; presses++)
        {
            game.Press(Key.Enter);
            game.Run(0.3f);
        }

        Assert.True(game.Manager.Menu.arrowManager.sceneObject.visible);
        Assert.False(game.Manager.Menu.Home.active);
    }
}
