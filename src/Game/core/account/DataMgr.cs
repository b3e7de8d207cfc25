namespace Halvex;

/// <summary>The start-up's first reading of the account values. The copy that the game plays with is the one in <see cref="HXData"/>.</summary>
public class DataMgr(HalvexManager game)
{
    public readonly HXDataRole hxDataRole = new(game);

    public void Init() => hxDataRole.Init();
}
