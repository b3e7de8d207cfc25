namespace Halvex.Tests;

public class MusicTests
{
    [Fact]
    public void The_music_follows_the_player_into_a_run_and_home_again()
    {
        using var game = Setups.Started(("music", 1));
        game.EnterMenu();
        game.StartRun();
        var fight = game.Manager.Menu.arrowManager.fightmusic;
        Assert.True(fight.isPlaying);

        game.Click("pause_btn");
        game.Click("music_btn");
        Assert.Null(World.Audio.Music);
        game.Click("music_btn");
        Assert.True(fight.isPlaying);

        game.Click("quit_btn");
        game.Click("confirm_btn");
        game.GoHome();
        Assert.Equal("main", World.Audio.Music);
    }
}
