namespace Halvex.Tests;

public class OldSaveTests
{
    /// <summary>The file was written when the archery battle was all that there was to play. It is never brought up to date.</summary>
    [Fact]
    public void A_game_of_the_first_release_loads_with_nothing_lost()
    {
        var folder = Directory.CreateTempSubdirectory("halvex");
        var file = Path.Combine(folder.FullName, "progress.json");
        File.Copy(Path.Combine(AppContext.BaseDirectory, "forty-runs.json"), file);
        var old = new Preferences(file);
        folder.Delete(recursive: true);

        using var game = Setups.Started([.. old.All.Select(entry => (entry.Key, entry.Value))]);
        game.EnterMenu();
        var (role, collections) = (game.Manager.Role, game.Manager.Collections);
        Assert.Equal((26, 20225, 643, 57), (role.level, role.exp, role.gold, role.maxstageid));
        Assert.All(old.GetDocument<PlayerItemInfoList>("itemlist")!.list, item => Assert.Equal(item.itemcount, game.Manager.Items.GetPlayerItemCount(item.itemid)));
        Assert.Equal([149, 5, 17, 23, 19], game.Manager.playermanager.GetPlayerList().Select(hero => hero.InfoId));
        Assert.Equal(249, game.Manager.gamedata.arrowinfolist.Keys.Sum(line => collections.Research.GetPlayerArrowInfo(line).level));
        Assert.Equal(10, game.Manager.gamedata.arrowskillcardinfolist.Keys.Sum(card => collections.Talents.getPlayerArrowSkillCardInfo(card).level));

        game.BackToMenu();
        game.OpenEveryDoor();
        Assert.Empty(game.Saved.SetAside);
    }
}
