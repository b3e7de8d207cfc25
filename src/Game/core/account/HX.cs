namespace Halvex;

/// <summary>A data root of its own, for a scene that has no <see cref="SceneMgr"/>. Nothing in the game uses it.</summary>
public class HX : Component
{
    public HXData? sdData;

    public void Init()
    {
        sdData = new(HalvexManager.instance.Holdings);
        sdData.Init();
    }
}
