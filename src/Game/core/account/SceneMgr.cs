namespace Halvex;

/// <summary>Owns the player's data for as long as the scene lives.</summary>
public class SceneMgr(HalvexManager game)
{
    public readonly HXData hxdata = new(game);

    public void Init() => hxdata.Init();
}
