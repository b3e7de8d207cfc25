namespace Halvex.Tests;

public class PhoneTests
{
    [Theory]
    [InlineData("haoyou-taptap", "", "1|阿斗", "阿斗", true)]
    [InlineData("taptap", "玄德", "1|阿斗", "玄德", true)]
    [InlineData("taptap", "", "Error", "", false)]
    [InlineData("haoyou", "", "1|阿斗", "", false)]
    [InlineData("TapTap", "", "1|阿斗", "", false)]
    public void A_platform_login_names_the_player_and_leaves_the_title(string channel, string before, string answer, string after, bool enters)
    {
        using var game = Setups.Started(("Nickname", before), ("Privite", 1));

        game.Manager.SetChannel(channel);
        game.Manager.SdkLogin(answer);

        Assert.Equal((after, enters), (game.Saved.GetString("Nickname"), !game.Manager.loadingManager.TitlePanel.active));
        Assert.Equal(answer == "Error", game.Manager.loadingManager.ErrorTips.active);
    }

    [Fact]
    public void In_a_shop_with_a_login_its_button_takes_the_place_of_the_start()
    {
        using var game = new Playtest(saved: Setups.SavedGame([("Privite", 1)]));
        game.Manager.SetChannel("taptap");
        game.RunUntil(() => game.CanClick("taplogin_btn"));
        Assert.False(game.CanClick("Start"));

        game.Click("taplogin_btn");

        Assert.True(game.Manager.loadingManager.groupSelectManager.sceneObject.visible && !game.Manager.loadingManager.TitlePanel.active);
    }

    [Theory]
    [InlineData("1740", 1740)]
    [InlineData("v2", 1736)]
    public void The_phone_tells_which_version_it_runs(string code, int version)
    {
        using var game = new Playtest();
        game.Manager.SetVersion(code);
        Assert.Equal(version, game.Manager.version);
    }
}
