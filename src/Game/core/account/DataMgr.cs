namespace Halvex;

/// <summary>The start-up's first reading of the account values. The copy that the game plays with is the one in <see cref="HXData"/>.</summary>
public class DataMgr(Holdings holdings)
{
    public readonly HXDataRole hxDataRole = new(holdings);

    public void Init() => hxDataRole.Init();
}
