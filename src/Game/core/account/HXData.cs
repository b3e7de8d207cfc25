namespace Halvex;

/// <summary>The root of the player's data: the account values, and what the game server has told in this run.</summary>
public class HXData(Holdings holdings)
{
    public readonly HXDataRole hXDataRole = new(holdings);
    public readonly HXDataMail hXDataMail = new();
    public readonly HXDataBid hXDataBid = new();
    public readonly HXDataLongBoat hXDataLongBoat = new();

    public void Init() => hXDataRole.Init();
}
