namespace Halvex;

/// <summary>Something that shows a part of the conquest.</summary>
public abstract class MapView : ManagerBase
{
    protected static WorldMapManager WorldMap => Game.Menu.worldMapManager;

    protected static Conquest Map => WorldMap.Map;

    protected static HalvexData Tables => Game.gamedata;

    protected static string NameOf(int cityid) => Tables.getWorldMapCityInfo(cityid).name;

    /// <summary>Shows a rule's refusal, and tells whether there was one.</summary>
    protected static bool Refuses(RtAlertInfo? refusal) => Game.alertManager.Refuses(refusal);
}
