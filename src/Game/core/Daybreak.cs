namespace Halvex;

/// <summary>
/// Brings the new day to a game that stays open: as soon as the player stands before the city's gate again, the game starts anew,
/// for every feature learns at its start what day it is. He is led straight back, and told.
/// </summary>
public class Daybreak : Component
{
    // It outlasts the scene, as the preferences do. The luck of the runs is his until he closes the game.
    static (Preferences? Of, string Text, float Luck) news;

    long day;

    static HalvexManager Game => HalvexManager.instance;

    // The device's: that of a server is not known yet at the next start.
    static long Today => Util.DayStartOf(World.Device.Time.GetUtcNow().ToUnixTimeSeconds());

    /// <summary>Somebody waits for an answer that would not find him any more.</summary>
    static bool IsExpecting => Game.web.IsBusy || Game.netMgr.isConnect && (Game.Menu.biddingManager.Bidder.UnderWay != null
        || Game.Menu.longBoatManager.Rower is { HasJoined: true, State: not LongBoatStatue.Finish });

    // A start needs the server. One elsewhere must have told of this day, or a laptop that wakes up offline would lose the running game.
    static bool IsServerThere => Game.web.Servers.AreLocal || Util.timenow >= Today;

    protected override void OnFrame()
    {
        if (!Game.IsReady)
        {
            day = Today;
        }
        else if (day != Today)
        {
            if (Game.CurrentScreen == Screen.Menu)
                Game.Menu.visitors.Add(Break);
        }
        else if (news.Of == World.Preferences)
        {
            news.Of = null;
            Game.Menu.arrowManager.autoRotation.LuckValue = news.Luck;
            Game.loadingManager.ClickStartGame();
            Game.Menu.visitors.Add(Tell);
        }
    }

    void Break()
    {
        // What else waits would be lost.
        if (IsExpecting || !IsServerThere || !Game.Menu.visitors.IsEmpty)
            return;
        var date = $"{SignCalendar.DateOf(Today):M 月 d 日}";
        var text = day < Today ? $"天亮了，今天是 {date}。\n任务、签到、商城都换了新的。" : $"日期改回了 {date}，\n各处都跟着改了过来。";
        news = (World.Preferences, text, Game.Menu.arrowManager.autoRotation.LuckValue);
        World.ReloadScene();
    }

    static void Tell() => Game.alertManager.ShowContent(news.Text);
}
