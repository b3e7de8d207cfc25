namespace Halvex;

/// <summary>The view behind a stage's story.</summary>
public static class StoryPlace
{
    const int PeachGarden = 1, PicturesOfLand = 48;

    /// <summary>It shows the land in which the battle is fought.</summary>
    public static Sprite? Of(int stage)
    {
        var game = HalvexManager.instance;
        if (stage == PeachGarden)
            return game.gameresource.MainUI.LoadImage("garden");
        var floor = game.gamedata.maptilelist[stage].path;
        return game.gameresource.Campaign.LoadImage($"story_{game.gamedata.GetInt(floor.Split(',', 2)[0]) / PicturesOfLand}");
    }
}
