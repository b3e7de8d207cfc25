namespace Halvex;

/// <summary>The view behind a stage's story.</summary>
public static class StoryPlace
{
    const int PeachGarden = 1;

    /// <summary>It shows the land in which the battle is fought.</summary>
    public static Sprite? Of(int stage)
    {
        if (stage == PeachGarden)
            return HalvexResources.Current.MainUI.LoadImage("garden");
        var floor = HalvexData.Current.maptilelist[stage].path;
        return HalvexResources.Current.Campaign.LoadImage($"story_{HalvexData.Current.GetInt(floor.Split(',', 2)[0]) / StageLand.SquaresOfLand}");
    }
}
