/*
 * Uploads a veteran's save, downloads it by its code into empty preferences, and compares
 * documents and belongings with those from before.
 */
namespace Halvex.Tests;

public class MovingHouseTests
{
    [Fact]
    public void A_veterans_cloud_save_comes_back_whole_on_another_device()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        new Career(game).Visit();
        game.Manager.GetClientPlayerinfo();
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.UpdateSucess));
        // All three must be taken before the restart, which replaces the preferences and with them
        // the player who has the code.
        var (code, owned, documents) = (game.Manager.Role.clientuuid, Belongings.Of(game), Documents(game));

        game.Restart(new Preferences());
        game.EnterMenu();
        game.Manager.DownLoadClientPlayerinfo(code);
        game.RunUntil(() => World.HasQuit);

        Assert.Empty(documents.Except(Documents(game)));
        game.Restart();
        game.EnterMenu();
        Belongings.AssertOwned(owned, game, "On the other device.");
    }

    static List<(string Key, object Value)> Documents(Playtest game) => game.Snapshot().FindAll(entry => entry.Value is string text && text.StartsWith('{'));
}
