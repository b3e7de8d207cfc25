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
}
